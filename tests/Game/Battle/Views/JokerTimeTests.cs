/*
 * Plays the joker game through a simulated player and checks its deals, its result and its
 * closing. The view reports to two listeners, which both write into one list, so a test can
 * compare the messages and their order at once. Pick waits for a deal and clicks in it, while
 * Choices reads from the view which cards can be chosen at that moment.
 */
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Battle.Views;

public sealed class JokerTimeTests : IDisposable
{
    /// <summary>
    /// Passed to Start as the luck. With it the first miss ends the game, which the tests rely on
    /// to know the number of deals.
    /// </summary>
    private const int NoLuck = -1;

    private readonly PlayerHost _host = new(Career.Everything);
    private readonly List<string> _heard = [];
    private readonly JokerTimeView _view;

    public JokerTimeTests()
    {
        _view = new(new View("battle/JokerTimeScene"));
        _view.SetOnFinishListener((won, jokers) => _heard.Add($"{won} won, {jokers} jokers"));
        _view.SetOnCloseListener(() => _heard.Add("closed"));
    }

    private List<CardView> Choices
    {
        get
        {
            var hand = _view.Need<View>("HandView");
            // Read anew at each call, and empty while no card can be selected. Waiting for a count
            // above 0 is therefore waiting for the next deal.
            return [.. Enumerable.Range(0, hand.GetChildCount()).Select(hand.GetChildAt).OfType<CardView>().Where(static card => card.IsSelectable())];
        }
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Lost_at_once_it_gives_one_joker_and_won_throughout_seven()
    {
        _view.Start(NoLuck, null);
        _host.Advance(0.7f);
        _host.Moment("joker-time-opening");
        Assert.Equal(2, Pick(joker: false));
        Assert.Equal(["0 won, 1 jokers"], _heard);
        _host.AdvanceUntil(() => _host.CanTouch("TapArea"), "No end screen.");
        _host.Moment("joker-time-end");
        _host.Tap("TapArea");

        _view.Start(NoLuck, null);
        // ToList makes the four picks happen here, once and in order, since each one plays the
        // game on.
        Assert.Equal([2, 3, 4, 8], Enumerable.Range(0, 4).Select(_ => Pick(joker: true)).ToList());
        _host.WaitFor("COMPLETE");
        _host.Advance(0.7f);
        _host.Moment("joker-time-complete");
        // Four messages are two games with a result and a closing each. Nothing is tapped this
        // time: a game won throughout closes by itself.
        _host.AdvanceUntil(() => _heard.Count == 4, "The game does not close.");
        Assert.Equal(["0 won, 1 jokers", "closed", "4 won, 7 jokers", "closed"], _heard);
        _host.Advance(0.5f);
        Assert.False(_view.IsActive());
    }

    [Fact]
    public void Luck_turns_misses_into_wins_and_the_outcome_is_still_told_once()
    {
        var revived = 0;
        // Luck is not certain to strike in one game, so up to 30 are played until a miss has been
        // turned.
        for (var game = 0; revived == 0 && game < 30; game++)
        {
            _heard.Clear();
            _view.Start(int.MaxValue, null);
            var picks = 0;
            while (_view.IsActive())
            {
                // Stops at whatever comes first: the end of the game, a new deal, the end screen
                // or the message of a revival. The branches below tell them apart.
                _host.AdvanceUntil(() => !_view.IsActive() || Choices.Count > 0 || _host.CanTouch("TapArea") || _host.Sees("まだまだ"), "The game is stuck.", 15);
                if (_host.Sees("まだまだ"))
                {
                    _host.Advance(0.6f);
                    _host.Moment("joker-time-revive");
                    _host.Advance(1);
                }
                else if (Choices.Count > 0)
                {
                    Pick(joker: false);
                    picks++;
                }
                else if (_view.IsActive())
                {
                    _host.Click("TapArea");
                }
            }

            revived += picks - 1;
            // Each pick is a miss, and all but the last were turned into wins: three picks give 2
            // won, 3 jokers. A full win has no losing pick, so its message is taken as it is.
            Assert.Equal([_heard[0] == "4 won, 7 jokers" ? _heard[0] : $"{picks - 1} won, {picks} jokers", "closed"], _heard);
        }

        Assert.True(revived > 0);
    }

    [Fact]
    public void A_game_that_is_broken_off_at_its_end_leaves_nothing_over_the_next()
    {
        _view.Start(NoLuck, null);
        Pick(joker: false);
        _host.AdvanceUntil(() => _host.CanTouch("TapArea"), "No end screen.");
        _view.BreakOff();

        _view.Start(NoLuck, null);
        Pick(joker: true);
        // A second deal of three cards shows that the first click reached its card and was not
        // caught by the old end screen.
        Assert.Equal(3, Pick(joker: true));
    }

    [Fact]
    public void The_notice_of_luck_goes_by_itself()
    {
        var notice = new JokerTimeView.ChanceView();
        notice.SetChance(12, 3);
        notice.Show();
        _host.Advance(1);
        Assert.True(notice.IsVisible());
        _host.Advance(1);
        Assert.False(notice.IsVisible());
    }

    /// <summary>Taps the wanted card, then another one, which must not count. Tells how many there were.</summary>
    private int Pick(bool joker)
    {
        _host.AdvanceUntil(() => Choices.Count > 0, "No cards are dealt.");
        _host.Advance(0.3f);
        // Kept in a list, because the first click may change what Choices returns and the second
        // must still hit a card of this deal.
        var cards = Choices;
        _host.Moment($"joker-time-{cards.Count}");
        // Reads as (id is JOKER) == joker, so false looks for the first card that is no joker. The
        // next line turns the test round for the extra click.
        _host.Click(ScreenObjects.CentreOf(cards.First(card => card.GetCardId() == CardCodes.JOKER == joker)));
        _host.Click(ScreenObjects.CentreOf(cards.First(card => card.GetCardId() == CardCodes.JOKER != joker)));
        if (joker)
        {
            _host.Advance(1.4f);
            _host.Moment($"joker-time-found-{cards.Count}");
        }

        return cards.Count;
    }
}
