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

    /// <summary>How far the picture takes to appear behind the left, lower, right and upper edge, in parts of the region; 0 is a sharp edge.</summary>
    public Vector4 SoftEdges { get; set; }

    /// <summary>The region around this one.</summary>
    public ClipRegion? Outer { get; set; }

    /// <summary>True when a point of the world lies in the region, whatever the outer ones say.</summary>
    public bool Contains(Vector3 world)
    {
        var point = Vector3.Transform(world, WorldToUnit);
        if (point.X < 0 || point.Y < 0 || point.X > 1 || point.Y > 1)
        {
            return false;
        }

        return Shape is null || AlphaAt(Shape, point.X, 1 - point.Y) > 127;
    }

    private byte AlphaAt(Texture shape, float right, float down)
    {
        var x = (int)(float.Lerp(ShapeUv.X, ShapeUv.Z, right) * shape.Width);
        var y = (int)(float.Lerp(ShapeUv.Y, ShapeUv.W, down) * shape.Height);
        return shape.AlphaAt(x, y);
    }
}
