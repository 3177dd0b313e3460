/*
 * These tests look at the table of an online battle while something disturbs it: a rival who
 * leaves, answers late or gives up, a clock that runs out, a broken record stream, or a lost line.
 * Most open a battle with OpenBattle, bring it to a wanted state with ScreenFighter, then steer
 * the Rival or the connection and check the notices on the screen. The host must be advanced for
 * anything to arrive, so waits stand between an action and its check. ComeBack and LetBegin serve
 * the tests in which the client returns to a running battle.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Audio;
using Quorvel.Game.Framework;
using Quorvel.Game.Online;
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Online;

public sealed class MultiPlayTests : IDisposable
{
    /// <summary>
    /// The test framework builds a new instance for each test case, so no two cases share a client
    /// or a server.
    /// </summary>
    private readonly PlayerHost _host = new(Career.MidGame);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_rivals_absence_is_told_and_ends_in_a_win()
    {
        // With Plays off the rival does not get ready, so the table has to wait once the player
        // has ended the pre-turn.
        var rival = new Rival(_host) { Plays = false, IsPassive = true };
        var screen = _host.OpenBattle(rival);
        var fighter = new ScreenFighter(_host, 1) { IsPassive = true };
        fighter.AwaitMove();
        while (!screen.IsState(screen.stateTurnEnd))
        {
            fighter.Move();
            _host.Advance(0.5f);
        }

        _host.WaitFor("対戦相手の準備を待っています");
        // Dragging a card must not drive away the notice that the table is waiting.
        _host.Drag(ScreenFighter.PointOn(screen.GetHandView().Cards[0]), ScreenObjects.Area.Centre, 0.2f);
        _host.Advance(0.1f);
        Assert.True(_host.Sees("対戦相手の準備を待っています"));
        rival.Vanish();
        _host.WaitFor("対戦相手が離脱しました");
        Assert.True(_host.Sees("対戦相手の復帰を待っています"));
        rival.Return();
        _host.WaitFor("対戦相手が復帰しました");
        Assert.True(_host.Sees("対戦相手の準備を待っています"));

        rival.Plays = true;
        fighter.FightUntil(() => screen.IsState(screen.stateTurnPlay));
        // All notices about the rival used here begin with this word, so one look proves that none
        // is left.
        Assert.False(_host.Sees("対戦相手"));
        rival.Vanish();
        _host.WaitFor("対戦相手が離脱しました");
        // In the player's own turn the absence is told, but nobody has to wait for the rival yet.
        // The waiting notice belongs to the time when the rival is due.
        Assert.False(_host.Sees("対戦相手の復帰を待っています"));

        // The table is still showing the rival's turn when the rival leaves after it.
        rival.Return();
        screen.ChangeState(screen.stateTurnEnd);
        _host.AdvanceUntil(() => !screen.battleManager.IsSelfTurn(), "The rival's turn never comes.");
        _host.AdvanceUntil(() => screen.battleManager.IsSelfTurn() && screen.battleManager.IsDuringTurn(), "The rival's turn never ends.");
        // The engine is already in the player's turn here while the screen may lag behind, so the
        // absence must not be shown as a wait. It becomes one only after the player ends this
        // turn.
        rival.Vanish();
        fighter.AwaitMove();
        Assert.False(_host.Sees("対戦相手の復帰を待っています"));
        screen.ChangeState(screen.stateTurnEnd);
        _host.WaitFor("対戦相手の復帰を待っています");
        _host.Advance(1);
        _host.Moment("rival-gone");
        Assert.True(_host.Sees("秒）") && _host.Sees("相手の番") && !_host.Sees("あなたの番"), _host.Describe());
        // The rival stays away for good, so the wait has to run out by itself; the longer limit
        // leaves room for that.
        _host.AdvanceUntil(static () => ScreenFighter.IsOver, "The battle never ends.", 120);
        Assert.True(_host.Sees("レンが戻りませんでした"));
        _host.ToResult();
        Assert.True(_host.ShowsWin());
    }

    [Fact]
    public void The_connection_does_not_keep_a_finished_battle_in_memory()
    {
        var rival = new Rival(_host) { IsPassive = true };
        _host.OpenBattle(rival);
        rival.Surrender();

        // The work handed over leaves the battle and lets a second pass. After it, nothing of the
        // finished battle may still be held.
        Assert.Empty(Afterlife.After(() =>
        {
            _host.ToResult();
            _host.Advance(1);
        }));
    }

    [Fact]
    public void A_rivals_late_pong_is_told_until_it_comes()
    {
        var rival = new Rival(_host) { Plays = false };
        _host.OpenBattle(rival);
        _host.Advance(3);
        rival.Vanish();
        // The rival has left by its usual line before a raw socket takes its place below. That
        // socket answers a ping only when it is read, which lets the test hold back the pong.
        _host.Advance(0.1f);
        // The host's own frames wait for every pong, so time and frames are stepped by hand.
        var url = rival.Get("player_get")["state"]["detail"]["url"].Value;
        using var line = Connect();
        _host.Time.Advance(TimeSpan.FromSeconds(5));
        // The client answers its own ping while the frames are stepped, so a count of one means
        // that only the raw line still owes a pong.
        StepUntil(() => _host.Server.Traffic.Count(static peer => peer.AwaitsPong) == 1);
        // Nine seconds have passed in all without an answer from the rival's line, and by then the
        // player has to be told.
        _host.Time.Advance(TimeSpan.FromSeconds(4));
        StepUntil(() => _host.Sees("対戦相手の通信が不安定です"));

        Pong();
        _host.Time.Advance(TimeSpan.FromSeconds(0.5));
        StepUntil(() => !_host.Sees("対戦相手"));

        RawSocket Connect() => Task.Run(() => RawSocket.EnterAsync(url)).Result;

        // Reading answers the ping, and the second question makes sure that the server has heard the answer.
        void Pong() => Task.Run(async () =>
        {
            await line.SyncAsync();
            await line.SyncAsync();
        }).Wait();

        // The limit of 30 seconds is real time, apart from the host's clock that the test moves.
        // Every look at the condition comes after one very short frame, so the client can take in
        // what the server has sent.
        static void StepUntil(Func<bool> holds) => Assert.True(SpinWait.SpinUntil(() =>
        {
            FrameLoop.Step(0.001f);
            return holds();
        }, TimeSpan.FromSeconds(30)));
    }

    [Fact]
    public void A_turn_lasts_as_long_as_it_should_whoever_sets_the_clock_or_lets_the_machine_sleep()
    {
        var screen = _host.OpenBattle(new Rival(_host) { IsPassive = true });
        new ScreenFighter(_host, 1).FightUntil(() => screen.IsState(screen.stateTurnPlay));
        // The remaining time is in milliseconds and is the measure for both checks below.
        var left = screen.battleManager.GetTurnRemTime();

        _host.SetClock(_host.Time.GetUtcNow().AddHours(9));
        _host.Advance(1);
        // Only one second has been played, so at most 2000 may be gone although the wall clock
        // jumped by nine hours.
        Assert.InRange(left - screen.battleManager.GetTurnRemTime(), 0, 2000);
        _host.Sleep(TimeSpan.FromSeconds(20));
        // One second of play and 20 of sleep make about 21000, which lies inside the range. Sleep
        // must count, unlike the change of the clock.
        Assert.InRange(left - screen.battleManager.GetTurnRemTime(), 20000, 22100);

        // An hour is far longer than a turn, so the player comes back too late and has lost.
        _host.Sleep(TimeSpan.FromHours(1));
        _host.WaitFor("時間内に戻れませんでした");
        _host.Moment("slept-through");
        _host.ToResult();
        Assert.False(_host.ShowsWin());
    }

    [Fact]
    public void Time_running_out_under_the_verdict_waits_for_nobody()
    {
        var rival = new Rival(_host) { Plays = false };
        var screen = _host.OpenBattle(rival);
        for (var left = 8; left > 0; left--)
        {
            // The bounds go down from 8500 to 1500 in steps of 1000, so the two displays are
            // compared once in each of the last seconds. Values of zero or less are passed over,
            // as they are no running time.
            _host.AdvanceUntil(() => screen.battleManager.GetTurnRemTime() is > 0 and var time && time <= (left * 1000) + 500, "The time never runs out.", 100);
            Assert.Equal(screen.preTurnView.Need<TextView>("Text_Time").GetText(), screen.canvas.Need<View>("TimeLimitAlert").Need<TextView>("TxtTime").GetText());
        }

        _host.Moment("pre-turn-ends");
        // The rival gives up within the last second, so the time runs out while the verdict is on
        // the screen. Neither the pre-turn label nor a notice about the rival may then appear.
        _host.AdvanceUntil(() => screen.battleManager.GetTurnRemTime() is > 0 and <= 1000, "The time never runs out.");
        rival.Surrender();
        _host.AdvanceUntil(() => _host.Sees("YOU WIN"), "The verdict never comes.");
        Assert.False(_host.Sees("バトル準備"));
        _host.AdvanceUntil(static () => ScreenFighter.IsOver, "The battle never ends.");
        Assert.False(_host.Sees("対戦相手"));
    }

    [Fact]
    public void Time_running_out_during_a_choice_cancels_it_once_and_ends_the_turn()
    {
        var rival = new Rival(_host) { IsPassive = true };
        var screen = _host.OpenBattle(rival);
        new ScreenFighter(_host, 1).FightUntil(() => screen.IsState(screen.stateSelectTarget));
        var (turn, before) = (screen.battleManager.GetTurnCount(), screen.battleManager.GetLogCount());
        // The rival is halted before the time runs out, so it cannot add records of its own and
        // the count below stays exact.
        rival.Plays = false;
        _host.AdvanceUntil(() => rival.Battle!.IsSelfTurn(), "The turn never ends.", 100);
        // Exactly two records are added: one that ends the open choice, and the end of the turn as
        // the last. A second cancel would make it three.
        Assert.Equal((before + 2, "end_turn"), (screen.battleManager.GetLogCount(), screen.battleManager.GetLastLog()["act"].Value));
        // The turn has passed to the rival, but the count has not moved because the halted rival
        // has not begun. Once it plays, its turn adds one and the player's next adds another,
        // hence turn + 2.
        Assert.Equal(turn, screen.battleManager.GetTurnCount());
        rival.Plays = true;
        new ScreenFighter(_host, 1).AwaitMove();
        Assert.Equal(turn + 2, screen.battleManager.GetTurnCount());
    }

    [Fact]
    public void The_winners_table_says_that_it_waits_for_a_bad_losers_word()
    {
        var rival = new Rival(_host) { IsPassive = true };
        var screen = _host.OpenBattle(rival);
        var self = screen.GetSelfPlayer();
        // An empty enemy field and a card that can attack are both needed, so that the attack
        // below can go straight at the rival.
        new ScreenFighter(_host, 1).FightUntil(
            () => screen.IsState(screen.stateTurnPlay) && self.enemy.field.Count == 0 && self.field.Exists(static card => card.CanAttack()));
        // Without a listener the rival takes in nothing more, so its word on the end of the battle
        // never comes.
        rival.Line.Listener = null;
        // Only the player's own table is changed. It sees a win that the other side does not know
        // of, which is why the wait ends in a message about data that do not match.
        self.enemy.life = 1;
        screen.battleManager.Attack(self.field.Find(static card => card.CanAttack())!.gid);
        screen.battleManager.SelectTargets([self.enemy.gid]);
        _host.WaitFor("対戦相手の確認を待っています");
        _host.Advance(1);
        _host.Moment("winner-waits");
        // While the table waits for the rival's word, the player must not be able to end the turn.
        Assert.False(_host.CanTouch("BtnTurnEnd"));
        _host.WaitFor("データに不整合が発生した為", 30);
    }

    [Theory]
    [InlineData(0, -170, "リタイアしますか")]
    [InlineData(-170, 100, "バトルログ")]
    public void Whoever_reads_or_thinks_about_giving_up_when_the_rival_does_sees_the_victory(int x, int y, string open)
    {
        var rival = new Rival(_host) { IsPassive = true };
        var screen = _host.OpenBattle(rival);
        var fighter = new ScreenFighter(_host, 1);
        fighter.FightUntil(() => screen.IsState(screen.stateTurnPlay));
        var menu = ScreenFighter.PointOn(screen.btnMenu);
        // The menu is used by holding its button, moving to an entry and letting go there. The
        // offsets of the cases give the entry's place from the button: (0, -170) gives up, (-170,
        // 100) opens the log.
        var entry = menu + new Vector2(x, y);
        fighter.Hold(menu, entry);
        fighter.Drop(entry);
        _host.WaitFor(open);
        // The rival gives up while the dialog is still open, and the dialog must not stand in the
        // way of the result.
        rival.Surrender();
        _host.ToResult();
        Assert.True(_host.ShowsWin());
    }

    [Fact]
    public void Giving_up_in_the_rivals_turn_loses_the_battle()
    {
        var rival = new Rival(_host) { IsPassive = true };
        var screen = _host.OpenBattle(rival);
        new ScreenFighter(_host, 1).FightUntil(() => screen.IsState(screen.stateTurnPlay));
        screen.ChangeState(screen.stateTurnEnd);
        // Being the rival's turn is not enough; it must also have begun, so that the player gives
        // up in the midst of it.
        _host.AdvanceUntil(() => rival.Battle!.IsSelfTurn() && rival.Battle.IsDuringTurn(), "The rival's turn never begins.");
        // Halting the rival keeps its turn open until the player's table has caught up and shows
        // that it waits.
        rival.Plays = false;
        _host.AdvanceUntil(() => screen.IsState(screen.stateTurnWait), "The table never tells of it.");
        screen.battleManager.Surrender(screen.battleManager.GetSelfPid());
        _host.ToResult();
        Assert.False(_host.ShowsWin());
    }

    [Fact]
    public void Neither_an_unknown_stamp_nor_a_flood_of_them_does_harm()
    {
        var rival = new Rival(_host) { IsPassive = true };
        var screen = _host.OpenBattle(rival);
        new ScreenFighter(_host, 1).FightUntil(() => screen.IsState(screen.stateTurnPlay));
        // The stamps must be loaded before GetAt can give the id of a real one below.
        _host.Await(UserStampData.Load);
        rival.Battle!.Stamp(rival.Battle.GetSelfPid(), 424242);
        for (var i = 0; i < 100; i++)
        {
            rival.Battle.Stamp(rival.Battle.GetSelfPid(), UserStampData.GetAt(0).GetId());
        }

        _host.Advance(0.6f);
        // A hundred valid stamps and an unknown one may leave just one on the layer, so the flood
        // does not pile up.
        Assert.Equal(1, screen.Need<View>("StampLayer").GetChildCount());
        _host.Moment("rival-stamp");
        rival.Surrender();
        _host.ToResult();
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void An_event_has_music_of_its_own_and_the_end_of_a_battle_stores_options_and_stamps()
    {
        var rival = new Rival(_host) { IsPassive = true };
        _host.OpenBattle(rival, UserData.BATTLE_FESTA);
        _host.Advance(2);
        Assert.EndsWith("bgm_op_02", Scenes.Find("modules")!.FindRoot("BgmAudioSource")!.Get<SoundSource>()!.Clip!.Name);

        // Both changes are made only in the running client. Leaving the battle has to store them,
        // as the restart below would lose them otherwise.
        UserOptionData.SetOptions(UserOptionData.GetOptions() with { resolution = 0 });
        UserStampData.AddHistory(7);
        rival.Surrender();
        _host.ToResult();
        _host.Restart();
        // Resolution 0 comes back as a render scale of 0.5, and the history holds the single stamp
        // 7.
        Assert.Equal((0.5f, 7), (Display.RenderScale, Assert.Single(UserData.GetEtcData("stamp_history").Ints())));
    }

    [Fact]
    public void An_error_while_connecting_can_be_answered_over_the_overlay()
    {
        // The overlay is up before the battle screen tries to connect. The error must still be
        // seen and answered on top of it.
        Loading.StartLoading(true);
        SceneBase.GetCurrent()!.StartScene("scene/MultiPlay", new SceneBase.Intent().Set("url", "nowhere"), 0);
        _host.Answer("サーバーに接続出来ませんでした");
        _host.WaitForScreen("Title");
    }

    [Fact]
    public void One_answer_to_a_broken_stream_leads_to_the_title_however_many_records_follow()
    {
        var rival = new Rival(_host) { Plays = false };
        var battle = (MultiBattleManager)_host.OpenBattle(rival).battleManager;
        // Three records arrive that hold nothing but a number, the first of which already breaks
        // the stream. The two that follow must not open a dialog each.
        for (var seq = 7; seq < 10; seq++)
        {
            battle.onBroad(JSON.Parse($$"""{"seq":{{seq}}}""")!);
        }

        _host.Answer("サーバーとの同期に失敗しました");
        _host.WaitForScreen("Title");
        // After the one answer no dialog may be left, and the line must be closed.
        Assert.Equal((false, false), (DialogController.IsShow(), BattleServer.Connection.IsConnected));
    }

    [Fact]
    public void A_lost_line_leads_over_the_title_back_into_the_battle()
    {
        // No rival is given, so the computer plays the other side.
        var screen = _host.OpenBattle(null);
        new ScreenFighter(_host, 1).FightUntil(() => screen.battleManager.GetTurnCount() > 0);
        _host.CutLines();
        _host.Answer("サーバーとの接続が切断されました");
        _host.PassTitle();
        screen = _host.AwaitBattle();
        // The battle must not only open again but go on: turn 3 is reached only if moves still get
        // through after the return.
        new ScreenFighter(_host, 1).FightUntil(() => screen.battleManager.GetTurnCount() > 2);
    }

    [Fact]
    public void Who_comes_back_while_the_rival_is_due_and_away_is_told_both()
    {
        var rival = new Rival(_host) { IsPassive = true };
        var screen = _host.OpenBattle(rival);
        new ScreenFighter(_host, 1).FightUntil(() => screen.IsState(screen.stateTurnPlay));
        rival.Vanish();
        _host.WaitFor("対戦相手が離脱しました");
        // Ending the turn makes the absent rival due, so the returning player meets both facts at
        // once: whose turn it is, and that the rival is away.
        screen.ChangeState(screen.stateTurnEnd);
        screen = ComeBack();
        _host.Moment("back-while-rival-away");
        // The call for the player's own turn must stay hidden, as it is the rival who is to move.
        Assert.False(screen.canvas.Need<View>("TurnCall_Player").IsVisible(), _host.Describe());
        _host.WaitFor("対戦相手の復帰を待っています");
    }

    [Fact]
    public void Who_comes_back_before_the_rivals_first_turn_hears_of_turn_one()
    {
        var rival = new Rival(_host) { IsPassive = true };
        // The seed must be set before the battle is opened, since the server draws it then.
        LetBegin(rival);
        var screen = _host.OpenBattle(rival);
        // The rival has to be ready before it leaves. Otherwise the player would come back into
        // the pre-turn and not to the rival's first turn.
        _host.AdvanceUntil(() => !rival.Battle!.GetSelfPlayer()!.isPreTurn, "The rival never gets ready.");
        rival.Vanish();
        screen.ChangeState(screen.stateTurnEnd);
        screen = ComeBack();
        _host.Moment("back-before-first-turn");
        Assert.Equal("1", screen.canvas.Need<View>("TurnChange").Need<TextView>("TxtTurn").GetText());
        Assert.True(_host.Sees("相手の番") && !_host.Sees("あなたの番"), _host.Describe());
        _host.WaitFor("対戦相手の復帰を待っています");

        rival.Return();
        new ScreenFighter(_host, 1).AwaitMove();
        // The rival's turn was the first, so the player's own is the second.
        Assert.Equal(2, screen.battleManager.GetTurnCount());
    }

    /// <summary>Loses the line, and goes over the title back into the battle until the turn is called.</summary>
    private MultiPlay ComeBack()
    {
        _host.CutLines();
        _host.Answer("サーバーとの接続が切断されました");
        _host.PassTitle();
        var screen = _host.AwaitBattle();
        // The first frames after the return show no turn yet. The half second after the call lets
        // it fill in, so that callers can read its text.
        _host.AdvanceUntil(() => screen.canvas.Need<View>("TurnChange").IsVisible(), "No turn is called.");
        _host.Advance(0.5f);
        return screen;
    }

    /// <summary>An odd seed gives the first turn to the player with the higher id.</summary>
    private void LetBegin(Rival rival)
    {
        // A rival with the higher id needs the odd seed 1, one with the lower id the even seed 2.
        // Either way the rival begins.
        var seed = rival.Id > UserData.GetUid() ? 1 : 2;
        _host.Server.ChangeAsync(call => call.World.Random = new Same(seed)).GetAwaiter().GetResult();
    }

    /// <summary>
    /// Every draw from a range gives the same number, whatever the bounds, so the server's choice
    /// of a seed is known beforehand.
    /// </summary>
    private sealed class Same(int number) : Random
    {
        public override int Next(int minValue, int maxValue) => number;
    }
}
