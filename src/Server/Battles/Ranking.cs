using Quorvel.Server.Accounts;
using Quorvel.Server.Api;
using Quorvel.Server.Friends;
using Quorvel.Server.Master;

namespace Quorvel.Server.Battles;

/// <summary>Somebody's place in an event.</summary>
public sealed record Place(int Number, Profile Profile, int Point, int Battles, int BestStreak);

/// <summary>The order of all who have fought in an event, players and neighbours alike.</summary>
public sealed class Ranking
{
    private readonly List<Place> _places;
    private readonly RankTable _ranks;

    private Ranking(IEnumerable<Place> fighters, RankTable ranks)
    {
        _ranks = ranks;
        _places = [.. fighters
            .OrderByDescending(fighter => fighter.Point)
            .ThenBy(fighter => fighter.Profile.Id)
            .Select((fighter, i) => fighter with { Number = i + 1 })];
    }

    public IReadOnlyList<Place> Places => _places;

    public static Ranking Of(Call call, BattleEvent @event)
    {
        var players = call.Records.Players.All()
            .Select(player => (Player: player, Record: player.RecordOf(@event)))
            .Where(fighter => fighter.Record.Win + fighter.Record.Lose > 0)
            .Select(fighter => new Place(
                0, Profile.Of(new PlayerScope(fighter.Player, call.Master, call.Now)),
                fighter.Record.Point, fighter.Record.Win + fighter.Record.Lose, fighter.Record.BestStreak));
        var neighbours = call.Master.Neighbours.All.Select(neighbour =>
        {
            var (profile, record) = (neighbour.ProfileAt(call.Now), neighbour.Profile.Ranked);
            var points = @event.Kind == BattleKind.Ranked ? record.Point : neighbour.EventPoints;
            return new Place(0, profile, points, record.Win + record.Lose, record.BestStreak);
        });
        return new Ranking(players.Concat(neighbours), call.Master.Ranks);
    }

    public int NumberOf(int player) => _places.Find(place => place.Profile.Id == player)?.Number ?? 0;

    /// <summary>The order among those who have the same rank as the player.</summary>
    public Ranking ClassOf(Player player)
    {
        var rank = _ranks.At(player.Ranked.Point).Number;
        return new Ranking(_places.Where(place => _ranks.At(place.Profile.Ranked.Point).Number == rank), _ranks);
    }
}
