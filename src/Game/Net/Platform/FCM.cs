using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Net;

/// <summary>The address under which the player gets push messages; sent with every sign-in.</summary>
public sealed class FCM : Module
{
    private static string? token;

    public static string? GetToken() => token;

    public static new void Reset() => token = null;

    protected override void OnStart()
    {
        base.OnStart();
        if (PlatformServices.PushToken is { } received)
        {
            token = received;
            GameLog.Info("FCM OnTokenReceived");
        }
    }
}
