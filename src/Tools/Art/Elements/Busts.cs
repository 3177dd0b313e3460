/*
 * Dresses a figure in robe, armour, fur, cloak or jester's coat, in coordinates where x 0 is the
 * middle line and y grows downwards to a hem at 430. Broad outlines are laid down first, and rows
 * of petals, plates or ribs follow, placed by small formulas in the loop index. Robe takes its
 * neckpiece from Collar, and Armour passes Pauldron straight to Mirror, which calls it with the
 * flag for the side.
 */
using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;

namespace Quorvel.Tools.Art.Elements;

/// <summary>What a figure wears from the neck down.</summary>
internal static partial class Busts
{
    /// <summary>
    /// Half an outline that starts and ends on the middle line and stays open there; Robe uses it
    /// as the base under its petals.
    /// </summary>
    private const string Shoulders = "M0 56L18 60C30 84 74 92 108 114C150 142 166 240 176 430L0 430";

    /// <summary>
    /// The gem's centre at y 108 lies about halfway down the metal, which spans 70 to 148 on the
    /// middle line; the parameter changes only the gem's size.
    /// </summary>
    private static Shape Collar(double gem) =>
        Half("M0 70L22 66C34 78 34 96 22 112C14 128 8 140 0 148", Metal, 2.4) + Gem(0, 108, gem);

    /// <summary>A robe with a mantle of petals.</summary>
    public static Shape Robe() =>
        Half(Shoulders, Main, 3) + Both(Vein("M62 106C86 180 92 260 96 350") + Vein("M98 122C126 190 134 270 138 350", 2, 0.45)) +
        Mirror(lit =>
            Repeat(6, i =>
            {
                var t = i / 5.0;
                // From the neck to the shoulder the petals shrink from 74 to 60, move from (22,
                // 84) to (110, 126) and turn from 176 to 132 degrees.
                return At(Cell(Petal(74 - 14 * t, 22, 0.6), Second, lit, 2.2), 22 + 88 * t, 84 + 34 * t * t + 8 * t, 176 - 44 * t);
            }) +
            Repeat(5, i =>
            {
                var t = i / 4.0;
                // A shorter row of five, painted over the first and ending at (92, 110), so the
                // longer petals show below it.
                return At(Cell(Petal(50 - 8 * t, 18, 0.6), Third, lit, 2), 18 + 74 * t, 78 + 26 * t * t + 6 * t, 176 - 44 * t);
            })) +
        Collar(44) + Half("M0 150C10 160 16 176 14 196L22 430L0 430", Second, 2.2);

    private static Shape Pauldron(bool lit)
    {
        (double Width, double Height)[] plates = [(66, 40), (60, 36), (50, 30)];
        // The count must not exceed the number of plates, or the index runs out of range. The
        // plates climb from (104, 168) to (94, 124), each smaller one over the last.
        return Repeat(3, i =>
        {
            var (w, h) = plates[i];
            return At(Cell($"M{-w * 0.62} {h * 0.5}C{-w * 0.7} {-h * 0.7} {w * 0.55} {-h * 1.05} {w * 0.86} {h * 0.55}C{w * 0.4} {h * 0.16} {-w * 0.2} {h * 0.1} {-w * 0.62} {h * 0.5}Z", i % 2 == 0 ? Main : Second, lit), 104 - i * 5, 168 - i * 22, 18);
        }) + At(Cell(Star(15, 0.42), Metal, lit, 1.6), 98, 112, 10);
    }

    /// <summary>Plate armour over a cape.</summary>
    public static Shape Armour() =>
        Half("M0 60L40 70C120 84 168 150 186 430L0 430", Third, 3) + Both(Vein("M120 130C150 200 158 280 164 350", 2, 0.5)) +
        Half("M0 66L26 70C54 92 86 110 92 156C96 206 72 240 66 430L0 430", Main, 3) +
        Half("M0 168C24 158 56 156 84 172C80 204 70 222 66 240C46 222 20 218 0 226", Second, 2.4) +
        Half("M0 240C20 232 48 236 64 252L64 280C44 264 20 262 0 268", Second, 2.2) +
        Half("M0 284C20 276 46 280 64 296L64 430L0 430", Second, 2.2) +
        Half("M0 72L24 70C44 84 60 96 66 112C44 118 20 124 0 150", Metal, 2.4) + Gem(0, 112, 42) +
        Mirror(Pauldron);

