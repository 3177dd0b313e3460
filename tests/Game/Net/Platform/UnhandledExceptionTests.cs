/*
 * Posts failing work to the running game and checks two outcomes. An exception of a general kind
 * brings up an error message, and closing it quits the game; a MissingReferenceException from a
 * closed screen or a destroyed view is logged without any dialog. Hosts here tolerate faults,
 * because the faults are raised on purpose.
 */
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Net;

public sealed class UnhandledExceptionTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_fatal_error_ends_the_game_however_its_message_is_closed(bool isOnTheWayToTheTitle)
    {
        using var host = new PlayerHost { ToleratesFaults = true };
        OutsideWork.Post(static () => throw new InvalidTimeZoneException());
        host.WaitFor("予期せぬエラーが発生しました");
        if (isOnTheWayToTheTitle)
        {
            // The message has to come up again on the title screen, since the key below is meant
            // to close it there.
            SceneBase.StartNewScene("Title");
            host.WaitForScreen("Title");
            host.WaitFor("予期せぬエラーが発生しました");
        }

        host.Moment("fatal-error");
        host.Press(Key.Escape);
        host.Advance(1);
        Assert.True(App.IsQuitting);
    }

    [Fact]
    public void An_answer_that_finds_its_screen_closed_is_logged_and_the_game_goes_on()
    {
        using var host = new PlayerHost { ToleratesFaults = true };
        host.Open("scene/GameMenu");
        var (screen, row) = (SceneBase.GetCurrent()!, new View("home_common/EmptyList"));
        screen.Finish();
        host.WaitForScreen(PlayerHost.Ground);
        // Both targets are gone before the work is posted, so each of the two posts fails once,
        // which gives the count of 2.
        row.Destroy();
        List<string> logged = [];
        GameLog.Written += record => logged.Add(record.Message);
        OutsideWork.Post(() => screen.Need<View>("Content"));
        OutsideWork.Post(() => row.SetVisible(true));
        host.Advance(1);
        Assert.Equal(2, logged.Count(static line => line.Contains("MissingReferenceException")));
        Assert.False(DialogController.IsShow());
    }
}
