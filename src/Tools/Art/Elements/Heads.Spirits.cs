/*
 * Builds masks, monsters and living objects, each as a Shape summed from back to front, with some
 * sums wrapped in At to shift or scale the finished head. The methods are independent and keep no
 * state; they share the drawing helpers and the features used for human faces. Order decides what
 * shows: Dealer lists its cards at -56, 56, -28, 28 and 0 degrees so that the middle one lies on
 * top. Some lines are computed to fit an outline: Lantern's ribs end at the square root of 84 * 84
 * - y * y, about 62.6 for y = 56 and 78.5 for y = 30.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;
using static Quorvel.Tools.Art.Elements.Features;

namespace Quorvel.Tools.Art.Elements;

internal static partial class Heads
{
    /// <summary>An ogre's mask: two horns, tusks, wild hair.</summary>
    public static Shape Oni() => At(
        Mirror(lit => Fan(7, 150, 20, t => Cell($"M-16 0L4 -{104 - 30 * t}L16 0Z", Dark, lit, 2.2), 26, -10)) +
        Mirror(lit => Cell("M20 -52C30 -80 34 -104 30 -136C56 -110 62 -74 50 -44Z", Horn, lit, 2.8) + Vein("M28 -70L54 -64M34 -92L54 -86")) +
        Half("M0 -60C40 -62 66 -36 64 0C66 40 40 74 0 78", Main, 3) + KeenEyes(30, -4, 15, -8, "#FFE04A") +
        Both(Cell("M4 -10C18 -34 46 -34 62 -14C44 -20 24 -16 12 -2Z", Dark, false, 1.8)) +
        Half("M0 4C16 2 24 14 18 26C12 30 6 30 0 30", Second, 2.2) + Fill("M-40 40C-18 32 18 32 40 40C36 66 -36 66 -40 40Z", "#3A0618") +
        Both(Fill("M3 37L10 48L17 36ZM24 60L30 30L38 50Z", "#FFF4DC") + Fill("M4 60L10 50L16 60Z", "#FFF4DC")) +
        Gem(0, -38, 28), 0, 0, 0, 1.08);

    /// <summary>A mountain goblin, proud of his long nose.</summary>
    public static Shape Tengu() =>
        Mirror(lit => Fan(8, 172, 12, t => Cell(Petal(88 - 20 * t, 15, 0.6), Face, lit, 2.2), 22, -6)) + Half("M0 -60C40 -62 62 -34 60 4C58 42 32 66 0 70", Main, 3) +
        KeenEyes(28, -4, 15, -6, "#FFD23C") + Mirror(lit => Cell("M6 -14C16 -36 44 -40 66 -30C52 -18 24 -20 10 -8Z", Face, lit, 1.8)) + At(Laugh(), 0, 0, 0, 1.2) +
        Mirror(lit => Cell("M0 34C14 26 34 40 54 26C48 52 16 52 0 42Z", Face, lit, 1.8)) +
        Raise(Cell("M-6 8C10 4 50 6 76 2C94 0 96 24 78 27C50 32 16 36 -4 32C-16 28 -16 12 -6 8Z", Main, true, 0)) + Stroke("M20 12L76 9", "#fff", 3, 0.5) +
        Cell("M-24 -56L-18 -90H18L24 -56Z", Dark, true, 2.4) + Gem(0, -72, 20);

    /// <summary>A lady whose hair is snakes.</summary>
    public static Shape Medusa() =>
        Mirror(lit => Each([(-52.0, -30.0), (-26, -56), (6, -84), (40, -110)], p =>
            At(Cell("M-9 0C-24 -30 22 -50 4 -84C-6 -100 8 -118 22 -112C38 -104 34 -86 22 -84C34 -50 -2 -34 11 0Z", p.Item1 < -10 ? Second : Third, lit, 2.2) +
            Spot(18, -101, 3.4, "#FFE04A") + Stroke("M24 -112L30 -122M24 -112L20 -124", "#E0213F", 2), 26 - p.Item1 * 0.1, -34, p.Item2 + 112))) +
        ShortHair() + Cheeks() + Gaze("#8CD82A", 0.76, lashes: true) + Lips("#8A3AB0") + PartedFringe() + Eyebrows() +
        Half("M0 -80L14 -62L0 -44", Metal, 2) + Gem(0, -62, 22);

    /// <summary>A vampire with two small fangs and a high collar.</summary>
    public static Shape Vampire() =>
        Mirror(lit => Cell("M0 84C56 74 84 30 92 -40C118 16 104 84 0 122Z", Main, lit) + Cell("M6 90C58 76 80 40 88 -10C98 32 84 76 6 108Z", Second, lit, 1.6)) +
        ShortHair() + Cheeks() + Gaze("#FF3F5C", 0.8, lashes: true) + Both(Fill("M4 44L7 53L10 42Z", "#fff") + Stroke("M4 45L7 53L10 43", "#A8384A", 0.8)) + Smile() +
        SideLocks() + PartedFringe() + Eyebrows() + Gem(0, -62, 20) + Gem(0, 106, 26);

    /// <summary>
    /// The loose bandage end is a single Cell on the right, placed first so that the head covers
    /// its root. The Dark slit must precede the eyes, which shine out of it. Bandage lines come in
    /// two groups: Both repeats the forehead pair evenly, while the next four run across the middle
    /// at uneven slants, so the wrapping does not look mirrored. They keep clear of the slit, which
    /// at the middle line spans y = -14 to 18; the nearest lines pass it at about -32 above and 26
    /// below. The metal crest and gem go over the wrapping.
    /// </summary>
    public static Shape Mummy() =>
        Cell("M36 40C66 50 80 80 116 82C90 100 56 90 30 66Z", Bone, false, 2.2) + Half("M0 -74C48 -76 64 -40 60 0C58 42 36 72 0 80", Bone, 3) +
        Half("M0 -14C20 -18 44 -14 56 -6L54 14C36 10 18 12 0 18", Dark, 2) + Eyes(24, 2, 11, 8, 0, "#7AF0C8") +
        Both(Vein("M0 -50C22 -54 40 -50 56 -40M0 -32C22 -38 46 -32 62 -22", 2.2, 0.9)) +
        Vein("M-58 22C-20 34 20 20 58 30M-50 46C-20 40 20 60 46 46M-34 66C-10 56 14 72 30 62M-40 -60C-10 -70 20 -56 44 -62", 2.4, 0.9) +
        Half("M0 -104L14 -78L40 -88L34 -62C20 -68 10 -68 0 -68", Metal, 2.2) + Gem(0, -74, 24);

    /// <summary>A small ghost that would like to frighten someone.</summary>
    public static Shape Ghost() =>
        Half("M0 -84C52 -86 78 -46 76 0C76 40 84 70 96 96C78 90 70 108 52 102C36 94 24 114 0 106", Face, 3) + Both(Vein("M60 30C60 56 64 74 68 90", 2, 0.5)) +
        BeastEyes(29, 2, 16, "#5AA8F8") + Blush(50, 28) + At(Laugh(), 0, -12, 0, 1.2) + Half("M0 -104L26 -52L0 -48", Second, 2) + Gem(0, -68, 20);

    /// <summary>
    /// Ribs are laid from the outside in: the outer pair, the inner pair, then the Second rib in
    /// the middle, so a rib nearer the viewer overlaps its neighbour and the first ones also hide
    /// the stem's root. The openings are not cut out but painted as pale shapes on top, with a glow
    /// beneath the eyes and the mouth to suggest a light within. The mouth is one full-width path
    /// because its teeth are uneven: the upper edge zigzags through y = 36, 46, 38, 48, 38, 46, 37,
    /// so Half could not produce it.
    /// </summary>
    public static Shape Pumpkin() => At(
        Cell("M-10 -70C-14 -100 -2 -118 18 -122L24 -104C10 -100 10 -84 12 -70Z", Third, true, 2.6) +
        Mirror(lit => Cell("M30 -66C84 -70 108 -30 104 10C100 56 66 80 34 80Z", Main, lit, 2.8) + Cell("M10 -72C60 -72 72 -30 70 10C68 52 48 82 14 84Z", Main, lit, 2.6)) +
        Half("M0 -70C30 -66 38 -30 36 8C34 50 20 82 0 84", Second, 2.6) +
        Both(Glow(36, -6, 40, 34, "#FFE04A") + Fill("M16 8L36 -26L58 6C44 0 28 2 16 8Z", "#FFF3A0")) + Fill("M0 10L8 24H-8Z", "#FFF3A0") +
        Glow(0, 48, 70, 30, "#FFB03C") +
        Fill("M-58 28C-40 42 -30 42 -24 36L-16 46L-6 38L4 48L14 38L24 46L30 37C40 42 48 38 58 28C52 64 24 72 0 72C-24 72 -52 64 -58 28Z", "#FFF3A0") +
        Gem(0, -46, 24), 0, 0, 0, 1.02);

    /// <summary>A porcelain doll with a crack.</summary>
    public static Shape Doll() =>
        Mirror(lit => Repeat(4, i => At(Cell("M-18 -14C0 -22 20 -18 20 -2C20 14 0 18 -18 12Z", Hair, lit, 1.8), 66 - i, 78 - i * 26, -14, 0.7 + i * 0.12))) +
        ShortHair() + Cheeks() + Gaze("#B05CFF", 1.1, lashes: true) + At(Lips("#D82F55"), 0, 14, 0, 0.7) + Stroke("M44 26L35 34L39 39L31 47M39 39L43 38", "#7A4A5E", 1.2) + StraightFringe() +
        Mirror(lit => Cell("M4 -82C26 -112 58 -108 54 -78C42 -64 20 -68 4 -76Z", Main, lit, 2)) + Disc(0, -80, 11, Third, true, 2) + Gem(0, -80, 15);

    /// <summary>A plague doctor's beak under a flat hat.</summary>
    public static Shape Doctor() =>
        Half("M0 -70C50 -72 70 -30 66 20C64 60 52 90 40 104L0 96", Main, 3) + Both(RoundEye(28, -4, 18, "#7AF0C8")) +
        Half("M0 -10C18 -8 26 14 20 40C16 70 8 104 0 128", Bone, 2.6) + Both(Vein("M4 30L14 26M4 48L13 46M3 66L10 64")) +
        Half("M0 -56C60 -62 104 -52 118 -40C84 -26 40 -30 0 -28", Dark, 3) + Half("M0 -118C34 -118 48 -110 50 -100L54 -50C36 -44 18 -44 0 -44", Dark, 3) +
        Half("M0 -68C20 -68 38 -66 52 -62L54 -46C36 -42 18 -42 0 -42", Third, 2.2) + Gem(0, -56, 22);

    /// <summary>A kind old tree with a beard of moss and a crown of leaves.</summary>
    public static Shape Treant() =>
        Mirror(lit => Fan(6, 104, 14, t => Cell(Petal(84, 24, 0.55), t * 10 % 4 < 2 ? Second : Third, lit, 2.2) + Vein("M0 -8V-60", 1.6), 18, -40)) +
        Half("M0 -56L20 -66L34 -54L56 -60C54 -20 58 20 66 60L0 80", Bone, 3) + Both(Stroke("M44 -44C40 -20 50 0 48 24M22 -52V-34", "#8A5A2E", 2, 0.7)) +
        Beam("#5CC84A") + Mirror(lit => At(Cell(Petal(48, 12), Second, lit, 1.8), 8, -10, 82) + Fan(4, 146, 176, t => Cell(Petal(56 + 34 * t, 17, 0.6), Second, lit, 2), 26, 38)) +
        At(Cell(Petal(90, 20, 0.6), Second, true, 2), 0, 44, 180) + At(Laugh(), 0, 6, 0, 1.1) + Half("M0 8C6 10 12 26 11 34C8 39 4 40 0 40", Bone, 1.8) + Gem(0, -36, 22);

    /// <summary>A golem of cut stone.</summary>
    public static Shape Golem() => At(
        Half("M0 -76L44 -70L70 -36L72 20L50 66L26 84L0 86", Main, 3.4) + Half("M0 -76L44 -70L54 -40L20 -30L0 -34", Second, 2.4) +
        Half("M0 34L34 26L52 40L36 72L0 80", Second, 2.4) + Eyes(32, -10, 14, 6, 0, "#FFB23C") + Brows("M10 -24L56 -24", 9) +
        Both(Vein("M72 0L56 12L62 30M44 -70L40 -52")) + Stroke("M-32 46L-18 58H18L32 46", Ink, 4) + Half("M0 -10L10 22L0 26", Main, 2) +
        Gem(0, -52, 30), 0, 0, 0, 1.06);

    /// <summary>A god of the shuffle: three eyes for five hands, and every suit in the headdress.</summary>
    public static Shape Dealer() =>
        Each([(Suit: Suit.Spade, T: -56), (Suit: Suit.Heart, T: 56), (Suit: Suit.Diamond, T: -28), (Suit: Suit.Club, T: 28), (Suit: Suit.Star, T: 0)], c =>
            At(Raise(Cell("M-25 -152H25V-72H-25Z", Face, c.T <= 0, 2.6)) + GemOf(c.Suit, 0, -118, 32), 0, -2, c.T)) +
        Mirror(lit => Cell("M48 -8C66 -18 82 -8 80 16C78 38 64 54 52 44Z", Main, lit, 2.2) + At(Cell(Petal(42, 12), Metal, lit, 2), 68, 38, 180)) + Half("M0 -66C40 -66 62 -38 60 2C60 44 32 70 0 74", Main, 3) +
        KeenEyes(29, 6, 15, -8, "#FFC02E") + Brows("M10 -10C20 -22 38 -26 54 -16", 6) + Half("M0 14C10 18 14 28 12 34C8 38 4 38 0 38", Main, 1.8) +
        Fill("M-24 50C-8 42 8 42 24 50C12 62 -12 62 -24 50Z", "#E0486E") + Stroke("M-28 48C-10 56 10 56 28 48", Ink, 2.6) +
        Half("M0 -72C34 -72 58 -54 66 -24C46 -40 24 -46 0 -46", Metal, 2.4) + Glow(0, -34, 36, 26, "#FFE9A0") + Fill("M-22 -33C-12 -46 12 -46 22 -33C12 -20 -12 -20 -22 -33Z", "#FFFDF2") + Spot(0, -33, 9, "#E0486E") + Spot(0, -33, 4.6, Ink) + Spot(-3, -36, 2.4, "#fff");

    /// <summary>A giant grown from one crystal.</summary>
    public static Shape Colossus() => At(
        Mirror(lit => Cell("M40 -56L66 -136L84 -64L72 -28Z", Second, lit, 2.4) + Cell("M62 -24L118 -84L108 -14L72 8Z", Third, lit, 2.4)) + Half("M0 -160L26 -78L0 -60", Second, 2.6) +
        Half("M0 -86L42 -76L76 -34L68 26L36 76L0 100", Main, 3.4) + Half("M0 -86L42 -76L30 -36L0 -30", Second, 2) + Mirror(lit => Cell("M42 -76L76 -34L58 -22L30 -36Z", Face, lit, 1.8) + Cell("M68 26L36 76L28 46L46 22Z", Second, lit, 1.8)) +
        Half("M0 -30L14 24L0 36", Second, 2) + Eyes(36, -8, 14, 7, -8, "#FFE27A") + Both(Stroke("M12 -18L34 -30L60 -24", Ink, 7)) + Half("M0 46L28 46L20 66L0 72", Dark, 2) + Both(Vein("M9 46V68M18 46L17 66", 2, 1)) + Gem(0, -58, 28), 0, 0, 0, 1.04);

    /// <summary>The palace in person: windows for eyes, a gate for a mouth, its towers for a crown.</summary>
    public static Shape Palace() => At(
        Mirror(lit => Cell("M64 74V-54H108V74Z", Face, lit, 2.6) + Cell("M54 -50L86 -138L118 -50Z", Second, lit, 2.8) + Spot(86, -142, 7, "#FFF6C9") + Both(Fill("M78 -6V-24C78 -38 94 -38 94 -24V-6ZM78 44V26C78 12 94 12 94 26V44Z", "#FFE27A")) +
            Cell("M22 -66V-116H56V-66Z", Face, lit, 2.4) + Cell("M14 -112L39 -176L64 -112Z", Third, lit, 2.6) + Spot(39, -180, 6, "#FFF6C9")) +
        Half("M0 -142H18V-66H0", Face, 2.4) + Half("M0 -206L30 -138L0 -138", Second, 2.8) + Spot(0, -208, 8, "#FFF6C9") +
        Half("M0 -70H74V34C74 72 42 94 0 96", Main, 3) + Half("M0 -86H12V-74H28V-86H44V-74H60V-86H80V-54H0", Metal, 2.4) +
        Mirror(lit => Cell("M14 22V-6C14 -38 56 -38 56 -6V22Z", Dark, lit, 2.6) + Cell("M8 22H62V32H8Z", Metal, lit, 1.8) + Cell("M6 -14C14 -52 58 -52 66 -18C56 -34 22 -36 6 -14Z", Second, lit, 1.8)) + Eyes(35, 2, 14, 8, -6, "#FFC83C", "#FFFCE8") +
        Half("M0 42C16 42 24 52 24 64V82C16 86 8 88 0 88", Metal, 2.4) + Half("M0 49C12 49 17 56 17 66V80C10 82 6 83 0 83", Dark, 1.4) + Glow(0, 72, 26, 24, "#FFC83C") + Stroke("M-8 52V74M0 50V76M8 52V74M-16 62H16", "#FFE9A8", 2.4) + Gem(0, -36, 26), 0, 0, 0, 1.02);

    /// <summary>A straw man in a patched hat.</summary>
    public static Shape Scarecrow() =>
        Mirror(lit => Fan(7, 40, 160, t => Cell($"M-5 0L0 -{92 - 12 * (t * 10 % 3)}L5 0Z", Second, lit, 1.6), 30, -4)) +
        Half("M0 -62C44 -64 58 -30 54 8C50 44 30 68 0 74", Bone, 3) + BeastEyes(25, -2, 12, "#C8862E") + Blush(38, 24) + Fill("M0 14L7 26H-7Z", "#E8503A") +
        Stroke("M-20 38C-10 52 10 52 20 38M-24 40L-17 35M24 40L17 35", "#7A3A34", 3) +
        Half("M0 -66C50 -70 92 -58 108 -36C74 -34 36 -40 0 -36", Main, 3) + Half("M0 -130C24 -132 42 -118 50 -58C34 -52 18 -52 0 -52", Main, 3) +
        Half("M0 -78C18 -78 34 -76 47 -72L50 -56C34 -50 18 -50 0 -50", Third, 2.2) +
        Cell("M-34 -110L-14 -116L-10 -96L-30 -90Z", Second, true, 1.8) + Gem(0, -64, 24);

    /// <summary>A paper lantern with one eye and a tongue.</summary>
    public static Shape Lantern() => At(
        Half("M0 -100L30 -98L32 -80L0 -80", Dark, 2.6) + Half("M0 -82C60 -80 84 -44 84 0C84 44 60 80 0 82", Main, 3) +
        Each([-56, -30, 30, 56], y => Vein($"M{-Math.Sqrt(84 * 84 - y * y)} {y}Q0 {y + 14} {Math.Sqrt(84 * 84 - y * y)} {y}", 2.6, 0.9)) +
        Half("M0 80L32 78L30 100L0 100", Dark, 2.6) +
        Glow(0, -10, 70, 60, "#FFE8A0") + Spot(0, -16, 37, "#FFFCF3") + RoundEye(0, -14, 26, "#FFB23C") + Blush(56, 14) + Fill("M-54 32C-20 44 20 44 54 32C44 58 -44 58 -54 32Z", "#3A0618") +
        Cell("M-18 46C-6 50 12 50 22 46C30 80 26 116 8 124C-14 122 -10 86 -18 46Z", Third, true, 2.4) + Stroke("M4 56C8 76 8 94 6 108", "#7A1230", 2.4), 0, 0, 0, 0.98);

    /// <summary>A crescent moon in profile that looks out of the card.</summary>
    public static Shape Crescent() =>
        Half("M0 76C70 76 112 30 108 -30C106 -64 90 -94 62 -110C80 -70 66 -20 0 -20", Metal, 3) + Features.Cheeks(-52) + Features.Dream() + Features.Eyebrows() + Features.Smile() +
        Features.PartedFringe() + Cell("M-62 -40C-60 -100 0 -128 50 -112C80 -100 96 -72 98 -44C84 -62 72 -70 56 -72L62 -40C30 -62 -30 -62 -62 -40Z", Main) +
        Half("M0 -68C28 -68 52 -60 66 -48L62 -30C46 -44 24 -50 0 -50", Second, 2.2) + At(Cell(Star(19, 0.5, 5), Metal, true, 2), 99, -32) + Gem(0, -86, 28);
}
