/*
 * Passes clipboard text through SDL, with an empty string where SDL gives null.
 */
using Quorvel.Engine.Platform;
using static SDL.SDL3;

namespace Quorvel.Desktop.Platform;

/// <summary>The desktop's clipboard.</summary>
internal sealed class DesktopClipboard : IClipboard
{
    public string Text
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }
}
