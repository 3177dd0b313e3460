using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Net;

public sealed class UnhandledExceptionTests
{
    [Fact]
    public void A_fatal_error_ends_the_game_however_its_message_is_closed()
    {
        using var host = new PlayerHost { ToleratesFaults = true };
        OutsideWork.Post(static () => throw new InvalidTimeZoneException());
        host.WaitFor("予期せぬエラーが発生しました");
        host.Press(Key.Escape);
        host.Advance(1);
        Assert.True(App.IsQuitting);
    }
}
