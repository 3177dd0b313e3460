using Quorvel.Tools.Art.Drawing;
using static Quorvel.Tools.Art.Drawing.Paint;
using static Quorvel.Tools.Art.Drawing.Pen;

namespace Quorvel.Tools.Art.Elements;

internal static partial class Heads
{
    /// <summary>Open human eyes with a lid.</summary>
    private static Shape OpenEyes(string iris = "#3F8CFF", string lid = "#7A3A4E") => For(s => s.Mood == Mood.Hurt
        ? Both(Stroke("M34 0L14 7L34 14", lid, 4))
        : Both(Fill("M8 6C14 -4 32 -6 40 3C34 14 16 16 8 6Z", "#FFFCF3") + Spot(24, 4, 7.4, iris) + Spot(24, 4, 3.6, Ink) + Spot(21.6, 1, 2.2, "#fff") +
        Stroke("M6 5C14 -6 32 -7 41 2", lid, 3.6)) +
            Both(s.Mood == Mood.Fierce ? Stroke("M6 -8L38 -18", lid, 5) : Stroke("M8 -14C18 -22 32 -22 40 -14", lid, 3)));

    private static Shape Smile(string colour = "#C9383F") => Fill("M-14 44C-6 48 6 48 14 44C8 56 -8 56 -14 44Z", colour);

    private static Shape Beard(Paint paint, double length = 120) =>
        Half($"M0 40C20 30 38 24 46 8C56 44 40 {length * 0.7} 0 {length}", paint, 2.6) +
        Both(Vein($"M14 48C18 64 12 {length * 0.6} 8 {length * 0.8}M30 40C32 56 28 68 24 76")) +
        Mirror(lit => Cell("M0 36C14 30 30 34 42 46C26 50 10 50 0 44Z", paint, lit, 2));

    private static Shape Hair(string path, Paint paint = Third) => Half(path, paint, 3);

    public static Shape King() =>
        Hair("M0 -70C50 -72 70 -36 68 10C66 44 60 62 52 74L0 60", Second) + Mask() + OpenEyes("#B36A1C") + Nose() + Beard(Second, 134) +
        Fill("M-10 50C-4 54 4 54 10 50C6 58 -6 58 -10 50Z", "#B0304A") +
        Half("M0 -58C30 -58 54 -48 62 -32L74 -92L46 -66L28 -112L10 -70L0 -128", Metal, 2.6) + Mirror(lit => Spot(74, -94, 6, "#FF5A7A") + Spot(28, -114, 6, "#6FE3FF")) +
        Gem(0, -74, 34) +
        Half("M0 -58C30 -58 54 -48 62 -32C40 -42 18 -46 0 -44", Main, 2.2);

    public static Shape Princess() =>
        Mirror(lit => Repeat(4, i => Disc(60 + i % 2 * 6, -10 + i * 30, 22, Third, lit, 2.4) + Vein($"M{50 + i % 2 * 6} {-10 + i * 30}a10 10 0 1 1 12 10"))) +
        Hair("M0 -82C54 -84 76 -44 70 0C66 24 62 40 56 50L0 50") + Mask(0.96) + OpenEyes("#1FA88C") + Nose() + Smile("#E0486E") + Both(Spot(34, 26, 8, "#FF9AA8", 0.6)) +
        Half("M0 -60C26 -58 44 -40 48 -14C34 -40 16 -46 0 -36", Third, 2.4) +
        Mirror(lit => CrownLeaf(lit, 40, -66, 30, 28) + CrownLeaf(lit, 22, -74, 40, 14)) + At(Cell(Petal(58, 12, 0.55), Metal, true, 2.2), 0, -72) +
        Half("M0 -80C24 -80 44 -70 52 -54C34 -62 16 -64 0 -62", Metal, 2.2) + Gem(0, -76, 24);

