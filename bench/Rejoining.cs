using Quorvel.Game.Framework;
using Quorvel.Game.Online;
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Bench;

/// <summary>Coming back into a battle of 300 records against opening a new one, each until its table is in view.</summary>
internal static class Rejoining
{
    private const int Records = 300;
    private const double FrameSeconds = 1 / 30.0;

    public static void Run()
    {
        using var host = new PlayerHost(Career.MidGame) { ServerOutlivesClient = true };
        var rival = new Rival(host) { Plays = false };
        rival.Match(UserData.BATTLE_FREE);
        host.StartMatching();
        host.AdvanceUntil(() => host.Shows("VersusView"), "Nobody is found.");
        var fresh = MedianOpening(host);

        host.Restart();
        var own = new MultiBattleManager(new Unseen());
        own.Ready(UserData.GetBattleUrl());
        var random = new Random(1);
        host.AdvanceUntil(() =>
        {
            MoveWithoutWinning(own, random);
            MoveWithoutWinning(rival.Battle!, random);
            return own.RecordCount >= Records;
        }, "The battle is too short.", 600);
        var rejoined = MedianOpening(host);
        Console.WriteLine(
            $"rejoin: {rejoined:0.00} s with {own.RecordCount} records in {own.GetTurnCount()} turns, {rejoined / fresh:0.00} times a new battle (goal: at most 2)");
    }

    /// <summary>Moves are tried on a copy first, and the turn is ended in place of one that would decide the battle.</summary>
    private static void MoveWithoutWinning(MultiBattleManager battle, Random random)
    {
        if (!battle.IsReady() || battle.IsAwaitingRedraw())
        {
            return;
        }

        var (seed, trial) = (random.Next(), battle.Clone());
        RandomMoves.Make(trial, new(seed));
        if (trial.IsDecided())
        {
            battle.CancelSelect();
            battle.EndTurn();
        }
        else
        {
            RandomMoves.Make(battle, new(seed));
        }
    }

    private static double MedianOpening(PlayerHost host) => Measure.Median([.. Enumerable.Range(0, 5).Select(_ => Opening(host))]);

    /// <summary>Seconds as a player would wait them: no frame is shorter than the screen's.</summary>
    private static double Opening(PlayerHost host)
    {
        host.Restart();
        Loading.StartLoading(true);
        host.Advance(0.5f);
        SceneBase.GetCurrent()!.StartScene("scene/MultiPlay", new SceneBase.Intent().Set("url", UserData.GetBattleUrl()), 0);
        var seconds = 0.0;
        while (Loading.IsShow())
        {
            seconds += Math.Max(Measure.Time(() => host.Advance((float)FrameSeconds)), FrameSeconds);
        }

        return seconds;
    }

    private sealed class Unseen : MultiBattleManager.EventListener;
}
