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
    public float ScrollSensitivity { get; set; } = 60;

    /// <summary>Bar below the content.</summary>
    public ScrollbarControl? HorizontalBar { get; set; }

    /// <summary>Bar beside the content.</summary>
    public ScrollbarControl? VerticalBar { get; set; }

    /// <summary>Called with the new position on each change.</summary>
    public Action<Vector2>? Changed { get; set; }

    /// <summary>The place in the content, 0 to 1 on each axis; vertical 0 is the bottom.</summary>
    public Vector2 NormalizedPosition { get; set; }

    /// <summary>Speed in canvas units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <inheritdoc/>
    public virtual void OnPotentialDrag(PointerEvent pointer) => throw new NotImplementedException();

    /// <inheritdoc/>
    public virtual void OnBeginDrag(PointerEvent pointer) => throw new NotImplementedException();

    /// <inheritdoc/>
    public virtual void OnDrag(PointerEvent pointer) => throw new NotImplementedException();

    /// <inheritdoc/>
    public virtual void OnEndDrag(PointerEvent pointer) => throw new NotImplementedException();

    /// <inheritdoc/>
    public virtual void OnScroll(PointerEvent pointer) => throw new NotImplementedException();
}
