using System.Runtime.InteropServices;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>Draws shifted copies of a graphic below it, in rings around it.</summary>
public abstract class OutlineEffect : MeshEffect
{
    /// <summary>Fades the copies with the graphic.</summary>
    public bool useGraphicAlpha = true;

    /// <summary>Adds a ring of copies between those that are there and the graphic itself, whose triangles come last.</summary>
    protected void AddRing(List<UiVertex> vertices, int graphicVertices, Colour colour, float radius, int division)
    {
        for (var i = 0; i < division; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / division);
            ApplyShadow(vertices, vertices.Count - graphicVertices, radius * cos, radius * sin, new(colour));
        }
    }

    /// <summary>Turns the graphic into a shifted copy and adds the graphic again on top.</summary>
    private void ApplyShadow(List<UiVertex> vertices, int start, float x, float y, Colour32 colour)
    {
        var end = vertices.Count;
        CollectionsMarshal.SetCount(vertices, end + end - start);
        var all = CollectionsMarshal.AsSpan(vertices);
        all[start..end].CopyTo(all[end..]);
        foreach (ref var vertex in all[start..end])
        {
            vertex.Position += new System.Numerics.Vector3(x, y, 0);
            vertex.Colour = useGraphicAlpha ? colour with { A = (byte)(colour.A * vertex.Colour.A / 255) } : colour;
        }
    }
}
