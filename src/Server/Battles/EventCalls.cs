/*
 * Answers what a client asks about events: the player's own records, the ranking lists and the
 * final places in ended tournaments. Records come from the player's books through RecordOf, while
 * places come from a Ranking made for each event. PlacesIn joins the overall place and the class
 * place, and BattleCalls.Complete calls it too, after booking. ReportTournaments also notes in the
 * player's NewPlaces what it has told.
 */
using Quorvel.Server.Api;
using Quorvel.Server.Master;

namespace Quorvel.Server.Battles;

/// <summary>Where a player stands in the events.</summary>
public static class EventCalls
{
    private const int ListLength = 100;
    /// <summary>
    /// Counted on each side of the caller, so up to 11 rows with the caller's own.
    /// </summary>
    private const int NeighboursInList = 5;

    [Get(ApiPath.BattleScheduleStatus)]
    public static object ListRecords(PlayerCall call) => new
    {
        statuses = call.Master.Events.All
            .Where(@event => @event.Window.Contains(call.Now) || call.Player.Events.ContainsKey(@event.Id))
            .Select(@event => ShowRecord(call, @event))
            .ToList(),
    };

    /// <summary>For each event the best players and those around the caller, overall and, where that counts, by class.</summary>
    [Get(ApiPath.BattleRanking)]
    public static object ListRankings(PlayerCall call)
    {
        // Ids are compared as text: "7,,9" asks for events 7 and 9, and an unknown id yields no
        // rows.
        var ids = call.Arguments.Text("ids").Split(',', StringSplitOptions.RemoveEmptyEntries);
        var events = call.Arguments.Has("ids")
            ? call.Master.Events.All.Where(@event => ids.Contains(@event.Id.ToString()))
            : call.Master.Events.All.Where(@event => @event.Window.Contains(call.Now));
        return new
        {
            ranking = events.SelectMany(@event =>
            {
                var ranking = Ranking.Of(call, @event);
                var rows = Show(call, @event, ranking, 0);
                // Overall rows carry rank 0, class rows the rank number, which follows the points
                // kept at the event's end once there are some.
                return @event.IsRankedByClass
                    ? rows.Concat(Show(call, @event, ranking.ClassOf(call.Player), call.Master.Ranks.At(call.Player.RankPointIn(@event)).Number))
                    : rows;
            }),
        };
    }

    /// <summary>The final places in tournaments that have ended, each told until a later call shows that it arrived.</summary>
    [Post(ApiPath.Login)]
    public static object ReportTournaments(PlayerCall call)
    {
        // The pattern also fails on a missing record, so tournaments without a battle of the
        // player are left out.
        var ended = call.Master.Events.All
            .Where(@event => @event.IsTournament && @event.IsOver(call.Now))
            .Where(@event => call.Player.Events.GetValueOrDefault(@event.Id) is { IsReported: false, Battles: > 0 })
            .ToList();
        // ToList runs the selector within the call, so NewPlaces is filled before the reply is
        // written.
        return new
        {
            ranking = ended.Select(@event =>
            {
                call.Player.NewPlaces.Add(@event.Id);
                var (place, classPlace) = call.PlacesIn(@event);
                return new { id = @event.Id, rank_all = place, rank = classPlace };
            }).ToList(),
        };
    }

    /// <summary>The player's place overall and among those of the same rank; 0 where there is none.</summary>
    public static (int Overall, int InClass) PlacesIn(this PlayerCall call, BattleEvent @event)
    {
        var ranking = Ranking.Of(call, @event);
        return (
            ranking.NumberOf(call.Player),
            @event.IsRankedByClass ? ranking.ClassOf(call.Player).NumberOf(call.Player) : 0);
    }

    private static object ShowRecord(PlayerCall call, BattleEvent @event)
    {
        // An event without a record gives an empty one that is not stored, so its counts show as
        // 0.
        var record = call.Player.RecordOf(@event);
        var (place, classPlace) = call.PlacesIn(@event);
        return new
        {
            id = @event.Id,
            win = record.Win,
            lose = record.Lose,
            consecutive_win = record.Streak,
            consecutive_win_max = record.BestStreak,
            point = record.Point,
            rank_all = place,
            rank = classPlace,
        };
    }

    private static IEnumerable<object> Show(PlayerCall call, BattleEvent @event, Ranking ranking, int rank)
    {
        var own = ranking.NumberOf(call.Player);
        // Place 0 means the caller is not ranked and gets no such rows. Place 2 asks for -3 to 7,
        // so Between must cope with numbers below 1.
        var around = own == 0 ? [] : ranking.Between(own - NeighboursInList, own + NeighboursInList);
        object Row(string type, Place place) => new
        {
            id = @event.Id,
            type,
            rank,
            number = place.Number,
            point = place.Point,
            count = place.Battles,
            win_max = place.BestStreak,
            rival = place.Profile.ShowTo(call.Player),
        };
        // A caller among the first 100 appears under both types.
        return around.Select(place => Row("current", place))
            .Concat(ranking.Between(1, ListLength).Select(place => Row("all", place)));
    }
}
