/*
 * Composes the emblems behind a figure from small outlines and returns each as a Shape. The
 * methods keep no state: they build parts around an origin, place them with At, repeat them with
 * Each, Repeat or Fan, and join them with + from back to front, so the order of the terms matters.
 * Mirror hands its builder a lit flag, which goes on to the cells to tell the two sides apart.
 * Outlines given to Half start and end on x = 0, where the two halves meet. Several paths write a
 * minus sign before a hole, so the lengths put there must be positive.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;

namespace Quorvel.Tools.Art.Elements;

internal static partial class Backs
{
    /// <summary>
    /// Each wing is a pair of cells, a broad one and a smaller one inside it in another paint and
    /// with a thinner line. The inner outline has to stay within the outer one and come after it,
    /// or the border of colour is lost. The builder describes one side of the butterfly, at
    /// positive x, and Mirror supplies the other.
    /// </summary>
    public static Shape Butterfly() => Mirror(lit =>
        Cell("M26 130C60 20 120 -90 196 -96C236 -40 196 80 60 150Z", Main, lit, 3) + Cell("M50 96C80 20 130 -50 184 -62C200 -20 160 60 74 112Z", Second, lit, 2) +
        Cell("M30 140C90 120 170 130 186 190C180 260 100 270 40 180Z", Third, lit, 3) + Cell("M60 156C100 146 146 156 156 192C146 226 100 222 64 178Z", Main, lit, 2) +
        Disc(158, -24, 17, Face, lit, 2) + Disc(112, 192, 13, Face, lit, 2) +
        Vein("M30 134C80 60 130 0 190 -90M30 134C90 80 150 30 206 -40M34 148C90 150 140 170 182 200", 2.4, 0.7));

    /// <summary>Clear wings of a dragonfly.</summary>
    public static Shape GlassWings() => Mirror(lit => Each([(Turn: 38.0, Length: 250.0), (Turn: 70, Length: 240), (Turn: 104, Length: 200)], p =>
        At(Cell(Petal(p.Length, 36, 0.7), Face, lit) +
        Vein($"M0 0V-{p.Length * 0.94}M0 -{p.Length * 0.3}L20 -{p.Length * 0.5}M0 -{p.Length * 0.3}L-20 -{p.Length * 0.5}M0 -{p.Length * 0.55}L20 -{p.Length * 0.72}M0 -{p.Length * 0.55}L-20 -{p.Length * 0.72}", 1.8, 0.7), 30, 110, p.Turn)));

    /// <summary>A peacock's fan of eyes.</summary>
    public static Shape Peacock() =>
        Each([(Length: 250.0, Count: 15, Spread: 180.0), (Length: 190, Count: 12, Spread: 160), (Length: 130, Count: 9, Spread: 130)], row => Fan(row.Count, -row.Spread / 2, row.Spread / 2, t =>
        Cell(Petal(row.Length, 19, 0.8), Main, t < 0.5, 2) +
        At(Disc(0, 0, 17, Third, t < 0.5, 2) + Disc(0, 2, 10, Second, t < 0.5, 1.6) + Spot(0, 4, 4.6, "#12204F"), 0, -row.Length * 0.8) +
        Vein($"M0 -20V-{row.Length * 0.7}", 1.6), 0, 90));

    /// <summary>A ring of thunder drums.</summary>
    public static Shape Drums() =>
        At(Hoop(150, 9), 0, 10) +
        Fan(7, -112, 112, t => At(Disc(0, 0, 34, Third, t < 0.5, 3) + Disc(0, 0, 25, Face, t < 0.5, 2) + Repeat(3, i => At(Fill("M0 0C14 -4 18 -18 8 -22C12 -10 2 -10 0 0Z", "#C0203F"), 0, 0, i * 120)), 0, -150), 0, 10);

    /// <summary>A halo of swords.</summary>
    public static Shape Swords() => Fan(9, -104, 104, t => At(
        Half("M0 -118L11 -100L8 0L0 4", Face, 2) + Cell("M-20 2H20V10H-20Z", Metal, true, 1.8) + Cell("M-5 10H5V34H-5Z", Third, true, 1.6), 0, -96), 0, 20) +
        At(Hoop(92, 5), 0, 20);

    /// <summary>A great crescent with a star at each end.</summary>
    public static Shape Crescent() => At(
        Half("M0 176C100 176 176 98 176 0C176 -60 146 -110 104 -142C130 -100 138 -60 130 -14C118 58 60 104 0 104", Metal, 3) +
        Half("M0 160C90 160 158 90 158 0C158 -34 150 -62 138 -86C148 -20 118 124 0 126", Main, 2) +
        Mirror(lit => At(Cell(Star(26, 0.42, 5), Metal, lit, 2.2), 98, -152)), 0, -6);

    /// <summary>Shards of ice or crystal.</summary>
    public static Shape Crystals() => Each(Enumerable.Range(0, 11).OrderByDescending(i => Math.Abs(i - 5)), i =>
    {
        // Shards shrink by 18 for each place from the middle, and odd ones by 50 more, so that
        // long and short alternate: i = 4 gives 282, i = 5 gives 250 and i = 0 gives 210. The
        // sequence is sorted by distance from 5, outermost first, which puts the middle shard on
        // top of its neighbours.
        var (length, width) = (300 - Math.Abs(i - 5) * 18 - i % 2 * 50, 24 + i % 3 * 5);
        return At(Cell($"M0 0L{width} {-length * 0.72}L0 {-length}L{-width} {-length * 0.66}Z", i % 2 == 0 ? Main : Second, i < 5, 2.4) +
        Fill($"M0 0L0 {-length}L{-width} {-length * 0.66}Z", "#fff", 0.35) + Vein($"M0 -20V{-length}", 1.6), (i - 5) * 12, 170, (i - 5) * 15);
    });

    /// <summary>Arms of an octopus.</summary>
    public static Shape Tentacles() => Mirror(lit => Repeat(4, i =>
        At(Cell("M-20 0C-34 -70 34 -110 20 -170C10 -214 44 -240 70 -222C92 -202 78 -172 58 -180C66 -196 52 -208 42 -194C44 -150 60 -130 46 -90C36 -60 22 -30 22 0Z", i % 2 == 0 ? Main : Second, lit) +
            Each([(X: 10.0, Y: -30.0), (X: 22, Y: -66), (X: 30, Y: -104), (X: 24, Y: -142), (X: 22, Y: -176)], s => Disc(s.X, s.Y, 6, Face, lit, 1.4)), 18, 150, 16 +
            i * 29, 1.06 - i * 0.08)));

    /// <summary>War banners on poles.</summary>
    public static Shape Banners() => Mirror(lit => Each([(Turn: 40.0, Top: 300.0), (Turn: 16, Top: 330)], p =>
        At(Cell("M-4 0H4V-330H-4Z", Dark, lit, 2) + Cell($"M4 -{p.Top}H74L62 -{p.Top - 46}L74 -{p.Top - 96}L62 -{p.Top - 150}H4Z", p.Turn > 20 ? Main : Third, lit) +
        Gem(34, -p.Top + 62, 36) + At(Cell(Petal(34, 10), Metal, lit, 1.8), 0, -326), 44, 210, p.Turn)));

    /// <summary>Cog wheels at work.</summary>
    public static Shape Gears() => Cog(-112, -50, 74, Second) + Cog(116, -20, 84, Main) + Cog(0, -118, 66, Third) + Cog(-136, 96, 56, Main) + Cog(142, 116, 50, Second);

    /// <summary>
    /// Builds the wheel around the origin and moves it to x, y at the end. The sign of x also
    /// serves as the lit flag for the parts, so wheels left of the middle are lit and the others
    /// are not; the hub is lit on both sides.
    /// </summary>
    private static Shape Cog(double x, double y, double radius, Paint paint)
    {
        // Joining with 'L' gives only the points and the lines between them; the M and the Z that
        // make a closed path are added where the cell is built.
        var teeth = string.Join('L', Enumerable.Range(0, 48).Select(i =>
        {
            // Points go round in steps of 7.5 degrees, two on the rim and two at 0.84 of it, which
            // makes 12 teeth. For radius 50 the distances run 50, 50, 42, 42.
            var (r, a) = (i % 4 < 2 ? radius : radius * 0.84, i * Math.PI / 24);
            return $"{r * Math.Cos(a)} {r * Math.Sin(a)}";
        }));
        // Goes from rim to hub: the dark disc covers the inside of the toothed cell, four spokes
        // cross the disc and the small hub hides where they meet. Spokes reach 0.6 of the radius
        // and the disc 0.58, so they touch the rim: 30 against 29 for radius 50. Changing one
        // factor alone could open a gap.
        return At(Cell($"M{teeth}Z", paint, x < 0) + Disc(0, 0, radius * 0.58, Dark, x < 0, 2.4) +
            Repeat(4, i => At(Cell($"M-6 0H6V-{radius * 0.6}H-6Z", Metal, x < 0, 1.6), 0, 0, i * 90 + 20)) + Disc(0, 0, radius * 0.2, Metal, true, 2), x, y);
    }

    /// <summary>Vines with leaves and blossoms.</summary>
    public static Shape Vines() => Mirror(lit => Repeat(4, v =>
        At(Stroke("M0 0C-30 -70 40 -130 0 -230", "#0B2A24", 12) + Vein("M0 0C-30 -70 40 -130 0 -230", 6, 1) +
        Each([(X: -12.0, Y: -40.0, Turn: -60.0), (X: 10, Y: -86, Turn: 60), (X: 16, Y: -130, Turn: 70), (X: 12, Y: -164, Turn: -50), (X: 4, Y: -196, Turn: 60)], l =>
            At(Cell(Petal(56, 17, 0.55), v % 2 == 0 ? Main : Second, lit, 2) + Vein("M0 -6V-40", 1.3), l.X, l.Y, l.Turn)) +
            At(Blossom(Third, lit), 0, -232, 0, 0.6), 20, 160, 10 + v * 31)));

    /// <summary>Long hair that spreads in the wind.</summary>
    public static Shape Hair() => Mirror(lit => Repeat(6, i =>
        Cell($"M{10 + i * 4} -60C{70 + i * 12} {-70 + i * 16} {90 + i * 18} {-20 + i * 34} {100 + i * 16} {60 + i * 34}C{110 + i * 12} {120 + i * 22} {140 + i * 8} {140 + i * 24} {168 + i * 4} {130 + i * 30}C140 {190 + i * 22} 80 {170 + i * 20} 64 {90 + i * 20}C50 40 30 0 10 -20Z", i % 2 == 0 ? Second : Third, lit, 2.2)));

    /// <summary>Bones of wings that once had feathers.</summary>
    public static Shape BoneWings() => Mirror(lit => Repeat(6, i =>
    {
        // Bones grow from 130 to 160 while their roots step down and inwards along the arm and
        // their turn goes from 30 to 160 degrees, which opens the wing like a fan. The arm and its
        // joint are added after them and cover the roots.
        var length = 130 + i * 6;
        return At(Cell($"M-5 0C-9 {-length * 0.4} -3 {-length * 0.8} 0 {-length}C6 {-length * 0.8} 9 {-length * 0.4} 5 0Z", Bone, lit, 2), 112 - i * 5, -90 + i * 24, 30 +
        i * 26);
    }) + Cell("M26 150C50 60 70 -20 102 -104C112 -124 130 -116 126 -98C104 -30 80 70 52 160Z", Bone, lit, 2.8) + Disc(116, -104, 14, Bone, lit, 2.4));

    /// <summary>Curling clouds, as on gilded screens.</summary>
    public static Shape Clouds() => Mirror(lit => At(Cloud(Second, lit), 132, -64, 0, 0.66) + At(Cloud(Face, lit), 128, 28, 0, 0.86) + At(Cloud(Second, lit), 134, 112));

    /// <summary>
    /// Draws one cloud about its own origin, roughly 190 wide, and leaves place and scale to
    /// Clouds; at 0.66 it is about 125 wide. The three curls of the vein begin at the joints of the
    /// outline, (-56, -10), (-8, -30) and (48, -14), so a change to those points has to be made in
    /// both paths.
    /// </summary>
    private static Shape Cloud(Paint paint, bool lit) =>
        Cell("M-56 26C-84 26 -84 -10 -56 -10C-58 -40 -22 -50 -8 -30C6 -58 52 -46 48 -14C70 -18 78 0 72 10C84 14 96 10 106 2C102 24 80 28 60 26Z", paint, lit, 3) +
        Vein("M-56 -10C-40 -10 -36 8 -50 10M-8 -30C2 -16 -4 2 -18 0C-28 -2 -26 -14 -18 -14M48 -14C30 -14 26 6 40 8", 2.6, 1);

    /// <summary>A halo of beams with a pearled ring.</summary>
    public static Shape Halo() => Repeat(16, i =>
    {
        // Width is half the beam's base. Long metal beams alternate with short ones, and 16 steps
        // of 22.5 degrees close the circle. The inner At lifts the base to 108, the radius of the
        // hoop, before the outer one turns it, so the beams stand on the ring with tips 200 and
        // 166 from its centre. A new radius is needed in both places.
        var (width, length) = i % 2 == 0 ? (9, 92) : (6, 58);
        return At(At(Cell($"M-{width} 0L0 -{length}L{width} 0Z", i % 2 == 0 ? Metal : Third, i > 8, 1.8), 0, -108), 0, -6, i * 22.5);
    }) + At(Hoop(108, 6, 16), 0, -6);

    /// <summary>A spider's legs.</summary>
    public static Shape Legs() => Mirror(lit => Repeat(4, i =>
    {
        // Knee is a height, while foot is a sideways shift that sends the knee out and the tip in
        // by 10 on odd legs, so that neighbours differ. For i = 1 the leg runs from (40, 116) over
        // (130, -22) to (186, 98). The disc uses the same two values and so stays on the joint.
        var (knee, foot) = (-86 + i * 64, i % 2 * 10);
        return Cell($"M40 {90 + i * 26}L{120 + foot} {knee}L{196 - foot} {knee + 120}L{186 - foot} {knee + 124}L122 {knee + 26}L54 {106 + i * 26}Z", i % 2 == 0 ? Main : Second, lit) +
        Disc(121 + foot, knee + 10, 10, Metal, lit, 2);
    }));

    /// <summary>A high throne.</summary>
    public static Shape Throne() =>
        Half("M0 -190C30 -168 60 -160 96 -164L118 -120L110 430L0 430", Third, 3.4) + Half("M0 -160C26 -142 54 -134 84 -136L94 -110L88 300L0 300", Main) +
        Mirror(lit => At(Cell(Petal(56, 16), Metal, lit, 2.2), 106, -150, 14) + Disc(106, -146, 12, Metal, lit, 2.2)) +
        At(Cell(Petal(64, 18), Metal, true, 2.4), 0, -180) + Both(Vein("M28 -120V290M58 -116V290", 2.6));

    /// <summary>A household on somebody's back, with a tower of the palace on top.</summary>
    public static Shape Luggage() =>
        At(Carpet(Second), -108, -10, -30) + At(Carpet(Main), 108, -10, 32) +
        Mirror(lit => Cell("M40 -92H76V-130H40Z", Face, lit) + Cell("M32 -126L58 -172L84 -126Z", Second, lit)) + Half("M0 -88H44V-168H0", Face, 3) + Half("M0 -222L56 -162H0", Second, 3) +
        Fill("M-13 -88V-116Q0 -136 13 -116V-88Z", Ink) + Both(Fill("M20 -122V-140Q26 -148 32 -140V-122Z", "#FFD060")) + Cell("M0 -222V-256L38 -244L2 -230", Third, true, 2.2) +
        Half("M0 -96H92C166 -70 196 40 180 200H0", Third, 3.4) + Both(Vein("M60 -94C90 -20 110 60 112 160M130 -74C160 0 176 60 178 130", 7, 1));

    /// <summary>
    /// Draws an upright roll that Luggage leans to either side. The oval has the same half-width of
    /// 20 as the roll and sits on its upper edge at -130 to show the open end, with the vein as the
    /// coil in it; the three must move together. The straps are 12 high and span the full width.
    /// </summary>
    private static Shape Carpet(Paint paint) =>
        Cell("M-20 -130H20V60H-20Z", paint) + Oval(0, -130, 20, 9, "#F7DFA0") + Vein("M-10 -130C-8 -136 10 -134 8 -129C4 -125 -4 -126 -2 -130", 2.4, 1) +
        Each([-100, -70], y => Cell($"M-20 {y}H20V{y + 12}H-20Z", Third, true, 1.8));
}
