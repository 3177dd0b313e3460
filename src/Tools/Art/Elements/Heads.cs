/*
 * Builds the drawings of masks as Shape values by joining painted pieces with +, where a piece
 * added later lies over those before it, so the order of the terms is part of the picture.
 * Coordinates run around an origin near the middle of the face, with negative y upwards. Symmetry
 * comes from helpers: Half takes the right-hand outline, starting and ending on x = 0, while
 * Mirror draws a piece for both sides and tells its lambda through lit which shading to use.
 * Public methods compose whole heads; private ones supply crown parts, a skull, an eye, and the
 * cap that both jesters share.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;
using static Quorvel.Tools.Art.Elements.Features;

namespace Quorvel.Tools.Art.Elements;

/// <summary>Heads: enamel masks seen from the front, like those of court cards.</summary>
internal static partial class Heads
{
    /// <summary>The lord of the sun, whose hair is flames.</summary>
    public static Shape Sun() =>
        Mirror(lit => Fan(7, 140, 10, t => Cell($"M-20 -40C-26 -66 4 -72 2 -{92 + 16 * t}C26 -84 28 -60 18 -40Z", Hair, lit, 2), 0, -8)) +
        RoundEars() + Cheeks() + Gaze("#FFA81E", 0.72) + Smirk() + Both(Fill("M38 25L42 33L37 43L34 33Z", "#E8503A")) + PartedFringe() + Eyebrows(4, "#8C2A1E") +
        Half("M0 -104C10 -94 14 -82 12 -68C30 -74 50 -66 62 -38C44 -50 20 -52 0 -38", Metal, 2.2) + Gem(0, -62, 28);

    /// <summary>A winged lady who dreams under a tall crown.</summary>
    public static Shape Seraph() =>
        Mirror(lit => Backs.Plumes(7, 96, 22, 74, 120, 15, Main, lit, 40, -20) + Backs.Plumes(5, 84, 30, 52, 84, 13, Second, lit, 38, -18, veins: false)) +
        LongHair() + Cheeks() + Dream() + Lips() + PartedFringe() + Eyebrows(2) +
        Mirror(lit => CrownLeaf(lit, 50, -52, 40, 44) + CrownLeaf(lit, 34, -66, 54, 26) + CrownLeaf(lit, 16, -72, 66, 10)) +
        At(Cell(Petal(82, 12, 0.55), Metal, true, 2), 0, -70) + Half("M0 -84C30 -82 54 -68 64 -42C44 -56 20 -60 0 -50", Metal, 2.2) + Gem(0, -68, 28);

    /// <summary>
    /// The tip spot is placed at -height inside the same At as the petal, so it stays on the point
    /// however the leaf is moved or turned. Seraph calls this from the outside in, with heights 40,
    /// 54, 66 and turns 44, 26, 10, so the taller inner leaves overlap the lower outer ones.
    /// </summary>
    private static Shape CrownLeaf(bool lit, double x, double y, double height, double turn) =>
        At(Cell(Petal(height, 11, 0.55), Metal, lit, 2) + Spot(0, -height, 4.5, "#FFF6C9"), x, y, turn);

    /// <summary>
    /// Height is a positive length that the path negates to point upwards: 56 gives the triangle
    /// (-12, 0), (0, -56), (12, 0), with the spot on its apex. The base stays 24 wide at any
    /// height, so a taller spike is also a sharper one. The foot sits at x, y, which is the point
    /// it turns about.
    /// </summary>
    private static Shape CrownSpike(bool lit, double x, double y, double height, double turn) =>
        At(Cell($"M-12 0L0 {-height}L12 0Z", Metal, lit, 2.2) + Spot(0, -height, 5, "#FFF3C4"), x, y, turn);

    /// <summary>A knight's helm with a plume and little wings.</summary>
    public static Shape Helm() =>
        Mirror(lit => Repeat(6, i => At(Cell(Petal(118 - 6 * i, 17, 0.7), Third, lit, 2), 2 + 0.6 * i, -58 + 1.6 * i, 4 + 6 * i))) +
        Mirror(lit => Backs.Plumes(5, 88, 30, 56, 96, 13, Face, lit, 48, -12, veins: false)) +
        Half("M0 -74C46 -74 64 -40 62 2C60 36 44 60 30 74L0 86", Main, 3) +
        Half("M0 -14C18 -22 44 -18 58 -6L52 20C36 8 16 10 0 22", Dark, 2.4) + Eyes(25, 1, 13, 5.5, 9, "#6FE3FF") +
        Half("M0 -98C9 -70 13 -40 12 -14C10 0 6 10 0 24", Metal, 2.2) +
        Mirror(lit => Cell("M10 24C26 14 44 14 52 22C46 46 36 62 26 76C20 60 14 42 10 24Z", Second, lit, 2.2) +
            Repeat(3, i => Stroke($"M{20 + i * 8} {32 + i * 2}L{22 + i * 5} {54 + i}", "#160C33", 3, 0.85))) + Gem(0, -42, 28);

    /// <summary>A horned, grinning devil.</summary>
    public static Shape Devil() =>
        Mirror(lit => Cell("M40 -8C72 -22 104 -18 122 -30C112 6 84 26 46 26Z", Main, lit, 2.4)) +
        Mirror(lit => Cell("M22 -46C62 -54 108 -92 84 -206C148 -140 144 -44 52 -12Z", Horn, lit, 3) + Repeat(5, i =>
            Vein($"M{56 + i * 10.4} {-58 - i * 12.4}Q{84 + i * 7.6} {-50 - i * 14.8} {86 + i * 8.4} {-30 - i * 15.2}", 2.2, 0.75))) +
        Half("M0 -66C36 -66 60 -42 58 -4C58 22 44 44 36 60C26 82 12 96 0 102", Main, 3) +
        Half("M0 -60C12 -52 16 -36 12 -16C30 -34 48 -30 56 -14C54 -40 34 -64 0 -66", Dark, 2) +
        Eyes(26, 6, 17, 8, 18, "#FFC22E") + Both(Stroke("M8 -2C20 -12 36 -16 50 -12", "#14061F", 6)) +
        Half("M0 20L7 34L0 40", Dark, 1.6) + Fill("M-34 46C-16 54 16 54 34 46C30 74 12 84 0 86C-12 84 -30 74 -34 46Z", "#1B0718") +
        Vein("M-34 46C-16 54 16 54 34 46C30 74 12 84 0 86C-12 84 -30 74 -34 46Z", 2, 1) +
        Both(Fill("M8 51L13 66L18 50ZM22 49L25 70L31 47ZM10 84L14 72L18 80Z", "#FFF4DC")) + Gem(0, -38, 32);

    /// <summary>
    /// The ears come first so that the head covers their roots. The head and the pale muzzle end
    /// with the same curve, from (58, 44) to the chin at (0, 88); change one without the other and
    /// the muzzle leaves the jaw line. The outer At lowers the finished head by 2 and enlarges it
    /// by 1.14, so coordinates inside are in the smaller, unscaled space.
    /// </summary>
    public static Shape Fox() => At(
        Mirror(lit => Cell("M14 -40C28 -90 50 -128 74 -146C86 -104 84 -54 66 -18Z", Main, lit, 3) +
        Cell("M32 -46C42 -80 54 -104 68 -120C74 -88 70 -56 58 -30Z", Third, lit, 1.8)) +
        Half("M0 -52C26 -58 54 -50 66 -28C78 -6 92 10 100 30C82 32 70 38 58 44C40 60 22 78 0 88", Main, 3) +
        Half("M0 6C12 2 20 10 30 18C52 22 76 22 96 30C80 32 70 38 58 44C40 60 22 78 0 88", Face, 2) +
        KeenEyes(34, 0, 17, -13, "#FF9D2E") +
        Both(Stroke("M14 8C24 -12 42 -18 56 -14", "#12302F", 4) + Stroke("M50 20L70 22M48 28L64 33", "#E8443F", 4)) +
        Fill("M-11 56C-6 50 6 50 11 56C8 66 3 70 0 72C-3 70 -8 66 -11 56Z", "#2A0F2E") + Stroke("M0 72L0 78M-14 80Q0 86 14 80", "#2A0F2E", 2.4) +
        Half("M0 -46C8 -38 10 -24 6 -10L0 2", Metal, 1.8) + Gem(0, -30, 30), 0, 2, 0, 1.14);

    /// <summary>A crowned skull in a hood.</summary>
    public static Shape BoneKing() =>
        Half("M0 -100C70 -100 96 -30 88 40C84 84 66 110 50 120L0 116", Main, 3) + Half("M0 -84C56 -84 78 -26 72 34C68 70 56 94 44 104L0 104", Dark, 2) +
        Mirror(lit => CrownSpike(lit, 58, -46, 56, 34) + CrownSpike(lit, 32, -60, 74, 17)) +
        Half("M0 -146L13 -62L0 -58", Metal, 2.4) + Skull() +
        Half("M0 -74C40 -74 66 -52 70 -30C50 -46 24 -52 0 -48", Metal, 2.4) + Gem(0, -60, 28);

    /// <summary>
    /// The dark sockets must come before the eyes, or they would cover the lights that take their
    /// colour from glow. The seven tooth lines run from y 46 to 62 and cross the mouth curve, which
    /// starts at y 52 on both sides and dips to 56 in the middle. At x = ±28 the outer teeth still
    /// lie inside the jaw, which is 38 wide on each side at y 58.
    /// </summary>
    private static Shape Skull(string glow = "#B98BFF") =>
        Half("M0 -66C44 -66 62 -34 58 0C56 18 46 24 40 36L38 58C28 68 12 72 0 72", Bone, 2.8) +
        Both(Fill("M10 2C14 -14 40 -18 48 -4C50 12 38 24 26 22C16 20 10 14 10 2Z", "#150726")) + Eyes(29, 4, 9, 7, 0, glow) +
        Fill("M0 18L7 34L0 31L-7 34Z", "#150726") + Each([-28, -19, -10, 0, 10, 19, 28], x => Stroke($"M{x} 46L{x} 62", "#4A3560", 2.6)) +
        Stroke("M-34 52Q0 60 34 52", "#4A3560", 2.2);

    /// <summary>An owl with a pale, heart-shaped face.</summary>
    public static Shape Owl() =>
        Mirror(lit => Fan(3, 66, 30, t => Cell(Petal(46 + 22 * t, 14, 0.6), t == 0.5 ? Second : Main, lit, 2), 50, -54)) +
        Half("M0 -76C64 -80 100 -44 98 4C96 54 54 82 0 86", Main, 3) + Half("M0 -22C14 -62 82 -60 84 0C84 46 40 72 0 78", Skin, 2.2) +
        Mirror(lit => Repeat(14, i => At(At(Cell(Petal(20, 8, 0.6), i % 2 == 0 ? Second : Face, true, 1), 0, -19), 40, -2, i * 360 / 14.0))) +
        BeastEyes(40, -2, 22, "#FFA81E") + Blush(54, 44) + Oval(0, 42, 10, 12, "#8C2440") + Oval(0, 49, 6, 4, "#FF8A96") +
        Raise(Half("M0 16C9 16 15 22 14 28C10 35 5 40 0 43", Metal, 0)) + Gem(0, -52, 28);

    /// <summary>
    /// The shape depends on the mood that For hands in. Hurt and Sad give only a narrow Eye;
    /// otherwise spots are stacked from large to small, since a larger one added later would hide
    /// the rest. With radius 22 the rim is 23.6, the dark ring 21, the iris 17.16 and the pupil
    /// 12.32. Fierce shrinks that pupil to 6.6 and adds a slanting lid, last so that it crosses the
    /// eye. The parentheses around the inner choices matter, because + binds tighter than the
    /// conditional operator.
    /// </summary>
    private static Shape RoundEye(double x, double y, double radius, string iris, string pupil = "#1D1030") => For(s => s.Mood is Mood.Hurt or Mood.Sad
        ? Eye(x, y, radius * 0.7, radius * 0.4, 0, iris)
        : Spot(x, y, radius + 1.6, "#B36A1C") + Spot(x, y, radius - 1, pupil) + Spot(x, y, radius * 0.78, iris) +
        Spot(x, y, radius * (s.Mood == Mood.Fierce ? 0.3 : 0.56), pupil) +
            Spot(x - radius * 0.2, y - radius * 0.24, radius * 0.2, "#fff") +
            (s.Mood == Mood.Fierce ? Stroke($"M{x - radius} {y - radius * 0.3}L{x + radius} {y - radius}", pupil, radius * 0.36) : Nothing));

    /// <summary>A fighting machine with a lit visor.</summary>
    public static Shape Visor() =>
        Mirror(lit => Cell("M18 -40L68 -188L82 -166L62 -16Z", Metal, lit) + Cell("M36 -30L128 -108L118 -76L66 -2Z", Second, lit, 2.4)) +
        Half("M0 -76L34 -66L62 -30L60 14L40 52L18 80L0 86", Main, 3) + Half("M0 -6L26 -16L58 -24L56 4L30 18L0 24", Dark, 2.4) +
        Both(Glow(29, 0, 44, 28, "#7CFFE9") + Fill("M8 8L50 -12L48 0L24 13Z", "#C9FFF4")) +
        Half("M0 26L24 22L42 36L18 78L0 84", Face, 2.2) + Both(Stroke("M8 42L24 38M8 54L20 51M8 66L15 64", "#3B1638", 3.4)) +
        Half("M0 -92L18 -64L12 -22L0 -4", Metal, 2.4) + Gem(0, -50, 28);

    /// <summary>
    /// Centred on its own origin, so callers place it by its middle. With radius 15 it overlaps the
    /// cap tip it hangs on: the one at y -148 reaches down to -133, past the peak at -140.
    /// </summary>
    private static Shape Bell() => Disc(0, 0, 15, Metal, true, 2.4) + Stroke("M-9 4H9M0 4V11", "#5C2F10", 3);

    /// <summary>
    /// Right half of the mask, from brow to chin, with both ends on x = 0 so that two halves meet
    /// without a gap. Jester passes it to Half, while DarkJester draws it once as it stands and
    /// once flipped, to colour the sides differently. Jester's coloured upper patch repeats the
    /// first curve, so change both together.
    /// </summary>
    private const string JesterFace = "M0 -50C38 -52 58 -28 56 8C54 44 26 68 0 74";

    /// <summary>A laughing jester in half a mask.</summary>
    public static Shape Jester() => InFoolsCap(
        Half(JesterFace, Skin, 2.8) + Cell("M0 -50C38 -52 58 -28 56 8C55 18 53 24 51 30C32 34 12 28 0 18", Second, true, 2) +
        Fill("M-26 -32L-19 -18H-33ZM-33 20H-19L-26 38Z", "#E0315E") + At(Gaze("#FF4F7C", 0.9), 0, -10, 0, 1.08) + At(Laugh(), 0, -18, 0, 1.44) + Spot(0, 24, 7, "#F0405A"));

    /// <summary>A jester who is not joking: one half of the mask bright, the other dark.</summary>
    public static Shape DarkJester() => InFoolsCap(
        Cell(JesterFace, Dark, false, 2.8) + Flip(Cell(JesterFace, Face, true, 2.8)) + Fill("M-25 -26L-19 -12H-31ZM-31 12H-19L-25 36Z", "#E0315E") + Fill("M19 12H31L25 36Z", "#FFC22E") +
        KeenEyes(26, 0, 14, -14, "#FFC22E") + Fill("M-38 30C-24 66 24 66 38 30C28 44 14 48 0 48C-14 48 -28 44 -38 30Z", "#E0214F"));

    /// <summary>
    /// Wraps a face drawn around the same origin. The horns and the middle peak go behind it, and
    /// the metal band goes on last to hide the join between cap and brow, so the face cannot simply
    /// be added afterwards by the caller. Here lit also selects the colour, giving one horn Main
    /// and the other Second.
    /// </summary>
    private static Shape InFoolsCap(Shape face) =>
        Mirror(lit => Cell("M0 -44C30 -64 72 -122 122 -90C134 -80 138 -58 132 -40C116 -68 88 -50 62 -12L0 -8Z", lit ? Main : Second, lit, 3) +
            At(Bell(), 132, -30) + Vein("M20 -36C56 -60 80 -98 118 -80", 2, 0.7)) +
        Half("M0 -140C26 -116 40 -76 36 -20L0 -14", Third, 3) + At(Bell(), 0, -148) + face + Half("M0 -52C30 -54 54 -44 62 -24C40 -36 18 -38 0 -34", Metal, 2.4);
}
