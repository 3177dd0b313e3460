using Quorvel.Server.Battles;
using Quorvel.Server.Friends;

namespace Quorvel.Server.Master;

/// <summary>How a neighbour stands to a new player.</summary>
public enum Attitude
{
    /// <summary>Never answers.</summary>
    Silent,

    /// <summary>Accepts a request after a moment.</summary>
    Accepts,

    /// <summary>Has already asked to be a friend.</summary>
    Asks,

    /// <summary>Is a friend from the start.</summary>
    Friend,
}

/// <summary>Somebody whom the server plays, so that nobody is alone: to befriend, to borrow from and to fight.</summary>
public sealed record Neighbour(Profile Profile, Attitude Attitude, int HoursAway, IReadOnlyList<DeckCard> Deck, int EventPoints)
{
    public Profile ProfileAt(long time) => Profile with { LastSignIn = time - (HoursAway * 3600) };

    /// <summary>Neighbours keep their own hours, but whoever has just fought was there.</summary>
    public Profile ProfileAfterBattle(long time) => Profile with { LastSignIn = time };
}

public sealed class NeighbourTable
{
    private readonly Dictionary<int, Neighbour> _neighbours;

    public NeighbourTable(TableFolder own, CardTable cards, IReadOnlyDictionary<int, int[]> starterDecks) =>
        _neighbours = own.Rows("neighbours.json").Select(row =>
        {
            var (character, evolution) = (row["character"].AsInt, row["evolution"].AsInt);
            int[] ids = [.. starterDecks[character]];
            foreach (var id in row["cards"].Ints())
            {
                ids[cards[id].Slot] = id;
            }

            List<DeckCard> deck = [.. ids.Select(id => new DeckCard(id, Math.Min(evolution, cards[id].Evolutions.Count)))];
            var lent = deck[row["lends"].AsInt];
            var record = new BattleRecord
            {
                Point = row["point"].AsInt,
                Win = row["win"].AsInt,
                Lose = row["lose"].AsInt,
                BestStreak = row["streak"].AsInt,
            };
            var profile = new Profile(
                row["id"].AsInt, row["name"].Value, row["level"].AsInt, [.. row["title"].Childs.Select(title => title.AsInt)],
                row["skin"].AsInt, new LentCard(lent.Id, lent.Evolution, cards[lent.Id].At(lent.Evolution).MaxChance), record,
                LastSignIn: 0, row["followers"].AsInt, row["certified"].AsInt == 1);
            return new Neighbour(
                profile, Enum.Parse<Attitude>(row["attitude"].Value, ignoreCase: true),
                row["away"].AsInt, deck, row["event"].AsInt);
        }).ToDictionary(neighbour => neighbour.Profile.Id);

    public IReadOnlyCollection<Neighbour> All => _neighbours.Values;

    public Neighbour? Find(int id) => _neighbours.GetValueOrDefault(id);
}
