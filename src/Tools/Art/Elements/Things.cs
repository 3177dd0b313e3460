using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;

namespace Quorvel.Tools.Art.Elements;

/// <summary>What spells show: one thing, large, around the origin.</summary>
internal static partial class Things
{
    public static Shape Hourglass() =>
        Half("M0 -96C60 -96 74 -60 52 -26C40 -8 14 -8 10 0C14 8 40 8 52 26C74 60 60 96 0 96", Dark, 3.4) +
        Fill("M-46 -44C-20 -34 20 -34 46 -44C40 -16 14 -12 6 -4H-6C-14 -12 -40 -16 -46 -44ZM-54 92C-40 40 40 40 54 92Z", "#FFC53D") +
        Fill("M-2.5 -6H2.5V60H-2.5Z", "#FFE9A0") + Stroke("M-46 -44C-20 -34 20 -34 46 -44", "#FFF3C8", 4) +
        Stroke("M-46 -76C-58 -60 -50 -38 -40 -28M-48 70C-54 50 -44 34 -34 24", "#fff", 7, 0.7) +
        Each([-1, 1], k => At(Half("M0 -26L40 -22L84 -6L78 14L0 14", Metal, 3) + Gem(0, -6, 26), 0, 104 * k, 0, 1, -k)) +
        Mirror(lit => Cell("M70 -92C84 -40 84 40 70 92L60 92C72 40 72 -40 60 -92Z", Main, lit, 2.4));

    public static Shape Lightning() =>
        Glow(0, 0, 190, 190, "#FFF0A0") + Cell("M34 -170L-70 10H-14L-40 170L84 -40H20L66 -170Z", Main, true, 4) +
        Cell("M52 -150L6 -52H60L-22 112L0 -14H-46Z", Face, true, 0) +
        Each([(X: -110.0, Y: -70.0, T: 30.0), (X: 112, Y: 60, T: 200)], s => At(Cell("M8 -50L-20 6H-4L-12 50L24 -14H6L18 -50Z", Second, true, 2.4), s.X, s.Y, s.T));

    public static Shape Comet() =>
        At(Each([(W: 74.0, L: 300.0, P: Third), (W: 54, L: 250, P: Second), (W: 34, L: 190, P: Face)], t => Cell($"M{-t.W} 0C{-t.W} {-t.L * 0.4} {-t.W * 0.3} {-t.L * 0.7} 0 {-t.L}C{t.W * 0.3} {-t.L * 0.7} {t.W} {-t.L * 0.4} {t.W} 0Z", t.P, true, 2.8)) +
        Disc(0, 20, 84, Main, true, 3.4) + Cell("M0 -64A84 84 0 0 1 0 104A110 110 0 0 0 0 -64Z", Main, false, 0) + Disc(-30, 0, 15, Second, true, 2) +
        Disc(22, 44, 20, Second, false, 2) + Disc(30, -16, 10, Second, false, 2) + Gem(-6, 30, 44), -36, 46, 34);

    public static Shape Snow() =>
        Glow(0, 0, 170, 170, "#BFE9FF") +
        Repeat(6, i => At(Cell("M-8 0V-150L0 -164L8 -150V0Z", Face, i > 3, 2.4) + Mirror(lit => At(Cell("M-5 0V-52L0 -60L5 -52V0Z", Main, lit, 2), 0, -64, 52) + At(Cell("M-5 0V-38L0 -46L5 -38V0Z", Second, lit, 2), 0, -104, 48)), 0, 0, i * 60)) +
        Repeat(6, i => At(Cell("M0 0L16 -26L0 -52L-16 -26Z", Main, i > 3, 2), 0, 0, i * 60 + 30)) + Disc(0, 0, 24, Metal) + Gem(0, 0, 34);

