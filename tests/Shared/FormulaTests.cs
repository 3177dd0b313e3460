/*
 * Pins down the rounding and limits of the shared game formulas with small tables of numbers.
 */
namespace Quorvel.SharedTests;

public sealed class FormulaTests
{
    /// <summary>
    /// With a maximum of 50 and 300 seconds a point, each point begun is still missing: 301 seconds
    /// lack two, giving 48. The stored value counts only above the maximum, as with 60.
    /// </summary>
    [Theory]
    [InlineData(50, 0, 50)]
    [InlineData(50, 1, 49)]
    [InlineData(50, 300, 49)]
    [InlineData(50, 301, 48)]
    [InlineData(10, 0, 50)]
    [InlineData(60, 900, 60)]
    public void Stamina_follows_from_the_time_until_full(int stored, long secondsUntilFull, int expected) =>
        Assert.Equal(expected, StaminaFormula.Current(stored, 50, secondsUntilFull, 300));

    [Theory]
    [InlineData(7, 7)]
    [InlineData(10, 15)]
    [InlineData(12, 15)]
    public void Luck_gets_its_bonus_at_the_maximum(int chance, int luck) => Assert.Equal(luck, GrowthFormula.Luck(chance, 10, 5));

    /// <summary>
    /// One copy is always kept, and the chance stops at 10. Nine copies at 4 leave eight to use:
    /// six fill the gap at 1 each, but only one fits at 5.
    /// </summary>
    [Theory]
    [InlineData(4, 4, 0, 3)]
    [InlineData(9, 4, 1, 6)]
    [InlineData(9, 4, 5, 1)]
    [InlineData(1, 4, 1, 0)]
    public void Synthesis_keeps_a_copy_and_the_maximum(int copies, int chance, int perCopy, int expected) =>
        Assert.Equal(expected, GrowthFormula.SynthesisCount(copies, chance, 10, perCopy));

    [Fact]
    public void Windows_end_before_their_end_and_count_weekdays_in_Japan_time()
    {
        // Midnight on Monday in Japan is still Sunday in UTC, so a weekday taken from UTC would
        // fail here.
        var monday = UnixTime.Parse("2026/01/05 00:00:00");
        var window = new ValidityWindow(monday, monday + 60, 1);

        Assert.False(window.Contains(monday - 1));
        Assert.True(window.Contains(monday));
        Assert.True(window.Contains(monday + 59));
        Assert.False(window.Contains(monday + 60));
        Assert.False((window with { Week = 0 }).Contains(monday));
        Assert.True(new ValidityWindow(0, 0, ValidityWindow.EveryDay).Contains(monday));
    }
}
