using System.Text.RegularExpressions;
using Quorvel.Tools.Art.Drawing;
using Quorvel.Tools.Art.Elements;

namespace Quorvel.Tools.Art;

/// <summary>Draws the pictures of cards, monsters and people from their definitions.</summary>
public static partial class CardArt
{
    /// <summary>Where the figures stand: a lacquered base with a ring in the suit's colour; the bust grows out of it.</summary>
    private const string Base = "<path d='M128 426V456A132 40 0 0 0 392 456V426Z' fill='url(#lacquer)' stroke='url(#w)' stroke-width='4'/>";

    /// <summary>The middle and the lower end of a base, and how much smaller figures are on it.</summary>
    private const double PieceMiddle = 260, PieceFoot = 496, PieceScale = 0.94;

    /// <summary>Busts whose own arms make room for those that are thrown up in triumph. All players throw up theirs.</summary>
    private static readonly string[] _restingArms = ["brute", "engine", "fighter"];

    /// <summary>Where the tab with number and suit ends on an illustration, seen from the left.</summary>
    public const int IndexEdge = 90;

    /// <summary>How far below the middle of the face a head sits on its bust.</summary>
    private const double Chin = 44;

    /// <summary>The picture on the card's face, behind its frame. Those of summons are also wallpapers.</summary>
    public static string Illustration(CardBook book, string name)
    {
        var card = book[name];
        var ground = Backdrops.Draw(card.Backdrop, Seed(name));
        var (definitions, body) = OnCard(book, name);
        // Summons fill their taller frame up to its rounded corners, and the whole screen as wallpapers.
        var (scale, radius) = (IllustrationScale(book, name), book.IsSummon(name) ? 32 : 0);
        return $"<svg xmlns='http://www.w3.org/2000/svg' width='440' height='616' viewBox='0 0 400 560' data-scale='{scale}'>" +
            $"<defs>{ground.Definitions}{definitions}<clipPath id='edge'><rect width='400' height='560' rx='{radius}'/></clipPath></defs>" +
            $"<g clip-path='url(#edge)'>{ground.Body}{body}</g>{(card.Index ? JokerIndex.Svg : "")}</svg>";
    }

    /// <summary>What of a figure reaches over its card's frame, in the place and size of the illustration; the canvas is larger and its pivot lies in the illustration's middle.</summary>
    public static string Overlap(CardBook book, string name)
    {
        // The frame with its crest and side ornaments, which reach into the picture; those of summons hide more of it.
        var inset = book.IsSummon(name) ? 10 : 0;
        var (side, top) = (8 + inset, 12 + inset);
        // Behind the index a figure ends at the frame: a tip above the number would belong to nothing.
        var corner = book.IsSummon(name) ? "M-50 -64" : $"M-50 0H{IndexEdge}V-64";
        var frame = $"{corner}H450V476H{400 - side}V330H{380 - side}V195H{400 - side}V{top}H262V{top + 42}H138V{top}H{side}V195H{side + 20}V330H{side}V476H-50Z";
        var (definitions, body) = OnCard(book, name, book[name].Over!.Parts);
        return $"<svg xmlns='http://www.w3.org/2000/svg' width='550' height='594' viewBox='-50 -64 500 540' data-scale='{IllustrationScale(book, name)}'>" +
            $"<defs>{definitions}<mask id='frame' maskUnits='userSpaceOnUse' x='-50' y='-64' width='500' height='540'><path d='{frame}' fill='#fff'/></mask></defs><g mask='url(#frame)'>{body}</g></svg>";
    }

    /// <summary>The ground of a card alone, which the home screen stretches over windows of any shape.</summary>
    public static string Ground(CardBook book, string name)
    {
        var ground = Backdrops.Draw(book[name].Backdrop, Seed(name));
        return $"<svg xmlns='http://www.w3.org/2000/svg' width='440' height='616' viewBox='0 0 400 560' data-scale='1.5'><defs>{ground.Definitions}</defs>{ground.Body}</svg>";
    }

