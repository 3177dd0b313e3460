/*
 * Opens dialogs on an empty headless scene and checks layout, answers, the back key and touches.
 * Listeners write into _calls, so one list shows both what happened and in which order. Opening
 * and closing take time: the tests advance 0.3 seconds to get past either, and leave that out
 * where input is meant to arrive in between.
 */
using System.Numerics;
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Framework;

public sealed class DialogTests : IDisposable
{
    private readonly HeadlessHost _host = Stage.EmptyHost();
    private readonly List<string> _calls = [];

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_lone_button_stands_in_the_middle_and_two_side_by_side()
    {
        var dialog = DialogController.ShowDialog<AlertDialog>();
        var (positive, negative) = (dialog.FindView("BtnPositive")!, dialog.FindView("BtnNegative")!);
        Assert.Equal((0, false), (positive.GetPosX(), negative.IsActive()));
        // Naming the button is enough to show it, even without an action, and it moves the
        // positive one off the centre.
        dialog.SetNegativeButton("キャンセル", null);
        Assert.True(negative.IsActive() && negative.GetPosX() < 0 && positive.GetPosX() > 0);
    }

    [Fact]
    public void A_dialog_without_a_title_has_no_ribbon()
    {
        var dialog = DialogController.ShowDialog<AlertDialog>();
        _host.Settle();
        Assert.False(_host.Shows("Ribbon"));
        dialog.SetTitle("お知らせ");
        Assert.True(_host.Shows("Ribbon"));
    }

    [Fact]
    public void An_answer_counts_once_and_then_the_dialog_is_gone()
    {
        var dialog = Show<ConfirmDialog>("a");
        dialog.SetPositiveButton("決定", () => _calls.Add("yes"));
        // The place is kept because the second click must land there while the dialog is closing.
        var button = ScreenObjects.Reach("決定");
        _host.Click(button);
        _host.Click(button);
        // By now the dialog has its answer, so neither another "yes" nor "a cancelled" may follow.
        _host.Press(Key.Escape);
        Assert.Equal(["yes"], _calls);
        // The close listener runs when the closing has ended, not at the click.
        _host.Advance(0.3f);
        Assert.Equal(["yes", "a closed"], _calls);
        Assert.False(DialogController.IsShow());
    }

    [Fact]
    public void The_back_key_goes_to_the_newest_dialog_whatever_lies_on_top()
    {
        Show<ErrorDialog>("error");
        Show<AlertDialog>("alert");
        // The alert was shown last, so the key cancels it first and the error only on the next
        // press.
        _host.Press(Key.Escape);
        Assert.Equal(["alert cancelled"], _calls);
        _host.Advance(0.3f);
        _host.Press(Key.Escape);
        _host.Advance(0.3f);
        Assert.Equal(["alert cancelled", "alert closed", "error cancelled", "error closed"], _calls);

        // A dialog of this type does not react to the back key. CloseDialogAll removes it at once,
        // with no time advanced.
        DialogController.ShowDialog<Dialog>();
        _host.Press(Key.Escape);
        _host.Advance(0.3f);
        Assert.True(DialogController.IsShow());
        DialogController.CloseDialogAll();
        Assert.False(DialogController.IsShow());
    }

    [Fact]
    public void Touches_beside_a_dialog_end_at_its_blind()
    {
        var touched = 0;
        // Counts the touches that get through to the scene behind the dialogs.
        SceneBase.GetCurrent()!.GetContentView()!.SetOnClickListener(_ => touched++);
        Show<AlertDialog>("strict");
        _host.Click(new Vector2(50, 50));
        Assert.Equal((0, 0), (touched, _calls.Count));
        // The strict dialog is still open beneath, yet only the newer one is cancelled by the
        // touch.
        Show<Lenient>("lenient");
        _host.Click(new Vector2(1000, 50));
        _host.Advance(0.3f);
        Assert.Equal(["lenient cancelled", "lenient closed"], _calls);
    }

    [Fact]
    public void A_plain_dialog_takes_no_touch_once_it_is_closed()
    {
        var dialog = DialogController.ShowDialog<Plain>();
        // The listener closes the dialog itself, so the second click tests that a closing dialog
        // is deaf even without the answer handling of AlertDialog.
        dialog.Need<ButtonView>("BtnPositive").SetOnClickListener(_ =>
        {
            _calls.Add("tap");
            dialog.Close();
        });
        _host.Advance(0.3f);
        var button = dialog.Need<View>("BtnPositive").GetScreenPosition();
        _host.Click(button);
        _host.Click(button);
        Assert.Equal(["tap"], _calls);
    }

    [Fact]
    public void Dialogs_in_a_row_are_passed_at_one_place_with_two_quick_taps_each()
    {
        const int dialogs = 5;
        Tell(dialogs);
        _host.Advance(0.3f);
        var (button, taps) = (ScreenObjects.Reach("OK"), 0);
        // A dialog needs one tap that counts. Taps come every 0.25 seconds, so one may fall into
        // an opening or closing and be lost, but the next must work: 5 dialogs take 5 to 10 taps.
        for (; DialogController.IsShow(); taps++)
        {
            _host.Click(button);
            _host.Advance(0.25f);
        }

        Assert.InRange(taps, dialogs, 2 * dialogs);

        // Opens the next dialog from the callback of the one before, until left reaches 0.
        static void Tell(int left)
        {
            if (left > 0)
            {
                DialogController.ShowAlert("お知らせ", $"あと{left}", () => Tell(left - 1));
            }
        }
    }

    /// <summary>
    /// Shows a dialog whose cancelling and closing are noted under the given name, and returns once
    /// it has finished opening, so that input sent next is not lost.
    /// </summary>
    private T Show<T>(string name) where T : CommonDialog, new()
    {
        var dialog = DialogController.ShowDialog<T>();
        dialog.SetOnCancelListener(() => _calls.Add(name + " cancelled"));
        dialog.SetOnCloseListener(() => _calls.Add(name + " closed"));
        _host.Advance(0.3f);
        return dialog;
    }

    /// <summary>
    /// Borrows the layout of AlertDialog but none of its behaviour.
    /// </summary>
    private sealed class Plain() : IDialog(AlertDialog.LAYOUT);

    private sealed class Lenient : AlertDialog
    {
        public override bool IsOutsideTouchCancelable() => true;
    }
}
