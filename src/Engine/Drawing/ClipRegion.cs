using System.Numerics;

namespace Quorvel.Engine.Drawing;

/// <summary>
/// Where drawing shows: a rectangle anywhere in the world, or the shape of a picture laid over it. Regions nest; a pixel
/// shows when it lies in all of them.
/// </summary>
public sealed class ClipRegion
{
    /// <summary>Turns world points into the region's own square from (0, 0) lower left to (1, 1).</summary>
    public Matrix4x4 WorldToUnit { get; set; } = Matrix4x4.Identity;

    /// <summary>The picture whose alpha is the shape; null for the whole rectangle.</summary>
    public Texture? Shape { get; set; }

    /// <summary>The picture's place in its texture: left, top, right, bottom, 0 to 1.</summary>
    public Vector4 ShapeUv { get; set; } = new(0, 0, 1, 1);

    /// <summary>The region around this one.</summary>
    public ClipRegion? Outer { get; set; }
}
