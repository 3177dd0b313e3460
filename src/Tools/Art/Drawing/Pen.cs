namespace Quorvel.Tools.Art.Drawing;

/// <summary>
/// The vocabulary of the figures. The origin is the middle of the face, x to the right, y down. Only the right half is
/// drawn: as an open path from the middle line out and back, it is filled on both sides and wired on its outer edge.
/// </summary>
public static class Pen
{
    /// <summary>The darkest stroke: pupils, nostrils, brows.</summary>
    public const string Ink = "#1D0C2B";

    private const double Wire = 2.6;

    private static readonly string[] _suits =
    [
        "M0-48L13-17L46-15L20 6L29 38L0 20L-29 38L-20 6L-46-15L-13-17Z",
        "M0-48C12-28 44-10 44 16C44 36 18 42 6 24C7 36 12 44 20 48L-20 48C-12 44-7 36-6 24C-18 42-44 36-44 16C-44-10-12-28 0-48Z",
        "M0-50C9-28 22-12 38 0C22 12 9 28 0 50C-9 28-22 12-38 0C-22-12-9-28 0-50Z",
        "M0-48C16-48 26-35 24-20C22-13 17-8 13-5C20-9 28-9 35-5C48 3 48 24 34 31C22 36 10 30 6 20C7 34 12 43 20 48L-20 48C-12 43-7 34-6 20C-10 30-22 36-34 31C-48 24-48 3-35-5C-28-9-20-9-13-5C-17-8-22-13-24-20C-26-35-16-48 0-48Z",
        "M0 47C-10 24-46 6-46-18C-46-42-12-48 0-22C12-48 46-42 46-18C46 6 10 24 0 47Z",
    ];

    private static readonly Tint[] _suitColours = Palette.Ramp("27CDBB 5B82FF FFB020 1FC97F FF4470");

    /// <summary>The outline of a suit in a box of 100 around the origin.</summary>
    public static string PathOf(Suit suit) => _suits[(int)suit];

    public static Tint ColourOf(Suit suit) => _suitColours[(int)suit];

    public static Shape Nothing { get; } = new Mark("");

    /// <summary>A cell on one side.</summary>
    public static Shape Cell(string path, Paint paint, bool lit = true, double wire = Wire) => new Cell(path, paint, lit, wire);

    /// <summary>
    /// A cell that reaches over the middle line, given by its right half as an open path. The halves overlap a little: where they
    /// only met, the dark contour would shine through the fold of a tilted head.
    /// </summary>
    public static Shape Half(string path, Paint paint, double wire = Wire) =>
        At(Flip(Cell(path, paint, true, wire)), 0.8, 0) + Cell(path, paint, false, wire);

    /// <summary>Pieces to the right, repeated to the left in their lit paints.</summary>
    public static Shape Mirror(Func<bool, Shape> right) => Flip(right(true)) + right(false);

    /// <summary>The same marks on both sides.</summary>
    public static Shape Both(Shape right) => Flip(right) + right;

    public static Shape Flip(Shape piece) => new Placed(piece, "scale(-1 1)");

    public static Shape At(Shape piece, double x, double y, double turn = 0, double scale = 1, double? scaleY = null) =>
        new Placed(piece, $"translate({x} {y}) rotate({turn}) scale({scale} {scaleY ?? scale})");

    /// <summary>The piece with a dark contour of its own: an arm before a body of the same colour.</summary>
    public static Shape Raise(Shape piece) => new Raised(piece);

    /// <summary>The piece with its three colours in another order, such as "bca".</summary>
    public static Shape Repaint(Shape piece, string order) => new Repainted(piece, [.. order.Select(c => (Paint)(c - 'a'))]);

    /// <summary>A piece that depends on the card it is drawn for: its suit, its mood.</summary>
    public static Shape For(Func<Sketch, Shape> make) => new Depending(make);

    /// <summary>A piece that follows the mood.</summary>
    public static Shape ByMood(Func<Mood, Shape> make) => For(s => make(s.Mood));

    /// <summary>A piece with a mood of its own, whatever that of the figure.</summary>
    public static Shape InMood(Mood mood, Shape piece) => new Moody(piece, mood);

    /// <summary>Marks upon the enamel, cut off outside an outline.</summary>
    public static Shape Clip(Shape marks, string path) => new Clipped(marks, path);

    /// <summary>Pieces one after another, the first one lowest.</summary>
    public static Shape Each<T>(IEnumerable<T> items, Func<T, Shape> draw) => items.Select(draw).Aggregate(Nothing, (a, b) => a + b);

    public static Shape Repeat(int count, Func<int, Shape> draw) => Each(Enumerable.Range(0, count), draw);

    /// <summary>A fan between two angles: t runs from 0 to 1.</summary>
    public static Shape Fan(int count, double from, double to, Func<double, Shape> draw, double x = 0, double y = 0) =>
        Repeat(count, i =>
        {
            var t = count == 1 ? 0.5 : i / (count - 1.0);
            return At(draw(t), x, y, from + (to - from) * t);
        });

    /// <summary>The outline of a petal that stands on the origin and points up.</summary>
    public static string Petal(double length, double width, double belly = 0.5)
    {
        var b = length * belly;
        var top = -b - (length - b) * 0.35;
        return $"M0 0C{width} {-b * 0.45} {width} {top} 0 {-length}C{-width} {top} {-width} {-b * 0.45} 0 0Z";
    }

