/*
 * Checks when animations call back: the states that views and plain objects play, and the
 * transition that moves the header and footer bars. Callbacks append to _calls while the stage
 * steps time in frames of 1/30 s, so a test can look just before and just after an animation of
 * 0.1 s should end.
 */
using Quorvel.Engine;
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

public sealed class AnimationTests : IDisposable
{
    /// <summary>
    /// Three frames of 1/30 s make the 0.1 s that the animations here last.
    /// </summary>
    private const int Tenth = 3;

    private readonly Stage _stage = new();
    private readonly List<string> _calls = [];

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_view_tells_when_its_state_has_ended()
    {
        var view = new View(Animated("View"));
        view.Play("In", _ => _calls.Add("dropped"));
        // Playing again replaces the first run, whose callback is then dropped.
        view.Play("In", _ => _calls.Add("in"));
        Assert.True(view.IsPlay("In"));
        _stage.Step(Tenth - 1);
        Assert.Empty(_calls);
        _stage.Step(2);
        Assert.Equal(["in"], _calls);
        Assert.False(view.IsPlay("In"));

        view.Play("In", _ => _calls.Add("stopped"));
        view.Stop();
        // A state the controller lacks still calls back within two frames, whereas stopping or
        // destroying the view discards the callback.
        view.Play("Unknown", _ => _calls.Add("unknown"));
        _stage.Step(2);
        view.Play("In", _ => _calls.Add("destroyed"));
        view.Destroy();
        _stage.Step(2 * Tenth);
        Assert.Equal(["in", "unknown"], _calls);
    }

    [Fact]
    public void Without_animation_an_object_is_done_at_once_and_a_view_never()
    {
        new ObjectWrapper(new SceneObject("Object")).Play("In", _ => _calls.Add("object"));
        // The view's callback stays silent here, so code that waits for it would not go on.
        new View(_stage.Add("View")).Play("In", _ => _calls.Add("view"));
        _stage.Step(2);
        Assert.Equal(["object"], _calls);
    }

    [Fact]
    public void Bars_leave_the_screen_and_come_back()
    {
        var (header, footer) = (new View(_stage.Add("Header", 1080, 200)), new View(_stage.Add("Footer", 1080, 100)));
        var pinch = new TransitionAnimation.Pinch();
        pinch.SetDuration(0.1f);
        pinch.SetView(header, footer);
        pinch.Play(TransitionAnimation.MODE_OUT, null!, () => _calls.Add("out"));
        _stage.Step(Tenth + 1);
        // Each bar moves by its own height: the header 200 up, the footer 100 down.
        Assert.Equal((200, -100), (header.GetPosY(), footer.GetPosY()));

        pinch.Play(TransitionAnimation.MODE_IN, null!, () => _calls.Add("cut short"));
        // Unlike View.Play, a second Play completes the running one at once, so "cut short" is
        // recorded before any frame runs.
        pinch.Play(TransitionAnimation.MODE_IN, null!, () => _calls.Add("in"));
        Assert.Equal(["out", "cut short"], _calls);
        _stage.Step(Tenth + 1);
        Assert.Equal((0, 0), (header.GetPosY(), footer.GetPosY()));
        Assert.Equal(["out", "cut short", "in"], _calls);
    }

    private SceneObject Animated(string name)
    {
        var item = _stage.Add(name);
        item.Add<AnimationPlayer>().Controller = new("test", [new AnimationState("In", 0.1f)]);
        return item;
    }
}