    public static Shape Whirlwind() =>
        Each([(Y: -120.0, W: 140.0, P: Main), (Y: -76, W: 112, P: Second), (Y: -34, W: 88, P: Main), (Y: 6, W: 64, P: Second), (Y: 44, W: 44, P: Main), (Y: 82, W: 28, P: Second), (Y: 118, W: 16, P: Main)], r =>
        At(Cell($"M{-r.W} 0C{-r.W} -26 {r.W} -26 {r.W} 0C{r.W} 30 {-r.W} 30 {-r.W} 0Z", r.P, true, 3) +
        Cell($"M{-r.W * 0.72} -4C{-r.W * 0.6} -18 {r.W * 0.6} -18 {r.W * 0.72} -4C{r.W * 0.5} 6 {-r.W * 0.5} 6 {-r.W * 0.72} -4Z", Dark, true, 2), 18 * Math.Sin(r.Y / 40), r.Y, -5)) +
        Each([(X: -140.0, Y: 20.0, T: 40.0), (X: 126, Y: 70, T: -30), (X: 140, Y: -30, T: 80), (X: -104, Y: 110, T: 100)], l => At(Cell(Petal(54, 15), Third, l.X < 0, 2) +
        Vein("M0 -6V-40", 1.4), l.X, l.Y, l.T));

    public static Shape Wave() =>
        Cell("M-170 150C-160 20 -100 -110 30 -130C120 -140 170 -70 150 -10C134 30 80 34 70 2C66 -18 84 -30 98 -22C96 -60 40 -70 10 -30C-30 30 20 110 170 110V150Z", Main, true, 3.6) +
        Cell("M-140 150C-126 50 -70 -70 30 -98C-20 -50 -60 30 -20 150Z", Second, true, 2.6) +
        Cell("M-100 150C-90 90 -60 10 -16 -40C-30 20 -20 90 30 150Z", Face, true, 2.4) +
        Fan(7, -40, 90, t => At(Cell("M-12 0C-16 -22 -4 -30 0 -42C6 -30 18 -22 12 0Z", Face, t > 0.5, 2), 0, -118), 44, -14) +
        Each([(X: -120.0, Y: -100.0, R: 9.0), (X: -80, Y: -140, R: 13), (X: 150, Y: 60, R: 10), (X: -150, Y: -50, R: 7)], d => Disc(d.X, d.Y, d.R, Face, true, 2)) +
        Gem(-30, 104, 40);

    public static Shape Flask() =>
        Glow(0, 40, 170, 150, "#FF9AD0") + Half("M0 -150H26V-130L20 -126V-62C90 -40 120 20 110 70C100 130 50 150 0 150", Face, 3.4) +
        Half("M0 10C40 -4 80 20 104 14C116 90 70 140 0 140", Main, 2.6) + Cell("M-24 -168H24V-132H-24Z", Third) +
        Each([(X: -40.0, Y: 50.0, R: 10.0), (X: 30, Y: 80, R: 14), (X: 4, Y: 34, R: 7), (X: -14, Y: 104, R: 8), (X: 60, Y: 44, R: 6)], b => Spot(b.X, b.Y, b.R, "#fff", 0.45)) +
        Stroke("M-82 10C-70 -20 -50 -36 -34 -44", "#fff", 9, 0.8) + Vein("M-20 -60Q0 -52 20 -60", 4, 1) + Gem(0, 84, 60);

    public static Shape Grail() =>
        Glow(0, -90, 150, 110, "#FFF0A0") + Half("M0 -84H100C100 10 50 40 20 50V96L70 128V150H0", Metal, 3.4) +
        Cell("M-100 -84C-70 -112 70 -112 100 -84C70 -58 -70 -58 -100 -84Z", Third, true, 3) +
        Cell("M-74 -86C-50 -100 50 -100 74 -86C50 -72 -50 -72 -74 -86Z", Face, true, 2) +
        Mirror(lit => Cell("M96 -60C140 -60 140 10 70 22L76 8C118 0 116 -44 94 -44Z", Metal, lit, 2.4)) + Both(Vein("M24 20C50 8 70 -14 78 -44M30 138H60", 3)) +
        Gem(0, -14, 60) + Repeat(5, i => At(Cell(Star(15 - Math.Abs(i - 2) * 2, 0.3), Face, true, 1.6), (i - 2) * 46, -140 + Math.Abs(i - 2) * 14));

