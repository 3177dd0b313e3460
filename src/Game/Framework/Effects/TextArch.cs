/*
 * Moves each letter's quad onto a circle through the graphic's origin and turns it to match,
 * without bending the letter itself.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>Bends a line of text onto a circle.</summary>
public sealed class TextArch : MeshEffect
{
    private const int QuadVertices = 6;

    public float radius = 100;

    /// <summary>False makes a hump, true a dip.</summary>
    public bool flip;

    public override void ModifyVertices(List<UiVertex> vertices)
    {
        var all = CollectionsMarshal.AsSpan(vertices);
        for (var start = 0; start + QuadVertices <= all.Length; start += QuadVertices)
        {
            Bend(all.Slice(start, QuadVertices));
        }
    }

    private void Bend(Span<UiVertex> letter)
    {
        // Corners 0 and 3 lie diagonally opposite, so their mean is the letter's middle.
        var middle = (letter[0].Position + letter[3].Position) / 2 * new Vector3(1, 1, 0);
        var fromCentre = middle + new Vector3(0, flip ? -radius : radius, 0);
        var upright = flip ? -MathF.PI / 2 : MathF.PI / 2;
        var turn = Matrix4x4.CreateRotationZ(MathF.Atan2(fromCentre.Y, fromCentre.X) - upright);
        // With radius 100, a middle at (100, 0) turns by -45 degrees and lands near (70.7, -29.3);
        // one at x = 0 stays put.
        var place = middle + Vector3.Transform(new(0, fromCentre.Y, 0), turn) - fromCentre;
        foreach (ref var vertex in letter)
        {
            vertex.Position = place + Vector3.Transform(vertex.Position - middle, turn);
        }
    }
}
