using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;
using static Quorvel.Tools.Art.Elements.Features;

namespace Quorvel.Tools.Art.Elements;

internal static partial class Heads
{
    /// <summary>A bucket helm with a cross of light.</summary>
    public static Shape GreatHelm() =>
        Half("M0 -86L40 -80L58 -56L60 40L36 78L0 86", Main, 3) + Half("M0 -12L60 -18V2L0 10", Dark, 2.2) +
        Both(Glow(30, -6, 40, 18, "#FFE08A") + Fill("M10 -7L50 -12V-5L10 1Z", "#FFF6C9")) + Half("M0 -86L9 -84V82L0 84", Metal, 2.2) +
        Half("M0 -20L62 -26L61 -14L0 -8", Metal, 2) +
        Both(Each([0, 1, 2], i => Spot(24 + i * 10, 30, 3.4, Ink) + Spot(24 + i * 10, 44, 3.4, Ink))) +
        Mirror(lit => Cell("M40 -74C70 -90 78 -124 70 -150C98 -128 98 -76 56 -54Z", Second, lit, 2.6)) + Gem(0, -52, 28);

    /// <summary>A treasurer's helm: a padlock, and whoever looks out through the keyhole.</summary>
    public static Shape PadlockHelm() =>
        Half("M0 -156C46 -156 66 -122 66 -88V-50H38V-88C38 -112 24 -128 0 -128", Metal, 3) + Half("M0 -66H58C74 -66 82 -56 82 -42V30C82 66 44 92 0 94", Main, 3) +
        Half("M0 -66H58C74 -66 82 -56 82 -42V-32H0", Second, 2.4) + Both(Spot(58, -49, 5, "#FFF6C9") + Spot(32, -49, 5, "#FFF6C9")) + Half("M0 -20H70V6H0", Dark, 2.4) + Eyes(34, -7, 15, 6, -4, "#FFE08A") +
        Half("M0 16C24 16 34 30 32 44C30 56 26 60 28 76L0 84", Metal, 2.2) + Spot(0, 38, 12, Ink) + Fill("M-6 42H6L11 70H-11Z", Ink) + Glow(0, 40, 16, 14, "#FFC83C") + Gem(0, -49, 24);

    /// <summary>A knight on a long road: a straw hat over his visor, a scarf against the dust.</summary>
    public static Shape Wayfarer() =>
        Cell("M48 62C84 56 104 84 140 76C128 104 92 110 62 92Z", Third, false, 2.4) + Half("M0 -70C44 -70 64 -40 62 4C60 40 44 66 0 82", Main, 3) + Half("M0 -20H60L58 16H0", Dark, 2.2) + Eyes(29, -2, 14, 6, -10, "#FFE08A") +
        Half("M0 -30L10 -20L12 22L0 34", Metal, 2.2) + Half("M0 40C24 38 50 32 64 20C72 50 60 84 0 96", Third, 2.8) + Both(Vein("M12 54C32 52 48 46 60 38M8 74C28 72 44 66 56 56", 2)) +
        Half("M0 -146C36 -112 84 -68 134 -40C92 -26 40 -24 0 -24", Bone, 3) + Both(Vein("M4 -134C20 -100 30 -60 34 -26M8 -132C40 -92 62 -56 74 -30M14 -128C56 -88 88 -58 110 -36", 2, 0.9)) + Half("M0 -78C18 -78 36 -70 52 -58L60 -42C40 -50 20 -54 0 -54", Second, 2.2) + Gem(0, -66, 26);

    /// <summary>An open helm with a horsehair brush across.</summary>
    public static Shape Centurion() =>
        Fan(13, -84, 84, t => Cell(Petal(80, 14, 0.75), t * 12 % 2 < 1 ? Third : Second, t < 0.5, 1.8), 0, -44) + Cheeks() + Gaze("#6A8AD8", 0.84) + Eyebrows(4) + Smile() +
        Half("M0 -80C46 -82 68 -48 66 -4C66 24 58 46 40 60C46 38 48 10 46 -20L0 -30", Main, 2.2) +
        Half("M0 -56C26 -56 48 -44 58 -18C36 -28 16 -30 0 -20", Metal, 2) + Gem(0, -42, 22);

    /// <summary>A star traveller's round helmet.</summary>
    public static Shape Astronaut() =>
        Mirror(lit => Cell("M60 -26L84 -30L92 0L84 34L60 28Z", Second, lit, 2.4)) + Vein("M66 -40L84 -96", 4, 1) + Spot(85, -100, 9, "#FF6A8A") +
        Disc(0, 0, 82, Face, true, 3.2) + Half("M0 -54C44 -56 62 -32 62 2C60 36 38 56 0 58", Dark, 3) +
        Glow(-16, -12, 50, 40, "#7A5CFF") + Spot(-30, -24, 2.4, "#fff") + Spot(14, -34, 1.8, "#fff") + Spot(30, 24, 2, "#FFB9EE") + Spot(-10, 36, 1.8, "#9BE9FF") +
        Eyes(22, 2, 12, 7, -4, "#5CF0FF") + Stroke("M-48 -20C-42 -38 -28 -46 -14 -48", "#fff", 6, 0.7) + Half("M0 -88L16 -82L10 -62L0 -58", Metal, 2.2) + Gem(0, -72, 20);

