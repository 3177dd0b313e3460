/*
 * Composes heads of the dead in the same back-to-front manner, where the order of the terms
 * decides what hides what. Lich and BoneDragon reuse the shared Skull, while PaintedSkull lays its
 * own outline in Bone between LongHair behind and the locks and fringe in front. BoneDragon sets
 * its rider down first, shrunk to 0.56 and raised by 112, so that the horns and the dragon's own
 * skull overlap it. GhostCaptain has no skull at all: it builds a ragged face and closes with the
 * moustache and hat, which cover the edges beneath them.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;
using static Quorvel.Tools.Art.Elements.Features;

namespace Quorvel.Tools.Art.Elements;

// The dead who dress up.
internal static partial class Heads
{
    /// <summary>
    /// A fixed dark colour for openings, shared by the sockets and nose holes of PaintedSkull and
    /// BoneDragon and by the slits in HawkHelm, so a change here shows in all three. Sockets must
    /// follow the decoration round them and precede the eyes. In PaintedSkull the nine petals, 40
    /// degrees apart, have their roots 14 from the socket's centre, and the spot of radius 16
    /// covers those roots before Eyes puts the glow on top.
    /// </summary>
    private const string Hollow = "#150726";

    /// <summary>A lady's skull, painted with petals for the feast, her hair as it always was.</summary>
    public static Shape PaintedSkull() =>
        LongHair() + Half("M0 -62C38 -62 56 -42 54 -4C53 18 45 26 40 36L37 54C27 66 12 70 0 70", Bone, 2.4) +
        Mirror(lit => Repeat(9, i => At(At(Cell(Petal(15, 7, 0.6), i % 2 == 0 ? Third : Main, lit, 1.4), 0, -14), 25, 6, i * 40)) + Spot(25, 6, 16, Hollow)) +
        Eyes(25, 6, 8, 7, 0, "#FF8AC8") + Fill("M0 24C4 28 9 32 7 37C5 40 1 39 0 36C-1 39 -5 40 -7 37C-9 32 -4 28 0 24Z", Hollow) +
        Stroke("M-32 50Q0 62 32 50", "#4A3560", 2.2) + Each([-24, -16, -8, 8, 16, 24], x => Stroke($"M{x} {51 - x * x / 160.0}V{61 - x * x / 160.0}", "#4A3560", 2.2)) + At(Lips("#E0486E"), 0, 23, 0, 0.8, 0.8) +
        Both(Spot(46, 26, 2.6, "#E0486E") + Spot(42, 35, 2.2, "#E0486E") + Spot(36, 42, 1.8, "#E0486E")) + SideLocks() + PartedFringe() + Gem(0, -34, 20);

    /// <summary>An old skull with a long beard, on whose brow the candles drip.</summary>
    public static Shape Lich() => At(
        Mirror(lit => Cell("M0 84C44 78 70 40 76 -44C132 8 128 96 0 134Z", Main, lit) + Cell("M6 92C50 82 76 48 84 -16C118 26 108 88 6 122Z", Third, lit, 1.8)) +
        Mirror(lit => Fan(4, 150, 178, t => Cell(Petal(74 + 62 * t, 15, 0.6), Face, lit, 1.8) + Vein($"M0 -14V{-56 - 56 * t}", 1.2), 17, 44)) +
        At(Cell(Petal(146, 18, 0.6), Face, true, 1.8), 0, 40, 180) + Skull("#8AF0D0") + Both(Stroke("M6 -14C18 -28 38 -30 52 -20", "#4A3560", 4)) +
        Mirror(lit => Cell("M0 30C14 26 34 32 46 56C30 50 12 52 0 42Z", Face, lit, 1.8)) +
        Half("M0 -72C40 -72 62 -50 62 -26C62 -14 52 -14 51 -26C50 -34 42 -34 41 -26C40 -8 28 -8 27 -26C26 -38 16 -38 14 -30C12 -20 4 -20 0 -26", Face, 2), 0, 0, 0, 1.08);

    /// <summary>The skull of a dragon, and behind its horns the rider, who needs no saddle.</summary>
    public static Shape BoneDragon() =>
        Raise(At(Half("M0 60C30 62 54 84 58 130L0 130", Second, 4) + Skull("#C88CFF") + Half("M0 -94C50 -94 72 -58 68 -22C48 -36 22 -40 0 -40", Main, 4) + Half("M0 -128L12 -92L10 -40L0 -30", Second, 3), 0, -112, 0, 0.56)) +
        Mirror(lit => Cell("M40 -40C72 -52 92 -82 90 -124C126 -88 122 -34 60 -10Z", Horn, lit) + Vein("M60 -46L82 -26M78 -66L104 -46M90 -90L114 -76") +
            Cell("M54 -6L112 -4L88 12L104 36L72 30L50 28Z", Horn, lit, 2.4)) +
        Half("M0 38C20 44 40 40 48 30C50 62 34 92 0 98", Horn, 2.4) + Fill("M-38 44H38C36 66 20 80 0 80C-20 80 -36 66 -38 44Z", "#2A1240") +
        Both(Fill("M6 88L10 68L16 85ZM20 82L24 62L30 74Z", "#FFF8E8")) +
        Half("M0 -62C36 -64 66 -46 70 -18C72 2 56 12 46 22C52 40 46 52 36 58L28 46L20 60L12 48L6 60L0 50", Bone) + Half("M0 -58L12 -38L7 -12L10 14L0 22", Horn, 2) +
        Both(Fill("M16 -10C22 -32 50 -36 62 -22C60 0 42 10 26 8C16 6 13 0 16 -10Z", Hollow) + Fill("M7 34C10 22 20 20 25 28C24 38 12 42 7 34Z", Hollow)) +
        Eyes(38, -11, 12, 8, -14, "#C88CFF") + Gem(0, -40, 22);

    /// <summary>A captain who went down with the ship and is still on duty.</summary>
    public static Shape GhostCaptain() =>
        Half("M0 -60C46 -62 72 -30 70 10C70 40 84 62 96 92C80 84 72 100 56 92C40 84 22 106 0 98", Face, 3) + Both(Vein("M56 28C56 52 62 70 68 86", 2, 0.5)) +
        At(BeastEye(0, 0, 16, "#2FA88A", true), -28, 4) + Stroke("M-48 -30L58 22", Ink, 3) + Cell("M10 -4C20 -12 42 -10 48 4C46 30 14 34 10 10Z", Dark, false, 1.6) + Both(Oval(44, 32, 11, 6.5, "#5AD8C0", 0.6)) +
        At(Laugh(), 0, 8, 0, 1.04) + Mirror(lit => Cell("M0 30C12 22 26 32 40 28C52 24 58 12 52 4C72 14 66 42 44 46C26 50 8 46 0 38Z", Hair, lit, 1.6)) + CaptainsHat();
}
