/*
 * Checks that stamina is derived from the moment it will be full, with any points above the
 * maximum kept apart as a surplus.
 */
using Quorvel.Server.Accounts;

namespace Quorvel.ServerTests.Accounts;

public class StaminaTests
{
    private const int Max = 50;
    private const int Period = 300;
    private const long Now = 1_000_000;

    /// <summary>
    /// With 100 seconds left, spending 5 points gives 5 * 300 + 100 = 1600; a begun period counts
    /// as missing, so 50 - 6 = 44.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 10, 40, 3000)]
    [InlineData(0, 100, 5, 44, 1600)]
    [InlineData(12, 0, 10, 52, 0)]
    [InlineData(12, 0, 15, 47, 900)]
    [InlineData(0, 100, -10, 59, 0)]
    [InlineData(0, 3100, -5, 44, 1600)]
    public void Points_are_time_up_to_the_maximum_and_points_above(int surplus, int left, int spent, int points, int leftAfter)
    {
        var stamina = new Stamina { Surplus = surplus, FullAt = Now + left };

        if (spent > 0)
        {
            stamina.Spend(spent, Period, Now);
        }
        else
        {
            stamina.Add(-spent, Period, Now);
        }

        Assert.Equal((points, leftAfter), (stamina.Current(Max, Period, Now), (int)stamina.SecondsUntilFull(Now)));
    }
}