    /// <summary>A wizard in a crooked hat.</summary>
    public static Shape Wizard() =>
        Hair("M0 -60C44 -62 62 -34 60 6C58 40 52 58 46 70L0 50", Face) + Mask() + Eyes(22, 4, 12, 6, -4, "#7AE8FF") + Brows("M6 -8C16 -20 32 -20 44 -8", 7) + Nose() +
        Beard(Face, 150) +
        Half("M0 -70C50 -76 94 -62 112 -40C84 -30 40 -34 0 -32", Main, 3) +
        Cell("M-58 -54C-40 -100 -22 -136 10 -176C40 -184 66 -170 78 -146C54 -154 42 -146 40 -126C46 -100 54 -76 58 -54C20 -46 -20 -46 -58 -54Z", Main, true, 3) +
        Cell("M0 -48V-166C4 -170 7 -173 10 -176C40 -184 66 -170 78 -146C54 -154 42 -146 40 -126C46 -100 54 -76 58 -54C40 -50 20 -48 0 -48Z", Main, false, 0) +
        Half("M0 -76C22 -76 42 -74 54 -70L58 -54C40 -50 20 -48 0 -48", Second, 2.2) + At(Cell(Star(14, 0.45, 5), Metal, true, 1.6), -18, -112) +
        At(Cell(Star(10, 0.45, 5), Metal, true, 1.4), 14, -138) + Gem(0, -62, 26);

    public static Shape Witch() =>
        Hair("M0 -64C56 -66 76 -24 74 30C78 70 84 100 92 124C70 118 56 108 46 96L0 96") + Mask() + OpenEyes("#8C5BFF", "#4A1A5E") + Nose() +
        Fill("M-12 46C-4 42 4 42 12 46C6 55 -6 55 -12 46Z", "#7A2A9E") + Spot(26, 36, 2.6, "#4A1A2E") +
        Half("M0 -72C60 -78 108 -60 124 -36C90 -32 40 -40 0 -38", Main, 3) + Half("M0 -190C16 -160 34 -100 56 -60C36 -52 18 -50 0 -50", Main, 3) +
        Half("M0 -84C18 -84 34 -80 46 -76L56 -60C38 -52 18 -50 0 -50", Second, 2.2) + Gem(0, -68, 28);

    public static Shape Pirate() =>
        Hair("M0 -60C46 -62 64 -30 62 10C62 46 66 70 72 90L0 60", Dark) + Mask() + OpenEyes("#2F8C5E") + Stroke("M-50 -24L50 18", Ink, 4) +
        Cell("M6 -8C20 -14 38 -12 44 2C40 18 16 20 8 8Z", Dark, false, 2) + Nose() + Smile() +
        Mirror(lit => Cell("M0 36C16 32 34 34 48 24C44 44 20 50 0 44Z", Dark, lit, 2)) +
        Half("M0 -128C44 -124 92 -96 120 -40C84 -52 40 -50 0 -36", Main, 3) + Vein("M-108 -48C-70 -58 -36 -58 0 -46C36 -58 70 -58 108 -48", 4, 1) + At(CrossedBones(), 0, -80) +
        Gem(0, -84, 36);

    private static Shape CrossedBones() => Stroke("M-30 -18L30 18M30 -18L-30 18", "#FFF4DC", 8);

    public static Shape Viking() =>
        Mirror(lit => Cell("M46 -50C90 -50 112 -84 106 -136C146 -96 138 -24 62 -18Z", Horn, lit, 3) +
        Vein("M70 -42Q82 -34 88 -22M94 -60Q108 -48 112 -38M106 -84Q122 -76 130 -66")) +
        Hair("M0 -50C50 -52 64 -20 62 20C62 60 60 84 56 100L0 70", Second) + Mask() + OpenEyes("#3F8CFF") + Nose() + Beard(Second, 140) +
        At(Disc(0, 128, 9, Metal), 0, 0) +
        Half("M0 -92C46 -92 66 -58 64 -22C44 -30 20 -34 0 -34", Main, 3) + Half("M0 -46C24 -46 48 -42 66 -34L64 -14C44 -24 20 -28 0 -28", Metal, 2.4) +
        Half("M0 -92L10 -80L12 8L0 20", Metal, 2.2) + Gem(0, -62, 26);

