/*
 * Covers the way to a battle: the queue, the tickets that lead to a socket, and the rooms that
 * players open for each other. A call such as "battle_enter" returns an address, connecting to it
 * makes the player present, and a redirect then leads on to the battle. The tests check who is
 * paired or let in, who is told "kicked" or "noconnection", and how long places and tickets last.
 */
using Quorvel.Support;

namespace Quorvel.ServerTests.Online;

public class MatchmakerTests : OnlineTest
{
    private const string WithDeck = """{"deck_id":1}""";

    [Fact]
    public async Task Those_of_one_kind_are_paired_and_who_stays_alone_gets_the_computer()
    {
        var (yui, rei, mio, leaver) = (await Server.SignUpAsync(), await Server.SignUpAsync(), await Server.SignUpAsync(), await Server.SignUpAsync());
        // The leaver goes once by cancelling and once by dropping the line. Neither may leave a
        // waiting entry behind, or mio, who queues for kind 2 next, would be paired with it.
        await (await QueueAsync(leaver)).EmitAsync("cancel");
        await DropAsync(await QueueAsync(leaver, kind: 2));
        // Yui queues twice, and the second connection takes the place of the first: only it is
        // redirected below.
        var (replaced, first, alone) = (await QueueAsync(yui), await QueueAsync(yui), await QueueAsync(mio, kind: 2));
        var second = await QueueAsync(rei);
        // The pair is made as soon as rei arrives, so this cancel comes too late and rei stays in
        // state 3.
        await second.EmitAsync("cancel");

        // The player's state holds the same address as the redirect, so a client can also find its
        // battle by asking for the player.
        Assert.Equal((await yui.GetAsync("player_get"))["state"]["detail"]["url"].Value, await RedirectAsync(first));
        Assert.Equal((3, 0, 0), (await StateAsync(rei), await StateAsync(mio), await StateAsync(leaver)));
        Assert.Equal("authorized", await HeardAsync(replaced));

        await PassAsync(10);
        var room = (await ConnectAsync(await RedirectAsync(alone))).Events.Single().Payload;
        Assert.Equal((true, 62), (room["rival"]["npc"].AsBool, room["rival"]["deck"]["card"].Count));
        Assert.True((await mio.GetAsync("player_get"))["state"]["detail"]["npc"].AsBool);
        Assert.Equal(0, await StateAsync(leaver));
        await NoticedAsync(first);
    }

    [Fact]
    public async Task Who_has_begun_a_quest_while_waiting_is_not_paired()
    {
        var (yui, rei) = (await Server.SignUpAsync(), await Server.SignUpAsync());
        var busy = await QueueAsync(yui);
        await yui.PostAsync("quest_enter", """{"id":10011, "deck_id":1}""");

        Assert.Equal("authorized", await HeardAsync(await QueueAsync(rei)));
        // The player who went off to a quest is turned away from the queue, while rei simply goes
        // on waiting.
        Assert.Equal("authorized, noconnection", await HeardAsync(busy));
    }

    [Fact]
    public async Task Forged_used_and_expired_tickets_are_told_so()
    {
        var client = await Server.SignUpAsync();
        async Task<string> TicketAsync() => (await client.PostAsync("battle_enter", """{"kind":1, "deck_id":1}"""))["url"].Value;
        var (used, late) = (await TicketAsync(), await TicketAsync());
        // A single connection uses the ticket up, even though it cancels at once.
        await (await ConnectAsync(used)).EmitAsync("cancel");

        Assert.Equal("noconnection", await HeardAsync(await ConnectAsync(used)));
        Assert.Equal("noconnection", await HeardAsync(await ConnectAsync($"{Server.Address}?t={new string('0', 32)}")));
        // A ticket that nobody used expires after a minute.
        await PassAsync(60);
        Assert.Equal("noconnection", await HeardAsync(await ConnectAsync(late)));
    }

