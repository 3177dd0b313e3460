/*
 * Checks tables in which a value picks the last row whose threshold it has reached: experience for
 * a level, points for a rank, luck for second chances. A threshold left out counts as 0, so the
 * first row catches the lowest values.
 */
using Quorvel.Game.Master;

namespace Quorvel.Game.Tests.Master;

public sealed class ThresholdTests
{
    /// <summary>
    /// The next value is the total needed, not what is left. The ratio runs within the level, so 99
    /// of 100 is 0.99 and exactly 100 starts again at 0. The top level has a next of 0 and a full
    /// ratio.
    /// </summary>
    [Theory]
    [InlineData(99, 1, 100, 0.99f)]
    [InlineData(100, 2, 250, 0f)]
    [InlineData(400, 3, 0, 1f)]
    public void Experience_gives_a_level(int exp, int level, int next, float ratio)
    {
        using var files = new MasterFiles { ["player_lv.json"] = """[{"lv": 1}, {"lv": 2, "exp": 100}, {"lv": 3, "exp": 250}]""" };
        UserLevelData.Load(null);

        Assert.Equal((level, next, ratio), (UserLevelData.GetLv(exp), UserLevelData.GetNextLvExp(exp), UserLevelData.GetExpRatio(exp)));
        Assert.Null(UserLevelData.Get(4));
    }

    /// <summary>
    /// The rank text is srank followed by class. At the top there is no next row, hence the null.
    /// </summary>
    [Theory]
    [InlineData(0, "C2", 100)]
    [InlineData(99, "C2", 100)]
    [InlineData(100, "C1", 300)]
    [InlineData(5000, "S1", null)]
    public void Points_give_a_rank(int points, string rank, int? next)
    {
        using var files = new MasterFiles
        {
            ["rank.json"] = """[{"rank": 1, "srank": "C", "class": 2}, {"rank": 1, "srank": "C", "class": 1, "point": 100}, {"rank": 2, "srank": "S", "class": 1, "point": 300}]""",
        };
        RankData.Load(null);
        Assert.Equal((rank, next), (RankData.GetData(points).GetRankString(), RankData.GetNext(points)?.point));
    }

    [Fact]
    public void Luck_gives_second_chances()
    {
        using var files = new MasterFiles { ["joker_time.json"] = """[{"ch": 0, "g1": 12.5, "g4": 7.25}, {"ch": 10}, {"ch": 20, "g2": 100}]""" };
        JokerTimeData.Load(null);
        // Percentages become tenths of a percent without a fraction: 12.5 gives 125, and 7.25
        // gives 72. Luck 15 uses the row of 10, which has no g1 and so gives 0 and does not fall
        // back to the row below.
        Assert.Equal((125, 72, 0, 1000), (JokerTimeData.GetResurrectionRate(9, 1), JokerTimeData.GetResurrectionRate(9, 4), JokerTimeData.GetResurrectionRate(15, 1), JokerTimeData.GetResurrectionRate(25, 2)));
    }
}
