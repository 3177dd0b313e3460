/*
 * Plays battles against computer opponents and looks mainly at the player's defeat: the offer to
 * continue, its price, the ways out of it and a restart in between. A battle is opened either
 * directly through Open, with a chosen life and number of continues, or by WalkToBattle from a
 * quest's board, which TakeUp needs to resume the quest from the title. A ScreenFighter then
 * drives the battle up to a condition, mostly as a passive player who loses. In between, the tests
 * step in with direct damage, with answers to dialogs or by closing the game.
 */
using System.Numerics;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.Game.Battle.Play;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Tests.Quests;
using Quorvel.Game.Widgets;
using Quorvel.Server.Api;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Battle.Play;

public sealed class QuestBattleTests : IDisposable
{
    private const int Bat = 20001;
    private const string Offer = "コンティニューしますか";

    /// <summary>
    /// The test framework makes a new instance for each case, so no case inherits crystals or a
    /// battle from another; Dispose ends the host.
    /// </summary>
    private readonly PlayerHost _host = new(Career.Everything);

    private static BattleScene Screen => ScreenFighter.Screen;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Nothing_shows_before_its_time_while_the_stage_loads()
    {
        SceneBase.GetCurrent()!.StartScene("scene/NpcBattle", null, 0);
        // This stops as soon as the scene is current, while the effector is still null, so that
        // the time before the table can be looked at.
        _host.AdvanceUntil(static () => SceneBase.GetCurrent() is BattleScene, "The battle never opens.");
        Assert.Null(Screen.effector);
        Assert.Empty(ScreenObjects.Texts());

        _host.AdvanceUntil(static () => Screen.effector is not null, "The table never comes.");
        Assert.DoesNotContain(ScreenObjects.Texts(), static text => text is "OK" or "キャンセル" or "ターン終了");
        // The counter exists by now but has to wait outside the visible area.
        Assert.False(ScreenObjects.Area.Contains(ScreenObjects.CentreOf(Screen.Find("TurnCounter")!)));
    }

    /// <summary>The second opponent strikes twice, and the first blow kills.</summary>
    [Theory]
    [InlineData(Bat, 10)]
    [InlineData(20006, 30)]
    public void A_continue_is_paid_for_once_and_brings_the_player_back(int opponent, int life)
    {
        // Taken before the battle, so that the comparison at the end covers both deaths.
        var crystals = UserData.GetCrystal();
        var fighter = Open(continues: 1, opponent, life);
        fighter.FightUntil(IsOffered);
        _host.Moment("continue-offer");
        _host.Answer(Offer, "BtnPositive");
        fighter.FightUntil(static () => Screen.IsState(Screen.stateTurnPlay));
        _host.Moment("continued");
        // The continue gives 200 life, whatever the battle began with, here 10 or 30.
        Assert.Equal(200, Screen.GetPlayerView().GetLife());

        // Half of the 200 goes, so the gauge has to measure against the new life: 100 / 200 = 0.5.
        // Against the 10 of the beginning it would still look full.
        Screen.battleManager.Damage([Screen.GetSelfPlayer().gid], 100, null);
        _host.Advance(2);
        Assert.Equal(0.5f, Screen.tableView[0].GetTransform().FindBelow("LifeGauge")!.Get<ImageGraphic>()!.FillAmount);
        // This takes the last 100. The one continue is used up, so the battle has to be over
        // without a second offer.
        Screen.battleManager.Damage([Screen.GetSelfPlayer().gid], 100, null);
        fighter.AwaitMove();
        Assert.True(ScreenFighter.IsOver);
        _host.Load();
        // Exactly one price is missing: a second charge would show here as well as none at all.
        Assert.Equal(crystals - ContinueConfirmDialog.Price.count, UserData.GetCrystal());
    }

