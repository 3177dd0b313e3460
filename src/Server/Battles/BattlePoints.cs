namespace Quorvel.Server.Battles;

/// <summary>
/// What a battle is worth, in three parts: for taking part, for the match, and for the streak or the loss. The client counts
/// up by the first part, so that one is never negative.
/// </summary>
public static class BattlePoints
{
    /// <summary>Ranks are those before the battle, the streak the one after it.</summary>
    public static int[] Of(BattleKind kind, bool isWin, int rank, int rivalRank, int streak, bool isLowestRank) => kind switch
    {
        // A ranked result has no line for the streak, so the streak raises the base.
        BattleKind.Ranked when isWin => [20 + Math.Min(2 * (streak - 1), 20), Math.Clamp(5 * (rivalRank - rank), 0, 25), 0],
        BattleKind.Ranked => [0, isLowestRank ? 0 : -10, 0],
        BattleKind.Festival when isWin => [10, Math.Clamp(2 * (rivalRank - rank), 0, 10), Math.Min(streak - 1, 10)],
        BattleKind.Festival => [3, 0, 0],
        BattleKind.Tournament or BattleKind.Cup when isWin => [10, Math.Clamp(2 * (rivalRank - rank), 0, 10), 0],
        BattleKind.Tournament or BattleKind.Cup => [0, -5, 0],
        _ => [0, 0, 0],
    };

    /// <summary>A loss takes no more than there is.</summary>
    public static int[] Shorten(int[] points, int total) => [points[0], Math.Max(points[1], -total - points[0]), points[2]];
}
