/*
 * Lets a player into a battle and books its outcome afterwards. Enter and Watch check the request
 * and answer with the url of a ticket that says who comes, in which role and for which room, deck
 * or event. The battle itself runs elsewhere, and BattleBook.EndBattle leaves its outcome in the
 * player's Result. Complete takes that result once, books points, stamina and prizes, and then
 * reads the places.
 */
using Quorvel.Server.Api;
using Quorvel.Server.Items;
using Quorvel.Server.Missions;
using Quorvel.Server.Online;

namespace Quorvel.Server.Battles;

public static class BattleCalls
{
    /// <summary>Lets the player onto the matching server, for a battle of a kind or into a room; without a number the room is new.</summary>
    [Post(ApiPath.BattleEnter)]
    public static object Enter(PlayerCall call)
    {
        var (player, arguments) = (call.Player, call.Arguments);
        var kind = (BattleKind)arguments.Int("kind");
        // The cast above accepts any number, so IsDefined turns away those that name no kind.
        Refusal.If(player.IsBusy || !Enum.IsDefined(kind), ApiError.Invalid);
        var @event = call.Master.Events.At(kind, call.Now);
        Refusal.If(@event is null || !@event.Admits(call.Master.Ranks.At(player.Ranked.Point).Number), ApiError.Closed);

        if (kind == BattleKind.Room)
        {
            var isNew = !arguments.Has("room_id");
            var room = isNew ? call.World.Rooms.Open(player.Id, call.World.Random) : FindRoom(call);
            Refusal.If(!room.Admits(player.Id), ApiError.RoomTaken);
            // The first 0 stands where a deck id would go, since this branch checks no deck.
            var url = call.World.Tickets.Issue(new Ticket(player.Id, TicketRole.Match, kind, 0, room.Id, @event.Id));
            return isNew ? new { url, room_id = room.Id } : new { url };
        }

        var deck = player.FindDeck(arguments.Int("deck_id"));
        Refusal.If(deck is null || !deck.IsComplete, ApiError.Invalid);
        player.Use(deck, call.Now);
        return new { url = call.World.Tickets.Issue(new Ticket(player.Id, TicketRole.Match, kind, deck.Id, 0, @event.Id)) };
    }

    [Post(ApiPath.WatchEnter)]
    public static object Watch(PlayerCall call)
    {
        var room = FindRoom(call);
        Refusal.If(!room.AdmitsSpectator, ApiError.StandsFull);
        return new { url = call.World.Tickets.Issue(new Ticket(call.Player.Id, TicketRole.Watch, BattleKind.Room, 0, room.Id)) };
    }

    /// <summary>Books the result of the last battle and tells it.</summary>
    [Post(ApiPath.BattleComplete)]
    public static object Complete(PlayerCall call)
    {
        var player = call.Player;
        var result = player.Result ?? throw new Refusal(ApiError.Invalid);
        player.Result = null;

        var @event = call.Master.Events.FindOrRecall(result.Event, result.Kind);
        var record = player.RecordOf(@event);
        var before = record.Point;
        // With 3 points in the record, a loss of [0, -5, 0] becomes [0, -3, 0], so the total stops
        // at 0.
        var points = BattlePoints.Shorten(result.Points, before);
        // Must come before Book, because a ranked result changes the points from which finished
        // events still take their class.
        call.KeepFinalClasses();
        record.Book(result.IsWin, points.Sum());
        if (result.Kind != BattleKind.Ranked)
        {
            // RecordOf hands out a fresh record for an event without one, so the booking would be
            // lost unless it is stored here; the ranked record already belongs to the player.
            player.Events[@event.Id] = record;
        }

        player.BestStreak = Math.Max(player.BestStreak, record.BestStreak);
        if (result.IsWin)
        {
            call.Count(MissionEvent.FUNC_ONLINE_WIN);
        }

        var stamina = @event.IsTournament ? call.Master.Ranks.At(player.Ranked.Point).Stamina : 0;
        player.Stamina.Add(stamina, call.Master.SecondsPerStamina, call.Now);
        List<Item> lottery = result.IsWin && @event.Lottery.Count > 0 ? [@event.DrawPrize(call.World.Random)] : [];
        // Needs the total from before Book, as the bonus depends on the span of points that this
        // battle covered.
        List<Item> bonus = [.. @event.Rally?.Between(before, record.Point) ?? []];
        foreach (var item in lottery.Concat(bonus))
        {
            call.Grant(item, new Source("対戦報酬"));
        }

        // An id that belongs to neither a neighbour nor a player leaves the rival null in the
        // answer.
        var rival = call.Master.Neighbours.Find(result.Rival)?.ProfileAfterBattle(call.Now) ?? call.FindProfile(result.Rival);
        var (place, classPlace) = call.PlacesIn(@event);
        return new
        {
            event_id = @event.Id,
            win = result.IsWin,
            point = points,
            stamina,
            lottery,
            bonus,
            rank_all = place,
            rank = classPlace,
            rival = rival?.ShowTo(player),
        };
    }

    private static Room FindRoom(PlayerCall call) =>
        call.World.Rooms.Find(call.Arguments.Int("room_id")) ?? throw new Refusal(ApiError.RoomUnknown);
}
