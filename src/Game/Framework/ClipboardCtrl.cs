/*
 * Passes clipboard reads and writes straight to App.Clipboard, keeping no copy.
 */
namespace Quorvel.Game.Framework;

public static class ClipboardCtrl
{
    public static string ClipboardString
    {
        get => App.Clipboard.Text;
        set => App.Clipboard.Text = value;
    }
}
