using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.World;

/// <summary>Shows a part of the world on the screen or in a texture.</summary>
public sealed class WorldCamera : Behaviour
{
    private readonly CameraDrawing _drawing;

    public WorldCamera() => _drawing = new(this);

    /// <summary>The running camera that is marked as the main one, else the first that draws to the screen; null when there is none.</summary>
    public static WorldCamera? Main => WorldCameras.FindMain();

    /// <summary>Wins over other cameras where the game asks for the main one.</summary>
    public bool IsMain { get; set; }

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

    /// <summary>Draws over the overlay canvases too, for effects that lie over everything.</summary>
    public bool OverCanvases { get; set; }

    /// <summary>The layers it sees.</summary>
    public int CullingMask { get; set; } = Layers.All;

    /// <summary>The layers it sees, by name.</summary>
    public string[] Sees
    {
        get => Layers.NamesIn(CullingMask);
        set => CullingMask = Layers.Mask(value);
    }

    /// <summary>What it clears first.</summary>
    public ClearMode Clear { get; set; } = ClearMode.Colour;

    /// <summary>The colour to clear with.</summary>
    public Colour Background { get; set; } = Colour.Black;

    /// <summary>The part of the target that it draws to, 0 to 1 from the lower left.</summary>
    public Rectangle Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>Where it draws; null for the screen.</summary>
    public RenderTarget? Target { get; set; }

    internal CameraView View => new(this);

    /// <summary>World point to screen point; z is the distance along the view.</summary>
    public Vector3 ToScreenPoint(Vector3 world) => View.ToScreenPoint(world);

    /// <summary>Screen point, with z the distance along the view, to world point.</summary>
    public Vector3 ToWorldPoint(Vector3 screen) => View.ToWorldPoint(screen);

    /// <summary>The ray from the camera through a screen point.</summary>
    public Ray ToRay(Vector2 screen) => View.ToRay(screen);

    /// <summary>Draws what it sees at this moment once into its target, running or not.</summary>
    public void RenderNow()
    {
        Ui.UiCanvases.ForceUpdate();
        FrameDrawing.AddOnce(_drawing.Draw(new()));
    }

    internal DrawPass Draw() => _drawing.Draw();

    /// <inheritdoc/>
    protected override void OnEnabled() => WorldCameras.Add(this);

    /// <inheritdoc/>
    protected override void OnDisabled() => WorldCameras.Remove(this);
}
