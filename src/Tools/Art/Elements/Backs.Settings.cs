using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;

namespace Quorvel.Tools.Art.Elements;

// Settings for the things of spells, which would be lost on a bare ground. All have a dark middle, like the bed of a jewel.
internal static partial class Backs
{
    /// <summary>A magic circle with the suit at its four quarters.</summary>
    public static Shape Seal() => At(
        Disc(0, 0, 172, Main) + Repeat(24, i => At(Vein("M0 -150V-166", 3, 0.9), 0, 0, i * 15 + 7.5)) + Bed(144) +
        Repeat(2, i => At(Vein("M0 -140L140 0L0 140L-140 0Z", 2, 0.5), 0, 0, i * 45)) +
        Repeat(4, i => At(Disc(0, -160, 24, Face) + Gem(0, -160, 30), 0, 0, i * 90)), 0, 24);

    /// <summary>Two rings of broad petals.</summary>
    public static Shape Lotus() => At(
        Repeat(12, i => At(Cell(Petal(204, 50, 0.78), Main, i > 5), 0, 0, i * 30 + 15)) + Repeat(12, i => At(Cell(Petal(180, 46, 0.8), Second, i > 5), 0, 0, i * 30)) + Bed(134), 0, 24);

    /// <summary>A star of many points.</summary>
    public static Shape Starburst() => At(
        At(Cell(Star(186, 0.7, 8), Second), 0, 0, 22.5) + Repeat(8, i => At(Half("M0 -214L44 -120L0 -100", Main), 0, 0, i * 45)) + Bed(132), 0, 24);

    private static Shape Bed(double radius) => Disc(0, 0, radius, Dark) + Glow(0, 0, radius, radius, "#8A6AE0") + Hoop(radius, 4, 16);
}
