/*
 * Draws whole creatures as Shape values, each a sum of pieces in which a later term hides an
 * earlier one, so limbs or wings mostly come before the body, and face and gem after it. Some are
 * drawn piece by piece; others, such as Hydra, Cerberus and Hollow, assemble ready heads, busts
 * and held things. Symmetrical parts are given for the right side and doubled by Half, Both or
 * Mirror, which also passes a lit flag for shading, while SeaDragon and Pegasus, seen in profile,
 * place their pieces singly. A face is often its own group, so that one At moves and sizes it.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;

namespace Quorvel.Tools.Art.Elements;

internal static partial class Wholes
{
    /// <summary>
    /// size is the radius of the coloured iris, not of the whole eye: the 18 that Octopus passes
    /// gives a dark rim of 27, a white of 22.5, an iris of 18 and a pupil of 9.9. The spots must go
    /// from large to small, since each covers the middle of the one before. x and y place the right
    /// eye and Both adds the left, so x has to stay above 1.5 * size to keep the rims apart, as 40
    /// does against 27. Both is enough here, without Mirror, because no spot takes a lit flag.
    /// </summary>
    private static Shape Gaze(double x, double y, double size, string colour = "#FFC93C") =>
        Both(Spot(x, y, size * 1.5, Ink) + Spot(x, y, size * 1.25, "#FFFCF3") + Spot(x, y, size, colour) + Spot(x, y, size * 0.55, Ink) +
        Spot(x - size * 0.35, y - size * 0.4, size * 0.3, "#fff"));

    /// <summary>A drop of slime with a smile.</summary>
    public static Shape Slime() =>
        Half("M0 84C70 84 120 96 150 122C186 130 180 166 140 166C120 184 80 170 60 178C40 186 20 182 0 182", Main, 3) +
        Cell("M14 -150C-6 -120 20 -96 64 -68C124 -30 150 20 146 76C140 140 76 160 0 160C-76 160 -140 140 -146 76C-150 10 -110 -40 -64 -70C-30 -92 -30 -140 14 -150Z", Main, true, 3.4) +
        Glow(0, 80, 130, 80, "#E8FFF8") + Fill("M146 76C140 140 76 160 0 160C70 140 136 100 112 -24C136 6 148 40 146 76Z", Ink, 0.14) +
        Stroke("M-112 30C-106 0 -88 -26 -62 -44", "#fff", 13, 0.85) + Spot(-116, 58, 7, "#fff", 0.85) +
        Each([(X: 96.0, Y: 116.0, R: 9.0), (X: 70, Y: 134, R: 5), (X: -84, Y: 124, R: 7), (X: 72, Y: -24, R: 8)], b => Spot(b.X, b.Y, b.R, "#fff", 0.5)) +
        At(Features.BeastEyes(27, 8, 13, "#7A5CE8") + Features.Blush(47, 31) + At(Features.Laugh(), 0, -10), 0, 18, 0, 1.8) + Gem(0, -46, 40) +
        Each([(X: -150.0, Y: -40.0, T: -40.0), (X: 140, Y: -70, T: 36)], d => At(Cell(Petal(44, 20, 0.3), Second, true, 2.4), d.X, d.Y, d.T + 180));

    /// <summary>A toadstool that has had enough.</summary>
    public static Shape Mushroom() =>
        Mirror(lit => At(Fan(4, -50, 50, t => Cell(Petal(70 - 30 * Math.Abs(t - 0.5), 13), Third, lit, 2)), 118, 206) + Cell("M14 196C14 176 66 172 72 198C72 216 14 216 14 196Z", Second, lit)) +
        Mirror(lit => Cell("M64 150C90 152 104 138 108 118L126 124C122 160 96 174 66 174Z", Skin, lit) + Disc(118, 114, 17, Skin, lit)) +
        Half("M0 20C56 20 74 80 82 140C86 188 46 200 0 200", Skin, 3) + Half("M0 58C80 62 150 50 152 10L0 0", Second, 2.4) + Both(Vein("M30 34L34 56M70 32L82 52M110 26L124 42", 2.4, 0.9)) +
        Half("M0 -140C100 -140 158 -66 154 4C146 34 80 34 0 32", Main, 3.4) + Stroke("M-124 -44C-112 -78 -88 -104 -58 -116", "#fff", 9, 0.6) +
        Disc(0, -84, 30, Face) + Mirror(lit => Disc(76, -62, 22, Face, lit) + Disc(116, -8, 15, Face, lit) + Disc(40, -8, 15, Face, lit)) + Gem(0, -84, 38) +
        Features.BeastEyes(33, 108, 18, "#8C5BFF") + Both(Stroke("M14 90L52 76", Ink, 6) + Oval(56, 140, 18, 13, "#FF6A7A", 0.7)) + Stroke("M-14 152Q0 136 14 152", "#8C2440", 5) +
        Both(At(Stroke("M0 0L18 -22M14 12L40 0M-16 -8L-14 -34", "#FFF4DC", 7), 122, -108));

    /// <summary>A treasure chest with teeth.</summary>
    public static Shape Mimic() =>
        Half("M0 -150C90 -154 150 -110 154 -40L150 10L0 10", Main, 3.4) + Half("M0 -118C76 -120 118 -90 122 -30L0 -30", Second, 2.4) +
        Half("M0 -12L150 -12L146 70L0 70", Dark, 3) +
        Both(Repeat(6, i => Fill($"M{2 + i * 24} -12L{13 + i * 24} {26 - i % 2 * 8}L{25 + i * 24} -12ZM{4 + i * 23} 72L{14 + i * 23} {42 + i % 2 * 8}L{25 + i * 23} 72Z", "#FFF4DC"))) +
        Cell("M-30 40C-10 30 30 30 46 44C70 90 60 150 26 170C0 166 10 120 -30 40Z", Third, true, 3) + Stroke("M10 56C30 90 34 120 28 150", "#7A1230", 3) +
        Half("M0 70L150 70L140 180L0 180", Main, 3.4) +
        Mirror(lit => Cell("M92 -134L116 -124L126 -12H98Z", Metal, lit, 2.2) + Cell("M98 70H122L114 180H94Z", Metal, lit, 2.2)) +
        Half("M0 70L150 70L148 90L0 90", Metal, 2.4) + Eyes(52, -66, 20, 13, -12, "#FFB03C") + Disc(0, 116, 22, Metal) + Gem(0, 116, 30);

    /// <summary>A long dragon coiled about itself.</summary>
    public static Shape Serpent() => Each([(X: 0.0, Y: 210.0, R: 150.0, T: 0), (X: 0, Y: 140, R: 120, T: 1), (X: 0, Y: 84, R: 92, T: 0)], c =>
        Cell($"M{-c.R} {c.Y}C{-c.R} {c.Y - 56} {c.R} {c.Y - 56} {c.R} {c.Y}C{c.R} {c.Y + 64} {-c.R} {c.Y + 64} {-c.R} {c.Y}Z", c.T == 0 ? Main : Second, true, 3.2) +
        Cell($"M0 {c.Y - 42}C{c.R * 0.7} {c.Y - 42} {c.R} {c.Y - 20} {c.R} {c.Y}C{c.R} {c.Y + 32} {c.R * 0.6} {c.Y + 48} 0 {c.Y + 48}Z", c.T == 0 ? Main : Second, false, 0) +
        Repeat(9, i => At(Cell("M-9 0C-9 12 -3 18 0 22C3 18 9 12 9 0Z", Third, i < 5, 1.4), (i - 4) * c.R * 0.2, c.Y + 14 - Math.Abs(i - 4) * 2.6))) +
        Each([-118.0, 122], x => At(Fan(5, -40, 40, t => Cell(Petal(52, 12), Third, t < 0.5, 2)), x, x < 0 ? 150 : 96, x < 0 ? -70 : 70)) + At(Heads.Ryu(), 0, -6);

    /// <summary>A firebird with its wings spread.</summary>
    public static Shape Phoenix() =>
        Mirror(lit => Fan(5, 150, 196, t => Cell(Petal(250 - 40 * t, 20, 0.8), t * 4 % 2 < 1 ? Second : Third, lit, 2.2) +
        At(Disc(0, 0, 13, Main, lit, 2) + Spot(0, 0, 6, "#FFF0B0"), 0, -200 + 32 * t), 8, 60)) +
        Mirror(lit => Backs.Plumes(9, 112, 4, 150, 220, 25, Second, lit, 40, 70) + Backs.Plumes(7, 108, 10, 110, 160, 23, Main, lit, 38, 64) +
        Backs.Plumes(5, 100, 20, 70, 100, 20, Third, lit, 34, 56, veins: false)) +
        Half("M0 -20C50 -10 74 50 62 110C50 150 20 170 0 180", Main, 3) +
        Repeat(4, r => Mirror(lit => Repeat(3, i => At(Cell("M-12 0C-13 16 -6 26 0 32C6 26 13 16 12 0Z", r % 2 == 0 ? Third : Second, lit, 1.6), 10 + i * 20 - r % 2 * 8, 30 + r * 28)))) +
        At(Heads.Eagle(), 0, -56, 0, 0.78);

    /// <summary>A snail with a house of enamel.</summary>
    public static Shape Snail() =>
        At(Cell(Petal(350, 74), Horn, true, 3) + Vein("M0 -10V-320", 3) + Both(Repeat(5, i => Vein($"M0 {-50 - i * 50}L38 {-90 - i * 48}"))), 172, 176, -89) +
        Cell("M-136 40C-150 110 -130 168 -70 172H110C150 172 168 160 170 146C120 140 60 120 -30 100L-30 40Z", Second, true, 3.2) +
        Disc(52, 40, 110, Main, true, 3.4) + Repeat(12, i => At(Cell("M0 0L-27 -100A104 104 0 0 1 27 -100Z", i % 3 == 0 ? Third : i % 3 == 1 ? Main : Metal, true, 3), 52, 40, i * 30)) +
        Disc(46, 48, 66, Main, true, 3) + Repeat(8, i => At(Cell(Petal(62, 20, 0.7), i % 2 == 0 ? Face : Third, true, 2), 46, 48, i * 45)) + Gem(46, 48, 46) +
        Stroke("M0 -38C22 -54 50 -60 78 -54", "#fff", 9, 0.7) +
        At(Mirror(lit => At(Cell("M-6 0H6L4 -56H-4Z", Second, true, 2.2) + Disc(0, -62, 13, Third, lit, 2.2), 22, -44, 16)) + Raise(Disc(0, 0, 64, Second, true, 3)) +
        Features.BeastEyes(25, -2, 14, "#1FA88C") + Features.Blush(42, 24) + At(Features.Laugh(), 0, -16), -92, 26, -6);

    /// <summary>An octopus with a crown of arms.</summary>
    public static Shape Octopus() => Mirror(lit => Each([(Turn: 168.0, Size: 0.8), (Turn: 140, Size: 0.95), (Turn: 112, Size: 0.98), (Turn: 84, Size: 0.86)], a =>
        At(Cell("M-20 0C-34 -70 34 -110 20 -170C10 -214 44 -240 70 -222C92 -202 78 -172 58 -180C66 -196 52 -208 42 -194C44 -150 60 -130 46 -90C36 -60 22 -30 22 0Z", Main, lit) +
        Repeat(5, i => Disc(8 + 14 * Math.Sin(i * 0.9), -30 - i * 35, 7, Third, lit, 1.4)), 26, 50, a.Turn, a.Size))) +
        Half("M0 -150C90 -150 120 -80 110 -10C104 40 70 80 0 84", Main, 3.4) +
        Mirror(lit => Disc(62, -96, 16, Second, lit, 2.2) + Disc(84, -50, 11, Second, lit, 2) + Disc(30, -122, 10, Second, lit, 2)) + Gaze(40, -6, 18) + SternBrows() +
        Stroke("M-22 46Q0 58 22 46", Ink, 5) + Gem(0, -70, 40);

    /// <summary>
    /// One stroke gives the right brow and Both adds the left. The inner end (16, -34) lies 12
    /// lower than the outer end (62, -46), and this fall towards the middle makes the frown. The
    /// numbers are fixed to suit Gaze(40, -6, 18) in Octopus: the rim of that eye reaches up to -6
    /// - 27 = -33, while the brow at x 40 runs near -40 with its lower edge at about -36, so it
    /// just clears the eye. If those eyes are moved or resized, this path has to follow.
    /// </summary>
    private static Shape SternBrows() => Both(Stroke("M16 -34L62 -46", Ink, 8));

    /// <summary>A crab that plays cards with its claws.</summary>
    public static Shape Crab() =>
        Mirror(lit => Repeat(3, i => At(Cell("M0 -12C40 -26 72 -6 78 44C60 18 36 8 0 14Z", Main, lit, 2.6), 94 - i * 16, 74 + i * 26, i * 16))) +
        Mirror(lit => Cell("M84 30C108 14 116 -10 114 -40H142C146 0 130 40 100 60Z", Second, lit) + At(Cell("M-27 -38H27V38H-27Z", Face, true) + Gem(0, -6, 34), 126, -138, 10) +
        Cell("M128 -22C78 -28 70 -92 102 -130C104 -104 112 -92 126 -84C140 -94 150 -108 152 -128C186 -90 178 -26 128 -22Z", Main, lit, 3)) +
        Half("M0 -24C22 -24 30 -30 40 -36L52 -20L76 -22L82 -4L106 2C122 22 128 46 124 72C116 128 60 146 0 146", Main, 3.4) +
        Half("M0 104C50 104 90 94 114 76C104 122 56 136 0 136", Second, 2.4) + Stroke("M-104 44C-100 26 -90 14 -76 6", "#fff", 8, 0.6) +
        At(Features.BeastEyes(27, 6, 13, "#2F8CE8") + Features.Blush(48, 29) + At(Features.Laugh(), 0, -14), 0, 32, 0, 1.6) + Gem(0, -2, 32);

    /// <summary>One great eye on bat's wings.</summary>
    public static Shape Watcher() =>
        At(Backs.BatWings(), 0, -20, 0, 0.9) + Fan(9, 140, 220, t => Cell("M-7 0C-14 30 14 50 0 92C-2 50 -14 30 7 0Z", Second, t > 0.5, 2), 0, 20) +
        Disc(0, 0, 108, Main, true, 3.4) + Cell("M0 -108A108 108 0 0 1 0 108Z", Main, false, 0) +
        Cell("M-94 0C-50 -70 50 -70 94 0C50 64 -50 64 -94 0Z", Face, true, 3) + Glow(0, 0, 90, 90, "#FFB03C") + Disc(0, -2, 44, Third, true, 2.6) +
        Repeat(16, i => At(Vein("M0 -22V-40", 2.6, 0.9), 0, -2, i * 22.5)) + Fill("M0 -36C14 -14 14 12 0 34C-14 12 -14 -14 0 -36Z", Ink) + Spot(-14, -20, 9, "#fff") +
        Gem(0, -84, 30);

    /// <summary>A turtle that carries an island.</summary>
    public static Shape Island() =>
        Mirror(lit => Cell("M90 130C136 126 176 156 176 196C140 208 100 194 76 170Z", Second, lit, 3) + Vein("M150 196L140 178M126 194L120 178", 2.4, 1)) +
        Half("M0 0C100 -2 154 60 152 132C112 160 50 166 0 166", Main, 3.4) + Half("M0 146C50 146 112 140 152 116C162 126 160 138 152 144C112 168 50 174 0 174", Metal, 2.4) +
        Mirror(lit => Each([(X: 62.0, Y: 70.0), (X: 112, Y: 96)], p => Cell($"M{p.X - 26} {p.Y}L{p.X - 12} {p.Y - 22}H{p.X + 12}L{p.X + 26} {p.Y}L{p.X + 12} {p.Y + 22}H{p.X - 12}Z", Third, lit, 2.2))) +
        Each([(X: 52.0, T: 14.0, S: 0.9), (X: -64, T: -16, S: 0.66)], p => At(Cell("M-9 0C-4 -50 -8 -90 -4 -120H6C4 -90 8 -50 11 0Z", Horn, true, 2.4) +
        Fan(7, -115, 115, t => Cell(Petal(76, 19, 0.6), Main, t < 0.5, 2.2) + Vein("M0 -10V-60", 1.4), 0, -120), p.X, 0, p.T, p.S)) +
        Half("M0 -62H26V-10H0", Face, 2.2) + Half("M0 -96C12 -74 26 -64 44 -60L38 -52H0", Third, 2.2) + Fill("M-8 -16V-36Q0 -46 8 -36V-16Z", Ink) +
        Half("M0 -20C50 -22 92 -4 102 28C84 42 72 26 56 38C36 50 20 32 0 42", Bone) +
        At(Raise(Half("M0 -54C44 -54 66 -26 66 8C66 42 36 56 0 56", Second, 3)) + Features.BeastEyes(28, 0, 14, "#B8702A") + Features.Blush(46, 25) + At(Features.Smile(), 0, -22, 0, 1.2) + Gem(0, -32, 26), 0, 134);

    /// <summary>A whale among the clouds.</summary>
    public static Shape Whale() =>
        Each([(X: -112.0, Y: 176.0), (X: 118, Y: 168), (X: 0, Y: 196)], c => At(Billow(), c.X, c.Y)) +
        At(Fan(5, -64, 64, t => Cell(Petal(104 - 50 * Math.Abs(t - 0.5), 17, 0.8), Second, true, 2.2), -44, -72) +
        Cell("M118 -24C88 -30 74 -58 78 -88C104 -88 122 -76 132 -58C138 -80 156 -94 180 -96C188 -62 174 -32 150 -22L146 30H110Z", Main, false, 3) +
        Cell("M-164 30C-164 -66 -70 -100 10 -68C60 -48 84 6 118 -24L150 -22C156 80 70 136 -30 132C-110 128 -164 96 -164 30Z", Main, true, 3.4) +
        Cell("M-160 60C-110 84 0 84 112 74C80 116 24 134 -30 132C-94 128 -146 108 -160 60Z", Face, true, 2.6) + Repeat(6, i => Vein($"M{-120 + i * 32} 80Q{-114 + i * 30} 106 {-92 + i * 25} 122", 2.6, 0.9)) +
        Stroke("M-140 -8C-130 -36 -108 -54 -82 -62", "#fff", 9, 0.7) + Each([(X: 40.0, Y: -14.0), (X: 70, Y: 18), (X: 106, Y: 22)], s => At(Cell(Star(13, 0.45, 5), Third, true, 1.4), s.X, s.Y)) +
        At(Cell(Petal(84, 34, 0.6), Main, false, 2.8), 30, 66, 140) + Gem(-54, -40, 36) +
        At(Features.BeastEyes(32, 6, 12, "#2F4BC8") + Features.Blush(52, 27) + At(Features.Laugh(), 0, -20), -58, 12, 0, 1.45), 0, 30, -6);

    /// <summary>
    /// A cloud around its own origin, which Whale places three times. The two strokes of the Vein
    /// start at (-14, -30) and (50, -16), the points where the outline dips between its lobes, so
    /// they carry the edge on into the cloud; move such a point and the stroke's start must go with
    /// it. Whale adds the clouds before the animal, whose belly then covers their tops, and keeps
    /// them outside the At that tilts it by -6 degrees, so they stay level.
    /// </summary>
    private static Shape Billow() =>
        Cell("M-70 26C-100 26 -98 -14 -68 -12C-68 -46 -28 -54 -14 -30C0 -62 54 -52 50 -16C90 -26 100 26 66 26C30 40 -30 40 -70 26Z", Face) + Vein("M-14 -30C-8 -10 -30 0 -38 -14M50 -16C48 2 30 6 24 -4", 2.4, 1);

    /// <summary>A little spirit of light.</summary>
    public static Shape Wisp() =>
        Glow(0, 20, 190, 190, "#BFF6FF") +
        Cell("M0 -130C30 -80 96 -60 96 24C96 90 50 126 0 126C-50 126 -96 90 -96 24C-96 -20 -60 -30 -50 -66C-30 -50 -26 -40 -22 -24C-6 -50 -12 -90 0 -130Z", Main, true, 3.2) +
        Cell("M6 -56C24 -30 62 -14 62 34C62 74 34 96 0 96C-34 96 -62 74 -62 34C-62 10 -46 4 -38 -10C-28 0 -22 8 -18 18C0 0 0 -30 6 -56Z", Face, true, 2.4) +
        Both(Cell("M21 30C28 22 36 22 38 34C38 48 26 52 21 44Z", Dark, true, 0)) + Both(Spot(48, 58, 9, "#FF9AA8", 0.8)) + Stroke("M-10 58Q0 66 10 58", Ink, 4) +
        Each([(X: -150.0, Y: -40.0, S: 20.0), (X: 140, Y: -70, S: 26), (X: 150, Y: 90, S: 17), (X: -140, Y: 110, S: 15)], w => At(Cell(Star(w.S, 0.3), Second, true, 1.8), w.X, w.Y));

    /// <summary>A chick that is still half egg.</summary>
    public static Shape Hatchling() =>
        Half("M0 -110C60 -110 92 -60 90 0L0 30", Main, 3) + Fan(3, -28, 28, t => Cell(Petal(54, 13), Second, t < 0.5, 2), 0, -100) + Gaze(32, -40, 13) +
        Half("M0 -30C16 -30 24 -18 18 -10L0 6", Metal, 2.4) + Both(Spot(62, -12, 10, "#FF9A7A", 0.8)) +
        Mirror(lit => Cell("M84 -10C120 -30 150 -20 160 6C140 26 106 24 86 14Z", Main, lit)) +
        Half("M0 20L26 -4L48 26L74 0L100 24C120 110 70 180 0 182", Face, 3.4) + Mirror(lit => Disc(56, 88, 16, Third, lit, 2.2) + Disc(24, 140, 12, Second, lit, 2)) +
        Gem(0, 76, 46);

    /// <summary>A soldier carved of wood, on a base.</summary>
    public static Shape Soldier() =>
        Half("M0 186L90 186L100 214L0 214", Third, 3) + Half("M0 40L56 40L66 190L0 190", Main, 3) + Half("M0 108L62 108L64 124L0 124", Face, 2.2) +
        Mirror(lit => Cell("M56 46L84 56L90 130L68 134Z", Main, lit, 2.8) + Disc(80, 142, 13, Face, lit, 2.2)) + Both(Vein("M0 64H48M0 88H50", 4, 1)) +
        Half("M0 -46C44 -46 56 -22 54 4C50 32 26 44 0 44", Face, 2.8) + Half("M0 -150C40 -150 52 -140 52 -128L56 -34L0 -34", Dark, 3) +
        Half("M0 -56L58 -52L60 -34L0 -30", Metal, 2.2) + Both(Spot(22, -4, 6, Ink) + Spot(36, 14, 8, "#FF8A7A", 0.8)) + Stroke("M-10 20Q0 28 10 20", "#8C1038", 4) +
        At(Cell(Petal(50, 12), Third, true, 2.2), 0, -146) + Gem(0, -96, 40);

    /// <summary>A hydra: three necks, one temper.</summary>
    public static Shape Hydra() =>
        Each([(X: -92.0, T: -26.0), (X: 92, T: 26)], n => At(Cell("M-34 190C-44 100 -26 60 -22 20H22C26 60 44 100 34 190Z", Second, n.X < 0, 3) +
        Repeat(6, i => Vein($"M{-26 - i * 1.4} {50 + i * 22}Q0 {60 + i * 22} {26 + i * 1.4} {50 + i * 22}", 2.6, 0.8)) +
        At(Heads.Drake(), 0, -20, 0, 0.62), n.X, 20, n.T * 0.7)) +
        Busts.Scales() + At(Heads.Drake(), 0, -16, 0, 0.9);

    /// <summary>Three hounds' heads on one collar: one laughs, one is angry, one weeps.</summary>
    public static Shape Cerberus() =>
        At(InMood(Mood.Joyful, Heads.Wolf()), -96, 20, -14, 0.8) + At(InMood(Mood.Tearful, Heads.Wolf()), 96, 20, 14, 0.8) + Busts.Mane() +
        At(InMood(Mood.Fierce, Heads.Wolf()), 0, -10, 0, 0.92);

    /// <summary>A heap of armour with nobody inside.</summary>
    public static Shape Hollow() =>
        At(Held.Sword(), 150, 190, 16) + At(Held.RoundShield(), -130, 170, -8, 0.9) + Busts.Armour() + At(Heads.GreatHelm(), 0, -34, 8) + Glow(0, 40, 60, 30, "#7CFFE9");

    /// <summary>A sea dragon in profile, risen from three waves.</summary>
    public static Shape SeaDragon() =>
        Each([(X: 134.0, Y: -6.0, T: 64.0), (X: 160, Y: 44, T: 84), (X: 158, Y: 100, T: 104)], f => At(Fin(), f.X, f.Y, f.T, 0.8)) +
        Cell("M20 26C80 -10 178 10 176 110C174 190 110 210 96 260H-44C-40 180 74 190 92 116C98 84 70 66 26 74Z", Main, true, 3.4) +
        Cell("M26 74C70 66 98 84 92 116C74 190 -40 180 -44 260H4C4 210 116 190 124 112C126 66 80 44 36 46Z", Second, true, 2.6) +
        Vein("M62 46L58 70M92 56L80 76M114 78L92 92M124 106L94 110M118 134L88 128M102 158L74 150M78 178L52 170M50 198L22 188M24 220L-8 208", 2.6, 0.9) +
        At(Fin(), 52, 4, 58, 0.9) + Each([(T: 16.0, S: 0.8), (T: 0, S: 1.0)], h => At(Cell("M-12 0C-10 -44 26 -84 84 -92C62 -72 50 -44 34 4Z", Horn, true, 2.8) + Vein("M-2 -30L30 -18M16 -58L40 -42M40 -76L54 -62", 2), 22, -44, h.T, h.S)) +
        Fill("M-118 14L40 28L30 62L-104 46Z", "#5E0A24") + Cell("M-60 48C-40 32 -10 34 20 46L10 62H-50Z", Skin, true, 0) +
        Cell("M60 26C30 40 -20 38 -54 54C-78 58 -98 54 -110 42C-116 62 -98 80 -70 82C-24 90 36 96 66 62Z", Second, true, 3) +
        Fill("M-98 52L-92 32L-82 56ZM-72 58L-64 40L-54 54Z", "#FFF4DC") +
        Cell("M66 40C84 -4 66 -56 20 -64C-4 -68 -24 -60 -34 -46C-64 -42 -104 -36 -126 -20C-142 -8 -140 14 -126 20C-100 26 -62 18 -34 26C-4 34 22 54 48 58Z", Main, true, 3.4) +
        Fill("M-122 19L-112 42L-104 20ZM-88 20L-80 38L-70 19ZM-54 21L-46 36L-36 24Z", "#FFF4DC") + Stroke("M-120 -4Q-112 -14 -102 -8", Ink, 5) + Vein("M-70 -22C-50 -30 -40 -28 -34 -20M-86 -16L-92 -4", 2.6) +
        Features.KeenEye(-8, -16, 20, 10, "#FFD23C", left: true) + Cell("M-40 -32C-24 -58 14 -62 42 -40C18 -44 -10 -38 -40 -32Z", Third, true, 2.2) + Vein("M-116 16C-150 40 -130 84 -160 104", 5, 1) +
        Each([(X: 88.0, Y: 212.0), (X: -102, Y: 206), (X: -10, Y: 226)], w => Raise(At(Breaker(), w.X, w.Y)));

    /// <summary>
    /// Stands on a base at y 6 near the origin, so At can set the base on the body's edge and turn
    /// the fin outward. Each of the three ribs stops 4 units below a tip of the outline, as -80
    /// does against -84, and has to follow if that tip moves. SeaDragon places three at 0.8 before
    /// the neck, which hides their bases, with turns of 64, 84 and 104 degrees going down its
    /// curve. A fourth, at 0.9, comes after the neck but before the head, so it shows over the one
    /// and is rooted behind the other.
    /// </summary>
    private static Shape Fin() =>
        Cell("M-34 6L-44 -54Q-22 -44 -6 -84Q12 -52 42 -62L36 6Z", Third, true, 2.6) + Vein("M-20 4L-42 -50M0 4L-6 -80M20 4L40 -58", 2.2, 0.9);

    /// <summary>A wave about to break.</summary>
    private static Shape Breaker() =>
        Cell("M-84 60C-96 -8 -50 -62 6 -60C52 -58 62 -18 38 -6C36 -28 8 -30 4 -8C2 20 44 44 96 60Z", Second, true, 3) + Cell("M-56 60C-64 8 -36 -34 2 -38C-24 -10 -14 36 30 60Z", Main, true, 2.2) +
        Each([(X: -20.0, Y: -58.0, R: 11.0), (X: 8, Y: -62, R: 13), (X: 36, Y: -48, R: 11), (X: 46, Y: -24, R: 8)], f => Disc(f.X, f.Y, f.R, Face, true, 2));

    /// <summary>A winged horse in profile; its mane is the trail of a falling star.</summary>
    public static Shape Pegasus() =>
        Backs.Plumes(9, 74, 4, 170, 380, 34, Second, false, 50, 210) + Backs.Plumes(7, 72, 12, 130, 280, 31, Face, false, 48, 206) + Backs.Plumes(5, 70, 20, 90, 180, 27, Second, false, 46, 202, veins: false) +
        Raise(Cell("M24 -90L22 -146C46 -134 62 -112 60 -84Z", Main, false, 3) +
            Cell("M20 -98C-4 -100 -22 -84 -34 -62C-54 -26 -78 -2 -98 26C-110 44 -104 62 -86 66C-62 70 -44 60 -28 54C-12 56 0 58 6 66C4 104 -52 146 -64 250H112C106 170 76 100 82 20C86 -40 64 -96 20 -98Z", Main, true, 3.4) +
            Cell("M30 -6C40 40 40 110 14 160C4 190 0 220 0 250H112C106 170 76 100 82 20C86 -40 78 -70 62 -84C48 -60 32 -40 30 -6Z", Main, false, 0) +
            Cell("M-66 -14C-78 0 -90 14 -98 26C-110 44 -104 62 -86 66C-62 70 -44 60 -30 54C-36 28 -48 4 -66 -14Z", Skin, true, 2)) +
        Raise(Repeat(9, i => At(Cell(Petal(84 - i * 2, 25, 0.55), i % 2 == 0 ? Third : Metal, i > 3, 2.4), 54 + 5 * Math.Min(i, 4) - 5 * Math.Max(i - 6, 0), 128 - i * 26, 134 - i * 12))) +
        Stroke("M-88 50C-76 54 -64 52 -54 46", "#A8384A", 4) + Oval(-88, 32, 5, 7, "#A85A62") + Features.BeastEye(-18, -30, 17, "#4A6AE8", left: true) + Oval(-14, 14, 14, 8, "#FF7A8A", 0.5) +
        Each([(T: -8.0, L: 74.0), (T: -34, L: 62), (T: 20, L: 58)], f => At(Cell(Petal(f.L, 16, 0.5), Third, f.T < 0, 2.2), 30, -102, 218 + f.T)) +
        Vein("M-56 206C-20 190 50 194 100 182", 9, 1) + Disc(6, 192, 24, Metal) + Gem(6, 192, 36);
}
