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

/// <summary>What a face shows. The game asks for the first three of a player's portrait; the others are what a card, a monster or a figure of a poster may wear.</summary>
public enum Mood
{
    Calm,
    Hurt,
    Fierce,
    Smirking,
    Sleepy,
    Tearful,
    Shouting,
    Joyful,
    Sad,
}

/// <summary>Collects the SVG text of one figure.</summary>
public sealed class Sketch(Suit suit, Mood mood)
{
    internal const string ContourInk = "fill='#12082A' stroke='#12082A' stroke-linejoin='round' stroke-linecap='round'";

    private readonly StringBuilder _body = new();
    private readonly Dictionary<string, string> _lights = [];
    private readonly Dictionary<string, string> _clips = [];

    public Suit Suit => suit;

    public Mood Mood { get; internal set; } = mood;

    /// <summary>The paints that stand for main, second and third.</summary>
    internal Paint[] Order { get; set; } = [Paint.Main, Paint.Second, Paint.Third];

    internal Paint Resolve(Paint paint) => (int)paint < 3 ? Order[(int)paint] : paint;

    internal void Add(string svg) => _body.Append(svg);

    /// <summary>The id of a soft round light in a colour, to fill a circle or ellipse with.</summary>
    internal string Light(string colour) => IdOf(_lights, colour, "light");

    /// <summary>The id of an outline that cuts off what is drawn outside it.</summary>
    internal string Clip(string path) => IdOf(_clips, path, "clip");

    private static string IdOf(Dictionary<string, string> ids, string key, string name)
    {
        if (!ids.TryGetValue(key, out var id))
            ids[key] = id = $"{name}{ids.Count}";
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
        var clips = sketch._clips.Select(c => $"<clipPath id='{c.Value}'><path d='{c.Key}'/></clipPath>");
        const string Shade = "<filter id='shade' x='-15%' y='-15%' width='130%' height='130%'><feGaussianBlur in='SourceAlpha' stdDeviation='9' result='b'/><feFlood flood-color='#0A0418' flood-opacity='.45'/><feComposite in2='b' operator='in' result='s'/><feMerge><feMergeNode in='s'/><feMergeNode in='SourceGraphic'/></feMerge></filter>";
        return (palette.Gradients() + string.Concat(lights) + string.Concat(clips) + Shade, body);
    }
}
