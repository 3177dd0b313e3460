/*
 * Paints one backdrop per call of Draw and returns it as two SVG strings, definitions and body.
 * Draw reads the description, and the constructor derives the colours and lays the ground; then
 * the motif found for the kind runs, and Specks closes the picture. All steps share one instance
 * with its string builders, its seeded generator and the speck count, so their order decides both
 * the layering and the random values. The body refers to the gradient by its id and needs the
 * definitions in the same SVG.
 */
using System.Text;
using Quorvel.Tools.Art.Drawing;

namespace Quorvel.Tools.Art.Elements;

/// <summary>Grounds of the illustrations, 400 × 560: a glow from the first colour to the second, a motif, and drifting light.</summary>
internal sealed partial class Backdrops
{
    private const int Width = 400;
    private const int Height = 560;
    private const int MiddleX = 200;
    private const int MiddleY = 200;

    private readonly StringBuilder _body = new();
    private readonly StringBuilder _definitions = new();
    private readonly Random _random;
    private readonly Tint _near;
    private readonly Tint _far;
    private readonly Tint _light;
    /// <summary>
    /// The number for motifs that set none; a motif may replace it because Specks runs after it.
    /// </summary>
    private int _specks = 34;

    private Backdrops(Tint near, Tint far, int seed)
    {
        _random = new Random(seed);
        _near = near;
        _far = far;
        _light = near.Mix(Tint.White, 0.55);
        var dark = far.Mix(Tint.Parse("0A0418"), 0.62);
        // Halfway between two opposite colours lies grey; the glow goes round it.
        var vivid = far.Lighter(0.22, 1.4);
        // The centre at 0.357 of the height is 0.357 * 560 ≈ 200, which is MiddleY, so the glow
        // sits behind motifs centred there. Move them together.
        _definitions.Append("<radialGradient id='ground' cx='.5' cy='.357' r='.78'>");
        // Offsets must rise from 0 to 1, as SVG reads gradient stops in order.
        foreach (var (at, colour) in new[] { (0, near.Mix(Tint.White, 0.35)), (0.22, near), (0.45, near.Mix(far, 0.45).Mix(vivid, 0.5)), (0.66, far.Mix(vivid, 0.3)), (0.86, far.Mix(dark, 0.5)), (1, dark) })
            _definitions.Append($"<stop offset='{at}' stop-color='{colour}'/>");
        _definitions.Append("</radialGradient>");
        Add($"<rect width='{Width}' height='{Height}' fill='url(#ground)'/>");
    }

    /// <param name="description">Kind and two colours: "moon 7CF5C6 10375F".</param>
    public static (string Definitions, string Body) Draw(string description, int seed)
    {
        // Exactly three parts pass; a doubled space makes an empty fourth and ends in the
        // exception.
        if (description.Split(' ') is not [var kind, var near, var far])
            throw new FormatException($"The backdrop \"{description}\" needs a kind and two colours");
        var drawing = new Backdrops(Tint.Parse(near), Tint.Parse(far), seed);
        ElementFinder.Find<Action>(drawing, kind)();
        drawing.Specks();
        return (drawing._definitions.ToString(), drawing._body.ToString());
    }

    private void Add(string svg) => _body.Append(svg);

    /// <summary>
    /// Takes one number from the generator per call; low can occur, high is the open end.
    /// </summary>
    private double Between(double low, double high) => low + (high - low) * _random.NextDouble();

    private void Specks()
    {
        var fill = _light.Mix(Tint.White, 0.4);
        Add($"<g fill='{fill}' fill-opacity='.8'>");
        for (var i = 0; i < _specks; i++)
        {
            // Keeps specks 10 from the sides and within the upper four fifths, down to 448.
            var (x, y, size) = (Between(10, Width - 10), Between(10, Height * 0.8), _random.Next(5));
            // One size in five, 4, gives a star; 0 to 3 give dots with radii from 1 to 2.05.
            Add(size == 4 ? $"<path d='{Pen.Star(11, 0.28)}' transform='translate({x} {y})'/>" : $"<circle cx='{x}' cy='{y}' r='{1 + size * 0.35}'/>");
        }

        Add("</g>");
    }

