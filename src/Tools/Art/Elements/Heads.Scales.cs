/*
 * Builds dragon, fish, reptile, frog, insect and spider heads, each as a Shape summed from back to
 * front: crests, horns or fins, then the skull, then mouth, eyes and finally a gem. Apart from
 * Drake, the whole sum is wrapped in At, whose last arguments shift the head down by 0 to 14 and
 * enlarge it by 1.02 to 1.12. Coordinates inside a method are therefore those before scaling, and
 * a part added outside the wrapper would not line up. The eyes come from Features, and the methods
 * keep no state and do not call one another.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;
using static Quorvel.Tools.Art.Elements.Features;

namespace Quorvel.Tools.Art.Elements;

internal static partial class Heads
{
    /// <summary>A dragon of the east: antlers, long whiskers, a mane of flames.</summary>
    public static Shape Ryu() => At(
        Mirror(lit => Fan(7, 168, 40, t => Cell($"M0 0C24 -30 24 -60 6 -{110 - 24 * t}C-14 -70 -20 -30 0 0Z", Second, lit, 2.2), 34, -10)) +
        Mirror(lit => Cell("M18 -52C20 -90 36 -116 34 -152C48 -140 54 -126 54 -112C68 -118 78 -128 82 -142C90 -116 78 -96 56 -92C48 -78 46 -62 44 -44Z", Horn, lit, 2.6)) +
        Half("M0 -60C36 -62 60 -44 66 -14C74 4 70 22 56 34C54 62 28 78 0 80", Main, 3) +
        Mirror(lit => Cell("M20 -34C34 -52 62 -46 74 -24C60 -18 40 -16 26 -18Z", Third, lit, 2)) +
        Half("M0 14C18 8 34 18 44 32C48 56 26 76 0 78", Face, 2.2) + Both(Stroke("M9 31Q13 24 21 25", Ink, 3.4)) +
        KeenEyes(38, -8, 15, -8, "#FFD23C") + Both(Vein("M44 38C90 30 96 70 130 50C150 38 140 18 128 24", 5, 1)) +
        Fill("M-38 50C-16 60 16 60 38 50C32 64 -32 64 -38 50Z", "#5E0A24") + Both(Fill("M14 55L19 66L24 52ZM30 52L34 62L37 50Z", "#FFF4DC")) +
        Half("M0 -74L12 -52L8 -28L0 -18", Metal, 2) + Gem(0, -42, 28), 0, 4, 0, 1.08);

    /// <summary>A dragon of the west: swept horns, webbed cheeks, a broad jaw full of teeth.</summary>
    public static Shape Drake() =>
        Mirror(lit => Cell("M50 -28L112 -52Q98 -28 122 -10Q98 0 108 30Q84 24 76 52L46 36Z", Third, lit) + Vein("M58 -16L112 -52M60 0L122 -10M58 14L108 30") +
            Cell("M22 -56C34 -80 62 -84 66 -108C68 -120 64 -130 58 -140C92 -122 96 -70 56 -38Z", Horn, lit) + Vein("M40 -74L66 -48M58 -90L80 -72M66 -108L84 -104")) +
        Half("M0 -96L14 -62L0 -56", Third, 2) + Half("M0 30H46C48 62 28 88 0 90", Second) + Fill("M-40 36H40C38 62 20 76 0 76C-20 76 -38 62 -40 36Z", "#5E0A24") + Oval(0, 68, 15, 7, "#F0587A") +
        Both(Fill("M31 40L30 62L20 46ZM16 48L11 59L6 50Z", "#FFF4DC")) +
        Half("M0 -66C34 -68 62 -52 68 -20C72 0 62 14 50 20C54 38 32 50 0 53", Main, 3) + Half("M0 -64L16 -44L9 -14L14 12L0 20", Second, 2) +
        KeenEyes(36, -12, 17, -14, "#FFC23C") + Mirror(lit => Cell("M12 -18C22 -36 46 -44 72 -42C60 -28 36 -28 12 -18Z", Dark, lit, 1.6)) +
        Both(Stroke("M12 34Q15 26 24 26", Ink, 4)) + Gem(0, -42, 24);

    /// <summary>A dragon out of a thunderstorm: horns of lightning, clouds for brows and cheeks.</summary>
    public static Shape StormDragon() => At(
        Mirror(lit => Cell("M22 -54L52 -104L36 -106L82 -172L72 -124L92 -126L54 -38Z", Second, lit, 3) +
            Each([(X: 86.0, Y: 50.0, R: 25.0), (X: 100, Y: 12, R: 28), (X: 86, Y: -26, R: 24)], c => Curl(c.X, c.Y, c.R, Face, lit)) + Curl(58, 74, 22, Face, lit)) +
        Half("M0 34H48C50 66 30 94 0 96", Third) + Fill("M-42 40H42C40 68 22 82 0 82C-22 82 -40 68 -42 40Z", "#2A0E5A") + Glow(0, 66, 44, 26, "#8CF0FF") + Fill("M-6 48L10 48L3 60L14 60L-6 80L0 66L-10 66Z", "#FFF6B0") +
        Both(Fill("M34 42L33 64L23 48Z", "#FFF4DC")) + Half("M0 -66C36 -68 66 -50 70 -18C72 4 60 14 52 24C56 42 32 54 0 56", Main, 3) +
        Half("M0 -62L14 -42L8 -12L15 16L0 26", Third, 2) + KeenEyes(36, -6, 17, -12, "#FFE04A") + Both(Stroke("M12 38Q15 29 25 29", Ink, 4)) +
        Mirror(lit => Raise(Curl(58, -38, 20, Face, lit) + Curl(28, -34, 17, Face, lit))) + Gem(0, -44, 26), 0, 0, 0, 1.02);

    /// <summary>A fish of the deep sky with a star for a lure, and its supper in its mouth.</summary>
    public static Shape CometEater() => At(
        Vein("M-12 -66C-34 -104 -10 -126 20 -114", 5, 1) + Glow(32, -102, 46, 46, "#FFF0A0") + At(Fill(Star(30, 0.5, 5), Ink) + Fill(Star(24, 0.5, 5), "#FFE27A") + Spot(-3, -3, 7, "#fff", 0.7), 32, -102, 12) +
        Mirror(lit => Fan(5, 60, 122, t => Cell(Petal(92 - 30 * Math.Abs(t - 0.5), 17, 0.7), t * 4 % 2 < 1 ? Second : Third, lit, 2) + Vein("M0 -20V-66", 1.2), 52, 4)) +
        Half("M0 -74C56 -76 90 -40 88 8C86 58 48 90 0 92", Main, 3) + Half("M0 4C40 0 72 10 74 32C72 64 40 84 0 84", Face, 2.4) +
        Fill("M-60 28C-40 14 40 14 60 28C58 60 32 76 0 76C-32 76 -58 60 -60 28Z", "#1A0A4A") + Glow(0, 48, 62, 34, "#8CF0FF") +
        Fill("M-8 44C10 26 34 24 54 28C42 34 36 38 34 42L48 42C34 50 26 58 8 62C-6 64 -16 54 -8 44Z", "#FF9AD0") + Spot(-4, 52, 13, "#FFF6B0") + Spot(-8, 48, 4, "#fff") +
        Both(Repeat(4, i => Fill($"M{4 + i * 14} {20 + i * 1.2}L{10 + i * 14} {33 + i}L{16 + i * 14} {21 + i * 1.8}Z", "#FFFCF3"))) +
        BeastEyes(46, -20, 19, "#F2A82A") + Each([(-14.0, -58.0), (18, -60), (-28, -46), (32, -50)], d => Spot(d.Item1, d.Item2, 3, "#C8F6FF")) + Gem(0, -34, 24), 0, 4, 0, 1.06);

    /// <summary>A crocodile with its jaws towards the viewer.</summary>
    public static Shape Crocodile() => At(
        Mirror(lit => Disc(42, -50, 24, Main, lit, 2.6)) + Half("M0 -50C40 -52 74 -30 76 4C74 24 60 36 58 60C52 84 26 96 0 96", Main, 3) +
        Both(RoundEye(42, -52, 14, "#FFD23C")) +
        Repeat(9, i => At(Cell("M0 -9L8 0L0 9L-8 0Z", Second, i < 5, 1.4), -48 + 12 * i, -8 - 8 * (1 - Math.Pow((i - 4) / 4.0, 2)))) +
        Both(Fill("M14 12C20 4 32 8 30 18C24 26 14 22 14 12Z", Ink)) + Half("M0 38C24 36 44 38 58 34C60 60 46 90 0 92", Dark, 2.4) +
        Both(Repeat(4, i => Fill($"M{4 + i * 13} 39L{9 + i * 13} {56 - i}L{14 + i * 13} 38Z", "#FFF4DC")) + Repeat(3, i => Fill($"M{6 + i * 13} {88 - i * 4}L{11 + i * 13} {72 - i * 3}L{17 + i * 13} {85 - i * 6}Z", "#FFF4DC"))) +
        Gem(0, -32, 26), 0, 6, 0, 1.12);

    /// <summary>
    /// The eye bulges are discs of radius 30 at (48, -50), placed before the skull so that it cuts
    /// off their lower part. BeastEyes uses the same centre but comes after the skull, so the eyes
    /// stay whole inside a green-room rim of Main; move both together. The mouth runs from (-92,
    /// 18) to (92, 18) and sinks to y = 33 in the middle, since (18 + 3 * 38 + 3 * 38 + 18) / 8 =
    /// 33. That keeps it close to the upper edge of the pale throat, which is at y = 30 there, so
    /// reshaping one means reshaping the other.
    /// </summary>
    public static Shape Frog() => At(
        Mirror(lit => Disc(48, -50, 30, Main, lit, 3)) + Half("M0 -38C50 -42 100 -20 102 16C98 56 50 78 0 78", Main, 3) +
        Half("M0 30C40 34 76 26 100 18C94 56 48 76 0 76", Face, 2.2) +
        BeastEyes(48, -50, 20, "#F2A82A") + Stroke("M-92 18C-50 38 50 38 92 18", Ink, 4) + Both(Fill("M10 0L16 -5L15 3Z", Ink)) +
        Both(Spot(72, 4, 9, "#FF7A6A", 0.8)) +
        Half("M0 -62C8 -50 12 -40 22 -36C14 -28 8 -22 0 -20", Metal, 2) + Gem(0, -38, 26), 0, 6, 0, 1.02);

    /// <summary>A cobra with its hood spread.</summary>
    public static Shape Cobra() => At(
        Half("M0 -70C60 -90 122 -50 118 20C112 70 70 108 34 130L0 130", Second, 3) + Half("M0 -40C40 -60 90 -36 90 16C86 58 56 92 28 116L0 116", Third, 2.2) +
        Mirror(lit => Repeat(5, i => At(Cell("M0 -12L10 0L0 12L-10 0Z", Metal, lit, 1.4), 96 - i * 9, -26 + i * 26))) +
        Half("M0 -62C32 -64 50 -40 50 -14C50 20 32 52 0 66", Main, 3) + Half("M0 -60C10 -40 12 0 10 40L0 62", Face, 2) +
        KeenEyes(30, -10, 15, -13, "#FF5A5A") + Both(Fill("M6 36L10 32L10 38Z", Ink)) + Stroke("M0 60V92M0 92L-9 104M0 92L9 104", "#E0213F", 4) +
        Both(Fill("M12 52L15 70L19 48Z", "#FFF4DC")) + Gem(0, -44, 28), 0, 2, 0, 1.08);

    /// <summary>
    /// The Second cap overlaps the top of the skull, and the four lines that divide it are written
    /// out for both sides, so an edit on the right needs its twin with negative x. At the gem's
    /// height, y = -42, the inner lines stand about 20.7 from the middle, which leaves a channel
    /// some 41 wide for it. The mouth follows the pale jaw and dips to (37 + 2 * 56 + 37) / 4 =
    /// 46.5, just below the jaw's upper edge at 44; placed earlier, it would be partly covered. The
    /// brows come after the eyes to overlap their upper edge.
    /// </summary>
    public static Shape Turtle() => At(
        Half("M0 -60C44 -62 66 -34 64 0C62 42 40 76 0 80", Main, 3) + Half("M0 -60C30 -60 48 -46 56 -26C38 -20 18 -18 0 -22", Second, 2.4) +
        Vein("M-24 -56L-16 -22M24 -56L16 -22M-50 -38L-38 -20M50 -38L38 -20") +
        Half("M0 44C20 46 40 40 56 30C46 60 26 78 0 80", Face, 2) + Both(Spot(6, 26, 2.4, Ink)) + BeastEyes(35, 2, 13, "#D89A2E") + Brows("M18 -16C30 -20 44 -18 52 -8", 4) +
        Stroke("M-38 37Q0 56 38 37", Ink, 3) + Blush(48, 24) + Gem(0, -42, 26), 0, 0, 0, 1.08);

    /// <summary>A carp with barbels and a fin for a crest.</summary>
    public static Shape Koi() => At(
        Fan(7, -54, 54, t => Cell(Petal(104 - 50 * Math.Abs(t - 0.5), 13, 0.7), t < 0.5 ? Third : Second, t <= 0.5, 2), 0, -40) +
        Mirror(lit => Fan(4, 66, 118, t => Cell(Petal(84, 17, 0.7), Second, lit, 2), 42, 20)) +
        Half("M0 -58C44 -60 72 -30 70 6C68 44 40 72 0 76", Face, 3) + Half("M0 -58C34 -60 58 -42 66 -16C48 -14 26 -4 0 -18", Main, 2.2) +
        BeastEyes(38, 8, 16, "#F2A82A") + Blush(48, 36) + At(Laugh(), 0, -6, 0, 1.1) +
        Both(Vein("M24 56C40 60 48 76 42 94", 3.6, 1)) + Gem(0, -38, 26), 0, 6, 0, 1.08);

    /// <summary>
    /// The fin comes first because its lowest 20 units, from y = -74 to -54, are meant to vanish
    /// behind the skull. The teeth are fitted to the mouth's curve: in the middle its edges lie at
    /// y = 41.5 and 58, and the first pair is rooted at about 42 and 59. Towards the corners the
    /// rows rise and shrink; for i = 4 the upper tooth is (40, 38.8), (45, 46), (50, 36.2) and the
    /// lower (38, 49.4), (42, 43), (46, 44.4). Change the mouth path and these formulas together,
    /// or teeth will leave the opening.
    /// </summary>
    public static Shape Shark() => At(
        Cell("M-14 -54C-12 -100 6 -132 30 -142C24 -112 22 -80 16 -54Z", Main, true, 3) +
        Half("M0 -74C40 -64 76 -28 78 14C74 52 40 80 0 82", Main, 3) + Half("M0 10C28 8 54 12 76 22C70 56 38 78 0 80", Face, 2.2) +
        KeenEyes(42, -10, 15, -11, "#7AF0FF") + Brows("M24 -12L60 -28", 5) + Both(Stroke("M62 -6L74 -2M60 4L74 8", Ink, 3)) +
        Fill("M-52 34C-20 44 20 44 52 34C44 66 -44 66 -52 34Z", "#5E0A24") +
        Both(Repeat(5, i => Fill($"M{i * 10} {42 - i * 0.8}L{5 + i * 10} {54 - i * 2}L{10 + i * 10} {41 - i * 1.2}ZM{2 + i * 9} {59 - i * 2.4}L{6 + i * 9} {49 - i * 1.5}L{10 + i * 9} {58 - i * 3.4}Z", "#FFF4DC"))) +
        Gem(0, -34, 28), 0, 8, 0, 1.08);

    /// <summary>A horned beetle.</summary>
    public static Shape Beetle() => At(
        Half("M0 -60C40 -64 66 -42 66 -8C62 34 36 62 0 70", Main, 3) + Half("M0 -186C20 -180 40 -160 42 -144C26 -152 18 -144 16 -122L22 -50L0 -44", Main, 3) +
        Mirror(lit => Cell("M40 24C70 24 86 52 74 88C66 62 54 52 34 54Z", Horn, lit, 2.4) + Cell("M40 -40C60 -52 82 -84 110 -90C98 -64 80 -44 54 -22Z", Horn, lit, 2.4)) +
        Half("M0 10C18 4 34 14 38 30C30 50 14 60 0 66", Second, 2.4) + Both(RoundEye(44, -8, 15, "#FF8A3C")) + Vein("M0 20V60M-16 26L-10 54M16 26L10 54") +
        Gem(0, -34, 30), 0, 14, 0, 1.04);

    /// <summary>
    /// Feelers start at (12, -50), inside the skull's outline, and come before it so that their
    /// roots are hidden. They end at (54, -112), where the knob of radius 11 covers the tip; its
    /// small highlight is 3 units nearer the middle and 3 higher, and Both mirrors it with the
    /// knob. The Dark patches lie between skull and eyes, framing the eyes at (40, -4), and would
    /// cover them if added later. The smile sinks to y = 48 on the Third muzzle, which spans 22 to
    /// 60 at the middle line, so it has to follow that piece.
    /// </summary>
    public static Shape Bee() => At(
        Both(Vein("M12 -50C14 -90 30 -108 54 -112", 5, 1)) + Both(Spot(56, -112, 11, "#FFB23C") + Spot(53, -115, 4, "#FFF6C9")) +
        Half("M0 -58C44 -60 70 -34 68 4C64 44 34 70 0 74", Main, 3) + Mirror(lit => Cell("M26 -34C50 -46 70 -20 62 14C50 36 24 26 20 2Z", Dark, lit, 2.4)) +
        BeastEyes(40, -4, 18, "#F2A02A") + Blush(42, 38) + Half("M0 22C14 20 24 30 22 42C14 56 6 60 0 60", Third, 2.2) + Stroke("M-10 44Q0 52 10 44", Ink, 2.6) +
        Half("M0 -76C16 -68 20 -58 36 -62C36 -48 18 -40 0 -40", Metal, 2.2) + Gem(0, -50, 26), 0, 0, 0, 1.1);

    /// <summary>A moth or butterfly with feathered feelers.</summary>
    public static Shape Moth() => At(
        Mirror(lit => Fan(5, 24, 66, t => Cell(Petal(104 - 20 * t, 8, 0.6), Third, lit, 1.8), 8, -42)) +
        Mirror(lit => Each([(0.0, 46.0), (30, 52), (60, 50), (90, 48), (120, 46), (150, 48)], p => At(Disc(0, -p.Item2, 17, Face, lit, 2), 0, 6, p.Item1))) +
        Half("M0 -48C36 -50 56 -26 54 4C50 38 26 60 0 66", Second, 3) + Mirror(lit => Cell("M12 -18C30 -36 52 -18 48 10C36 28 14 18 12 -4Z", Dark, lit, 2)) +
        BeastEyes(29, -3, 15, "#F070B8") + Vein("M-8 40C-2 52 12 48 6 40C2 36 -2 42 2 44", 3, 1) + Gem(0, -32, 24), 0, 2, 0, 1.1);

    /// <summary>A spider with eight eyes.</summary>
    public static Shape Spider() => At(
        Mirror(lit => Cell("M14 40C34 42 40 64 24 96C22 76 14 68 2 64Z", Horn, lit, 2.4)) + Half("M0 -70C50 -72 78 -40 74 0C68 40 36 60 0 62", Main, 3) +
        Half("M0 -68C16 -50 18 -30 12 -10L0 6", Second, 2) + Eyes(20, -4, 12, 12, 0, "#FF4A6A") + Eyes(46, -14, 9, 9, 0, "#FF4A6A") + Eyes(34, -36, 7, 7, 0, "#FF4A6A") +
        Eyes(58, -34, 5, 5, 0, "#FF4A6A") +
        Both(Vein("M14 34L44 28M12 46L36 42", 2.4, 0.9)) + Gem(0, -48, 26), 0, 0, 0, 1.1);

    /// <summary>
    /// Large discs at (62, -34) stand behind the narrow skull, which overlaps their inner part. The
    /// eyes come after the skull and are centred at (58, -32), 4 units further in and 2 lower than
    /// the discs, so they lean towards the face and partly cross its edge. Shift discs and eyes
    /// together to keep that look. The skull narrows to a chin at y = 88, and the Third mouth plate
    /// ends just above it at 86; the smile is added after the plate and dips to y = 51, so it stays
    /// visible on top.
    /// </summary>
    public static Shape Mantis() => At(
        Both(Vein("M14 -52C20 -96 44 -120 76 -118", 4, 1)) + Mirror(lit => Disc(62, -34, 26, Second, lit, 2.8)) +
        Half("M0 -50C30 -52 58 -40 66 -20C50 10 26 54 0 88", Main, 3) + BeastEyes(58, -32, 18, "#9CD82A") +
        Half("M0 30C14 26 22 34 18 50C12 68 6 78 0 86", Third, 2.2) + Stroke("M-18 46Q0 56 18 46", Ink, 2.6) + Gem(0, -22, 30), 0, 0, 0, 1.1);
}
