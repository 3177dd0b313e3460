using Quorvel.Game.Framework;

namespace Quorvel.Game.Net;

/// <summary>Asks for a name and a password.</summary>
public sealed class SignInDialog : AlertDialog
{
    private readonly EditText _name;
    private readonly EditText _password;

    public SignInDialog() : base("default/default_home_common/SignInDialog")
    {
        _name = Need<EditText>("EdtName");
        _password = Need<EditText>("EdtPassword");
    }

    public string Name => _name.GetText();

    public string Password => _password.GetText();

    /// <summary>The action runs only with both; the player is told what is missing.</summary>
    public override void SetOnPositiveClickListener(Action? onClick) => btnPositive!.SetOnClickListener(_ =>
    {
        var missing = Name.Length == 0 ? "アカウント名" : Password.Length == 0 ? "パスワード" : null;
        if (missing is null)
        {
            Answer(onClick);
        }
        else
        {
            DialogController.ShowError($"{missing}を入力してください。");
        }
    });

    public override void Show()
    {
        base.Show();
        _name.Focus();
    }
}
