/*
 * Fills the battle screen as far as it goes and checks at several window sizes that cards, numbers
 * and creatures are not covered. OpenOwnTurn fights until the player may move; the tests then
 * change the piles of the game directly, report this to the screen and advance the time until the
 * views have settled. TellThrice fills the action log with the longest texts.
 */
using Quorvel.Game.Battle.Play;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Battle.Views;

public sealed class CrowdedTableTests : IDisposable
{
    private const int Master = 1002;

    private readonly PlayerHost _host = new(Career.Everything);

    private static BattleScene Screen => ScreenFighter.Screen;

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(540, 960)]
    [InlineData(540, 1260)]
    [InlineData(720, 960)]
    public void Five_against_five_with_seven_cards_in_hand_can_be_read_and_touched(int width, int height)
    {
        _host.Resize(width, height);
        var fighter = OpenOwnTurn();
        var self = Screen.GetSelfPlayer();
        foreach (var player in (BattleManager.Player[])[self, self.enemy])
        {
            // FindAll returns a list of its own, so the stack may change while the creatures are
            // put down.
            player.stack.FindAll(static card => card.IsMonster()).ForEach(card => player.PutCard(card, true, false));
        }

        // Tops the hand up to seven: with five cards in hand two are taken. The list is made
        // before the loop, since the loop removes cards from the stack it reads.
        foreach (var card in self.stack.Where(static card => card.IsMonster()).Take(7 - self.hand.Count).ToList())
        {
            self.stack.Remove(card);
            self.hand.Add(card);
            // The card was moved by hand, without the engine, so the screen has to be told of the
            // draw or it would show no view for it.
            Screen.onDraw(self, card, true);
        }

        fighter.AwaitMove();
        _host.Advance(1);
        _host.Moment($"crowded-{width}x{height}");
        Assert.Equal(7, Screen.GetHandView().Cards.Count);
        Screen.GetHandView().Cards.ToList().ForEach(static card => ScreenFighter.PointOn(card));
        foreach (var card in Screen.GetHandView().Cards.Where(static card => card.GetCard().IsCreature()))
        {
            // The topmost object at the centre of each number must belong to the same card, so no
            // neighbour in the hand may hide its attack or defence.
            Assert.All(["TxtAtk", "TxtDef"], (string number) =>
                Assert.True(ScreenObjects.At(ScreenObjects.CentreOf(card.Need<View>(number)))[0].Transform.IsWithin(card.GetTransform())));
        }

        var units = Screen.fieldView.SelectMany(static row => row.Units).ToList();
        TellThrice();
        // The creatures are tried twice, now beside the full log and below with a card's text on
        // show.
        units.ForEach(static unit => ScreenFighter.PointOn(unit));

        // The log has faded behind a text by then.
        Screen.effector.DisplayCardInfo(self.hand[0], true);
        _host.Advance(0.5f);
        units.ForEach(static unit => ScreenFighter.PointOn(unit));
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(540, 1260)]
    [InlineData(720, 960)]
    public void The_log_covers_no_monster(int width, int height)
    {
        const int tallest = 20207;
        _host.Resize(width, height);
        Sparring.Open(_host, tallest, 1).FightUntil(static () => Screen.IsState(Screen.stateTurnPlay));
        TellThrice();
        _host.Moment($"log-{width}x{height}");
        // Single also fails if the screen holds no boss or more than one.
        ScreenFighter.PointOn(ScreenObjects.All().Select(static item => item.Get<ObjectWrapperComponent>()?.GetObject()).OfType<UnitBoss>().Single());
    }

    [Fact]
    public void Banners_hold_the_longest_text_of_any_card()
    {
        OpenOwnTurn();
        var wordiest = Sparring.Catalogue().MaxBy(static card => card.GetDesc().Length)!;
        Screen.effector.DisplayCardInfo(wordiest, false);
        _host.Advance(0.5f);
        _host.Moment("card-text");
        // The card text is taken away first, so that the second picture shows the log, the alert
        // and the stamp together.
        Screen.effector.DisplayCardInfo(null, false);

        var log = Screen.Need<SimpleActionLogView>("ActionLogView");
        log.AddLog(wordiest.GetName(), wordiest.GetDesc(), true);
        log.AddLog("札宮の師範", "札を2枚引く。", false);
        Screen.alertView.Show("相手の場にキャラ札または、召喚獣がいます", false);
        Screen.effector.Stamp(true, 8001);
        _host.Advance(0.5f);
        _host.Moment("banners");
    }

    /// <summary>
    /// Uses the three longest descriptions of the catalogue, the worst case for the height of the
    /// log, and waits half a second for them to appear.
    /// </summary>
    private void TellThrice()
    {
        var log = Screen.Need<SimpleActionLogView>("ActionLogView");
        foreach (var card in Sparring.Catalogue().OrderByDescending(static card => card.GetDesc().Length).Take(3))
        {
            log.AddLog(card.GetFullName(), card.GetDesc(), true);
        }

        _host.Advance(0.5f);
    }

    private ScreenFighter OpenOwnTurn()
    {
        var fighter = Sparring.Open(_host, Master, 1);
        fighter.FightUntil(static () => Screen.IsState(Screen.stateTurnPlay));
        return fighter;
    }
}