    [Fact]
    public void A_quest_battle_is_lost_continued_and_won_and_the_board_goes_on()
    {
        var crystals = UserData.GetCrystal();
        var walker = WalkToBattle();
        // A passive fighter leaves the win to the opponent, which leads to the offer.
        var fighter = new ScreenFighter(_host, 1) { IsPassive = true };
        fighter.FightUntil(IsOffered);
        Assert.True(Screen.GetSelfPlayer().life <= 0);
        _host.Answer(Offer, "BtnPositive");
        _host.Advance(1);

        (fighter.IsPassive, fighter.IsAdvised) = (false, true);
        // The condition never holds, so only the end of the battle stops the fighter. It plays in
        // earnest from here on, since the passive one would lose again.
        fighter.FightUntil(static () => false);
        Assert.True(Screen.GetSelfPlayer().enemy.life <= 0);
        // The battle is decided but still on the screen; the fighter has to finish it before the
        // walker can go on with the board.
        fighter.Fight();
        walker.Wait();
        Assert.True(walker.IsWaiting);
        _host.Load();
        Assert.Equal(crystals - ContinueConfirmDialog.Price.count, UserData.GetCrystal());
    }

    [Theory]
    [InlineData("refusal")]
    [InlineData("back key")]
    [InlineData("failed purchase")]
    public void Every_other_way_out_of_the_offer_is_the_loss(string way)
    {
        var fighter = LoseWith(continues: -1);
        if (way == "back key")
        {
            _host.Press(Key.Escape);
        }
        else if (way == "refusal")
        {
            _host.Answer(Offer, "BtnNegative");
        }
        else
        {
            // The crystals go only once the offer stands, so it is accepted and the purchase
            // itself fails.
            _host.ChangePlayer(static scope => scope.Player.FreeCrystals = 0);
            _host.Answer(Offer, "BtnPositive");
        }

        fighter.FightUntil(static () => false);
        _host.Moment("defeat");
        fighter.Fight();
        // The default is the opposite of what is expected, so a result without the value fails the
        // test too.
        Assert.False(_host.Result!.Value.Data!.Get("win", true));
    }

    [Fact]
    public void Retiring_ends_the_battle_without_an_offer_even_when_the_defeat_comes_meanwhile()
    {
        var fighter = Open(continues: -1);
        fighter.FightUntil(static () => Screen.IsState(Screen.stateTurnPlay));
        var menu = ScreenObjects.CentreOf(Screen.btnMenu);
        // Giving up lies straight along the Y axis from the button, a tenth of the height away.
        // The finger is held there first and let go later, as the menu chooses on release.
        var surrender = menu with { Y = menu.Y - (ScreenObjects.Area.Height / 10) };
        fighter.Hold(menu, surrender);
        _host.Advance(0.3f);
        _host.Moment("menu", except: ["Layout"]);
        fighter.Drop(surrender);
        _host.WaitFor("リタイアすると");
        // With 10 life, 200 damage is certain to kill while the question about retiring is still
        // open. The offer must not appear over it in the five seconds that follow.
        Screen.battleManager.Damage([Screen.GetSelfPlayer().gid], 200, null);
        _host.Advance(5);
        Assert.False(_host.Sees(Offer));
        _host.Answer("リタイアすると", "BtnPositive");
        _host.AdvanceUntil(static () => ScreenFighter.IsOver, "No result.");
    }

    [Fact]
    public void The_menu_opens_nothing_over_the_offer_when_it_is_let_go_just_then()
    {
        var fighter = Open(continues: -1);
        fighter.FightUntil(static () => Screen.IsState(Screen.stateTurnPlay));
        var menu = ScreenFighter.PointOn(Screen.btnMenu);
        // The offset points at the log's place in the menu.
        var log = menu + new Vector2(-150, 85);
        fighter.Hold(menu, log);
        // The defeat comes while the finger is still down, and the release a second later. If the
        // log opened then, it would cover the offer and its button could not be touched.
        Screen.battleManager.Damage([Screen.GetSelfPlayer().gid], 200, null);
        _host.Advance(1);
        fighter.Drop(log);
        _host.WaitFor(Offer);
        _host.Advance(1);
        Assert.True(_host.CanTouch("BtnPositive"));
    }

