/*
 * Builds hand-held objects as vector shapes by adding painted outlines with +, where a later piece
 * covers an earlier one. Shaft and TwoSided supply the poles and the two-sided blades that the
 * public methods build on.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;

namespace Quorvel.Tools.Art.Elements;

/// <summary>Things held at the figure's side; drawn upright around their grip, and placed by the card.</summary>
internal static partial class Held
{
    /// <summary>
    /// width is half the pole's width: the default 5 gives 10 units at the top and 12 at the
    /// bottom.
    /// </summary>
    private static Shape Shaft(double top, double bottom, Paint paint, double width = 5) =>
        Cell($"M{-width} {top}H{width}L{width + 1} {bottom}H{-width - 1}Z", paint, true, 2.2);

    /// <summary>
    /// right must start and end on x = 0, or the halves do not meet; the flipped half alone gets
    /// true.
    /// </summary>
    private static Shape TwoSided(string right, Paint paint) => Flip(Cell(right, paint, true, 2.4)) + Cell(right, paint, false, 2.4);

    /// <summary>
    /// The attribute's point (0, 40) lies on the handle, which runs from y 20 to 74.
    /// </summary>
    [Grip(0, 40)]
    public static Shape Sword() =>
        TwoSided("M0 -290L17 -262L14 -10L0 -2Z", Face) + Vein("M0 -250L0 -30") +
        Cell("M-46 -6C-30 4 30 4 46 -6C40 14 14 18 8 20L8 74L-8 74L-8 20C-14 18 -40 14 -46 -6Z", Metal, true, 2.4) + Disc(0, 84, 12, Main);

    public static Shape Scythe() =>
        Shaft(-240, 200, Dark) + Cell("M0 -244C60 -268 130 -236 166 -160C120 -200 60 -206 -4 -196Z", Bone, false) +
        Stroke("M10 -224C60 -240 110 -220 146 -184", "#fff", 2, 0.7) + At(Cell(Star(20, 0.45), Metal, true, 2), 0, -218);

    /// <summary>
    /// Hoop, petals and gem share the centre (0, -236), so they have to move together.
    /// </summary>
    public static Shape Staff() =>
        Shaft(-200, 200, Metal) + At(Hoop(34, 6), 0, -236) +
        Repeat(8, i => At(At(Cell(Petal(24, 8), Metal, true, 1.6), 0, -38), 0, -236, i * 45)) + Gem(0, -236, 40);

    public static Shape Spear() =>
        Shaft(-180, 200, Dark, 4) + TwoSided("M0 -270L18 -214L8 -178L0 -172Z", Face) +
        Cell("M-30 -184C-12 -170 12 -170 30 -184C24 -164 10 -160 0 -158C-10 -160 -24 -164 -30 -184Z", Metal, true, 2);
}
