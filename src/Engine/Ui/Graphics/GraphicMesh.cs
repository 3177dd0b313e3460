using System.Numerics;
using System.Runtime.InteropServices;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>The triangles of one graphic in its own space, kept until something of it changes.</summary>
internal sealed class GraphicMesh
{
    private static readonly List<UiVertex> Scratch = [];

    private Vertex[] _vertices = [];
    private int _count;
    private Vector2 _size;
    private Vector2 _pivot;

    /// <summary>True when the triangles no longer fit the graphic.</summary>
    public bool IsStale { get; set; } = true;

    /// <summary>Corner after corner, three a triangle.</summary>
    public ReadOnlySpan<Vertex> Vertices => _vertices.AsSpan(0, _count);

    /// <summary>The smallest rectangle around the triangles; everywhere when they leave the graphic's plane.</summary>
    public Box Bounds { get; private set; }

    /// <summary>Notes another size of the rectangle, which needs other triangles.</summary>
    public void NoteRect(RectTransform rect)
    {
        IsStale |= rect.Size != _size || rect.Pivot != _pivot;
    }

    /// <summary>Makes the triangles anew.</summary>
    public void Build(Graphic graphic)
    {
        IsStale = false;
        (_size, _pivot) = (graphic.Rect.Size, graphic.Rect.Pivot);
        Scratch.Clear();
        Guarded.Run(graphic, static g => g.MakeVertices(Scratch));
        Keep(CollectionsMarshal.AsSpan(Scratch));
    }

    private void Keep(ReadOnlySpan<UiVertex> vertices)
    {
        _count = vertices.Length;
        if (_vertices.Length < _count)
        {
            _vertices = new Vertex[_count];
        }

        var (min, max) = (new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));
        for (var i = 0; i < vertices.Length; i++)
        {
            ref readonly var vertex = ref vertices[i];
            _vertices[i] = new(vertex.Position, vertex.Uv, vertex.Colour);
            (min, max) = (Vector3.Min(min, vertex.Position), Vector3.Max(max, vertex.Position));
        }

        Bounds = min.Z == 0 && max.Z == 0 ? new(new(min.X, min.Y), new(max.X, max.Y)) : _count == 0 ? Box.Empty : Box.Everywhere;
    }
}