    /// <summary>The figure that stands before this ground. Heads, ears and crowns fit between the home screen's columns of buttons.</summary>
    public static string HomeFigure(CardBook book, string name)
    {
        const double Width = 1440, Height = 1440, Between = 660, Above = 390, Largest = 2.6;
        var (card, (left, top, right)) = (book[name], HeadOf(book, name));
        var own = card.Scale * PieceScale;
        var scale = Math.Min(Largest, Math.Min(Between / (right - left), Above / -top) / own);
        var x = PieceMiddle + (left + right) / 2 * own - Width / 2 / scale;
        // The base stands in the mist above the banners; a tall figure goes down behind them.
        var y = Math.Min(PieceFoot - 1150 / scale, 200 + PieceLower(card) + top * own - 330 / scale);
        return $"<svg xmlns='http://www.w3.org/2000/svg' width='{Width}' height='{Height}' viewBox='{x} {y} {Width / scale} {Height / scale}' data-scale='0.8'>{OnBase(book, name)}</svg>";
    }

    /// <summary>How far the head with what it wears reaches from the middle of the face, measured on a small picture of it.</summary>
    private static (double Left, double Top, double Right) HeadOf(CardBook book, string name)
    {
        const int Side = 200, Reach = 400;
        var parts = book[name].Head == "" ? "bust" : "head";
        var (definitions, body) = Figure(book, name, Mood.Calm, 0, 0, 1, parts);
        using var picture = SvgRaster.Draw($"<svg xmlns='http://www.w3.org/2000/svg' width='{2 * Reach}' height='{2 * Reach}' viewBox='{-Reach} {-Reach} {2 * Reach} {2 * Reach}'><defs>{definitions}</defs>{body}</svg>", Side, Side);
        var solid = Enumerable.Range(0, Side * Side).Select(i => (X: i % Side, Y: i / Side)).Where(dot => picture.GetPixel(dot.X, dot.Y).Alpha > 200).ToList();
        return (At(solid.Min(dot => dot.X)), At(solid.Min(dot => dot.Y)), At(solid.Max(dot => dot.X) + 1));

        static double At(int dot) => dot * 2.0 * Reach / Side - Reach;
    }

    /// <summary>How large the figure stands on its card, and how far below the usual place.</summary>
    internal static (double Scale, double Lower) Stance(CardDefinition card) => card.Over is { } over ? (over.Scale, over.Lower) : (card.Scale, card.Lower);

    /// <summary>Pixels of an illustration to a unit of the canvas.</summary>
    internal static double IllustrationScale(CardBook book, string name) => book.IsSummon(name) ? 2 : 1.5;

    /// <summary>The figure on its base, as it stands on tables and boards.</summary>
    public static string Piece(CardBook book, string name) =>
        $"<svg xmlns='http://www.w3.org/2000/svg' width='700' height='560' viewBox='-90 -30 700 560' data-pivot='.5 .1' data-scale='{(book.IsLarge(name) ? 2.3 : 1)}'>{OnBase(book, name)}</svg>";

