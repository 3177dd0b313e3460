/*
 * Draws animal heads seen from the front, each public method returning one finished head. A head
 * is a sum in which later terms cover earlier ones: mostly horns, mane or ears first, then the
 * skull, the paler muzzle, eyes, nose and mouth, and last the ornaments. Outlines given to Half
 * start and end on x = 0 so that both halves join, and Mirror tells its callback which side it
 * draws so that the light can differ. Moods come in through the eyes and mouths of Features, while
 * muzzles drawn here as plain strokes stay the same. The public methods take no parameters, the
 * form that ElementFinder.Element calls by name, so renaming one changes the name it is found by.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;
using static Quorvel.Tools.Art.Elements.Features;

namespace Quorvel.Tools.Art.Elements;

internal static partial class Heads
{
    /// <summary>
    /// Both paths are written for the side with positive x, and the lining follows the outer ear so
    /// that it lies on top. The heads add their ears before the skull, which hides the open roots;
    /// added later, the ears would stand on the face. Linings are Third unless a head asks for
    /// another paint, as the wolf does with Dark.
    /// </summary>
    private static Shape Ears(string outer, string inner, Paint paint = Main, Paint lining = Third) =>
        Mirror(lit => Cell(outer, paint, lit, 3) + Cell(inner, lining, lit, 1.8));

    /// <summary>
    /// Ink strokes that hold their shape in all moods, unlike Eyebrows in Features. A head whose
    /// brows should give way to a mood has to wrap the call in ByMood, as Wolf does.
    /// </summary>
    private static Shape Brows(string path, double width = 5) => Both(Stroke(path, Ink, width));

    /// <summary>
    /// The roots are 8 apart but the tips 18, which spreads the three hairs. With y = 42 they start
    /// at 42, 50 and 58 and end at 32, 50 and 68. They reach x 80, past the edge of most skulls, so
    /// they are added after the skull and the muzzle.
    /// </summary>
    private static Shape Whiskers(double y) => Both(Stroke($"M30 {y}L78 {y - 10}M31 {y + 8}L80 {y + 8}M29 {y + 16}L74 {y + 26}", Ink, 2, 0.8));

    /// <summary>
    /// Here y is the height of the nose's upper corners and width is half its breadth; the mouth
    /// below keeps its corners at x 15 whatever the width. The nose ends at y + 16, a line runs on
    /// to y + 22, and the lips sag to about y + 27, so the muzzle needs that much room. For the
    /// cat, y = 36 puts the tip at 52, the end of the line at 58 and the lowest lip near 63, above
    /// the chin at 84.
    /// </summary>
    private static Shape Snout(double y, double width = 11) =>
        Fill($"M{-width} {y}C{-width * 0.5} {y - 6} {width * 0.5} {y - 6} {width} {y}C{width * 0.7} {y + 10} {width * 0.3} {y + 14} 0 {y + 16}C{-width * 0.3} {y + 14} {-width * 0.7} {y + 10} {-width} {y}Z", Ink) +
        Stroke($"M0 {y + 16}V{y + 22}M-15 {y + 23}Q-7 {y + 31} 0 {y + 22}Q7 {y + 31} 15 {y + 23}", Ink, 2.6);

    /// <summary>
    /// The ears come first so that the skull covers their lower edge, and the muzzle patch comes
    /// before the nose and whiskers that lie on it. Eyes of size 17 are drawn at 17 / 13, about 1.3
    /// times the bead. The closing At enlarges the sum by 1.08 about the origin, so ear tips at y
    /// -104 end near -112; new parts belong inside it, in unscaled coordinates.
    /// </summary>
    public static Shape Cat() => At(
        Ears("M14 -50C30 -76 52 -96 76 -104C88 -78 88 -46 76 -16Z", "M36 -54C46 -70 58 -80 70 -86C76 -70 75 -52 69 -36Z") +
        Half("M0 -56C34 -60 66 -48 78 -18C86 0 90 14 100 26C86 34 78 44 64 54C46 72 22 82 0 84", Main, 3) +
        Half("M0 30C14 18 38 24 42 44C38 66 18 78 0 80", Face, 2) +
        BeastEyes(37, 4, 17, "#5CD86A") + Blush(62, 30) +
        Snout(36, 9) + Whiskers(42) + Half("M0 -54C10 -44 12 -28 6 -14L0 6", Metal, 1.8) + Gem(0, -34, 28), 0, 0, 0, 1.08);

    /// <summary>
    /// The mane is two rings of petals, 9 longer ones on either side and then 8 shorter ones over
    /// their roots. The angles stop a few degrees short of 0 and 180, so petals of the two halves
    /// don't fall on the same spot at the middle line. Inside the fan, At pushes the petals 44 away
    /// from its centre, which leaves room for the skull that is painted over them. The metal crest
    /// and its gem come last because they stand in front of the mane and the brow.
    /// </summary>
    public static Shape Lion() => At(
        Mirror(lit => Fan(9, 176, 6, t => At(Cell(Petal(96, 25, 0.6), Second, lit, 2.2) + Vein("M0 -20V-78", 1.4), 0, -44)) +
            Fan(8, 170, 10, t => At(Cell(Petal(66, 22, 0.6), Third, lit, 2), 0, -44))) +
        Half("M0 -66C40 -68 66 -44 66 -8C68 30 46 66 0 78", Main, 3) +
        Half("M0 -30C8 -18 12 0 22 18C34 26 42 36 40 48C32 66 16 76 0 78", Face, 2) +
        KeenEyes(34, -6, 17, -8, "#FFD23C") + Brows("M12 -12C22 -26 40 -28 56 -18", 6) + Snout(26, 14) +
        Half("M0 -104C12 -92 18 -78 16 -64C28 -72 44 -68 52 -54C36 -52 18 -48 0 -38", Metal, 2.2) + Gem(0, -68, 30), 0, 0, 0, 1.02);

    /// <summary>A temple's guardian lion: a mane of curls, brows like clouds, a roar.</summary>
    public static Shape GuardianLion() =>
        Mirror(lit => Each([(X: 40.0, Y: -104.0, R: 27.0), (X: 82, Y: -76, R: 29), (X: 106, Y: -32, R: 28), (X: 108, Y: 18, R: 28), (X: 92, Y: 64, R: 27), (X: 58, Y: 96, R: 25)], c => Curl(c.X, c.Y, c.R, Second, lit)) +
            Each([(X: 52.0, Y: -58.0, R: 24.0), (X: 78, Y: -12, R: 22), (X: 76, Y: 38, R: 22)], c => Curl(c.X, c.Y, c.R, Third, lit))) + Curl(0, -112, 28, Second, true) +
        Half("M0 -72C46 -74 76 -44 76 -4C78 44 46 88 0 92", Main, 3) + Fill("M-54 38C-30 26 30 26 54 38C56 74 30 96 0 96C-30 96 -56 74 -54 38Z", "#5E0A24") + Oval(0, 82, 24, 12, "#F0587A") +
        Both(Fill("M16 34L24 56L34 36ZM38 36L43 48L50 38Z", "#FFF4DC") + Fill("M20 93L28 72L38 84Z", "#FFF4DC")) +
        KeenEyes(34, -10, 17, -6, "#4AB8E0") + Mirror(lit => Cell("M8 -24C8 -46 30 -58 44 -46C58 -58 84 -44 76 -24C70 -14 60 -18 58 -26C46 -20 24 -26 8 -24Z", Third, lit, 2.2)) +
        Half("M0 4C12 -2 34 4 36 20C34 34 14 34 0 30", Second, 2.4) + Both(Oval(15, 21, 6, 4.5, Ink)) + Half("M0 -84L14 -66L8 -44L0 -36", Metal, 2) + Gem(0, -58, 28);

    /// <summary>
    /// The spiral is written around the origin, and At then moves it to x, y; with a radius of 27
    /// the scale is 1. GuardianLion passes on the light of the side for paired curls, but adds the
    /// one at the top of the mane outside Mirror with a fixed light, since it lies on the middle
    /// line and is needed once.
    /// </summary>
    private static Shape Curl(double x, double y, double radius, Paint paint, bool lit) =>
        At(Disc(0, 0, radius, paint, lit) + Vein("M-16 4C-14 -16 14 -16 12 2C10 12 -4 10 -3 1", 3.4, 1), x, y, 0, radius / 27);

    /// <summary>A lion in the middle of a yawn; each quarter of its mane serves another suit.</summary>
    public static Shape YawningLion() =>
        Mirror(lit => Fan(13, 178, 2, t => At(Cell(Petal(114, 25, 0.62), t < 0.5 ? lit ? Bone : Horn : lit ? Second : Third, lit, 2.4) + Vein("M0 -30V-92", 1.6), 0, -50))) +
        Mirror(lit => Disc(72, -64, 21, Main, lit) + Spot(72, -64, 12, "#7A3A2E")) +
        Half("M0 -74C46 -76 74 -46 74 -4C76 50 50 98 0 100", Main, 3) + Half("M0 -22C10 -6 20 6 40 12C58 28 60 96 0 98", Face, 2.2) +
        Fill("M0 34C30 30 42 50 38 70C34 90 16 96 0 96C-16 96 -34 90 -38 70C-42 50 -30 30 0 34Z", "#5E0A24") + Oval(0, 80, 22, 13, "#F0587A") + Both(Fill("M14 36L20 54L28 39Z", "#FFF4DC")) +
        Fill("M-16 8C-8 2 8 2 16 8C12 20 6 24 0 26C-6 24 -12 20 -16 8Z", Ink) + Both(Stroke("M18 -16C28 -4 44 -6 54 -20", Ink, 6) + Fill("M60 -14C68 -2 68 6 60 7C52 6 52 -2 60 -14Z", "#8CDCFF") + Stroke("M20 -40C30 -50 44 -50 54 -42", Ink, 5)) +
        Each([(Suit: Suit.Spade, X: -1, Y: -1), (Suit: Suit.Diamond, X: 1, Y: -1), (Suit: Suit.Club, X: -1, Y: 1), (Suit: Suit.Heart, X: 1, Y: 1)], s => Disc(104 * s.X, 62 * s.Y - 4, 25, Face, s.X < 0) + GemOf(s.Suit, 104 * s.X, 62 * s.Y - 4, 36));

    /// <summary>A walrus with a monocle, pleased to see every guest.</summary>
    public static Shape Walrus() =>
        Half("M0 -74C54 -76 84 -42 86 2C88 50 56 80 0 84", Main, 3) + Both(Stroke("M62 40Q76 48 84 40M58 54Q70 64 78 58", Ink, 2.6, 0.5)) +
        Mirror(lit => Raise(Cell("M12 52L44 56C48 96 42 132 30 156C16 128 8 92 12 52Z", Bone, lit, 2.8))) + Fill("M-20 56C-10 62 10 62 20 56C18 76 -18 76 -20 56Z", "#8C2440") +
        Mirror(lit => Cell("M0 14C20 -2 74 4 84 34C86 66 34 74 0 54Z", Face, lit, 2.8) + Each([(X: 26.0, Y: 28.0), (X: 46, Y: 24), (X: 34, Y: 42), (X: 56, Y: 40)], d => Spot(d.X, d.Y, 3.4, Ink)) +
            Vein("M66 26C90 20 110 24 124 8M66 38C92 40 112 46 130 36M58 50C80 60 102 66 120 62", 3.4, 1)) + Oval(0, 14, 18, 11, Ink) + Oval(-5, 10, 5, 3, "#fff", 0.8) +
        BeastEyes(35, -20, 14, "#3A8CC0") + Both(Stroke("M16 -44C28 -54 44 -52 54 -42", Ink, 6)) + At(Hoop(24, 5), 35, -20) + Vein("M58 -12C74 20 84 70 70 110", 2.6, 1);

    /// <summary>
    /// The brows slant sternly and would spoil a laugh or tears, so joy, sorrow and tearfulness
    /// leave them out; pain and the other moods keep them. Fangs are added after the snout because
    /// they hang from its mouth: Snout(54, 12) has its lip corners at y 77, the fangs begin at 76
    /// to 78 and end at 90, just above the chin at 96. The straight steps along the cheek are tufts
    /// of fur, and the muzzle patch shares the last points of the skull's outline so that their
    /// edges agree.
    /// </summary>
    public static Shape Wolf() => At(
        Ears("M18 -46C22 -92 34 -130 56 -152C78 -122 84 -70 72 -24Z", "M34 -54C38 -88 46 -112 57 -126C68 -100 70 -70 62 -40Z", Main, Dark) +
        Half("M0 -58C30 -62 58 -52 70 -26L104 -6L88 4L110 26L86 30L94 52L62 52C42 70 18 92 0 96", Main, 3) +
        Half("M0 -20C14 -14 18 4 26 18C44 24 62 26 76 28L62 52C42 70 18 92 0 96", Face, 2) +
        KeenEyes(35, -6, 17, -17, "#6FE3FF") + ByMood(mood => mood is Mood.Joyful or Mood.Sad or Mood.Tearful ? Nothing : Brows("M12 0C20 -20 40 -30 60 -28", 6)) + Snout(54, 12) +
        Both(Fill("M8 78L11 90L16 76Z", "#FFF4DC")) + Half("M0 -54L10 -42L6 -18L0 -8", Metal, 1.8) + Gem(0, -36, 28), 0, 0, 0, 1.06);

    /// <summary>
    /// Eyes of size 13 show the bead at its written scale, small for so broad a skull. The wide
    /// nose sits high: Snout(20, 16) ends its lips near y 47, while the muzzle patch runs from 4 to
    /// 84 and leaves a heavy chin. The stripe in Third goes under the gem, so the gem has to come
    /// after it.
    /// </summary>
    public static Shape Bear() => At(
        Ears("M44 -58C40 -92 66 -110 90 -96C108 -80 104 -50 84 -36Z", "M56 -64C54 -84 70 -94 84 -86C94 -74 90 -58 78 -50Z") +
        Half("M0 -76C54 -78 92 -44 92 0C92 50 50 84 0 86", Main, 3) +
        Half("M0 4C30 2 50 22 48 46C44 70 22 82 0 84", Face, 2) +
        BeastEyes(40, -8, 13, "#B8702E") + Blush(66, 22) + Brows("M20 -32C30 -38 44 -36 52 -28", 6) + Snout(20, 16) + Half("M0 -74C16 -64 22 -48 16 -34L0 -24", Third, 2) +
        Gem(0, -50, 28), 0, 0, 0, 1.04);

    /// <summary>A hare with round cheeks; one of its long ears flops.</summary>
    public static Shape Rabbit() => Hare(BeastEyes(33, 10, 16, "#E0508A"));

    /// <summary>
    /// Borrows the human eyes and fits them to the hare: Gaze centres an eye at 24, 12, which a
    /// scale of 1.3 and a lift of 5 bring to 31.2, 10.6, close to the 33, 10 of Rabbit. The wink
    /// closes the eye on the unmirrored side, and only in the calm mood; in other moods both eyes
    /// act alike.
    /// </summary>
    public static Shape WinkingRabbit() => Hare(At(Gaze("#4A8CF0", lashes: true, wink: true), 0, -5, 0, 1.3));

    /// <summary>
    /// Takes the eyes as a parameter so that both hares share all the rest. The ears are written
    /// out one by one instead of mirrored because they differ: one stands up to y -166, the other
    /// bends at about -136, and a separate piece laid over its tip forms the hanging end. The eyes
    /// go in after the head, which would hide them otherwise. The mouth follows the mood, while the
    /// nose and the split lip are painted over it and stay.
    /// </summary>
    private static Shape Hare(Shape eyes) =>
        Cell("M-8 -46C-2 -96 -12 -150 -42 -166C-70 -140 -66 -84 -46 -38Z", Skin) + Fill("M-22 -56C-18 -92 -24 -126 -41 -142C-55 -120 -52 -86 -39 -52Z", "#FF9AB4") +
        Cell("M8 -46C6 -86 16 -124 42 -136C68 -122 62 -76 46 -38Z", Skin, false) + Fill("M22 -56C21 -82 28 -106 41 -116C52 -102 48 -78 39 -52Z", "#F088A8") +
        Cell("M28 -128C54 -152 96 -130 104 -88C78 -84 50 -102 28 -128Z", Skin) +
        Half("M0 -58C40 -58 64 -34 68 0C80 14 82 38 66 52C50 66 24 70 0 70", Skin) + eyes + Blush(54, 38) +
        At(Laugh(), 0, 2, 0, 1.04) + Fill("M-7 26C-4 23 4 23 7 26C5 31 2 33 0 33C-2 33 -5 31 -7 26Z", "#F0608A") + Stroke("M0 33V38M-15 39Q-7 44 0 38Q7 44 15 39", "#8C2440", 2) + Gem(0, -30, 24);

    /// <summary>
    /// The ears are discs behind the skull, which covers their inner parts. Spot takes a colour and
    /// no light, so the pink of the lining is chosen by hand, paler on the lit side. The teeth come
    /// before the line that runs down from the nose, since that line passes over them to y 61 and
    /// parts them in two. The nose then covers the line's upper end.
    /// </summary>
    public static Shape Mouse() =>
        Mirror(lit => Disc(64, -58, 44, Main, lit, 3) + Spot(66, -56, 31, lit ? "#FFB0C0" : "#E890B0")) +
        Half("M0 -58C40 -58 64 -32 68 4C76 34 40 68 0 74", Main, 3) + Half("M0 14C16 22 40 26 62 38C48 58 24 71 0 74", Skin, 1.6) +
        BeastEyes(30, 4, 15, "#C0702E") + Fill("M-7 48H7V62Q0 65 -7 62Z", "#fff") + Stroke("M0 38V61M-16 44Q-8 53 0 46Q8 53 16 44", "#7A3A4E", 2) + Oval(0, 33, 9, 7, "#FF6A8A") + Whiskers(40) + Gem(0, -34, 26);

    /// <summary>A rat with a long nose and a bite out of one ear.</summary>
    public static Shape Rat() => At(
        Cell("M-36 -44C-46 -86 -78 -100 -102 -84C-116 -56 -96 -26 -58 -16Z", Main) + Cell("M-48 -44C-56 -70 -76 -82 -90 -74C-98 -56 -84 -38 -60 -28Z", Third, true, 1.8) +
        Cell("M36 -44C42 -72 58 -92 76 -94L74 -74L92 -84L90 -68L108 -70C108 -46 88 -24 58 -16Z", Main, false) + Cell("M48 -44C52 -58 60 -70 68 -72L70 -60L82 -62L80 -52L94 -54C88 -42 76 -32 60 -28Z", Third, false, 1.8) +
        Half("M0 -58C38 -58 62 -34 64 -4C66 18 38 34 28 60C20 84 10 92 0 92", Main, 3) + Half("M0 24C14 24 20 36 24 52C20 80 10 90 0 90", Skin, 1.8) +
        KeenEyes(33, -2, 17, -12, "#FF6A8A") + Brows("M12 -10C24 -26 42 -30 58 -24", 5) + Fill("M-8 88H8V112L2 106L0 110L-2 106L-8 112Z", "#FFFCF3") + Stroke("M0 88V106M-22 74Q-10 90 0 84Q10 90 22 74", "#4A2440", 2.6) +
        Oval(0, 72, 12, 9, "#FF6A8A") + Spot(-4, 69, 3, "#fff", 0.8) + Whiskers(60) + Gem(0, -36, 26), 0, -4, 0, 1.06);

    /// <summary>
    /// Horns and ears go behind the skull, with the ears after the horns so that they overlap the
    /// horns' roots. The nose ring is a thick vein between the nostrils: its ends lie at y 72 and
    /// its control points at 104, so it hangs to 0.25 * 72 + 0.75 * 104 = 96, inside the chin at
    /// 102. It follows the muzzle and the nostrils because it lies on top of both.
    /// </summary>
    public static Shape Bull() => At(
        Mirror(lit => Cell("M34 -56C80 -62 112 -84 122 -136C156 -96 146 -30 74 -22Z", Horn, lit, 3) +
        Vein("M60 -46Q76 -40 84 -26M82 -54Q100 -46 106 -34M102 -70Q120 -64 128 -52") +
            Cell("M56 -20C84 -30 106 -22 118 -6C102 10 76 12 58 4Z", Third, lit, 2.2)) +
        Half("M0 -68C36 -70 64 -50 62 -12C62 16 50 34 50 56C48 84 24 100 0 102", Main, 3) +
        Half("M0 40C26 36 50 44 50 62C48 86 24 100 0 102", Face, 2) +
        KeenEyes(32, -8, 15, -8, "#FF8A3C") + Brows("M12 -10C22 -22 38 -28 54 -26", 6) + Both(Fill("M12 62C20 54 32 58 32 66C28 74 16 74 12 62Z", Ink)) +
        Vein("M-14 72C-16 104 16 104 14 72", 6, 1) + Half("M0 -66L14 -48L8 -10L0 4", Second, 2) + Gem(0, -40, 30), 0, 0, 0, 1.02);

    /// <summary>A buffalo whose horns meet on its brow like a helmet and burn like torches.</summary>
    public static Shape Buffalo() => At(
        Mirror(lit => Cell("M56 -12C86 -8 112 6 122 28C94 36 64 24 50 8Z", Third, lit, 2.4) + Fan(4, 158, 118, t => Cell(Petal(92 - 34 * t, 17, 0.55), Second, lit, 2), 16, 26)) +
        Half("M0 -56C44 -58 64 -34 62 -4C60 18 54 34 62 52C66 78 36 92 0 92", Main, 3) + Half("M0 40C20 26 54 34 58 56C58 76 34 88 0 88", Face, 2.2) +
        Both(Fill("M14 54C22 42 42 46 42 58C38 68 20 68 14 54Z", Ink)) + Stroke("M-26 78Q0 70 26 78", Ink, 3) +
        KeenEyes(34, 8, 16, -6, "#FFD23C") + Both(Stroke("M12 4C24 -10 44 -14 60 -8", Ink, 7)) +
        Both(At(Glow(0, -22, 52, 70, "#FFB03C") + Fill("M-3 -82C3 -58 29 -42 23 -8C19 12 -19 12 -23 -10C-25 -26 -13 -28 -17 -46C-5 -44 1 -58 -3 -82Z", "#FF7A2E") +
            Fill("M1 -48C5 -32 17 -22 13 -6C9 6 -13 6 -13 -10C-11 -22 1 -26 1 -48Z", "#FFF0A0"), 72, -116, 0, 0.9)) +
        Half("M0 -82C30 -88 46 -74 64 -58C86 -42 106 -58 94 -84L58 -104L74 -130C144 -114 156 0 98 0C66 0 40 -30 0 -24", Horn, 3) +
        Both(Vein("M40 -76C34 -60 36 -42 42 -26M64 -58C60 -44 62 -30 68 -12M86 -50L92 -2M98 -62L126 -24M94 -84L130 -74M78 -94L104 -114")) + Gem(0, -54, 32), 0, 0, 0, 1.02);

    /// <summary>A gate's bronze beast: four horns, a heavy jaw, and the knocker in its teeth.</summary>
    public static Shape GateBeast() => At(
        Mirror(lit => Cell("M50 -30C98 -52 142 -18 136 32C132 64 100 82 78 70C104 62 112 34 92 16C80 6 66 8 54 10Z", Horn, lit, 3) + Vein("M74 -38L72 4M104 -32L90 12M128 -8L102 24M134 28L106 36M122 58L102 46") +
            Cell("M12 -56C10 -92 52 -118 32 -172C84 -146 96 -84 58 -38Z", Horn, lit, 3) + Vein("M16 -76L68 -58M28 -96L78 -82M40 -116L76 -108M42 -138L64 -136")) +
        Half("M0 -66C42 -68 70 -46 72 -8C88 12 84 46 62 58C46 78 24 86 0 86", Main, 3) + Fill("M-52 40C-20 52 20 52 52 40C50 66 30 76 0 76C-30 76 -50 66 -52 40Z", "#3A0618") +
        Hoop(40, 9, y: 92) + Both(Fill("M14 46L20 68L28 45ZM36 44L40 56L46 42Z", "#FFF4DC")) +
        Half("M0 2C16 -6 40 2 46 18C62 22 66 40 52 46C34 52 14 50 0 46", Second, 2.6) + Both(Oval(17, 20, 7, 5, Ink)) +
        KeenEyes(36, -12, 15, -4, "#7AF0E0") + Mirror(lit => Cell("M10 -20C8 -42 32 -52 46 -42C58 -54 84 -42 78 -20C70 -10 60 -14 58 -22C46 -14 26 -16 10 -20Z", Second, lit, 2.2)) + Gem(0, -42, 28), 0, 0, 0, 1.02);

    /// <summary>A hippopotamus, wide of mouth and gilded of tooth.</summary>
    public static Shape Hippo() => At(
        Ears("M34 -62C28 -96 54 -110 74 -94C84 -76 74 -56 56 -46Z", "M46 -68C44 -86 56 -94 67 -86C73 -76 67 -66 58 -60Z") +
        Half("M0 -76C42 -78 64 -50 62 -18C62 0 60 10 56 20L0 30", Main, 3) +
        Half("M0 50C40 56 76 48 92 40C92 76 56 104 0 104", Second, 2.6) + Fill("M-74 48C-30 60 30 60 74 48C66 78 36 90 0 90C-36 90 -66 78 -74 48Z", "#5E0A24") + Oval(0, 80, 26, 9, "#F0587A") +
        Mirror(lit => Cell("M34 88V62C34 52 52 50 54 60V80Z", Metal, lit, 2) + Cell("M8 54H24V68C20 74 12 74 8 68Z", Bone, lit, 1.8)) +
        Half("M0 0C24 -12 64 -8 84 16C104 40 96 62 66 62C40 62 20 58 0 58", Main, 3) + Both(Fill("M26 16C32 6 48 8 50 18C46 28 30 28 26 16Z", Ink) + Each([(62.0, 34.0), (72, 42), (58, 46)], d => Spot(d.Item1, d.Item2, 2.6, Ink, 0.6))) +
        BeastEyes(33, -28, 14, "#8A5AE0") + Brows("M14 -46C26 -54 42 -52 52 -42", 5) + Blush(60, -4) + Gem(0, -48, 26), 0, 0, 0, 1.02);

    /// <summary>
    /// The ridges on the horns are added inside Mirror right after the horn, so they lie on it but
    /// still under the ears and the skull. The beard starts at y 86, 6 above the end of the skull,
    /// and comes later to cover that edge without a gap. The eyes turn by 8 where the lion's turn
    /// by -8, so they slant the other way. With the scale of 1.04 and the shift of -2 the beard's
    /// tip moves from 150 to 154.
    /// </summary>
    public static Shape Goat() => At(
        Mirror(lit => Cell("M12 -56C30 -120 84 -150 116 -120C142 -92 126 -52 96 -54C84 -56 82 -70 92 -76C104 -92 84 -112 64 -96C48 -82 44 -60 44 -38Z", Horn, lit, 3) +
            Vein("M30 -74L48 -66M44 -98L60 -84M66 -118L74 -98M94 -122L90 -102M116 -106L102 -92") +
            Cell("M44 -26C80 -34 108 -18 116 6C92 16 64 10 46 0Z", Main, lit, 2.4)) +
        Half("M0 -60C34 -62 52 -40 50 -8C50 20 36 44 32 66C26 84 12 92 0 92", Main, 3) + Half("M0 30C18 28 32 40 32 62C28 82 14 90 0 92", Face, 2) +
        KeenEyes(28, -8, 15, 8, "#FFD04A") + Both(Stroke("M8 56L16 50", Ink, 4)) + Stroke("M-14 72Q0 80 14 72", Ink, 3) +
        Half("M0 86L18 80C20 108 12 132 0 150", Second, 2.2) + Half("M0 -58L10 -44L6 -14L0 -4", Metal, 1.8) + Gem(0, -36, 28), 0, -2, 0, 1.04);

    /// <summary>
    /// The fleece on the brow is five equal discs on either side, hence the ignored fan parameter,
    /// and one more disc on the middle line, outside Mirror, to close the gap between them. It has
    /// to follow the skull to lie on the forehead and to come before the eyes and the gem so that
    /// it can't cover them. The mouth is a fixed stroke, so only the eyes show the mood.
    /// </summary>
    public static Shape Ram() => At(
        Mirror(lit => Cell("M18 -62C70 -96 130 -66 130 -6C130 46 78 62 56 32C48 18 58 6 70 10C86 20 102 4 96 -14C86 -40 56 -36 36 -22Z", Horn, lit, 3) +
            Vein("M44 -72L46 -42M74 -78L68 -44M102 -66L88 -40M122 -40L98 -24M130 -8L100 -6M122 24L94 8M98 44L84 18")) +
        Half("M0 -58C32 -60 50 -38 48 -6C46 32 32 68 0 82", Main, 3) +
        Mirror(lit => Fan(5, -70, 20, _ => Disc(0, -26, 15, Face, lit, 2), 14, -50)) + Disc(0, -74, 18, Face, true, 2) +
        Half("M0 34C16 32 30 44 28 58C20 74 10 82 0 82", Face, 2) + KeenEyes(24, 2, 15, 7, "#FFB04A") + Both(Stroke("M7 58L14 52", Ink, 4)) +
        Stroke("M-12 68Q0 74 12 68", Ink, 2.6) + Gem(0, -38, 28), 0, 2, 0, 1.04);

    /// <summary>
    /// One outline per side holds the beam and all its points, and StagFace comes after it to hide
    /// the roots, which lie near y -50 within the skull. At moves the whole head down by 10 to make
    /// room above: the highest point goes from y -170 to -160. OrchardStag uses the same face
    /// without this shift.
    /// </summary>
    public static Shape Stag() => At(
        Mirror(lit => Cell("M16 -58C20 -96 40 -120 46 -158L54 -124C66 -136 78 -146 82 -170L88 -134C104 -138 118 -150 126 -168C128 -136 108 -112 82 -108C62 -104 46 -88 42 -50Z", Horn, lit, 2.8)) +
        StagFace(), 0, 10);

    /// <summary>A great stag whose antlers are an orchard: blossoms on one side, fruit on the other, leaves all over.</summary>
    public static Shape OrchardStag() =>
        Mirror(lit => Cell("M14 -50C20 -96 70 -108 104 -112C134 -118 158 -140 164 -182C180 -140 172 -104 140 -92L184 -88C166 -70 140 -68 112 -76C84 -82 56 -74 44 -44Z", Horn, lit, 3) +
            Cell("M50 -88C44 -130 56 -160 84 -190C84 -158 82 -134 78 -98Z", Horn, lit, 3) + Cell("M100 -106C98 -140 110 -166 126 -184C130 -156 130 -132 124 -108Z", Horn, lit, 3) +
            Each([(X: 66.0, Y: -150.0, T: -50.0), (X: 82, Y: -128, T: 40), (X: 128, Y: -150, T: 50), (X: 152, Y: -116, T: 70), (X: 120, Y: -76, T: 150), (X: 44, Y: -106, T: -60)], l => At(Cell(Petal(42, 14), Second, lit, 2), l.X, l.Y, l.T)) +
            Each([(X: 84.0, Y: -188.0, S: 1.0), (X: 126, Y: -176, S: 0.9), (X: 164, Y: -170, S: 1.0), (X: 178, Y: -88, S: 0.9), (X: 98, Y: -98, S: 0.8)], f => At(lit ? At(Blossom(Third), 0, 0, 0, 0.5) : Fruit(), f.X, f.Y, 0, f.S))) +
        StagFace();

    /// <summary>
    /// Needs no parameter for the light, as OrchardStag hangs fruit on the unlit side only and
    /// blossoms on the other. That side isn't mirrored, so the white spot at -7, -3 stays at the
    /// upper left. The disc's top is at y -16 and the stalk begins at -14, inside it, so that no
    /// gap shows.
    /// </summary>
    private static Shape Fruit() => Disc(0, 4, 20, Bone, false) + Spot(-7, -3, 5, "#fff", 0.8) + Stroke("M0 -14V-24", Ink, 4);

    /// <summary>
    /// Shared by both stags and returned without a place or scale of its own, so that they can fit
    /// it under their antlers. The ears are drawn here with thinner outlines than Ears would give
    /// them, and before the skull that covers their roots. Snout(60, 13) brings the lips to about y
    /// 87, which leaves 7 above the chin at 94; a lower snout would soon run off the face.
    /// </summary>
    private static Shape StagFace() =>
        Mirror(lit => Cell("M42 -32C72 -50 108 -44 124 -20C100 -2 70 0 48 -8Z", Main, lit, 2.4) + Cell("M62 -28C80 -36 98 -32 108 -20C94 -12 78 -10 64 -14Z", Third, lit, 1.6)) +
        Half("M0 -62C34 -62 52 -42 50 -10C48 24 34 46 30 70C24 86 12 92 0 94", Main, 3) +
        Half("M0 -10C10 6 12 26 30 58C28 82 12 92 0 94", Face, 2) + BeastEyes(29, -2, 13, "#5CC87A") + Snout(60, 13) +
        Half("M0 -60L12 -46L8 -16L0 -6", Metal, 1.8) + Gem(0, -38, 28);

    /// <summary>A horse's face; with the horn among the crowns it is a unicorn.</summary>
    public static Shape Horse() =>
        Mirror(lit => Fan(5, 168, 96, t => Cell(Petal(112 - 44 * t, 22, 0.6), Second, lit, 2), 34, -34)) +
        Ears("M20 -54C22 -86 36 -108 54 -118C66 -94 62 -66 50 -40Z", "M32 -58C34 -78 42 -92 52 -100C57 -84 54 -68 46 -52Z") +
        Half("M0 -66C36 -68 58 -44 57 -8C56 20 40 36 36 62C34 86 18 96 0 96", Main, 3) + Half("M0 40C20 38 37 48 36 66C33 87 18 96 0 96", Skin, 1.8) +
        BeastEyes(32, 0, 14, "#6A8CF0") + Both(Stroke("M11 62Q14 56 19 57", "#A85A62", 3.4)) + Stroke("M-15 76Q0 87 15 76", "#A8384A", 2.6) +
        Cell("M-30 -62C-10 -84 30 -80 38 -56C40 -40 30 -26 18 -20C20 -30 18 -38 14 -42C8 -28 -6 -18 -20 -18C-12 -28 -12 -38 -14 -44C-20 -40 -28 -38 -36 -40Z", Second, true, 2) + Gem(0, -54, 22);

    /// <summary>A donkey that has carried everything, its ears out sideways.</summary>
    public static Shape Donkey() =>
        Mirror(lit => Cell("M38 -44C66 -86 116 -98 166 -74C158 -34 106 -10 56 -14Z", Main, lit) + Cell("M62 -46C84 -70 116 -78 148 -66C138 -42 104 -28 68 -28Z", Skin, lit, 1.8)) +
        Half("M0 -68C38 -70 60 -44 58 -8C57 20 50 36 50 60C48 88 24 104 0 104", Main, 3) + Half("M0 34C26 30 50 42 50 64C48 90 24 104 0 104", Face, 2.2) +
        Mirror(lit => Cell("M14 -10C20 -32 50 -32 54 -8C52 14 22 16 14 -10Z", Face, lit, 1.6)) + BeastEyes(34, -8, 14, "#8A5A2E") + Both(Oval(17, 60, 5, 7, Ink)) + At(Smile(), 0, 28, 0, 1.5) +
        Each([(-20.0, -26.0), (20, 26), (-8, -10), (10, 12), (0, 0)], p => At(Cell(Petal(58, 15, 0.6), Dark, p.Item1 <= 0, 2), p.Item1, -46, p.Item2)) + Gem(0, -40, 26) +
        Stroke("M20 92C44 96 62 84 84 88", "#1A0C36", 8) + Stroke("M20 92C44 96 62 84 84 88", "#FFE08A", 4) + Each([(84.0, 88.0), (94, 84), (92, 94)], f => Spot(f.Item1, f.Item2, 5, "#FFE08A"));

    /// <summary>
    /// The order builds the depth: ears, skull, tusks, then the trunk, which covers the inner ends
    /// of the tusks. The wrinkles are six veins from y 30 to 130 in steps of 20; a control point 8
    /// lower makes them sag by 4, and they must follow the trunk to be seen. The trunk hides the
    /// place of the mouth, so the mood shows in the eyes alone. The brow cloth comes after the eyes
    /// and brows, and its gem after the cloth.
    /// </summary>
    public static Shape Elephant() => At(
        Mirror(lit => Cell("M40 -50C80 -96 150 -84 158 -20C162 40 110 66 60 44Z", Main, lit, 3) +
        Cell("M58 -42C88 -72 136 -64 140 -18C142 22 104 42 68 28Z", Third, lit, 2)) +
        Half("M0 -78C50 -80 72 -44 68 -4C64 32 48 52 32 62L0 62", Main, 3) +
        Mirror(lit => Cell("M24 58C40 62 54 84 74 92C60 112 26 100 18 70Z", Bone, lit, 2.2)) +
        Half("M0 0C16 2 24 20 24 46C24 90 22 130 34 158C22 172 6 168 0 164", Main, 3) +
        Each([30, 50, 70, 90, 110, 130], y => Vein($"M{-20} {y}Q0 {y + 8} 20 {y}", 2.2)) +
        BeastEyes(40, 0, 12, "#C8862E") + Blush(46, 26) + Brows("M22 -20C32 -26 48 -22 56 -12", 4) +
        Half("M0 -80C30 -78 52 -62 58 -42C40 -40 20 -28 0 -8", Second, 2.4) + Vein("M-48 -44Q0 -20 48 -44") + Gem(0, -46, 34), 0, 0, 0, 1);

    /// <summary>
    /// The bristles stand behind the skull and lengthen with the fan's parameter, from 60 at 0 by
    /// 14 for a full unit, so the crest isn't even. Tusks are added between the skull and the disc
    /// of the snout: they lie on the cheeks, but the snout covers the inner side of their roots
    /// near 34, 56. The nostrils then go on the snout. The shift of 4 and the scale of 1.05 apply
    /// to the finished sum.
    /// </summary>
    public static Shape Boar() => At(
        Ears("M36 -52C48 -92 78 -110 104 -104C108 -74 96 -42 76 -24Z", "M52 -58C60 -80 76 -92 92 -90C94 -70 86 -52 72 -42Z") +
        Mirror(lit => Fan(5, 40, -4, t => Cell(Petal(60 + 14 * t, 14, 0.5), Second, lit, 2), 8, -56)) +
        Half("M0 -64C42 -66 76 -42 80 -4C82 40 50 80 0 84", Main, 3) +
        Mirror(lit => Cell("M34 56C52 52 62 36 62 14C80 36 74 70 40 74Z", Bone, lit, 2.4)) +
        Half("M0 18C26 16 40 28 40 44C38 62 20 70 0 70", Face, 2.4) + Both(Fill("M9 36C15 30 23 34 22 44C18 52 8 48 9 36Z", Ink)) +
        KeenEyes(36, -6, 15, -10, "#FF7A3C") + Brows("M16 -8C28 -22 44 -28 58 -26", 6) + Half("M0 -62L12 -46L6 -20L0 -12", Metal, 1.8) + Gem(0, -38, 26), 0, 4, 0, 1.05);

    /// <summary>
    /// The pale face starts at y -26 in the middle and rises at both sides, which gives it the dip
    /// of a heart. The grin is a dark fill and then an ink stroke that repeats the fill's upper
    /// edge, so the two curves have to be changed together. It is the same in all moods; only the
    /// eyes react. Ears get the paint of the face as their lining, and the gem lies on a metal
    /// plate that reaches above the skull.
    /// </summary>
    public static Shape Monkey() => At(
        Ears("M62 -22C76 -48 108 -44 114 -16C114 12 88 22 66 14Z", "M74 -20C82 -34 100 -32 102 -14C100 2 86 8 74 4Z", Main, Face) +
        Half("M0 -78C50 -80 78 -44 76 0C74 46 42 78 0 82", Main, 3) +
        Half("M0 -26C12 -46 48 -46 54 -14C56 4 48 14 52 30C52 58 28 76 0 78", Face, 2.2) +
        BeastEyes(26, -4, 14, "#E09A2E") + Blush(38, 26) + Brows("M10 -28C20 -36 36 -34 46 -22", 4) + Both(Fill("M3 24L9 20L9 28Z", Ink)) +
        Fill("M-30 44C-14 52 14 52 30 44C24 64 -24 64 -30 44Z", "#7A1230") + Stroke("M-30 44C-14 52 14 52 30 44", Ink, 3) + Half("M0 -92L14 -72L10 -46L0 -36", Metal, 2) +
        Gem(0, -62, 28), 0, 0, 0, 1.04);

    /// <summary>
    /// The pairs are an angle and a distance for the tufts around the point 0, -26: 0 and 44 give a
    /// tuft at 0, -70, while 104 and 40 give one near 39, -16, beside the temple. Distances go up
    /// and down between 40 and 50 to keep the edge of the wool bumpy. Three more discs fill the
    /// forehead, the middle one outside Mirror because it is needed once. All the wool follows the
    /// skull to hide its top edge, and the eyes come later.
    /// </summary>
    public static Shape Sheep() => At(
        Mirror(lit => Cell("M48 -20C80 -34 108 -14 112 10C90 24 62 16 48 2Z", Main, lit, 2.4)) +
        Half("M0 -52C30 -52 50 -30 48 0C46 36 28 68 0 74", Main, 3) +
        Mirror(lit => Each([(0.0, 44.0), (26.0, 50.0), (52.0, 42.0), (78.0, 50.0), (104.0, 40.0)], p => At(Disc(0, -p.Item2, 22, Face, lit, 2.2), 0, -26, p.Item1))) +
        Mirror(lit => Disc(20, -58, 20, Face, lit, 2)) + Disc(0, -50, 20, Face, true, 2) +
        BeastEyes(23, 12, 12, "#E0A04A") + Blush(30, 36) + Snout(44, 9) + Gem(0, -84, 28), 0, 6, 0, 1.08);

    /// <summary>
    /// The paints change places here: the skull takes Face, the ears take Dark inside and out so
    /// that only the outline marks the lining, and Main is left for the stripe under the gem. Dark
    /// patches go between the skull and the eyes. An eye of size 13 at x 42 spans about 28 to 56
    /// and fits within its patch, which runs from near 18 to 66. Closed lids stay visible there
    /// because BeastEye draws them with a pale edge.
    /// </summary>
    public static Shape Panda() => At(
        Ears("M46 -56C44 -90 70 -104 92 -90C108 -74 102 -46 82 -34Z", "M58 -62C58 -80 72 -86 84 -78C92 -68 88 -56 78 -50Z", Dark, Dark) +
        Half("M0 -74C54 -76 90 -42 90 0C90 48 50 82 0 84", Face, 3) +
        Mirror(lit => Cell("M22 -20C38 -38 66 -26 66 0C62 24 36 26 26 10C18 2 16 -10 22 -20Z", Dark, lit, 2)) +
        BeastEyes(42, -2, 13, "#5CC88A") + Blush(62, 38) + Snout(24, 13) + Half("M0 -74L14 -58L8 -34L0 -24", Main, 2) + Gem(0, -50, 28), 0, 0, 0, 1.04);

    /// <summary>A raccoon dog with the leaf that lets it change its shape.</summary>
    public static Shape Tanuki() =>
        Ears("M34 -58C36 -88 60 -102 80 -90C94 -74 90 -48 74 -32Z", "M48 -60C50 -78 62 -86 73 -80C80 -70 78 -56 70 -46Z", Main, Dark) +
        Half("M0 -70C48 -72 80 -42 84 -4L102 22L86 26L90 42C66 68 34 80 0 80", Main, 3) +
        Mirror(lit => Cell("M12 -8C26 -36 62 -28 76 14C70 40 40 44 24 26Z", Dark, lit, 1.8)) + Half("M0 10C22 10 38 32 38 52C34 72 16 80 0 80", Skin, 1.8) +
        BeastEyes(40, 2, 15, "#E0A03A") + At(Laugh(), 0, 10, 0, 1.1) + Oval(0, 31, 11, 8, Ink) + Spot(-3, 28, 2.6, "#fff", 0.8) +
        At(Cell(Petal(66, 26), Third, true, 2) + Vein("M0 8V-54M0 -16L12 -28M0 -28L-11 -40", 1.8, 1), -18, -54, 48);

    /// <summary>A young fox in its festival paint.</summary>
    public static Shape FoxCub() =>
        Ears("M14 -48C28 -84 48 -110 72 -122C88 -90 86 -50 70 -18Z", "M34 -52C42 -74 54 -90 67 -100C74 -78 72 -54 62 -34Z", Main, Face) +
        Half("M0 -60C38 -62 68 -44 76 -8L100 16L86 22L94 38C66 52 40 72 0 76", Main, 3) + Half("M0 20C16 20 24 30 40 30C58 28 72 20 86 22L94 38C66 52 40 72 0 76", Skin, 1.8) +
        BeastEyes(35, 4, 16, "#D8482E") + Both(Oval(26, -26, 9, 5.5, "#FFF4DC") + Stroke("M56 36L72 33M54 44L66 44", "#E8443F", 3.4)) + At(Laugh(), 0, 10) + Oval(0, 35, 8, 6, Ink) + Gem(0, -38, 24);

    /// <summary>A fox that shows only its eyes above the scarf.</summary>
    public static Shape MaskedFox() => Fox() +
        Cell("M70 44C104 40 124 62 158 52C146 78 112 90 78 70Z", Third, false) + Cell("M72 58C100 70 112 96 140 104C116 118 82 104 62 76Z", Third, false) +
        Half("M0 34C30 36 72 18 116 34C108 50 94 58 78 62C54 84 28 104 0 112", Third, 3) + Both(Vein("M10 52C40 54 74 44 100 42M6 74C30 74 54 66 76 58", 2));
}