    /// <summary>A coat of feathers or thick fur.</summary>
    public static Shape Mane()
    {
        (double Y, int Count, double Spread, double Length, double Width)[] rows =
            [(300, 7, 176, 96, 26), (240, 7, 160, 96, 26), (190, 6, 140, 92, 25), (142, 6, 118, 86, 23), (98, 5, 88, 78, 21)];
        // Rows are listed from the lowest up and each is walked from the outside in, so upper and
        // inner tufts cover the roots of the others.
        return Half("M0 40C70 44 128 110 150 200C164 262 168 310 168 430L0 430", Main, 3) +
            Mirror(lit => Repeat(rows.Length, r => Each(Enumerable.Range(0, rows[r].Count).Reverse(), i =>
            {
                var (y, count, spread, length, width) = rows[r];
                // A row needs at least two tufts, because a count of 1 would divide zero by zero
                // and give NaN coordinates.
                var t = i / (count - 1.0);
                // In the lowest row the middle tuft sits at (0, 274) and hangs straight, while the
                // outermost sits at (176, 296.4), turned by 134.
                return At(Cell(Petal(length, width, 0.62), r % 2 == 0 ? Main : Second, lit, 2.1) + Vein($"M0 -8L0 {-length * 0.7}", 1.2, 0.5),
                    spread * t, y - 11.6 * Math.Pow(t, 1.6) - 26 + 34 * t * t, 180 - 46 * t);
            }))) +
            Half("M0 62L26 66C40 86 30 110 0 122", Metal, 2.4) + Gem(0, 92, 36);
    }

    /// <summary>A torn cloak over bare ribs.</summary>
    public static Shape Ribs() =>
        Half("M0 40L30 34C72 70 130 96 156 150C178 220 186 290 190 430L0 430", Main, 3) +
        Half("M0 96C30 92 46 100 52 112C44 180 60 270 74 430L0 430", Second, 2.4) +
        Mirror(lit => Repeat(5, i =>
        {
            // Ribs are 34 apart and 13 thick at the breastbone, which leaves 21 between them.
            var (y, w) = (132 + i * 34, 50 - i * 2);
            return Cell($"M4 {y}C{w * 0.5} {y - 14} {w} {y - 6} {w + 4} {y + 16}C{w * 0.8} {y + 6} {w * 0.5} {y + 4} 4 {y + 13}Z", Bone, lit, 1.6);
        })) +
        Half("M0 110L8 112L9 320L0 330", Bone, 1.8) +
        Mirror(lit => Repeat(5, i => At(Cell(Petal(96 - 3 * i, 22), Main, lit, 2.4), 30 + 25 * i, 58 + 15 * i, 170 - 7.5 * i))) +
        Mirror(lit => At(Cell(Star(17, 0.45), Metal, lit, 1.8), 46, 92)) + Vein("M-46 92Q0 124 46 92", 4, 1) + Gem(0, 112, 38);

    /// <summary>A jester's coat of lozenges in two colours, with a ruff.</summary>
    public static Shape Ruff()
    {
        const string Coat = "M0 60C60 70 120 100 150 160C170 230 176 290 180 430L0 430";
        // The halves differ in colour, so one is flipped by hand instead of using Half. Lozenges
        // take the colour of the opposite half, and the limit of 150 drops the fourth one in the
        // shifted rows, at x 164.
        return Flip(Cell(Coat, Main, true, 3)) + Cell(Coat, Second, false, 3) +
            Mirror(lit => Each(from row in Enumerable.Range(0, 5) from i in Enumerable.Range(0, 4) select (X: 24 + i * 40 + row % 2 * 20, Y: 170 + row * 40),
                p => p.X < 150 ? At(Cell("M0 -20L13 0L0 20L-13 0Z", lit ? Second : Main, lit, 1.4), p.X, p.Y) : Nothing)) +
            Mirror(lit => Repeat(7, i => At(Cell(Petal(78 - i, 20, 0.75), i % 2 == 0 ? Third : Face, lit, 2.2), 6 + 3.3 * i, 72 - 0.7 * i, 176 - 16.7 * i))) +
            Repeat(3, i => Disc(0, 196 + 44 * i, 9, Metal, true, 2));
    }
}
