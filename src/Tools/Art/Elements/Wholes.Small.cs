/*
 * Builds nine figures as Shape values from path strings, spots and strokes, all centred near the
 * origin. Each public method is a single expression without state or arguments, and its parts are
 * joined with +. The order of the terms is the order of layers, back to front: in Potted a dark
 * stem 16 wide must come before the light one 8 wide on the same path, or it would cover it.
 * Helpers such as Mirror and Both take coordinates for the right-hand side and supply the left.
 * Figures with a simple friendly face share SmallFace, while the others bring their own eyes, and
 * each figure carries one Gem.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;

namespace Quorvel.Tools.Art.Elements;

internal static partial class Wholes
{
    /// <summary>
    /// Eyes and cheeks are given for the right side and doubled by Both; the mouth runs from -8 to
    /// 8 across the middle, so it stays outside. The white glint must follow the Ink spot: its
    /// centre lies about 3.6 from the eye's centre and its radius is 2.4, so it fits wholly inside
    /// the radius of 7 and would vanish beneath it. The face is drawn around its own origin, then
    /// scaled and moved to x, y. For Bubble, with -6, 4 and 1.5, the right eye lands at x = -6 + 18
    /// * 1.5 = 21, y = 4.
    /// </summary>
    private static Shape SmallFace(double x, double y, double size = 1) => At(
        Both(Spot(18, 0, 7, Ink) + Spot(16, -3, 2.4, "#fff") + Spot(31, 13, 7, "#FF9AA8", 0.8)) + Stroke("M-8 12Q0 19 8 12", Ink, 4), x, y, 0, size);

    /// <summary>A crane folded of paper.</summary>
    public static Shape PaperCrane() =>
        Cell("M-30 30L-150 -150L20 -10Z", Second, true, 3) + Cell("M30 30L150 -150L-20 -10Z", Main, false, 3) + Cell("M-60 70L-190 10L-150 -40L-140 -14Z", Face, true) +
        Cell("M60 70L176 150L40 120Z", Third, false) +
        Cell("M0 -40L70 60L0 160Z", Main, false, 3) + Cell("M0 -40L-70 60L0 160Z", Face, true, 3) + Vein("M0 -40V160M-70 60L0 40L70 60", 2.4, 0.8) +
        Spot(-158, -8, 5, Ink) + Gem(0, 70, 44);

    /// <summary>A spinning top in full swing.</summary>
    public static Shape Top() => At(
        Cell("M-7 -130H7V-70H-7Z", Metal, true) + Disc(0, -136, 15, Third) + Half("M0 -74C60 -74 130 -50 136 -14C130 40 40 90 12 150L0 170", Main, 3.4) +
        Half("M0 -30C50 -30 100 -26 134 -10C128 14 90 34 60 52C40 48 20 46 0 46", Second) + Half("M0 118L36 116L12 150L0 170", Metal, 2.4) + SmallFace(0, 2, 1.2) +
        Gem(0, 86, 34), 0, 0, 11) +
        Stroke("M-140 120Q-170 90 -160 50M140 150Q176 130 178 90", "#fff", 6, 0.7);

    /// <summary>A shoot in a pot that is pleased to see you.</summary>
    public static Shape Potted() =>
        Stroke("M0 20C6 -20 -8 -50 0 -90", "#07402F", 16) + Stroke("M0 20C6 -20 -8 -50 0 -90", "#5CD89A", 8) +
        Mirror(lit => At(Cell(Petal(110, 34, 0.6), Main, lit, 3) + Vein("M0 -10V-84", 2.4), 0, -70, 52) + At(Cell(Petal(60, 20, 0.6), Second, lit, 2.6), 0, -20, 66)) +
        At(Blossom(Third), 0, -110, 0, 0.9) +
        Half("M0 24H92L84 64H0", Third, 3.4) + Half("M0 62H78L58 164H0", Horn, 3.4) + SmallFace(0, 98, 1.2) + Gem(0, 44, 28);

    /// <summary>A soap bubble with a rainbow on its cheek.</summary>
    public static Shape Bubble() =>
        Glow(0, 0, 190, 190, "#E8D0FF") + Disc(0, 0, 126, Face, true, 3.4) + Disc(0, 0, 112, Main, true, 1.6) + Stroke("M-84 -30A90 90 0 0 1 -20 -88", "#fff", 15, 0.85) +
        Stroke("M60 78A98 98 0 0 0 96 24", "#FFB0D8", 8, 0.9) + Stroke("M52 66A84 84 0 0 0 82 22", "#9BE9FF", 8, 0.9) +
        Stroke("M44 54A70 70 0 0 0 68 20", "#FFF0A0", 8, 0.9) +
        SmallFace(-6, 4, 1.5) + Disc(-130, 104, 24, Second, true, 2.4) + Disc(138, -96, 30, Second, false, 2.4) + Disc(116, 130, 15, Second, false, 2) + Gem(0, -62, 34);

    /// <summary>An acorn with a stick and plans.</summary>
    public static Shape Acorn() =>
        Cell("M104 -90H114L128 170H116Z", Horn, true) + Cell("M-8 -150C-10 -170 6 -180 18 -176L12 -140Z", Horn, true) +
        Half("M0 -20H98C104 50 60 110 0 156", Second, 3.4) + Half("M0 -150C80 -150 124 -90 122 -40C110 -10 50 -10 0 -10", Main, 3.4) +
        Mirror(lit => Repeat(3, r => Repeat(4 - r, i => At(Cell("M0 -16L15 0L0 16L-15 0Z", Third, lit, 1.8), 16 + i * 29 + r * 6, -36 - r * 34)))) +
        SmallFace(0, 38, 1.4) + Mirror(lit => Disc(102, 50, 15, Second, lit)) + Gem(0, 106, 34);

    /// <summary>A snowman with a scarf.</summary>
    public static Shape Snowman() =>
        Mirror(lit => Stroke("M70 40L146 -6M120 10L140 -34M120 10L156 16", "#3A2418", 9)) + Disc(0, 96, 92, Face, true, 3.4) + Disc(0, -34, 66, Face, true, 3.4) +
        SmallFace(0, -46, 1.3) + Cell("M-4 -34L44 -26L-4 -18Z", Third, true, 2.2) +
        Half("M0 16C30 14 50 8 60 0L66 20C50 36 20 42 0 42", Main, 3) + Cell("M20 34L52 28L66 108L30 112Z", Main, false, 3) + Half("M0 -92H60V-80H0", Dark, 3) +
        Half("M0 -150H38V-90H0", Dark, 3) + Half("M0 -108H38V-92H0", Main, 2.2) + Gem(0, 96, 44);

    /// <summary>A shadow that was called.</summary>
    public static Shape Shade() =>
        Glow(0, 20, 190, 190, "#9B6BFF") +
        Cell("M-14 -150C40 -150 86 -110 90 -40C94 20 120 40 150 60C130 90 110 80 96 74C110 120 96 160 60 176C60 150 44 140 24 146C10 176 -30 180 -50 150C-64 170 -100 170 -120 140C-90 130 -84 110 -86 80C-120 90 -150 70 -154 40C-110 30 -92 0 -88 -50C-84 -110 -60 -150 -14 -150Z", Main, true, 3.4) +
        Cell("M0 -150C50 -146 86 -110 90 -40C94 20 120 40 150 60C130 90 110 80 96 74C110 120 96 160 60 176C60 150 44 140 24 146L0 160Z", Main, false, 0) +
        Eyes(34, -46, 20, 13, -14, "#C8A0FF") + Stroke("M-40 14L-24 4L-8 16L8 4L24 16L40 4", "#C8A0FF", 5) + Gem(0, 74, 50);

    /// <summary>A gate that keeps itself: eyes above the arch, teeth around the way in, and a red carpet for a tongue.</summary>
    public static Shape LivingGate() =>
        Mirror(lit => Cell("M70 -120C84 -160 112 -176 150 -178C146 -140 134 -104 110 -78Z", Horn, lit, 3) + Vein("M86 -142L112 -112M108 -162L128 -128", 2.4)) +
        Half("M0 -150C84 -150 140 -96 140 -20V200H0", Main, 3.6) + Half("M0 -20C54 -20 88 14 88 66V200H0", Second, 3) + Half("M0 -4C44 -4 72 24 72 70V200H0", Dark) + Glow(0, 90, 80, 110, "#5CF0C0") +
        Both(Vein("M46 -16L74 -50M76 10L112 -20M88 60L138 52M88 108H140M88 156H140", 3, 0.9)) +
        Both(Fill("M4 -4L14 36L26 0ZM30 2L36 38L50 14ZM54 20L54 54L70 46ZM40 196L50 160L60 196Z", "#FFF4DC")) + Cell("M-28 120C-10 112 10 112 28 120L60 214H-60Z", Third, true, 3) + Both(Vein("M18 120L42 212", 3, 1)) +
        Eyes(54, -66, 24, 15, -10, "#7AF0C8") + Mirror(lit => Cell("M20 -82C40 -112 78 -116 102 -96C80 -96 50 -92 26 -72Z", Dark, lit, 2.2)) +
        Half("M0 -164L26 -156L18 -108L0 -100", Metal, 2.8) + Gem(0, -132, 36) + Both(Raise(At(Held.Key(), 154, 104, 8, 0.62)));

    /// <summary>A toad that has sat still until things grew on it.</summary>
    public static Shape MossyToad() =>
        At(Cell("M-12 0C-10 -24 -10 -40 -8 -60H8C10 -40 10 -24 12 0Z", Face, true, 2.4) + Cell("M-46 -52C-44 -96 44 -96 46 -52C20 -42 -20 -42 -46 -52Z", Horn, true, 2.8) + Spot(-18, -70, 7, "#FFF4DC") + Spot(14, -76, 6, "#FFF4DC") + Spot(26, -60, 4, "#FFF4DC"), 30, -84, 12) +
        At(Stroke("M0 0C-4 -20 2 -36 -4 -56", "#07402F", 11) + Stroke("M0 0C-4 -20 2 -36 -4 -56", "#5CD89A", 6) + At(Cell(Petal(48, 16), Second, true, 2), -3, -40, -50) + At(Cell(Petal(44, 15), Second, false, 2), -2, -44, 46) + At(Blossom(Bone), -4, -66, 0, 0.5), -34, -86, -10) +
        Mirror(lit => Cell("M96 70C150 50 186 90 180 150C176 184 140 194 96 190Z", Main, lit, 3)) + Half("M0 -60C60 -60 140 10 144 110C146 166 90 190 0 190", Main, 3.4) + Half("M0 70C50 66 92 90 96 130C96 170 50 190 0 190", Face, 2.6) +
        Mirror(lit => Cell("M60 160C84 150 120 160 128 188C130 206 116 204 108 196C104 208 92 208 86 196C78 206 64 204 58 192Z", Main, lit, 2.8) + Disc(62, -50, 38, Main, lit, 3) + Disc(118, 60, 10, Second, lit, 2) + Disc(134, 96, 8, Second, lit, 2)) +
        Half("M0 -96C34 -98 76 -96 104 -62C106 -44 92 -42 86 -54C78 -36 62 -40 58 -56C48 -34 34 -36 28 -50C20 -30 6 -28 0 -38", Second, 2.8) +
        Features.BeastEyes(60, -30, 22, "#F2A82A") + Stroke("M-104 42C-60 74 60 74 104 42", Ink, 6) + Both(Fill("M10 16L18 10L17 20Z", Ink) + Spot(92, 22, 12, "#FF7A6A", 0.6)) + Gem(0, -4, 30);
}
