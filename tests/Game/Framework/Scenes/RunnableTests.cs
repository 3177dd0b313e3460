/*
 * Checks delayed, asynchronous and posted actions, which run only when the frame loop steps. The
 * constructor adds the Runnable component and steps once, since the modules count as loaded only
 * after that. Queues and modules are static, so Dispose resets them for the next test.
 */
using Quorvel.Engine;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

public sealed class RunnableTests : IDisposable
{
    private readonly List<string> _calls = [];
    private readonly SceneObject _home;

    public RunnableTests()
    {
        Scenes.AddEmpty("modules");
        _home = new SceneObject("Runnable");
        Assert.False(Module.IsLoaded());
        _home.Add<Runnable>();
        FrameLoop.Step(0.1f);
        Assert.True(Module.IsLoaded());
    }

    public void Dispose()
    {
        EngineState.Reset();
        Runnable.Reset();
        Module.Reset();
    }

    [Fact]
    public void Delays_follow_game_time_and_can_be_cancelled()
    {
        // Even a delay of 0 waits for the next frame.
        Runnable.Delay(() => _calls.Add("at once"), 0);
        Runnable.Delay(() => _calls.Add("late"), 250);
        Runnable.Cancel(Runnable.Delay(() => _calls.Add("never"), 250));
        Runnable.Cancel(null);
        Assert.Empty(_calls);

        FrameLoop.Step(0.1f);
        Assert.Equal(["at once"], _calls);
        // Delays are in milliseconds of game time: 0.1 seconds, then nothing at scale 0, then 0.1
        // × 2 make 0.3 seconds, which is past the 250.
        Clock.Scale = 0;
        FrameLoop.Step(0.2f);
        Clock.Scale = 2;
        FrameLoop.Step(0.1f);
        Assert.Equal(["at once", "late"], _calls);
    }

    [Fact]
    public void A_wait_ends_with_its_operation_and_a_cancelled_routine_never_calls_back()
    {
        var operation = new AsyncOperation();
        Runnable.AsyncComplete(operation, () => _calls.Add("operation"));
        Runnable.Async(TwoFrames(), () => _calls.Add("routine"));
        Runnable.Cancel(Runnable.Async(TwoFrames(), () => _calls.Add("never")));

        // The routine needs more than one frame for its two yields, and the operation is not
        // complete, so nothing may be called yet.
        FrameLoop.Step(0.1f);
        Assert.Empty(_calls);
        operation.Complete();
        FrameLoop.Step(0.1f);
        FrameLoop.Step(0.1f);
        Assert.Equal(["operation", "routine"], _calls);
    }

    [Fact]
    public void Posted_actions_outlive_the_modules_but_delays_do_not()
    {
        Runnable.Delay(() => _calls.Add("never"), 0);
        _home.DestroyNow();
        // Posting comes from another thread, and the posted action posts once more. Join makes
        // sure that the first action is queued before the frame below.
        var worker = new Thread(() => Runnable.Post(() => Runnable.Post(() => _calls.Add("posted"))));
        worker.Start();
        worker.Join();
        FrameLoop.Step(0.1f);
        Assert.Empty(_calls);

        // A new component takes up the posted action, and one frame is enough for the nested one
        // too, while the delay died with the old component.
        new SceneObject("Runnable").Add<Runnable>();
        FrameLoop.Step(0.1f);
        Assert.Equal(["posted"], _calls);
    }

    private static IEnumerator<object?> TwoFrames()
    {
        yield return null;
        yield return null;
    }
}
