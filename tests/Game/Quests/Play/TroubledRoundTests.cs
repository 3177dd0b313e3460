/*
 * Leads a player from home through a quest and back while the calls of the screens fail. Fails
 * breaks a call, named by screen and request, until the error dialog has been seen; the loop then
 * marks it as told and answers the dialog. Without a dialog, GoOn takes the next step of the
 * round.
 */
using System.Collections.Concurrent;
using Quorvel.Game.Framework;
using Quorvel.Server.Api;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Quests;

/// <summary>From home over a quest home again, while every call that a screen makes fails until the player has been told of it.</summary>
public sealed class TroubledRoundTests
{
    private const int Quest = 10011;

    /// <summary>What the player taps, the first that can be touched.</summary>
    private static readonly string[] Road =
    [
        "CompanyLogo", "あとで", "閉じる", "O K", "BtnPositive", "BtnNegative", "BtnRoulette", "デフォルト", "月見の茶屋", "金月の丘", "ノーマルクエスト", "BtnQuest",
    ];

    [Theory]
    [InlineData(false, "リトライ")]
    [InlineData(true, "リトライ")]
    [InlineData(false, "BtnNegative")]
    public void After_each_retry_or_way_over_the_title_the_round_goes_on(bool isRefused, string answer)
    {
        using var host = new PlayerHost(Career.MidGame);
        host.RestartOverTitle();
        var (failed, told, screen) = (new ConcurrentBag<string>(), new ConcurrentDictionary<string, bool>(), "Home");
        // Kept up to date on each step, so that Fails can name the screen a call came from.
        host.Stepped += () => screen = host.ScreenName;
        using var line = new BadLine(host, Fails) { Refusal = isRefused ? ApiError.Internal : null };

        var hasSeenResult = false;
        // The quest button can be touched at home from the start, so the round is over only once
        // the result has been seen as well.
        for (var steps = 0; !hasSeenResult || !host.CanTouch("BtnQuest"); steps++)
        {
            Assert.True(steps < 2000, host.Describe());
            hasSeenResult |= host.ScreenName == "QuestResult";
            if (host.Shows("リトライ"))
            {
                // Every call that failed so far counts as told, and from now on Fails lets it
                // through.
                failed.ToList().ForEach(call => told[call] = true);
                host.Tap(answer);
            }
            else
            {
                GoOn(host);
            }

            host.Advance(0.5f);
        }

        line.IsMended = true;
        host.PassBoards();
        host.AssertInStep();
        Assert.Contains(told.Keys, static call => call.EndsWith("quest_enter"));
        if (answer == "リトライ")
        {
            Assert.Contains(told.Keys, static call => call.EndsWith("quest_exit"));
            host.ChangePlayer(static scope => Assert.Equal(2, scope.Player.Quests[Quest]));
        }

        bool Fails(string name)
        {
            var call = $"{screen} {name}";
            // Calls from the title or from no screen pass, or the way over the title could fail as
            // well.
            if (screen is "Title" or "" || told.ContainsKey(call))
            {
                return false;
            }

            failed.Add(call);
            return true;
        }
    }

    /// <summary>
    /// A battle is ended as won first, then the first touchable entry of Road is clicked. The
    /// centre is tapped only on screens where nothing in Road can be touched; elsewhere the step
    /// just waits.
    /// </summary>
    private static void GoOn(PlayerHost host)
    {
        if (new BoardWalker(host).IsInBattle && !Loading.IsShow())
        {
            BoardWalker.EndBattle(win: true);
        }
        else if (Array.Find(Road, host.CanTouch) is { } button)
        {
            host.Click(button);
        }
        else if (host.ScreenName is "Title" or "FriendRentalList" or "QuestResult")
        {
            host.Click(ScreenObjects.Area.Centre);
        }
    }
}
