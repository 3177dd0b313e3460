using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>A corner of a graphic's triangles, in the graphic's own space.</summary>
public struct UiVertex
{
    /// <summary>A white corner at the origin.</summary>
    public static readonly UiVertex Plain = new() { Colour = Colour32.White };

    /// <summary>Place relative to the pivot.</summary>
    public Vector3 Position;

    /// <summary>Multiplied with the texture.</summary>
    public Colour32 Colour;

    /// <summary>Place in the texture, 0 to 1, v downward.</summary>
    public Vector2 Uv;
}
