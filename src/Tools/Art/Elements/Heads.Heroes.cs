using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;
using static Quorvel.Tools.Art.Elements.Features;

namespace Quorvel.Tools.Art.Elements;

// The two whom a new player chooses between.
internal static partial class Heads
{
    /// <summary>A laughing boy with the wind in his hair.</summary>
    public static Shape Aoi() =>
        Half("M0 -76C20 -86 44 -82 58 -72C64 -71 72 -72 79 -76C78 -66 74 -58 69 -53C74 -43 81 -35 89 -31C83 -26 76 -25 71 -27C72 -14 75 -2 82 7C75 9 69 8 64 4C64 20 58 34 48 44L0 40", Hair, 2) +
        Cell("M12 -78C8 -98 -8 -110 -30 -106C-16 -101 -10 -92 -9 -80Z", Hair, true, 2) + Cell("M10 -78C14 -94 26 -102 40 -100C32 -94 29 -87 29 -76Z", Hair, false, 2) +
        RoundEars() + Cheeks() + Gaze("#1FB8E0") + Laugh() + SweptFringe() + Eyebrows(3.2, "#1E1E5A") +
        At(Fan(3, 18, 70, t => Cell(Petal(44 - 14 * t, 9, 0.6), Face, true, 1.6)) + Disc(0, 0, 11, Metal, true, 1.6) + GemOf(Suit.Spade, 0, 0, 15), 52, -42);

    /// <summary>A winking girl with a ponytail and a large ribbon.</summary>
    public static Shape Akane() =>
        Cell("M-26 -78C-50 -116 -104 -104 -108 -52C-110 -20 -96 6 -112 36C-102 36 -95 32 -90 26C-90 44 -94 58 -102 70C-66 62 -54 24 -56 -20Z", Hair, true, 2) +
        Vein("M-52 -86C-88 -88 -92 -50 -86 -18C-83 0 -84 14 -90 26M-62 -66C-76 -40 -64 10 -80 48", 1.3) +
        At(Mirror(lit => Cell("M2 0C12 -30 44 -38 50 -18C54 2 34 16 2 6Z", Main, true, 2) + Stroke("M8 0C18 -10 26 -14 34 -14", "#8C1038", 2.4, 0.7)), -42, -76, -34) +
        ShortHair() + Cheeks() + Gaze("#F0782A", 1.04, lashes: true, wink: true) + Laugh() +
        SideLocks() + SweptFringe() + Eyebrows(2.4) + Disc(-42, -74, 9, Metal, true, 1.6) +
        At(Blossom(Third), 60, -28, 30, 0.24) + At(Blossom(Face), 47, -48, 10, 0.4);
}
