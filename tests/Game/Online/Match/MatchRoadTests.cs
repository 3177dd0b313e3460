/*
 * Two whole matches are played through the client's own buttons and keys: a free battle against a
 * person, and event battles in which no rival is made and the computer is met. Each test walks
 * from the home screen over matching and table to the result and home again, so the steps depend
 * on the screen reached before them. PlayerHost runs the client and its server, Rival plays the
 * other person, and ScreenFighter moves for the player at the table.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Online;
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Online;

public sealed class MatchRoadTests
{
    [Fact]
    public void A_free_battle_against_a_person_leads_from_home_to_the_result_and_on_to_the_next()
    {
        using var host = PlayerHost.AtHome();
        var rival = new Rival(host) { IsPassive = true };
        host.Tap("BtnFree");
        host.WaitForScreen("PlayerBattleTop");
        host.Queue();
        host.Advance(1);
        host.Moment("matching");
        rival.Match(UserData.BATTLE_FREE);
        host.Advance(2.4f);
        host.Moment("versus");
        host.AwaitBattle();
        // The condition never holds, so only the end of the battle stops the fighter. ToResult
        // needs a battle that is over.
        new ScreenFighter(host, 1).FightUntil(static () => false);
        host.ToResult();
        Assert.Contains($"result {UserData.GetUid()}", rival.Heard);
        Assert.True(host.ShowsWin());
        host.AdvanceUntil(DialogController.IsShow, "No friendship is offered.");
        host.Moment("result-friend");
        host.PassResultBoards();
        host.Moment("result-free");

        host.Tap("次の対戦へ");
        host.WaitForScreen("DeckSelect");
        host.Press(Key.Escape);
        host.WaitForScreen("PlayerBattleTop");
        host.Press(Key.Escape);
        host.WaitForScreen("Home");
        Assert.False(Loading.IsShow());
    }

    [Theory]
    [InlineData(UserData.BATTLE_RANK, "ランク戦")]
    [InlineData(UserData.BATTLE_FESTA, "月まつり杯")]
    [InlineData(5, "金月トーナメント")]
    [InlineData(6, "銀月トーナメント", 16)]
    public void An_event_against_the_computer_leads_from_its_row_to_its_result_and_home(int kind, string name, int daysLater = 0)
    {
        using var host = new PlayerHost(Career.MidGame);
        // The date moves before the restart, so the client that starts again loads on the new day.
        // That is 16 days later for kind 6 and no wait for the others.
        host.Sleep(TimeSpan.FromDays(daysLater));
        host.RestartOverTitle();
        host.PassBoards();
        host.Load();
        host.Tap("BtnRank");
        host.WaitForScreen("RankMatch");
        host.Click(LobbyTests.StartButtonOf(host, kind));
        host.ChooseFirstDeck();
        host.WaitFor("対戦相手を探しています");
        Assert.Equal(name, host.Text("Text_Title"));
        var screen = host.AwaitBattle();
        Assert.IsType<MultiNpcBattleManager>(screen.battleManager);
        // The battle is given up in turn 3 at the earliest, which makes the defeat checked below
        // certain, whatever the computer has played until then.
        new ScreenFighter(host, kind).FightUntil(() => screen.battleManager.GetTurnCount() > 2);
        screen.battleManager.Surrender(screen.battleManager.GetSelfPid());
        host.ToResult();
        Assert.False(BattleServer.Connection.IsConnected);
        Assert.True(host.Sees($"{name} 結果") && host.Sees("敗北"));
        host.PassResultBoards();
        host.Moment($"result-{kind}");
        host.Tap("Btn_OK");
        host.WaitForScreen("Home");
        host.AssertInStep();
    }
}
