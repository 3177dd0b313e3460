/*
 * Draws clothed bodies from the neck, near y 60, down to a hem at y 430, with x 0 as the middle
 * line. A garment is a sum of pieces in paint order: the large body outline comes first, then
 * panels, trimmings and the gem, so moving a term changes what covers what. Half takes outlines
 * that start and end on the middle line, while Mirror hands its callback a flag for the side, used
 * for shading. Fighter and Brute share FoldedArms, and its arms, like those of Engine, pass
 * through Resting, which drops them in the Joyful mood.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;

namespace Quorvel.Tools.Art.Elements;

internal static partial class Busts
{
    /// <summary>
    /// Half of a sloping body, given from the neck at (0, 60) over the shoulder at (120, 120) to
    /// the hem at (178, 430) and back to the middle line. It begins and ends at x 0 and is left
    /// open, as Half is given its other outlines too, so the middle line gets no edge of its own in
    /// the path. Coat, Leather, Leaves and Tabard all lay it down as their first piece. Their
    /// panels, buttons, straps and leaves have coordinates of their own, so a change here moves the
    /// silhouette under them but not the trimmings.
    /// </summary>
    private const string Sloping = "M0 60C30 66 90 84 120 120C156 168 170 260 178 430L0 430";

    /// <summary>A kimono: crossed collars, wide sleeves, a sash with a knot.</summary>
    public static Shape Kimono() =>
        Mirror(lit => Cell("M40 74C100 84 150 120 176 190C190 250 194 340 196 430H96C90 320 70 180 40 74Z", Main, lit, 3) +
            At(Blossom(Face), 142, 224, 10, 0.62) + At(Blossom(Third), 158, 322, 40, 0.5) + Vein("M112 190C132 260 136 340 136 430", 2, 0.5)) +
        Half("M0 60L34 66C74 96 92 150 96 220L100 430L0 430", Main, 3) +
        Cell("M-36 62L-14 60C0 92 40 150 84 216L68 240C20 180 -24 110 -36 62Z", Face, true, 2.2) +
        Cell("M36 62L14 60C0 92 -40 150 -84 216L-68 240C-20 180 24 110 36 62Z", Face, false, 2.2) +
        Cell("M30 62L12 60C0 90 -34 134 -66 180L-56 190C-18 150 20 104 30 62Z", Third, false, 1.8) +
        Half("M0 226C34 222 70 218 98 210L102 300C70 310 34 314 0 314", Second) + Half("M0 258C34 256 70 252 100 244L101 262C70 270 34 274 0 276", Third, 2) +
        Gem(0, 266, 34);

    /// <summary>An officer's coat with epaulettes and two rows of buttons.</summary>
    public static Shape Coat() =>
        Half(Sloping, Main, 3) + Half("M0 70C30 76 56 96 64 130C70 200 60 300 62 430L0 430", Second) +
        Mirror(lit => Repeat(5, i => Vein($"M0 {150 + i * 46}H52", 4, 0.9) + Disc(50, 150 + i * 46, 8, Metal, lit, 1.8)) +
            Cell("M76 98C100 92 132 104 146 128C128 134 100 130 74 118Z", Metal, lit, 2.4) + Repeat(8, i => Vein($"M{80 + i * 9} {122 + i * 1.5}v24", 4, 0.9))) +
        Half("M0 62L30 56C40 74 44 92 40 112C24 104 10 104 0 120", Third) + Vein("M-118 190C-60 240 -30 220 -10 150", 4, 1) + Gem(0, 106, 36);

    /// <summary>A wide fur collar and crossed straps.</summary>
    public static Shape Furs() =>
        Half("M0 60C60 66 130 100 152 170C166 230 168 330 168 430L0 430", Bone, 3) + Half("M0 130C30 128 62 140 84 170C92 240 84 330 82 430L0 430", Main, 2.8) +
        Both(Vein("M116 190C122 250 122 340 120 430", 3, 0.7)) +
        Cell("M-92 150L-66 136L66 330L40 348Z", Third, true, 2.4) + Cell("M92 150L66 136L-66 330L-40 348Z", Third, false, 2.4) + Disc(0, 242, 24, Metal, true, 2.8) +
        Gem(0, 242, 30) +
        Mirror(lit => Repeat(8, i => At(Cell($"M-17 0L-8 -{70 - i % 2 * 12}L4 -{52 + i % 3 * 10}L17 0Z", i % 2 == 0 ? Second : Face, lit, 2.2), 8 + i * 18, 76 +
        i * i * 1.7, 180 - i * 10)));

    /// <summary>A ball gown: bare shoulders, ruffles, a bodice with laces.</summary>
    public static Shape Gown() =>
        Half("M0 56L18 60C24 84 60 94 104 110C132 124 140 160 136 190L0 240", Skin, 2.8) +
        Half("M0 154C24 128 54 136 74 156C78 200 62 226 58 250C100 280 170 330 196 430L0 430", Main, 3) +
        Mirror(lit => Repeat(6, i => At(Cell(Petal(54, 22, 0.75), i % 2 == 0 ? Second : Third, lit, 2.2), 132 - i * 22, 138 + 10 * Math.Sin(i * 0.7), 196 - i * 4)) +
            Repeat(5, i => At(Cell(Petal(70, 24, 0.7), Second, lit, 2.2), 24 + i * 34, 316 + i * 16, 172 - i * 6)) +
            Repeat(6, i => At(Cell(Petal(70, 24, 0.7), Third, lit, 2.2), 10 + i * 34, 372 + i * 12, 176 - i * 6))) +
        Half("M0 150L22 160L16 250L0 262", Second, 2.2) + Each([172, 192, 212, 232], y => Vein($"M-14 {y}L14 {y + 14}M14 {y}L-14 {y + 14}", 2.2, 1)) +
        Vein("M-44 92C-20 116 20 116 44 92", 4, 1) + Gem(0, 112, 34);

    /// <summary>A hunter's leather with a strap across the chest.</summary>
    public static Shape Leather() =>
        Half(Sloping, Second, 3) + Half("M0 96C34 94 66 110 80 140C84 220 70 320 72 430L0 430", Main, 2.8) +
        Mirror(lit => Repeat(3, i => Cell($"M{66 - i * 2} {112 + i * 30}C{100 + i * 6} {112 + i * 30} {134 + i * 6} {136 + i * 34} {150 + i * 5} {170 + i * 36}C{124 + i * 6} {162 + i * 34} 96 {150 + i * 32} 70 {146 + i * 30}Z", Main, lit, 2.4))) +
        Cell("M-98 128L-74 112L62 300L40 318Z", Dark, true, 2.4) + Repeat(4, i => Disc(-66 + i * 30, 142 + i * 41, 6, Metal, true, 1.6)) +
        Half("M0 68C34 62 66 72 84 96C60 112 30 114 0 146", Third, 2.8) + Gem(0, 106, 34) + Both(Vein("M18 174L34 190M18 204L34 220M18 234L34 250", 2.6, 0.9));

    /// <summary>A dragon's breast: belly plates between walls of scales.</summary>
    public static Shape Scales() =>
        Half("M0 50C60 52 126 92 150 170C166 240 172 330 176 430L0 430", Main, 3) +
        Mirror(lit => Each(from row in Enumerable.Range(0, 9) from i in Enumerable.Range(0, 6) select (Row: row, X: 44 + i * 26 + row % 2 * 13), p =>
            p.X < 74 +
            p.Row * 14 && p.X < 158 ? At(Cell("M-14 0C-14 16 -6 26 0 32C6 26 14 16 14 0Z", p.Row % 2 == 0 ? Main : Third, lit, 1.6), p.X, 88 + p.Row * 34) : Nothing)) +
        Repeat(9, i => Half($"M0 {76 + i * 36}C20 {70 + i * 36} {40 + i} {74 + i * 36} {50 + i * 2} {90 + i * 36}L{48 + i * 2} {122 + i * 36}C30 {110 + i * 36} 14 {108 + i * 36} 0 {112 + i * 36}", Second, 2.2)) +
        Half("M0 62L26 62C40 78 34 100 0 116", Metal, 2.2) + Gem(0, 86, 34);

    /// <summary>A beetle's shell with wing cases.</summary>
    public static Shape Shell() =>
        Half("M0 56C70 58 140 100 156 190C164 260 160 350 150 430L0 430", Dark, 3) +
        Mirror(lit => Cell("M8 92C60 74 132 112 146 200C154 280 130 370 84 430C50 330 20 220 8 92Z", Main, lit, 3) +
        Cell("M24 108C64 100 108 130 120 200C124 260 110 320 86 366C62 290 38 200 24 108Z", Second, lit, 2) + Vein("M40 112C70 200 86 280 90 340", 2.4, 0.7)) +
        Half("M0 62C44 60 84 74 104 100C74 116 30 112 0 140", Third) +
        Repeat(4, i => Half($"M0 {230 + i * 50}C18 {226 + i * 50} 32 {236 + i * 50} 40 {252 + i * 50}L0 {262 + i * 50}", Bone, 2)) + Gem(0, 100, 36);

    /// <summary>The chest of a machine around a burning core.</summary>
    public static Shape Engine() =>
        Resting(Mirror(lit => Cell("M70 86L152 78L184 130L170 196L100 170Z", Second, lit, 3) + Cell("M84 98L146 92L166 130L156 168L104 150Z", Main, lit, 2) +
            Cell("M112 186L168 210L176 300L120 320Z", Dark, lit) + Cell("M104 316L184 306L190 430H108Z", Main, lit, 2.8))) +
        Half("M0 66L44 66L84 104L100 190L74 260L70 430L0 430", Main, 3) + Half("M0 86L34 84L60 116L0 140", Second, 2.2) + Half("M0 250L60 236L66 330L0 346", Face, 2.4) +
        Both(Vein("M12 272L54 264M12 292L56 284M12 312L58 304", 4, 0.9)) +
        Disc(0, 186, 42, Metal, true, 3) + Spot(0, 186, 33, "#12082A") + Glow(0, 186, 70, 70, "#7CFFE9") + Spot(0, 186, 20, "#D6FFF6") + Gem(0, 186, 30);

    /// <summary>Bandages and a broad beaded collar.</summary>
    public static Shape Wraps() =>
        Half("M0 56C60 66 120 96 146 160C160 230 160 330 158 430L0 430", Bone, 3) +
        Both(Repeat(8, i => Vein($"M0 {150 + i * 34}C40 {138 + i * 34} 100 {146 + i * 34} 152 {176 + i * 34}", 2.4, 0.9)) + Vein("M30 140C60 240 130 280 158 300", 2.2, 0.7)) +
        Each([(1.0, Main), (0.78, Third), (0.56, Second)], p => Half($"M0 70L{30 * p.Item1} 62C{80 * p.Item1} {70 * p.Item1 + 16} {118 * p.Item1} {96 * p.Item1 + 10} {120 * p.Item1} {130 * p.Item1 + 10}C{90 * p.Item1} {170 * p.Item1 + 10} {40 * p.Item1} {184 * p.Item1 + 10} 0 {186 * p.Item1 + 10}", p.Item2, 2.4)) +
        Gem(0, 96, 34);

    /// <summary>A mantle of leaves.</summary>
    public static Shape Leaves() =>
        Half(Sloping, Third, 3) + Mirror(lit => Each(from row in Enumerable.Range(0, 6) from i in Enumerable.Range(0, 6) select (Row: 5 - row, I: 5 - i), p =>
        {
            var t = p.I / 5.0;
            return At(Cell("M0 0C26 -16 30 -46 0 -78C-30 -46 -26 -16 0 0Z", (p.Row + p.I) % 3 == 0 ? Second : Main, lit, 2.1) +
            Vein("M0 -4V-62M0 -24L12 -36M0 -24L-12 -36M0 -42L9 -52", 1.3),
                10 + (96 + p.Row * 10) * t, 84 + p.Row * 56 + 40 * t * t, 178 - 40 * t);
        })) + Half("M0 62L24 64C36 80 28 104 0 118", Metal, 2.2) + Gem(0, 88, 34);

    /// <summary>A sleeveless jacket, folded arms, prayer beads.</summary>
    public static Shape Fighter() => FoldedArms(Skin, Main);

    /// <summary>The same for those whose skin has the main colour.</summary>
    public static Shape Brute() => FoldedArms(Main, Third);

    /// <summary>
    /// The two paints are all that differ between Fighter and Brute. The trousers and bare chest
    /// come first, then the open jacket, the sash with its gem and the beads, and the arms last, so
    /// that they cross over everything. The thirteen beads hang on a curve around i = 6: that bead
    /// lies lowest at (0, 142) and is metal, while the end beads sit near (-53, 77) and (53, 77).
    /// Both arms are one mirrored drawing, and the side that is not lit is lowered by 12 so that
    /// the forearms do not cover each other exactly.
    /// </summary>
    private static Shape FoldedArms(Paint skin, Paint cloth) =>
        Half("M0 290H92C108 340 116 390 118 430L0 430", cloth, 2.8) + Half("M0 56L24 60C40 82 76 86 98 100C104 170 98 240 90 300L0 304", skin) +
        Mirror(lit => Cell("M30 68C52 84 84 86 104 100C102 170 98 240 92 300H8C34 230 44 140 30 68Z", cloth, lit) + Cell("M30 68L48 79C60 150 48 236 26 300H8C34 230 44 140 30 68Z", Second, lit, 2)) +
        Half("M0 290C34 290 66 286 96 280L102 326C70 334 34 338 0 338", Second, 2.8) + Gem(0, 314, 34) +
        Repeat(13, i => Disc(54 * Math.Sin((i - 6) * 0.29), 76 + 66 * Math.Cos((i - 6) * 0.26), 10, i % 3 == 0 ? Metal : Third, i < 7, 1.8)) +
        Resting(Mirror(lit => Raise(At(
            Cell("M96 102C134 100 150 136 150 170C160 200 156 236 128 246C80 256 20 240 -30 228C-54 222 -52 186 -26 186C20 188 60 198 96 196C88 164 84 126 96 102Z", skin, lit, 0) +
            Cell("M2 187L34 192L28 241L-4 234Z", Third, true, 2.2) + Cell("M90 150Q120 158 149 146L151 168Q122 180 93 172Z", Metal, lit, 2) +
            Stroke("M-44 200L-26 203M-44 214L-28 217M96 196L112 198", "#B8685A", 2.4), 0, lit ? 0 : 12))));

    /// <summary>Arms that make room for those thrown up in triumph.</summary>
    private static Shape Resting(Shape arms) => ByMood(mood => mood == Mood.Joyful ? Nothing : arms);

    /// <summary>A star suit with tubes and a badge.</summary>
    public static Shape Suit() =>
        Half("M0 60C70 60 140 100 158 180C168 250 170 340 172 430L0 430", Face, 3) + Half("M0 74C36 72 66 90 76 122C80 170 60 200 0 206", Main) +
        Mirror(lit => Repeat(3, i => Cell($"M{104 + i * 2} {196 + i * 34}L{162 + i * 2} {186 + i * 34}L{166 + i * 2} {208 + i * 34}L{106 + i * 2} {220 + i * 34}Z", Second, lit, 2.2))) +
        Both(Stroke("M60 190C90 230 70 290 96 330", "#12082A", 15) + Vein("M60 190C90 230 70 290 96 330", 9, 1)) + Half("M0 232L56 226L60 318L0 324", Dark) +
        Both(Spot(18, 252, 6, "#7CFFE9") + Spot(38, 250, 6, "#FF8AD8") + Fill("M10 276H46V284H10ZM10 294H34V302H10Z", "#7A9CFF")) + Disc(0, 132, 30, Metal) +
        Gem(0, 132, 40);

    /// <summary>Astride a rocket that is already lit.</summary>
    public static Shape RocketRider() =>
        Stroke("M-20 170C-70 130 -150 170 -160 90", "#12082A", 17) + Stroke("M-20 170C-70 130 -150 170 -160 90", "#E0486E", 10) + At(Cell("M0 -34L22 0C10 -4 -10 -4 -22 0Z", Main), -160, 92) +
        Half("M0 62C36 66 58 86 60 118L52 196H0", Second, 3) + Half("M0 70C18 74 24 90 22 120L24 196H0", Main, 2.4) +
        Raise(At(
            Each([(Size: 1.0, Paint: Third), (Size: 0.66, Paint: Second)], f => At(Cell("M0 -30C-40 -46 -50 -14 -104 -18C-70 0 -80 12 -96 26C-50 24 -30 44 0 30Z", f.Paint), -112, 0, 0, f.Size)) +
            Each([-1, 1], k => Cell($"M-112 {30 * k}L-136 {66 * k}H-84L-56 {30 * k}Z", Third, k < 0)) + Cell("M-112 -36H96V36H-112Z", Bone, true, 3) +
            Repeat(3, i => Cell($"M{-84 + i * 60} -36h30l-20 72h-30Z", Main, true, 0)) + Cell("M88 -42C130 -38 164 -16 180 0C164 16 130 38 88 42Z", Third, true, 3) +
            Cell("M82 -42H98V42H82Z", Metal) + Cell("M-118 -40H-102V40H-118Z", Metal) +
            Stroke("M-94 -22H74", "#fff", 6, 0.6) + Fill("M-118 -14C-140 -22 -150 -6 -176 -2C-150 6 -140 20 -118 14Z", "#FFF6C9"), 6, 204, -20)) + Gem(0, 96, 30) +
        Raise(Cell("M-52 92C-82 108 -86 150 -62 186L-34 178C-46 150 -44 128 -30 112Z", Second) + At(Fist(), -46, 186, 160, 0.9)) +
        Raise(Cell("M52 92C84 104 96 128 92 158L62 164C62 140 52 124 34 112Z", Second, false) + At(Fist(), 78, 166, 170, 0.9)) +
        Raise(Cell("M6 176C40 160 66 190 56 224L50 262H14L16 230C0 220 -8 190 6 176Z", Second, false) + Cell("M10 256H54C76 262 84 280 80 290H10Z", Dark, false));

    /// <summary>Chain mail under a tabard with the suit.</summary>
    public static Shape Tabard() =>
        Half(Sloping, Dark, 3) + Both(Each(from row in Enumerable.Range(0, 10) from i in Enumerable.Range(0, 5) select (Row: row, X: 84 + i * 20 + row % 2 * 10), p =>
            p.X < 104 + p.Row * 9 && p.X < 168 ? Vein($"M{p.X - 9} {116 + p.Row * 30}a9 9 0 1 1 18 0a9 9 0 1 1 -18 0", 2.2, 0.8) : Nothing)) +
        Flip(Cell("M0 92C40 88 74 100 84 118L92 430L0 430", Main, true, 3)) + Cell("M0 92C40 88 74 100 84 118L92 430L0 430", Second, false, 3) +
        Half("M0 62C40 60 72 78 84 108C60 124 24 122 0 132", Metal) + Gem(0, 236, 104);
}
