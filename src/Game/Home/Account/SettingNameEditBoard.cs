using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Home;

/// <summary>Changes the player's name. It closes at once; a name that is refused gets a message of its own.</summary>
public sealed class SettingNameEditBoard : CommonDialog
{
    private readonly EditText txtName;

    public SettingNameEditBoard() : base("profile/ui/UI_Prof_00004000_NameEdit")
    {
        txtName = Need<EditText>("InputField");
        txtName.Limit(UserData.PLAYER_NAME_MAX, txtMessage!, btnPositive!);
    }

    public void SetUserName(string name) => txtName.SetText(name);

    public override void Show()
    {
        base.Show();
        txtName.Focus();
    }

    /// <summary>Hears that the server has taken the new name.</summary>
    public override void SetOnPositiveClickListener(Action? onClick) => base.SetOnPositiveClickListener(
        () => UserData.SetUserName(txtName.GetText(), () =>
        {
            HomeUI.RefreshPlayerStatus();
            onClick?.Invoke();
        }));
}
