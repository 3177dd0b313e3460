/*
 * Puts the picture of the character chosen in SceneSignup into a confirm dialog; the caller adds
 * what a yes does.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Home;

/// <summary>Shows the chosen character once more before the player settles on it.</summary>
public sealed class CharacterConfirmDialog : AlertDialog
{
    private const string PICTURES = "tutorial/ui/Textures/";

    public CharacterConfirmDialog() : base("tutorial/ui/UI_TT_00001000_CharacterConfirmDialog") => SetNegativeButton(null, null);

    public void SetCharacter(int id)
    {
        var picture = id switch
        {
            1 => "UI_TT_20001000_SelectA",
            2 => "UI_TT_20002000_SelectB",
            _ => null,
        };
        // An id other than 1 or 2 leaves the picture that the layout brings, so a new character
        // needs its own line above.
        if (picture is not null)
        {
            Need<ImageView>("ImgCharacter").SetImageSource(PICTURES + picture);
        }
    }
}
