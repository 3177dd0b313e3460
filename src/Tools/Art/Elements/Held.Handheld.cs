/*
 * Draws things to be held, as Shape values made by adding pieces from back to front, with negative
 * y upwards. Items have their own origin, and where a Grip attribute is present its first two
 * numbers are a point in those coordinates, on the part a hand would take. Moving a handle
 * therefore means moving its Grip too. Rows and rings of parts come from Each, Repeat and Pen.Fan,
 * whose lambdas work out colour and shading from the position; parts on the left get the lit
 * shading. Cards picks its suits this way: t * 4 runs from 0 to 4, giving suits 1, 2, 3, 4, 1.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;

namespace Quorvel.Tools.Art.Elements;

internal static partial class Held
{
    /// <summary>A gloved hand around a grip.</summary>
    internal static Shape Hand(double x, double y, double turn = 0) => At(
        Cell("M-26 -14C-24 -32 20 -34 26 -16C30 2 22 16 2 18C-18 18 -28 4 -26 -14Z", Second, true, 2.4) +
        Vein("M-10 -26L-12 14M4 -28L4 16M16 -24L18 10", 2, 0.8), x, y, turn);

    /// <summary>
    /// The guard covers the foot of the blade. The crossed wraps are 12 high and start at 18, 36,
    /// 54 and 72, so the last ends at 84, level with the hilt.
    /// </summary>
    [Grip(6, 50)]
    public static Shape Katana() =>
        Cell("M-4 -2C-12 -90 -4 -200 26 -290C34 -190 26 -90 12 -2Z", Face, false, 2.4) + Stroke("M8 -10C4 -100 12 -190 25 -268", "#fff", 2.4, 0.9) +
        Cell("M-26 -4C-10 -12 18 -12 34 -4C26 10 -18 10 -26 -4Z", Metal, true, 2.2) + Cell("M-7 6H14L16 84H-8Z", Third, true, 2.2) +
        Each([18, 36, 54, 72], y => Vein($"M-6 {y}L14 {y + 12}M14 {y}L-6 {y + 12}", 2, 0.9));

    /// <summary>
    /// The star at y -156 hides where both blades meet the shaft, as their inner edges run from
    /// -186 to -128.
    /// </summary>
    [Grip(0, 70)]
    public static Shape Axe() =>
        Shaft(-190, 190, Dark) +
        Mirror(lit => Cell("M6 -186C40 -200 74 -220 86 -244C110 -190 108 -130 78 -88C66 -112 36 -124 6 -128Z", Face, lit, 2.8) + Vein("M30 -184C56 -196 72 -206 82 -220M30 -136C52 -128 66 -116 74 -104")) +
        At(Cell(Star(18, 0.5), Metal, true, 2), 0, -156) + At(Cell(Petal(44, 11), Metal, true, 2), 0, -188);

    /// <summary>
    /// The two metal ends reuse the corner points of the head, so resizing the head means changing
    /// all three outlines.
    /// </summary>
    [Grip(0, 60)]
    public static Shape Hammer() =>
        Shaft(-180, 190, Third, 7) + Cell("M-74 -238H74L84 -226V-162L74 -150H-74L-84 -162V-226Z", Main, true, 3) +
        Cell("M-74 -238H-46V-150H-74L-84 -162V-226Z", Metal, true, 2.4) + Cell("M74 -238H46V-150H74L84 -162V-226Z", Metal, false, 2.4) + Gem(0, -194, 46);

    /// <summary>
    /// The middle prong is added after the outer pair to cover their inner ends and the top of the
    /// shaft.
    /// </summary>
    public static Shape Trident() =>
        Shaft(-170, 200, Metal, 4) + Mirror(lit => Cell("M2 -160C44 -160 54 -190 52 -262L66 -226C70 -170 54 -138 4 -138Z", Face, lit, 2.4)) +
        Half("M0 -290L15 -246L8 -150L0 -146", Face, 2.4) + Gem(0, -146, 26);

    /// <summary>
    /// Spikes start 34 from the centre, under the disc of radius 42, and reach 70, so 28 shows.
    /// Spikes 5 to 7 stand at 225, 270 and 315 degrees, the left side, hence i &gt; 4 for lit.
    /// </summary>
    [Grip(0, 60)]
    public static Shape Mace() =>
        Shaft(-150, 150, Dark) + Repeat(8, i => At(Cell("M-9 -34L0 -70L9 -34Z", Metal, i > 4, 2), 0, -190, i * 45)) + Disc(0, -190, 42, Main, true, 3) + Gem(0, -190, 36);

    /// <summary>
    /// Grip is the middle of the wrapping, which spans x 6 to 28 and y -26 to 26. The arrow comes
    /// after string and bow so that it passes in front.
    /// </summary>
    [Grip(17, 0)]
    public static Shape Bow() =>
        Stroke("M-40 -190L-40 190", "#FFF6DC", 2.4) +
        Cell("M-46 -196C20 -160 40 -80 26 0C40 80 20 160 -46 196C0 150 18 80 8 0C18 -80 0 -150 -46 -196Z", Main, false, 2.8) + Cell("M6 -26H28V26H6Z", Third, true, 2.2) +
        Each([-120, -90, 90, 120], y => Vein($"M10 {y}L28 {y * 0.97}", 3, 1)) + Cell("M-110 -3H70V3H-110Z", Bone, true, 1.8) +
        Cell("M66 -14L104 0L66 14Z", Face, true, 2);

    /// <summary>
    /// The upper block in Second follows the same top curve as the Main field beneath it; keep the
    /// two equal.
    /// </summary>
    public static Shape Shield() =>
        Half("M0 -92C24 -76 52 -70 78 -70C80 0 56 60 0 92", Metal, 3) + Half("M0 -74C20 -62 42 -56 62 -56C62 -2 44 44 0 72", Main, 2.4) +
        Half("M0 -74C20 -62 42 -56 62 -56L60 -10L0 -10", Second, 2) + Gem(0, 0, 60);

    /// <summary>
    /// The petals, 66 long, stay inside the field of radius 74, and the central disc covers the
    /// point where they meet.
    /// </summary>
    public static Shape RoundShield() =>
        Disc(0, 0, 88, Metal, true, 3) + Disc(0, 0, 74, Main, true, 2.4) + Repeat(8, i => At(Cell(Petal(66, 17), i % 2 == 0 ? Second : Third, i > 4, 2), 0, 0, i * 45)) +
        Disc(0, 0, 24, Metal) + Gem(0, 0, 30);

    /// <summary>
    /// Pen must be named here because this method hides the imported Fan inside the class. Nine
    /// blades make t step by 1/8, so t * 8 % 2 &lt; 1 holds for even blades and the colours
    /// alternate, starting and ending with Main.
    /// </summary>
    [Grip(0, 40)]
    public static Shape Fan() =>
        Pen.Fan(9, -72, 72, t => Cell("M0 0L14 -120C6 -128 -6 -128 -14 -120Z", t * 8 % 2 < 1 ? Main : Face, t < 0.5, 2), 0, 30) + Disc(0, 26, 9, Metal, true, 2) +
        Gem(0, -56, 34);

    /// <summary>
    /// The stars form a shallow arch, because y grows with the distance from the middle: x = -10
    /// gives -75, while x = -50 gives -63.
    /// </summary>
    [Grip(0, 52)]
    public static Shape Book() =>
        Mirror(lit => Cell("M0 -44C30 -62 66 -60 92 -48V46C66 36 30 36 0 52Z", Main, lit, 2.8) + Cell("M0 -38C28 -54 58 -52 82 -42V36C58 28 28 30 0 44Z", Face, lit, 2)) +
        Both(Stroke("M14 -26C34 -34 52 -34 70 -30M14 -8C34 -16 52 -16 70 -12M14 10C34 2 52 2 70 6", "#7A638F")) + Glow(0, -60, 90, 40, "#FFE08A") +
        Each([-50, -10, 34], x => At(Cell(Star(13, 0.34), Metal, true, 1.4), x, -78 + Math.Abs(x) * 0.3));

    /// <summary>
    /// Held by the hook at the top, so the body hangs below the grip. The side bars come last to
    /// pass in front of the flame.
    /// </summary>
    [Grip(0, -92)]
    public static Shape Lamp() =>
        Vein("M0 -96C-26 -96 -26 -60 0 -60", 6, 1) + Cell("M-34 -56H34L24 -74H-24Z", Metal, true, 2.4) + Cell("M-30 -56H30L36 30H-36Z", Dark, true, 2.8) +
        Glow(0, -12, 90, 90, "#FFC04A") + Fill("M0 -46C22 -20 18 12 0 20C-18 12 -22 -20 0 -46Z", "#FFE08A") + Fill("M0 -20C10 -6 8 10 0 14C-8 10 -10 -6 0 -20Z", "#fff") +
        Cell("M-42 30H42V44H-42Z", Metal, true, 2.4) + Vein("M-32 -56L-37 30M32 -56L37 30", 4, 1);

    /// <summary>
    /// Panels turn by 19.5 degrees but are about 24 wide, so neighbours overlap and leave no gaps.
    /// The tip sits at -262, which is the pivot at -140 less the panel length of 122.
    /// </summary>
    [Grip(0, 60)]
    public static Shape Parasol() =>
        Shaft(-150, 190, Dark, 4) + Pen.Fan(9, -78, 78, t => Cell("M0 0L-26 -122C-10 -134 10 -134 26 -122Z", t * 8 % 2 < 1 ? Main : Second, t < 0.5, 2.2), 0, -140) +
        At(Cell(Petal(34, 10), Metal, true, 2), 0, -262);

    /// <summary>
    /// Drawn lying along x, unlike the upright tools, which is why its Grip carries a turn of 90.
    /// </summary>
    [Grip(20, 2, 90)]
    public static Shape Flute() =>
        Cell("M-120 -9H110C118 -9 118 9 110 9H-120Z", Third) + Each([-70, -44, -18, 8, 34, 60], x => Spot(x, 0, 5, "#12082A")) +
        Each([-104, 90], x => Cell($"M{x - 7} -12H{x + 7}V12H{x - 7}Z", Metal, true, 1.8));

    /// <summary>
    /// Strings shorten to the right to follow the frame: at x = -24 the foot is at y 93.6, at x =
    /// 44 it is at -1.6. Math.Max keeps the tops level at -98 until x passes 10.
    /// </summary>
    [Grip(-44, 60, 90)]
    public static Shape Harp() =>
        Cell("M-50 100C-60 0 -60 -90 -40 -130C10 -110 50 -140 76 -110C70 -60 20 30 -16 104Z", Metal, true, 3) +
        Fill("M-34 78C-40 0 -38 -70 -26 -100C14 -86 40 -104 54 -92C44 -50 8 20 -20 78Z", "#1B0A3C", 0.9) +
        Each([-24, -10, 4, 18, 32, 44], x => Stroke($"M{x} {-98 + Math.Max(0, x - 10) * 0.1}L{x * 0.3 - 20} {60 - x * 1.4}", "#FFF6C9", 2.2)) + Gem(70, -116, 28);

    /// <summary>
    /// The opening shares the corners (±44, -70) with the bowl and must be added after it.
    /// </summary>
    [Grip(0, 24)]
    public static Shape Cup() =>
        Cell("M-44 -70H44C44 -18 24 -2 8 4V38L34 52V62H-34V52L-8 38V4C-24 -2 -44 -18 -44 -70Z", Metal, true, 2.8) +
        Cell("M-44 -70C-30 -82 30 -82 44 -70C30 -58 -30 -58 -44 -70Z", Third, true, 2.2) + Gem(0, -34, 30) + Glow(0, -90, 60, 40, "#FF9AD0");

    /// <summary>
    /// The glow goes behind the ball, and the stand goes in front to hide its lower edge.
    /// </summary>
    public static Shape Orb() =>
        Glow(0, 0, 110, 110, "#9BE9FF") + Disc(0, 0, 46, Second, true, 2.8) + Spot(-14, -16, 10, "#fff", 0.9) + Stroke("M-30 18C-10 34 16 32 32 14", "#fff", 4, 0.6) +
        Gem(4, 4, 40) + Cell("M-34 34C-16 50 16 50 34 34L28 62H-28Z", Metal, true, 2.4);

    /// <summary>
    /// The pommel's top, at y 48, overlaps the handle's end at 50.
    /// </summary>
    [Grip(0, 34)]
    public static Shape Dagger() =>
        TwoSided("M0 -130L14 -104L10 -8L0 0", Face) + Cell("M-34 -6C-14 4 14 4 34 -6C28 12 -28 12 -34 -6Z", Metal, true, 2.2) + Cell("M-6 6H6V50H-6Z", Third, true, 2) +
        Disc(0, 58, 10, Metal, true, 2);

    /// <summary>
    /// The turn of -24 follows the slanting butt, whose front edge moves 24 right over 54 down,
    /// about 24 degrees from upright.
    /// </summary>
    [Grip(60, 34, -24)]
    public static Shape Pistol() =>
        Cell("M-110 -30H30C50 -30 60 -14 54 0L84 58C76 70 50 72 42 60L18 6H-110Z", Dark, true, 2.8) + Cell("M-116 -36H-64V12H-116Z", Metal, true, 2.4) +
        Vein("M-56 -18H26M20 10C30 30 0 34 -4 8", 4, 1) + Disc(40, -22, 9, Metal, true, 2);

    [Grip(0, 50)]
    public static Shape Wand() =>
        Cell("M-4 -90H4L6 90H-6Z", Dark, true, 2) + Glow(0, -104, 80, 80, "#FFE08A") + At(Cell(Star(40, 0.46, 5), Metal), 0, -106) +
        Fill("M0 -126L5 -112L18 -112L8 -104L12 -92L0 -100Z", "#fff", 0.8);

    /// <summary>
    /// The collar comes last to hide both the foot of the flames and the top of the handle.
    /// </summary>
    [Grip(0, 50)]
    public static Shape Torch() =>
        Cell("M-9 -60H9L6 90H-6Z", Third, true, 2.2) + Glow(0, -106, 90, 90, "#FFB03C") +
        Fill("M0 -186C36 -140 44 -104 26 -78C16 -62 -16 -62 -26 -78C-42 -102 -26 -122 -18 -146C-10 -134 -6 -150 0 -186Z", "#F0562B") +
        Fill("M2 -146C22 -116 24 -96 14 -80C6 -70 -8 -70 -14 -80C-22 -96 -10 -108 2 -146Z", "#FFE08A") + Cell("M-20 -74H20L14 -52H-14Z", Metal, true, 2.2);

    /// <summary>
    /// The bit begins at x = 7, the right edge of the shank, so widening the shank means moving it
    /// too.
    /// </summary>
    [Grip(0, 30)]
    public static Shape Key() =>
        Cell("M-7 -120H7V90H-7Z", Metal, true, 2.4) + Cell("M7 40H40V56H24V64H40V80H7Z", Metal, false, 2.4) + At(Hoop(36, 12), 0, -150) + Gem(0, -150, 30);

    /// <summary>
    /// The arms cover the lower end of the shaft, which stops at 90 within their span of 76 to 122.
    /// </summary>
    public static Shape Anchor() =>
        Shaft(-130, 90, Metal, 9) + Half("M0 76C40 76 76 50 84 4L110 34C98 92 54 122 0 122", Metal, 2.8) + Cell("M-50 -100H50V-84H-50Z", Metal, true, 2.4) +
        At(Hoop(22, 9), 0, -154);

    public static Shape Flag() =>
        Shaft(-290, 200, Dark, 4) + Cell("M6 -280C50 -300 90 -250 150 -274L138 -216L150 -164C90 -142 50 -186 6 -170Z", Main, false, 2.8) +
        Vein("M12 -262C54 -280 90 -236 136 -254M12 -186C54 -200 90 -160 138 -178", 3, 0.9) + Gem(72, -220, 54) + At(Cell(Petal(36, 11), Metal, true, 2), 0, -286);

    /// <summary>
    /// Petals are moved out by 56 before the fan turns them, so the disc of radius 60 hides their
    /// roots. Stopping at ±120 degrees leaves the bottom free for the handle.
    /// </summary>
    [Grip(0, 74)]
    public static Shape Looking() =>
        Pen.Fan(7, -120, 120, t => At(Cell(Petal(30, 10), Metal, t < 0.5, 1.8), 0, -56), 0, -40) + Disc(0, -40, 60, Metal, true, 2.8) +
        Disc(0, -40, 48, Second, true, 2.2) + Stroke("M-30 -54L6 -80M-30 -28L26 -70", "#fff", 6, 0.7) + Cell("M-8 22H8L12 110H-12Z", Third, true, 2.4);

    /// <summary>
    /// The stem is one path stroked twice, 11 wide and then 6, which leaves a dark edge of 2.5 on
    /// both sides. The inner ring is offset by 20 degrees so that its petals do not line up with
    /// the outer ones.
    /// </summary>
    [Grip(0, 120)]
    public static Shape Rose() =>
        Stroke("M0 0C-6 60 8 120 0 180", "#07402F", 11) + Stroke("M0 0C-6 60 8 120 0 180", "#27B35F", 6) + At(Cell(Petal(60, 18), Third, true, 2), 0, 90, 60) +
        At(Cell(Petal(54, 17), Third, true, 2), 2, 120, -60) + Repeat(6, i => At(Cell(Petal(52, 27), Main, i > 3, 2.2), 0, 0, i * 60)) +
        Repeat(5, i => At(Cell(Petal(34, 20), Second, i > 2, 2), 0, 0, i * 72 + 20)) + Vein("M-8 0C-8 -12 10 -12 8 0C6 8 -4 6 -2 0", 3, 1);

    /// <summary>
    /// Chains and pan are both derived from x: for -102 the chains end at -138 and -66, inside a
    /// pan from -146 to -58.
    /// </summary>
    [Grip(0, 70)]
    public static Shape Scales() =>
        Shaft(-150, 130, Metal) + Cell("M-110 -140C-60 -154 60 -154 110 -140L108 -130C60 -142 -60 -142 -108 -130Z", Metal, true, 2.4) +
        Each([-102, 102], x => Vein($"M{x} -134L{x - 36} -60M{x} -134L{x + 36} -60", 3, 1) + Cell($"M{x - 44} -60H{x + 44}C{x + 30} -28 {x - 30} -28 {x - 44} -60Z", Main, x < 0)) +
        Gem(0, -166, 36);

    /// <summary>
    /// Held from the top of its handle, with the clapper showing below the rim.
    /// </summary>
    [Grip(0, -84)]
    public static Shape Bell() =>
        Vein("M0 -84V-60", 7, 1) + Half("M0 -66C30 -64 40 -40 44 4L58 30L0 34", Metal, 2.8) + Vein("M-46 8Q0 20 46 8", 3, 1) + Disc(0, 38, 12, Third, true, 2.2) +
        Gem(0, -22, 28);

    /// <summary>A hand of cards.</summary>
    [Grip(0, 30)]
    public static Shape Cards() =>
        Pen.Fan(5, -50, 50, t => Cell("M-30 -122H30C34 -122 36 -120 36 -116V-34C36 -30 34 -28 30 -28H-30C-34 -28 -36 -30 -36 -34V-116C-36 -120 -34 -122 -30 -122Z", Face, true, 2.2) +
        GemOf((Suit)(1 + (int)(t * 4) % 4), 0, -84, 38), 0, 40);

    [Grip(0, 40)]
    public static Shape Drumstick() => Cell("M-5 -110H5V90H-5Z", Third, true, 2.2) + Disc(0, -118, 18, Face) + Cell("M-8 60H8V76H-8Z", Metal, true, 1.8);

    /// <summary>
    /// Straws are drawn pointing up, so the fan spreads them around 180 degrees, from 152 to 208,
    /// to hang down. Turns beyond 180 lean left, hence t &gt; 0.5 for lit.
    /// </summary>
    public static Shape Broom() =>
        Shaft(-200, 120, Third) + Pen.Fan(7, 152, 208, t => Cell("M-10 0L-14 -96L14 -96L10 0Z", t * 6 % 2 < 1 ? Second : Horn, t > 0.5, 2), 0, 110) +
        Cell("M-22 104H22V122H-22Z", Metal, true, 2);

    /// <summary>
    /// The bowl hides the shaft's top at -150, and its opening shares the corners (±54, -190).
    /// </summary>
    [Grip(0, 60)]
    public static Shape Ladle() =>
        Shaft(-150, 140, Horn) + Cell("M-54 -190H54C54 -144 30 -126 0 -126C-30 -126 -54 -144 -54 -190Z", Metal, true, 2.8) +
        Cell("M-54 -190C-40 -206 40 -206 54 -190C40 -176 -40 -176 -54 -190Z", Third, true, 2.4) +
        Stroke("M-20 -214C-30 -234 -8 -240 -18 -260M16 -214C6 -234 28 -240 18 -260", "#fff", 5, 0.7);

    /// <summary>A string that hangs down to the ground, as from a balloon.</summary>
    public static Shape Thread()
    {
        // Shared by both strokes so that the dark edge and the string on top of it follow exactly
        // the same curve.
        const string Way = "M0 96C26 122 -24 140 2 164C18 180 -8 184 0 198";
        return Stroke(Way, "#1A0C36", 11) + Vein(Way, 6, 1);
    }

    /// <summary>A winding key, for backs that need one.</summary>
    public static Shape Winder() =>
        Cell("M-10 0H10V-70H-10Z", Metal) +
        Mirror(lit => Cell("M2 -70C50 -60 90 -90 74 -124C56 -148 16 -130 2 -96Z", Metal, lit, 3) + Cell("M20 -86C44 -82 64 -96 56 -112C44 -122 26 -112 20 -86Z", Dark, lit, 2));
}
