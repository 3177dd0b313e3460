/*
 * Takes a name within the allowed length and passes it to the listener when the player confirms.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Home;

/// <summary>Asks for the player's name.</summary>
public sealed class PlayerNameDialog : AlertDialog
{
    private readonly EditText editName;

    public PlayerNameDialog() : base("title/PlayerNameDialog")
    {
        editName = Need<EditText>("InputField");
        editName.Limit(UserData.PLAYER_NAME_MAX, txtMessage!, btnPositive!);
    }

    /// <summary>
    /// Called from the positive button alone, with the text as it stands at that click; closing the
    /// dialog otherwise reports no name.
    /// </summary>
    public delegate void OnClose(string name);

    public override void Show()
    {
        base.Show();
        editName.Focus();
    }

    /// <summary>Gets the name when the player confirms it.</summary>
    public void SetOnCloseListener(OnClose onClose) => SetOnPositiveClickListener(() => onClose(editName.GetText()));
}
