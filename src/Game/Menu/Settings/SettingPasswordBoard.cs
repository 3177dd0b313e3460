using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Menu;

/// <summary>Asks for the stopper's password; the positive action runs only for the right one.</summary>
[Vocabulary]
public sealed class SettingPasswordBoard() : SettingBoardBase("menu/ui/UI_Menu_00006000_Input_Password")
{
    protected override bool Accept() => StopperPassword.StoredForm(Need<EditText>("InputField").GetText()) == options.password;
}
