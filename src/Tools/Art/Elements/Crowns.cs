/*
 * Draws headgear around a head whose middle line is x 0, with the brow at roughly y -50 and the
 * top further up at more negative y. Symmetrical parts are given once and doubled by Half, Both or
 * Mirror; single pieces such as gems are added outside these so that they appear once. Fan spreads
 * feathers, leaves, flames and icicles. Terms are joined from back to front, so bands and gems
 * mostly come late and hide the feet of what rises behind them. Rider exists only for Howdah.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;

namespace Quorvel.Tools.Art.Elements;

/// <summary>What is worn on the head, its lower edge in the middle of the brow; cards lift it to where their head needs it.</summary>
internal static partial class Crowns
{
    /// <summary>
    /// The coloured spots sit 2 above the points of the metal outline at (74, -104), (30, -120) and
    /// (0, -136), so they have to move with them.
    /// </summary>
    public static Shape Crown() =>
        Half("M0 -64C24 -64 46 -58 60 -48L74 -104L48 -82L30 -120L12 -86L0 -136", Metal, 2.8) +
        Half("M0 -64C24 -64 46 -58 60 -48L58 -34C40 -44 20 -48 0 -48", Third, 2.2) + Both(Spot(74, -106, 6, "#FF5A7A") + Spot(30, -122, 6, "#6FE3FF")) +
        Spot(0, -138, 7, "#FFF6C9") + Gem(0, -84, 32);

    /// <summary>
    /// The stripes are not mirrored, so they slant one way like a twist, and widen from 12 to 24 as
    /// the horn does.
    /// </summary>
    public static Shape Unicorn() => Half("M0 -170L13 -62L0 -54", Metal, 2.6) + Vein("M-5 -132L7 -124M-8 -108L10 -98M-11 -84L13 -72", 3, 1);

    /// <summary>
    /// Leaves start 12 degrees off the middle, which leaves room for the gem at the top of the same
    /// circle: -4 - 62 = -66.
    /// </summary>
    public static Shape Laurel() => Mirror(lit => Fan(7, 12, 112, t => At(Cell(Petal(32, 9), Metal, lit, 1.8), 0, -62), 0, -4)) + Gem(0, -66, 28);

    /// <summary>
    /// The first number is an angle in degrees from the top of a circle of radius 62. It is
    /// converted to radians for the position but passed on in degrees as the turn; 22 gives about
    /// (23.2, -65.5).
    /// </summary>
    public static Shape Flowers() =>
        Mirror(lit => Each([(22.0, 0.62), (48, 0.52), (74, 0.42)], p => At(Blossom(p.Item1 > 40 ? Second : Third, lit), 62 * Math.Sin(p.Item1 * Math.PI / 180), -8 - 62 * Math.Cos(p.Item1 * Math.PI / 180), p.Item1, p.Item2))) +
        At(Blossom(Face), 0, -74, 0, 0.7);

    /// <summary>
    /// The ring is made of two arcs because an arc that ends where it starts draws nothing. The
    /// stroke of 15 under one of 9 leaves a dark rim of 3 on either side.
    /// </summary>
    public static Shape Halo() =>
        At(Stroke("M-70 0A70 18 0 1 0 70 0A70 18 0 1 0 -70 0", "#12082A", 15) + Vein("M-70 0A70 18 0 1 0 70 0A70 18 0 1 0 -70 0", 9, 1) +
        Stroke("M-50 -11A70 18 0 0 1 30 -15", "#fff", 3, 0.8), 0, -118);

    /// <summary>
    /// The ribbon shares the cylinder's lower corner at (48, -58) and its end at (0, -50), so the
    /// two edges meet.
    /// </summary>
    public static Shape TopHat() =>
        Half("M0 -62C50 -64 84 -56 96 -46C70 -34 36 -34 0 -34", Dark, 2.8) + Half("M0 -150C30 -150 52 -146 54 -140L48 -58C30 -52 16 -50 0 -50", Dark, 2.8) +
        Half("M0 -84C20 -84 36 -82 50 -78L48 -58C32 -52 16 -50 0 -50", Third, 2.2) + Gem(0, -68, 26);

    public static Shape Helmet() =>
        Half("M0 -100C50 -100 74 -62 72 -28C48 -40 22 -44 0 -44", Main, 2.8) + Half("M0 -60C28 -60 56 -52 74 -40L72 -24C48 -38 22 -42 0 -42", Metal, 2.4) +
        Half("M0 -128L12 -96L10 -46L0 -30", Metal, 2.4) + Gem(0, -74, 28);

    /// <summary>
    /// The feather is rooted at y -82, behind the disc of radius 16 that is painted after it and
    /// hides its foot.
    /// </summary>
    public static Shape Turban() =>
        Half("M0 -120C50 -124 82 -90 78 -54C70 -36 36 -34 0 -36", Face, 3) +
        Both(Vein("M0 -108C30 -96 56 -80 74 -48M0 -88C24 -80 44 -66 58 -40M20 -118C48 -108 66 -88 78 -64", 2.4, 0.8)) +
        At(Cell(Petal(70, 15, 0.7), Third, true, 2.2), 0, -82) + Disc(0, -78, 16, Metal, true, 2.4) + Gem(0, -78, 22);

    /// <summary>
    /// Each pair holds a candle's middle x and the y of its foot, and the rest is measured from
    /// these: for (58, -44) the wax ends at -80 and the flame spans -82 to -112. The middle candle
    /// stands outside Mirror so that it is not drawn twice.
    /// </summary>
    public static Shape Candles() =>
        Mirror(lit => Each([(58.0, -44.0), (32, -60)], p => Cell($"M{p.Item1 - 7} {p.Item2}H{p.Item1 + 7}V{p.Item2 - 36}H{p.Item1 - 7}Z", Face, lit, 2) +
        Glow(p.Item1, p.Item2 - 52, 30, 36, "#FFB03C") +
        Fill($"M{p.Item1} {p.Item2 - 68}C{p.Item1 + 12} {p.Item2 - 50} {p.Item1 + 6} {p.Item2 - 38} {p.Item1} {p.Item2 - 38}C{p.Item1 - 6} {p.Item2 - 38} {p.Item1 - 12} {p.Item2 - 50} {p.Item1} {p.Item2 - 68}Z", "#FFF0A0"))) +
        Cell("M-8 -66H8V-110H-8Z", Face, true, 2) + Glow(0, -126, 34, 40, "#FFB03C") + Fill("M0 -146C14 -126 7 -112 0 -112C-7 -112 -14 -126 0 -146Z", "#FFF0A0") +
        Half("M0 -68C30 -68 56 -58 66 -40L64 -28C44 -44 22 -50 0 -50", Metal, 2.2) + Gem(0, -58, 20);

    /// <summary>
    /// The 6 is the number of feathers less one, which turns t back into an index to alternate the
    /// colours; lengths go from 70 at the sides to 100 in the middle.
    /// </summary>
    public static Shape Feathers() =>
        Fan(7, -66, 66, t => Cell(Petal(100 - 60 * Math.Abs(t - 0.5), 15, 0.7), t * 6 % 2 < 1 ? Main : Face, t < 0.5, 2.2) + Vein("M0 -10V-60", 1.4), 0, -50) +
        Half("M0 -62C26 -60 46 -50 58 -34L54 -20C38 -36 20 -42 0 -42", Third, 2.4) + Gem(0, -52, 24);

    /// <summary>
    /// The loops start 4 off the middle line, and the knot of radius 13 covers the gap between
    /// them.
    /// </summary>
    public static Shape Bow() =>
        Mirror(lit => Cell("M4 -82C28 -120 70 -116 66 -80C52 -62 22 -66 4 -74Z", Third, lit, 2.6) + Vein("M14 -80C30 -92 44 -94 56 -90", 2)) +
        Disc(0, -78, 13, Third, true, 2.2) + Gem(0, -78, 18);

    public static Shape Veil() =>
        Half("M0 -88C60 -90 84 -40 80 20C80 70 92 110 108 150C84 146 66 130 56 106C60 50 60 -20 0 -52", Face, 2.4) + Half("M0 -92L14 -76L0 -52", Metal, 2) +
        Gem(0, -72, 22);

    /// <summary>
    /// The minus sign stands in the text before the number, so the height must stay positive; it
    /// runs from 65 at the sides to 100 in the middle.
    /// </summary>
    public static Shape Flame() =>
        Glow(0, -110, 90, 80, "#FF8A3C") +
        Fan(5, -44, 44, t => Cell($"M0 0C18 -22 16 -46 4 -{100 - 70 * Math.Abs(t - 0.5)}C-16 -46 -18 -22 0 0Z", t * 4 % 2 < 1 ? Third : Second, t < 0.5, 2.2), 0, -48);

    /// <summary>
    /// Every second icicle is 14 shorter on top of the slope towards the sides, so the lengths
    /// begin 66, 62, 86, 82 and then mirror. The band has the same outline as the one in Feathers.
    /// </summary>
    public static Shape Icicles() =>
        Fan(7, -60, 60, t => Cell($"M-9 0L0 -{96 - 60 * Math.Abs(t - 0.5) - t * 6 % 2 * 14}L9 0Z", t * 6 % 2 < 1 ? Face : Second, t < 0.5, 2), 0, -46) +
        Half("M0 -62C26 -60 46 -50 58 -34L54 -20C38 -36 20 -42 0 -42", Metal, 2.4) + Gem(0, -52, 24);

    /// <summary>
    /// Lenses of radius 20 centred 23 from the middle leave a gap of 6, where the strap painted
    /// before them shows.
    /// </summary>
    public static Shape Goggles() =>
        Half("M0 -62C24 -62 46 -58 60 -48L63 -34C44 -44 22 -48 0 -48", Dark, 1.8) +
        Mirror(lit => Disc(23, -56, 20, Metal, lit, 2) + Spot(23, -56, 14, "#6FD3F0") + Stroke("M14 -58Q16 -65 23 -66", "#fff", 3, 0.9));

    /// <summary>A cook's hat.</summary>
    public static Shape Toque() =>
        Mirror(lit => Disc(40, -88, 27, Face, lit, 2)) + Disc(0, -96, 31, Face, true, 2) + Half("M0 -78C20 -78 40 -76 52 -72L58 -42C40 -50 20 -52 0 -52", Face, 2) + Gem(0, -65, 20);

    /// <summary>A tower for riding on an elephant, with more riders than seats.</summary>
    public static Shape Howdah() =>
        Mirror(lit => Cell("M92 -76H108V-212H92Z", Metal, lit, 2.2)) + Half("M0 -204H96V-80H0", Dark, 2.6) +
        Each([(X: -38.0, Y: -166.0, P: Main), (X: 40, Y: -170, P: Third), (X: -70, Y: -122, P: Second), (X: 2, Y: -126, P: Main), (X: 72, Y: -120, P: Second)], r => At(Rider(r.P), r.X, r.Y)) +
        Half("M0 -108H118L108 -64H0", Third, 3) + Half("M0 -108H118V-96H0", Metal, 2.2) + Both(Vein("M30 -92V-68M62 -92V-68M92 -92V-68", 3, 1)) +
        Half("M0 -276C24 -240 84 -236 130 -204C118 -190 106 -190 98 -200C88 -188 74 -188 66 -200C56 -188 42 -188 34 -200C24 -188 10 -188 0 -200", Main, 3) + Both(Vein("M6 -262C22 -238 30 -220 34 -202M14 -252C44 -232 60 -218 66 -202", 2.2)) + At(Cell(Petal(34, 10), Metal, true, 2), 0, -266);

    /// <summary>
    /// The head is centred on its own origin, so Howdah can place it anywhere; the hat comes last
    /// and covers the top of the head. Howdah paints its riders before the front wall, whose edge
    /// at y -108 hides the chins of the lower three.
    /// </summary>
    private static Shape Rider(Paint hat) => Raise(
        Disc(0, 0, 25, Skin, true, 2) + Both(Spot(9, 2, 3.6, Ink) + Spot(15, 10, 4, "#FF7A8A", 0.5)) + Stroke("M-6 11Q0 17 6 11", "#A8384A", 2.6) + Half("M0 -36C18 -34 27 -20 27 -6H0", hat, 2));
}
