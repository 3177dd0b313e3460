using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;

namespace Quorvel.Tools.Art.Elements;

internal static partial class Wholes
{
    private static Shape Gaze(double x, double y, double size, string colour = "#FFC93C") =>
        Both(Spot(x, y, size * 1.5, Ink) + Spot(x, y, size * 1.25, "#FFFCF3") + Spot(x, y, size, colour) + Spot(x, y, size * 0.55, Ink) +
        Spot(x - size * 0.35, y - size * 0.4, size * 0.3, "#fff"));

    /// <summary>A drop of slime with a smile.</summary>
    public static Shape Slime() =>
        Half("M0 -120C24 -84 120 -60 132 40C140 90 176 96 190 130C160 160 60 160 0 160", Main, 3.4) + Half("M0 -70C20 -50 84 -30 96 40C98 80 60 104 0 106", Second, 2.4) +
        Stroke("M-84 6C-78 -26 -60 -44 -40 -54", "#fff", 11, 0.8) + Gaze(42, 34, 15, "#7AE8FF") + Fill("M-26 66C-10 74 10 74 26 66C20 92 -20 92 -26 66Z", Ink) +
        Spot(60, 120, 9, "#fff", 0.4) + Spot(-96, 110, 12, "#fff", 0.4) + Gem(0, -36, 36);

    /// <summary>A toadstool that has had enough.</summary>
    public static Shape Mushroom() =>
        Half("M0 40C50 40 60 90 72 150C80 190 40 206 0 206", Face, 3) + Half("M0 -140C110 -140 176 -60 170 20C164 56 90 66 0 62", Main, 3.4) +
        Half("M0 62C90 66 164 56 170 20C120 36 60 38 0 36", Second, 2.4) +
        Disc(0, -84, 30, Face) + Mirror(lit => Disc(78, -66, 24, Face, lit) + Disc(124, -10, 17, Face, lit) + Disc(44, -12, 16, Face, lit)) +
        Gaze(28, 102, 12, "#8C5BFF") + Both(Stroke("M12 78L44 86", Ink, 5)) + Stroke("M-16 140Q0 130 16 140", Ink, 4) + Gem(0, -84, 34) +
        Mirror(lit => Cell("M66 120C100 116 116 130 118 150C100 158 80 152 70 144Z", Face, lit, 2.4));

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
        Cell("M-150 170C-170 140 -120 120 -100 100C-96 40 -90 10 -60 0C-30 -4 -20 20 -30 60C-20 120 60 120 150 140C190 150 180 176 150 180H-130C-140 180 -146 176 -150 170Z", Second, true, 3.2) +
        Disc(46, 46, 112, Main, true, 3.4) + Disc(52, 50, 84, Third, false, 2.8) + Disc(44, 56, 58, Main, true, 2.6) + Disc(50, 54, 32, Third, false, 2.4) +
        Gem(50, 54, 40) +
        Repeat(10, i => Vein($"M{46 + 88 * Math.Cos(i * 0.628)} {46 + 88 * Math.Sin(i * 0.628)}L{46 + 108 * Math.Cos(i * 0.628)} {46 + 108 * Math.Sin(i * 0.628)}", 3, 0.9)) +
        Each([(X: -84.0, T: -18.0), (X: -46, T: 10)], e => At(Cell("M-6 6H6L5 -60H-5Z", Second, true, 2.2) + Spot(0, -68, 17, Ink) + Spot(0, -68, 14, "#FFFCF3") + Spot(-2, -66, 8, "#1FA88C") + Spot(-2, -66, 4, Ink), e.X, 8, e.T)) +
        Stroke("M-88 56Q-72 68 -56 56", Ink, 4) + Spot(-92, 44, 8, "#FF9AA8", 0.8);

    /// <summary>An octopus with a crown of arms.</summary>
    public static Shape Octopus() => Mirror(lit => Each([(Turn: 168.0, Size: 0.8), (Turn: 140, Size: 0.95), (Turn: 112, Size: 0.98), (Turn: 84, Size: 0.86)], a =>
        At(Cell("M-20 0C-34 -70 34 -110 20 -170C10 -214 44 -240 70 -222C92 -202 78 -172 58 -180C66 -196 52 -208 42 -194C44 -150 60 -130 46 -90C36 -60 22 -30 22 0Z", Main, lit) +
        Repeat(5, i => Disc(8 + 14 * Math.Sin(i * 0.9), -30 - i * 35, 7, Third, lit, 1.4)), 26, 50, a.Turn, a.Size))) +
        Half("M0 -150C90 -150 120 -80 110 -10C104 40 70 80 0 84", Main, 3.4) +
        Mirror(lit => Disc(62, -96, 16, Second, lit, 2.2) + Disc(84, -50, 11, Second, lit, 2) + Disc(30, -122, 10, Second, lit, 2)) + Gaze(40, -6, 18) + SternBrows() +
        Stroke("M-22 46Q0 58 22 46", Ink, 5) + Gem(0, -70, 40);

    private static Shape SternBrows() => Both(Stroke("M16 -34L62 -46", Ink, 8));

