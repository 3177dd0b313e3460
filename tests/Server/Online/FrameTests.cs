/*
 * Compares whole frames of a room battle, letter by letter, with the texts that clients expect.
 * Two players meet in a room, are redirected to the battle, exchange records, and one drops out
 * before the other gives up. Values that differ between runs, such as ids, seed and time, are
 * replaced by fixed marks before the comparison, and long decks are cut to their first card.
 */
using System.Text.RegularExpressions;

namespace Quorvel.ServerTests.Online;

public partial class FrameTests : OnlineTest
{
    /// <summary>Clients that are older than the server read these, so each letter counts.</summary>
    [Fact]
    public async Task Events_keep_their_letters()
    {
        var (owner, guest) = (await Server.SignUpAsync(), await Server.SignUpAsync());
        var ids = new[] { (await owner.GetAsync("player_get"))["id"].Value, (await guest.GetAsync("player_get"))["id"].Value };
        var room = await owner.PostAsync("battle_enter", """{"kind":3}""");
        var waiting = await ConnectAsync(room["url"]);
        var visiting = await ConnectAsync((await guest.PostAsync("battle_enter", $$"""{"kind":3, "room_id":{{room["room_id"].Value}}}"""))["url"]);
        await waiting.EmitAsync("ready", """{"deck_id":1}""");
        await visiting.EmitAsync("ready", """{"deck_id":1}""");
        var (battle, rivals) = (await ConnectAsync(await RedirectAsync(waiting)), await ConnectAsync(await RedirectAsync(visiting)));
        await battle.EmitAsync("broad", """{"data":{"act":"player_state", "player":[]}}""");
        // Checks what is passed on. The keys "x" and "act " vanish, the life of 1e9 and the string
        // among the players become null, and true stays as it is. The nulls keep the remaining
        // entries at their positions.
        await rivals.EmitAsync("broad", """
            {"data":{"x":"…", "act":"player_state", "act ":"put", "player":[{"uid":1, "life":1e9, "x":{}}, "…", true]}}
            """);
        // The rival must drop before the finish, or the expected "server" frame would be missing
        // from the battle's frames.
        await DropAsync(rivals);
        await battle.EmitAsync("finish", """{"win":false, "retire":true}""");

        // One frame comes from the room, the one in which the owner waits alone; all others are
        // what the owner heard in battle.
        string[] heard = [waiting.Frames[2], .. battle.Frames];
        var (owners, guests) = (Show("OWNER", "true"), Show("GUEST", "false"));
        // Closes the player object that Show leaves open. The room frame has no deck and closes it
        // with a brace of its own.
        const string Deck = """
            ,"deck":{"card":[{"id":200101,"evolution_count":0}],"sleeve_id":7000}}
            """;
        Assert.Equal(
            [
                $$"""["room",{"player":{{owners}}},"status":"MATCHING"}]""",
                $$"""["authorized",{"room":{"seed":~},"log":[],"user":{{owners}}{{Deck}},"rival":{{guests}}{{Deck}}}]""",
                """["broad",{"seq":0,"uid":OWNER,"time":~,"data":{"act":"player_state","player":[]}}]""",
                """["broad",{"seq":1,"uid":GUEST,"time":~,"data":{"act":"player_state","player":[{"uid":1,"life":null},null,true]}}]""",
                """["server",{"uid":GUEST,"data":{"act":"connection","before":"ESTABLISHED","after":"DISCONNECTING","left":90}}]""",
                """["finished",{"winner":GUEST}]""",
            ],
            heard.Select(frame => FurtherCards().Replace(Numbers().Replace(frame, "~"), "").Replace(ids[0], "OWNER").Replace(ids[1], "GUEST")));
    }

    private static string Show(string id, string isHost) =>
        $$"""{"uid":{{id}},"name":"ユイ","skin_id":6001,"title":[0,0],"point":0,"win":0,"lose":0"""
        + $$""","consecutive_win":0,"consecutive_win_max":0,"host":{{isHost}},"certified":false,"npc":false""";

    /// <summary>
    /// The lookbehind keeps the key and matches only the digits, so "seed":17 becomes "seed":~.
    /// </summary>
    [GeneratedRegex("""(?<="(seed|time)":)\d+""")]
    private static partial Regex Numbers();

    /// <summary>
    /// Matches a card only when another stands before it, so the first stays and the rest of the
    /// deck is removed, however long it is.
    /// </summary>
    [GeneratedRegex("""(?<=}),{"id":\d+,"evolution_count":0}""")]
    private static partial Regex FurtherCards();
}
