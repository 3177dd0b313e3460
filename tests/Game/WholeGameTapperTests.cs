/*
 * Plays 400 actions for each seed and then writes out the career, the trouble, the screens met and
 * the refusals; nothing is asserted here, so a failure must be thrown by the run itself.
 */
using Quorvel.Support;
using Xunit.Abstractions;

namespace Quorvel.Game.Tests;

public sealed class WholeGameTapperTests(ITestOutputHelper output)
{
    /// <summary>Unless others are named, one for each kind of trouble.</summary>
    public static TheoryData<int> Seeds => [.. RandomTapper.Seeds(1, count: 3)];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Nothing_is_stuck_and_client_and_server_agree(int seed)
    {
        using var run = new WholeGameRun(seed);
        run.Play(actions: 400);
        output.WriteLine($"{run.Career}, {run.Trouble}, met {string.Join(' ', run.Met.Select(static screen => $"{screen.Key}={screen.Value}"))}");
        output.WriteLine(string.Join('\n', run.Refusals));
    }
}
