using System.Numerics;
using Quorvel.Engine.Assets;
using Quorvel.Engine.Drawing;

namespace Quorvel.Desktop.Rendering;

/// <summary>Works out how small a picture may be without looking less sharp where it is drawn.</summary>
internal static class DrawnSize
{
    public const int MostHalvings = PackageFormat.MostHalvings;

    // Exactly half the size must not miss its copy by a rounding error.
    private const float Tolerance = 1.05f;

    /// <summary>How often the sides of a texture can be halved for triangles that are drawn into so many pixels.</summary>
    public static int Halvings(ReadOnlySpan<Vertex> triangles, Texture texture, in Matrix4x4 viewProjection, Vector2 viewport)
    {
        var (halvings, texels) = (MostHalvings, new Vector2(texture.Width, texture.Height));
        for (var i = 0; i < triangles.Length && halvings > 0; i += 3)
        {
            var density = TexelsPerPixel(triangles.Slice(i, 3), texels, viewProjection, viewport) * Tolerance;
            while (halvings > 0 && density < 1 << halvings)
            {
                halvings--;
            }
        }

        return halvings;
    }

    /// <summary>As the driver chooses among smaller copies: by the longer step in the texture from a pixel to its neighbours.</summary>
    private static float TexelsPerPixel(ReadOnlySpan<Vertex> corners, Vector2 texels, in Matrix4x4 viewProjection, Vector2 viewport)
    {
        var a = Vector4.Transform(corners[0].Position, viewProjection);
        var b = Vector4.Transform(corners[1].Position, viewProjection);
        var c = Vector4.Transform(corners[2].Position, viewProjection);
        var (nearest, farthest) = (Math.Min(a.W, Math.Min(b.W, c.W)), Math.Max(a.W, Math.Max(b.W, c.W)));
        if (nearest <= 0)
        {
            return 0;
        }

        var (toB, toC) = ((OnScreen(b) - OnScreen(a)) * viewport, (OnScreen(c) - OnScreen(a)) * viewport);
        var (uvToB, uvToC) = ((corners[1].Uv - corners[0].Uv) * texels, (corners[2].Uv - corners[0].Uv) * texels);
        var area = MathF.Abs((toB.X * toC.Y) - (toB.Y * toC.X));
        var step = Math.Max(((uvToB * toC.Y) - (uvToC * toB.Y)).Length(), ((uvToC * toB.X) - (uvToB * toC.X)).Length());
        // In perspective the near end is drawn larger than the whole.
        return area > 0 ? step / area * nearest / farthest : float.PositiveInfinity;

        static Vector2 OnScreen(Vector4 point) => point.AsVector2() / (2 * point.W);
    }
}
