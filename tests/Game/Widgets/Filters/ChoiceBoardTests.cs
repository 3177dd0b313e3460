/*
 * Opens choice boards on a PlayerHost and checks which toggle is lit and which code a tap sends
 * back. Ask hands the board a callback that appends to _heard, so that list records how often a
 * listener ran as well as with what. Input is followed by Settle before the list is read. The deck
 * board test uses the same list for its own listener.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Widgets;

public sealed class ChoiceBoardTests : IDisposable
{
    private readonly PlayerHost _host = new();
    private readonly List<int> _heard = [];

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Each_board_lights_the_choice_in_force_and_reports_the_code_of_a_tap_once()
    {
        // Toggle numbers are not codes. Here code 9 lights Toggle_08 and tapping Toggle_02 reports
        // 6, whereas in the rows below the code is the toggle number less one, such as Toggle_11
        // for code 10.
        Try("races", CardChoices.Races, now: 9, lit: 8, tap: 2, code: 6);
        Try("hands", CardChoices.Hands, 0, 1, 11, 10);
        Try("effects", CardChoices.Effects, 7, 8, 1, 0);
        Try("suits", CardChoices.Suits, 2, 3, 5, 4);
        Try("numbers", CardChoices.Numbers, 1, 2, 5, 4);
        Try("creature-sorts", CardChoices.CreatureSorts, 5, 6, 9, 8);
        Try("summon-sorts", CardChoices.SummonSorts, 6, 7, 2, 1);
        Try("spell-sorts", CardChoices.SpellSorts, 3, 4, 5, 4);

        void Try<T>(string name, Choices<T> choices, int now, int lit, int tap, int code) where T : Choice
        {
            Ask(choices, now);
            // Single fails when no toggle or more than one is lit. The lit mark is a child named
            // On, so its parent gives the toggle's name.
            Assert.Equal($"Toggle_{lit:D2}", Assert.Single(ScreenObjects.Find("On")).Transform.Parent!.Object.Name);
            _host.Moment("choice-of-" + name);
            _host.Click($"Toggle_{tap:D2}");
            _host.Settle();
            // Comparing the whole list catches a second report as well as a wrong code. It is
            // cleared afterwards because the next board writes to the same list.
            Assert.Equal([code], _heard);
            _heard.Clear();
        }
    }

    [Fact]
    public void A_masked_button_and_the_back_key_report_nothing()
    {
        var board = Ask(CardChoices.CreatureSorts, 0);
        // Code 6 belongs to Toggle_07 on this board, the one clicked below.
        board.SetMask(6);
        board.SetMask(19);
        _host.Click(ScreenObjects.CentreOf(ScreenObjects.Find("Toggle_07")[0]));
        _host.Press(Key.Escape);
        _host.Settle();
        // One check at the end covers both inputs: the masked tap and the back key must add
        // nothing, and the board must be closed.
        Assert.Equal((0, false), (_heard.Count, DialogController.IsShow()));
    }

    [Fact]
    public void The_buttons_of_a_deck_close_its_board_with_or_without_an_action()
    {
        foreach (var button in new[] { "Btn_Magic", "Btn_Deck" })
        {
            var board = DialogController.CreateDialog<CardTypeBoard>();
            board.SetOnMagicClickListener(() => _heard.Add(1));
            board.Show(new DeckData.Deck { name = "はじまりのデッキ" });
            _host.Settle();
            _host.Moment("deck-parts");
            _host.Tap(button);
            _host.Settle();
            // The list is not cleared between passes. Btn_Magic adds one entry in the first, and
            // Btn_Deck, which has no listener here, must leave the count at 1 in the second.
            Assert.Equal((1, false), (_heard.Count, DialogController.IsShow()));
        }
    }

    private ChoiceBoard Ask<T>(Choices<T> choices, int now) where T : Choice
    {
        var board = ChoiceBoard.Ask(choices, now, _heard.Add);
        _host.Settle();
        return board;
    }
}
