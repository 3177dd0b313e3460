/*
 * Pins the points for each kind of battle as literal triples, and the limit on a loss.
 */
using Quorvel.Server.Battles;

namespace Quorvel.ServerTests.Battles;

public class BattlePointsTests
{
    /// <summary>
    /// A ranked rival two ranks above adds 10, one below adds nothing, and a ranked loss is free at
    /// rank 1.
    /// </summary>
    [Theory]
    [InlineData(BattleKind.Ranked, true, 3, 5, 1, "20,10,0")]
    [InlineData(BattleKind.Ranked, true, 5, 3, 20, "40,0,0")]
    [InlineData(BattleKind.Ranked, false, 5, 3, 0, "0,-10,0")]
    [InlineData(BattleKind.Ranked, false, 1, 3, 0, "0,0,0")]
    [InlineData(BattleKind.Festival, true, 1, 8, 3, "10,10,2")]
    [InlineData(BattleKind.Festival, false, 1, 8, 3, "3,0,0")]
    [InlineData(BattleKind.Cup, true, 1, 2, 3, "10,2,0")]
    [InlineData(BattleKind.Tournament, false, 1, 2, 3, "0,-5,0")]
    [InlineData(BattleKind.Free, true, 1, 2, 3, "0,0,0")]
    public void Each_kind_has_its_own_points(BattleKind kind, bool isWin, int rank, int rivalRank, int streak, string points) =>
        Assert.Equal(points, string.Join(',', BattlePoints.Of(kind, isWin, rank, rivalRank, streak, rank == 1)));

    /// <summary>
    /// Having 4 points, a loss of 10 becomes 4, so the total ends at zero.
    /// </summary>
    [Fact]
    public void A_loss_takes_no_more_than_there_is() => Assert.Equal([0, -4, 0], BattlePoints.Shorten([0, -10, 0], 4));
}
