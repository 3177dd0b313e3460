using Quorvel.Server.Accounts;
using Quorvel.Server.Api;
using Quorvel.Server.Friends;
using Quorvel.Server.Master;

namespace Quorvel.Server.Battles;

/// <summary>Somebody's place in an event.</summary>
public sealed record Place(int Number, Profile Profile, int Point, int Battles, int BestStreak);

/// <summary>The order of all who have fought in an event, players and neighbours alike: by points, then by id.</summary>
public sealed class Ranking
{
    private readonly Call _call;
    private readonly BattleEvent _event;
    private readonly PointSpan _class;
    private readonly List<Place> _neighbours;

    private Ranking(Call call, BattleEvent @event, PointSpan @class)
    {
        _call = call;
        _event = @event;
        _class = @class;
        _neighbours =
        [
            .. from neighbour in call.Master.Neighbours.All
               let record = neighbour.Profile.Ranked
               where @class.Contains(record.Point)
               let points = @event.Kind == BattleKind.Ranked ? record.Point : neighbour.EventPoints
               select new Place(0, neighbour.ProfileAt(call.Now), points, record.Battles, record.BestStreak),
        ];
    }

    public static Ranking Of(Call call, BattleEvent @event) => new(call, @event, PointSpan.All);

    /// <summary>The order among those who have the same rank as the player, or had it when the event ended.</summary>
    public Ranking ClassOf(Player player) => new(_call, _event, _call.Master.Ranks.SpanAround(player.RankPointIn(_event)));

    /// <summary>The player's place by the points of this moment, stored or not; 0 before the first battle.</summary>
    public int NumberOf(Player player) => player.RecordOf(_event) is { Battles: > 0, Point: var point }
        ? 1 + _call.Records.Standings.CountAhead(_event, _class, point, player.Id)
            + _neighbours.Count(other => other.Point > point || (other.Point == point && other.Profile.Id < player.Id))
        : 0;

    public IEnumerable<Place> Between(int first, int last)
    {
        // Every neighbour may stand before the first place, so the players are read from that much earlier. Neighbours who
        // belong outside those players get wrong numbers, but only numbers outside the range.
        var skipped = Math.Max(0, first - 1 - _neighbours.Count);
        return _call.Records.Standings.List(_event, _class, skipped, last - skipped, _call.Master.Levels)
            .Concat(_neighbours)
            .OrderByDescending(place => place.Point)
            .ThenBy(place => place.Profile.Id)
            .Select((place, i) => place with { Number = skipped + i + 1 })
            .Where(place => place.Number >= first && place.Number <= last);
    }
}
