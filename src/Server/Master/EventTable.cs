namespace Quorvel.Server.Master;

/// <summary>A time in which battles of a kind are fought, with what they count for.</summary>
public sealed record BattleEvent(
    int Id, BattleKind Kind, bool IsRankedByClass, int MaxRank, ValidityWindow Window, StampRally? Rally, IReadOnlyList<Prize> Lottery)
{
    public bool IsTournament => Kind is BattleKind.Tournament or BattleKind.Cup;

    // Chances of the rarities 1 to 3 in per cent.
    private static readonly int[] Chances = [70, 25, 5];

    public bool IsOver(long time) => Window.End != 0 && Window.End <= time;

    public bool Admits(int rank) => MaxRank == 0 || rank <= MaxRank;

    /// <summary>Draws a prize: first its rarity, then one of that rarity.</summary>
    public Item DrawPrize(Random random)
    {
        var ticket = random.Next(Chances.Sum());
        var rarity = 1 + Array.FindIndex(Chances, chance => (ticket -= chance) < 0);
        var prizes = Lottery.Where(prize => prize.Rarity == rarity).DefaultIfEmpty(Lottery[0]).ToList();
        return prizes[random.Next(prizes.Count)].Item;
    }
}

/// <summary>A prize of the lottery after a win.</summary>
public sealed record Prize(Item Item, int Rarity);

/// <summary>Prizes along the points of an event. The last one comes again at each interval beyond it, unless that is 0.</summary>
public sealed record StampRally(IReadOnlyList<(int Point, Item Item)> Steps, int Interval)
{
    public IEnumerable<Item> Between(int oldPoints, int newPoints)
    {
        foreach (var (point, item) in Steps.Where(step => oldPoints < step.Point && step.Point <= newPoints))
        {
            yield return item;
        }

        var (last, prize) = Steps[^1];
        for (var point = last + Interval; Interval > 0 && point <= newPoints; point += Interval)
        {
            if (oldPoints < point)
            {
                yield return prize;
            }
        }
    }
}

public sealed class EventTable(TableFolder master)
{
    public IReadOnlyList<BattleEvent> All { get; } =
    [
        .. master.Rows("battle_schedule.json").Select(row => new BattleEvent(
            row["id"].AsInt,
            (BattleKind)row["kind"].AsInt,
            row["ranking"].AsInt == 1,
            row["maxr"].AsInt,
            row.Window(),
            ReadRally(master, row["bonus"].AsInt),
            ReadLottery(master, row["lottery"].AsInt))),
    ];

    /// <summary>The event, or one that says no more than its id and kind when it has left the schedule since.</summary>
    public BattleEvent FindOrRecall(int id, BattleKind kind) =>
        All.FirstOrDefault(@event => @event.Id == id) ?? new BattleEvent(id, kind, false, 0, default, null, []);

    /// <summary>The event of the kind that is on now.</summary>
    public BattleEvent? At(BattleKind kind, long time) =>
        All.FirstOrDefault(@event => @event.Kind == kind && @event.Window.Contains(time));

    private static StampRally? ReadRally(TableFolder master, int id)
    {
        if (id == 0)
        {
            return null;
        }

        var rows = master.Rows($"battle_point_bonus/battle_point_bonus{id}.json");
        return rows.Count == 0
            ? null
            : new StampRally(
                [.. rows.Select(row => (row["point"].AsInt, new Item(row["iid"].AsInt, row["icount"].AsInt)))],
                rows[^1]["loop"].AsInt);
    }

    private static List<Prize> ReadLottery(TableFolder master, int id) => id == 0
        ? []
        : [.. master.Rows($"battle_bonus/battle_bonus{id:00}.json")
            .Select(row => new Prize(new Item(row["id"].AsInt, row["count"].AsInt), row["rarity"].AsInt))];
}