    [Fact]
    public async Task A_room_fills_empties_and_closes()
    {
        var (owner, room) = await OpenRoomAsync();
        var (rei, mio) = (await Server.SignUpAsync("レイ"), await Server.SignUpAsync("ミオ"));
        // This ticket is taken while the room still has a place, but reserves none: rei connects
        // first, so mio is kicked on connecting later.
        var tooLate = (await mio.PostAsync("battle_enter", room))["url"];
        await owner.EmitAsync("ready", WithDeck);
        var guest = await EnterAsync(rei, room);
        Assert.Equal("authorized, ユイ READY_WAITING, レイ MATCHING, ユイ READY_WAITING", await HeardAsync(guest));
        Assert.Equal(232, await mio.RefusedAsync("battle_enter", room));
        Assert.Equal("authorized, kicked", await HeardAsync(await ConnectAsync(tooLate)));

        // Watching is allowed although the room is full for players, which gave 232 just before.
        var spectator = await EnterAsync(mio, room, "watch_enter");
        await HeardAsync(guest);
        await HeardAsync(spectator);
        await spectator.EmitAsync("ready", WithDeck);
        await spectator.EmitAsync("kick");
        await guest.EmitAsync("kick");
        // The owner is ready, so a valid deck would start the battle here. With deck 9 nobody is
        // redirected.
        await guest.EmitAsync("ready", """{"deck_id":9}""");
        await owner.EmitAsync("ready_cancel");
        // Of the three who sent "kick", only the owner has an effect: the guest is removed, and
        // the spectator sees the place become empty.
        await owner.EmitAsync("kick");
        Assert.Equal("レイ READYING, ユイ READYING, kicked", await HeardAsync(guest));
        Assert.Equal("レイ READYING, ユイ READYING, レイ null", await HeardAsync(spectator));

        await DropAsync(await EnterAsync(rei, room));
        // Without its owner the room closes, even for spectators. Entering it afterwards gives
        // 231, unlike the 232 of a full room.
        await DropAsync(owner);
        Assert.EndsWith("レイ null, ユイ null, kicked", await HeardAsync(spectator));
        Assert.Equal(231, await rei.RefusedAsync("battle_enter", room));
    }

    [Fact]
    public async Task A_room_in_battle_takes_eight_spectators_and_keeps_its_places_for_a_while()
    {
        var (owner, room) = await OpenRoomAsync();
        var (rei, mio) = (await Server.SignUpAsync("レイ"), await Server.SignUpAsync("ミオ"));
        var guest = await EnterAsync(rei, room);
        await owner.EmitAsync("ready", WithDeck);
        await guest.EmitAsync("ready", WithDeck);
        var loser = await ConnectAsync(await RedirectAsync(guest));
        await loser.EmitAsync("broad", """{"data":{"act":"player_state"}}""");
        RawSocket spectator = null!;
        for (var i = 0; i < 8; i++)
        {
            // Each spectator is a new player, who enters the room first and is redirected to the
            // running battle from there.
            spectator = await ConnectAsync(await RedirectAsync(await EnterAsync(await Server.SignUpAsync(), room, "watch_enter")));
        }

        // With eight spectators a ninth is refused, and so is a player, since both places are
        // taken.
        Assert.Equal((232, 232), (await mio.RefusedAsync("watch_enter", room), await mio.RefusedAsync("battle_enter", room)));
        // Spectators may only listen: neither this surrender nor the defeat after it reaches the
        // fighters or ends the battle.
        await spectator.EmitAsync("broad", """{"data":{"pid":0, "act":"surrender"}}""");
        await spectator.EmitAsync("finish", """{"win":false}""");
        Assert.Equal("authorized, 0 player_state", await HeardAsync(loser));

        await loser.EmitAsync("finish", """{"win":false}""");
        Assert.Equal("authorized, finished", await HeardAsync(spectator));
        await rei.PostAsync("battle_complete");
        // After the battle both places stay reserved for those who fought, so mio is refused while
        // rei may return.
        Assert.Equal(232, await mio.RefusedAsync("battle_enter", room));
        guest = await EnterAsync(rei, room);
        // The owner does not come back, and the returned guest waits alone until the 600 seconds
        // are over and the room closes.
        await PassAsync(599);
        Assert.Equal("authorized, レイ MATCHING", await HeardAsync(guest));
        await PassAsync(1);
        Assert.Equal("kicked", await HeardAsync(guest));
    }

    /// <summary>The owner's socket, and the body that names the room.</summary>
    private async Task<(RawSocket Owner, string Room)> OpenRoomAsync()
    {
        var reply = await (await Server.SignUpAsync()).PostAsync("battle_enter", """{"kind":3}""");
        // The body fits "watch_enter" as well as "battle_enter", so the tests pass it to both.
        return (await ConnectAsync(reply["url"]), $$"""{"kind":3, "room_id":{{reply["room_id"].AsInt}}}""");
    }

    private async Task<RawSocket> EnterAsync(TestClient client, string room, string call = "battle_enter") =>
        await ConnectAsync((await client.PostAsync(call, room))["url"]);
}