    /// <summary>A crab that plays cards with its claws.</summary>
    public static Shape Crab() =>
        Mirror(lit => Repeat(3, i => Cell($"M80 {70 + i * 22}L{150 + i * 6} {60 + i * 34}L{172 - i * 4} {120 + i * 28}L{156 - i * 4} {118 + i * 28}L{136 + i * 2} {84 + i * 30}L76 {92 + i * 22}Z", Second, lit, 2.4)) +
            Cell("M70 30C100 10 120 -20 116 -50L138 -46C142 -10 120 30 92 56Z", Second, lit) +
            Cell("M104 -40C90 -90 110 -140 156 -152C148 -130 146 -116 150 -104C164 -112 176 -112 190 -104C192 -64 164 -26 126 -26Z", Main, lit, 3)) +
        Half("M0 -20C80 -24 132 20 130 70C124 128 60 146 0 146", Main, 3.4) + Half("M0 90C50 92 90 84 116 66C108 120 56 134 0 134", Face, 2.4) +
        Mirror(lit => Cell("M30 -16L36 -56H46L44 -14Z", Second, lit, 2)) + Gaze(41, -64, 12) + Stroke("M-24 66Q0 84 24 66", Ink, 5) +
        Both(Spot(80, 36, 10, "#fff", 0.5)) + Gem(0, 20, 42);

    /// <summary>One great eye on bat's wings.</summary>
    public static Shape Watcher() =>
        At(Backs.BatWings(), 0, -20, 0, 0.9) + Fan(9, 140, 220, t => Cell("M-7 0C-14 30 14 50 0 92C-2 50 -14 30 7 0Z", Second, t > 0.5, 2), 0, 20) +
        Disc(0, 0, 108, Main, true, 3.4) + Cell("M0 -108A108 108 0 0 1 0 108Z", Main, false, 0) +
        Cell("M-94 0C-50 -70 50 -70 94 0C50 64 -50 64 -94 0Z", Face, true, 3) + Glow(0, 0, 90, 90, "#FFB03C") + Disc(0, -2, 44, Third, true, 2.6) +
        Repeat(16, i => At(Vein("M0 -22V-40", 2.6, 0.9), 0, -2, i * 22.5)) + Fill("M0 -36C14 -14 14 12 0 34C-14 12 -14 -14 0 -36Z", Ink) + Spot(-14, -20, 9, "#fff") +
        Gem(0, -84, 30);

    /// <summary>A turtle that carries an island.</summary>
    public static Shape Island() =>
        Mirror(lit => Cell("M90 150C140 150 186 176 184 206C150 222 100 206 80 180Z", Second, lit, 3)) +
        Half("M0 20C110 16 168 80 164 150C120 176 50 180 0 180", Main, 3.4) +
        Mirror(lit => Each([(X: 0.0, Y: 90.0), (X: 62, Y: 86), (X: 32, Y: 134), (X: 96, Y: 130)], p => Cell($"M{p.X - 26} {p.Y}L{p.X - 12} {p.Y - 22}H{p.X + 12}L{p.X + 26} {p.Y}L{p.X + 12} {p.Y + 22}H{p.X - 12}Z", Third, lit, 2.2))) +
        Half("M0 -10C50 -14 90 4 96 36C60 44 30 46 0 46", Second) + Cell("M-12 0C-6 -50 -10 -90 6 -130L18 -128C8 -90 10 -50 14 0Z", Horn, true, 2.4) +
        Fan(7, -110, 110, t => Cell(Petal(84, 19, 0.6), t * 6 % 2 < 1 ? Main : Second, t < 0.5, 2.2) + Vein("M0 -10V-66", 1.4), 12, -128) +
        At(Heads.Turtle(), 0, 190, 0, 0.62);

    /// <summary>A whale among the clouds.</summary>
    public static Shape Whale() =>
        At(Cell("M150 20C190 0 196 -40 184 -76C160 -70 148 -50 146 -30C130 -50 108 -56 88 -50C96 -20 116 6 130 30Z", Main, false, 3) +
        Cell("M-176 30C-176 -70 -60 -96 20 -60C80 -30 110 20 150 24C140 90 60 136 -30 130C-120 126 -176 96 -176 30Z", Main, true, 3.4) +
        Cell("M-172 50C-110 70 -20 66 40 30C20 90 -30 122 -80 122C-130 118 -166 90 -172 50Z", Face, true, 2.6) +
        Repeat(6, i => Vein($"M{-150 + i * 26} {68 + i * 1}C{-140 + i * 26} {90 + i * 2} {-120 + i * 24} 106 {-104 + i * 22} 114", 2.6, 0.8)) +
        Cell("M-20 80C0 110 10 150 -10 176C-40 160 -60 120 -56 92Z", Second, false, 2.8) +
        Spot(-104, 26, 13, Ink) + Spot(-107, 22, 4.6, "#fff") + Stroke("M-40 -80C-40 -120 -70 -130 -80 -112M-40 -80C-40 -126 -8 -136 0 -116", "#BFF2FF", 8) +
        Gem(-30, -30, 40), 10, 30, -6);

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

    /// <summary>Three hounds' heads on one collar.</summary>
    public static Shape Cerberus() => At(Heads.Wolf(), -92, 24, -14, 0.76) + At(Heads.Wolf(), 92, 24, 14, 0.76) + Busts.Mane() + At(Heads.Wolf(), 0, -10, 0, 0.96);

    /// <summary>A heap of armour with nobody inside.</summary>
    public static Shape Hollow() =>
        At(Held.Sword(), 150, 190, 16) + At(Held.RoundShield(), -130, 170, -8, 0.9) + Busts.Armour() + At(Heads.GreatHelm(), 0, -34, 8) + Glow(0, 40, 60, 30, "#7CFFE9");
}
