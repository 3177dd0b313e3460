/*
 * Runs an AnimationPlayer on a root with one panel and compares what its tracks do with values
 * worked out by hand. The controller made in the constructor has a first layer with On, Off, Round
 * and Intro and a second one with Glow. Frames last 0.1 s: Play starts a state inside a frame,
 * which shows it at time zero, and Run moves it on.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Animation;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.EngineTests.Animation;

public sealed class AnimationPlayerTests : IDisposable
{
    private readonly List<string> _log = [];
    private readonly SceneObject _root;
    private readonly SceneObject _panel;
    private readonly AnimationPlayer _player;

    public AnimationPlayerTests()
    {
        GameLog.Written += record => _log.Add(record.Message);
        Scenes.AddEmpty("test");
        _root = new("root", rect: true);
        _panel = new("panel", rect: true);
        _panel.Transform.SetParent(_root.Transform, false);
        _panel.Add<ImageGraphic>();
        _player = _root.Add<AnimationPlayer>();
        _player.Controller = new(
            "controller",
            [
                new("On", 0.3f)
                {
                    Tracks =
                    [
                        new ValueTrack(AnimatedValue.Alpha, new(0, new(0)), new(0.2f, new(1))) { Target = "panel" },
                        new ValueTrack(AnimatedValue.Position, new(0, new(0, -60, 0, 0)), new(0.3f, Vector4.Zero))
                        {
                            Target = "panel",
                            IsRelative = true,
                        },
                    ],
                },
                new("Off", 0.2f)
                {
                    Tracks =
                    [
                        new ValueTrack(AnimatedValue.Alpha, new(0, null), new(0.2f, new(0))) { Target = "panel" },
                        new ActiveTrack((0.2f, false)) { Target = "panel" },
                        new ValueTrack(AnimatedValue.Fill, new ValueKey(0, new(1))) { Target = "nobody" },
                    ],
                },
                new("Round", 0.2f)
                {
                    Loop = true,
                    Speed = 2,
                    Tracks = [new EventTrack((0, "start"), (0.2f, "end"))],
                },
                new("Intro", 0.1f) { Next = "Round" },
            ],
            [new("Glow", 0.5f) { Tracks = [new ValueTrack(AnimatedValue.Scale, new(0, new(1)), new(0.5f, new(2)))] }]);
    }

    public void Dispose() => EngineState.Reset();

    [Fact]
    public void A_state_moves_its_objects_and_ends()
    {
        Place = new(10, 20);
        Play("On");
        // The position track is relative: its −60 is added to the 20 where the panel was and fades
        // to 0 over 0.3 s. After 0.2 s a third is left, so the panel is at 20 − 20 = 0.
        Assert.Equal((0, 0f, new Vector2(10, -40)), (_player.NormalizedTime, Alpha, Place));
        Run(2);
        Assert.Equal((1f, new Vector2(10, 0)), (Alpha, Place));
        Assert.InRange(_player.NormalizedTime, 0.6f, 0.7f);
        Run(1);
        Assert.Equal((1, new Vector2(10, 20)), (_player.NormalizedTime, Place));

        // At rest the object belongs to the game's code again, and a new start adds to where that put it.
        Place = new(0, 0);
        Play("On");
        Assert.Equal(new Vector2(0, -60), Place);
        // Started again while still displaced by −60, the state ends at 0 and not at −60, so the
        // offset of the earlier run is not taken for the place.
        Play("On", 3);
        Assert.Equal(new Vector2(0, 0), Place);
    }

    [Fact]
    public void Tracks_can_start_from_what_they_find_and_miss_their_object_once()
    {
        Alpha = 0.5f;
        Play("Off", 1);
        // The key at 0 has no value, so the fade starts from the 0.5 that it finds, and half of
        // its 0.2 s leaves 0.25.
        Assert.Equal((0.25f, true), (Alpha, _panel.ActiveSelf));
        Run(1);
        Assert.Equal((0f, false, 1f), (Alpha, _panel.ActiveSelf, _player.NormalizedTime));
        Play("Off", 2);
        Assert.Single(_log);
    }

    [Fact]
    public void States_follow_each_other_loop_and_tell_events_once_a_round()
    {
        var events = new List<string>();
        _player.Happened = events.Add;
        Play("Intro", 1);
        Assert.Equal("Round", _player.State);
        Run(2);
        // Round is 0.2 s long at double speed, so each frame is a whole round. The first start
        // falls in the frame in which Intro ends; then both frames bring an end and the next
        // start, and the normalized time goes on counting rounds.
        Assert.Equal(["start", "end", "start", "end", "start"], events);
        Assert.Equal(2, _player.NormalizedTime, 0.001f);
    }

    [Fact]
    public void Layers_run_side_by_side()
    {
        // This call comes before the frame, so both following frames count: half of 0.5 s plus 0.2
        // s is 0.45 s, a scale of 1.9. State keeps naming the first layer.
        _player.Play("Glow", from: 0.5f);
        Play("Round");
        Run(1);
        Assert.Equal(("Round", new Vector3(1.9f)), (_player.State, _root.Transform.LocalScale));
    }

    [Fact]
    public void Whatever_is_missing_the_state_ends_on_the_next_frame()
    {
        _player.Play("Unheard");
        Play("Unheard");
        Assert.Equal(("Unheard", 0), (_player.State, _player.NormalizedTime));
        Run(1);
        Assert.Equal(1, _player.NormalizedTime);
        Assert.Equal("Unheard of root", Assert.Single(AnimationPlayers.MissingStates));
        Assert.Single(_log);

        _root.SetActive(false);
        Play("On", 1);
        // Under an inactive root a state goes straight to its end: alpha is 1 after 0.1 s instead
        // of 0.5.
        Assert.Equal((1f, 1f), (_player.NormalizedTime, Alpha));
        Play("Round", 1);
        Assert.Equal(1, _player.NormalizedTime);
        _root.SetActive(true);
        Run(2);
        Assert.Equal(2, _player.NormalizedTime, 0.001f);
    }

    [Fact]
    public void A_stopped_player_stands_still_and_a_copy_starts_afresh()
    {
        _player.FirstState = "On";
        // The copy takes FirstState with it and plays On to the end by itself, while the original
        // stops at 0.1 of 0.3 s.
        var copy = _root.Copy().Get<AnimationPlayer>()!;
        Play("On", 1);
        _player.Enabled = false;
        Run(5);
        Assert.Equal(("On", 1f), (copy.State, copy.NormalizedTime));
        Assert.InRange(_player.NormalizedTime, 0.3f, 0.4f);
    }

    private float Alpha
    {
        get => _panel.Get<ImageGraphic>()!.Colour.A;
        set => _panel.Get<ImageGraphic>()!.Colour = Colour.White.WithAlpha(value);
    }

    private Vector2 Place
    {
        get => Vector2.Round(_panel.UseRect().AnchoredPosition, MidpointRounding.AwayFromZero);
        set => _panel.UseRect().AnchoredPosition = value;
    }

    /// <summary>Plays a state within a frame, as the game does, and runs further ones.</summary>
    private void Play(string state, int frames = 0)
    {
        // Posted work runs in the next frame, so after the extra frames the state stands at frames
        // × 0.1 s, times its speed.
        OutsideWork.Post(() => _player.Play(state));
        Run(1 + frames);
    }

    private static void Run(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            FrameLoop.Step(0.1f);
        }
    }
}
