using System.Numerics;
using Quorvel.Engine.Input;

namespace Quorvel.Engine.Ui;

/// <summary>What happens at the ends of the content.</summary>
public enum ScrollMovement
{
    /// <summary>Content moves freely.</summary>
    Unrestricted,

    /// <summary>Content can be pulled past its ends and springs back.</summary>
    Elastic,

    /// <summary>Content stops at its ends.</summary>
    Clamped,
}

/// <summary>Moves content under a window by dragging, with inertia.</summary>
public class ScrollRect : Behaviour, IPotentialDragHandler, IBeginDragHandler, IDragHandler, IEndDragHandler, IScrollHandler
{
    // What moves a list in its first frames belongs to the opening of its screen.
    private const int OpeningFrames = 5;

    // Units a second and units: what is slower or nearer is at rest.
    private const float Still = 4;
    private const float Near = 0.5f;

    // How fast the speed of the content follows the finger, a second.
    private const float Attention = 25;

    [NotCopied] private int _framesRun;
    [NotCopied] private ScrollState _last;
    [NotCopied] private Vector2 _grip;
    [NotCopied] private Vector2 _contentAtGrip;
    [NotCopied] private bool _isDragged;

    /// <summary>What moves.</summary>
    public RectTransform? Content { get; set; }

    /// <summary>The window; the object's own rectangle without it.</summary>
    public RectTransform? Viewport { get; set; }

    /// <summary>Scrolls sideways.</summary>
    public bool Horizontal { get; set; } = true;

    /// <summary>Scrolls up and down.</summary>
    public bool Vertical { get; set; } = true;

    /// <summary>What happens at the ends.</summary>
    public ScrollMovement Movement { get; set; } = ScrollMovement.Elastic;

    /// <summary>Seconds to spring back.</summary>
    public float Elasticity { get; set; } = 0.1f;

    /// <summary>Goes on moving after the release.</summary>
    public bool Inertia { get; set; } = true;

    /// <summary>What is left of the speed after a second.</summary>
    public float DecelerationRate { get; set; } = 0.135f;

    /// <summary>Canvas units a wheel step.</summary>
    public float ScrollSensitivity { get; set; } = 150;

    /// <summary>Bar below the content.</summary>
    public ScrollbarControl? HorizontalBar { get; set; }

    /// <summary>Bar beside the content.</summary>
    public ScrollbarControl? VerticalBar { get; set; }

    /// <summary>How far from the edge of a clipped window its content fades away where there is more of it.</summary>
    public float SoftEnd { get; set; } = 48;

    /// <summary>Called with the new position on each change.</summary>
    public Action<Vector2>? Changed { get; set; }

    /// <summary>
    /// The place in the content, 0 to 1 on each axis; vertical 0 is the bottom. Content that fits the window stands at its
    /// start, left and top.
    /// </summary>
    public Vector2 NormalizedPosition
    {
        get => ScrollState.Of(this).Position;
        set
        {
            var state = ScrollState.Of(this);
            var move = state.MoveTo(value);
            MoveBy(move);
            // A jump ends whatever movement the axis was in.
            Velocity = new(move.X == 0 ? Velocity.X : 0, move.Y == 0 ? Velocity.Y : 0);
        }
    }

    /// <summary>Speed in canvas units a second.</summary>
    [field: NotCopied]
    public Vector2 Velocity { get; set; }

    internal RectTransform Window => Viewport ?? Object.UseRect();

    /// <inheritdoc/>
    public virtual void OnPotentialDrag(PointerEvent pointer) => Velocity = Vector2.Zero;

