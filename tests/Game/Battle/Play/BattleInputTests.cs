/*
 * Plays stacked battles through the screen, by drags, touches, buttons and keys, and checks what
 * the player sees, what the log tells and what the rules then hold. A test deals chosen cards or
 * begins a turn, acts through the fighter or the host, and waits with AwaitMove before it reads
 * the outcome, as moves are animated. Log checks read the newest lines, so an extra or missing
 * line fails them as well. The later tests drive the effect queue directly, without the table's
 * input.
 */
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.Game.Battle.Play;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Battle.Play;

public sealed class BattleInputTests : StackedBattle
{
    [Fact]
    public void Two_cards_are_laid_before_the_first_turn_and_can_be_taken_back()
    {
        Deal(SpadeKing, SpadeKing, DiamondKing, Arrow, Masks);
        Fighter.Hold(ScreenFighter.PointOn(InHand(Arrow)), Middle);
        Assert.True(Host.Sees("このカードは場に出せません"));
        Fighter.Drop(Middle);

        Play(SpadeKing);
        Play(SpadeKing);
        Host.Moment("pre-turn");
        // With two cards laid the choice can be confirmed, and the third king may no longer be
        // added.
        Assert.Equal((true, false), (Screen.btnOk.IsPlayable(), InHand(DiamondKing).IsPlayable()));

        Touch(Screen.preTurnView.GetCards()[0]);
        Play(DiamondKing);
        // The laid cards reach the field when the choice is confirmed; until then they can be
        // exchanged.
        Assert.Empty(Self.field);
        Press(Screen.btnOk);
        // DiamondKing was laid last but comes first, ahead of the SpadeKing that stayed.
        Assert.Equal([DiamondKing, SpadeKing], Self.field.Select(static card => card.GetId()));
        Host.Moment("own-turn");
    }

