namespace Quorvel.Game.Framework;

/// <summary>Tells of an error, above all other dialogs.</summary>
public class ErrorDialog : AlertDialog
{
    public ErrorDialog()
    {
        SetLayer(LAYER_ERROR);
        SetTitle("エラー");
    }
}
