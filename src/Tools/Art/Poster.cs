using System.Text.Json;
using System.Text.RegularExpressions;
using Quorvel.Tools.Art.Drawing;

namespace Quorvel.Tools.Art;

/// <summary>A picture put together from a ground, figures of cards and lettering: banners, title pictures, chat stamps.</summary>
public sealed partial record Poster
{
    /// <summary>Width and height.</summary>
    public required int[] Size { get; init; }

    /// <summary>A drawing as the ground, and the y at which it begins.</summary>
    public string Scene { get; init; } = "";

    public int From { get; init; }

    /// <summary>Colours from left to right, with rays over them, in place of a scene; none for a clear ground.</summary>
    public string Colours { get; init; } = "";

    /// <summary>"NAME@X,Y,SIZE", the place being the middle of the face; several divided by spaces, the first lowest. A mood may stand behind the name: "aoi:Shouting@90,80,1".</summary>
    public string Figures { get; init; } = "";

    /// <summary>Radius of a medal in the middle, in which the figures sit: they end at its lower rim and may rise above the upper one.</summary>
    public int Medal { get; init; }

    /// <summary>A drawing laid over the figures: mist, a fade.</summary>
    public string Front { get; init; } = "";

    public string Title { get; init; } = "";

    /// <summary>Left end of the title's foot, and its size.</summary>
    public int[] TitleAt { get; init; } = [40, 90, 50];

    public string Note { get; init; } = "";

    /// <summary>Changes with all that goes into the picture.</summary>
    internal string Source(string content, CardBook book) => JsonSerializer.Serialize(this) +
        string.Concat(Figure().Matches(Figures).Select(figure => book.Find(figure.Groups["name"].Value))) +
        string.Concat(new[] { Scene, Front }.Where(drawing => drawing != "").Select(drawing => File.GetLastWriteTimeUtc(Path.Combine(content, drawing + ".svg")).Ticks));

    internal string Draw(string content, CardBook book, Lettering lettering)
    {
        if (Size is not [var width, var height] || TitleAt is not [var left, var foot, var size])
            throw new FormatException("\"size\" needs two numbers and \"titleAt\" three");
        var figures = Figures.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select((figure, i) => Place(book, figure, $"f{i}"));
        return $"<svg xmlns='http://www.w3.org/2000/svg' width='{width}' height='{height}' viewBox='0 0 {width} {height}'>{Ground(content, width, height)}{InMedal(string.Concat(figures), width, height)}{Scenery(content, Front, 0, "o")}" +
            (Title == "" ? "" : lettering.Line(Title, left, foot, size, "#FFFCF3")) +
            (Note == "" ? "" : lettering.Line(Note, left, foot + size * 1.05, size * 0.56, "#FFF6C9")) + "</svg>";
    }

    private static string Place(CardBook book, string figure, string prefix)
    {
        var match = Figure().Match(figure);
        if (!match.Success)
            throw new FormatException($"\"{figure}\" is no figure with its place");
        var name = match.Groups["name"].Value;
        var mood = match.Groups["mood"] is not { Success: true, Value: var own } ? book[name].Mood
            : Enum.TryParse<Mood>(own, out var named) ? named : throw new FormatException($"\"{own}\" is no mood");
        var (definitions, body) = CardArt.Figure(book, name, mood,
            double.Parse(match.Groups["x"].Value), double.Parse(match.Groups["y"].Value), double.Parse(match.Groups["size"].Value));
        return Prefixed($"<defs>{definitions}</defs>{body}", prefix);
    }

    /// <summary>Drawings that share a file must not share the names of their paints.</summary>
    private static string Prefixed(string svg, string prefix) => Id().Replace(svg, found => found.Value + prefix);

    /// <summary>What is inside another drawing.</summary>
    private static string Scenery(string content, string drawing, int from, string prefix)
    {
        if (drawing == "")
            return "";
        var file = Path.Combine(content, drawing + ".svg");
        var svg = File.Exists(file) ? File.ReadAllText(file) : throw new FormatException($"There is no drawing {drawing}");
        return $"<g transform='translate(0 {-from})'>{Prefixed(svg[(svg.IndexOf('>') + 1)..svg.LastIndexOf('<')], prefix)}</g>";
    }

    private string InMedal(string figures, int width, int height) => Medal == 0 ? figures :
        $"<clipPath id='medal'><path d='M0 0H{width}V{height / 2}H{width / 2 + Medal}a{Medal} {Medal} 0 0 1 {-2 * Medal} 0H0Z'/></clipPath><g clip-path='url(#medal)'>{figures}</g>";

    private string Ground(string content, int width, int height)
    {
        if (Scene != "")
            return Scenery(content, Scene, From, "s");
        if (Colours == "")
            return "";
        var colours = Palette.Ramp(Colours);
        var rays = string.Concat(Enumerable.Range(0, 24).Select(i => $"<path d='M0 0L-{width * 0.08} -{width * 1.5}H{width * 0.02}Z' transform='translate({width * 0.8} {height * 0.6}) rotate({i * 15})' fill='#fff' fill-opacity='.12'/>"));
        return "<defs>" + Palette.Gradient("ground", "x1='0' y1='0' x2='1' y2='0'", [.. colours.Select((colour, i) => ((double)i / (colours.Length - 1), colour))]) +
            $"</defs><rect width='{width}' height='{height}' fill='url(#ground)'/>{rays}";
    }

    [GeneratedRegex(@"(?<=^|\s)(?<name>[\w-]+)(:(?<mood>[A-Za-z]+))?@(?<x>-?[\d.]+),(?<y>-?[\d.]+),(?<size>[\d.]+)(?=$|\s)")]
    private static partial Regex Figure();

    [GeneratedRegex(@"(?<=\s)id=[""']|url\(#|href=[""']#")]
    private static partial Regex Id();
}
