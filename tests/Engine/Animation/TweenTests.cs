/*
 * Checks easing curves, tweens and splines against values worked out by hand, with frames of 0.1
 * s. A tween started inside a frame through Frame reports its start value first, whereas one
 * started directly between frames already moves in the next frame; the expected numbers depend on
 * this.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Animation;

namespace Quorvel.EngineTests.Animation;

public sealed class TweenTests : IDisposable
{
    private readonly SceneObject _item;

    public TweenTests()
    {
        Scenes.AddEmpty("test");
        _item = new("item", rect: true);
    }

    public void Dispose() => EngineState.Reset();

    public static TheoryData<Easing> Curves => [.. Enum.GetValues<Easing>()];

    [Theory]
    [MemberData(nameof(Curves))]
    public void Curves_run_from_start_to_end_and_out_mirrors_in(Easing easing)
    {
        Assert.Equal((0, 1), (easing.At(0), easing.At(1)));
        Assert.Equal(0, easing.At(0.001f), 0.02f);
        Assert.Equal(1, easing.At(0.999f), 0.02f);
        if (easing.ToString().StartsWith("Out", StringComparison.Ordinal))
        {
            Assert.True(easing.At(0.3f) > 0.3f);
            // Subtracting 1 gives the In curve, which relies on the enum listing each Out right
            // after its In.
            Assert.Equal(1 - (easing - 1).At(0.7f), easing.At(0.3f), 0.0001f);
        }
    }

    [Fact]
    public void A_value_runs_from_its_exact_start_to_its_exact_end_and_reports_once()
    {
        var steps = new List<float>();
        var ends = 0;
        Frame(() => Tweens.Value(null, 2, 4.1f, 0.3f, steps.Add).Then(() => ends++));
        Run(4);

        // The value grows by 0.7 a frame. Rounding is only for this comparison; the last step must
        // be 4.1 exactly, and the fifth frame adds neither a step nor a second end.
        Assert.Equal([2, 2.7f, 3.4f, 4.1f], steps.Select(step => MathF.Round(step, 3)));
        Assert.Equal((4.1f, 1), (steps[^1], ends));
    }

    [Fact]
    public void Delays_ping_pong_and_real_time()
    {
        Clock.Scale = 0;
        var steps = new List<float>();
        Frame(() =>
        {
            Tweens.Value(_item, 0, 1, 0.2f, steps.Add).Delay(0.1f).Loop(2, pingPong: true).InRealTime();
            Tweens.Value(_item, 0, 1, 0.2f, _ => { }).Then(() => Assert.Fail("game time stands still"));
        });
        Run(6);

        // The delay takes one frame, and the two rounds are the way up and the way back. The
        // game's clock stands still, so only the tween in real time moves.
        Assert.Equal([0, 0.5f, 1, 0.5f, 0], steps.Select(step => MathF.Round(step, 3)));
    }

    [Fact]
    public void Several_tweens_share_an_object_and_begin_where_they_find_it()
    {
        Tweens.MoveAnchored(_item, new(100, 0), 0.2f);
        Tweens.MoveAnchored(_item, new(100, 50), 0.2f).Delay(0.2f);
        Tweens.Spin(_item, Vector3.UnitY, 360, 0.4f);
        Tweens.Spin(_item, Vector3.UnitY, 180, 0.4f);
        Run(3);
        // The delayed move begins at (100, 0), where the first one ended, so halfway it is at
        // (100, 25); a start noted at creation would give x = 50.
        Assert.Equal(new Vector2(100, 25), ((RectTransform)_item.Transform).AnchoredPosition);

        Run(1);
        Assert.Equal(new Vector2(100, 50), ((RectTransform)_item.Transform).AnchoredPosition);
        // The spins add up: 360 + 180 = 540 degrees, which is 180.
        Assert.Equal(180, _item.Transform.LocalEuler.Y, 0.001f);

        Tweens.Spin(_item, Vector3.UnitY, 180, 0.3f);
        Run(3);
        Assert.Equal(0, _item.Transform.LocalEuler.Y, 0.001f);
    }

    [Fact]
    public void A_turn_takes_the_nearer_way()
    {
        _item.Transform.LocalEuler = new(0, 0, 350);
        Tweens.Rotate(_item, new(0, 0, 10), 0.2f);
        Run(1);
        // From 350 to 10 is 20 degrees through 0; the long way would be at 180 here.
        Assert.Equal(0, _item.Transform.LocalEuler.Z, 0.001f);
        Run(1);
        Assert.Equal(10, _item.Transform.LocalEuler.Z, 0.001f);
    }

    [Fact]
    public void Cancelling_is_silent_or_completes_and_spares_what_the_callbacks_start()
    {
        var ends = new List<string>();
        var silent = Tweens.Value(null, 0, 1, 1, _ => { }).Then(() => ends.Add("silent")).Id;
        var next = 0;
        Tweens.Scale(_item, Vector3.Zero, 1).Then(() =>
        {
            ends.Add("first");
            next = Tweens.Scale(_item, Vector3.One, 1).Id;
        });
        Tweens.Alpha(_item, 0, 1).Then(() => ends.Add("second"));
        Tweens.Cancel(silent);
        Tweens.Cancel(0);
        // Both callbacks run within this call, in the order the tweens were started, and the scale
        // tween that the first one starts must not be cancelled with the others.
        Tweens.Cancel(_item, complete: true);

        Assert.Equal(["first", "second"], ends);
        Assert.Equal((false, true), (Tweens.IsRunning(silent), Tweens.IsRunning(next)));

        _item.Destroy();
        Run(2);
        Assert.False(Tweens.IsRunning(next));
    }

    [Fact]
    public void Running_tweens_and_states_allocate_nothing()
    {
        var player = _item.Add<AnimationPlayer>();
        player.Controller = new("loop", [[new("Loop", 0.4f)
        {
            Loop = true,
            Tracks = [new ValueTrack(AnimatedValue.Scale, new(0, new(1)), new(0.4f, new(2), Easing.InOutSine))],
        }]]);
        player.Play("Loop");
        Tweens.MoveAnchored(_item, new(9, 9), 100).Ease(Easing.OutBack);
        Tweens.Spin(_item, Vector3.UnitZ, 90, 100).Loop(-1, pingPong: true);
        Tweens.MoveWorld(new("other"), Vector3.One, 100);
        // A few frames run first, so that what is set up once is not counted. The tweens last 100
        // s and so do not end within the 10 s measured.
        Run(3);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Run(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void A_spline_passes_through_its_inner_points()
    {
        var path = new SplinePath(new(-5, 0, 0), new(0, 0, 0), new(1, 2, 0), new(4, 0, 0), new(9, 9, 9));
        // The outer two points only shape the curve; 0, 0.5 and 1 fall on the second, third and
        // fourth.
        Assert.Equal([new(0, 0, 0), new(1, 2, 0), new(4, 0, 0)], [path.At(0), path.At(0.5f), path.At(1)]);
    }

    /// <summary>Does something within a frame, as the game does.</summary>
    private static void Frame(Action act)
    {
        OutsideWork.Post(act);
        Run(1);
    }

    private static void Run(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            FrameLoop.Step(0.1f);
        }
    }
}