    [Fact]
    public void A_game_closed_at_the_offer_comes_back_to_it_and_one_closed_after_it_keeps_the_continue()
    {
        var walker = WalkToBattle();
        var fighter = new ScreenFighter(_host, 1) { IsPassive = true };
        fighter.FightUntil(IsOffered);
        // The first restart comes before the answer, so the offer has to stand again; the second
        // comes after it, so the life and the turn have to be those of the continued battle.
        Restart();
        Assert.True(IsOffered());
        _host.Answer(Offer, "BtnPositive");
        _host.Advance(1);
        fighter.FightUntil(static () => Screen.IsState(Screen.stateTurnPlay));
        var before = (Screen.GetSelfPlayer().life, Screen.battleManager.GetTurnCount());
        Restart();
        Assert.False(IsOffered());
        Assert.Equal(before, (Screen.GetSelfPlayer().life, Screen.battleManager.GetTurnCount()));

        void Restart()
        {
            // The same fighter serves before and after the restart; only the walker has to lead
            // back into the battle.
            _host.Advance(0.5f);
            _host.RestartProgram();
            TakeUp(walker);
            fighter.AwaitMove();
        }
    }

    /// <summary>The answer is lost, the sign-in has ended, or the window is closed so many frames after the OK.</summary>
    [Theory]
    [InlineData("サーバーに接続できません", 0)]
    [InlineData("ログイン情報が無効", 0)]
    [InlineData(null, 6)]
    public void A_continue_is_paid_for_once_whatever_becomes_of_its_answer(string? trouble, int frames)
    {
        var crystals = UserData.GetCrystal();
        var walker = WalkToBattle();
        // The fighter accepts offers by itself here. If the program ends before the purchase has
        // counted, the offer returns after the restart and is taken then, still for a single
        // price.
        var fighter = new ScreenFighter(_host, 1) { IsPassive = true, Continues = true };
        fighter.FightUntil(IsOffered);
        // Only the purchase is disturbed, and only inside this block, so the restart below finds a
        // working line. Without trouble there is nothing to dispose of.
        using (trouble is null ? null : new BadLine(_host, "item_buy") { Refusal = trouble == "ログイン情報が無効" ? ApiError.SignedOut : null })
        {
            _host.Answer(Offer, "BtnPositive");
            // With 6 frames the condition is false for 6 down to 1 and true at the seventh check.
            // The other cases wait for their message and never touch the count.
            _host.AdvanceUntil(() => trouble is null ? frames-- <= 0 : _host.Sees(trouble), "Nobody tells of the trouble.");
        }

        _host.RestartProgram();
        TakeUp(walker);
        fighter.FightUntil(static () => Screen.IsState(Screen.stateTurnPlay));
        Assert.Equal(200, Screen.GetSelfPlayer().life);
        _host.Load();
        Assert.Equal(crystals - ContinueConfirmDialog.Price.count, UserData.GetCrystal());
    }

    /// <summary>The player's own spell brings a creature back that asks for a target, and kills the player before the answer.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_continue_drops_what_the_players_death_has_left_open(bool isRestarted)
    {
        const int king = 200051;
        const int asker = 200111;
        const int secondSpring = 400133;
        SavedQuest.Lay(10011, "SgmB");
        var fighter = Open();
        fighter.FightUntil(static () => Screen.IsState(Screen.statePreTurn));
        // The king goes to the table before the first turn and stays out of the later summon.
        fighter.Play(InHand(king)[0]);
        fighter.FightUntil(static () => Screen.battleManager.GetTurnCount() == 3 && Screen.IsState(Screen.stateTurnPlay));
        fighter.Press(Screen.btnSummon);
        fighter.AwaitMove();
        // Both askers are chosen between two presses of the summon button, so they have left the
        // hand when the spell is played.
        InHand(asker).ForEach(card => _host.Click(ScreenFighter.PointOn(card)));
        fighter.Press(Screen.btnSummon);
        fighter.AwaitMove();
        fighter.Play(InHand(secondSpring)[0]);
        _host.WaitFor(Offer);
        if (isRestarted)
        {
            // The battle is rebuilt from the save, with the same deck and settings, and has to
            // reach the same offer with the same choice left open.
            _host.Restart();
            Assert.True(SavedQuest.Load());
            fighter = Open();
            _host.WaitFor(Offer);
        }

        _host.Answer(Offer, "BtnPositive");
        fighter.AwaitMove();
        // If the dead creature's question were still open, the state would be the choice of a
        // target instead of the player's turn.
        Assert.True(Screen.IsState(Screen.stateTurnPlay));
        Assert.Equal(200, Screen.GetPlayerView().GetLife());
        // Later turns show that nothing left over blocks the battle.
        fighter.FightUntil(static () => Screen.battleManager.GetTurnCount() > 5);

        static List<CardView> InHand(int id) => [.. Screen.GetHandView().Cards.Where(card => card.GetCardId() == id)];

        ScreenFighter Open()
        {
            // The four cards take the first places of the deck, and a life of 10 lets the spell's
            // turn end in the player's death.
            var fighter = Sparring.Open(
                _host, 1011, 1, static intent => intent.Set("enableLogging", true).Set("playerLife", 10).Set("continueCount", -1).Set("enableJokerTime", false),
                static deck => (deck[0], deck[1], deck[2], deck[3]) = (new(asker, 0), new(asker, 0), new(secondSpring, 0), new(king, 0)));
            fighter.IsPassive = true;
            return fighter;
        }
    }

