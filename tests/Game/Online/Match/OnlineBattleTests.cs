/*
 * Whole online battles are played from seeds, to show that both sides agree on the winner, that
 * giving up early counts as a win, and that random taps cause no error. Each seed drives the rival
 * as well as the player's fighter or tapper, so a failure can be repeated with its number. The
 * host is new for each case and collects the errors that the tests look at last.
 */
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Online;

/// <summary>QUORVEL_SEED makes long runs of these.</summary>
public sealed class OnlineBattleTests : IDisposable
{
    private readonly PlayerHost _host = new(Career.MidGame);

    public static TheoryData<int> Seeds => [.. RandomTapper.Seeds()];

    public void Dispose() => _host.Dispose();

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Both_sides_see_the_same_winner(int seed)
    {
        // The pause is 0, 1 or 2 by the seed, so the runs cover rivals of different speed.
        var rival = new Rival(_host, seed: seed) { Pause = seed % 3 };
        _host.OpenBattle(rival, UserData.BATTLE_FESTA);
        new ScreenFighter(_host, seed).FightUntil(static () => false);
        _host.ToResult();
        // The rival's win must be the player's defeat. The one comes from the rival's own result,
        // the other from the player's screen.
        Assert.Equal(rival.Collect()["win"].AsBool, _host.Sees("敗北"));
        _host.PassResultBoards();
        _host.AssertInStep();
        Assert.Empty(_host.Errors);
    }

    /// <summary>Under the overlay, in the intro, and in the pre-turn.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(8)]
    public void A_rival_who_gives_up_at_once_leaves_a_win(float seconds)
    {
        var rival = new Rival(_host) { Plays = false };
        rival.Match(UserData.BATTLE_FREE);
        _host.StartMatching();
        _host.AdvanceUntil(() => _host.ScreenName == "MultiPlay", "The battle never opens.");
        _host.Advance(seconds);
        rival.Surrender();
        _host.ToResult();
        Assert.True(_host.ShowsWin());
        Assert.Empty(_host.Errors);
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void The_random_tapper_finds_no_fault(int seed)
    {
        Open();
        new RandomTapper(_host, seed) { Screens = ["MultiPlay", "MatchResult"], Reopen = Open }.Run(200);

        // An odd seed plays against a person, an even one against the computer. The tapper gets
        // the same method to open a new battle when it has left the last.
        void Open() => _host.OpenBattle(seed % 2 == 1 ? new Rival(_host, seed: seed) : null, UserData.BATTLE_FESTA);
    }
}
