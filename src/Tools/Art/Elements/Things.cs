/*
 * Builds spell pictures as Shape values, each a sum of painted pieces in which a later term lies
 * over an earlier one. Half, Both and Mirror save writing both sides of a symmetrical thing: they
 * are given the right side and add the left. Mirror also hands its lambda a lit flag, so that the
 * two sides can be shaded differently. Arrow and Link serve this class alone, while shield, bell,
 * drumstick, plumes and faces come from Held, Backs and Features, so a change there shows here
 * too. No call depends on an earlier one.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;

namespace Quorvel.Tools.Art.Elements;

/// <summary>What spells show: one thing, large, around the origin.</summary>
internal static partial class Things
{
    /// <summary>
    /// One cap serves both ends: at the top k = -1 moves it to y -104 with a last factor of 1; at
    /// the bottom k = 1 gives 104 and -1, which turns it upside down. The side posts come last and
    /// so stand in front of the caps.
    /// </summary>
    public static Shape Hourglass() =>
        Half("M0 -96C60 -96 74 -60 52 -26C40 -8 14 -8 10 0C14 8 40 8 52 26C74 60 60 96 0 96", Dark, 3.4) +
        Fill("M-46 -44C-20 -34 20 -34 46 -44C40 -16 14 -12 6 -4H-6C-14 -12 -40 -16 -46 -44ZM-54 92C-40 40 40 40 54 92Z", "#FFC53D") +
        Fill("M-2.5 -6H2.5V60H-2.5Z", "#FFE9A0") + Stroke("M-46 -44C-20 -34 20 -34 46 -44", "#FFF3C8", 4) +
        Stroke("M-46 -76C-58 -60 -50 -38 -40 -28M-48 70C-54 50 -44 34 -34 24", "#fff", 7, 0.7) +
        Each([-1, 1], k => At(Half("M0 -26L40 -22L84 -6L78 14L0 14", Metal, 3) + Gem(0, -6, 26), 0, 104 * k, 0, 1, -k)) +
        Mirror(lit => Cell("M70 -92C84 -40 84 40 70 92L60 92C72 40 72 -40 60 -92Z", Main, lit, 2.4));

    /// <summary>
    /// The Face bolt is the bright core of the Main one and has to stay within its outline; its
    /// top, for example, is at -150 against -170. It comes second, or the larger bolt would hide
    /// it.
    /// </summary>
    public static Shape Lightning() =>
        Glow(0, 0, 190, 190, "#FFF0A0") + Cell("M34 -170L-70 10H-14L-40 170L84 -40H20L66 -170Z", Main, true, 4) +
        Cell("M52 -150L6 -52H60L-22 112L0 -14H-46Z", Face, true, 0) +
        Each([(X: -110.0, Y: -70.0, T: 30.0), (X: 112, Y: 60, T: 200)], s => At(Cell("M8 -50L-20 6H-4L-12 50L24 -14H6L18 -50Z", Second, true, 2.4), s.X, s.Y, s.T));

    /// <summary>
    /// Head and tail are drawn upright, then turned as a group by 34 degrees and moved to (-36,
    /// 56). The gem stays outside the group and so keeps upright, but its place comes from the same
    /// turn: the head's centre (0, 20) becomes about (-11, 17), and with the shift (-47, 73), close
    /// to the gem's (-48, 74). Change the lean or the shift and the gem must be moved by hand.
    /// </summary>
    public static Shape Comet() =>
        Glow(-30, 50, 200, 200, "#FFE9A0") + At(
        Each([(Size: 1.0, Paint: Third), (Size: 0.76, Paint: Second)], t => At(
            Cell("M-96 20C-112 -50 -90 -110 -84 -170C-66 -140 -58 -124 -48 -116C-44 -170 -20 -210 0 -270C20 -210 44 -170 48 -116C58 -124 66 -140 84 -170C90 -110 112 -50 96 20Z", t.Paint, true, 3), 0, 0, 0, t.Size)) +
        Disc(0, 20, 96, Main, true, 3.4) + Fill("M0 -76A96 96 0 0 1 0 116A124 124 0 0 0 0 -76Z", Ink, 0.16) +
        Each([(X: -48.0, Y: -14.0, R: 17.0), (X: 46, Y: 62, R: 20), (X: 36, Y: -30, R: 12), (X: -40, Y: 72, R: 11)], c => Disc(c.X, c.Y, c.R, Main, false, 2)), -36, 56, 34) + Gem(-48, 74, 52) +
        Each([(X: -130.0, Y: -80.0), (X: 120, Y: 100), (X: -50, Y: -136)], s => At(Cell(Star(22, 0.3), Face, true, 1.6), s.X, s.Y));

    /// <summary>
    /// The twigs are mirrored before their arm is turned by i * 60, so they sit evenly on both
    /// sides of it; mirrored after the turn, they would pair up across the whole picture. The
    /// diamonds use the same step with 30 added, which puts them midway between the arms.
    /// </summary>
    public static Shape Snow() =>
        Glow(0, 0, 170, 170, "#BFE9FF") +
        Repeat(6, i => At(Cell("M-8 0V-150L0 -164L8 -150V0Z", Face, i > 3, 2.4) + Mirror(lit => At(Cell("M-5 0V-52L0 -60L5 -52V0Z", Main, lit, 2), 0, -64, 52) + At(Cell("M-5 0V-38L0 -46L5 -38V0Z", Second, lit, 2), 0, -104, 48)), 0, 0, i * 60)) +
        Repeat(6, i => At(Cell("M0 0L16 -26L0 -52L-16 -26Z", Main, i > 3, 2), 0, 0, i * 60 + 30)) + Disc(0, 0, 24, Metal) + Gem(0, 0, 34);

    /// <summary>
    /// The 56.0 in the first tuple makes Y a double, and so r.Y / 30 a real division: 56 gives 14 *
    /// sin(1.87), about 13.4 to the right. Were the Y values all whole numbers, 56 / 30 would be 1
    /// and the sway would come in jumps. The rings are listed from the narrow foot (half width 30)
    /// to the wide top (124), each lying over the one below.
    /// </summary>
    public static Shape Whirlwind() =>
        Half("M0 140H96C88 160 50 168 0 168", Face, 3) + Vein("M62 88C112 76 108 134 50 130", 11, 1) + Half("M0 72H72C72 124 44 150 0 150", Face, 3) + Half("M0 72H72L70 90H0", Third, 2) + Gem(0, 118, 36) +
        Each([(Y: 56.0, W: 30.0, P: Second), (Y: 24, W: 48, P: Main), (Y: -10, W: 70, P: Second), (Y: -46, W: 96, P: Main), (Y: -86, W: 124, P: Second)], r =>
            At(Cell($"M{-r.W} -18H{r.W}C{r.W + 10} 10 {r.W * 0.5} 26 0 26C{-r.W * 0.6} 26 {-r.W - 6} 6 {-r.W} -18Z", r.P, true, 3) + Stroke($"M{-r.W * 0.7} 4Q{-r.W * 0.3} 18 {r.W * 0.2} 15", "#fff", 4, 0.7), 14 * Math.Sin(r.Y / 30), r.Y, -6)) +
        At(Cell("M-124 0C-124 -40 124 -40 124 0C124 30 -124 30 -124 0Z", Main, false, 3) + Stroke("M-90 0C-60 -24 90 -22 84 -2C70 14 -50 12 -40 -2C-30 -12 30 -10 24 -2", "#fff", 5, 0.8), -6, -106, -6) +
        Each([(X: -110.0, Y: 20.0, T: 40.0), (X: 100, Y: 40, T: 30), (X: 130, Y: -20, T: 50), (X: -84, Y: 70, T: -70)], l => At(Cell(Petal(50, 15), Third, l.X < 0, 2) + Vein("M0 -6V-38", 1.4), l.X, l.Y, l.T));

    /// <summary>
    /// One curl of foam is used ten times. The first six follow the crest from left to right, their
    /// turn growing from -50 to 130 so that they lean along its falling edge; the last four lie
    /// along the foot. They come after the water shapes, which would otherwise hide them.
    /// </summary>
    public static Shape Wave() =>
        Cell("M-176 120C-160 10 -100 -110 20 -124C100 -130 150 -84 146 -24C120 -64 50 -60 36 -6C26 50 90 110 176 100C170 170 90 186 0 186C-90 186 -170 170 -176 120Z", Main, true, 3.6) +
        Cell("M-130 150C-120 40 -70 -70 30 -92C-30 -50 -60 50 -30 176Z", Second, true, 2.6) + Cell("M10 178C-20 100 -16 10 30 -44C0 30 40 130 130 150Z", Third, true, 2.6) +
        Each([(X: -84.0, Y: -66.0, T: -50.0, S: 0.6), (X: -42, Y: -102, T: -20, S: 0.8), (X: 14, Y: -118, T: 16, S: 0.95), (X: 74, Y: -112, T: 50, S: 1), (X: 122, Y: -76, T: 90, S: 0.95), (X: 138, Y: -28, T: 130, S: 0.7),
            (X: -140, Y: 150, T: -10, S: 0.8), (X: -70, Y: 176, T: 0, S: 0.8), (X: 60, Y: 178, T: 0, S: 0.8), (X: 136, Y: 140, T: -20, S: 0.9)], f =>
            At(Cell("M-40 16C-48 -20 -14 -46 18 -38C40 -32 48 -10 36 2C32 -14 12 -14 10 0C8 12 22 18 34 16C14 34 -24 34 -40 16Z", Face, true, 2.4), f.X, f.Y, f.T, f.S)) +
        Each([(X: 104.0, Y: 26.0, R: 9.0), (X: 146, Y: 44, R: 12), (X: 116, Y: 66, R: 6), (X: -140, Y: -60, R: 9)], d => Disc(d.X, d.Y, d.R, Face, true, 2)) + Gem(-70, 70, 48);

    /// <summary>
    /// The glass comes first, the liquid over it, then the bubbles, shine and gem. The stopper ends
    /// at y -132 and the neck starts at -150, so they overlap by 18. Nothing here clips the
    /// bubbles, so each has to be placed within the liquid by its own numbers.
    /// </summary>
    public static Shape Flask() =>
        Glow(0, 40, 170, 150, "#FF9AD0") + Half("M0 -150H26V-130L20 -126V-62C90 -40 120 20 110 70C100 130 50 150 0 150", Face, 3.4) +
        Half("M0 10C40 -4 80 20 104 14C116 90 70 140 0 140", Main, 2.6) + Cell("M-24 -168H24V-132H-24Z", Third) +
        Each([(X: -40.0, Y: 50.0, R: 10.0), (X: 30, Y: 80, R: 14), (X: 4, Y: 34, R: 7), (X: -14, Y: 104, R: 8), (X: 60, Y: 44, R: 6)], b => Spot(b.X, b.Y, b.R, "#fff", 0.45)) +
        Stroke("M-82 10C-70 -20 -50 -36 -34 -44", "#fff", 9, 0.8) + Vein("M-20 -60Q0 -52 20 -60", 4, 1) + Gem(0, 84, 60);

    /// <summary>
    /// The stars form an arch through Math.Abs(i - 2), their distance from the middle one: x goes
    /// -92, -46, 0, 46, 92, y is -140 in the middle and -112 at the ends, and the size falls from
    /// 15 to 11. The 2 is the middle index of five, so another count needs another centre.
    /// </summary>
    public static Shape Grail() =>
        Glow(0, -90, 150, 110, "#FFF0A0") + Half("M0 -84H100C100 10 50 40 20 50V96L70 128V150H0", Metal, 3.4) +
        Cell("M-100 -84C-70 -112 70 -112 100 -84C70 -58 -70 -58 -100 -84Z", Third, true, 3) +
        Cell("M-74 -86C-50 -100 50 -100 74 -86C50 -72 -50 -72 -74 -86Z", Face, true, 2) +
        Mirror(lit => Cell("M96 -60C140 -60 140 10 70 22L76 8C118 0 116 -44 94 -44Z", Metal, lit, 2.4)) + Both(Vein("M24 20C50 8 70 -14 78 -44M30 138H60", 3)) +
        Gem(0, -14, 60) + Repeat(5, i => At(Cell(Star(15 - Math.Abs(i - 2) * 2, 0.3), Face, true, 1.6), (i - 2) * 46, -140 + Math.Abs(i - 2) * 14));

    /// <summary>
    /// k sets a rod at each end, from y -134 to -98 and from 98 to 134. The sheet ends at 110
    /// either way and is so tucked 12 units under each rod. Its right half is painted again with
    /// false to shade it. One outer At tilts the whole by -8 degrees.
    /// </summary>
    public static Shape Scroll() =>
        At(Cell("M-84 -110H84V110H-84Z", Face, true, 3) + Cell("M0 -110H84V110H0Z", Face, false, 0) +
        Each([-1, 1], k => Cell($"M-104 {116 * k - 18}H104V{116 * k + 18}H-104Z", Main, true, 3) + Disc(-110, 116 * k, 20, Metal, true, 2.4) + Disc(110, 116 * k, 20, Metal, false, 2.4)) +
        At(Hoop(50, 4), 0, 0) + Repeat(8, i => At(Cell(Petal(30, 8), Third, i > 4, 1.6), 0, 0, i * 45)) + Gem(0, 0, 50) +
        Both(Stroke("M62 -84V-60M62 60V84", "#7A638F", 4)), 0, 0, -8);

    /// <summary>
    /// Cover, page and writing are given for the right-hand side, and Mirror makes the left. The
    /// page lies inside the cover, which shows as an edge. The four lines start at y -20, 6, 32 and
    /// 58. GemOf is told its suit here, where Grail and Scroll call Gem, which takes none.
    /// </summary>
    public static Shape Tome() =>
        Glow(0, -70, 170, 120, "#FFE08A") +
        Mirror(lit => Cell("M0 -40C50 -76 110 -70 160 -44V104C110 84 50 84 0 116Z", Main, lit, 3.6) + Cell("M0 -34C46 -64 96 -60 146 -38V86C96 70 46 72 0 102Z", Face, lit, 2.4) + Repeat(4, i => Stroke($"M22 {-20 + i * 26}C56 {-36 + i * 26} 90 {-36 + i * 26} 126 {-24 + i * 26}", "#A98752", 4))) +
        Each([(X: -90.0, Y: -110.0), (X: -30, Y: -140), (X: 40, Y: -130), (X: 100, Y: -100)], s => At(Cell(Star(22, 0.3), Metal, true, 2), s.X, s.Y)) +
        At(Cell("M-12 0H12V84L0 70L-12 84Z", Third, true, 2.4), 0, 84) + GemOf(Suit.Star, 0, -100, 40);

    /// <summary>
    /// The petals fan from -150 to 150 degrees in steps of 25, which leaves the bottom open for the
    /// handle. t runs from 0 to 1, so t * 12 is the petal's index and % 2 &lt; 1 picks the even
    /// ones; the 12 is one less than the 13 petals and must follow if that count changes. The frame
    /// of radius 110 covers their roots, which lie 104 out.
    /// </summary>
    public static Shape Glass() =>
        Pen.Fan(13, -150, 150, t => At(Cell(Petal(50, 14), t * 12 % 2 < 1 ? Metal : Third, t < 0.5, 2), 0, -104), 0, -20) + Disc(0, -20, 110, Metal, true, 3.4) +
        Disc(0, -20, 88, Dark, true, 2.8) + Glow(0, -20, 90, 90, "#9BE9FF") + Stroke("M-54 -46L8 -92M-54 -6L44 -80M-30 24L56 -40", "#fff", 9, 0.5) +
        Cell("M-14 88H14L20 170H-20Z", Third, true, 2.8) + Gem(0, -20, 70);

    /// <summary>
    /// Takes its main form from Held.Shield, enlarged 1.66 times, so a change to the held shield
    /// changes this picture too.
    /// </summary>
    public static Shape Bulwark() => Glow(0, 0, 200, 200, "#8CCBFF") + At(Held.Shield(), 0, 0, 0, 1.66);

    /// <summary>
    /// Both swords are one drawing, turned by -40 and 40 degrees about (0, 10). The one for k = 1
    /// lies on top, and besides the turn only the paint of the handle tells them apart.
    /// </summary>
    public static Shape Duel() =>
        Each([-1, 1], k => At(Half("M0 -190L18 -160L14 40L0 50", Face, 2.8) + Cell("M-50 42C-20 56 20 56 50 42C44 66 -44 66 -50 42Z", Metal) + Cell("M-8 60H8V124H-8Z", k < 0 ? Third : Main) + Disc(0, 134, 14, Metal), 0, 10, 40 * k)) +
        Glow(0, -20, 90, 90, "#FFE08A") + At(Cell(Star(44, 0.28), Face, true, 2), 0, -22);

    /// <summary>A boot that arrows are aimed at.</summary>
    public static Shape Boot() =>
        Each([(X: -152.0, Y: 160.0, T: -12.0), (X: 128, Y: 164, T: 14)], a => At(Arrow(), a.X, a.Y, a.T, 0.7)) +
        Raise(Flip(Cell("M-84 -130H34L26 -10C46 14 122 18 138 64L140 108H-84C-92 60 -76 10 -76 -30Z", Main, false, 3.6) + Cell("M34 -130L26 -10C46 14 122 18 138 64L140 108H20C10 40 -10 -40 -4 -130Z", Main, true, 0) +
            Cell("M-96 -158H46L40 -112H-92Z", Second, true, 3) + Cell("M-86 104H146V128H-14V152H-86Z", Dark, true, 3) + Cell("M92 34C122 40 138 62 140 106H88C78 80 78 56 92 34Z", Second, true, 2.6) +
            Cell("M-78 -4L28 -14L40 8L-80 24Z", Third, true, 2.6) + Cell("M-22 -18H8V24H-22Z", Metal)) + Gem(26, -70, 44)) +
        Raise(At(Arrow(), -98, 74, -4, 1.3));

    /// <summary>An arrow that has come down from the sky and stands on its tip.</summary>
    private static Shape Arrow() =>
        Cell("M-5 -150H5V-20H-5Z", Horn, true, 2.2) + Cell("M0 8L-19 -36L0 -26L19 -36Z", Face, true, 2.6) + Mirror(lit => Cell("M2 -96L28 -122V-170L2 -146Z", Third, lit, 2.4));

    /// <summary>
    /// Each chain has five links 72 apart and so four ties between them. Link 0 ends at y -116 and
    /// link 1 starts at -100; the tie from -136 to -80 reaches 20 units into each and hides the gap
    /// of 16. The chains are turned by -52 and 52 degrees, and crown and padlock are added
    /// afterwards to lie over the crossing.
    /// </summary>
    public static Shape Chains() =>
        Each([-1, 1], k => At(Repeat(5, i => Stroke(Link(i), Ink, 17) + Vein(Link(i), 10, 1)) + Repeat(4, i => Cell($"M-7 {-136 + i * 72}H7V{-80 + i * 72}H-7Z", Third, k < 0, 2.4)), 0, 10, 52 * k)) +
        Raise(Half("M0 -130L30 -66L62 -106L72 -56L112 -84L92 16H0", Metal, 3.4) + Half("M0 -6H98L92 24H0", Second) + Disc(0, -132, 12, Second) + Mirror(lit => Disc(62, -108, 10, Second, lit) + Disc(112, -86, 10, Second, lit))) +
        Raise(Vein("M-30 56V30C-30 -12 30 -12 30 30V56", 15, 1) + Half("M0 48H54Q62 48 62 58V112Q56 140 0 150", Third, 3.4) + Gem(0, 94, 60));

    /// <summary>
    /// A closed ring in relative steps: a half circle of radius 16 over the top, 24 down, a half
    /// circle back, and Z for the last side. It is 32 wide and 56 high, and indices 0 to 4 cover y
    /// -172 to 172, evenly about the origin. Chains draws the same text 17 wide and then 10, which
    /// gives the link its dark edge.
    /// </summary>
    private static string Link(int index) => $"M-16 {-156 + index * 72}a16 16 0 0 1 32 0v24a16 16 0 0 1 -32 0Z";

    /// <summary>
    /// Petals, hoop and gem share the centre (0, -94) and have to move together. The key is drawn
    /// upright; the outer At then turns it by 24 degrees, the gem included, so the numbers inside
    /// need no change when the lean does.
    /// </summary>
    public static Shape Key() =>
        Glow(0, -60, 130, 130, "#FFE08A") +
        At(Cell("M-9 -40H9V150H-9Z", Metal, true, 3) + Cell("M9 84H54V104H34V114H54V136H9Z", Metal, false, 3) + Repeat(8, i => At(Cell(Petal(36, 12), i % 2 == 0 ? Metal : Third, i > 4, 2.2), 0, -94, i * 45)) + At(Hoop(48, 14), 0, -94) + Gem(0, -94, 50), 0, 0, 24);

    /// <summary>
    /// The wick reaches up to y -60 and the flame comes down to -54, so the flame, added later,
    /// covers the wick's end. The pale inner flame has to follow the larger one, or it would be
    /// hidden.
    /// </summary>
    public static Shape Candle() =>
        Glow(0, -110, 190, 170, "#FFC04A") + Half("M0 -40H40V100H0", Face, 3) + Both(Cell("M30 -40C44 -30 34 0 44 14C52 24 40 34 34 24V-40Z", Face, true, 2)) +
        Half("M0 100H70C90 100 100 116 90 130H0", Metal, 3.2) + Cell("M90 110C130 100 140 140 108 144L104 132C118 128 112 118 92 124Z", Metal, false, 2.4) +
        Vein("M0 -40V-60", 5, 1) + Cell("M0 -170C50 -110 40 -60 0 -54C-40 -60 -50 -110 0 -170Z", Main, true, 3) +
        Fill("M0 -120C22 -92 18 -66 0 -62C-18 -66 -22 -92 0 -120Z", "#FFF6C9") + Gem(0, 40, 44);

    /// <summary>
    /// The prefix Held. is needed: a bare Bell() would mean this method itself and call it without
    /// end. The held bell is drawn at twice its size, and Both sets the sound lines on either side.
    /// </summary>
    public static Shape Bell() => At(Held.Bell(), 0, 20, 0, 2) + Both(Stroke("M128 -40Q146 0 128 40M150 -56Q176 0 150 56", "#FFF0B0", 7, 0.8));

    /// <summary>
    /// The swirl is one blade at 0, 120 and 240 degrees; the 0.46 after the size flattens the
    /// turned blades, so that they lie on a skin seen aslant. The sign of k mirrors the two sticks
    /// in place and lean, and they come after the skin to lie over it.
    /// </summary>
    public static Shape Drum() =>
        Half("M0 -70C70 -70 110 -54 110 -30L104 90C90 120 0 122 0 122", Main, 3.4) +
        Cell("M-110 -34C-110 -84 110 -84 110 -34C110 12 -110 12 -110 -34Z", Face, true, 3.2) +
        Repeat(3, i => At(Fill("M0 0C30 -8 40 -40 18 -48C26 -20 4 -22 0 0Z", "#C0203F"), 0, -34, i * 120, 1, 0.46)) +
        Both(Vein("M104 0L60 114M60 14L104 90M20 20L60 114M60 14L10 118", 4, 1)) + Each([-1, 1], k => At(Held.Drumstick(), 80 * k, -104, 40 * k, 0.8)) + Gem(0, 66, 44);

    /// <summary>
    /// The horn is drawn level and tilted by -24 degrees as a whole, so the numbers are those of a
    /// horizontal tube. The strap comes first and passes behind it. Each band is 30 high on a
    /// straight tube of 18, so it stands out by 6 above and below.
    /// </summary>
    public static Shape WarHorn() =>
        At(Vein("M-100 14C-120 84 50 84 30 14", 15, 1) + Cell("M-66 10H16V112L-25 92L-66 112Z", Third, true, 3) + Gem(-25, 54, 46) +
        Cell("M-150 -9H0C60 -10 100 -30 130 -78V78C100 30 60 10 0 9H-150Z", Metal, true, 3.4) + Cell("M-172 -20L-146 -9V9L-172 20Z", Face) +
        Each([-112.0, -66, 16], x => Cell($"M{x - 7} -15H{x + 7}V15H{x - 7}Z", Third, true, 2)) + Stroke("M40 -8C72 -14 92 -26 106 -42", "#fff", 6, 0.8) +
        Cell("M130 -78C162 -78 162 78 130 78C102 78 102 -78 130 -78Z", Metal, false, 3.4) + Oval(133, 0, 13, 56, "#5C2F10"), -4, -6, -24);

    /// <summary>A happy heart on wings, held back by a string that is too short.</summary>
    public static Shape WingedHeart()
    {
        // One text for the dark stroke of 12 and the Vein of 7 over it, so the edge stays with the
        // string. It starts at (0, 92), the lower tip of the heart, and has to move with it.
        const string String = "M0 92C-26 116 30 128 6 152C-6 166 10 174 26 168";
        // Wings, string and bow come before the heart, which hides where they join it. The second
        // row of plumes lies over the first and leaves out its veins. The face is built around its
        // own origin and placed once, at y -24 and size 1.12, so eyes, cheeks and laugh keep their
        // places to each other when it is moved.
        return Glow(0, 0, 200, 180, "#FFE0F0") +
            Mirror(lit => Backs.Plumes(6, 106, 34, 96, 168, 25, Face, lit, 50, 24) + Backs.Plumes(5, 100, 44, 66, 108, 22, Second, lit, 48, 22, veins: false)) +
            Stroke(String, "#1A0C36", 12) + Vein(String, 7, 1) + Mirror(lit => Cell("M2 92C18 74 46 76 44 96C38 112 16 108 2 98Z", Third, lit)) +
            Raise(Half("M0 92C22 46 104 10 104 -48C104 -102 30 -116 0 -54", Main, 3.8)) + Stroke("M-72 -40C-74 -66 -50 -74 -34 -62", "#fff", 10, 0.85) +
            At(Features.BeastEyes(27, 4, 13, "#8A2A6A") + Features.Blush(46, 26) + At(Features.Laugh(), 0, -14), 0, -24, 0, 1.12) + Gem(0, 56, 34);
    }

    /// <summary>
    /// The torn edges fit: apart from the top point, each one on the right is its partner on the
    /// left moved by 8, such as (-30, -40) and (-22, -40), or (4, -10) and (12, -10). A tooth
    /// changed on one side needs the same change on the other. The halves are then moved 14 outward
    /// and turned 8 degrees apart.
    /// </summary>
    public static Shape BrokenHeart() =>
        At(Cell("M-4 130C-30 70 -144 20 -144 -60C-144 -130 -50 -146 -10 -80L-30 -40L4 -10L-26 30L6 60Z", Main, true, 3.8), -14, 6, -8) +
        At(Cell("M4 130C30 70 144 20 144 -60C144 -130 50 -146 -2 -76L-22 -40L12 -10L-18 30L14 60Z", Main, false, 3.8), 14, 6, 8) +
        Each([(X: 0.0, Y: -120.0, T: 20.0), (X: -20, Y: 20, T: 70), (X: 16, Y: 96, T: -30)], s => At(Cell("M0 -14L10 0L0 14L-10 0Z", Third, true, 1.8), s.X, s.Y, s.T));

    /// <summary>
    /// The base starts at y 130, just where the wall ends, and is added after it. The blades of
    /// grass are placed inside Mirror, so on the left they lean the other way and get the other lit
    /// value; coming last, they stand in front of the base.
    /// </summary>
    public static Shape Tomb() =>
        Glow(0, 0, 170, 200, "#9BFFD0") + Half("M0 -140C70 -140 96 -90 96 -40V130H0", Second, 3.6) + Half("M0 -112C50 -112 70 -74 70 -30V110H0", Main) +
        Half("M0 130H130V160H0", Third, 3.2) + Gem(0, -34, 90) + Both(Stroke("M30 50H60M24 74H60", Ink, 5, 0.7)) +
        Mirror(lit => At(Cell(Petal(70, 18), Face, lit, 2), 110, 130, 20) + At(Cell(Petal(54, 15), Face, lit, 2), 120, 134, 60));

    /// <summary>
    /// The leaf has its point at the origin, so turning it by i * 90 + 45 sets four leaves on the
    /// diagonals round (0, 4), where the gem then covers the points. Leaves 0 and 2 lie opposite
    /// each other and share Main, 1 and 3 share Second; i &gt; 1 marks those at 225 and 315
    /// degrees, on the left.
    /// </summary>
    public static Shape Clover() =>
        Stroke("M0 40C0 90 20 130 50 160", "#07402F", 17) + Stroke("M0 40C0 90 20 130 50 160", "#5CD89A", 9) +
        Repeat(4, i => At(Cell("M0 0C30 -20 90 -30 90 -80C90 -130 30 -136 0 -96C-30 -136 -90 -130 -90 -80C-90 -30 -30 -20 0 0Z", i % 2 == 0 ? Main : Second, i > 1, 3.2) + Vein("M0 -10V-80M0 -40L30 -76M0 -40L-30 -76", 3), 0, 4, i * 90 + 45, 0.86)) +
        Gem(0, 4, 44);
}
