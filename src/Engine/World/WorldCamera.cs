using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.World;

/// <summary>Shows a part of the world on the screen or in a texture.</summary>
public sealed class WorldCamera : Behaviour
{
    /// <summary>The first running camera that draws to the screen; null when there is none.</summary>
    public static WorldCamera? Main => throw new NotImplementedException();

    /// <summary>Parallel lines stay parallel.</summary>
    public bool Orthographic { get; set; }

    /// <summary>Vertical field of view in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>Half the height that an orthographic camera sees, in units.</summary>
    public float OrthographicSize { get; set; } = 5;

    /// <summary>Nearest distance that is drawn.</summary>
    public float Near { get; set; } = 0.3f;

    /// <summary>Farthest distance that is drawn.</summary>
    public float Far { get; set; } = 1000;

    /// <summary>Cameras draw in this order.</summary>
    public float Order { get; set; }

    /// <summary>The layers it sees.</summary>
    public int CullingMask { get; set; } = Layers.All;

    /// <summary>What it clears first.</summary>
    public ClearMode Clear { get; set; } = ClearMode.Colour;

    /// <summary>The colour to clear with.</summary>
    public Colour Background { get; set; } = Colour.Black;

    /// <summary>The part of the target that it draws to, 0 to 1 from the lower left.</summary>
    public Rectangle Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>Where it draws; null for the screen.</summary>
    public RenderTarget? Target { get; set; }

    /// <summary>World point to screen point; z is the distance along the view.</summary>
    public Vector3 ToScreenPoint(Vector3 world) => throw new NotImplementedException();

    /// <summary>Screen point, with z the distance along the view, to world point.</summary>
    public Vector3 ToWorldPoint(Vector3 screen) => throw new NotImplementedException();

    /// <summary>The ray from the camera through a screen point.</summary>
    public Ray ToRay(Vector2 screen) => throw new NotImplementedException();

    /// <summary>Draws one frame now, into its target.</summary>
    public void RenderNow() => throw new NotImplementedException();
}
