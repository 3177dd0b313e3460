using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;

namespace Quorvel.Desktop.Rendering;

/// <summary>
/// The last command of a frame that fills the whole screen with a plain, opaque colour. What is drawn before it cannot be seen,
/// and costs a software driver as much as what can.
/// </summary>
internal readonly record struct Curtain(int Pass, int Command)
{
    private const int Corners = 6;

    // A tenth of a pixel on a large screen.
    private const float Slack = 1e-4f;

    /// <summary>Finds the curtain of a frame; without one, it lies before the first command and hides nothing.</summary>
    public static Curtain Of(IReadOnlyList<DrawPass> passes)
    {
        for (var i = passes.Count - 1; i >= 0; i--)
        {
            var pass = passes[i];
            if (pass.Target is not null || pass.Viewport != new Rectangle(0, 0, 1, 1))
            {
                continue;
            }

            for (var k = pass.Commands.Length - 1; k >= 0; k--)
            {
                if (FillsScreen(pass, pass.Commands[k]))
                {
                    return new(i, k);
                }
            }
        }

        return default;
    }

    /// <summary>Whether a command can be left out. Solids cannot while their depth may still hide what is drawn later.</summary>
    public bool Hides(IReadOnlyList<DrawPass> passes, int pass, int command) =>
        (pass < Pass || (pass == Pass && command < Command)) && passes[pass].Target is null
        && (!passes[pass].Commands[command].IsSolid || (pass < Pass && passes[Pass].Clear != ClearMode.Nothing));

    private static bool FillsScreen(DrawPass pass, in DrawCommand command)
    {
        if (command is not { Blend: Blend.Normal, Clip: null, DepthTest: false, OneSided: false } || command.Texture != Texture.White)
        {
            return false;
        }

        for (var quads = pass.Vertices.Slice(command.First, command.Count); quads.Length >= Corners; quads = quads[Corners..])
        {
            if (FillsScreen(quads[..Corners], pass.ViewProjection))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Two opaque triangles that share a diagonal of the screen, with a corner at or beyond each of its own.</summary>
    private static bool FillsScreen(ReadOnlySpan<Vertex> quad, in Matrix4x4 viewProjection)
    {
        Span<int> corners = stackalloc int[Corners];
        for (var i = 0; i < Corners; i++)
        {
            if (quad[i].Colour.A < byte.MaxValue)
            {
                return false;
            }

            var point = Vector4.Transform(quad[i].Position, viewProjection);
            if (point.W <= 0 || Math.Abs(point.Z) >= point.W || Math.Min(Math.Abs(point.X), Math.Abs(point.Y)) < point.W * (1 - Slack))
            {
                return false;
            }

            corners[i] = (point.X > 0 ? 1 : 0) | (point.Y > 0 ? 2 : 0);
        }

        return quad[2].Position == quad[3].Position && quad[5].Position == quad[0].Position
            && (corners[0] ^ corners[2]) == 3 && (corners[1] ^ corners[4]) == 3 && (corners[0] ^ corners[1]) is 1 or 2;
    }
}
