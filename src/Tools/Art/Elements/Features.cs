/*
 * Builds the parts of a face as Shapes in coordinates where x = 0 is the middle of the face and y
 * grows downwards. Paired parts are written once for the side with positive x and then mirrored,
 * and a sum paints its later terms over its earlier ones. Mood is read through ByMood inside the
 * parts, so a caller adds eyes, brows and a mouth once and they change together. Eyes go from a
 * public method to a drawing for the mood, with Lidded laying lids or tears over an open eye,
 * while mouths go through Mouth. Nothing is stored between calls, but Cheeks needs a picture that
 * defines the SkinR gradient.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;

namespace Quorvel.Tools.Art.Elements;

/// <summary>What friendly faces are made of. Eyes, brows and mouths follow the mood.</summary>
internal static class Features
{
    /// <summary>
    /// Colours more than lashes: closed lids, the rim of the iris and the pupil use it too, so a
    /// change here shows in all the eyes.
    /// </summary>
    private const string Lash = "#35142E";
    /// <summary>
    /// Only for mouths drawn as a line. Open mouths have their own dark red, and Lips brings its
    /// own colours.
    /// </summary>
    private const string Lip = "#A8384A";

    /// <summary>A round face on its neck, with rosy cheeks and a hint of a nose.</summary>
    /// <param name="top">Higher for bald heads.</param>
    public static Shape Cheeks(double top = -58) =>
        Fill("M-15 40H15C15 58 16 64 20 70C10 83 -10 83 -20 70C-16 64 -15 58 -15 40Z", "url(#SkinR)") + Both(Stroke("M15 50C15 60 16 64 19 69", "#7A3A44", 1.6)) +
        Fill("M-15 50H15L16 64Q0 73 -16 64Z", "#B8606A", 0.45) +
        Half($"M0 {top}C36 {top} 54 -40 53 0C53 18 50 30 42 40C32 52 14 61 0 62", Skin, 1.8) + Stroke("M-42 40C-32 52 -14 61 0 62C14 61 32 52 42 40", "#A85A52", 1.4, 0.8) +
        Both(Oval(34, 32, 10, 6, "#FF7A8A", 0.42)) + Stroke("M1 25Q4 29 0 30.5", "#C9785E", 1.8);

    /// <summary>
    /// The disc spans x 44 to 64 while the face of Cheeks ends near 53, so ears added before the
    /// face have their inner half covered.
    /// </summary>
    public static Shape RoundEars() => Mirror(lit => Disc(54, 14, 10, Skin, lit, 1.8) + Stroke("M56 9Q61 13 56 19", "#C9785E", 1.6));

    /// <summary>Two large eyes that look at the player.</summary>
    /// <param name="height">1 for children; grown-ups have narrower eyes.</param>
    public static Shape Gaze(string iris, double height = 1, bool lashes = false, bool wink = false) => Mirror(left => At(
        ByMood(mood => mood == Mood.Calm && wink && !left ? Laughing(lashes) : EyeIn(mood, iris, left, lashes)), 24, 12, 0, 1, height));

    /// <summary>Eyes closed with joy; they open when it gets serious.</summary>
    public static Shape Beam(string iris) => Mirror(left => At(ByMood(mood => mood == Mood.Calm ? Laughing(false) : EyeIn(mood, iris, left, false)), 24, 12, 0, 1, 0.85));

    /// <summary>Lowered lids.</summary>
    public static Shape Dream() => Both(At(
        Oval(0, 0, 14, 8, "#E890B0", 0.3) + Fill("M-14 1C-7 9 7 9 14 1L21 0C17 4 15 6 13 7L17 10L9 9C0 14 -10 10 -14 1Z", Lash), 24, 10));

    /// <summary>The shining eye of a gentle beast, on both sides.</summary>
    public static Shape BeastEyes(double x, double y, double size, string iris) => Mirror(left => BeastEye(x, y, size, iris, left));

    /// <summary>One of them, for a head in profile.</summary>
    public static Shape BeastEye(double x, double y, double size, string iris, bool left) => At(
        ByMood(mood => mood switch
        {
            Mood.Hurt => PaleWince(),
            Mood.Joyful => OnFur("M-13 6C-7 -8 7 -8 13 6"),
            Mood.Sad => OnFur("M-13 -2C-7 8 7 8 13 2"),
            _ => Lidded(mood, Bead(iris, left), left),
        }), x, y, 0, size / 13);

    /// <summary>The slanted eyes of a proud beast, with a pupil and a spark.</summary>
    public static Shape KeenEyes(double x, double y, double size, double turn, string iris) => Mirror(left => KeenEye(x, y, size, turn, iris, left));

    /// <summary>One of them, for a head in profile.</summary>
    public static Shape KeenEye(double x, double y, double size, double turn, string iris, bool left) =>
        At(ByMood(mood => mood switch
        {
            Mood.Hurt => PaleWince(),
            Mood.Joyful => OnFur("M-18 4C-9 -11 9 -11 18 4"),
            Mood.Sad => OnFur("M-18 -2C-9 9 9 9 18 2"),
            Mood.Fierce or Mood.Shouting => Glow(0, 0, 36, 24, iris) + Almond(iris, left, 2.4),
            _ => Lidded(mood, Almond(iris, left, 4.6), left),
        }), x, y, turn, size / 15);

    /// <summary>
    /// The same pink as in Cheeks but larger and stronger, for heads that don't use Cheeks. Both
    /// repeats it at -x.
    /// </summary>
    public static Shape Blush(double x, double y) => Both(Oval(x, y, 12, 7.5, "#FF7A8A", 0.55));

    /// <summary>
    /// A smirk is the one mood where the two brows differ: the arm with "when left" must stay above
    /// the plain one, which then serves the other side. Calm and joy share the last arm. Anger adds
    /// 1 to the width, so 2.6 becomes 3.6.
    /// </summary>
    public static Shape Eyebrows(double width = 2.6, string colour = "#5C2A34") => Mirror(left => ByMood(mood => mood switch
    {
        Mood.Hurt or Mood.Sad => Stroke("M12 -17C20 -12 30 -10 38 -9", colour, width),
        Mood.Fierce => Stroke("M9 -3C17 -9 28 -14 39 -15", colour, width + 1),
        Mood.Smirking when left => Stroke("M13 -15C19 -24 31 -24 39 -15", colour, width),
        Mood.Smirking => Stroke("M10 -6C18 -11 28 -13 38 -11", colour, width),
        Mood.Sleepy => Stroke("M14 -14C22 -18 31 -16 38 -9", colour, width),
        Mood.Tearful => Stroke("M11 -19C18 -18 29 -14 37 -8", colour, width),
        Mood.Shouting => Stroke("M10 -7C18 -14 28 -19 39 -19", colour, width + 0.6),
        _ => Stroke("M14 -12C20 -17 30 -17 37 -12", colour, width),
    }));

    /// <summary>
    /// The curve is seen only in the calm mood; Mouth replaces it in the others. Its control points
    /// lie 7 below the corners, so it sags about 5.
    /// </summary>
    public static Shape Smile() => Mouth(Stroke("M-11 40C-6 47 6 47 11 40", Lip, 2.6));

    /// <summary>A smile with one corner up.</summary>
    public static Shape Smirk() => Mouth(Stroke("M-9 43C-2 47 8 45 13 38", Lip, 2.6));

    /// <summary>
    /// Calm already shows the open mouth here, so joy differs from it only by Mouth's larger copy.
    /// </summary>
    public static Shape Laugh() => Mouth(OpenMouth());

    /// <summary>
    /// The colour reaches the calm mouth only; in other moods Mouth draws with its own reds and the
    /// painted lips are gone.
    /// </summary>
    public static Shape Lips(string colour = "#E0486E") => Mouth(
        Fill("M-10 41C-5 41 -3 39.5 0 41C3 39.5 5 41 10 41C6 51 -6 51 -10 41Z", colour) + Stroke("M-12 40C-6 45 6 45 12 40", "#8C2440", 1.6));

    /// <summary>The gloss on a head of hair.</summary>
    public static Shape Sheen() =>
        Fill("M-52 -42C-44 -60 -28 -68 -10 -68L-13 -58L-19 -62L-25 -53L-30 -58L-39 -46L-41 -52Z", "#fff", 0.42) + Fill("M26 -66C36 -63 46 -55 51 -45L42 -51L40 -46L33 -57L29 -55Z", "#fff", 0.2);

    /// <summary>Hair combed to one side, over crown and brow.</summary>
    public static Shape SweptFringe() =>
        Cell("M10 -82C46 -84 68 -54 64 -18C63 -2 58 12 51 24C51 8 48 -6 43 -17L40 -10C30 -20 20 -34 14 -48Z", Hair, false, 2) +
        Cell("M14 -82C-34 -90 -68 -58 -64 -18C-63 -2 -58 12 -51 24C-51 8 -49 -6 -44 -17L-40 -10C-36 -20 -30 -27 -22 -32C-21 -22 -15 -12 -4 -5C-5 -14 -3 -22 1 -29L8 -20C20 -38 22 -62 14 -82Z", Hair, true, 2) +
        Vein("M10 -72C-6 -62 -18 -48 -22 -32M12 -62C10 -50 6 -38 1 -29", 1.2) + Sheen();

    /// <summary>
    /// The half outline starts and ends on x = 0, so the mirrored halves meet there. Its lower edge
    /// climbs from y -20 at the side to -54 in the middle, which opens the parting.
    /// </summary>
    public static Shape PartedFringe() =>
        Half("M0 -80C44 -84 68 -52 64 -14C63 4 58 20 50 34C52 10 48 -8 38 -20C22 -26 8 -36 0 -54", Hair, 2) + Both(Vein("M4 -68C18 -46 40 -40 52 -14", 1.2)) + Sheen();

    /// <summary>
    /// The lower edge stays near y -22 across the brow. The point at 29, -36 cuts a narrow gap
    /// between strands, and the sides hang to y 46 beside the cheeks.
    /// </summary>
    public static Shape StraightFringe() =>
        Half("M0 -80C44 -84 68 -52 64 -14C65 8 63 28 60 46L47 44C50 24 50 2 46 -17L33 -20L29 -36L26 -21C18 -22 8 -22 0 -22", Hair, 2) + Sheen();

    /// <summary>
    /// Runs from the temple at y -30 to a tip at y 60 and overlaps the edge of the face, so it
    /// belongs after the face in a sum. Mirror hands over the light for either side.
    /// </summary>
    public static Shape SideLocks() => Mirror(lit => Cell("M46 -30L63 -22C68 10 62 40 46 60C50 34 49 4 46 -30Z", Hair, lit, 2));

    /// <summary>Hair behind the face, down to the chin.</summary>
    public static Shape ShortHair() => Half("M0 -70C50 -74 72 -34 71 8C71 34 62 54 44 60L0 50", Hair, 2);

    /// <summary>Hair behind the face that falls over the shoulders.</summary>
    public static Shape LongHair() =>
        Half("M0 -72C50 -76 72 -40 70 8C70 44 84 70 78 96C76 106 70 114 62 120C63 112 62 106 59 100C56 108 50 114 42 117C44 100 38 84 28 72L0 66", Hair, 2) +
        Both(Vein("M60 30C60 56 70 76 66 96M46 56C50 70 54 82 53 94", 1.2));

    /// <summary>A full beard with a smile in it.</summary>
    public static Shape Beard(double length) =>
        Half($"M0 38C20 38 42 38 53 12C60 30 58 46 50 56C48 {length * 0.74} 22 {length * 0.86} 0 {length}", Hair, 2) +
        Both(Vein($"M12 66C14 74 10 {length * 0.8} 6 {length * 0.86}M34 54C34 64 30 70 26 {length * 0.76}", 1.2)) + At(Laugh(), 0, 12, 0, 0.86) + Moustache();

    /// <summary>
    /// The oval nose comes after the hair and covers both the top of the seam at x = 0 and the
    /// small nose line of Cheeks. No mood changes it, so it stays put while the mouth below moves.
    /// </summary>
    public static Shape Moustache() =>
        Mirror(lit => Cell("M0 32C10 26 18 33 27 34C32 34 36 31 38 27C40 44 14 48 0 39Z", Hair, lit, 1.4)) + Oval(0, 27, 7.4, 6, "#F29A86") + Spot(-2, 25, 2, "#fff", 0.7);

    /// <summary>
    /// Gives all mouths the same look outside the calm mood, which alone shows the caller's shape.
    /// Joy scales the open mouth by 1.36 and lifts it by 14, so its top goes from 37 to 37 * 1.36 -
    /// 14 = 36.3 and its bottom from 54 to 59.4: it grows downwards and stays clear of the nose.
    /// </summary>
    private static Shape Mouth(Shape calm) => ByMood(mood => mood switch
    {
        Mood.Hurt => Fill("M-10 49C-10 37 10 37 10 49C4 47 -4 47 -10 49Z", "#8C2440") + Fill("M47 20C54 30 54 36 48 37C42 36 42 30 47 20Z", "#8CDCFF"),
        Mood.Fierce => Fill("M-15 38C-6 41 6 41 15 38C17 47 11 52 0 52C-11 52 -17 47 -15 38Z", "#8C2440") +
            Fill("M-12.6 40.6C-5 43 5 43 12.6 40.6C13 46 9 49.4 0 49.4C-9 49.4 -13 46 -12.6 40.6Z", "#fff") + Stroke("M-12 45.4Q0 47.6 12 45.4M-5 42.4V49M5 42.4V49", "#C9A0A8", 1),
        Mood.Smirking => Stroke("M-9 44C0 48 10 45 16 36", Lip, 3) + Stroke("M13.5 34.5Q17.5 34 18.5 37.5", Lip, 1.8),
        Mood.Joyful => At(OpenMouth(), 0, -14, 0, 1.36),
        Mood.Sad => Stroke("M-10 50C-5 42 5 42 10 50", "#8C2440", 3),
        Mood.Sleepy => Oval(1, 45, 6.4, 7.4, "#8C2440") + Oval(1, 49, 4.2, 3, "#FF8A96"),
        Mood.Tearful => Stroke("M-11 46C-8 39 -4 39 -1 43C2 47 6 46 11 45", Lip, 2.8),
        Mood.Shouting => Fill("M-16 35C-7 32 7 32 16 35C20 47 13 58 0 58C-13 58 -20 47 -16 35Z", "#8C2440") + Fill("M-10 54C-6 46 6 46 10 54C5 58.6 -5 58.6 -10 54Z", "#FF8A96") +
            Fill("M-14 36C-6 33.6 6 33.6 14 36L13.4 40.4C5 38.4 -5 38.4 -13.4 40.4Z", "#fff"),
        _ => calm,
    });

    /// <summary>
    /// Pain, joy and sorrow replace the whole eye; the other moods keep the open eye and leave the
    /// change to Lidded. Lashes are drawn only on open and laughing eyes.
    /// </summary>
    private static Shape EyeIn(Mood mood, string iris, bool left, bool lashes) => mood switch
    {
        Mood.Hurt => Wincing(),
        Mood.Joyful => Laughing(lashes),
        Mood.Sad => Lowered(),
        _ => Lidded(mood, OpenEye(iris, left, lashes), left),
    };

    /// <summary>An open eye in a mood: its lid lowered, or tears in it.</summary>
    private static Shape Lidded(Mood mood, Shape eye, bool left) => mood switch
    {
        Mood.Fierce => UnderLid(eye, -3, -12),
        Mood.Smirking => UnderLid(eye, -5, left ? -9 : -6),
        Mood.Sleepy => UnderLid(eye, 0, 2),
        Mood.Tearful => eye + Fill("M-12 7C-6 11 7 11 14 6C12 13 6 16 0 16C-6 16 -10 13 -12 7Z", "#BFEBFF", 0.9) + Fill("M12 13C18 22 18 29 12 30C6 29 6 22 12 13Z", "#8CDCFF") + Oval(10.4, 25, 1.6, 2.4, "#fff"),
        _ => eye,
    };

    /// <summary>An eye below a lid that runs from a height at the nose to one at the temple.</summary>
    private static Shape UnderLid(Shape eye, double inner, double outer)
    {
        // The control point sits 4 above the mean height, which arches the lid, and fall is the
        // slope per unit of x. Anger with -3 and -12 gives middle -11.5 and fall -0.28.
        var (middle, fall) = ((inner + outer) / 2 - 4, (outer - inner) / 32);
        // The clip keeps what lies below the lid line, down to y 30. The line is drawn out along
        // its slope to x -24 and 26, beyond both corners of the eye; in anger these ends lie at
        // -0.75 and -14.5. The dark band is added outside the clip, or its upper part would be cut
        // off as well.
        return Clip(eye, $"M-24 {inner - 8 * fall}L-16 {inner}Q1 {middle} 17 {outer}L26 {outer + 9 * fall}V30H-24Z") +
            Fill($"M-17 {inner + 1.6}Q0 {middle - 3.6} 18 {outer - 2}L22 {outer - 1}L18.6 {outer + 3.4}Q1 {middle + 2.4} -15 {inner + 2.6}Z", Lash);
    }

    /// <summary>
    /// Tongue and teeth are painted over the dark cavity and must stay inside its outline. Mouth
    /// scales this shape for joy, so it has no mood of its own.
    /// </summary>
    private static Shape OpenMouth() =>
        Fill("M-14 37C-6 39 6 39 14 37C13 48 7 54 0 54C-7 54 -13 48 -14 37Z", "#8C2440") + Fill("M-8 50C-5 45 5 45 8 50C4 54.5 -4 54.5 -8 50Z", "#FF8A96") +
        Fill("M-12 38.4C-5 40 5 40 12 38.4L11 42C4 43.4 -4 43.4 -11 42Z", "#fff");

    /// <summary>
    /// The lash band follows the iris because it has to cover the iris's top, which reaches y
    /// -13.3. Extra lashes point to positive x, the temple side, and Nothing keeps the sum whole
    /// without them.
    /// </summary>
    private static Shape OpenEye(string iris, bool left, bool lashes) =>
        Fill("M-13 2C-13 -9 -6 -14 1 -14C9 -14 15 -8 15 1C15 9 9 14 0 14C-8 14 -13 10 -13 2Z", "#FFFDF8") + At(Iris(iris, left), -0.4, 0.4, 0, 0.97, 1.02) +
        Fill("M-14.5 0C-14 -11 -7 -16.5 1 -16.5C10 -16.5 16 -10 17.5 1C13 -8 8 -11.5 1 -11.5C-6 -11.5 -11 -8 -14.5 0Z", Lash) +
        (lashes ? Fill("M10 -13L20 -14L15 -8L22 -6L16 -2Z", Lash) : Nothing);

    /// <summary>
    /// The white is only 2 wider than the iris all round, which makes a beast's eye nearly all
    /// colour. BeastEye divides its size by 13, so size 13 draws it as written.
    /// </summary>
    private static Shape Bead(string iris, bool left) => Oval(0, 0, 14.4, 15.4, "#FFFDF8") + Iris(iris, left) + Stroke("M-14 -4C-11 -18 10 -19 15 -4", Lash, 3);

    /// <summary>The light comes from the upper left in both eyes, though the left one is drawn mirrored.</summary>
    private static Shape Iris(string colour, bool left)
    {
        // Flips the x of the highlights before the mirror flips it back: the left eye draws the
        // large one at 4.6 and it ends at -4.6, as in the right eye.
        var side = left ? -1 : 1;
        // The order is rim, colour, glow from below, shadow of the lid, pupil, highlights.
        // Highlights placed earlier would vanish under the shadow or the pupil.
        return Oval(0, 0, 12.4, 13.4, Lash) + Oval(0, 1, 10.8, 11.4, colour) + Oval(0, 7.4, 7, 4.2, "#fff", 0.4) + Fill("M-11 0C-11 -16 11 -16 11 0C6 -4 -6 -4 -11 0Z", Lash, 0.55) +
            Oval(0, -0.6, 5.6, 6.6, Lash) + Oval(-4.6 * side, -5, 4.4, 4, "#fff") + Spot(5 * side, 5, 1.9, "#fff");
    }

    /// <summary>
    /// Keeps about the same width as OpenEye, since Gaze puts it beside an open eye for a wink.
    /// </summary>
    private static Shape Laughing(bool lashes) => Stroke("M-12 5C-7 -7 8 -7 14 4", Lash, 4) + (lashes ? Stroke("M11 0L19 -3", Lash, 2.6) : Nothing);

    /// <summary>
    /// The point of the angle lies at x -9, towards the nose, so the mirrored pair reads as &gt;
    /// &lt;.
    /// </summary>
    private static Shape Wincing() => Stroke("M11 -9L-9 1L11 9", Lash, 4);

    /// <summary>Lids cast down, and a tear.</summary>
    private static Shape Lowered() => Stroke("M-13 -1C-6 9 8 9 15 2M-9 5L-12 9M11 6L15 10", Lash, 3.6) +
        Fill("M3 14C10 24 10 31 3 32C-4 31 -4 24 3 14Z", "#8CDCFF") + Spot(1, 26, 2, "#fff", 0.9);

    /// <summary>
    /// Uses the same path as Wincing, so a change to one belongs in the other too.
    /// </summary>
    private static Shape PaleWince() => OnFur("M11 -9L-9 1L11 9");

    /// <summary>A closed eye that is seen on dark fur too.</summary>
    private static Shape OnFur(string lid) => Stroke(lid, "#FFF4DC", 8) + Stroke(lid, Lash, 4);

    /// <summary>
    /// A dark almond with a smaller one in the iris colour on top leaves the outline. The pupil's
    /// half width is pupil + 1.4: 6 with 4.6, and a slit of 3.8 with the 2.4 that KeenEye passes in
    /// anger. The spark's x changes sign with the side to stay at the upper left after mirroring.
    /// </summary>
    private static Shape Almond(string iris, bool left, double pupil) =>
        Fill("M-21 4C-14 -15 10 -17 25 -4C16 15 -8 16 -21 4Z", Lash) + Fill("M-17 4C-11 -10 9 -12 19 -3C12 12 -7 13 -17 4Z", iris) + Oval(0, 6, 10, 4, "#fff", 0.45) +
        Oval(-0.5, 0, pupil + 1.4, 8.4, Lash) + Spot(left ? 3 : -4, -3.6, 3.2, "#fff");
}
