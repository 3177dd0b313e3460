using System.Numerics;
using Quorvel.Engine.World;

namespace Quorvel.Engine.Input;

/// <summary>What a pointer does, from its press to its release. Handlers get the same object again and again.</summary>
public sealed class PointerEvent
{
    private SceneObject? _over;
    private bool _overKnown;

    /// <summary>Where the pointer is on the screen; at the begin of a drag, where it went down.</summary>
    public Vector2 Position
    {
        get;
        internal set
        {
            field = value;
            _overKnown = false;
        }
    }

    /// <summary>Movement since the last event of this pointer; at the begin of a drag, since the press.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>The camera through which the pressed object is seen; null for overlay canvases.</summary>
    public WorldCamera? PressCamera { get; internal set; }

    /// <summary>The topmost object under the pointer.</summary>
    public SceneObject? Over
    {
        get
        {
            if (!_overKnown)
            {
                _over = PointerDispatcher.HitTop(Position)?.Object;
                _overKnown = true;
            }

            return _over;
        }
    }

    /// <summary>The object that was pressed.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>The object that is being dragged.</summary>
    public SceneObject? Dragged { get; internal set; }

    /// <summary>True between the begin and the end of a drag.</summary>
    public bool IsDragging { get; internal set; }

    /// <summary>True when the press ends although nobody let go: nothing is clicked, dropped or chosen by it.</summary>
    public bool IsCanceled { get; internal set; }

    /// <summary>How long the press lasted, which frames cannot tell when they are slow; null before its end, and where nobody measured it.</summary>
    public double? HeldSeconds { get; internal set; }

    /// <summary>When false a drag begins at the first movement.</summary>
    public bool UseDragThreshold { get; set; } = true;

    /// <summary>Wheel movement, for scroll events.</summary>
    public Vector2 Scroll { get; internal set; }

    /// <summary>Lets go of every object, or the event would keep a closed screen in memory until the next one.</summary>
    internal void Forget()
    {
        (_over, _overKnown) = (null, false);
        Pressed = null;
        Dragged = null;
        PressCamera = null;
    }
}
