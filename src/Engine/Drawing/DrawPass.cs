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

/// <summary>Everything that one camera, or the overlay, draws in a frame.</summary>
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

    /// <summary>All vertices of the pass.</summary>
    public ReadOnlySpan<Vertex> Vertices => CollectionsMarshal.AsSpan(_vertices);

    /// <summary>What to draw, in order.</summary>
    public ReadOnlySpan<DrawCommand> Commands => CollectionsMarshal.AsSpan(_commands);

    /// <summary>Empties the pass for another frame, keeping its memory.</summary>
    public void Begin()
    {
        _vertices.Clear();
        _commands.Clear();
    }

    /// <summary>Adds triangles; they join the last command when they are drawn alike.</summary>
    public void Add(ReadOnlySpan<Vertex> triangles, in DrawCommand look)
    {
        if (triangles.IsEmpty)
        {
            return;
        }

        var first = _vertices.Count;
        CollectionsMarshal.SetCount(_vertices, first + triangles.Length);
        triangles.CopyTo(CollectionsMarshal.AsSpan(_vertices)[first..]);
        if (_commands.Count > 0)
        {
            ref var last = ref CollectionsMarshal.AsSpan(_commands)[^1];
            if (last.Texture == look.Texture && last.Blend == look.Blend && last.Grey == look.Grey
                && last.DepthTest == look.DepthTest && last.Clip == look.Clip)
            {
                last.Count += triangles.Length;
                return;
            }
        }

        _commands.Add(look with { First = first, Count = triangles.Length });
    }
}
