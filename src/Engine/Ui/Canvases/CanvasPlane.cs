using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>The plane in which a canvas compares what covers what: the screen for overlays, its own rectangle otherwise.</summary>
internal readonly struct CanvasPlane(UiCanvas canvas)
{
    private const float FlatTilt = 1e-4f;

    private readonly bool _isScreen = canvas.IsOverlay;

    /// <summary>World points to points of the plane.</summary>
    public Matrix4x4 FromWorld { get; } =
        !canvas.IsOverlay && Matrix4x4.Invert(canvas.Transform.LocalToWorld, out var inverse)
            ? inverse : Matrix4x4.Identity;

    /// <summary>The part of the plane that a flat rectangle covers; everywhere when it leaves the plane.</summary>
    public Box Cover(in Box local, in Matrix4x4 toWorld)
    {
        if (local == Box.Everywhere)
        {
            return local;
        }

        var m = _isScreen ? toWorld : toWorld * FromWorld;
        var (middle, half) = ((local.Min + local.Max) / 2, (local.Max - local.Min) / 2);
        // An overlay is seen straight on, so depth moves nothing there.
        if (!_isScreen && (MathF.Abs(m.M13) + MathF.Abs(m.M23) + (MathF.Abs(m.M43) / (half.X + half.Y + 1)) > FlatTilt))
        {
            return Box.Everywhere;
        }

        var centre = new Vector2((middle.X * m.M11) + (middle.Y * m.M21) + m.M41, (middle.X * m.M12) + (middle.Y * m.M22) + m.M42);
        var reach = new Vector2((half.X * MathF.Abs(m.M11)) + (half.Y * MathF.Abs(m.M21)),
            (half.X * MathF.Abs(m.M12)) + (half.Y * MathF.Abs(m.M22)));
        return new(centre - reach, centre + reach);
    }

    /// <summary>True when a rectangle's edges run along the axes of the plane.</summary>
    public bool IsUpright(in Matrix4x4 toWorld)
    {
        var m = _isScreen ? toWorld : toWorld * FromWorld;
        var small = FlatTilt * (MathF.Abs(m.M11) + MathF.Abs(m.M22));
        return MathF.Abs(m.M12) <= small && MathF.Abs(m.M21) <= small
            && (_isScreen || MathF.Abs(m.M13) + MathF.Abs(m.M23) <= small);
    }
}
