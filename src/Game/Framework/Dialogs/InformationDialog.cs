namespace Quorvel.Game.Framework;

/// <summary>Tells the player something.</summary>
public class InformationDialog : AlertDialog
{
    public InformationDialog() => SetTitle("インフォメーション");
}
