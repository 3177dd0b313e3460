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
            SceneBase.StartNewScene("Title");
            host.WaitForScreen("Title");
            host.WaitFor("予期せぬエラーが発生しました");
        }

        host.Moment("fatal-error");
        host.Press(Key.Escape);
        host.Advance(1);
        Assert.True(App.IsQuitting);
    }
}
