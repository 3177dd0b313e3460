/*
 * Builds wings, tails, flames and rays as vector shapes: path strings are worked out from a few
 * numbers, painted with Cell, and joined with + from back to front. The three feathered wings
 * differ only in the figures they hand to Feathers, which mirrors three rows made by Plumes. A
 * feather, blade, tail or flame is drawn upward from its own origin, towards negative y, and then
 * turned and moved into place by At or Fan. Nothing is stored between calls.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;

namespace Quorvel.Tools.Art.Elements;

/// <summary>What stands behind a figure: wings, tails, flames, rays.</summary>
internal static partial class Backs
{
    /// <summary>Three layers of feathers from long to short.</summary>
    internal static Shape Feathers(Paint far, Paint middle, Paint near, double x, double y, double size, double up, double down) => Mirror(lit =>
        Plumes(9, down, up, 130 * size, 245 * size, 25 * size, far, lit, x, y) +
        Plumes(7, down - 6, up + 10, 95 * size, 170 * size, 22 * size, middle, lit, x, y) +
        Plumes(5, down - 14, up + 20, 62 * size, 100 * size, 19 * size, near, lit, x, y, veins: false));

    /// <summary>
    /// The feather at angle from gets the length first and the one at to gets last, so swapping the
    /// angles alone also swaps which end is long.
    /// </summary>
    internal static Shape Plumes(int count, double from, double to, double first, double last, double width, Paint paint, bool lit, double x, double y, bool veins = true) =>
        Fan(count, from, to, t =>
        {
            var length = first + (last - first) * t;
            var plume = Cell(Petal(length, width, 0.62), paint, lit, 2.2);
            // The quill runs from 12 to 82 percent of the length, which keeps it clear of both
            // ends of the petal.
            return veins ? plume + Vein($"M0 {-length * 0.12}L0 {-length * 0.82}", 1.3, 0.55) : plume;
        }, x, y);

    public static Shape Wings() => Feathers(Face, Second, Main, 44, 140, 0.78, 36, 100);

    public static Shape WingsWide() => Feathers(Third, Main, Second, 60, 170, 0.9, 14, 96);

    /// <summary>
    /// The upper set ends at 70 degrees and the lower starts at 66, so the two overlap slightly and
    /// leave no gap.
    /// </summary>
    public static Shape WingsHigh() => Feathers(Main, Second, Third, 30, 100, 1, -4, 70) + Feathers(Main, Second, Third, 30, 150, 0.82, 66, 128);

    public static Shape BatWings()
    {
        (double X, double Y)[] tips = [(206, -92), (222, 8), (196, 104), (140, 176)];
        var web = "M30 150C40 60 66 -40 118 -150C150 -140 186 -122 206 -92";
        // Four tips give three pairs, and each pair adds one scallop whose control point is pulled
        // towards the body: tips (206, -92) and (222, 8) give (177.2, -28.12), well inside their
        // midpoint (214, -42).
        foreach (var (a, b) in tips.Zip(tips.Skip(1)))
            web += $"Q{(a.X + b.X) * 0.4 + 6} {(a.Y + b.Y) * 0.43 + 8} {b.X} {b.Y}";
        return At(Mirror(lit =>
            Cell(web + "Q100 130 62 196L30 190Z", Third, lit, 3) +
            Each(tips.Zip(tips.Skip(1)).Where((_, i) => i % 2 == 0), p =>
            {
                var (a, b) = p;
                // Only the first and third panels are painted. The scallop formula repeats the one
                // used for the web, so both must change together or the panels leave the outline.
                return Cell($"M118 -150Q{(118 + a.X) / 2 + 14} {(a.Y - 150) / 2 - 4} {a.X} {a.Y}Q{(a.X + b.X) * 0.4 + 6} {(a.Y + b.Y) * 0.43 + 8} {b.X} {b.Y}Q{(118 + b.X) / 2 + 16} {(b.Y - 150) / 2 - 10} 118 -150Z", Main, lit, 0);
            }) +
            Each(tips, t => Vein($"M118 -150Q{(118 + t.X) / 2 + 16} {(t.Y - 150) / 2 - 10} {t.X} {t.Y}", 4, 1)) +
            Vein("M30 150C40 60 66 -40 118 -150", 7, 1) +
            Cell("M109 -142C112 -168 120 -184 138 -194C132 -172 134 -158 128 -144Z", Metal, lit, 2)), 0, 20, 0, 0.9);
    }

    public static Shape BladeWings() => Mirror(lit => Repeat(7, i =>
    {
        // The divisor is the count of blades less one, so t runs from 0 to 1; it must be a double,
        // or the first six blades would all get 0.
        var t = i / 6.0;
        var (length, width) = (120 + 120 * t, 15 + 5 * t);
        return At(
            Cell($"M0 0L{width} {-length * 0.62}L0 {-length}L{-width * 0.6} {-length * 0.5}Z", i % 2 == 0 ? Second : Main, lit, 2.4) +
            Fill($"M0 0L{width} {-length * 0.62}L0 {-length}Z", "#fff", 0.5),
            40 + 8 * t, 110 - 10 * t, 112 - 100 * t);
    }));

    /// <summary>Nine bushy tails with tips of another colour, the outer ones lowest.</summary>
    public static Shape Tails() => Each(Enumerable.Range(0, 9).OrderByDescending(i => Math.Abs(i - 4)), i =>
    {
        var angle = (i - 4) * 19.75;
        // The outermost tails, at 79 degrees either way, shrink from 330 to about 297.
        var l = 330 * (1 - 0.1 * Math.Abs(angle) / 80);
        const double W = 33;
        var tail = $"M0 0C30 {-l * 0.25} {-W * 1.1} {-l * 0.5} {-W * 0.75} {-l * 0.74}C{-W * 0.6} {-l * 0.92} -2 {-l * 0.98} 12 {-l}C{W * 0.9} {-l * 0.9} {W * 1.25} {-l * 0.66} {W} {-l * 0.48}C{W * 0.8} {-l * 0.3} 44 -40 0 0Z";
        // The tip reuses the tail's control points around its end at (12, -l), so the two outlines
        // coincide there.
        var tip = $"M{-W * 0.78} {-l * 0.72}C{-W * 0.6} {-l * 0.92} -2 {-l * 0.98} 12 {-l}C{W * 0.9} {-l * 0.9} {W * 1.2} {-l * 0.74} {W * 1.08} {-l * 0.6}C{W * 0.7} {-l * 0.7} {W * 0.3} {-l * 0.62} {W * 0.1} {-l * 0.76}C{-W * 0.2} {-l * 0.66} {-W * 0.5} {-l * 0.66} {-W * 0.78} {-l * 0.72}Z";
        return At(
            Cell(tail, Main, angle < 0) + Cell(tip, Face, angle < 0, 1.6) +
            Vein($"M6 -60C24 {-l * 0.3} -8 {-l * 0.42} -4 {-l * 0.6}", 1.6), 0, 170, angle, angle >= 0 ? 1 : -1, 1);
    });

    public static Shape Flames() => Each([(Third, 1.0), (Second, 0.72)], layer =>
    {
        var (paint, size) = layer;
        return Each(Enumerable.Range(0, 9).OrderByDescending(i => Math.Abs(i - 4)), i =>
        {
            var angle = (i - 4) * 15.0;
            // The remainder of i * 7 by 5 varies the lengths unevenly but repeatably: in the large
            // layer the middle flame is 367.2 long and the first 210.6.
            var (l, w) = (360 * size * (1 - 0.35 * Math.Abs(angle) / 60) * (0.9 + 0.16 * (i * 7 % 5) / 4), 34 * size);
            var flame = $"M0 0C{w} {-l * 0.12} {w * 1.3} {-l * 0.38} {w * 0.4} {-l * 0.56}C{-w * 0.1} {-l * 0.7} {w * 0.5} {-l * 0.84} {w * 0.1} {-l}C{-w} {-l * 0.84} {-w * 0.9} {-l * 0.66} {-w * 0.8} {-l * 0.5}C{-w * 1.4} {-l * 0.34} {-w} {-l * 0.1} 0 0Z";
            // Position and tilt both grow with the angle, while every other flame is flipped to
            // break the regular look.
            return At(Cell(flame, paint, angle < 0, 2), angle * 1.1, 230, angle * 0.55, i % 2 == 0 ? -1 : 1, 1);
        });
    });

    /// <summary>A wheel of rays behind the head.</summary>
    public static Shape Sun() => Repeat(24, i => At(
        At(Cell(Petal(i % 2 == 0 ? 88 : 48, i % 2 == 0 ? 13 : 9, 0.4), i % 2 == 0 ? Metal : Main, i > 12, 1.8), 0, -84), 0, 0, i * 15)) + Hoop(86, 6, 12);
}
