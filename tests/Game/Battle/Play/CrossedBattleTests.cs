/*
 * Crosses battles with sudden events, twelve times for each seed, and asks afterwards that the
 * host has collected no errors.
 */
using Quorvel.Support;
using Xunit.Abstractions;

namespace Quorvel.Game.Tests.Battle.Play;

public sealed class CrossedBattleTests(ITestOutputHelper output)
{
    public static TheoryData<int> Seeds => [.. RandomTapper.Seeds(1, count: 4)];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Whatever_is_open_the_battle_goes_on_when_something_comes(int seed)
    {
        // Seed 3 brings the full career and a rival, seed 5 a new career and a quest battle.
        using var host = new PlayerHost(seed % 5 == 0 ? Career.New : Career.Everything) { ServerOutlivesClient = true };
        new CrossedBattle(host, seed, seed % 3 == 0 ? new Rival(host, seed: seed) : null, output.WriteLine).Play(crossings: 12);
        Assert.Empty(host.Errors);
    }
}
