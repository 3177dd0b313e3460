using System.Text.RegularExpressions;
using Quorvel.Tools.Art.Drawing;
using Quorvel.Tools.Art.Elements;

namespace Quorvel.Tools.Art;

/// <summary>Draws the pictures of cards, monsters and people from their definitions.</summary>
public static partial class CardArt
{
    /// <summary>Where the figures stand: a lacquered base with a ring in the suit's colour; the bust grows out of it.</summary>
    private const string Base = "<path d='M128 426V456A132 40 0 0 0 392 456V426Z' fill='url(#lacquer)' stroke='url(#w)' stroke-width='4'/>";

    /// <summary>How far below the middle of the face a head sits on its bust.</summary>
    private const double Chin = 44;

    /// <summary>The picture on the card's face, behind its frame. Those of summons are also wallpapers.</summary>
    public static string Illustration(CardBook book, string name)
    {
        var card = book[name];
        var ground = Backdrops.Draw(card.Backdrop, Seed(name));
        var (definitions, body) = Figure(book, name, card.Mood, 200, 200 + card.Lower, card.Scale);
        // Summons fill their taller frame up to its rounded corners, and the whole screen as wallpapers.
        var (scale, radius) = (IllustrationScale(book, name), book.IsSummon(name) ? 32 : 0);
        return $"<svg xmlns='http://www.w3.org/2000/svg' width='440' height='616' viewBox='0 0 400 560' data-scale='{scale}'>" +
            $"<defs>{ground.Definitions}{definitions}<clipPath id='edge'><rect width='400' height='560' rx='{radius}'/></clipPath></defs>" +
            $"<g clip-path='url(#edge)'>{ground.Body}{body}</g>{(card.Index ? JokerIndex.Svg : "")}</svg>";
    }

    /// <summary>Pixels of an illustration to a unit of the canvas.</summary>
    internal static double IllustrationScale(CardBook book, string name) => book.IsSummon(name) ? 2 : 1.5;

    /// <summary>The figure on its base, as it stands on tables and boards.</summary>
    public static string Piece(CardBook book, string name)
    {
        var card = book[name];
        var (definitions, body) = Figure(book, name, card.Mood, 260, 200 + PieceLower(card), card.Scale * 0.94);
        var suit = Pen.ColourOf(book.SuitOf(name));
        return "<svg xmlns='http://www.w3.org/2000/svg' width='700' height='560' viewBox='-90 -30 700 560' data-pivot='.5 .1'><defs>" + definitions +
            Palette.Gradient("lacquer", "x1='0' y1='0' x2='0' y2='1'", (0, Tint.Parse("4C3295")), (0.5, Tint.Parse("22144C")), (1, Tint.Night)) +
            "<radialGradient id='ground'><stop offset='.5' stop-color='#0D0720' stop-opacity='.55'/><stop offset='1' stop-color='#0D0720' stop-opacity='0'/></radialGradient>" +
            "<clipPath id='foot'><path d='M-100 -60H620V330C580 404 392 386 372 428A112 32 0 0 1 148 428C128 386 -60 404 -100 330Z'/></clipPath></defs>" +
            $"<ellipse cx='260' cy='474' rx='180' ry='54' fill='url(#ground)'/>{Base}<path d='M130 442A132 40 0 0 0 390 442' fill='none' stroke='{suit}' stroke-width='10'/>" +
            $"<ellipse cx='260' cy='426' rx='132' ry='38' fill='{suit.Mix(Tint.Parse("160C33"), 0.6)}' stroke='url(#w)' stroke-width='5'/><g clip-path='url(#foot)'>{body}</g>" +
            "<path d='M148 428A112 32 0 0 0 372 428' fill='none' stroke='#12082A' stroke-width='9'/><path d='M148 428A112 32 0 0 0 372 428' fill='none' stroke='url(#w)' stroke-width='4.5'/></svg>";
    }

    /// <summary>How far a figure is moved down towards its base; what has no bust floats just above it.</summary>
    internal static double PieceLower(CardDefinition card) => card.Lower + (card.Bust == "" ? 40 : 0);

    /// <summary>A square portrait on its ground.</summary>
    public static string Portrait(CardBook book, string name, Mood mood)
    {
        var card = book[name];
        var ground = Backdrops.Draw(card.Backdrop, Seed(name));
        var (definitions, body) = Figure(book, name, mood, 200, 200 + card.Lower, card.Scale);
        return $"<svg xmlns='http://www.w3.org/2000/svg' width='320' height='320' viewBox='50 42 300 300'><defs>{ground.Definitions}{definitions}</defs>{ground.Body}{body}</svg>";
    }

    /// <summary>The figure alone, the middle of its face at a point.</summary>
    internal static (string Definitions, string Body) Figure(CardBook book, string name, Mood mood, double x, double y, double scale)
    {
        var card = book[name];
        return Sketch.Render(Compose(card), new Palette(card.Colours, card.Hair, card.Silver), book.SuitOf(name), $"translate({x} {y}) scale({scale})", mood);
    }

    private static int Seed(string name) => name.Aggregate(7, (seed, letter) => (seed * 31 + letter) % 1000003);

    private static Shape Compose(CardDefinition card)
    {
        var body = Parts(typeof(Busts), card.Bust) + Parts(typeof(Wholes), card.Whole) + Pen.Raise(Parts(typeof(Things), card.Thing));
        var head = Parts(name => Pen.Raise(ElementFinder.Element(typeof(Heads), name)), card.Head) + Parts(typeof(Crowns), card.Crown);
        var drop = (card.HeadScale - 1) * Chin;
        return Parts(typeof(Backs), card.Back) + Parts(typeof(Held), card.Behind) + Pen.At(body, 0, drop) +
            Pen.At(head, 0, 0, card.Tilt, card.HeadScale) + Pen.Raise(Parts(ElementFinder.InHand, card.Held));
    }

    private static Shape Parts(Type family, string names) => Parts(name => ElementFinder.Element(family, name), names);

    /// <summary>Reads names such as "sword", "robe:bca" (colours in another order) or "spear@-128,130,-10,.9" (place, turn, size).</summary>
    private static Shape Parts(Func<string, Shape> find, string names) => Pen.Each(names.Split(' ', StringSplitOptions.RemoveEmptyEntries), name =>
    {
        var part = Part().Match(name);
        if (!part.Success)
            throw new FormatException($"\"{name}\" is no name of a drawing element");
        var shape = find(part.Groups["name"].Value);
        if (part.Groups["order"].Success)
            shape = Pen.Repaint(shape, part.Groups["order"].Value);
        if (!part.Groups["place"].Success)
            return shape;
        double[] place = [.. part.Groups["place"].Value.Split(',').Select(double.Parse)];
        return Pen.At(shape, place[0], place[1], place.ElementAtOrDefault(2), place.Length > 3 ? place[3] : 1);
    });

    [GeneratedRegex(@"^(?<name>[\w-]+?)(:(?<order>[abc]{3}))?(@(?<place>-?[\d.]+(,-?[\d.]+){1,3}))?$")]
    private static partial Regex Part();
}
