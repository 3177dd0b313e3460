/*
 * Sets up stored replays and drives the replay screens for the tests. Record lets one or two
 * simulated players fight a ranked battle on the test server and fetches the stored result through
 * AtReplays, which runs work on the server's replay table. OpenList then shows the list, Play
 * starts an entry, and AwaitReplay hands back the screen once loading is over. A battle must be
 * stored before Play finds anything to tap.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Online;
using Quorvel.Game.Profile;
using Quorvel.Server.Battles;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Online;

/// <summary>Battles for the server to store, and the clicks that play them.</summary>
internal static class ReplayPlay
{
    public const string List = "scene/ReplayEntry";

    /// <summary>Lets others fight a ranked battle, to its end or until the first gives up, and tells what the server stored.</summary>
    public static Replay Record(this PlayerHost host, bool againstComputer = false, int seed = 1, int givesUpInTurn = int.MaxValue)
    {
        // The computer is the opponent when againstComputer is set. Otherwise a second rival with
        // the next seed looks for a match too, so seed 4 gives rivals with seeds 4 and 5.
        var first = new Rival(host, "レン", 2, seed) { Pause = 0.3f };
        first.Match();
        if (!againstComputer)
        {
            new Rival(host, "じゅげむじゅげむごこうの", 1, seed + 1) { Pause = 0.3f }.Match();
        }

        bool IsOver() => first.Heard.Exists(static news => news.StartsWith("result", StringComparison.Ordinal));
        // With the default of int.MaxValue the turn condition is never met and the battle runs to
        // its end. With 0 it holds as soon as the battle is ready, before any turn was played.
        host.AdvanceUntil(() => IsOver() || (first.Battle?.IsReady() == true && first.Battle.GetTurnCount() >= givesUpInTurn), "The battle never ends.", 900);
        if (!IsOver())
        {
            first.Surrender();
            host.AdvanceUntil(IsOver, "The surrender is not heard.");
        }

        return host.AtReplays(static replays => replays.List(BattleKind.Ranked)[0]);
    }

    public static T AtReplays<T>(this PlayerHost host, Func<ReplayTable, T> work)
    {
        T result = default!;
        host.Server.ChangeAsync(call => result = work(call.Records.Replays)).GetAwaiter().GetResult();
        return result;
    }

    public static void OpenList(this PlayerHost host, int kind = ReplayData.KIND_RANK) => host.Open(List, new SceneBase.Intent().Set("mode", kind));

    /// <summary>Plays the list's first replay.</summary>
    public static SceneReplay Play(this PlayerHost host)
    {
        host.Tap("Btn_Watch");
        return host.AwaitReplay();
    }

    public static SceneReplay AwaitReplay(this PlayerHost host)
    {
        // The type alone is not enough, because the screen can be current while the loading
        // overlay still covers it and swallows taps.
        host.AdvanceUntil(static () => SceneBase.GetCurrent() is SceneReplay && !Loading.IsShow(), "The replay never opens.");
        return (SceneReplay)SceneBase.GetCurrent()!;
    }

    public static void ChooseFromMenu(this PlayerHost host, string item)
    {
        // The drawer that holds the menu button hides by itself, so Escape calls it back first,
        // and half a second lets it slide in.
        if (!host.CanTouch("Btn_Menu"))
        {
            host.Press(Key.Escape);
            host.Advance(0.5f);
        }

        host.Tap("Btn_Menu");
        host.Tap(item);
    }

    /// <summary>A short battle of the player's own, won by the rival's surrender.</summary>
    public static void WinAgainst(this PlayerHost host, Rival rival)
    {
        host.OpenBattle(rival, UserData.BATTLE_RANK);
        rival.Surrender();
        host.ToResult();
        host.Restart();
    }
}
