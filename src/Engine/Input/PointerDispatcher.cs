using System.Numerics;
using Quorvel.Engine.Ui;
using Quorvel.Engine.World;

namespace Quorvel.Engine.Input;

/// <summary>What lies under a point of the screen.</summary>
public readonly record struct PointerHit(SceneObject Object, WorldCamera? Camera)
{
    /// <summary>When the camera draws the object.</summary>
    internal DrawOrder Order { get; init; }

    /// <summary>True when the object lies nearer to the player than another one.</summary>
    internal bool Covers(in PointerHit other)
    {
        var order = WorldCameras.Compare(Camera, other.Camera);
        return order > 0 || (order == 0 && Order.CompareTo(other.Order) > 0);
    }
}

/// <summary>Turns raw pointer input into events for the objects under the pointer, topmost first.</summary>
public static class PointerDispatcher
{
    /// <summary>How far apart the two presses of a double click may be, and how soon something new can be meant by a press.</summary>
    private const float DoubleClickSeconds = 0.55f;
    private const float DoubleClickInches = 0.2f;
    private const float RecognitionSeconds = 0.45f;

    /// <summary>The pause that tells a press on something new from tapping on, and how long it is waited for.</summary>
    private const float PauseSeconds = 0.7f;
    private const float PatienceSeconds = 2;

    private static readonly IHitSource[] Sources = [new CanvasHits(), new ColliderHits()];
    private static readonly List<RawInput> Waiting = [];
    private static readonly List<PointerPress> Presses = [];
    private static readonly List<PointerHit> TopHits = [];
    private static readonly PointerEvent WheelEvent = new();
    private static Vector2 _pressedAt;
    private static float _sincePress = float.PositiveInfinity;
    private static float _sinceChange;
    private static float _patience;

    private enum RawKind
    {
        Down,
        Move,
        Up,
        Cancel,
        CancelAll,
        Wheel,
    }

    /// <summary>Called by the window: a finger or the left mouse button went down, at a second of the system's clock.</summary>
    public static void Down(int pointer, Vector2 position, double? second = null) =>
        Waiting.Add(new(RawKind.Down, pointer, position, default) { Second = second });

    /// <summary>Called by the window: it moved.</summary>
    public static void Move(int pointer, Vector2 position)
    {
        var input = new RawInput(RawKind.Move, pointer, position, default);
        if (Waiting.Count > 0 && Waiting[^1] is { Kind: RawKind.Move } last && last.Pointer == pointer)
        {
            // A fast mouse reports many steps a frame; only the last one can be seen.
            Waiting[^1] = input;
        }
        else
        {
            Waiting.Add(input);
        }
    }

    /// <summary>Called by the window: it was let go.</summary>
    public static void Up(int pointer, Vector2 position, double? second = null) =>
        Waiting.Add(new(RawKind.Up, pointer, position, default) { Second = second });

    /// <summary>Called by the window: the system took the touch back, as for a gesture of its own.</summary>
    public static void Cancel(int pointer) => Waiting.Add(new(RawKind.Cancel, pointer, default, default));

    /// <summary>The same for everything that is held.</summary>
    public static void CancelAll() => Waiting.Add(new(RawKind.CancelAll, 0, default, default));

    /// <summary>Called by the window: the wheel was turned.</summary>
    public static void Wheel(Vector2 position, Vector2 amount) => Waiting.Add(new(RawKind.Wheel, 0, position, amount));

    /// <summary>
    /// Called when a screen or dialog has come or gone, or a button has given way to its opposite. The second click of a
    /// double click was not meant for what lies there now.
    /// </summary>
    public static void NoteChange() => _sinceChange = 0;

    /// <summary>
    /// Called when something has come up that spends or sends at a single press, where players may still be tapping on. At
    /// the same spot they reach it only after a short pause.
    /// </summary>
    public static void AwaitPause() => (_sinceChange, _patience) = (0, PatienceSeconds);

