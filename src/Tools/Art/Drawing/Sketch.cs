using System.Text;

namespace Quorvel.Tools.Art.Drawing;

/// <summary>The suit whose gem a figure wears; summons wear the star.</summary>
public enum Suit
{
    Star,
    Spade,
    Diamond,
    Club,
    Heart,
}

/// <summary>What a face shows.</summary>
public enum Mood
{
    Calm,
    Hurt,
    Fierce,
}

/// <summary>Collects the SVG text of one figure.</summary>
public sealed class Sketch(Suit suit, Mood mood)
{
    internal const string ContourInk = "fill='#12082A' stroke='#12082A' stroke-linejoin='round' stroke-linecap='round'";

    private readonly StringBuilder _body = new();
    private readonly Dictionary<string, string> _lights = [];

    public Suit Suit => suit;

    public Mood Mood => mood;

    /// <summary>The paints that stand for main, second and third.</summary>
    internal Paint[] Order { get; set; } = [Paint.Main, Paint.Second, Paint.Third];

    internal Paint Resolve(Paint paint) => (int)paint < 3 ? Order[(int)paint] : paint;

    internal void Add(string svg) => _body.Append(svg);

    /// <summary>The id of a soft round light in a colour, to fill a circle or ellipse with.</summary>
    internal string Light(string colour)
    {
        if (!_lights.TryGetValue(colour, out var id))
            _lights[colour] = id = $"light{_lights.Count}";
        return id;
    }

    /// <summary>
    /// The figure with its dark contour and soft shadow, as definitions and body. The contour is drawn from the
    /// pieces themselves: growing the finished picture with a filter takes twenty times as long.
    /// </summary>
    public static (string Definitions, string Body) Render(Shape figure, Palette palette, Suit suit, string transform, Mood mood)
    {
        var sketch = new Sketch(suit, mood);
        figure.DrawContour(sketch);
        var contour = sketch._body.ToString();
        sketch._body.Clear();
        figure.Draw(sketch);
        var body = $"<g transform='{transform}'><g {ContourInk} filter='url(#shade)'>{contour}</g>{sketch._body}</g>";
        var lights = sketch._lights.Select(l =>
            $"<radialGradient id='{l.Value}'><stop offset='0' stop-color='{l.Key}' stop-opacity='.95'/><stop offset='.45' stop-color='{l.Key}' stop-opacity='.5'/><stop offset='1' stop-color='{l.Key}' stop-opacity='0'/></radialGradient>");
        const string Shade = "<filter id='shade' x='-15%' y='-15%' width='130%' height='130%'><feGaussianBlur in='SourceAlpha' stdDeviation='9' result='b'/><feFlood flood-color='#0A0418' flood-opacity='.45'/><feComposite in2='b' operator='in' result='s'/><feMerge><feMergeNode in='s'/><feMergeNode in='SourceGraphic'/></feMerge></filter>";
        return (palette.Gradients() + string.Concat(lights) + Shade, body);
    }
}
