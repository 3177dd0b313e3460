using System.Numerics;
using System.Runtime.InteropServices;

namespace Quorvel.Engine.Drawing;

/// <summary>What a pass clears before it draws.</summary>
public enum ClearMode
{
    /// <summary>Colour and depth.</summary>
    Colour = 2,

    /// <summary>Depth only.</summary>
    Depth = 3,

    /// <summary>Nothing.</summary>
    Nothing = 4,
}

/// <summary>Everything that one camera, or one overlay canvas, draws in a frame.</summary>
public sealed class DrawPass
{
    private readonly List<Vertex> _vertices = [];
    private readonly List<DrawCommand> _commands = [];

    /// <summary>Where it draws; null for the screen.</summary>
    public RenderTarget? Target { get; set; }

    /// <summary>World to clip space (row vectors; x, y and z from -1 to 1 after division, z growing away).</summary>
    public Matrix4x4 ViewProjection { get; set; } = Matrix4x4.Identity;

    /// <summary>The part of the target that is drawn, 0 to 1 from the lower left.</summary>
    public Rectangle Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>What is cleared first.</summary>
    public ClearMode Clear { get; set; } = ClearMode.Nothing;

    /// <summary>The colour to clear with.</summary>
    public Colour Background { get; set; } = Colour.Black;

    /// <summary>Counts up with every change of vertices and commands: while it stands still, so may a copy of them.</summary>
    public int Version { get; private set; }

    /// <summary>All vertices of the pass.</summary>
    public ReadOnlySpan<Vertex> Vertices => CollectionsMarshal.AsSpan(_vertices);

    /// <summary>What to draw, in order.</summary>
    public ReadOnlySpan<DrawCommand> Commands => CollectionsMarshal.AsSpan(_commands);

    /// <summary>Empties the pass for another frame, keeping its memory.</summary>
    public void Begin()
    {
        _vertices.Clear();
        _commands.Clear();
        Version++;
    }

    /// <summary>Adds triangles; they join the last command when they are drawn alike.</summary>
    public void Add(ReadOnlySpan<Vertex> triangles, in DrawCommand look) => triangles.CopyTo(Add(triangles.Length, look));

    /// <summary>Adds room for triangles that the caller writes at once.</summary>
    internal Span<Vertex> Add(int count, in DrawCommand look)
    {
        if (count == 0)
        {
            return [];
        }

        var first = _vertices.Count;
        CollectionsMarshal.SetCount(_vertices, first + count);
        if (_commands.Count > 0 && CollectionsMarshal.AsSpan(_commands)[^1].LooksLike(look))
        {
            CollectionsMarshal.AsSpan(_commands)[^1].Count += count;
        }
        else
        {
            _commands.Add(look with { First = first, Count = count });
        }

        return CollectionsMarshal.AsSpan(_vertices)[first..];
    }

    /// <summary>Gives a run of triangles another length; the caller writes all of them at once.</summary>
    internal Span<Vertex> Resize(int first, int count, int newCount)
    {
        Version++;
        if (count == newCount)
        {
            return CollectionsMarshal.AsSpan(_vertices).Slice(first, count);
        }

        var (tail, length) = (first + count, _vertices.Count - first - count);
        if (newCount > count)
        {
            CollectionsMarshal.SetCount(_vertices, _vertices.Count + newCount - count);
        }

        var vertices = CollectionsMarshal.AsSpan(_vertices);
        vertices.Slice(tail, length).CopyTo(vertices[(first + newCount)..]);
        CollectionsMarshal.SetCount(_vertices, first + newCount + length);
        foreach (ref var command in CollectionsMarshal.AsSpan(_commands))
        {
            if (command.First > first)
            {
                command.First += newCount - count;
            }
            else if (command.First + command.Count > first)
            {
                command.Count += newCount - count;
            }
        }

        return CollectionsMarshal.AsSpan(_vertices).Slice(first, newCount);
    }
}
