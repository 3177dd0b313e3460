/*
 * Assembles faces of people, imps and hooded or hatted skulls from shared features, with each
 * method summing its layers from back to front. The usual path is back hair or Tufts, ears,
 * Cheeks, eyes, mouth, fringe, then Eyebrows, so that the brows stay visible over the hair, with
 * hats and ornaments near the end. Rascal wraps the finished Boy instead of repeating it, and
 * Headband serves both Rascal and Uncle. Minstrel and Skeleton take the shared Skull and dress it.
 * Main, Second, Third and Face are paints rather than parts of the body: Face also colours cloth,
 * petals and feathers here.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;
using static Quorvel.Tools.Art.Elements.Features;

namespace Quorvel.Tools.Art.Elements;

internal static partial class Heads
{
    /// <summary>Ends of hair that no comb has seen.</summary>
    private static Shape Tufts() =>
        Mirror(lit => Fan(5, 104, 16, _ => Cell("M-17 -52C-14 -68 -4 -78 10 -84C8 -72 12 -62 17 -52Z", Hair, lit, 1.8), 0, -14));

    /// <summary>
    /// The band is 18 deep at the centre, from -54 to -36, and its ends dip to follow the brow. It
    /// belongs after the fringe, or the hair would cover it. Uncle's dots rely on this shape: they
    /// sit at -45 + x * x / 300, which is the exact middle at x = 0 and about -38.5 at x = 44,
    /// still within the band. If the curve changes, that formula has to change with it.
    /// </summary>
    private static Shape Headband(Paint paint) => Half("M0 -54C24 -54 46 -50 61 -42L64 -25C44 -33 22 -36 0 -36", paint, 1.8);

    /// <summary>
    /// Tufts comes first so that the ears and face hide the roots of its hair. It fans five tufts a
    /// side from 104 degrees up to 16, so the higher ones overlap the lower. Rascal calls this
    /// method and adds two petals behind it and a band and plaster in front, so any change made
    /// here appears on Rascal too, and anything placed near the brow may end up under that band.
    /// </summary>
    public static Shape Boy() => Tufts() + RoundEars() + Cheeks() + Gaze("#C07A2E") + Laugh() + SweptFringe() + Eyebrows(3);

    /// <summary>A boy with a band round his head and a plaster on his cheek.</summary>
    public static Shape Rascal() =>
        Fan(2, -112, -76, _ => Cell(Petal(46, 10), Main, true, 1.8), -56, -34) + Boy() + Headband(Main) + At(Fill("M-9 -4H9V4H-9Z", "#FFFCF3") + Stroke("M-3 -4V4M3 -4V4", "#DDC18B", 1), 36, 34, -24);

    /// <summary>A girl with a ribbon in her short hair.</summary>
    public static Shape Girl() =>
        ShortHair() + Cheeks() + Gaze("#3F9CFF", lashes: true) + Smile() + StraightFringe() + Eyebrows(2) +
        At(Mirror(lit => Cell("M4 0C16 -22 38 -20 36 0C32 14 16 12 4 4Z", Main, true, 2)) + Disc(0, 1, 8, Second, true, 1.8), 40, -64, 28);

    /// <summary>
    /// The tails are drawn first, beginning at x = 50 so that the ears and head overlap their inner
    /// edge. The discs at x = 60 come last and cover the place where each tail leaves the head, so
    /// they must move with it. The tails take their shade from lit, but the discs pass true on both
    /// sides and therefore look alike. Flip turns the swept fringe to fall the opposite way from
    /// Boy's.
    /// </summary>
    public static Shape Pigtails() =>
        Mirror(lit => Cell("M50 -44C84 -62 104 -26 98 12C96 34 88 50 74 62C78 36 66 20 58 0Z", Hair, lit, 2) + Vein("M72 -38C88 -20 88 10 82 36", 1.2)) +
        RoundEars() + Cheeks() + Gaze("#2FB8A0", lashes: true) + Laugh() + Flip(SweptFringe()) + Eyebrows(2.2) + Mirror(lit => Disc(60, -42, 9, Second, true, 1.8));

    /// <summary>A shrine maiden with paper bows in her long hair.</summary>
    public static Shape Maiden() =>
        LongHair() + Cheeks() + Gaze("#E0483A", 0.94, lashes: true) + Smile() + StraightFringe() + Eyebrows(2) +
        Both(At(Fan(4, 20, 200, _ => Cell(Petal(24, 9, 0.7), Face, true, 1.4)) + Disc(0, 0, 6, Main, true, 1.4), 58, -36));

    /// <summary>A quiet lady with hydrangeas in her hair.</summary>
    public static Shape Lady() =>
        LongHair() + Cheeks() + Gaze("#3AB8E8", 0.88, lashes: true) + Lips("#F0708A") + SideLocks() + Flip(SweptFringe()) + Eyebrows(2) +
        At(Blossom(Second), -58, -26, 0, 0.3) + At(Blossom(Face), -32, -66, 20, 0.3) + At(Blossom(Main), -50, -48, 40, 0.42);

    /// <summary>A dancer with her hair pinned up.</summary>
    public static Shape Dancer() =>
        Mirror(lit => Stroke("M40 -56L96 -84", "url(#w)", 3.4) + Disc(96, -84, 6, Third, lit, 1.4) + Disc(50, -64, 26, Hair, lit, 2) + Vein("M38 -72a14 14 0 1 1 20 18", 1.4) +
            Repeat(3, i => Disc(76, -36 + i * 13, 4.6, i == 2 ? Third : Metal, true, 1.2))) +
        RoundEars() + Cheeks() + Gaze("#E0488A", 0.94, lashes: true, wink: true) + Lips() + SideLocks() + PartedFringe() + Eyebrows(2) + Gem(0, -32, 14);

    /// <summary>A wandering swordsman with his hair tied high.</summary>
    public static Shape Swordsman() =>
        Cell("M4 -78C10 -118 62 -122 82 -84C94 -60 88 -30 102 -6C92 -6 86 -10 82 -16C82 0 84 12 90 24C66 14 58 -20 50 -50Z", Hair, false, 2) + Vein("M30 -98C62 -102 74 -66 76 -30", 1.2) +
        At(Cell("M-14 -8H14V8H-14Z", Main, true, 1.8), 18, -84, 22) + RoundEars() + Cheeks() + Gaze("#D8862E", 0.76) + Smirk() + SideLocks() + SweptFringe() + Eyebrows(3.6);

    /// <summary>A stout man with a moustache and a cloth round his head.</summary>
    public static Shape Uncle() =>
        Half("M0 -74C44 -76 62 -46 58 6L0 0", Hair, 2) + RoundEars() + Cheeks() + Beam("#8A5A2E") + Eyebrows(6) + At(Laugh(), 0, 3, 0, 1.04) + Moustache() +
        Fan(2, 10, 70, _ => Cell(Petal(32, 10), Face, true, 1.6), 52, -46) + Headband(Face) + Each([-44, -22, 0, 22, 44], x => Spot(x, -45 + x * x / 300.0, 3.4, "#3A6AB0"));

    /// <summary>A smith with his goggles pushed up.</summary>
    public static Shape Smith() => Tufts() + RoundEars() + Cheeks() + Gaze("#E0802A", 0.74) + Beard(84) + SweptFringe() + Eyebrows(5) + Crowns.Goggles();

    /// <summary>An old teacher with a topknot.</summary>
    public static Shape Sage() =>
        Disc(0, -80, 17, Hair, true, 2) + Vein("M-30 -86L30 -76", 4, 1) + Half("M0 -40H50C64 -30 68 -8 62 12L0 10", Hair, 2) + RoundEars() + Cheeks(top: -70) +
        Stroke("M-18 -42Q0 -47 18 -42M-13 -33Q0 -37 13 -33", "#D89A80", 1.6) + Beam("#6A5AA0") + BushyBrows() + Half("M0 56L16 54C22 76 12 96 0 112", Hair, 1.8) + At(Laugh(), 0, 12, 0, 0.8) + Moustache();

    /// <summary>A scholar in round glasses and a flat cap.</summary>
    public static Shape Scholar() =>
        ShortHair() + Cheeks() + Gaze("#7A6AE8", 0.9) + Smile() + SweptFringe() + Eyebrows(2.4) +
        Both(Spot(25, 12, 20, "#CFEFFF", 0.16) + Stroke("M0 9H5A20 20 0 1 1 5 15ZM45 9L54 5", "#8A5A2E", 2.4)) +
        Half("M0 -84H50L54 -52C36 -58 18 -60 0 -60", Main, 2) + Half("M0 -108L86 -86L0 -66", Main, 2.2) + Vein("M0 -88L70 -80V-50", 2.4, 1) + At(Cell(Petal(22, 7), Third, true, 1.4), 70, -30);

    /// <summary>
    /// The veil in Main lies at the back, with the white cloth on it and the face on that. The next
    /// Half repeats the cloth's lower edge, from 46 92 to 0 104, and follows Cheeks so that it
    /// covers the chin below 62; the two edges must be kept in step. The fringe is scaled to 0.86
    /// to fit inside the cloth, and the last band then hides its top. That band spans -76 to -48 at
    /// the centre, which puts the gem at -62, its exact middle.
    /// </summary>
    public static Shape Nun() =>
        Half("M0 -88C56 -90 76 -44 76 6C76 50 86 80 92 104C66 112 44 104 30 88L0 84", Main) + Half("M0 -72C46 -72 64 -40 63 4C62 40 48 62 40 70L46 92C30 102 14 104 0 104", Face, 2) +
        Cheeks() + Half("M0 62C14 61 32 52 42 40L46 92C30 102 14 104 0 104", Face, 1.8) + Beam("#4AA8D8") + Smile() + At(PartedFringe(), 0, 0, 0, 0.86) + Eyebrows(2) + Half("M0 -76C34 -76 56 -60 62 -30C42 -44 20 -48 0 -48", Face, 2) + Gem(0, -62, 20);

    /// <summary>A minstrel in a soft cap with a long feather.</summary>
    public static Shape Bard() =>
        ShortHair() + Cheeks() + Gaze("#2FB86A", 0.88, wink: true) + Laugh() + SweptFringe() + Eyebrows(2.6) + At(Cell(Petal(84, 14, 0.65), Face, true, 1.8) + Vein("M0 0V-72", 1.4), 40, -60, 44) +
        Cell("M-62 -38C-96 -56 -70 -100 -10 -102C40 -104 70 -82 58 -54C20 -62 -24 -56 -62 -38Z", Main) + Vein("M-62 -42C-24 -60 20 -66 58 -58", 5, 1) + Gem(40, -64, 22);

    /// <summary>An imp: round face, stubby horns, a grin from ear to ear.</summary>
    public static Shape Imp() => At(
        Mirror(lit => Cell("M54 -14C84 -40 116 -38 130 -22C116 2 88 16 58 14Z", Main, lit) + Cell("M66 -10C86 -26 106 -28 118 -20C106 -6 88 4 68 6Z", Third, lit, 1.6) +
        Cell("M22 -50C30 -72 46 -90 68 -94C68 -72 62 -52 50 -36Z", Horn, lit) + Vein("M36 -60L56 -50M44 -74L62 -66")) +
        Half("M0 -62C44 -64 70 -34 66 4C62 42 34 66 0 68", Main, 3) + Half("M0 -62C12 -46 14 -30 6 -16L0 -8", Second, 2) + KeenEyes(28, -6, 15, -8, "#FFD23C") +
        Brows("M10 -18C22 -32 40 -34 54 -26", 5) + Fill("M-50 18C-24 32 24 32 50 18C46 54 -46 54 -50 18Z", "#3A0618") +
        Both(Fill("M4 28L10 40L16 27ZM22 26L28 38L33 24Z", "#FFF4DC")) + Fill("M-18 46C-8 38 8 38 18 46C10 51 -10 51 -18 46Z", "#E0486E") +
        Gem(0, -38, 24), 0, 0, 0, 1.12);

    /// <summary>A little devil whose hair goes off like a firework.</summary>
    public static Shape Impling() =>
        Fan(11, -84, 84, t => Cell(Petal(112 - 40 * Math.Abs(t - 0.5), 13, 0.8), t * 10 % 2 < 1 ? Hair : Second, t < 0.5, 2) + Spot(0, -112 + 40 * Math.Abs(t - 0.5), 5, "#FFF6C9"), 0, -14) +
        Mirror(lit => Cell("M46 8C60 -22 88 -38 116 -38C112 -6 84 24 52 30Z", Skin, lit, 2) + Fill("M58 8C70 -12 88 -24 104 -28C98 -8 80 12 60 20Z", "#C0305A", 0.5)) +
        Cheeks() + Gaze("#F2A01E", 1.05) + Eyebrows(3.4, "#5A1434") + At(Laugh(), 0, -12, 0, 1.26) + Both(Fill("M8 37L12 47L16 36Z", "#fff")) +
        Half("M0 -78C34 -80 58 -56 56 -20L44 -36L36 -20L24 -38L12 -22L0 -40", Hair, 2) + Sheen() +
        Mirror(lit => Cell("M14 -46C18 -64 30 -78 46 -82C48 -64 46 -50 38 -38Z", Horn, lit, 2.2));

    /// <summary>A skull in a minstrel's pointed hat.</summary>
    public static Shape Minstrel() =>
        At(Skull("#7AF0C8"), 0, 4, 0, 1.08) + At(Cell(Petal(150, 20, 0.6), Third, false, 2.4) + Vein("M0 -10V-128", 2), 52, -60, 48) +
        Cell("M-104 -34C-70 -78 -30 -130 40 -150C60 -130 70 -96 76 -56L124 -52C90 -24 -40 -14 -104 -34Z", Main, true, 3) + Cell("M40 -150C60 -130 70 -96 76 -56L124 -52C104 -36 60 -26 16 -24C40 -60 46 -106 40 -150Z", Main, false, 0) +
        Cell("M-74 -62C-30 -48 30 -46 78 -66L80 -46C30 -28 -40 -28 -92 -40Z", Second, true, 2.2) + Gem(-4, -42, 28);

    /// <summary>A plain skull in a hood.</summary>
    public static Shape Skeleton() => At(
        Half("M0 -92C62 -92 86 -30 80 34C76 74 60 96 46 106L0 104", Main, 3) + Half("M0 -78C50 -78 70 -26 64 30C60 62 50 84 38 92L0 92", Dark, 2) + Skull("#7AF0C8") +
        Half("M0 -92C14 -78 18 -64 10 -54L0 -48", Second, 2) + Gem(0, -70, 24), 0, 0, 0, 1.04);
}
