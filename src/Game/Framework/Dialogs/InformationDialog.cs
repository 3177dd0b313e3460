/*
 * An alert with a preset title, which WebDialog also puts on its connection error.
 */
namespace Quorvel.Game.Framework;

/// <summary>Tells the player something.</summary>
public class InformationDialog : AlertDialog
{
    internal const string Title = "インフォメーション";

    public InformationDialog() => SetTitle(Title);
}
