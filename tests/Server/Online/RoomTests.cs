/*
 * Checks how a room invitation reaches a friend and how long a connection ticket lasts. The first
 * test goes through a running server, where the owner has to enter a room before inviting anybody.
 * The second drives Tickets alone, on a clock that it moves by hand.
 */
using Microsoft.Extensions.Time.Testing;
using Quorvel.Server.Online;

namespace Quorvel.ServerTests.Online;

public class RoomTests
{
    [Fact]
    public async Task A_friend_is_invited_into_the_own_room()
    {
        await using var server = await TestServer.StartAsync();
        var (owner, guest) = (await server.SignUpAsync(), await server.SignUpAsync());
        var (ownerId, guestId) = ((await owner.GetAsync("player_get"))["id"].AsInt, (await guest.GetAsync("player_get"))["id"].AsInt);
        await owner.PostAsync("friend_request", $$"""{"id":{{guestId}}}""");
        await guest.PostAsync("friend_request", $$"""{"id":{{ownerId}}}""");
        var invite = $$"""{"id":{{guestId}}}""";

        // The owner has not entered a room yet, so there is nothing to invite to; the same body
        // passes once battle_enter has returned a room_id.
        Assert.Equal(62, await owner.RefusedAsync("battle_invite", invite));
        var room = (await owner.PostAsync("battle_enter", """{"kind":3}"""))["room_id"].AsInt;
        await owner.PostAsync("battle_invite", invite);

        var invitation = (await guest.GetAsync("battle_invitation"))["invitations"][0];
        Assert.Equal((room, ownerId), (invitation["room_id"].AsInt, invitation["rival"]["id"].AsInt));
        await guest.PostAsync("battle_enter", $$"""{"kind":3, "room_id":{{room}}}""");
        await owner.PostAsync("battle_invite");
        Assert.Equal(0, (await guest.GetAsync("battle_invitation"))["invitations"].Count);
    }

    [Fact]
    public void A_ticket_is_good_for_one_connection_within_a_minute()
    {
        var clock = new FakeTimeProvider();
        var tickets = new Tickets(clock) { Address = new Uri("http://127.0.0.1:5080") };
        var ticket = new Ticket(1, TicketRole.Match, BattleKind.Free, 1, 0);
        string Issue() => tickets.Issue(ticket).Split("/?t=")[1];
        // Both are issued at the same instant, so late is exactly 60 seconds old when it is tried:
        // the limit itself is already too late.
        var (used, late) = (Issue(), Issue());

        Assert.Equal(ticket, tickets.Redeem(used));
        Assert.Null(tickets.Redeem(used));
        clock.Advance(TimeSpan.FromSeconds(60));
        Assert.Null(tickets.Redeem(late));
    }
}
