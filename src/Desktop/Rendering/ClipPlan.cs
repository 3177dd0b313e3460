using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Desktop.Rendering;

/// <summary>
/// How a clip region and those around it are applied. Rectangles that lie on whole pixels cut for free; tilted ones, shapes,
/// soft edges and those between pixels are left to the shader, inside the smallest upright box around them. On smooth surfaces the
/// shader cuts everything: software drivers let single samples past the edge of a box.
/// </summary>
internal sealed class ClipPlan
{
    /// <summary>The shader's limit. Regions beyond it still cut with their box.</summary>
    public const int MostRegions = 4;

    private const float OnPixel = 0.02f;

    private readonly ClipRegion[] _regions = new ClipRegion[MostRegions];

    /// <summary>Nothing is drawn outside.</summary>
    public PixelArea Box { get; private set; }

    /// <summary>What the shader has to cut.</summary>
    public ReadOnlySpan<ClipRegion> Regions => _regions.AsSpan(0, Count);

    /// <summary>How many regions the shader has to cut.</summary>
    public int Count { get; private set; }

    /// <summary>Whether any of them is more than a rectangle.</summary>
    public bool HasShapes { get; private set; }

    /// <summary>Whether any of them has soft edges.</summary>
    public bool IsSoft { get; private set; }

    /// <summary>Works out the plan for a region in a pass.</summary>
    public void Make(ClipRegion? region, in Matrix4x4 viewProjection, PixelArea viewport, bool isSmooth)
    {
        Box = viewport;
        Count = 0;
        HasShapes = false;
        IsSoft = false;
        for (; region is not null; region = region.Outer)
        {
            if (!Matrix4x4.Invert(region.WorldToUnit, out var unitToWorld))
            {
                Box = default;
                return;
            }

            var isBox = Project(unitToWorld * viewProjection, viewport, out var min, out var max);
            var boxIsAll = isBox && !isSmooth && region.Shape is null && region.SoftEdges == default && IsWhole(min) && IsWhole(max);
            if (!boxIsAll && Count < MostRegions)
            {
                _regions[Count++] = region;
                HasShapes |= region.Shape is not null;
                IsSoft |= region.SoftEdges != default;
            }

            Box = Box.Intersect(Around(min, max));
        }
    }

    /// <summary>Finds the upright box around the region in pixels; true when the region is that box.</summary>
    private static bool Project(in Matrix4x4 unitToClip, PixelArea viewport, out Vector2 min, out Vector2 max)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        for (var i = 0; i < 4; i++)
        {
            var corner = Vector4.Transform(new Vector3(i & 1, i >> 1, 0), unitToClip);
            if (corner.W <= 1e-6f)
            {
                // A corner behind the eye has no place on the screen.
                (min, max) = (new(viewport.X, viewport.Y), new(viewport.X + viewport.Width, viewport.Y + viewport.Height));
                return false;
            }

            corners[i] = new(
                viewport.X + (((corner.X / corner.W) + 1) / 2 * viewport.Width),
                viewport.Y + (((corner.Y / corner.W) + 1) / 2 * viewport.Height));
        }

        min = Vector2.Min(Vector2.Min(corners[0], corners[1]), Vector2.Min(corners[2], corners[3]));
        max = Vector2.Max(Vector2.Max(corners[0], corners[1]), Vector2.Max(corners[2], corners[3]));
        return Math.Abs(corners[0].Y - corners[1].Y) < OnPixel && Math.Abs(corners[2].Y - corners[3].Y) < OnPixel
            && Math.Abs(corners[0].X - corners[2].X) < OnPixel && Math.Abs(corners[1].X - corners[3].X) < OnPixel;
    }

    private static bool IsWhole(Vector2 point) =>
        Math.Abs(point.X - MathF.Round(point.X)) < OnPixel && Math.Abs(point.Y - MathF.Round(point.Y)) < OnPixel;

    private static PixelArea Around(Vector2 min, Vector2 max)
    {
        // Far outside the screen the numbers would not fit.
        min = Vector2.Clamp(min, new(-32768), new(32768));
        max = Vector2.Clamp(max, new(-32768), new(32768));
        var (left, bottom) = ((int)MathF.Floor(min.X + OnPixel), (int)MathF.Floor(min.Y + OnPixel));
        return new(left, bottom, (int)MathF.Ceiling(max.X - OnPixel) - left, (int)MathF.Ceiling(max.Y - OnPixel) - bottom);
    }
}