    [Fact]
    public void The_rush_brings_one_monster_after_another_and_ends_with_the_last()
    {
        _host.Open("scene/MonsterBattleRush");
        var fighter = new ScreenFighter(_host, 1) { IsPassive = true };
        var met = new List<string>();
        fighter.FightUntil(static () => Screen.IsState(Screen.stateTurnPlay));
        // FightUntil also returns when the battle is over, which ends this loop after the last
        // monster.
        while (!ScreenFighter.IsOver)
        {
            var monster = Screen.GetSelfPlayer().enemy;
            met.Add(monster.name);
            _host.Moment($"rush-{met.Count}");
            // The stage moves on by 300 for each monster beaten: 0 for the first, -300 for the
            // second, -900 for the fourth. The field itself stays where it is.
            Assert.Equal(-300 * (met.Count - 1), Screen.effector.stage.GetPosZ(), 0.01);
            Assert.Equal(0, Screen.field.GetGlobalPosition().Z, 0.01);
            // Single fails if the boss before is still there beside the new one, or if none has
            // come.
            ScreenFighter.PointOn(ScreenObjects.All().Single(static item => item.Get<ObjectWrapperComponent>()?.GetObject() is UnitBoss));
            // Damage equal to the whole life beats the monster at once, and the eight seconds
            // leave time for the next to enter.
            Screen.battleManager.Damage([monster.gid], monster.life, null);
            _host.Advance(8);
            fighter.FightUntil(static () => Screen.IsState(Screen.stateTurnPlay));
        }

        _host.Moment("victory");
        fighter.Fight();
        // Names are compared without repeats, so meeting one monster twice does not count as two.
        Assert.Equal(4, met.Distinct().Count());
        Assert.True(_host.Result!.Value.Data!.Get("win", false));
    }

    private bool IsOffered() => _host.Sees(Offer);

    /// <summary>Goes on with the quest from the title.</summary>
    private void TakeUp(BoardWalker walker)
    {
        _host.WaitFor("タップしてスタート");
        _host.Tap("Back");
        _host.Answer("再開しますか", "BtnPositive");
        _host.AdvanceUntil(() => walker.IsInBattle, "The battle does not come back.");
    }

    private BoardWalker WalkToBattle()
    {
        var walker = BoardWalker.Enter(_host, 10011);
        // The number of spins depends on the board, so it goes on until a battle has opened.
        while (!walker.IsInBattle)
        {
            walker.Spin();
        }

        return walker;
    }

    /// <summary>
    /// The default life of 10 makes a passive player lose soon. The number of continues has no
    /// default, because the outcome of each test hangs on it.
    /// </summary>
    private ScreenFighter Open(int continues, int opponent = Bat, int life = 10)
    {
        var fighter = Sparring.Open(_host, opponent, 3, intent => intent.Set("stageId", 2000).Set("playerLife", life).Set("continueCount", continues));
        fighter.IsPassive = true;
        return fighter;
    }

    private ScreenFighter LoseWith(int continues)
    {
        var fighter = Open(continues);
        fighter.FightUntil(IsOffered);
        return fighter;
    }
}
