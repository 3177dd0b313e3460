/*
 * Draws human heads for the court and for legend, each as a Shape summed with + from path-drawn
 * pieces and ready-made features such as Cheeks, Gaze and Eyebrows. The terms run from back to
 * front, so a hat, fringe or gem must stay after the face it overlaps. Coordinates have x = 0 on
 * the middle line and y growing downwards, and the outlines given to Half start and end on that
 * line. Nothing is stored between calls; the private helpers supply pieces such as brows, curls
 * and helmets, and Grown is one eye width shared by several of the adults.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;
using static Quorvel.Tools.Art.Elements.Features;

namespace Quorvel.Tools.Art.Elements;

// People of the court and of legend. They are drawn as small as the masks, so that every crown fits; their cards enlarge them.
internal static partial class Heads
{
    /// <summary>The eyes of grown-ups are this much narrower than those of children.</summary>
    private const double Grown = 0.8;

    /// <summary>
    /// The crown lies over hair and brows, and the Main band comes after the Metal points so that
    /// it covers their lower edge. The small stones sit 2 units above two of the tips, (72, -90)
    /// over (72, -88) and (28, -104) over (28, -102), so a moved tip needs its stone moved too.
    /// </summary>
    public static Shape King() =>
        Half("M0 -70C50 -72 68 -36 66 6C74 22 78 40 70 52C64 60 54 60 46 56L0 50", Hair, 2) + Cheeks() + Gaze("#B36A1C", 0.74) + Eyebrows(4.6) + Beard(104) +
        Half("M0 -54C30 -54 52 -46 62 -34L72 -88L46 -66L28 -102L12 -70L0 -112", Metal, 2.2) + Both(Spot(72, -90, 5, "#FF5A7A") + Spot(28, -104, 5, "#6FE3FF")) +
        Half("M0 -54C30 -54 54 -48 63 -36L60 -22C40 -34 18 -38 0 -38", Main, 2) + Gem(0, -66, 28);

    /// <summary>A young ruler; his crown is among the crowns.</summary>
    public static Shape Prince() => LongHair() + Cheeks() + Gaze("#8A7BE0", 0.72) + Smirk() + Flip(SweptFringe()) + Eyebrows(3.2);

    /// <summary>A queen with her hair up and pearls in her ears.</summary>
    public static Shape Queen() =>
        Disc(0, -84, 30, Hair, true, 2) + Mirror(lit => Disc(54, -20, 24, Hair, lit, 2) + Vein("M56 20V36", 2, 1) + Disc(56, 42, 7, Third, true, 1.4)) +
        RoundEars() + Cheeks() + Gaze("#4A7AF0", 0.78, lashes: true) + Lips("#D82F55") + Spot(22, 40, 1.5, "#7A3A4E") + PartedFringe() + Eyebrows(2);

    /// <summary>
    /// Ringlets are stacked from the bottom up in a zigzag: i = 0 to 3 gives radii 17, 18, 19, 20
    /// at (58, 84), (64, 56), (58, 28), (64, 0). They come first so that the face overlaps them.
    /// The metal band follows the crown leaves and the middle petal to hide their roots.
    /// </summary>
    public static Shape Princess() =>
        Mirror(lit => Repeat(4, i => At(Disc(0, 0, 17 + i, Hair, lit, 2) + Vein("M-8 2a8 8 0 1 1 10 8", 1.4), 58 + i % 2 * 6, 84 - i * 28))) +
        ShortHair() + Cheeks() + Gaze("#1FB89C", 0.94, lashes: true) + Lips() + PartedFringe() + Eyebrows(2) +
        Mirror(lit => CrownLeaf(lit, 36, -62, 26, 28) + CrownLeaf(lit, 20, -70, 34, 14)) + At(Cell(Petal(46, 11, 0.55), Metal, true, 2), 0, -70) +
        Half("M0 -78C22 -78 40 -70 50 -54C32 -62 16 -64 0 -62", Metal, 2) + Gem(0, -74, 22);

    /// <summary>A wizard in a crooked hat.</summary>
    public static Shape Wizard() =>
        ShortHair() + Cheeks() + Gaze("#3FB0F0", 0.74) + Beard(124) + Half("M0 -70C50 -76 88 -60 102 -36C78 -26 40 -34 0 -32", Main) + BushyBrows() +
        Cell("M-56 -54C-42 -90 -24 -116 8 -136C38 -144 64 -132 76 -108C54 -116 44 -110 42 -98C48 -82 54 -68 56 -54C20 -46 -20 -46 -56 -54Z", Main) +
        Half("M0 -72C22 -72 40 -70 52 -68L57 -52C40 -48 20 -46 0 -46", Second, 2) + At(Cell(Star(12, 0.45, 5), Metal, true, 1.4), -10, -98) +
        At(Cell(Star(8, 0.45, 5), Metal, true, 1.2), 20, -116) + Gem(0, -59, 22);

    /// <summary>
    /// These brows stand in for Eyebrows in Wizard and Shogun. They take the Hair colour, so they
    /// match the beard beside them, and they must be added after the eyes, whose upper part they
    /// overlap.
    /// </summary>
    private static Shape BushyBrows() => Mirror(lit => Cell("M8 -10C14 -24 36 -24 50 -2C36 -10 22 -10 8 -10Z", Hair, lit, 1.4));

    /// <summary>
    /// Brim, cone, band, gem and star are grouped in one At that turns them by -6, so the hat tilts
    /// as a whole while the face stays upright. A new ornament belongs inside that group, or it
    /// will not follow the tilt. The band comes after the cone because it hides the seam with the
    /// brim.
    /// </summary>
    public static Shape Witch() =>
        LongHair() + Cheeks() + Gaze("#A06BFF", 0.94, lashes: true) + Smirk() + SweptFringe() + Eyebrows(2) +
        At(Half("M0 -76C56 -80 94 -62 108 -38C80 -34 40 -46 0 -44", Main) +
            Cell("M-52 -62C-38 -92 -24 -122 0 -136C22 -146 50 -138 64 -118C46 -124 34 -120 32 -110C38 -92 46 -76 52 -62C20 -54 -20 -54 -52 -62Z", Main) +
            Half("M0 -80C18 -80 34 -79 45 -77L53 -61C38 -56 18 -54 0 -54", Second, 2) + Gem(0, -68, 24) + At(Cell(Star(11, 0.45, 5), Metal, true, 1.4), 66, -110), 0, 0, -6);

    /// <summary>
    /// Gaze draws a pair of eyes, and the Dark patch then covers the one between x = 7 and 43.
    /// Strap before patch matters: the line from (-44, -30) to (52, 20) runs under it. Patch and
    /// earring stand outside Mirror and Both because they belong to one side.
    /// </summary>
    public static Shape Pirate() =>
        Half("M0 -60C46 -62 66 -30 64 10C64 36 70 54 78 68C62 70 50 64 42 54L0 50", Hair, 2) + RoundEars() + At(Hoop(7, 2.6), -58, 30) + Cheeks() + Gaze("#2FA86E", Grown) + Eyebrows(4) +
        Stroke("M-44 -30L52 20", Ink, 3) + Cell("M7 -2C18 -8 36 -6 43 4C42 28 12 32 7 10Z", Dark, false, 1.6) + At(Laugh(), 0, 6, 0, 0.94) + Moustache() + CaptainsHat();

    /// <summary>
    /// Serves Pirate, which adds it last so that the brim overlaps hair and brows. The crossed
    /// strokes are drawn around their own centre and moved to (0, -74); the gem at (0, -76) hides
    /// the crossing, so the two should move together.
    /// </summary>
    private static Shape CaptainsHat() =>
        Half("M0 -112C42 -110 82 -88 104 -36C76 -48 38 -44 0 -30", Main) + Vein("M-92 -46C-62 -54 -32 -52 0 -40C32 -52 62 -54 92 -46", 3, 1) +
        At(Stroke("M-26 -15L26 15M26 -15L-26 15", "#FFF4DC", 7), 0, -74) + Gem(0, -76, 32);

    /// <summary>
    /// The horns come first so that the helmet shell buries their roots near x = 46 to 60. Shell,
    /// brow band and nose guard then overlap in that order. The metal disc spans y = 93 to 107 and
    /// lies on the beard, so a change to Beard(108) calls for another look at it.
    /// </summary>
    public static Shape Viking() =>
        Mirror(lit => Cell("M46 -56C78 -56 92 -80 88 -114C120 -84 114 -32 60 -26Z", Bone, lit) + Vein("M68 -56Q78 -46 80 -32M82 -70Q94 -62 100 -50")) +
        ShortHair() + Cheeks() + Gaze("#3F8CFF", 0.74) + Eyebrows(5) + Beard(108) + Disc(0, 100, 7, Metal, true, 2) +
        Half("M0 -92C44 -92 66 -62 64 -26C44 -34 20 -38 0 -38", Main) + Half("M0 -48C24 -48 48 -44 66 -36L64 -18C44 -28 20 -30 0 -30", Metal, 2) +
        Half("M0 -94L9 -84L10 -30L0 -14", Metal, 2) + Gem(0, -62, 24);

    /// <summary>A queen who wears a constellation.</summary>
    public static Shape StarQueen() =>
        LongHair() + Cheeks() + Gaze("#7A6AF0", Grown, lashes: true) + Lips() + SideLocks() + PartedFringe() + Eyebrows(2) +
        Vein("M-96 -66L-58 -106L0 -142L58 -106L96 -66", 3, 1) + Each([(X: -96.0, Y: -66.0, R: 15.0), (X: 96, Y: -66, R: 15), (X: -58, Y: -106, R: 20), (X: 58, Y: -106, R: 20), (X: 0, Y: -142, R: 28)], s =>
            Vein($"M{s.X * 0.5} {-62 + Math.Abs(s.X) * 0.2}L{s.X} {s.Y}", 3.4, 1) + Glow(s.X, s.Y, s.R * 1.8, s.R * 1.8, "#FFE9A0") + At(Cell(Star(s.R, 0.46, 5), Metal, s.X <= 0, 2), s.X, s.Y)) +
        Half("M0 -86C30 -84 54 -70 64 -44C44 -56 20 -60 0 -50", Metal, 2.2) + Gem(0, -68, 26);

    /// <summary>A witch with a long braid, who wears the night's two brightest stars as earrings.</summary>
    public static Shape StarWitch() =>
        Mirror(lit => Repeat(4, i => Disc(68 + i * 5, 34 + i * 27, 19 - i * 2, Hair, lit, 1.8)) + Cell("M46 -40C84 -36 88 8 78 30L44 24Z", Hair, lit, 2)) + ShortHair() + Cheeks() + Gaze("#3FB87A", Grown, lashes: true, wink: true) + Smirk() + Flip(SweptFringe()) + Eyebrows(2) +
        Mirror(lit => Vein("M57 30V42", 2.4, 1) + Glow(57, 56, 26, 26, "#FFE9A0") + At(Cell(Star(17, 0.48, 5), Metal, lit, 2), 57, 56)) +
        Cell("M-60 -58C-46 -96 -30 -130 16 -150C56 -164 92 -150 104 -118C112 -96 96 -82 82 -92C84 -112 62 -122 46 -110C54 -92 60 -74 62 -56Z", Main, true, 3) + Disc(90, -84, 12, Metal, false, 2) +
        Half("M0 -70C52 -72 102 -58 122 -38C84 -32 40 -38 0 -40", Main, 3) + Half("M0 -78C22 -78 44 -74 60 -68L62 -54C42 -60 20 -62 0 -62", Second, 2.2) + Gem(0, -68, 22);

    /// <summary>A lady whose hair is always in the wind.</summary>
    public static Shape WindWeaver() =>
        Cell("M10 -78C60 -96 92 -66 124 -84C146 -96 150 -124 132 -128C160 -134 174 -98 152 -72C134 -50 108 -54 92 -46C116 -30 142 -40 164 -20C180 -4 170 20 152 18C162 4 146 -8 126 -4C108 0 100 -6 88 -10C96 8 118 16 124 38C128 56 114 68 102 64C108 48 92 40 78 34C66 40 56 54 44 60L0 40Z", Hair, false) +
        Vein("M40 -72C80 -76 104 -58 138 -82M62 -34C96 -14 130 -32 156 -8M62 6C84 20 104 22 112 44", 2) + Half("M0 -74C46 -78 70 -40 68 6C68 30 58 50 44 60L0 50", Hair, 2) +
        Cheeks() + Gaze("#2FB8A0", Grown, lashes: true) + Smile() + SweptFringe() + Eyebrows(2) +
        At(Fan(4, -100, -16, t => Cell(Petal(60 - 16 * t, 12, 0.65), t * 3 % 2 < 1 ? Second : Main, true, 1.8) + Vein("M0 -8V-38", 1.2)) + Disc(0, 0, 11, Metal, true, 1.8), -48, -48) + Gem(-48, -48, 15);

    /// <summary>A samurai with a crescent on the helmet.</summary>
    public static Shape Samurai() => InWarHelmet(
        Cheeks() + Gaze("#B0642A", 0.86) + Smirk() + Both(Stroke("M53 4C52 36 30 60 0 65L12 76", "#E8363F", 4)) +
        Half("M0 -50H54L52 4L42 -20L34 -12L26 -24L10 -16L0 -26", Hair, 1.6) + Eyebrows(4));

    /// <summary>
    /// Beard and brows are part of the face argument, which places them over the side plates but
    /// under the helmet's rim.
    /// </summary>
    public static Shape Shogun() => InWarHelmet(Cheeks() + KeenEyes(24, 10, 11, -8, "#F2C63C") + BushyBrows() + Beard(92));

    /// <summary>
    /// A Dark plate replaces the skin, and its straight top edge at y = -40 disappears under the
    /// helmet band. The eyes must follow the plate or it would cover them. Both turns the two
    /// grille strokes at x = 6 and 18 into four.
    /// </summary>
    public static Shape ClockworkSamurai() => InWarHelmet(
        Half("M0 -40H52V26L32 60L0 68", Dark) + Eyes(24, 2, 13, 6, -8, "#7CFFE9") + Half("M0 20L24 24L48 18L30 58L0 66", Metal, 2) + Both(Stroke("M6 34V54M18 35V50", Ink, 3)));

    /// <summary>
    /// Sandwiches the caller's face between the side plates and the helmet, so the plates' inner
    /// edges and the top of the face are hidden. The plates go bottom first at (0, 44), (2, 22),
    /// (4, 0), coloured Main, Second, Main; one is 40 tall and the step is 22, so neighbours
    /// overlap by 18. In the middle the band ends at y = -34, so a face must reach above that or a
    /// gap shows.
    /// </summary>
    private static Shape InWarHelmet(Shape face) =>
        Mirror(lit => Repeat(3, i => At(Cell("M38 -34C62 -32 78 -20 86 6C70 4 56 2 38 -2Z", i % 2 == 0 ? Main : Second, lit, 2), i * 2, 44 - i * 22))) + face +
        Half("M0 -94C44 -94 68 -64 72 -30C48 -38 22 -40 0 -40", Main) + Both(Vein("M20 -92C30 -74 36 -56 38 -40M42 -82C54 -68 60 -50 62 -36")) +
        Half("M0 -54C28 -54 56 -48 78 -36L72 -20C48 -30 22 -34 0 -34", Second, 2) + Mirror(lit => Cell("M4 -68C36 -74 60 -96 66 -136C90 -98 70 -58 10 -50Z", Metal, lit, 2.2)) + Gem(0, -62, 28);

    /// <summary>
    /// Two scarf tails on the left come first, in the same Second as the headband, so they read as
    /// its loose ends. The Main cloth covers the face from y = 24 down, which is why no mouth is
    /// added. The headband follows the fringe to hold it down, and the gem sits on the band.
    /// </summary>
    public static Shape Ninja() =>
        Cell("M-50 -34C-76 -50 -98 -40 -112 -16C-92 -18 -74 -12 -54 -12Z", Second, true, 2) + Cell("M-50 -24C-76 -18 -92 4 -94 32C-80 16 -66 10 -50 2Z", Second, true, 2) +
        Cheeks() + Gaze("#F04A5A", 0.9) + Half("M0 24C14 28 36 34 55 20C54 46 40 60 30 66L36 80C24 88 10 90 0 90", Main, 2) + Both(Vein("M6 44C20 46 34 42 44 34M4 68C14 68 22 67 30 66", 1.4)) +
        Tufts() + SweptFringe() + Eyebrows(3.4) + Headband(Second) + Gem(0, -44, 20);

    /// <summary>A hunter in a feathered hood.</summary>
    public static Shape Hunter() =>
        Backs.Plumes(3, 20, 52, 92, 64, 11, Second, true, 46, -50) + Half("M0 -102C36 -90 82 -62 82 0C82 40 62 72 36 88L0 92", Main) + Half("M0 -70C44 -70 68 -40 68 2C68 36 50 62 24 76L0 78", Dark, 1.6) +
        Cheeks() + Gaze("#2FB86A", 0.9) + Smile() + At(SweptFringe(), 0, 2, 0, 0.94) + Eyebrows(3) +
        Half("M0 -102C36 -90 82 -62 82 0C70 -36 40 -58 0 -60", Main, 2.2) + Gem(0, -76, 22);

    /// <summary>
    /// The ears go between hair and Cheeks: in front of the hair, with their roots under the face.
    /// On either side three leaves spread from (8, -54) at 44, 72 and 100 degrees, and the gem at
    /// (0, -54) covers the place where the two sprays meet.
    /// </summary>
    public static Shape Elf() =>
        LongHair() + Mirror(lit => Cell("M46 4C66 0 84 -14 98 -30C98 -2 80 26 48 30Z", Skin, lit, 1.8) + Stroke("M62 14C74 10 82 2 88 -10", "#E08A8C", 2.4)) +
        Cheeks() + Gaze("#1FB87A", 0.9, lashes: true) + Smile() + PartedFringe() + Eyebrows(2) +
        Mirror(lit => Fan(3, 44, 100, t => Cell(Petal(34, 8), Third, lit, 1.6), 8, -54)) + Gem(0, -54, 22);

    /// <summary>A jolly spirit with a flame for a topknot.</summary>
    public static Shape Djinn() =>
        Cell("M-12 -70C-34 -96 -6 -112 -12 -140C10 -128 16 -114 14 -102C22 -106 26 -112 28 -120C40 -96 28 -78 12 -70Z", Second) + Disc(0, -70, 14, Metal, true, 2.2) +
        Mirror(lit => Cell("M50 0C62 -4 72 -14 80 -24C82 4 72 24 50 28Z", Main, lit, 2) + At(Hoop(11, 4), 62, 36)) +
        Half("M0 -66C38 -66 58 -38 57 2C60 40 30 64 0 66", Main) + Gaze("#FFC02E", 0.8) + Eyebrows(5, Ink) + At(Laugh(), 0, -6, 0, 1.2) +
        Mirror(lit => Cell("M0 31C12 26 22 36 34 32C40 30 42 24 40 20C52 30 40 44 26 42C16 42 8 38 0 36Z", Face, lit, 1.4)) + Half("M0 62H10C12 76 6 86 0 94", Face, 1.6) + Gem(0, -36, 22);

    /// <summary>A judge who needs no eyes.</summary>
    public static Shape Judge() =>
        LongHair() + Cheeks() + Lips() + Half("M0 0C20 -2 40 -2 54 -6L52 22C38 26 18 24 0 20", Second, 1.8) + Both(Vein("M12 8C20 16 32 16 40 8", 2.4, 1)) + PartedFringe() + Eyebrows(2) +
        Half("M0 -96C14 -84 24 -74 44 -76C44 -60 20 -54 0 -54", Metal, 2) + Gem(0, -68, 24);

    /// <summary>A child with curls.</summary>
    public static Shape Cherub() =>
        Curls(6, 112, 58) + Cheeks() + Gaze("#3F9CFF", 1.06) + Laugh() + Eyebrows(2) + Curls(3, 56, 44);

    /// <summary>
    /// Sets discs on an arc around (0, -4), spaced evenly from reach down to 12 degrees, and
    /// mirrors them. Cherub calls it twice: six at 112, 92, 72, 52, 32, 12 behind the face, then
    /// three at 56, 34, 12 in front as a fringe. At radius 58 a step of 20 degrees is about 20
    /// units, less than a disc's width of 36, so the curls overlap; a larger radius or smaller
    /// count can open gaps.
    /// </summary>
    private static Shape Curls(int count, double reach, double radius) =>
        Mirror(lit => Fan(count, reach, 12, _ => Disc(0, -radius, 18, Hair, lit, 1.8) + Vein($"M-7 {-radius}a7 7 0 1 1 9 7", 1.4), 0, -4));

    /// <summary>
    /// With no hair or hat to cover the scalp, Cheeks is given a top at y = -72 and the pale oval
    /// puts a shine on it. The ears come first so that the face hides their roots.
    /// </summary>
    public static Shape Monk() =>
        Mirror(lit => Cell("M48 0C62 -8 70 4 66 30C62 44 50 40 48 26Z", Skin, lit, 1.8)) + Cheeks(top: -72) +
        Oval(-22, -54, 14, 7, "#fff", 0.6) + Beam("#8A5A2E") + Eyebrows(5) + Laugh() + Spot(0, -22, 4, "#E8503A");

    /// <summary>A young monk who would rather spar.</summary>
    public static Shape Brawler() =>
        Fan(2, 76, 112, _ => Cell(Petal(50, 10), Third, false, 1.8), 52, -34) + RoundEars() + Cheeks(top: -72) + Gaze("#8A5A2E", 0.8) + Eyebrows(6) + Smirk() + At(Headband(Third), 0, 0, 0, 0.88) + Gem(0, -40, 16);

    /// <summary>A guest of the masked ball.</summary>
    public static Shape Masquerade() =>
        Tufts() + ShortHair() + Cheeks() + Smirk() + SweptFringe() + Fan(3, 14, 56, t => Cell(Petal(58 - 14 * t, 10, 0.7), Second, true, 1.6), 50, -10) +
        Half("M0 0C14 -14 42 -10 66 -18C66 8 52 30 28 30C14 30 8 22 0 20", Main, 2) + Gaze("#FFB82E", 0.74) + Gem(0, 4, 13);
}