    [Fact]
    public void A_drag_does_not_keep_its_battle_in_memory()
    {
        Deal(SpadeKing, SpadeKing, DiamondKing, Arrow, Masks);
        Play(SpadeKing);

        Assert.Empty(Afterlife.After(() =>
        {
            // The title must be up before the survivors are looked for, because until then the
            // battle is still the running scene.
            SceneBase.StartNewScene("Title");
            Host.WaitFor("タップしてスタート");
        }));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_hand_of_spells_may_be_redrawn_and_has_its_highlights_however_the_question_is_closed(bool redraws)
    {
        // None of the five cards is a creature, so one found in the hand later proves that it was
        // redrawn.
        Deal(Arrow, Arrow, Arrow, Masks, Masks);
        Host.Moment("redraw");
        if (redraws)
        {
            Host.Tap("BtnPositive");
        }
        else
        {
            Host.Press(Key.Escape);
        }

        Host.Advance(0.3f);
        Fighter.AwaitMove();
        Assert.Equal(redraws, Self.hand.Exists(static card => card.IsCreature()));
        Screen.GetHandView().Cards[0].SetPlayable(1);
        Assert.True(Screen.GetHandView().Cards[0].Need<View>("Wave1").IsActive());
    }

    [Fact]
    public void A_spell_is_held_up_while_it_is_aimed_and_returns_when_that_is_cancelled()
    {
        BeginTurn();
        var unit = ScreenFighter.PointOn(OwnUnit);
        // The unit is pressed, dragged 99 pixels away and released where it began. This must leave
        // nothing behind that keeps the spell played next from being shown at full opacity.
        PointerDispatcher.Down(0, unit);
        Host.Advance(0.2f);
        PointerDispatcher.Move(0, unit with { Y = unit.Y + 99 });
        Host.Advance(0);
        PointerDispatcher.Up(0, unit);
        Play(Arrow);
        Assert.Equal(1, Screen.Find("InfoViewRight")!.Get<CanvasGroup>()!.Alpha);
        Host.Moment("spell-target");
        Touch(OwnUnit);
        Assert.True(Host.Sees("選択対象ではありません"));

        Host.Press(Key.Escape);
        Fighter.AwaitMove();
        Assert.True(InHand(Arrow).IsPlayable());

        Play(Arrow);
        Touch(OtherUnit);
        // The three newest lines are matched as one string, from the start of the turn on. The
        // attempt that was cancelled must therefore have left no line between them.
        Assert.Matches("^Your Turn\\|.+月の矢の効果\\|>.+に30ダメージ / 破壊$", string.Join('|', Lines[^3..]));
    }

    [Fact]
    public void A_dragged_card_keeps_up_with_a_pointer_that_never_rests()
    {
        BeginTurn();
        var (card, from) = (InHand(Arrow), ScreenFighter.PointOn(InHand(Arrow)));
        Host.Drag(from, Middle, 0.6f);
        // The distance is read straight after the drag, with no frames for the card to settle, so
        // up to 60 pixels of lag are allowed.
        Assert.InRange(System.Numerics.Vector2.Distance(card.GetScreenPosition(), Middle), 0, 60);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_touch_that_the_system_takes_back_or_that_goes_with_the_focus_plays_nothing(bool isFocusLost)
    {
        BeginTurn();
        Fighter.Hold(ScreenFighter.PointOn(InHand(Arrow)), Middle);
        (isFocusLost ? () => App.TellFocus(false) : (Action)(() => PointerDispatcher.Cancel(0)))();
        // A second passes between the interruption and the release, so that the card can return
        // before the late release arrives.
        Host.Advance(1);
        // The system may tell only of the end of the next click, as the button counts as held.
        Fighter.Drop(Middle);
        Host.Advance(0.5f);
        Assert.True(Screen.IsState(Screen.stateTurnPlay) && InHand(Arrow).IsPlayable());
    }

    [Fact]
    public void A_spell_that_asks_twice_cannot_be_cancelled_halfway_and_is_told_once()
    {
        BeginTurn();
        Play(Masks);
        Touch(OwnUnit);
        // The first of the two targets is already chosen here, and from then on Escape is answered
        // with a refusal.
        Host.Press(Key.Escape);
        Assert.True(Host.Sees("キャンセル出来ません"));
        Touch(OtherUnit);
        Assert.Single(Lines, static line => line.EndsWith("の効果", StringComparison.Ordinal));
    }

    [Fact]
    public void A_spell_that_brings_a_creature_warns_while_the_table_is_full()
    {
        const int sprouts = 400111;
        const int imp = 200201;
        BeginTurn(sprouts);
        Self.grave.Add(Battle.CreateCard(imp, 0, 0));
        // BeginTurn leaves one unit on the field, so the first card put here is the second. With
        // room for five the loop runs from 2 to 5 and the warning is expected at 5 alone.
        for (var count = 2; count <= BattleManager.FIELD_CARD_MAX; count++)
        {
            Self.PutCard(Battle.CreateCard(SpadeKing, 0, 0), true, true);
            Fighter.AwaitMove();
            var place = ScreenFighter.PointOn(InHand(sprouts));
            Fighter.Hold(place, Middle);
            Assert.Equal(count == BattleManager.FIELD_CARD_MAX, Host.Sees("場には５体までしか出せません"));
            // Dropping the card on its own place keeps the spell in the hand for the next pass.
            Fighter.Drop(place);
            Host.Advance(0.5f);
        }
    }

    [Fact]
    public void An_attack_is_refused_on_the_guarded_player_and_lands_on_a_unit()
    {
        BeginTurn();
        var opponent = ScreenFighter.PointOn(Screen.GetPlayerView(Self.enemy));
        Fighter.Hold(ScreenFighter.PointOn(OwnUnit), opponent);
        Assert.True(Host.Sees("相手の場にキャラ札または、召喚獣がいます"));
        Fighter.Drop(opponent);
        Fighter.AwaitMove();
        // The refused attack must not use up the unit's turn, as the same unit strikes below.
        Assert.True(OwnUnit.IsPlayable());

        var target = ScreenFighter.PointOn(OtherUnit);
        Fighter.Hold(ScreenFighter.PointOn(OwnUnit), target);
        Host.Advance(0.5f);
        Host.Moment("attack");
        Fighter.Drop(target);
        Fighter.AwaitMove();
        // One exchange is told in two lines: the blow that destroys the target, then the answer to
        // it, which begins with ">".
        Assert.Matches("^.+月影の王が\n.+に攻撃→35ダメージ / 破壊$", Lines[^2]);
        Assert.Matches("^>.+が\n.+月影の王に攻撃→\\d+ダメージ$", Lines[^1]);

        Fighter.Hold(ScreenFighter.PointOn(OwnUnit), opponent);
        Assert.True(Host.Sees("既に攻撃済みです"));
        Host.Moment("spent");
        Fighter.Drop(opponent);
        // The unit is still spent, so the next message shows that a sealed attack is reported
        // ahead of one already made.
        Self.field[0].Enchant(new BattleManager.AtkIncEnchant(-9, 2, null));
        Fighter.Hold(ScreenFighter.PointOn(OwnUnit), opponent);
        Assert.True(Host.Sees("今は攻撃を封じられています"));

        // A unit that fell before this blow landed can be played again, and its next fall is told too.
        var (log, fallen) = (Screen.battleLog, Self.field[0]);
        log.LogDamage(true, fallen, 35, true);
        log.LogPut(true, fallen);
        log.LogBreak(true, fallen, false);
        Assert.EndsWith("を破壊", Lines[^1]);
    }

    [Fact]
    public void An_exchange_of_blows_is_soon_over_and_no_plate_hides_who_strikes()
    {
        BeginTurn();
        var (frames, hidden) = (0, 0);
        // This runs while AwaitMove steps the frames, so it must be set before the attack starts.
        Fighter.EachFrame = () =>
        {
            frames += Screen.effector.IsAnimating() ? 1 : 0;
            var units = ((BattleManager.Player[])[Self, Self.enemy]).SelectMany(static side => Screen.GetFieldView(side).Units).ToList();
            // Strikers are counted, not plates: two hidden faces add 2 in a frame, while one face
            // under two plates adds 1. A plate at half opacity or less does not count as hiding.
            hidden += units.Where(static unit => unit.IsStriking()).Select(static unit => unit.GetFaceRect().Centre)
                .Count(face => units.Exists(unit => unit.GetStatusView() is { } plate && plate.GetAlpha() > 0.5f && plate.GetScreenRect().Contains(face)));
        };
        var target = ScreenFighter.PointOn(OtherUnit);
        Fighter.Hold(ScreenFighter.PointOn(OwnUnit), target);
        Fighter.Drop(target);
        Fighter.AwaitMove();

        // The limits are 1.5 and 2.6 seconds of animation, turned into frames; at 30 frames a
        // second that would be 45 to 78.
        Assert.InRange(frames, 1.5f * HeadlessHost.FramesPerSecond, 2.6f * HeadlessHost.FramesPerSecond);
        Assert.InRange(hidden, 0, 2);
    }

    [Fact]
    public void A_poker_buff_and_a_summon_are_previewed_and_each_told_as_one_deed()
    {
        BeginTurn();
        Touch(OwnUnit);
        Press(Screen.btnBuff);
        Touch(InHand(SpadeKing));
        Host.Moment("poker-buff");
        Press(Screen.btnOk);
        // The same king's blow deals 35 in the attack test, so 55 means that the discarded card
        // brought 20.
        Assert.Equal(55, Self.field[0].atk);
        Assert.Matches("^レイズアタック\n.+\\|>.+を捨てた$", string.Join('|', Lines[^2..]));

        Fighter.IsPassive = true;
        Fighter.FightUntil(static () => Screen.IsState(Screen.stateTurnPlay) && Screen.btnSummon.IsIn());
        Press(Screen.btnSummon);
        // A summon needs cards of the same number. The pair is fixed in a list before the first
        // touch, and First throws if the hand holds none.
        var pair = Screen.GetHandView().Cards.GroupBy(static card => card.GetCard().GetNumber()).First(static alike => alike.Count() > 1).Take(2).ToList();
        pair.ForEach(card => Touch(card));
        Host.Moment("summon");
        // The log's length is noted before the summon, so the checks below see the new lines
        // alone: one for the summon, two for the discarded cards, and no discard told again after
        // them.
        var told = Lines.Count;
        Touch(ScreenObjects.Find("SummonPreview")[0]);
        Assert.Matches("^\\S+を召喚\\|>.+を捨てた\\|>.+を捨てた$", string.Join('|', Lines.Skip(told).Take(3)));
        Assert.DoesNotContain(Lines.Skip(told + 3), static line => line.EndsWith("捨てた", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(20, true)]
    [InlineData(600, false)]
    public void A_card_is_picked_for_a_poker_hand_by_a_tap_that_slips_but_not_by_a_drag_away(int slip, bool isPicked)
    {
        BeginTurn();
        Touch(OwnUnit);
        Press(Screen.btnBuff);
        var king = InHand(SpadeKing);
        var point = ScreenObjects.CentreOf(king);
        // Both cases take 0.1 seconds, so the distance alone decides between a tap and a drag.
        Host.Drag(point, point with { Y = point.Y + slip }, 0.1f);
        Assert.Equal(isPicked, king.IsSelect());
    }

    [Fact]
    public void A_click_on_a_unit_may_slip_but_one_held_to_read_it_chooses_nothing()
    {
        BeginTurn();
        Slip(OwnUnit, 0.1f);
        Assert.True(Screen.btnBuff.IsIn());

        Play(Arrow);
        // The slip is 40 pixels each time and the duration decides: 0.7 seconds counts as reading
        // and leaves the spell waiting for its target, 0.1 seconds chooses the unit.
        Slip(OtherUnit, 0.7f);
        Assert.True(Screen.IsState(Screen.stateSelectTarget));
        Slip(OtherUnit, 0.1f);
        Assert.EndsWith("に30ダメージ / 破壊", Lines[^1]);

        void Slip(SceneObject unit, float seconds)
        {
            var point = ScreenFighter.PointOn(unit);
            Host.Drag(point, point with { X = point.X + 40 }, seconds);
            Host.Advance(0.5f);
            Fighter.AwaitMove();
        }
    }

    [Fact]
    public void Healing_the_unhurt_is_not_told_as_a_blow()
    {
        const int healer = 200413;
        Deal(SpadeKing, healer);
        Play(SpadeKing);
        Fighter.IsPassive = true;
        Fighter.FightUntil(static () => Screen.IsState(Screen.stateTurnPlay));
        // The card is put on the field through the rules, so its skill runs without any input from
        // the player.
        Self.PutCard(InHand(healer).GetCard(), true, true);
        Fighter.AwaitMove();

        Assert.Contains(Lines, static line => line.Contains("手当て"));
        Assert.DoesNotContain(Lines, static line => line.Contains("ダメージ"));
    }

    [Fact]
    public void The_menu_shows_the_log_and_gives_the_battle_up()
    {
        BeginTurn();
        Host.Press(Key.Escape);
        Assert.True(Host.Sees("Backキーは使用できません"));
        ChooseFromMenu(new(-0.9f, 0.5f));
        Host.WaitFor("月影の王が場に出た");
        Host.Moment("log");
        // Escape closes the log here, which frees the menu for the next choice.
        Host.Press(Key.Escape);
        Host.Advance(0.5f);

        ChooseFromMenu(new(0, -1));
        Host.Tap("BtnPositive");
        Host.Advance(0.3f);
        Fighter.AwaitMove();
        Host.Moment("defeat");
        Fighter.Fight();
        var result = Host.Result!.Value.Data!;
        // Each default is a value that the check would refuse or, for the surrender, the opposite
        // of what is expected, so an entry missing from the result cannot pass.
        Assert.Equal((false, true, 0), (result.Get("win", true), result.Get("surrender", false), result.Get("life", -1)));
    }

    [Fact]
    public void The_menu_opens_nothing_over_the_verdict_when_it_is_let_go_just_then()
    {
        BeginTurn();
        var menu = ScreenFighter.PointOn(Screen.btnMenu);
        // This is the direction that opens the log, (-0.9, 0.5), at about 170 pixels from the
        // button: -153 and 85.
        var log = menu + new System.Numerics.Vector2(-150, 85);
        Fighter.Hold(menu, log);
        // The damage equals the opponent's whole life, so the battle is decided while the pointer
        // still rests on the log's entry.
        Battle.Damage([Self.enemy.gid], Self.enemy.life, null);
        Fighter.Drop(log);
        Host.AdvanceUntil(static () => ScreenFighter.IsOver, "The battle never ends.");
        Assert.False(Host.Sees("バトルログ"));
    }

    [Fact]
    public void Joker_time_takes_down_what_lies_over_the_table_and_ends_with_the_battle()
    {
        BeginTurn();
        var menu = ScreenFighter.PointOn(Screen.btnMenu);
        var retiring = menu with { Y = menu.Y - 170 };
        Fighter.Hold(menu, retiring);
        BeginJokerTime();
        Assert.False(Host.Shows("BtnSurrender"));
        // The entry has vanished under the held pointer, so letting go there must not ask about
        // retiring.
        Fighter.Drop(retiring);
        Assert.False(Host.Sees("リタイアしますか"));
        Fighter.FightUntil(static () => Screen.IsState(Screen.stateTurnPlay));

        ChooseFromMenu(new(0, 1));
        BeginJokerTime();
        Fighter.FightUntil(static () => Screen.IsState(Screen.stateTurnPlay));
        Assert.False(Host.Shows("_SlideMenuBack"));

        ChooseFromMenu(new(0, -1));
        BeginJokerTime();
        // The question was opened before Joker Time and can still be answered during it. Saying
        // yes ends the battle, and the Joker Time scene has to go with it.
        Host.Tap("BtnPositive");
        Fighter.AwaitMove();
        Assert.True(ScreenFighter.IsOver);
        Assert.False(Host.Shows("JokerTimeScene"));

        // Brings the card into the hand through the rules, waits until Joker Time has begun and
        // gives it three more seconds to unfold.
        void BeginJokerTime()
        {
            Self.PullCard(Battle.CreateCard(CardCodes.JOKER_TIME, 0, 0), addHand: true);
            Host.AdvanceUntil(() => ScreenFighter.IsJokerTime, "Joker Time never begins.");
            Host.Advance(3);
        }
    }

    [Fact]
    public void A_skill_that_asks_in_its_second_step_is_announced_once_and_the_stamps_close_before_its_question()
    {
        const int jugglerKing = 300133;
        BeginTurn();
        Self.enemy.PutCard(Battle.CreateCard(DiamondKing, 0, 0), true, true);
        ChooseFromMenu(new(0, 1));
        Self.PutCard(Battle.CreateCard(jugglerKing, 0, 0), true, true);
        Fighter.AwaitMove();
        // The menu and the skill's question are both open. Escape must close the menu and leave
        // the question, which is answered below by touching a unit.
        Host.Press(Key.Escape);
        Host.Advance(0.5f);
        Assert.False(Host.Shows("_SlideMenuBack"));
        var asking = ScreenFighter.PointOn(Screen.GetFieldView().Units.Last());
        Fighter.Hold(asking, asking);
        Host.Advance(0.3f);
        // Holding the asking unit shows its description once. TrimEnd drops white space at the
        // end, which would otherwise spoil the exact comparison.
        Assert.Single(ScreenObjects.Texts(), Self.field[^1].GetDesc().TrimEnd());
        Fighter.Drop(asking);
        Touch(OtherUnit);
        Assert.Single(Lines, static line => line.Contains("スキル「両手の手品」"));
    }

    [Fact]
    public void Missions_count_what_is_played_and_not_what_is_watched()
    {
        var watched = RecordedBattleScreen.Open(Host, 4, 1000);
        // The recorded battle runs without effects, as only its moves matter for the missions.
        watched.effector.SetEnabled(false);
        Host.AdvanceUntil(() => watched.IsOver, "The records never end.");
        Assert.Empty(Host.RequestsDuring(() => Host.Await(UserMissionProgress.SendMissionProgress)));

        BeginTurn();
        Assert.NotEmpty(Host.RequestsDuring(() => Host.Await(UserMissionProgress.SendMissionProgress)));
    }

    [Fact]
    public void Effects_of_a_kind_play_together_and_a_pause_holds_all_that_follow()
    {
        Deal(SpadeKing);
        var effector = Screen.effector;
        List<BattleScene.BattleEffector.EffectRunnable> started = [];
        int[] types = [BattleScene.BattleEffector.TYPE_DAMAGE, BattleScene.BattleEffector.TYPE_DAMAGE, BattleScene.BattleEffector.TYPE_DRAW, BattleScene.BattleEffector.TYPE_DRAW];
        effector.Pause(null);
        Array.ForEach(types, type => effector.RunEffect(started.Add, type));
        var hasWaited = false;
        effector.Wait(() => hasWaited = true);

        List<int> counts = [];
        // The first step releases nothing and the second resumes the queue. The other four end one
        // effect each, and look up started[i] when they run, because the list is still empty here.
        foreach (var release in (Action[])[static () => { }, effector.Resume, .. Enumerable.Range(0, 4).Select(i => (Action)(() => effector.EndEffect(started[i])))])
        {
            Assert.False(hasWaited);
            release();
            Host.Advance(0.1f);
            counts.Add(started.Count);
        }

        // The two damage effects start together on Resume (2). Ending one changes nothing (2),
        // ending both lets the first draw start (3), its end the second (4), and the last end
        // starts nothing more but lets the waiting callback run.
        Assert.Equal([0, 2, 2, 3, 4, 4], counts);
        Assert.True(hasWaited);
    }

    [Fact]
    public void An_effect_ends_once_and_one_that_never_does_is_logged_and_left_behind()
    {
        Deal(SpadeKing);
        var (effector, ends, hasWaited) = (Screen.effector, 0, false);
        var stuck = effector.RunEffect(static _ => { }, BattleScene.BattleEffector.TYPE_DAMAGE, () => ends++);
        effector.Wait(() => hasWaited = true);
        // After 20 seconds the queue still waits for the effect, and after 40 it must have given
        // it up. EndEffect then comes too late and must not run the callback a second time.
        Host.Advance(20);
        Assert.False(hasWaited);

        Host.Advance(20);
        effector.EndEffect(stuck);
        Assert.Equal((1, true), (ends, hasWaited));
        Assert.Contains($"type {BattleScene.BattleEffector.TYPE_DAMAGE}", Host.Errors[^1]);
    }

    [Fact]
    public void An_effect_whose_callback_fails_holds_nothing_up()
    {
        Deal(SpadeKing);
        var (effector, hasWaited) = (Screen.effector, false);
        Host.ToleratesFaults = true;
        // Passing EndEffect as the effect itself ends it as soon as it starts, so the throwing
        // callback runs at once.
        effector.RunEffect(effector.EndEffect, BattleScene.BattleEffector.TYPE_DAMAGE, static () => throw new InvalidOperationException("A fault of the test."));
        effector.Wait(() => hasWaited = true);
        Host.Advance(1);
        Assert.True(hasWaited);
    }

    [Fact]
    public void Buffs_of_one_frame_show_as_one_number()
    {
        BeginTurn();
        var done = 0;
        foreach (var atk in (int[])[20, 3])
        {
            Screen.effector.Enchant(Screen.GetPlayerView(), Self.field[0], new BattleManager.BuffEnchant(atk, 0, 1, null), false, () => done++);
        }

        // The two buffs of 20 and 3 are shown as their sum, yet each must still call back, hence
        // the wait for a count of two.
        Host.WaitFor("+23");
        Host.AdvanceUntil(() => done == 2, "Not every buff calls back.");
    }

    [Fact]
    public void The_plain_header_shows_the_turn()
    {
        Deal(SpadeKing);
        var counter = Screen.Find("TurnCounter")!;
        new BattleHeader(counter).SetTurnCount(12);
        Assert.Equal("12", new View(counter).Need<TextView>("TxtTurn").GetText());
    }
}
