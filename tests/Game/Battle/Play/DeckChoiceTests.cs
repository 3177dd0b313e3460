/*
 * Puts the battle straight into the choice of a target from the own deck, then follows the mark on
 * one card through taps and scrolling by reading it off the screen's objects.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Battle.Play;

/// <summary>The choice of a card out of the own deck, for which a spell may ask.</summary>
public sealed class DeckChoiceTests : StackedBattle
{
    private const string Penguin = "朝配りのペンギン";

    [Fact]
    public void The_mark_stays_with_the_chosen_card_while_the_list_scrolls()
    {
        BeginTurn();
        // The mode has to stand before the change of state, which opens the choice by it.
        Screen.stateSelectTarget.SetMode(
            BattleManager.SELECT_SPELL, new(1, BattleManager.TargetMask.SELF_DECK, 0, 0, 0, 0, null), null);
        Screen.ChangeState(Screen.stateSelectTarget);
        Host.Tap("決定");
        Host.WaitFor("選択してください");
        Host.Moment("deck-choice-hint");
        Host.Advance(3);

        Host.Tap(Penguin);
        Host.Advance(0.5f);
        Host.Moment("deck-choice");
        Assert.Equal([Penguin], Marked());
        Scroll(-0.4f);
        // Out of view the mark is gone from the screen, but the choice has to outlast it.
        Assert.Empty(Marked());
        Scroll(0.4f);
        Assert.Equal([Penguin], Marked());

        Host.Tap(Penguin);
        Assert.Empty(Marked());
    }

    /// <summary>
    /// A mark bears no name itself, so it is read from the TxtName beside it, under the same
    /// parent.
    /// </summary>
    private static IEnumerable<string> Marked() => ScreenObjects.Named("TargetIcon")
        .Where(static mark => mark.Transform.IsWithin(Screen.deckView.GetTransform())).ToList()
        .Select(static mark => new View(mark.Transform.Parent!.Object).Need<TextView>("TxtName").GetText());

    /// <summary>
    /// A part of -0.4 drags from 0.5 to 0.9, and 0.4 from 0.5 to 0.1, so the two cancel out.
    /// </summary>
    private void Scroll(float part)
    {
        Host.Drag(ScreenObjects.Spot(0.5f, 0.5f), ScreenObjects.Spot(0.5f, 0.5f - part), 0.3f);
        Host.Advance(2);
    }
}