    /// <summary>A samurai with a crescent on the helmet.</summary>
    public static Shape Samurai() =>
        Mirror(lit => Cell("M6 -70C44 -80 74 -112 82 -168C110 -120 84 -62 14 -50Z", Metal, lit, 2.8)) +
        Mirror(lit => Repeat(3, i => Cell($"M{40 - i * 2} {-34 + i * 26}C{66 + i * 10} {-30 + i * 26} {86 + i * 10} {-16 + i * 26} {96 + i * 8} {6 + i * 26}C{76 + i * 6} {4 + i * 26} 60 {0 + i * 26} 40 {-4 + i * 26}Z", i % 2 == 0 ? Main : Second, lit, 2.4))) +
        Mask() + OpenEyes("#5C2F10") + Nose() + Half("M0 30C16 24 36 26 48 14C50 44 28 70 0 80", Dark, 2.6) + Stroke("M-20 50C-8 44 8 44 20 50", "#E8363F", 5) +
        Both(Vein("M26 34L42 26M24 62L38 46")) +
        Half("M0 -96C44 -96 70 -64 74 -28C48 -36 22 -38 0 -38", Main, 3) + Both(Vein("M20 -94C30 -74 36 -56 38 -38M42 -84C54 -68 60 -50 62 -34")) +
        Half("M0 -56C28 -56 58 -50 80 -36L74 -20C48 -32 22 -34 0 -34", Second, 2.4) + Gem(0, -70, 30);

    public static Shape Ninja() =>
        Cell("M-50 -30C-90 -40 -118 -20 -136 10C-108 4 -84 4 -54 -8Z", Second, true, 2.6) +
        Cell("M-50 -24C-80 -16 -100 10 -104 44C-84 24 -66 12 -50 2Z", Second, true, 2.6) +
        Half("M0 -78C48 -80 68 -44 64 0C62 44 38 74 0 84", Main, 3) + Half("M0 -18C18 -24 42 -22 54 -12C54 8 48 18 44 22C30 16 14 14 0 18", Face, 2.4) +
        OpenEyes("#E0213F", Ink) +
        Half("M0 -52C24 -52 48 -46 62 -34L60 -14C42 -26 20 -28 0 -28", Metal, 2.4) + Gem(0, -40, 20) + Both(Vein("M12 26C24 40 30 54 26 66M34 24C42 34 46 42 44 52"));

    /// <summary>A hunter in a feathered hood.</summary>
    public static Shape Hunter() =>
        Mirror(lit => lit ? Nothing : Backs.Plumes(3, 24, 54, 130, 90, 13, Third, false, 44, -44)) +
        Half("M0 -104C34 -88 84 -60 84 0C84 44 62 80 44 104L0 96", Main, 3) + Hair("M0 -62C40 -62 58 -36 54 4C52 30 46 46 40 54L0 40") + Mask(0.96, 0.96) +
        OpenEyes("#2FA05E") + Nose() + Smile("#C0504A") +
        Half("M0 -56C24 -54 42 -40 44 -14C30 -34 14 -38 0 -26", Third, 2.2) + Half("M0 -104C16 -88 22 -70 18 -52L0 -46", Second, 2.2) + Gem(0, -70, 28);

    public static Shape Elf() =>
        Mirror(lit => Cell("M42 0C72 -8 104 -36 124 -62C122 -24 96 22 48 26Z", Face, lit, 2.4) + Vein("M56 8C76 2 94 -14 106 -30")) +
        Hair("M0 -84C54 -86 70 -40 66 8C66 60 72 100 78 140C56 132 48 120 44 100L0 60", Second) + Mask() + OpenEyes("#1FA86A") + Nose() + Lips("#D0607A") +
        Half("M0 -62C22 -58 42 -44 48 -6C30 -34 12 -44 0 -46", Second, 2.4) + Mirror(lit => Fan(4, 30, 74, t => Cell(Petal(36, 9), Third, lit, 1.8), 10, -46)) +
        Half("M0 -70L12 -56L0 -40", Metal, 2) + Gem(0, -54, 24);