    /// <summary>A pale visitor with great dark eyes.</summary>
    public static Shape Visitor() =>
        Both(Vein("M16 -70C20 -100 36 -118 56 -122", 4, 1) + Glow(58, -124, 26, 26, "#7CFFE9") + Spot(58, -124, 9, "#E9FFFB")) +
        Half("M0 -84C60 -86 86 -46 74 -8C62 34 30 74 0 90", Main, 3) + Half("M0 -84C16 -60 22 -30 14 -4L0 12", Second, 2) +
        Mirror(lit => Cell("M12 16C14 -12 44 -34 66 -28C68 0 46 24 22 26Z", Dark, lit, 2.4)) + Eyes(40, -3, 12, 6, -34, "#B08BFF") + Both(Spot(4, 42, 1.8, Ink)) +
        Stroke("M-9 62Q0 66 9 62", Ink, 2.6) + Gem(0, -52, 28);

    /// <summary>The ruler of four galaxies, with an eye on each.</summary>
    public static Shape Sovereign() =>
        Mirror(lit => Cell("M30 -64C70 -96 118 -80 128 -28C132 4 116 26 92 32C106 -2 96 -34 60 -30Z", Second, lit, 2.6) + Vein("M56 -62C92 -66 112 -40 108 0", 2)) +
        Half("M0 -96C58 -98 90 -56 78 -10C66 36 32 76 0 94", Main, 3) + Half("M0 -96C14 -76 18 -52 12 -34L0 -22", Second, 2) +
        Mirror(lit => Cell("M12 20C12 -8 42 -28 66 -20C66 6 46 28 22 30Z", Dark, lit, 2.4) + Cell("M16 -24C18 -46 40 -60 60 -52C58 -34 42 -20 24 -18Z", Dark, lit, 2.2)) + Eyes(39, 3, 13, 6.5, -32, "#7CFFE9") + Eyes(38, -38, 10, 5, -30, "#FF8AD8") +
        Both(Spot(4, 44, 1.8, Ink)) + Stroke("M-12 64Q0 72 12 64", Ink, 3) + Gem(0, -66, 26);

    /// <summary>A fighting machine with one great lens and a drill for a crest.</summary>
    public static Shape Cyclops() =>
        Mirror(lit => Cell("M40 -40L104 -74L116 -46L112 20L60 26Z", Second, lit, 2.6) + Vein("M104 -74L100 22")) + Half("M0 -172L20 -92L34 -64L0 -56", Metal, 2.6) +
        Vein("M-8 -136L10 -126M-14 -112L17 -98M-22 -86L28 -74", 3, 1) +
        Half("M0 -74L40 -66L64 -30L60 32L34 74L0 82", Main, 3) + Disc(0, -6, 36, Metal, true, 3) + Spot(0, -6, 29, "#160C33") + Glow(0, -6, 70, 70, "#FF5A3C") +
        Spot(0, -6, 15, "#FF8A5A") + Spot(0, -6, 7, "#fff") + Half("M0 44L30 38L40 50L22 72L0 76", Face, 2.2) + Both(Stroke("M8 54L28 50M7 64L20 62", "#3B1638", 3.4)) +
        Gem(0, -54, 20);

    /// <summary>A machine with a crown of antennae and a mask like a saint's.</summary>
    public static Shape Seraphim() =>
        Mirror(lit => Cell("M24 -50L60 -168L76 -148L46 -36Z", Second, lit, 2.4) + Cell("M40 -40L104 -132L116 -110L60 -24Z", Main, lit, 2.4) + Cell("M50 -20L134 -72L138 -50L62 -2Z", Second, lit, 2.4)) +
        Half("M0 -70L34 -62L58 -28L58 20L36 62L0 82", Main, 3) + Half("M0 -34L38 -26L46 4L34 44L0 68", Face, 2.4) +
        Both(Glow(22, 2, 30, 16, "#7CD8FF") + Stroke("M10 2L36 -4", "#E6FAFF", 5)) + Stroke("M-10 42H10", "#3B5A9E", 3) + Vein("M0 -34V30", 2, 0.8) +
        Half("M0 -100L16 -66L10 -36L0 -26", Metal, 2.4) + Gem(0, -56, 26);

    /// <summary>A tin toy with a winding key and a painted smile.</summary>
    public static Shape Tin() =>
        Mirror(lit => Disc(58, 4, 15, Metal, lit, 2.4)) + Half("M0 -64C46 -66 62 -48 62 -10V34C60 62 36 72 0 74", Main, 3.2) +
        Half("M0 -112C24 -112 30 -104 30 -94L34 -58L0 -56", Dark, 2.6) + Half("M0 -68L46 -64L48 -52L0 -50", Third, 2.4) + BeastEyes(27, -8, 17, "#3FB0FF") +
        Both(Spot(42, 24, 10, "#FF6A6A", 0.9)) +
        At(Laugh(), 0, -16, 0, 1.4) + Disc(0, 18, 8, Third, true, 2) + Both(Spot(52, -40, 3, "#FFF0B0") + Spot(52, 52, 3, "#FFF0B0")) +
        Gem(0, -84, 24);
}
