using System.Numerics;

namespace Quorvel.Engine;

/// <summary>A transform with a rectangle that is anchored to the parent's rectangle.</summary>
public sealed class RectTransform : Transform
{
    private Vector2 _anchorMin = new(0.5f);
    private Vector2 _anchorMax = new(0.5f);
    private Vector2 _pivot = new(0.5f);
    private Vector2 _anchoredPosition;
    private Vector2 _sizeDelta = new(100);
    private Vector2 _size;
    private Vector2 _place;
    private bool _layoutStale = true;

    /// <summary>Where the lower left corner is tied, in parts of the parent's rectangle.</summary>
    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Set(ref _anchorMin, value);
    }

    /// <summary>Where the upper right corner is tied, in parts of the parent's rectangle.</summary>
    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Set(ref _anchorMax, value);
    }

    /// <summary>The point of the rectangle that the object turns about, in parts of its size.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Set(ref _pivot, value);
    }

    /// <summary>The pivot's place relative to the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set => Set(ref _anchoredPosition, value);
    }

    /// <summary>How much larger the rectangle is than the distance of its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set => Set(ref _sizeDelta, value);
    }

    /// <summary>The rectangle's size.</summary>
    public Vector2 Size
    {
        get
        {
            SettleLayout();
            return _size;
        }
    }

    /// <summary>The rectangle in local coordinates, whose origin is the pivot.</summary>
    public Rectangle Rect
    {
        get
        {
            var size = Size;
            return new(-_pivot.X * size.X, -_pivot.Y * size.Y, size.X, size.Y);
        }
    }

    /// <inheritdoc/>
    public override Vector3 LocalPosition
    {
        get
        {
            SettleLayout();
            return new(_place, base.LocalPosition.Z);
        }

        set
        {
            var place = LocalPosition;
            AnchoredPosition += new Vector2(value.X - place.X, value.Y - place.Y);
            base.LocalPosition = base.LocalPosition with { Z = value.Z };
        }
    }

    /// <summary>Makes the rectangle cover the parent's.</summary>
    public void Stretch()
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        AnchoredPosition = Vector2.Zero;
        SizeDelta = Vector2.Zero;
    }

    /// <summary>Writes the corners in local coordinates: lower left, upper left, upper right, lower right.</summary>
    public void GetLocalCorners(Span<Vector3> corners)
    {
        var rect = Rect;
        corners[0] = new(rect.Min, 0);
        corners[1] = new(rect.X, rect.Max.Y, 0);
        corners[2] = new(rect.Max, 0);
        corners[3] = new(rect.Max.X, rect.Y, 0);
    }

    /// <summary>Writes the corners in the world: lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        GetLocalCorners(corners);
        for (var i = 0; i < 4; i++)
        {
            corners[i] = ToWorldPoint(corners[i]);
        }
    }

    internal override void CopyPlace(Transform other)
    {
        base.CopyPlace(other);
        if (other is RectTransform rect)
        {
            _anchorMin = rect._anchorMin;
            _anchorMax = rect._anchorMax;
            _pivot = rect._pivot;
            _anchoredPosition = rect._anchoredPosition;
            _sizeDelta = rect._sizeDelta;
        }
        else
        {
            _anchoredPosition = new(other.LocalPosition.X, other.LocalPosition.Y);
        }

        MarkLayout();
    }

    /// <inheritdoc/>
    protected override void OnPlaced() => MarkLayout();

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field != value)
        {
            field = value;
            MarkLayout();
        }
    }

    private void MarkLayout()
    {
        MarkChanged();
        if (_layoutStale)
        {
            return;
        }

        _layoutStale = true;
        for (var i = 0; i < Children.Count; i++)
        {
            (Children[i] as RectTransform)?.MarkLayout();
        }
    }

    private void SettleLayout()
    {
        if (!_layoutStale)
        {
            return;
        }

        var parent = Parent as RectTransform;
        var parentSize = parent?.Size ?? Vector2.Zero;
        var parentPivot = parent?._pivot ?? Vector2.Zero;
        _size = (parentSize * (_anchorMax - _anchorMin)) + _sizeDelta;
        var anchor = _anchorMin + ((_anchorMax - _anchorMin) * _pivot);
        _place = (parentSize * (anchor - parentPivot)) + _anchoredPosition;
        _layoutStale = false;
    }
}
