/*
 * Checks that the back key leaves the home skeleton but does nothing on the plain one.
 */
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Framework;

public sealed class SkeletonScreenTests
{
    [Fact]
    public void The_home_skeleton_goes_back_and_the_plain_one_does_not()
    {
        using var host = new PlayerHost(Career.MidGame);
        Stage.AddScreen<SceneHomeTemplate>("Framed");
        Stage.AddScreen<SceneTemplate>("Plain");
        var below = host.ScreenName;
        // Each pair holds a screen and the one expected after the back key. The first round
        // returns to the screen below, from which the second can start.
        foreach (var (screen, afterBack) in new[] { ("Framed", below), ("Plain", "Plain") })
        {
            SceneBase.GetCurrent()!.AllowSceneStack(true);
            SceneBase.GetCurrent()!.StartScene(screen, null, 0);
            host.Advance(1);
            Assert.Equal(screen, host.ScreenName);
            host.Press(Key.Escape);
            host.Advance(1);
            // The application must not quit in either case.
            Assert.Equal((afterBack, false), (host.ScreenName, App.IsQuitting));
        }
    }
}
