/*
 * Passes clipboard reads and writes straight to the platform services, keeping no copy.
 */
using Quorvel.Engine.Platform;

namespace Quorvel.Game.Framework;

public static class ClipboardCtrl
{
    public static string ClipboardString
    {
        get => PlatformServices.Clipboard.Text;
        set => PlatformServices.Clipboard.Text = value;
    }
}