    private static string OnBase(CardBook book, string name)
    {
        var card = book[name];
        var (definitions, body) = Figure(book, name, card.Mood, PieceMiddle, 200 + PieceLower(card), card.Scale * PieceScale);
        var suit = Pen.ColourOf(book.SuitOf(name));
        return "<defs>" + definitions +
            Palette.Gradient("lacquer", "x1='0' y1='0' x2='0' y2='1'", (0, Tint.Parse("4C3295")), (0.5, Tint.Parse("22144C")), (1, Tint.Night)) +
            "<radialGradient id='ground'><stop offset='.5' stop-color='#0D0720' stop-opacity='.55'/><stop offset='1' stop-color='#0D0720' stop-opacity='0'/></radialGradient>" +
            "<clipPath id='foot'><path d='M-100 -60H620V330C580 404 392 386 372 428A112 32 0 0 1 148 428C128 386 -60 404 -100 330Z'/></clipPath></defs>" +
            $"<ellipse cx='260' cy='474' rx='180' ry='54' fill='url(#ground)'/>{Base}<path d='M130 442A132 40 0 0 0 390 442' fill='none' stroke='{suit}' stroke-width='10'/>" +
            $"<ellipse cx='260' cy='426' rx='132' ry='38' fill='{suit.Mix(Tint.Parse("160C33"), 0.6)}' stroke='url(#w)' stroke-width='5'/><g clip-path='url(#foot)'>{body}</g>" +
            "<path d='M148 428A112 32 0 0 0 372 428' fill='none' stroke='#12082A' stroke-width='9'/><path d='M148 428A112 32 0 0 0 372 428' fill='none' stroke='url(#w)' stroke-width='4.5'/>";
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

    /// <summary>A half figure without ground, for the great moments: it grows out of the lower edge of the screen, or of a band.</summary>
    public static string Hero(CardBook book, string name, Mood mood)
    {
        var card = book[name];
        // What has no bust to be cut off is shown whole, and larger.
        var (lower, scale) = card.Bust == "" ? (130, 1.35) : (0, 1.0);
        var (definitions, body) = Figure(book, name, mood, 0, card.Lower + lower, card.Scale * scale);
        return $"<svg xmlns='http://www.w3.org/2000/svg' width='600' height='720' viewBox='-300 -320 600 720' data-scale='1.75' data-pivot='.5 0'><defs>{definitions}</defs>{body}</svg>";
    }

    /// <summary>The figure alone, the middle of its face at a point.</summary>
    internal static (string Definitions, string Body) Figure(CardBook book, string name, Mood mood, double x, double y, double scale, string parts = "")
    {
        var card = book[name];
        var cheers = book.IsSkin(name) || _restingArms.Any(card.Bust.StartsWith);
        return Sketch.Render(Compose(card, parts, mood, cheers), new Palette(card.Colours, card.Hair, card.Silver), book.SuitOf(name), $"translate({x} {y}) scale({scale})", mood);
    }

    private static (string Definitions, string Body) OnCard(CardBook book, string name, string parts = "")
    {
        var (scale, lower) = Stance(book[name]);
        return Figure(book, name, book[name].Mood, 200, 200 + lower, scale, parts);
    }

    private static int Seed(string name) => name.Aggregate(7, (seed, letter) => (seed * 31 + letter) % 1000003);

    /// <param name="parts">Only these, see <see cref="Art.Overlap"/>; all where it is empty.</param>
    private static Shape Compose(CardDefinition card, string parts, Mood mood, bool cheers)
    {
        var drop = (card.HeadScale - 1) * Chin;
        var (bow, lean) = mood switch { Mood.Joyful => (-10, -card.Tilt), Mood.Sad => (24, card.Tilt + (card.Tilt < 0 ? -7 : 7)), _ => (0, card.Tilt) };
        return Layer("back", () => Parts(typeof(Backs), card.Back)) + Layer("behind", () => Parts(typeof(Held), card.Behind)) +
            Layer("bust", () => Pen.At(Parts(typeof(Busts), card.Bust) + Parts(typeof(Wholes), card.Whole) + Pen.Raise(Parts(typeof(Things), card.Thing)), 0, drop)) +
            Layer("head", () => Pen.At(Parts(name => Pen.Raise(ElementFinder.Element(typeof(Heads), name)), card.Head) + Parts(typeof(Crowns), card.Crown), 0, bow, lean, card.HeadScale)) +
            Layer("held", () => mood == Mood.Joyful && cheers ? Pen.At(Triumph(card), 0, drop) : Pen.Raise(Parts(ElementFinder.InHand, card.Held)));

        Shape Layer(string name, Func<Shape> draw) => parts == "" || parts.Contains(name) ? draw() : Pen.Nothing;
    }

    /// <summary>Both arms go up, in sleeves of the coat's colours, and with them what is held.</summary>
    private static Shape Triumph(CardDefinition card)
    {
        var arms = Busts.RaisedArms(isHolding: card.Held != "");
        if (Part().Match(card.Bust).Groups["order"] is { Success: true, Value: var order })
            arms = Pen.Repaint(arms, order);
        return card.Held == "" ? arms : arms + Pen.Raise(Pen.At(ElementFinder.ByItsGrip(card.Held.Split('@')[0]), 174, -30, 4, 0.8));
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