    /// <summary>The outline of a star around the origin.</summary>
    public static string Star(double radius, double inner = 0.32, int points = 4) => "M" + string.Join('L',
        Enumerable.Range(0, points * 2).Select(i =>
        {
            var (r, a) = (i % 2 == 0 ? radius : radius * inner, Math.PI * i / points - Math.PI / 2);
            return $"{r * Math.Cos(a)} {r * Math.Sin(a)}";
        })) + "Z";

    /// <summary>A vein of wire upon the enamel.</summary>
    public static Shape Vein(string path, double width = 2, double strength = 0.6) => Stroke(path, "url(#w)", width, strength);

    public static Shape Stroke(string path, string colour, double width = 3, double strength = 1) => new Mark(
        $"<path d='{path}' fill='none' stroke='{colour}' stroke-width='{width}' stroke-linecap='round' stroke-linejoin='round' stroke-opacity='{strength}'/>");

    public static Shape Fill(string path, string colour, double strength = 1) => new Mark($"<path d='{path}' fill='{colour}' fill-opacity='{strength}'/>");

    public static Shape Spot(double x, double y, double radius, string colour, double strength = 1) =>
        new Mark($"<circle cx='{x}' cy='{y}' r='{radius}' fill='{colour}' fill-opacity='{strength}'/>");

    public static Shape Oval(double x, double y, double radiusX, double radiusY, string colour, double strength = 1) =>
        new Mark($"<ellipse cx='{x}' cy='{y}' rx='{radiusX}' ry='{radiusY}' fill='{colour}' fill-opacity='{strength}'/>");

    /// <summary>A soft light.</summary>
    public static Shape Glow(double x, double y, double radiusX, double radiusY, string colour) => For(s =>
        new Mark($"<ellipse cx='{x}' cy='{y}' rx='{radiusX}' ry='{radiusY}' fill='url(#{s.Light(colour)})'/>"));

    /// <summary>A round cell.</summary>
    public static Shape Disc(double x, double y, double radius, Paint paint, bool lit = true, double wire = Wire) => Cell(
        $"M{x - radius} {y}A{radius} {radius} 0 1 1 {x + radius} {y}A{radius} {radius} 0 1 1 {x - radius} {y}Z", paint, lit, wire);

    /// <summary>A hoop of wire with a dark edge, with pearls along it.</summary>
    public static Shape Hoop(double radius, double width, int pearls = 0, double y = 0)
    {
        var ring = new Mark($"<circle cy='{y}' r='{radius}' fill='none' stroke='#1A0C36' stroke-width='{width + 5}'/><circle cy='{y}' r='{radius}' fill='none' stroke='url(#w)' stroke-width='{width}'/>");
        return ring + Repeat(pearls, i =>
        {
            var a = 2 * Math.PI * i / pearls;
            return new Mark($"<circle cx='{radius * Math.Sin(a)}' cy='{y - radius * Math.Cos(a)}' r='{width * 1.1}' fill='#FFE9A8' stroke='#3A1B4E' stroke-width='1.6'/>");
        });
    }

    /// <summary>A flower with five notched petals, 100 wide.</summary>
    public static Shape Blossom(Paint paint, bool lit = true) =>
        Repeat(5, i => At(Cell("M0 0C20 -12 26 -36 12 -50L0 -42L-12 -50C-26 -36 -20 -12 0 0Z", paint, lit == i < 3, 2.4), 0, 0, i * 72)) + Spot(0, 0, 9, "#FFD976");

    /// <summary>The gem of the card's suit.</summary>
    public static Shape Gem(double x, double y, double size) => For(s => GemOf(s.Suit, x, y, size));

    public static Shape GemOf(Suit suit, double x, double y, double size)
    {
        var (path, colour, k) = (PathOf(suit), ColourOf(suit), size / 100);
        return At(
            new Mark($"<path d='{path}' fill='{colour.Mix(new(0, 0, 0), 0.45)}' stroke='url(#w)' stroke-width='{Math.Min(9, 4 / k)}' stroke-linejoin='round'/>" +
                $"<path d='{path}' transform='scale(.82)' fill='{colour}'/>" +
                $"<path d='{path}' transform='translate(-3 -7) scale(.5)' fill='{colour.Mix(Tint.White, 0.55)}' fill-opacity='.75'/>"),
            x, y, 0, k);
    }

    /// <summary>A pair of glowing eyes. Hurt, they are pressed shut; fierce, they blaze.</summary>
    public static Shape Eyes(double x, double y, double length, double width, double turn, string colour, string core = "#fff") =>
        Both(Eye(x, y, length, width, turn, colour, core));

    public static Shape Eye(double x, double y, double length, double width, double turn, string colour, string core = "#fff")
    {
        var almond = $"M{-length} 0C{-length * 0.4} {-width} {length * 0.4} {-width} {length} 0C{length * 0.4} {width} {-length * 0.4} {width} {-length} 0Z";
        return For(s => s.Mood switch
        {
            Mood.Hurt or Mood.Sad => At(Stroke($"M{length} {-width * 1.6}L{-length * 0.7} 0L{length} {width * 1.6}", "#14061F", 9) +
                Stroke($"M{length} {-width * 1.6}L{-length * 0.7} 0L{length} {width * 1.6}", colour, 4.5), x, y, turn * 0.4),
            var mood => At(
                Glow(0, 0, length * (mood == Mood.Fierce ? 3 : 2), width * (mood == Mood.Fierce ? 4.4 : 3), colour) +
                At(Fill(almond, colour), 0, 0, 0, 1.45, 1.75) + At(Fill(almond, core), 0, 0, 0, 0.86, 0.8),
                x, y, mood == Mood.Fierce ? turn + 10 : turn, mood == Mood.Fierce ? 1.18 : 1),
        });
    }
}