    public static Shape Scroll() =>
        At(Cell("M-84 -110H84V110H-84Z", Face, true, 3) + Cell("M0 -110H84V110H0Z", Face, false, 0) +
        Each([-1, 1], k => Cell($"M-104 {116 * k - 18}H104V{116 * k + 18}H-104Z", Main, true, 3) + Disc(-110, 116 * k, 20, Metal, true, 2.4) + Disc(110, 116 * k, 20, Metal, false, 2.4)) +
        At(Hoop(50, 4), 0, 0) + Repeat(8, i => At(Cell(Petal(30, 8), Third, i > 4, 1.6), 0, 0, i * 45)) + Gem(0, 0, 50) +
        Both(Stroke("M62 -84V-60M62 60V84", "#7A638F", 4)), 0, 0, -8);

    public static Shape Tome() =>
        Glow(0, -70, 170, 120, "#FFE08A") +
        Mirror(lit => Cell("M0 -40C50 -76 110 -70 160 -44V104C110 84 50 84 0 116Z", Main, lit, 3.6) + Cell("M0 -34C46 -64 96 -60 146 -38V86C96 70 46 72 0 102Z", Face, lit, 2.4) + Repeat(4, i => Stroke($"M22 {-20 + i * 26}C56 {-36 + i * 26} 90 {-36 + i * 26} 126 {-24 + i * 26}", "#A98752", 4))) +
        Each([(X: -90.0, Y: -110.0), (X: -30, Y: -140), (X: 40, Y: -130), (X: 100, Y: -100)], s => At(Cell(Star(22, 0.3), Metal, true, 2), s.X, s.Y)) +
        At(Cell("M-12 0H12V84L0 70L-12 84Z", Third, true, 2.4), 0, 84) + GemOf(Suit.Star, 0, -100, 40);

    public static Shape Glass() =>
        Pen.Fan(13, -150, 150, t => At(Cell(Petal(50, 14), t * 12 % 2 < 1 ? Metal : Third, t < 0.5, 2), 0, -104), 0, -20) + Disc(0, -20, 110, Metal, true, 3.4) +
        Disc(0, -20, 88, Dark, true, 2.8) + Glow(0, -20, 90, 90, "#9BE9FF") + Stroke("M-54 -46L8 -92M-54 -6L44 -80M-30 24L56 -40", "#fff", 9, 0.5) +
        Cell("M-14 88H14L20 170H-20Z", Third, true, 2.8) + Gem(0, -20, 70);

    public static Shape Bulwark() => Glow(0, 0, 200, 200, "#8CCBFF") + At(Held.Shield(), 0, 0, 0, 1.66);

    public static Shape Duel() =>
        Each([-1, 1], k => At(Half("M0 -190L18 -160L14 40L0 50", Face, 2.8) + Cell("M-50 42C-20 56 20 56 50 42C44 66 -44 66 -50 42Z", Metal) + Cell("M-8 60H8V124H-8Z", k < 0 ? Third : Main) + Disc(0, 134, 14, Metal), 0, 10, 40 * k)) +
        Glow(0, -20, 90, 90, "#FFE08A") + At(Cell(Star(44, 0.28), Face, true, 2), 0, -22);

    public static Shape Volley() =>
        Repeat(7, i => At(Cell("M-3.5 -110H3.5V60H-3.5Z", Horn, i < 3, 1.8) + Cell("M-13 58L0 100L13 58L0 68Z", Face, i < 3, 2.2) +
        Mirror(lit => Cell("M2 -112C20 -108 22 -86 18 -60L2 -72Z", i % 2 == 0 ? Main : Third, lit, 1.8)), -126 + i * 42, -30 + i * 37 % 90, 8));

