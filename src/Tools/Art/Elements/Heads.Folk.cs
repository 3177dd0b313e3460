using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;

namespace Quorvel.Tools.Art.Elements;

internal static partial class Heads
{
    /// <summary>A boy with hair that no comb has seen.</summary>
    public static Shape Boy() =>
        Mirror(lit => Fan(6, 100, 10, t => Cell($"M-17 0L-4 -{58 + t * 10 % 3 * 7}L17 0Z", Third, lit, 2.2), 12, -34)) + Mask(0.98, 1.02) + OpenEyes("#8A5A2E") + Nose() +
        Smile() + Both(Spot(36, 26, 8, "#FF9AA8", 0.6)) +
        Half("M0 -66C34 -68 54 -44 52 -10L40 -30L36 -10L24 -34L14 -14L0 -36", Third) + At(Cell("M-14 0L2 -44L14 0Z", Third, false, 2.2), 4, -58, 12);

    /// <summary>A girl with a ribbon in her short hair.</summary>
    public static Shape Girl() =>
        Half("M0 -80C58 -82 80 -34 70 20C66 44 52 52 42 46L0 40", Third, 3) + Both(Vein("M24 -70C56 -52 66 -10 58 34")) + Mask(0.96) + OpenEyes("#3F8CFF") + Nose() +
        Smile("#E0486E") + Both(Spot(34, 26, 8, "#FF9AA8", 0.7)) +
        Half("M0 -62C30 -62 48 -40 50 -8C36 -24 18 -28 0 -26", Third, 2.4) +
        At(Mirror(lit => Cell("M4 0C18 -24 44 -22 42 0C34 14 16 12 4 4Z", Main, lit, 2.4)) + Disc(0, 1, 9, Second, true, 2), 42, -66, 26);

    /// <summary>An imp: round face, stubby horns, a grin from ear to ear.</summary>
    public static Shape Imp() => At(
        Mirror(lit => Cell("M54 -14C84 -40 116 -38 130 -22C116 2 88 16 58 14Z", Main, lit) + Cell("M66 -10C86 -26 106 -28 118 -20C106 -6 88 4 68 6Z", Third, lit, 1.6) +
        Cell("M22 -50C30 -72 46 -90 68 -94C68 -72 62 -52 50 -36Z", Horn, lit) + Vein("M36 -60L56 -50M44 -74L62 -66")) +
        Half("M0 -62C44 -64 70 -34 66 4C62 42 34 66 0 68", Main, 3) + Half("M0 -62C12 -46 14 -30 6 -16L0 -8", Second, 2) + Eyes(28, -6, 14, 11, -12, "#FFD23C") +
        Brows("M10 -18C22 -32 40 -34 54 -26", 5) + Fill("M-50 18C-24 32 24 32 50 18C46 54 -46 54 -50 18Z", "#3A0618") +
        Both(Fill("M4 28L10 40L16 27ZM22 26L28 38L33 24Z", "#FFF4DC")) + Fill("M-18 46C-8 38 8 38 18 46C10 51 -10 51 -18 46Z", "#E0486E") +
        Gem(0, -38, 24), 0, 0, 0, 1.12);

    /// <summary>A plain skull in a hood.</summary>
    public static Shape Skeleton() => At(
        Half("M0 -92C62 -92 86 -30 80 34C76 74 60 96 46 106L0 104", Main, 3) + Half("M0 -78C50 -78 70 -26 64 30C60 62 50 84 38 92L0 92", Dark, 2) + Skull("#7AF0C8") +
        Half("M0 -92C14 -78 18 -64 10 -54L0 -48", Second, 2) + Gem(0, -70, 24), 0, 0, 0, 1.04);
}
