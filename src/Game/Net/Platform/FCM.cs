/*
 * Copies the platform's push token into a static field when the module starts, and from then on
 * logs incoming push messages. Readers of the token get null before that and after a reset.
 */
using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Net;

/// <summary>The push service: the address that every sign-in tells the server, and the messages that come while the game runs.</summary>
public sealed class FCM : Module
{
    private static string? token;

    public static string? GetToken() => token;

    public static new void Reset() => token = null;

    protected override void OnStart()
    {
        base.OnStart();
        // Without a token the field is left alone, so an earlier one lasts until Reset.
        if (PlatformServices.PushToken is { } received)
        {
            token = received;
            GameLog.Info("FCM OnTokenReceived");
        }

        // Assigned, not added, so a second start does not log each message twice.
        PlatformServices.PushReceived = OnMessageReceived;
    }

    private static void OnMessageReceived(PushMessage message)
    {
        GameLog.Info("FCM OnMessageReceived");
        if (message.From.Length > 0)
        {
            GameLog.Info("from: " + message.From);
        }

        if (message.Data.Count > 0)
        {
            GameLog.Info("data:");
            foreach (var (key, value) in message.Data)
            {
                GameLog.Info($"  {key}: {value}");
            }
        }

        if (message.Notification is { } body)
        {
            GameLog.Info("notification:");
            GameLog.Info("body: " + body);
        }
    }
}