    public static Shape Chains() =>
        Each([-1, 1], k => At(Repeat(7, i => i % 2 == 0 ? Vein($"M-13 {-150 + i * 50}a13 24 0 1 1 26 0a13 24 0 1 1 -26 0", 9, 1) + Stroke($"M-13 {-150 + i * 50}a13 24 0 1 1 26 0a13 24 0 1 1 -26 0", Ink, 1) : Cell($"M-6 {-176 + i * 50}H6V{-124 + i * 50}H-6Z", Metal, k < 0, 2.4)), 0, 0, 42 * k)) +
        Cell("M-40 -20V-44C-40 -100 40 -100 40 -44V-20H20V-44C20 -72 -20 -72 -20 -44V-20Z", Metal, true, 3) + Half("M0 -24H66V76H0", Main, 3.4) + Gem(0, 26, 66);

    public static Shape Key() =>
        Glow(0, -60, 130, 130, "#FFE08A") +
        At(Cell("M-9 -40H9V150H-9Z", Metal, true, 3) + Cell("M9 84H54V104H34V114H54V136H9Z", Metal, false, 3) + Repeat(8, i => At(Cell(Petal(36, 12), i % 2 == 0 ? Metal : Third, i > 4, 2.2), 0, -94, i * 45)) + At(Hoop(48, 14), 0, -94) + Gem(0, -94, 50), 0, 0, 24);

    public static Shape Candle() =>
        Glow(0, -110, 190, 170, "#FFC04A") + Half("M0 -40H40V100H0", Face, 3) + Both(Cell("M30 -40C44 -30 34 0 44 14C52 24 40 34 34 24V-40Z", Face, true, 2)) +
        Half("M0 100H70C90 100 100 116 90 130H0", Metal, 3.2) + Cell("M90 110C130 100 140 140 108 144L104 132C118 128 112 118 92 124Z", Metal, false, 2.4) +
        Vein("M0 -40V-60", 5, 1) + Cell("M0 -170C50 -110 40 -60 0 -54C-40 -60 -50 -110 0 -170Z", Main, true, 3) +
        Fill("M0 -120C22 -92 18 -66 0 -62C-18 -66 -22 -92 0 -120Z", "#FFF6C9") + Gem(0, 40, 44);

    public static Shape Bell() => At(Held.Bell(), 0, 20, 0, 2) + Both(Stroke("M128 -40Q146 0 128 40M150 -56Q176 0 150 56", "#FFF0B0", 7, 0.8));

    public static Shape Drum() =>
        Half("M0 -70C70 -70 110 -54 110 -30L104 90C90 120 0 122 0 122", Main, 3.4) +
        Cell("M-110 -34C-110 -84 110 -84 110 -34C110 12 -110 12 -110 -34Z", Face, true, 3.2) +
        Repeat(3, i => At(Fill("M0 0C30 -8 40 -40 18 -48C26 -20 4 -22 0 0Z", "#C0203F"), 0, -34, i * 120, 1, 0.46)) +
        Both(Vein("M104 0L60 114M60 14L104 90M20 20L60 114M60 14L10 118", 4, 1)) + Each([-1, 1], k => At(Held.Drumstick(), 80 * k, -104, 40 * k, 0.8)) + Gem(0, 66, 44);

    public static Shape WarHorn() =>
        Cell("M-160 -90C-150 20 -70 110 60 104C110 100 140 80 150 40L96 -10C86 40 40 56 0 44C-60 26 -100 -30 -120 -100Z", Bone, true, 3.6) +
        Cell("M150 40L96 -10C110 -30 180 10 150 40Z", Dark, false, 3) +
        Each([(A: "M-130 -30L-96 -48", B: 0), (A: "M-96 34L-66 2", B: 0), (A: "M-30 86L-16 40", B: 0), (A: "M50 104L44 50", B: 0)], b => Vein(b.A, 13, 1)) +
        Cell("M-166 -94L-114 -104L-118 -124L-170 -112Z", Metal, true, 2.4) + Stroke("M164 -40Q186 -60 190 -90M140 -60Q150 -90 140 -120", "#FFF0B0", 7, 0.8) +
        Gem(10, 76, 40);

