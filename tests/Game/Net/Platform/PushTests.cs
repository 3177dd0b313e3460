/*
 * Hands two push messages to the platform's receive hook and compares the whole log, so a line too
 * many, too few or out of order fails the test.
 */
using Quorvel.Engine;
using Quorvel.Engine.Platform;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Net;

public sealed class PushTests
{
    [Fact]
    public void A_push_message_is_logged_with_all_that_it_carries()
    {
        using var host = new PlayerHost();
        List<string> log = [];
        GameLog.Written += line => log.Add(line.Message);
        PlatformServices.PushReceived!(new("4711", new Dictionary<string, string> { ["quest"] = "10011" }, "スタミナが全回復しました"));
        // With an empty sender, no data and a null body, nothing but the heading may be logged.
        PlatformServices.PushReceived!(new("", new Dictionary<string, string>(), null));
        Assert.Equal(
            [
                "FCM OnMessageReceived", "from: 4711", "data:", "  quest: 10011", "notification:", "body: スタミナが全回復しました",
                "FCM OnMessageReceived",
            ],
            log);
    }
}