    /// <summary>Everything under a screen point that catches pointers, topmost first; nothing while no event system runs.</summary>
    public static void HitAll(Vector2 position, List<PointerHit> hits)
    {
        if (!EventSystem.IsAnyRunning)
        {
            return;
        }

        var first = hits.Count;
        foreach (var source in Sources)
        {
            source.HitAll(position, hits);
        }

        // What is drawn later lies on top; within a canvas everything keeps its order.
        for (var i = first + 1; i < hits.Count; i++)
        {
            var hit = hits[i];
            var place = i;
            for (; place > first && hit.Covers(hits[place - 1]); place--)
            {
                hits[place] = hits[place - 1];
            }

            hits[place] = hit;
        }
    }

    /// <summary>The topmost of them. No hit is kept: it would hold its camera and every picture that this last drew.</summary>
    public static PointerHit? HitTop(Vector2 position)
    {
        HitAll(position, TopHits);
        PointerHit? top = TopHits.Count > 0 ? TopHits[0] : null;
        TopHits.Clear();
        return top;
    }

    /// <summary>True for a press that was meant for what lay under the pointer before, as the second one of a double click.</summary>
    internal static bool IsStray(Vector2 position) =>
        Vector2.Distance(position, _pressedAt) < Display.Dpi * DoubleClickInches
        && (_patience > 0
            ? _sinceChange < RecognitionSeconds || _sincePress < PauseSeconds
            : _sinceChange <= _sincePress && _sinceChange < RecognitionSeconds && _sincePress < DoubleClickSeconds);

    internal static void Dispatch()
    {
        if (!EventSystem.IsAnyRunning)
        {
            Forget();
        }

        // A slow frame counts for little: what was pressed meanwhile was aimed at the one before.
        _sincePress += Clock.RealDelta;
        _sinceChange += Clock.RealDelta;
        _patience -= Clock.RealDelta;
        for (var i = 0; i < Waiting.Count; i++)
        {
            Handle(Waiting[i]);
        }

        Waiting.Clear();
    }

    internal static void Forget()
    {
        foreach (var press in Presses)
        {
            press.Forget();
        }
    }

    internal static void Reset()
    {
        Waiting.Clear();
        Presses.Clear();
        TopHits.Clear();
        _pressedAt = default;
        _sincePress = float.PositiveInfinity;
        _sinceChange = 0;
        _patience = 0;
    }

    private static void Handle(in RawInput input)
    {
        switch (input.Kind)
        {
            case RawKind.Down when IsStray(input.Position):
                if (_patience > 0)
                {
                    // The pause begins anew.
                    (_pressedAt, _sincePress) = (input.Position, 0);
                }

                break;
            case RawKind.Down when Controls.TryTouch(input.Pointer, input.Position):
                (_pressedAt, _sincePress, _patience) = (input.Position, 0, 0);
                PressOf(input.Pointer).Begin(input.Position, input.Second);
                break;
            case RawKind.Move when Controls.MoveTouch(input.Pointer, input.Position):
                PressOf(input.Pointer).Move(input.Position);
                break;
            case RawKind.Up when Controls.MoveTouch(input.Pointer, input.Position):
                Controls.EndTouch(input.Pointer);
                PressOf(input.Pointer).End(input.Position, input.Second);
                break;
            case RawKind.Cancel:
                Controls.EndTouch(input.Pointer);
                PressOf(input.Pointer).Forget();
                break;
            case RawKind.CancelAll:
                Controls.Clear();
                break;
            case RawKind.Wheel:
                (WheelEvent.Position, WheelEvent.Scroll) = (input.Position, input.Amount);
                PointerTargets.Send<IScrollHandler>(PointerTargets.Find<IScrollHandler>(WheelEvent.Over), WheelEvent,
                    static (handler, e) => handler.OnScroll(e));
                WheelEvent.Forget();
                break;
        }
    }

    private static PointerPress PressOf(int pointer)
    {
        foreach (var press in Presses)
        {
            if (press.Pointer == pointer)
            {
                return press;
            }
        }

        var added = new PointerPress(pointer);
        Presses.Add(added);
        return added;
    }

    private readonly record struct RawInput(RawKind Kind, int Pointer, Vector2 Position, Vector2 Amount)
    {
        public double? Second { get; init; }
    }
}
