/*
 * Stores a new stopper password and switches safety on, through the save in SettingBoardBase that
 * runs only when Accept returns true.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Menu;

/// <summary>Sets the stopper's password, which has to be typed twice.</summary>
[Vocabulary]
public sealed class SettingNewPasswordBoard() : SettingBoardBase("menu/ui/UI_Menu_00009000_Set_Password")
{
    protected override bool Accept()
    {
        var typed = Need<EditText>("InputField").GetText();
        // Two empty fields would match each other, so emptiness is tested separately.
        if (typed.Length == 0 || typed != Need<EditText>("InputField_Check").GetText())
        {
            return false;
        }

        (options.password, options.safety) = (StopperPassword.StoredForm(typed), true);
        return true;
    }
}
