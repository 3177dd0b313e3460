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
        Try<FilterCardBoard>(now: 9, lit: 8, tap: 2, code: 6);
        Try<FilterHandBoard>(0, 1, 11, 10);
        Try<FilterMagicBoard>(7, 8, 1, 0);
        Try<FilterMarkBoard>(2, 3, 5, 4);
        Try<FilterNumberBoard>(1, 2, 5, 4);
        Try<SortCardBoard>(5, 6, 9, 8);
        Try<SortHandBoard>(6, 7, 2, 1);
        Try<SortMagicBoard>(3, 4, 5, 4);

        void Try<T>(int now, int lit, int tap, int code) where T : ChoiceBoard, new()
        {
            Open<T>(now);
            Assert.Equal($"Toggle_{lit:D2}", Assert.Single(ScreenObjects.Find("On")).Transform.Parent!.Object.Name);
            _host.Moment(typeof(T).Name);
            _host.Click($"Toggle_{tap:D2}");
            _host.Settle();
            Assert.Equal([code], _heard);
            _heard.Clear();
        }
    }

    [Fact]
    public void A_masked_button_and_the_back_key_report_nothing()
    {
        var board = Open<SortCardBoard>(0);
        board.SetMask(6);
        board.SetMask(19);
        _host.Click(ScreenObjects.CentreOf(ScreenObjects.Find("Toggle_07")[0]));
        _host.Press(Key.Escape);
        _host.Settle();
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
            Assert.Equal((1, false), (_heard.Count, DialogController.IsShow()));
        }
    }

    private T Open<T>(int now) where T : ChoiceBoard, new()
    {
        var board = DialogController.CreateDialog<T>();
        board.SetOnToggleClickListener(_heard.Add);
        board.Show(now);
        _host.Settle();
        return board;
    }
}
