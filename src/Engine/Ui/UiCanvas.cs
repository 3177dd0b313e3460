using Quorvel.Engine.World;

namespace Quorvel.Engine.Ui;

/// <summary>How a canvas gets to the screen.</summary>
public enum CanvasMode
{
    /// <summary>Drawn last, over everything; its world points are screen points.</summary>
    Overlay,

    /// <summary>Fills the view of a camera at a distance from it.</summary>
    Camera,

    /// <summary>Lies in the world like any object.</summary>
    World,
}

/// <summary>Draws the graphics below it, later siblings on top.</summary>
public sealed class UiCanvas : Behaviour
{
    /// <summary>How the canvas gets to the screen.</summary>
    public CanvasMode Mode { get; set; }

    /// <summary>The camera that shows the canvas; null for overlays.</summary>
    public WorldCamera? Camera { get; set; }

    /// <summary>Distance from the camera in camera mode, in units.</summary>
    public float PlaneDistance { get; set; } = 10;

    /// <summary>Canvases are drawn in this order.</summary>
    public int Order { get; set; }

    /// <summary>Screen pixels in one canvas unit; a scaler sets it.</summary>
    public float ScaleFactor { get; set; } = 1;

    /// <summary>The canvas at the top of nested ones.</summary>
    public UiCanvas RootCanvas => throw new NotImplementedException();
}
