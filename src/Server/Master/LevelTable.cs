namespace Quorvel.Server.Master;

/// <summary>What a player level allows; it begins at a total of experience.</summary>
public sealed record Level(int Number, int Experience, int Stamina, int Decks, int Follows, int Friends);

public sealed class LevelTable(TableFolder tables)
{
    private readonly Level[] _levels =
    [
        .. tables.Rows("player_lv.json").Select(row => new Level(
            row["lv"].AsInt, row["exp"].AsInt, row["stamina"].AsInt, row["deck"].AsInt, row["follow"].AsInt, row["friend"].AsInt)),
    ];

    /// <summary>The level that so much experience has reached.</summary>
    public Level At(int experience) => _levels.Last(level => level.Experience <= experience);
}
