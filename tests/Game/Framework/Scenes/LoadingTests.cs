/*
 * Checks the loading overlay, which is shared by everyone who starts it and hides when the last
 * user has stopped it. The tests move time by hand to stand before, within or after a fade, and
 * collect callbacks in a list to check their order. Each gets a fresh host with an empty screen.
 */
using Quorvel.Game.Framework;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Framework;

public sealed class LoadingTests : IDisposable
{
    private readonly HeadlessHost _host = Stage.EmptyHost();
    private readonly List<string> _calls = [];

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_overlay_hides_with_its_last_user()
    {
        Loading.StartLoading(false, Note("small up"));
        Loading.StartLoading(true, Note("full up"));
        // The small form calls back at once, the full one only when its fade is done.
        Assert.Equal(["small up"], _calls);
        _host.Advance(0.3f);
        Assert.Equal(["small up", "full up"], _calls);

        Loading.StopLoading(Note("first down"));
        _host.Advance(0.3f);
        // One of two users has stopped, so the overlay stays up.
        Assert.True(_host.Sees("読み込み中"));
        Loading.StopLoading(Note("second down"));
        // The last stop only begins the fade; until it ends the overlay still counts as shown.
        Assert.True(Loading.IsShow());
        _host.Advance(0.3f);
        Assert.False(Loading.IsShow());
        Assert.Equal(["small up", "full up", "first down", "second down"], _calls);
        // With no user left there is nothing to fade, and the callback comes at once.
        Loading.StopLoading(Note("nothing there"));
        Assert.Equal("nothing there", _calls[^1]);
    }

    [Fact]
    public void A_stop_during_the_fade_turns_it_back_and_calls_everyone_in_order()
    {
        Loading.StartLoading(true, Note("up"));
        _host.Advance(0.1f);
        Loading.StopLoading(Note("down"));
        // The stop comes 0.1 seconds into the fade. Neither callback may run yet, and "up" must
        // still come before "down".
        Assert.Empty(_calls);
        _host.Advance(0.3f);
        Assert.Equal(["up", "down"], _calls);
    }

    [Fact]
    public void Under_the_overlay_only_errors_can_be_answered()
    {
        var touched = 0;
        SceneBase.GetCurrent()!.GetContentView()!.SetOnClickListener(_ => touched++);
        DialogController.ShowDialog<InformationDialog>();
        Loading.StartLoading(false);
        _host.Advance(0.3f);
        // The information dialog lies under the overlay, so its button cannot be reached and Click
        // throws.
        Assert.Throws<InvalidOperationException>(() => _host.Click("OK"));

        // An error dialog has to stay usable, or a failed call could not be repeated while the
        // overlay is up.
        DialogController.ShowDialog<ErrorDialog>().SetPositiveButton("リトライ", Note("again"));
        _host.Advance(0.3f);
        _host.Click("リトライ");
        Assert.Equal((0, "again"), (touched, _calls[^1]));
    }

    [Fact]
    public void The_spinner_shows_when_calls_take_their_time_alone_or_in_a_row()
    {
        Loading.StartLoading(false);
        _host.Advance(0.1f);
        Assert.False(_host.Shows("Suits"));
        // No frame passes between this stop and the next start, so the waits of 0.1 and 0.25
        // seconds follow each other without a gap.
        Loading.StopLoading();
        Loading.StartLoading(false);
        _host.Advance(0.25f);
        Assert.True(_host.Shows("Suits"));
    }

    [Fact]
    public void A_return_to_the_title_forgets_users_that_are_gone()
    {
        Loading.StartLoading(false);
        Loading.StartLoading(false);
        // Two users are still counted here and will never stop. If the new start kept them, the
        // single stop below would not hide the overlay.
        SceneBase.StartNewScene("Empty");
        _host.Advance(0.5f);
        Assert.False(Loading.IsShow());
        Loading.StartLoading(false);
        Loading.StopLoading(Note("down"));
        Assert.False(Loading.IsShow());
        Assert.Equal(["down"], _calls);
    }

    private Action Note(string call) => () => _calls.Add(call);
}
