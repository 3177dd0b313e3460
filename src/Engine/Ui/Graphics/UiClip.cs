using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>Base of what hides the parts of the objects below its own that lie outside a shape.</summary>
public abstract class UiClip : Behaviour
{
    [NotCopied] private readonly ClipRegion _region = new();
    [NotCopied] private bool _isBox;

    /// <summary>The clip around this one in the same canvas.</summary>
    [field: NotCopied]
    internal UiClip? Outer { get; set; }

    /// <summary>The part of the canvas's plane outside of which nothing shows.</summary>
    [field: NotCopied]
    internal Box Area { get; private set; }

    /// <summary>The picture whose alpha is the shape, with its place in the texture; null for the whole rectangle.</summary>
    private protected virtual (Texture Picture, Vector4 Uv)? Shape => null;

    /// <summary>The rectangle in local coordinates.</summary>
    private protected virtual Rectangle Window => Object.UseRect().Rect;

    /// <summary>Brings the region up to date, outer clips first; true when it changed.</summary>
    internal bool Settle(in CanvasPlane plane)
    {
        var window = Window;
        var toWorld = Transform.LocalToWorld;
        var shape = Shape;
        var area = plane.Cover(new(window.Min, window.Max), toWorld);
        var before = (_region.WorldToUnit, _region.Outer, _region.Shape, _region.ShapeUv, Area);
        Area = Outer is null ? area : area.Intersect(Outer.Area);
        _isBox = shape is null && plane.IsUpright(toWorld) && area != Box.Everywhere;
        (_region.Shape, _region.ShapeUv) = (shape?.Picture, shape?.Uv ?? new(0, 0, 1, 1));
        // Upright rectangles inside each other are one smaller rectangle.
        _region.Outer = _isBox ? Outer?.Around(Area) : Outer?._region;
        _region.WorldToUnit = _isBox
            ? plane.FromWorld * ToUnit(Area.Min, Area.Max)
            : Matrix4x4.Invert(toWorld, out var toLocal) ? toLocal * ToUnit(window.Min, window.Max) : default;
        return before != (_region.WorldToUnit, _region.Outer, _region.Shape, _region.ShapeUv, Area);
    }

    /// <summary>True when nothing in an area of the plane shows.</summary>
    internal bool Hides(in Box bounds) => !Area.Overlaps(bounds);

    /// <summary>What still has to be cut off from something that lies in an area of the plane; null for nothing.</summary>
    internal ClipRegion? Around(in Box bounds) => _isBox && Area.Holds(bounds) ? _region.Outer : _region;

    /// <summary>True when a point of the world shows.</summary>
    internal bool Shows(Vector3 world)
    {
        for (var region = _region; region is not null; region = region.Outer)
        {
            if (!region.Contains(world))
            {
                return false;
            }
        }

        return true;
    }

    /// <inheritdoc/>
    protected override void OnEnabled() => UiCanvases.NoteOrder(Transform);

    /// <inheritdoc/>
    protected override void OnDisabled() => UiCanvases.NoteOrder(Transform);

    private static Matrix4x4 ToUnit(Vector2 min, Vector2 max)
    {
        var size = Vector2.Max(max - min, new(1e-6f));
        return Matrix4x4.CreateTranslation(-min.X, -min.Y, 0) * Matrix4x4.CreateScale(1 / size.X, 1 / size.Y, 1);
    }
}
