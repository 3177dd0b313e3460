using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>Base of what hides the parts of the objects below its own that lie outside a shape.</summary>
public abstract class UiClip : Behaviour
{
    [NotCopied] private readonly ClipRegion _region = new();
    [NotCopied] private bool _isBox;
    [NotCopied] private Box _clear;
    [NotCopied] private Vector4 _softEdges;

    /// <summary>The clip around this one in the same canvas.</summary>
    [field: NotCopied]
    internal UiClip? Outer { get; set; }

    /// <summary>The part of the canvas's plane outside of which nothing shows.</summary>
    [field: NotCopied]
    internal Box Area { get; private set; }

    /// <summary>How far behind the left, lower, right and upper edge what is cut off fades away, in local units.</summary>
    internal Vector4 SoftEdges
    {
        get => _softEdges;
        set => ChangeCounter.Set(ref _softEdges, value);
    }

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
        var before = (_region.WorldToUnit, _region.Outer, _region.Shape, _region.ShapeUv, _region.SoftEdges, Area);
        Area = Outer is null ? area : area.Intersect(Outer.Area);
        _isBox = shape is null && plane.IsUpright(toWorld) && area != Box.Everywhere;
        SoftenEdges(window.Size, area);
        (_region.Shape, _region.ShapeUv) = (shape?.Picture, shape?.Uv ?? new(0, 0, 1, 1));
        // Upright rectangles inside each other are one smaller rectangle.
        _region.Outer = _isBox ? Outer?.Around(Area) : Outer?._region;
        _region.WorldToUnit = _isBox
            ? plane.FromWorld * ToUnit(Area.Min, Area.Max)
            : Matrix4x4.Invert(toWorld, out var toLocal) ? toLocal * ToUnit(window.Min, window.Max) : default;
        return before != (_region.WorldToUnit, _region.Outer, _region.Shape, _region.ShapeUv, _region.SoftEdges, Area);
    }

    /// <summary>True when nothing in an area of the plane shows.</summary>
    internal bool Hides(in Box bounds) => !Area.Overlaps(bounds);

    /// <summary>What still has to be cut off from something that lies in an area of the plane; null for nothing.</summary>
    internal ClipRegion? Around(in Box bounds) => _isBox && _clear.Holds(bounds) ? _region.Outer : _region;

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

    /// <summary>An edge that an outer clip cuts off is as soft where it is cut.</summary>
    private void SoftenEdges(Vector2 size, in Box whole)
    {
        _clear = Area;
        _region.SoftEdges = default;
        if (_softEdges == default || size.X <= 0 || size.Y <= 0)
        {
            return;
        }

        var parts = _softEdges / new Vector4(size, size.X, size.Y);
        if (_isBox)
        {
            var (scale, left) = (whole.Max - whole.Min, Vector2.Max(Area.Max - Area.Min, new(1e-6f)));
            var edges = parts * new Vector4(scale, scale.X, scale.Y);
            _clear = new(Area.Min + new Vector2(edges.X, edges.Y), Area.Max - new Vector2(edges.Z, edges.W));
            parts = edges / new Vector4(left, left.X, left.Y);
        }

        _region.SoftEdges = parts;
    }

    private static Matrix4x4 ToUnit(Vector2 min, Vector2 max)
    {
        var size = Vector2.Max(max - min, new(1e-6f));
        return Matrix4x4.CreateTranslation(-min.X, -min.Y, 0) * Matrix4x4.CreateScale(1 / size.X, 1 / size.Y, 1);
    }
}
