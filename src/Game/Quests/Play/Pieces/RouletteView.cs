using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Quests.Play;

/// <summary>The spinning roulette. It draws nothing itself: it comes to rest on the slot that it is told.</summary>
public sealed class RouletteView : View
{
    public const float MAX_ANGULAR_VELOCITY = 720;

    // How far each slot that passes pushes the pointer aside, in degrees.
    private const float PointerSwing = 16;

    // At full speed 72 slots pass in a second: more than a wheel's clatter needs, or could be told apart.
    private const double LeastBetweenTicks = 0.04f;

    private static readonly Vector3 Closed = new(0.5f, 0.5f, 1);
    private static readonly Vector3 Opened = new(1.5f, 1.5f, 1);

    private readonly RouletteWheel wheel;
    private readonly View _pointer;
    private readonly View _outcome;
    private readonly Sound.Cue _ticks = new();

    private State state;
    private float rot;
    private float rotVel;
    private double _lastTick;

    // A stop that was asked for before the wheel had its full speed.
    private Action? _earlyStop;

    public RouletteView(SceneObject obj) : base(obj)
    {
        wheel = Need<RouletteWheel>("ctrl_Wheel");
        _pointer = Need<View>("Pointer");
        _outcome = Need<View>("Outcome");
        SetVisible(false);
    }

    /// <summary>Gets null for a slot that no pocket covers.</summary>
    public delegate void OnStop(RouletteData.Pocket? pocket);

    private enum State { NONE, START, STOP_WAIT, STOP }

    public void SetRouletteData(RouletteData roulette) => wheel.SetRouletteData(roulette);

    public void Open()
    {
        SetVisible(true);
        _outcome.SetActive(false);
        SetScale(Closed);
        Tweens.Scale(this, Opened, 0.3f).Ease(Easing.OutBack);
        Sound.PlaySe(SeData.Get(SeData.ID.ROULETTE_OPEN));
    }

    public void Close(Action callback)
    {
        SetScale(Opened);
        Tweens.Scale(this, Closed, 0.2f).Ease(Easing.InBack).Then(() =>
        {
            SetVisible(false);
            callback();
        });
    }

    public void Start()
    {
        if (state != State.NONE)
        {
            return;
        }

        state = State.START;
        rotVel = 0;
        _earlyStop = null;
        Tweens.Value(wheel, 0, MAX_ANGULAR_VELOCITY, 0.5f, speed => rotVel = speed).Ease(Easing.OutCubic).Then(() =>
        {
            state = State.STOP_WAIT;
            _earlyStop?.Invoke();
        });
        Sound.PlaySysVoice(SystemVoiceData.Get(SystemVoiceData.ID.ROULETTE_START));
    }

    public void Stop(int position, OnStop listener)
    {
        if (state == State.START)
        {
            _earlyStop = () => Stop(position, listener);
        }
        else if (state == State.STOP_WAIT)
        {
            Brake(position * -RouletteWheel.POCKET_ANGLE, listener);
        }
    }

    protected override void onUpdate()
    {
        if (state is State.START or State.STOP_WAIT)
        {
            Turn(rot - (rotVel * Clock.GameDelta));
        }
    }

    private void Brake(float rest, OnStop listener)
    {
        state = State.STOP;
        // Less than half a turn would be no braking to watch.
        var (end, seconds) = rest - rot > -180 ? (rest - 360, 2) : (rest, 1.5f);
        Tweens.Value(wheel, rot, end, seconds, Turn).Ease(Easing.OutCubic).Then(() =>
        {
            state = State.NONE;
            Sound.PlaySe(SeData.Get(SeData.ID.ROULETTE_DECIDE));
            ShowOutcome(wheel.PointedPocket);
            wheel.Flash(() => listener(wheel.PointedPocket));
        });
    }

    /// <summary>The pointer may rest a hair from the next pocket, so the hub repeats what was hit.</summary>
    private void ShowOutcome(RouletteData.Pocket? pocket)
    {
        if (pocket is not null && RouletteWheel.LookOf(pocket).Icon is { } icon)
        {
            _outcome.SetActive(true);
            _outcome.Need<ImageView>("Prize").SetImageSource(icon);
            _outcome.Play("On");
        }
    }

    private void Turn(float degrees)
    {
        var before = SlotAt(rot);
        rot = ((degrees % 360) + 360) % 360;
        wheel.SetRotationZ(rot);
        _pointer.SetRotationZ(PointerSwing * MathF.Abs(MathF.Sin(MathF.PI * rot / RouletteWheel.POCKET_ANGLE)));
        if (SlotAt(rot) != before && Clock.RealTime - _lastTick >= LeastBetweenTicks)
        {
            _lastTick = Clock.RealTime;
            _ticks.Play(SeData.Get(SeData.ID.ROULETTE_ROTATION)?.GetTop());
        }
    }

    private static int SlotAt(float degrees) => (int)((degrees / RouletteWheel.POCKET_ANGLE) + 0.5f) % RouletteWheel.POCKET_NUM;
}
