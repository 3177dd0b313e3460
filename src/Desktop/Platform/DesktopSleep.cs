/*
 * Switches SDL's screen saver setting; calls are not counted, so a single false undoes any number
 * of trues.
 */
using Quorvel.Engine.Platform;
using static SDL.SDL3;

namespace Quorvel.Desktop.Platform;

/// <summary>Holds the screen saver back.</summary>
internal sealed class DesktopSleep : ISleepControl
{
    public void KeepAwake(bool awake)
    {
        if (awake)
        {
            SDL_DisableScreenSaver();
        }
        else
        {
            SDL_EnableScreenSaver();
        }
    }
}
