using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>A graphic in the order of its canvas, with what is known of its last drawing.</summary>
internal struct CanvasItem
{
    public Graphic Graphic;
    public CanvasGroup? Group;
    public UiClip? Clip;

    /// <summary>True for the picture of a mask that only gives its shape.</summary>
    public bool IsHidden;

    /// <summary>True for what hangs on an object of the world, which solids in front of it hide.</summary>
    public bool IsInWorld;

    /// <summary>False when nothing of it can be seen.</summary>
    public bool IsShown;

    /// <summary>The state of the transform that was drawn.</summary>
    public int Place;

    /// <summary>Multiplied with the colours of the triangles.</summary>
    public Colour32 Tint;

    /// <summary>The part of the canvas's plane that is kept for the graphic.</summary>
    public Box Bounds;

    /// <summary>How the triangles are drawn, and where they lie in the canvas's pass.</summary>
    public DrawCommand Drawn;

    /// <summary>The next item that is drawn in one go with this one; -1 for none.</summary>
    public int Next;
}
