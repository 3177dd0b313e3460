/*
 * Draws bird heads as layered shapes joined with +, back to front, so whatever should be partly
 * hidden has to come earlier in the sum, and the gem goes on last. Coordinates centre on x = 0 and
 * y grows downwards. Half takes a right-hand outline that starts and ends on the centre line, Both
 * repeats a finished detail on the other side, and Mirror hands its lambda a lit flag so the two
 * sides can be shaded differently. An outer At usually shifts or scales the finished head, and
 * Crest supplies the feathers for Peacock.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;
using static Quorvel.Tools.Art.Elements.Features;

namespace Quorvel.Tools.Art.Elements;

internal static partial class Heads
{
    /// <summary>
    /// Feathers are taken from the outermost inwards, so the middle one is added last and overlaps
    /// its neighbours. With count 7 the offsets from the middle run -3, 3, -2, 2, -1, 1, 0, because
    /// the sort is stable and keeps left before right. The count must be at least 2, as the angle
    /// is divided by count - 1.
    /// </summary>
    private static Shape Crest(int count, double spread, double length, Paint paint, Paint eye, double y = -58) =>
        Each(Enumerable.Range(0, count).OrderByDescending(i => Math.Abs(i - (count - 1) / 2.0)), i =>
        {
            // Spreads the angles evenly from -spread/2 to spread/2: Peacock's 7 feathers over 96
            // degrees stand 16 apart, from -48 to 48.
            var a = (i - (count - 1) / 2.0) * spread / (count - 1);
            // The petal shortens as it leans, but the eye stays at 0.78 of the full length, so the
            // eyes form an even arc. For length 112 the eye sits 87.36 out, while the petal at 48
            // degrees shrinks to 94.08. Both turn together about the root at y, and only
            // left-leaning feathers are lit.
            return At(Cell(Petal(length * (1 - Math.Abs(a) / 300), 14, 0.75), paint, a < 0, 2) + At(Disc(0, -length * 0.78, 7, eye, true, 1.6), 0, 0), 0, y, a);
        });

    /// <summary>An eagle with a hooked beak and a stern brow.</summary>
    public static Shape Eagle() => At(
        Mirror(lit => Backs.Plumes(8, 168, 34, 100, 78, 18, Second, lit, 26, -14, veins: false)) +
        Half("M0 -76C44 -78 72 -48 70 -8C68 34 40 62 0 72", Main, 3) +
        Mirror(lit => Backs.Plumes(4, 30, 4, 40, 62, 11, Face, lit, 22, -50, veins: false)) +
        Half("M0 -14C16 -20 28 -8 26 10C24 34 12 52 0 76", Metal, 2.6) + Stroke("M-22 20C-8 28 8 28 22 20", "#7A4310", 2.6) + Both(Fill("M8 2L14 -2L14 4Z", Ink)) +
        KeenEyes(37, -10, 15, -7, "#FFD23C") + Both(Fill("M12 -18C26 -34 50 -34 68 -18C52 -22 34 -20 18 -8Z", "#2A1338")) +
        Half("M0 -74L10 -58L6 -34L0 -26", Third, 1.8) + Gem(0, -46, 28), 0, 0, 0, 1.12);

    /// <summary>A falcon in the striped headcloth of a temple, its eyes drawn with kohl.</summary>
    public static Shape Falcon() => At(
        Half("M0 -92C56 -94 84 -52 92 -2C98 44 108 78 100 120L44 112L0 60", Third, 3) +
        Mirror(lit => Repeat(6, i => Cell($"M{50 + i * 2} {-36 + i * 26}L{84 + i * 4} {-46 + i * 28}L{88 + i * 4} {-32 + i * 28}L{52 + i * 2} {-22 + i * 26}Z", Metal, lit, 1.4))) +
        Half("M0 -64C42 -66 62 -38 60 -4C58 36 36 60 0 72", Face, 3) + Half("M0 -64C42 -66 62 -38 60 -12C40 -26 16 -24 0 -10", Main, 2.2) +
        Both(Stroke("M12 4C22 -16 44 -18 62 -4M22 14C20 30 26 40 34 46M38 14C46 26 54 28 60 22", Ink, 5)) + KeenEyes(34, 2, 15, -4, "#FFB02E") +
        Half("M0 4C14 0 22 12 19 26C16 42 6 52 0 62", Metal, 2.6) + Stroke("M-17 30C-6 36 6 36 17 30", "#7A4310", 2.4) + Both(Fill("M5 18L10 15L10 20Z", Ink)) +
        Half("M0 -86C34 -86 58 -68 66 -38C44 -52 20 -56 0 -56", Metal, 2.4) + Cell("M-8 -62C-22 -84 -16 -112 0 -128C16 -112 22 -84 8 -62Z", Metal, true, 2.4) + Gem(0, -92, 22), 0, 0, 0, 1.1);

    /// <summary>A knight's helm in the shape of a hawk, its beak for a visor.</summary>
    public static Shape HawkHelm() => At(
        Mirror(lit => Backs.Plumes(6, 64, 4, 60, 128, 15, Main, lit, 30, -34) + Backs.Plumes(4, 72, 26, 46, 84, 13, Second, lit, 42, -20, veins: false)) +
        Half("M0 -72C46 -74 68 -42 66 0C64 34 50 62 34 82L0 92", Main, 3) + Half("M0 36L22 30L46 44C40 64 30 76 20 88L0 92", Second, 2.4) + Both(Stroke("M14 58L16 78M24 54L26 72M34 50L35 64", Hollow, 3.2)) +
        Half("M0 -16C22 -26 48 -22 64 -10L60 22C44 12 26 14 14 24L0 20", Dark, 2.4) + Eyes(35, 1, 14, 6, -8, "#FFC23C") +
        Half("M0 -76C30 -74 56 -56 70 -22C50 -28 34 -22 24 -8C26 14 14 40 0 62", Metal, 2.8) + Half("M0 -58C16 -54 28 -44 38 -30C24 -26 16 -16 14 -2L0 6", Main, 2) + Both(Fill("M5 12L11 7L11 14Z", Ink)) + Gem(0, -34, 26), 0, 2, 0, 1.1);

    /// <summary>
    /// The beak runs down to 132, far below the head's lower edge at 58, which gives the long bill.
    /// The mouth line comes after it and stops at 22 either side, just inside the beak's edge at
    /// that height.
    /// </summary>
    public static Shape Crow() => At(
        Mirror(lit => Backs.Plumes(7, 160, 10, 84, 96, 15, Main, lit, 16, -20, veins: false)) +
        Half("M0 -72C42 -74 68 -46 66 -6C64 30 42 50 26 58L0 58", Main, 3) +
        Half("M0 -6C22 -10 32 6 28 24C20 60 8 96 0 132", Dark, 2.6) + Vein("M-22 30C-8 40 8 40 22 30", 2.4, 0.9) + Both(Fill("M6 12L13 8L13 15Z", "#fff", 0.4)) +
        KeenEyes(35, -12, 15, 0, "#FF5A5A") + Brows("M14 -26C26 -34 46 -32 58 -20", 5) + Half("M0 -70L10 -54L6 -30L0 -22", Metal, 1.8) + Gem(0, -42, 28), 0, 0, 0, 1.08);

    /// <summary>A crow in a judge's court: a white wig with rolled curls, and a beak that is never at a loss.</summary>
    public static Shape CrowInWig() =>
        Half("M0 -92C62 -94 92 -50 92 10L86 96H44L0 60", Face, 3) + Half("M0 -66C44 -68 66 -40 64 0C62 36 38 62 0 66", Main, 3) +
        BeastEyes(33, -4, 16, "#F2A82A") + Both(Stroke("M16 -24C28 -34 44 -34 56 -26", "#B8A8F0", 5)) +
        Half("M0 6C20 0 38 12 40 26C28 46 12 70 0 104", Metal, 2.8) + Stroke("M-38 28C-16 44 16 44 38 28", "#7A4310", 3) + Both(Oval(11, 19, 3.4, 2.2, "#7A4310")) +
        Half("M0 -92C44 -94 76 -68 84 -30C60 -34 44 -44 34 -58C24 -50 10 -46 0 -46", Face, 2.8) + Both(Vein("M10 -82C14 -70 22 -62 34 -58M40 -80C44 -62 62 -46 82 -40", 2.2, 0.9)) +
        Mirror(lit => Repeat(4, i => Raise(Cell($"M62 {-22 + i * 32}H102C114 {-22 + i * 32} 114 {6 + i * 32} 102 {6 + i * 32}H62C50 {6 + i * 32} 50 {-22 + i * 32} 62 {-22 + i * 32}Z", Face, lit, 2.4) +
            Vein($"M104 {-16 + i * 32}C96 {-14 + i * 32} 96 {-2 + i * 32} 104 {i * 32}", 2.2, 1)))) + Gem(0, -68, 26);

    /// <summary>
    /// The crest is rooted at -50 and added first, so the head, whose top is at -68, hides the
    /// feather roots. Moving either one must keep that overlap.
    /// </summary>
    public static Shape Peacock() => At(
        Crest(7, 96, 112, Third, Metal, -50) + Half("M0 -68C38 -70 58 -44 56 -8C54 30 32 56 0 66", Main, 3) +
        Mirror(lit => Cell("M12 -16C28 -32 56 -26 60 -4C50 18 24 20 12 6Z", Face, lit, 2)) +
        BeastEyes(34, -5, 14, "#3FB0F0") + Both(Stroke("M14 -20C28 -32 50 -28 62 -10", "#12304F", 4)) +
        Half("M0 2C12 0 18 12 16 24C10 38 4 46 0 52", Metal, 2.4) + Half("M0 -66L8 -52L5 -34L0 -26", Second, 1.8) + Gem(0, -44, 26), 0, 4, 0, 1.1);

    /// <summary>
    /// Five feathers a side turn from -4 to 44 degrees, their lengths falling from 96 to 78 as t
    /// goes from 0 to 1. The first three use Third and the last two Second, since t = 0.5 fails the
    /// test. Starting at -4 makes the two sides cross at the centre and leaves no gap.
    /// </summary>
    public static Shape Parrot() => At(
        Mirror(lit => Fan(5, -4, 44, t => Cell(Petal(96 - 18 * t, 15, 0.7), t > 0.5 ? Second : Third, lit, 2), 2, -56)) +
        Half("M0 -72C46 -74 76 -44 74 -2C72 40 40 70 0 78", Main, 3) +
        Mirror(lit => Cell("M16 -22C36 -38 68 -24 68 4C62 32 30 34 18 14Z", Face, lit, 2) + Stroke("M34 16L60 12M38 24L56 22", "#C04A2A", 2.4)) +
        Both(RoundEye(42, -8, 13, "#FFD23C")) + Half("M0 -18C20 -22 32 -4 28 20C24 44 10 58 0 82", Dark, 2.6) + Half("M0 -18C12 -18 18 -8 16 2L0 8", Metal, 2) +
        Gem(0, -48, 28), 0, 2, 0, 1.06);

    /// <summary>
    /// Here the feathers follow the head and face, so they lie over them and sweep out past the
    /// head's edge. The eyes come afterwards to stay uncovered. The face outline starts at -22 on
    /// the centre line and rises to each side, which leaves a point of Main between the eyes.
    /// </summary>
    public static Shape Penguin() => At(
        Half("M0 -78C52 -80 80 -42 78 4C76 48 44 78 0 82", Main, 3) + Half("M0 -22C14 -50 54 -44 58 -6C62 32 36 66 0 74", Face, 2.2) +
        Mirror(lit => Fan(4, 62, 96, t => Cell(Petal(78, 8, 0.6), Second, lit, 1.8), 20, -44)) +
        BeastEyes(29, -10, 13, "#3F8CE0") + Blush(42, 34) + Half("M0 8C16 4 32 10 40 20C26 34 10 36 0 36", Metal, 2.4) + Stroke("M-34 20Q0 26 34 20", "#7A4310", 2.4) +
        Gem(0, -54, 28), 0, 0, 0, 1.08);

    /// <summary>
    /// Each tuple holds a comb feather's x, length and angle, listed from the outside in so that
    /// the tallest, at x = 0, lands on top. The test &lt;= 0 counts that middle feather as lit. The
    /// wattles start at 40 and the beak ends at 44, so the beak, added later, covers their upper
    /// ends.
    /// </summary>
    public static Shape Rooster() => At(
        Each([(-26.0, 44.0, -24.0), (26, 44, 24), (-13, 56, -10), (13, 56, 10), (0, 66, 0)], p => At(Cell(Petal(p.Item2, 17, 0.7), Third, p.Item1 <= 0, 2.2), p.Item1, -56, p.Item3)) +
        Half("M0 -68C42 -70 64 -42 62 -4C62 34 40 60 0 70", Main, 3) +
        Mirror(lit => Cell("M4 40C24 38 36 56 30 82C24 100 8 98 4 80Z", Third, lit, 2.2)) +
        Mirror(lit => Cell("M16 -16C34 -32 62 -20 60 4C52 24 26 22 16 8Z", Third, lit, 2)) +
        BeastEyes(38, -4, 13, "#F2A82A") + Half("M0 -4C16 -6 26 8 24 18C14 32 6 38 0 44", Metal, 2.4) + Stroke("M-20 17Q0 24 20 17", "#7A4310", 2.4) +
        Gem(0, -42, 26), 0, 4, 0, 1.08);
}