    public void Rays()
    {
        // Rays 460 long pass the farthest corners, which are about 412 from this centre.
        Add($"<g transform='translate({MiddleX} {MiddleY})' fill='{_light}' fill-opacity='.16'>");
        // Dividing by 14.0 keeps the fractions; with an integer 14 the angles would be cut to
        // whole degrees and the gaps would differ.
        for (var i = 0; i < 14; i++)
            Add($"<path d='M0 0L-24 -460H24Z' transform='rotate({i * 360 / 14.0})'/>");
        Add("</g>");
    }

    public void Moon()
    {
        Add($"<circle cx='{MiddleX}' cy='{MiddleY - 6}' r='158' fill='{_light}' fill-opacity='.3'/><circle cx='{MiddleX}' cy='{MiddleY - 6}' r='132' fill='{_light}' fill-opacity='.42'/>");
        Hills(360, 0.25, 0.5);
        Hills(420, 0.55, 0.75);
    }

    /// <summary>
    /// Fills a row of humps from top down to the bottom edge; depth darkens the far colour and
    /// strength is the opacity.
    /// </summary>
    private void Hills(int top, double depth, double strength)
    {
        Add($"<path d='M0 {Height}V{top}");
        for (var x = 0; x < Width;)
        {
            var (width, height) = (_random.Next(40, 90), _random.Next(20, 70));
            // The holes run from left to right, so the control point uses the old x and the end
            // point the new one. From x 0 with width 60, height 40 and top 360 comes "Q30 320 60
            // 360", a hump that rises 20, half of height.
            Add($"Q{x + width / 2} {top - height} {x += width} {top}");
        }

        Add($"V{Height}Z' fill='{_far.Mix(Tint.Night, depth)}' fill-opacity='{strength}'/>");
    }

    public void Fire()
    {
        for (var row = 0; row < 3; row++)
        {
            var y = 300 + row * 56;
            Add($"<path d='M-20 {Height}V{y}");
            for (double x = -20; x < Width + 20;)
            {
                var (w, h) = (Between(26, 46), Between(50, 130));
                // As in Hills, x moves on inside the string, so it must stay the last use of x:
                // the first curve climbs to the tip and the second comes down to the next flame's
                // start.
                Add($"C{x + w * 0.2} {y - h * 0.4} {x + w * 0.8} {y - h * 0.5} {x + w * 0.5} {y - h}C{x + w * 1.1} {y - h * 0.6} {x + w} {y - h * 0.2} {x += w} {y}");
            }

            Add($"V{Height}Z' fill='{_near.Mix(_far, 0.35 + 0.25 * row)}' fill-opacity='{0.5 + 0.1 * row}'/>");
        }
    }

    public void Stars()
    {
        _specks = 80;
        for (var i = 0; i < 3; i++)
            Add($"<ellipse cx='{MiddleX}' cy='{MiddleY}' rx='{150 + i * 46}' ry='{60 + i * 26}' transform='rotate({-24 + i * 9} {MiddleX} {MiddleY})' fill='none' stroke='{_light}' stroke-width='{2.2 - i * 0.5}' stroke-opacity='{0.6 - 0.13 * i}'/>");
    }

    /// <summary>A fan of five cards.</summary>
    public void Five()
    {
        Rays();
        Add($"<g transform='translate({MiddleX} {MiddleY + 40})'>");
        for (var i = 0; i < 5; i++)
        {
            // Suits are numbered from 1, so the five cards show 1, 2, 3, 4 and 1 again.
            var suit = (Suit)(i % 4 + 1);
            // Each card is moved 146 up and then turned about the group's origin, from -54 to 54
            // degrees, which spreads the fan.
            Add($"<g transform='rotate({(i - 2) * 27}) translate(0 -146)'><rect x='-44' y='-62' width='88' height='124' rx='9' fill='{Tint.Parse("FFF4DC").Mix(_far, 0.15)}' stroke='#EFAE3A' stroke-width='3'/><path d='{Pen.PathOf(suit)}' transform='translate(0 -14) scale(.5)' fill='{Pen.ColourOf(suit).Mix(_far, 0.15)}'/></g>");
        }

        Add("</g>");
    }
}
