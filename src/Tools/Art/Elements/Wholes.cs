/*
 * Draws a jellyfish as one Shape, mixing fixed paths with parts scattered by a seeded random
 * generator. Trailing arms come first, then the bell that hides their roots, then the glow and
 * stars inside it, and last the face, gem and tilted ring. The arms and the stars draw from the
 * same generator, so a change in the number or order of draws in one place alters what comes after
 * it.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;

namespace Quorvel.Tools.Art.Elements;

/// <summary>Creatures drawn as one piece.</summary>
internal static partial class Wholes
{
    /// <summary>A jellyfish with a galaxy under its glass.</summary>
    public static Shape Jelly()
    {
        // The fixed seed gives the same sequence on each call, so the picture does not change from
        // one drawing to the next. An arm takes one number, for its length; a star takes four, for
        // angle, distance, radius and colour.
        var random = new Random(5);
        // The outer At moves the finished animal down by 20, so the coordinates inside are those
        // before that shift.
        return At(Repeat(11, i =>
        {
            // Eleven roots stand 18 apart from x = -90 to 90. The sign k alternates so that
            // neighbours bend opposite ways, and each third arm, beginning with the first, is
            // wider and takes the colour Third. Length l is at least 210 and below 300. The tip
            // lies at x * 1.35, which fans the arms out: the first goes from -90 to -121.5. The
            // middle arm, at x = 0, counts as unlit because the test is x < 0.
            var (x, k, l, w) = (-90 + i * 18, i % 2 == 0 ? -1 : 1, 210 + random.NextDouble() * 90, i % 3 == 0 ? 11 : 7);
            return Cell($"M{x - w} 40C{x - w + 30 * k} {40 + l * 0.3} {x - w - 34 * k} {40 + l * 0.6} {x * 1.35} {40 + l}C{x + w - 22 * k} {40 + l * 0.62} {x + w + 40 * k} {40 + l * 0.3} {x + w} 40Z", i % 3 == 0 ? Third : Second, x < 0, 1.8);
        }) +
        Half("M0 -150C92 -150 150 -84 148 0C148 34 138 60 126 74C118 56 104 50 92 66C82 50 66 48 56 66C46 50 30 48 22 66C16 56 8 52 0 54", Main, 3) +
        Half("M0 -132C74 -132 124 -78 124 -14C124 12 118 26 110 32C76 14 36 10 0 12", Dark, 2) +
        At(Glow(0, 0, 120, 52, "#FF6AC8") + Glow(0, 0, 70, 26, "#BFF6FF"), 0, -62, -16) +
        Repeat(46, _ =>
        {
            // Picks a point in a flat ellipse around (0, -62), 100 to each side and 55 up and
            // down, to match the glow beneath. The angle covers almost a full turn. An exponent of
            // 0.5 would spread the stars evenly; 0.6 gathers them a little towards the middle, so
            // a draw of 0.25 gives a distance of about 43.5 and not 50.
            var (a, q) = (random.NextDouble() * 6.28, Math.Pow(random.NextDouble(), 0.6) * 100);
            return Spot(q * Math.Cos(a), -62 + q * 0.55 * Math.Sin(a), 1.2 + random.NextDouble(), random.Next(3) switch { 0 => "#fff", 1 => "#9BE9FF", _ => "#FFB9EE" });
        }) +
        Eyes(42, 4, 19, 11, 10, "#5CF0FF") + Gem(0, -112, 38) +
        At(Stroke("M-176 -30A176 34 0 0 0 176 -30", "#160C33", 13) + Vein("M-176 -30A176 34 0 0 0 176 -30", 7, 1) +
            Spot(-120, -5, 13, "#FFF0B0") + Spot(-120, -5, 10, "#FF8AD8") + Spot(146, -11, 9, "#FFF0B0") + Spot(146, -11, 7, "#FFD65C"), 0, 66, -11), 0, 20);
    }
}