    /// <inheritdoc/>
    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        if (Content is { } content && ScreenRay.ToLocal(Window, pointer.Position, pointer.PressCamera) is { } point)
        {
            _grip = point;
            _contentAtGrip = content.AnchoredPosition;
            _isDragged = true;
        }
    }

    /// <inheritdoc/>
    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!_isDragged || Content is not { } content
            || ScreenRay.ToLocal(Window, pointer.Position, pointer.PressCamera) is not { } point)
        {
            return;
        }

        var move = _contentAtGrip + point - _grip - content.AnchoredPosition;
        var past = Past(ScrollState.Of(this), move);
        if (Movement == ScrollMovement.Clamped)
        {
            move += past;
        }
        else if (Movement == ScrollMovement.Elastic)
        {
            // The farther the content is pulled past its end, the less it follows.
            var size = Window.Size;
            move += past - new Vector2(Stretch(past.X, size.X), Stretch(past.Y, size.Y));
        }

        MoveBy(move);
    }

    /// <inheritdoc/>
    public virtual void OnEndDrag(PointerEvent pointer)
    {
        // A finger that moves until it lets go still does so in this frame, which in a slow one can be the whole flick.
        if (_isDragged && Clock.RealDelta > 0 && ScrollState.Of(this) is var state && state.Place != _last.Place)
        {
            FollowSpeed(state);
        }

        _isDragged = false;
    }

    /// <inheritdoc/>
    public virtual void OnScroll(PointerEvent pointer)
    {
        var steps = Horizontal && !Vertical && pointer.Scroll.X == 0 ? new(-pointer.Scroll.Y, 0) : pointer.Scroll;
        var move = new Vector2(-steps.X, -steps.Y) * ScrollSensitivity;
        Velocity = Vector2.Zero;
        MoveBy(Movement == ScrollMovement.Unrestricted ? move : move + Past(ScrollState.Of(this), move));
    }

    /// <inheritdoc/>
    protected internal override void OnLateFrame()
    {
        var seconds = Clock.RealDelta;
        if (Content is null || seconds <= 0)
        {
            return;
        }

        var state = ScrollState.Of(this);
        if (_isDragged)
        {
            FollowSpeed(state);
        }
        else
        {
            Glide(state, seconds);
            state = ScrollState.Of(this);
        }

        if (state != _last)
        {
            _last = state;
            ShowBars(state);
            SoftenEnds(state);
            Changed?.Invoke(state.Position);
            if (_framesRun > OpeningFrames)
            {
                Drawing.FrameDrawing.NoteScrolling();
            }
        }

        _framesRun++;
    }

    /// <inheritdoc/>
    protected override void OnEnabled() => _framesRun = 0;

    /// <summary>A bar was moved by the player.</summary>
    internal void ScrollTo(bool vertical, float value)
    {
        var position = NormalizedPosition;
        NormalizedPosition = vertical ? position with { Y = value } : position with { X = value };
    }

    /// <inheritdoc/>
    protected override void OnDisabled()
    {
        _isDragged = false;
        Velocity = Vector2.Zero;
    }

    private void FollowSpeed(in ScrollState state)
    {
        var seconds = Clock.RealDelta;
        var speed = (state.Place - _last.Place) / seconds;
        Velocity = Vector2.Lerp(Velocity, speed, 1 - MathF.Exp(-Attention * seconds));
    }

    private void Glide(in ScrollState state, float seconds)
    {
        var past = Movement == ScrollMovement.Unrestricted ? Vector2.Zero : Past(state, Vector2.Zero);
        if (past == Vector2.Zero && Velocity == Vector2.Zero)
        {
            return;
        }

        var (x, speedX) = GlideAxis(past.X, Velocity.X, seconds);
        var (y, speedY) = GlideAxis(past.Y, Velocity.Y, seconds);
        Velocity = new(speedX, speedY);
        var move = new Vector2(x, y);
        if (Movement == ScrollMovement.Clamped)
        {
            var stop = Past(state, move);
            move += stop;
            Velocity = new(stop.X == 0 ? speedX : 0, stop.Y == 0 ? speedY : 0);
        }

        MoveBy(move);
    }

    /// <summary>The way along one axis in a short time, and the speed at its end.</summary>
    private (float Move, float Speed) GlideAxis(float past, float speed, float seconds)
    {
        if (past != 0)
        {
            // A spring that never swings past its rest.
            var stiffness = 2 / Math.Max(Elasticity, 0.01f);
            var pull = speed - (stiffness * past);
            var decay = MathF.Exp(-stiffness * seconds);
            var rest = (-past + (pull * seconds)) * decay;
            var left = (speed - (stiffness * pull * seconds)) * decay;
            return MathF.Abs(rest) < Near && MathF.Abs(left) < Still * 10 ? (past, 0) : (past + rest, left);
        }

        speed = Inertia ? speed * MathF.Pow(DecelerationRate, seconds) : 0;
        return MathF.Abs(speed) < Still ? (0, 0) : (speed * seconds, speed);
    }

    private void MoveBy(Vector2 move)
    {
        if (Content is { } content)
        {
            content.AnchoredPosition += Free(move);
        }
    }

    private Vector2 Past(in ScrollState state, Vector2 move) => Free(state.Past(move));

    /// <summary>Leaves of a movement what runs along the axes that scroll.</summary>
    private Vector2 Free(Vector2 move) => new(Horizontal ? move.X : 0, Vertical ? move.Y : 0);

    private void ShowBars(in ScrollState state)
    {
        if (HorizontalBar is { } below)
        {
            below.Owner = this;
            below.HandleSize = state.Share.X;
            below.Value = state.Position.X;
        }

        if (VerticalBar is { } beside)
        {
            beside.Owner = this;
            beside.HandleSize = state.Share.Y;
            beside.Value = state.Position.Y;
        }
    }

    private void SoftenEnds(in ScrollState state)
    {
        if (Window.Object.Get<UiClip>() is { } clip)
        {
            var (across, along) = (Horizontal ? SoftEnd : 0, Vertical ? SoftEnd : 0);
            clip.SoftEdges = Vector4.Clamp(state.Beyond, Vector4.Zero, new(across, along, across, along));
        }
    }

    private static float Stretch(float past, float size) =>
        (1 - (1 / ((MathF.Abs(past) * 0.55f / Math.Max(size, 1)) + 1))) * size * MathF.Sign(past);
}
