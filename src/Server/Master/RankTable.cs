namespace Quorvel.Server.Master;

/// <summary>A step of the ranked match; it begins at a total of rank points.</summary>
public sealed record Rank(int Number, int Point, int Stamina);

public sealed class RankTable(TableFolder tables)
{
    private readonly Rank[] _ranks =
    [
        .. tables.Rows("rank.json").Select(row => new Rank(row["rank"].AsInt, row["point"].AsInt, row["stamina"].AsInt)),
    ];

    public Rank At(int points) => _ranks.Last(rank => rank.Point <= points);

    public bool IsLowest(int rank) => rank == _ranks[0].Number;
}
