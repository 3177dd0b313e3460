/*
 * Checks that a second App.Quit raises nothing more, and that a handler that throws is logged
 * while the one after it still runs.
 */
using Quorvel.Engine;

namespace Quorvel.EngineTests;

public sealed class AppTests : EngineFixture
{
    [Fact]
    public void Everyone_hears_once_of_the_end_whoever_fails_before()
    {
        var heard = 0;
        App.Quitting += static () => throw new FormatException("full");
        App.Quitting += () => heard++;
        App.Quit();
        App.Quit();
        Assert.Equal((1, true), (heard, App.IsQuitting));
        Assert.Equal(["FormatException: full"], TakeLog());
    }
}