    public static Shape Heart() =>
        Glow(0, 0, 190, 180, "#FF9AA8") + Half("M0 130C-14 130 -14 130 0 130C30 70 140 20 140 -60C140 -130 40 -150 0 -70", Main, 3.8) +
        Half("M0 100C26 56 110 14 112 -56C110 -104 40 -116 0 -48", Second, 2.6) + Stroke("M-92 -50C-94 -86 -60 -96 -40 -80", "#fff", 11, 0.8) +
        Mirror(lit => Backs.Plumes(5, 110, 60, 70, 96, 15, Face, lit, 118, -40, veins: false)) + Gem(0, 10, 60);

    public static Shape BrokenHeart() =>
        At(Cell("M-4 130C-30 70 -144 20 -144 -60C-144 -130 -50 -146 -10 -80L-30 -40L4 -10L-26 30L6 60Z", Main, true, 3.8), -14, 6, -8) +
        At(Cell("M4 130C30 70 144 20 144 -60C144 -130 50 -146 -2 -76L-22 -40L12 -10L-18 30L14 60Z", Main, false, 3.8), 14, 6, 8) +
        Each([(X: 0.0, Y: -120.0, T: 20.0), (X: -20, Y: 20, T: 70), (X: 16, Y: 96, T: -30)], s => At(Cell("M0 -14L10 0L0 14L-10 0Z", Third, true, 1.8), s.X, s.Y, s.T));

    public static Shape Tomb() =>
        Glow(0, 0, 170, 200, "#9BFFD0") + Half("M0 -140C70 -140 96 -90 96 -40V130H0", Second, 3.6) + Half("M0 -112C50 -112 70 -74 70 -30V110H0", Main) +
        Half("M0 130H130V160H0", Third, 3.2) + Gem(0, -34, 90) + Both(Stroke("M30 50H60M24 74H60", Ink, 5, 0.7)) +
        Mirror(lit => At(Cell(Petal(70, 18), Face, lit, 2), 110, 130, 20) + At(Cell(Petal(54, 15), Face, lit, 2), 120, 134, 60));

    public static Shape Feather() =>
        Glow(0, -20, 150, 150, "#FFE9B0") +
        At(Cell("M0 170L-4 90C-70 70 -84 -60 0 -180C84 -60 70 70 6 90Z", Face, true, 3.4) + Cell("M0 -180C84 -60 70 70 6 90L0 90Z", Face, false, 0) + Vein("M0 -160V170", 5, 1) + Both(Repeat(8, i => Vein($"M0 {70 - i * 28}L{58 - Math.Abs(i - 3) * 5} {38 - i * 28}", 2.2, 0.7))) + Half("M0 -180C36 -130 50 -90 50 -60L0 -40", Main, 2.2), 0, 0, 28);

    public static Shape Clover() =>
        Stroke("M0 40C0 90 20 130 50 160", "#07402F", 17) + Stroke("M0 40C0 90 20 130 50 160", "#5CD89A", 9) +
        Repeat(4, i => At(Cell("M0 0C30 -20 90 -30 90 -80C90 -130 30 -136 0 -96C-30 -136 -90 -130 -90 -80C-90 -30 -30 -20 0 0Z", i % 2 == 0 ? Main : Second, i > 1, 3.2) + Vein("M0 -10V-80M0 -40L30 -76M0 -40L-30 -76", 3), 0, 4, i * 90 + 45, 0.86)) +
        Gem(0, 4, 44);
}
