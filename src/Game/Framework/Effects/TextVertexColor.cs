/*
 * Recolours the vertices in place, relying on six per letter in a fixed corner order; the running
 * index modulo six finds each one's corner.
 */
using System.Runtime.InteropServices;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>Gives each letter a colour for every corner.</summary>
public sealed class TextVertexColor : MeshEffect
{
    public Colour topLeft = Colour.White;
    public Colour topRight = Colour.White;
    public Colour bottomLeft = Colour.White;
    public Colour bottomRight = Colour.White;

    /// <summary>Keeps the fading of the letters.</summary>
    public bool useGraphicAlpha = true;

    public override void ModifyVertices(List<UiVertex> vertices)
    {
        // Two triangles share the top left and bottom right corners, hence their repetition.
        ReadOnlySpan<Colour32> corners =
            [new(topLeft), new(topRight), new(bottomRight), new(bottomRight), new(bottomLeft), new(topLeft)];
        var index = 0;
        foreach (ref var vertex in CollectionsMarshal.AsSpan(vertices))
        {
            var corner = corners[index++ % corners.Length];
            // Alphas multiply as fractions of 255: 128 with 128 gives 64.
            vertex.Colour = useGraphicAlpha ? corner with { A = (byte)(vertex.Colour.A * corner.A / 255) } : corner;
        }
    }
}
