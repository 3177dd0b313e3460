namespace Quorvel.Server.Master;

/// <summary>A step of the ranked match; it begins at a total of rank points.</summary>
public sealed record Rank(int Number, int Point, int Stamina);

/// <summary>Rank points from the lowest to the highest, both included.</summary>
public readonly record struct PointSpan(int Lowest, int Highest)
{
    public static PointSpan All => new(0, int.MaxValue);

    public bool Contains(int points) => points >= Lowest && points <= Highest;
}

public sealed class RankTable(TableFolder tables)
{
    private readonly Rank[] _ranks =
    [
        .. tables.Rows("rank.json").Select(row => new Rank(row["rank"].AsInt, row["point"].AsInt, row["stamina"].AsInt)),
    ];

    public Rank At(int points) => _ranks.Last(rank => rank.Point <= points);

    /// <summary>All points that give the same rank as these.</summary>
    public PointSpan SpanAround(int points)
    {
        var number = At(points).Number;
        var next = Array.Find(_ranks, rank => rank.Point > points && rank.Number != number);
        return new PointSpan(_ranks.First(rank => rank.Number == number).Point, next?.Point - 1 ?? int.MaxValue);
    }

    public bool IsLowest(int rank) => rank == _ranks[0].Number;
}
