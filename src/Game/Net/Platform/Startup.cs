using Quorvel.Game.Framework;

namespace Quorvel.Game.Net;

/// <summary>Sets how often and how finely the game is drawn.</summary>
public sealed class Startup : Module
{
    /// <summary>Draws in a part of the screen's own resolution.</summary>
    public static void SetResolution(float ratio) => Display.RenderScale = ratio;

    // Screens do not wait for this module, so it does not register.
    protected override void OnStart() => App.TargetFrameRate = Define.TARGET_FPS;
}
