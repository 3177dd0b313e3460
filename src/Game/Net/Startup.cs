using Quorvel.Game.Framework;

namespace Quorvel.Game.Net;

/// <summary>Sets the frame rate and remembers the screen's size, from which the player's display option scales it.</summary>
public sealed class Startup : Module
{
    private static int screenWidth;
    private static int screenHeight;

    public static void SetResolution(float ratio) =>
        Display.Resize((int)(screenWidth * ratio), (int)(screenHeight * ratio), Display.Dpi * ratio);

    public static new void Reset() => (screenWidth, screenHeight) = (0, 0);

    // Screens do not wait for this module, so it does not register.
    protected override void OnStart()
    {
        App.TargetFrameRate = Define.TARGET_FPS;
        (screenWidth, screenHeight) = (Display.Width, Display.Height);
    }
}