    /// <summary>A tall man of flame with a topknot.</summary>
    public static Shape Djinn() =>
        Half("M0 -190C24 -150 16 -120 26 -96C30 -80 20 -66 0 -62", Second, 2.8) + Disc(0, -72, 16, Metal, true, 2.4) +
        Mirror(lit => Cell("M44 -4C58 -16 70 -10 70 4C66 18 52 20 46 16Z", Main, lit, 2) + At(Hoop(11, 4), 66, 28)) +
        Half("M0 -66C38 -66 54 -36 50 4C46 40 24 66 0 78", Main, 3) + Eyes(23, 2, 14, 7, -10, "#FFE04A") + Brows("M6 -8C18 -26 34 -28 50 -16", 6) +
        Half("M0 12L8 28L0 34", Second, 1.8) +
        Half("M0 34C14 30 30 38 44 28C34 54 18 64 0 108", Dark, 2.2) + Fill("M-14 44C-6 48 6 48 14 44C8 54 -8 54 -14 44Z", "#FFF4DC") + Gem(0, -34, 26);

    /// <summary>A blindfolded judge.</summary>
    public static Shape Judge() =>
        Hair("M0 -80C52 -82 72 -40 68 14C66 60 70 96 76 120C56 116 46 106 40 92L0 70", Face) + Both(Vein("M30 -66C54 -40 58 10 56 80")) + Mask() + Nose() +
        Lips("#B0486A") +
        Half("M0 -16C20 -18 42 -16 56 -10L54 18C38 14 18 14 0 16", Main, 2.6) + Both(Vein("M8 -4C22 -6 38 -4 50 0")) +
        Half("M0 -92C16 -84 24 -72 44 -74C44 -58 20 -50 0 -50", Metal, 2.4) + Gem(0, -66, 28);

    /// <summary>A child with curls and rosy cheeks.</summary>
    public static Shape Cherub() => At(
        Mirror(lit => Repeat(6, i => At(Disc(0, -58, 20, Third, lit, 2.2) + Vein("M-8 -58a8 8 0 1 1 10 8"), 0, 4, 8 + i * 22))) +
        Half("M0 -50C38 -52 58 -26 56 8C52 46 26 64 0 68", Face, 2.8) +
        OpenEyes("#3F8CFF") + Both(Spot(36, 26, 9, "#FF9AA8", 0.7)) + Stroke("M-4 22Q0 26 4 22", "#C98F4E", 2.6) + Smile("#E0486E") + Disc(0, -56, 17, Third, true, 2.2) +
        Gem(0, -34, 20), 0, 4, 0, 1.08);

    public static Shape Monk() =>
        Half("M0 -74C48 -76 62 -38 56 4C52 42 26 68 0 78", Face, 3) + ClosedEyes("#5C3A2E") + Nose() + Stroke("M-12 48Q0 52 12 48", "#A04A4A", 3.4) +
        Both(Each([-50.0, -40, -30], y => Spot(8, y, 3, "#C98F4E"))) +
        Mirror(lit => Cell("M50 -4C62 -10 70 4 66 30C62 44 52 40 50 26Z", Face, lit, 2)) + Half("M0 -30L6 -24L0 -18", Metal, 1.6) +
        Brows("M8 -12C20 -22 36 -20 46 -8", 6);

    /// <summary>A masked ball guest with a tall collar of hair.</summary>
    public static Shape Masquerade() =>
        Hair("M0 -92C64 -94 88 -40 76 20C70 50 60 64 50 70L0 60", Dark) + Both(Vein("M22 -84C52 -70 66 -30 62 20M10 -88C40 -60 50 -20 50 10")) + Mask() + Nose() +
        Lips() +
        Half("M0 -12C14 -30 46 -34 70 -24C68 0 46 22 24 20C12 18 6 12 0 14", Main, 2.6) + Both(Fill("M12 0C20 -12 38 -10 42 0C34 12 18 12 12 0Z", Ink)) +
        Eyes(28, 0, 10, 5, 0, "#FFD23C") +
        Mirror(lit => Fan(3, 20, 60, t => Cell(Petal(56, 11, 0.7), Second, lit, 2), 44, -26)) + Gem(0, -22, 22);
}
