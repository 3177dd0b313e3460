/*
 * Composes pictures of cards, omens and fire, each returned as one Shape around the origin. A
 * picture is a sum of pieces in back-to-front order, so moving a term changes what hides what.
 * Card, CardBack, Claw, Fletching and Fireball are the repeated pieces; the public methods place
 * them with At, whose arguments run x, y, turn in degrees, then size. Angles count clockwise from
 * straight up, and y grows downward. Nothing is kept between calls and nothing is random, so the
 * methods can be called in any order.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;

namespace Quorvel.Tools.Art.Elements;

internal static partial class Things
{
    /// <summary>
    /// The outline is 120 wide and 152 high, centred on (0, 0), so turn and size work about the
    /// card's middle before x and y move it. paint stands before size, so a caller that wants the
    /// default paint has to name size, as Draw does with size: 1.1.
    /// </summary>
    private static Shape Card(Suit suit, double x, double y, double turn, Paint paint = Face, double size = 1) => At(
        Cell("M-50 -76H50C56 -76 60 -72 60 -66V66C60 72 56 76 50 76H-50C-56 76 -60 72 -60 66V-66C-60 -72 -56 -76 -50 -76Z", paint, true, 3) +
        GemOf(suit, 0, 0, 60), x, y, turn, size);

    /// <summary>
    /// Has the same outline text as Card; change one without the other and fronts and backs no
    /// longer match in Carousel, which mixes both at 0.62 (about 74 by 94). The petals step by 45
    /// degrees, and i &gt; 4 picks those at 225, 270 and 315, on the left.
    /// </summary>
    private static Shape CardBack(double x, double y, double turn, double size = 1) => At(
        Cell("M-50 -76H50C56 -76 60 -72 60 -66V66C60 72 56 76 50 76H-50C-56 76 -60 72 -60 66V-66C-60 -72 -56 -76 -50 -76Z", Main, true, 3) +
        Repeat(8, i => At(Cell(Petal(40, 11), Metal, i > 4, 1.8), 0, 0, i * 45)), x, y, turn, size);

    /// <summary>
    /// Each die is a front square 124 wide, with a side and a top that share the offset (26, -22):
    /// corner (62, -62) goes to (88, -84). Both faces must keep that offset or the box comes apart.
    /// The paint also chooses the front: Main gets five pips, the other die a large gem, so
    /// repainting the first die would take its pips away.
    /// </summary>
    public static Shape Dice() =>
        Each([(X: -56.0, Y: 30.0, T: -14.0, P: Main), (X: 62, Y: -34, T: 16, P: Second)], d => At(Cell("M-62 -62H62V62H-62Z", d.P, true, 3.4) +
        Cell("M62 -62L88 -84V40L62 62Z", d.P, false, 2.6) + Cell("M-62 -62L-36 -84H88L62 -62Z", Face, true, 2.6) +
        (d.P == Main ? Each([(X: -30.0, Y: -30.0), (X: 30, Y: -30), (X: 0, Y: 0), (X: -30, Y: 30), (X: 30, Y: 30)], p => Disc(p.X, p.Y, 12, Face, true, 2)) : Gem(0, 0, 64)), d.X, d.Y, d.T));

    /// <summary>
    /// The radii follow from c.R, so one number resizes a coin. The first disc sits 9 units lower
    /// and shows as the coin's thickness. For R = 62 the inner disc has radius 47.12; the white
    /// arc, at about 0.88 R, runs in the metal rim between 0.76 R and R. The largest coin comes
    /// last and lies over the other two.
    /// </summary>
    public static Shape Coins() =>
        Each([(X: -70.0, Y: 80.0, R: 62.0), (X: 74, Y: 64, R: 66), (X: 0, Y: -40, R: 94)], c => Disc(c.X, c.Y + 9, c.R, Third, true, 3) +
        Disc(c.X, c.Y, c.R, Metal, true, 3.2) + Disc(c.X, c.Y, c.R * 0.76, Main, true, 2.4) + Gem(c.X, c.Y, c.R * 0.84) +
        Stroke($"M{c.X - c.R * 0.86} {c.Y - c.R * 0.2}A{c.R * 0.88} {c.R * 0.88} 0 0 1 {c.X - c.R * 0.1} {c.Y - c.R * 0.87}", "#fff", 6, 0.7));

    /// <summary>
    /// Each card is set 150 above a pivot and turned about it, and the pivot is then moved to (0,
    /// 150), so the middle card ends at the origin and the others fan out at -38, -19, 19 and 38
    /// degrees. The suit i % 4 + 1 gives 1, 2, 3, 4 and then 1 again for the fifth card; the + 1
    /// keeps the value 0 out.
    /// </summary>
    public static Shape Hand() => Each([0, 1, 2, 3, 4], i => At(Card((Suit)(i % 4 + 1), 0, -150, 0), 0, 150, (i - 2) * 19));

    /// <summary>
    /// The two backs come first, then the glow, then the card that is face up, so the light falls
    /// on the pile and the card stands clear above both. A piece that should lie under that card
    /// has to be added before it.
    /// </summary>
    public static Shape Draw() =>
        CardBack(-30, 50, -10) + CardBack(0, 40, -2) + Glow(50, -60, 150, 150, "#FFE08A") + Card(Suit.Heart, 66, -50, 22, size: 1.1) +
        Stroke("M-90 -40C-70 -110 0 -150 60 -140", "#FFF6C9", 7, 0.9) +
        Each([(X: 140.0, Y: -130.0, S: 24.0), (X: -100, Y: -80, S: 18), (X: 150, Y: 40, S: 16)], s => At(Cell(Star(s.S, 0.28), Metal, true, 1.8), s.X, s.Y));

    /// <summary>Cards flying in a circle.</summary>
    public static Shape Carousel() =>
        At(Hoop(112, 5), 0, 0) +
        Repeat(6, i => At(i % 2 == 0 ? CardBack(0, 0, 0, 0.62) : Card((Suit)(i % 4 + 1), 0, 0, 0, size: 0.62), 122 * Math.Sin(i * Math.PI / 3), -122 * Math.Cos(i * Math.PI / 3), i * 60 + 12)) +
        Glow(0, 0, 110, 110, "#FFE08A") + Gem(0, 0, 90);

    /// <summary>The number that destroys.</summary>
    public static Shape Seven() =>
        At(Cell("M-84 -120H90V-70C30 -10 0 50 -6 130H-70C-62 50 -34 -14 20 -64H-84Z", Main, true, 4.4) + Cell("M-70 -106H76V-74C20 -16 -12 46 -19 116H-56C-46 44 -16 -24 42 -78H-70Z", Metal, true, 2.4) + Stroke("M-60 -96H50", "#fff", 6, 0.7), 0, 0) +
        Gem(58, 74, 76);

    /// <summary>A devil's hand that has just been given a heart.</summary>
    public static Shape Bargain() =>
        Glow(0, 0, 200, 200, "#FF9A7A") + Half("M0 132H60L92 206H0", Dark, 3.2) + Half("M0 116H64L76 152H0", Metal, 3) + Gem(0, 176, 40) +
        Each([(X: -74.0, Y: 20.0, T: -24.0, L: 112.0), (X: -28, Y: 4, T: -8, L: 136), (X: 24, Y: 4, T: 8, L: 132), (X: 72, Y: 20, T: 23, L: 106)], f => Raise(At(Claw(f.L), f.X, f.Y, f.T))) +
        Raise(At(Claw(96), 62, 92, 46)) + Raise(Half("M0 -10H84C106 -10 104 40 96 66C92 98 74 118 56 128H0", Main, 3)) +
        Glow(0, 10, 130, 120, "#FFF0D0") + Raise(At(Half("M0 92C20 52 100 14 100 -44C100 -96 28 -106 0 -50", Face, 4) + Stroke("M-68 -38C-70 -62 -46 -70 -30 -58", "#fff", 12), 0, 24, 0, 0.8));

    /// <summary>
    /// The finger runs from its root at y 10 to -length; the nail starts at -length + 18 and goes
    /// on to -length - 56. With length 112 the nail reaches from -94 to -168. It is drawn first, so
    /// the finger covers the 18 units where they overlap. Bargain adds its palm after the claws,
    /// which hides their roots.
    /// </summary>
    private static Shape Claw(double length) =>
        Cell($"M-12 {-length + 18}C-18 {-length - 16} -6 {-length - 40} 12 {-length - 56}C20 {-length - 30} 20 {-length - 4} 13 {-length + 18}Z", Dark) +
        Cell($"M-20 10C-26 {-length * 0.4} -24 {-length} 0 {-length}C24 {-length} 26 {-length * 0.4} 20 10Z", Main, true, 3) + Vein($"M-12 {-length * 0.5}Q0 {-length * 0.5 + 8} 12 {-length * 0.5}", 2.4, 0.9);

    /// <summary>
    /// Both masks start from the same face outline, so they match in size; paint, eyes and mouth
    /// tell them apart. The first has a filled, laughing mouth. The second has a line whose ends,
    /// at y 66, hang below its middle, near 39, and a tear on each cheek. It is added later and
    /// covers the first where they overlap.
    /// </summary>
    public static Shape Masks() =>
        At(Half("M0 -70C50 -76 90 -60 96 -40C96 40 50 100 0 110", Face, 3.4) + Both(Fill("M18 -20C34 -40 66 -34 72 -14C54 -4 30 -4 18 -20Z", Ink)) +
        Fill("M-44 36C-20 60 20 60 44 36C40 92 -40 92 -44 36Z", "#8C1038") + Half("M0 -72C26 -74 50 -72 70 -64L0 -30", Main, 2.4), -56, -34, -12) +
        At(Half("M0 -70C50 -76 90 -60 96 -40C96 40 50 100 0 110", Second, 3.4) + Both(Fill("M18 -14C34 -34 60 -32 72 -20C60 2 30 4 18 -14Z", Ink)) +
        Stroke("M-40 66C-20 30 20 30 40 66", Ink, 9) + Both(Cell("M44 6C54 24 54 36 44 38C34 36 34 24 44 6Z", Third, true, 1.8)), 62, 44, 13);

    /// <summary>
    /// The stem is one path stroked twice, 17 wide in a dark colour and then 9 wide in a light one,
    /// which leaves a dark edge of 4 on each side; both texts must stay equal. The leaves grow from
    /// (0, -40), a little below the stem's end at -60. A vein stops at 0.8 of its leaf's length, so
    /// 150 gives 120.
    /// </summary>
    public static Shape Sprout() =>
        Glow(0, 0, 180, 180, "#C8FFB0") + Cell("M-110 90C-90 50 90 50 110 90C100 140 -100 140 -110 90Z", Horn, true, 3.4) +
        Stroke("M0 80C4 20 -10 -20 0 -60", "#07402F", 17) + Stroke("M0 80C4 20 -10 -20 0 -60", "#5CD89A", 9) +
        Each([(T: -64.0, L: 150.0, P: Main), (T: 64, L: 150, P: Second), (T: -20, L: 100, P: Second), (T: 24, L: 90, P: Main)], l => At(Cell(Petal(l.L, 40, 0.55), l.P, l.T < 0, 3) + Vein($"M0 -10V-{l.L * 0.8}", 2.4), 0, -40, l.T)) +
        Gem(0, 100, 40);

    /// <summary>
    /// Twenty rays at 18 degrees close the circle. Long (84) and short (54) ones alternate, which
    /// needs an even count, or two long ones would meet at the top. They start 100 out, under the
    /// disc of radius 112 that hides their roots. The dark disc is shifted by (24, -6): its left
    /// edge lies at -68 against -112, which leaves the crescent, while its right edge at 116 passes
    /// the bright disc's 112.
    /// </summary>
    public static Shape Eclipse() =>
        Repeat(20, i => At(At(Cell(Petal(i % 2 == 0 ? 84 : 54, 14), i % 2 == 0 ? Metal : Third, i > 10, 2), 0, -100), 0, 0, i * 18)) + Disc(0, 0, 112, Main, true, 3.4) +
        Disc(24, -6, 92, Dark, false, 3) + Stroke("M-84 -60A104 104 0 0 0 -84 60", "#FFF6C9", 8, 0.9) + Gem(30, -6, 60);

    /// <summary>
    /// The fifteen lashes run from -84 to -84 + 14 * 12 = 84 degrees and so stand over the upper
    /// half only. The streaks reach from 34 to 62 out, which fits them between the pupil's radius
    /// of 30 and the iris edge at 68; if either disc is resized, the streaks must follow.
    /// </summary>
    public static Shape Eye() =>
        Repeat(15, i => At(At(Cell("M-7 0L0 -64L7 0Z", Metal, i > 7, 2), 0, -92), 0, 0, -84 + i * 12)) +
        Cell("M-170 0C-90 -110 90 -110 170 0C90 104 -90 104 -170 0Z", Face, true, 3.6) + Glow(0, 0, 110, 110, "#9B6BFF") + Disc(0, 0, 68, Main, true, 3) +
        Repeat(20, i => At(Vein("M0 -34V-62", 3, 0.9), 0, 0, i * 18)) + Disc(0, 0, 30, Dark, true, 2.4) + Spot(-22, -26, 13, "#fff") + Gem(0, 0, 34) +
        Stroke("M-60 96C-60 130 -80 140 -80 164M0 104V170M60 96C60 130 80 140 80 164", "#7AE8FF", 6, 0.8);

    /// <summary>
    /// Even points are long (106) and wide (18 to each side), odd ones short (66) and narrow (11),
    /// so the long ones fall at 0, 90, 180 and 270 degrees and stay inside the face of radius 116.
    /// The brackets round each choice in the path are needed: in an interpolated string a bare
    /// colon would begin a format. The needle is separate, turned 30 degrees and laid over the
    /// points.
    /// </summary>
    public static Shape Compass() =>
        Disc(0, 0, 140, Metal, true, 3.6) + Disc(0, 0, 116, Face, true, 2.8) +
        Repeat(8, i => At(Cell($"M0 0L{(i % 2 == 0 ? 18 : 11)} -26L0 -{(i % 2 == 0 ? 106 : 66)}L-{(i % 2 == 0 ? 18 : 11)} -26Z", i % 2 == 0 ? Main : Second, i > 4, 2), 0, 0, i * 45)) +
        At(Cell("M0 0L14 -10L0 -96L-14 -10Z", Third, true, 2.4), 0, 0, 30) + Disc(0, 0, 18, Metal, true, 2.4) + Gem(0, 0, 24) + At(Hoop(20, 9), 0, -166);

    /// <summary>A judge's hammer before the setting sun.</summary>
    public static Shape Gavel() =>
        Glow(0, 0, 200, 200, "#FFD070") + Disc(0, 0, 164, Face, true, 3.4) + Each([(X: -196.0, Y: 30.0, W: 110.0), (X: 96, Y: 56, W: 90)], c => Cell($"M{c.X} {c.Y}h{c.W}a13 13 0 0 1 0 26h{-c.W}a13 13 0 0 1 0 -26Z", Third, true, 2.4)) +
        Raise(Cell("M-96 136C-96 108 96 108 96 136V158C96 186 -96 186 -96 158Z", Main, true, 3.4) + Cell("M-96 136C-96 108 96 108 96 136C96 162 -96 162 -96 136Z", Metal, true, 2.6)) +
        Raise(At(Cell("M40 -12H214C224 -12 224 12 214 12H40Z", Second, true, 3) + Cell("M176 -16H190V16H176Z", Metal, true, 2.2) +
            Flip(Cell("M0 -92H50C58 -30 58 30 50 92H0Z", Main, true, 3.4)) + Cell("M0 -92H50C58 -30 58 30 50 92H0Z", Main, false, 3.4) +
            Each([-1, 1], k => Half($"M0 {62 * k}H62V{100 * k}H0", Metal, 3)) + Stroke("M-36 -44V30", "#fff", 9, 0.5) + Gem(0, 0, 54), -36, 4, -26)) +
        Both(Stroke("M108 110L140 88M118 140H154", "#FFF6D8", 8));

    /// <summary>
    /// The steps join without gaps: step i goes from y 128 + 22 * i to 150 + 22 * i and is 14 wider
    /// on each side than the one above. They span 128 to 150, 150 to 172 and 172 to 194, with half
    /// widths 80, 94 and 108. The dark opening comes before the glow and the stars, or it would
    /// cover them.
    /// </summary>
    public static Shape Portal() =>
        Half("M0 -160C76 -160 104 -100 104 -30V130H0", Third, 3.4) + Half("M0 -136C60 -136 80 -90 80 -30V130H0", Dark, 2.4) + Glow(0, 40, 90, 150, "#FFE9A0") +
        Each([(X: 0.0, Y: -20.0, R: 46.0), (X: -36, Y: -84, R: 13), (X: 40, Y: 50, R: 16), (X: 34, Y: -92, R: 9)], s => At(Cell(Star(s.R, 0.26), Face, true, 1.6), s.X, s.Y)) +
        Mirror(lit => Cell("M80 -60C96 -110 126 -128 158 -124V160L80 130Z", Main, lit, 3) + Cell("M96 -50C106 -84 122 -100 142 -102V10H96ZM96 34L142 38V134L96 116Z", Second, lit, 2) + Disc(146, 24, 8, Metal, lit, 2)) +
        Repeat(3, i => Half($"M0 {128 + i * 22}H{80 + i * 14}V{150 + i * 22}H0", Face)) + Gem(0, -148, 44);

    /// <summary>
    /// The cards lie opposite each other through the origin, (-64, 24) against (64, -24), and so do
    /// the two filled tips, (84, -152) against (-84, 152); move one and its partner needs the same
    /// move with both signs changed. The second card passes its paint by place, so its size needs
    /// no name.
    /// </summary>
    public static Shape Twins() =>
        Card(Suit.Star, -64, 24, -12, size: 1.2) + Card(Suit.Star, 64, -24, 12, Second, 1.2) +
        Stroke("M-30 -110C-10 -150 40 -160 70 -140M30 120C10 150 -40 160 -70 140", "#FFF6C9", 8, 0.9) +
        Fill("M84 -152L70 -118L50 -144ZM-84 152L-70 118L-50 144Z", "#FFF6C9");

    /// <summary>The crescent as a bow with an arrow of light.</summary>
    public static Shape MoonBow() =>
        Glow(0, 0, 190, 190, "#C8D4FF") +
        At(Cell("M-20 -170C120 -150 170 -60 160 20C150 110 80 160 -20 170C60 130 100 70 100 0C100 -70 60 -130 -20 -170Z", Metal, false, 3.4) + Cell("M10 -146C110 -120 146 -50 140 16C132 90 80 134 20 150C80 110 112 60 112 0C112 -60 80 -110 10 -146Z", Main, false, 2.2) + Stroke("M-20 -170L-90 0L-20 170", "#FFFCF3", 4) +
        Cell("M-110 -7H150V7H-110Z", Face, true, 2.4) + Cell("M146 -24L206 0L146 24L158 0Z", Second) + Fletching() + Gem(60, -96, 34), -20, 0, -34);

    /// <summary>
    /// Made to fit the arrow in MoonBow, whose shaft is 14 high and starts at x -110. The sign of k
    /// puts one vane above the shaft and one below. Their inner corners, at 4 and 6 from the
    /// middle, lie within the shaft's half height of 7, so no gap shows along it.
    /// </summary>
    private static Shape Fletching() => Each([-1, 1], k => Cell($"M-112 {4 * k}L-146 {30 * k}L-110 {30 * k}L-74 {6 * k}Z", Third, k < 0, 2.2));

    /// <summary>A pedlar's cart with everything on it.</summary>
    public static Shape Cart() =>
        Cell("M-150 -20H120L100 70H-130Z", Main, true, 3.4) + Cell("M120 -8L180 -40L186 -28L116 12Z", Horn, false) +
        Each([-100, -50, 0, 50], x => Vein($"M{x} -20L{x + 6} 70", 3)) + Cell("M-130 -24C-130 -110 -70 -150 -10 -150C50 -150 100 -110 100 -24Z", Face, true, 3.2) +
        Each([(X: -70.0, W: 40.0), (X: 10, W: 40)], b => Cell($"M{b.X} -24C{b.X - 4} -90 {b.X + 6} -130 {b.X + 16} -148L{b.X + 44} -146C{b.X + 44} -110 {b.X + 46} -70 {b.X + 44} -24Z", Third, b.X < 0, 2.2)) +
        Each([-84, 64], x => Disc(x, 92, 48, Horn, x < 0, 3.4) + Disc(x, 92, 34, Second, x < 0, 2.4) + Repeat(6, i => At(Vein("M0 0V-32", 5, 1), x, 92, i * 60)) + Disc(x, 92, 10, Metal, true, 2)) +
        Gem(-14, 22, 50);

    /// <summary>A cloud that rains what one needs.</summary>
    public static Shape Rain() =>
        Glow(0, 40, 180, 160, "#C8FFE8") +
        Repeat(11, i => At(Cell("M0 -26C16 0 16 16 0 22C-16 16 -16 0 0 -26Z", i % 3 == 0 ? Third : Second, i < 6, 2.2), -120 + i * 24, 40 + i * 53 % 120)) +
        Cell("M-120 10C-180 10 -176 -70 -116 -70C-112 -130 -30 -150 -2 -104C40 -140 110 -110 106 -58C166 -60 170 10 114 10Z", Face, true, 3.6) +
        Cell("M0 10V-104C40 -140 110 -110 106 -58C166 -60 170 10 114 10Z", Face, false, 0) +
        Vein("M-90 -50C-84 -80 -50 -92 -26 -78M30 -76C50 -94 80 -84 84 -58", 4, 0.9) + Gem(0, -34, 56);

    /// <summary>Roots that have caught a card.</summary>
    public static Shape Roots() =>
        CardBack(0, -10, 10, 1.3) +
        Each([(D: "M-160 170C-120 80 -20 110 -30 30C-36 -30 60 -20 70 -90C76 -130 40 -150 30 -170", W: 30.0), (D: "M170 170C110 120 40 130 40 60C40 0 -70 20 -80 -60C-84 -100 -60 -130 -80 -160", W: 26), (D: "M-20 180C-10 130 90 110 90 50C92 10 120 -10 130 -50", W: 20)], r => Stroke(r.D, "#0D0720", r.W + 7) + Stroke(r.D, "#7A5230", r.W) + Stroke(r.D, "#B98A54", r.W * 0.35)) +
        Each([(X: 30.0, Y: -172.0, T: -10.0), (X: -80, Y: -160, T: -20), (X: 132, Y: -52, T: 30), (X: -34, Y: 30, T: -70)], l => At(Cell(Petal(56, 17), Main, l.X < 0, 2.2) + Vein("M0 -6V-42", 1.6), l.X, l.Y, l.T)) +
        Gem(0, 0, 50);

    /// <summary>Sparks that fall like rain.</summary>
    public static Shape Embers() =>
        Each([(X: -96.0, Y: -60.0, S: 0.55), (X: 124, Y: 20, S: 0.5), (X: 50, Y: -84, S: 0.62), (X: -124, Y: 70, S: 0.45), (X: 70, Y: 140, S: 0.55), (X: -24, Y: 86, S: 1.1)],
            e => At(Fireball(), e.X, e.Y, 24, e.S)) + Gem(-28, 96, 40);

    /// <summary>A spear that stands in a great fire.</summary>
    public static Shape FireSpear() =>
        Both(At(Fireball(), 96, 130, 30, 0.9)) + At(Fireball(), 0, 110, 0, 1.7) + Raise(Cell("M-7 -20H7V230H-7Z", Dark) +
        Half("M0 -170C16 -130 34 -96 30 -66L12 -30H0", Face, 3) + Half("M0 -34C24 -34 48 -44 62 -72C68 -30 44 -6 0 -2", Metal, 3) + Gem(0, -18, 40));

    /// <summary>
    /// One flame outline is drawn three times, smaller each time, and the shift 20 * (1 - Size)
    /// keeps the point y = 20 in place: at 0.52 it is 20 * 0.52 + 9.6 = 20. The layers thus shrink
    /// towards the lower middle of the flame: the foot at y 52 moves to 44.96 and 36.64, the tip at
    /// -160 to -120.4 and -73.6. The largest must come first, or it would hide the others.
    /// </summary>
    private static Shape Fireball() => Glow(0, -10, 110, 130, "#FFB03C") + Each([(Size: 1.0, Paint: Third), (Size: 0.78, Paint: Main), (Size: 0.52, Paint: Second)], f => At(
        Cell("M0 52C-44 52 -60 10 -48 -30L-38 -78L-22 -48C-20 -90 -6 -120 0 -160C10 -120 22 -96 24 -60L42 -92C44 -60 54 -30 54 0C54 30 34 52 0 52Z", f.Paint), 0, 20 * (1 - f.Size), 0, f.Size));

    /// <summary>A shadow that would run away, were its heel not sewn to the ground.</summary>
    public static Shape SewnShadow()
    {
        // Holds five lines: trunk, two arms and two legs. They are stroked 46 wide in a light
        // colour and then 34 wide in Ink, which leaves a rim of 6; the head's spots of 47 and 41
        // leave the same rim. The trunk is written out once more in the stroke of width 56, so a
        // change here has to be made there too.
        const string Limbs = "M-8 -40L6 34M-4 -30L-58 -20L-84 -62M0 -30L54 -6L92 -34M8 34L62 58L48 122M4 34L-44 78L-112 88";
        // Drawn as a dark stroke of 14 with a Vein of 8 over it; one shared text keeps the edge
        // under the thread. The two stitches are written out twice instead, and both copies must
        // stay equal.
        const string Thread = "M138 -14C196 20 176 150 110 150C40 150 20 118 -30 130C-80 142 -110 118 -156 136";
        // The light limbs and the light head both go down before the Ink, so the rim runs round
        // the joined figure and no light line cuts through the neck. Stitches and needle come
        // after the figure because they lie across it. The needle is drawn upright around its own
        // origin, then turned 32 degrees and moved to (54, 118).
        return Disc(0, 0, 168, Face, true, 3.6) + Glow(-40, -50, 150, 150, "#FFFFFF") +
            Stroke(Limbs, "#B98BFF", 46) + Spot(-14, -86, 47, "#B98BFF") + Stroke(Limbs, Ink, 34) + Stroke("M-8 -40L6 34", Ink, 56) + Spot(-14, -86, 41, Ink) +
            Each([-30, 4], x => Oval(x, -90, 9, 12, "#fff") + Spot(x + 3, -88, 4.6, Ink)) + Oval(-12, -64, 7, 8, "#B98BFF") +
            Stroke(Thread, "#1A0C36", 14) + Vein(Thread, 8, 1) + Stroke("M-104 66L-88 108M-72 62L-56 104", "#1A0C36", 14) + Vein("M-104 66L-88 108M-72 62L-56 104", 8, 1) +
            Raise(At(Cell("M-13 -176C-13 -200 13 -200 13 -176L4 60L0 84L-4 60Z", Second, true, 3) + Fill("M-5 -170C-5 -182 5 -182 5 -170V-136C5 -126 -5 -126 -5 -136Z", Ink), 54, 118, 32)) + Gem(2, -4, 44);
    }

    /// <summary>A firework in full bloom.</summary>
    public static Shape Firework() =>
        Glow(0, -10, 200, 200, "#FFE08A") +
        Each([(N: 20, R: 178.0, P: Main), (N: 16, R: 130, P: Second), (N: 12, R: 84, P: Third)], r => Repeat(r.N, i => At(At(Cell(Petal(r.R * 0.42, 8, 0.8), r.P, i > r.N / 2, 2) + Spot(0, -r.R * 0.42, 6, "#FFF6C9"), 0, -r.R * 0.52), 0, -10, i * 360.0 / r.N))) +
        Disc(0, -10, 26, Metal) + Gem(0, -10, 36) + Stroke("M0 176C10 150 -8 130 0 100", "#FFF0B0", 7, 0.8);
}
