namespace Quorvel.Game.Framework;

/// <summary>Asks the player to confirm something.</summary>
public class ConfirmDialog : AlertDialog
{
    public ConfirmDialog() => SetTitle("確認");
}
