using System.Xml.Linq;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Engine.Assets.Markup;

/// <summary>
/// Names for colours and fonts, and looks: sets of attributes that the elements of a kind take over by their style's
/// name. A look without a name holds for all elements of its kind.
/// </summary>
internal sealed class StyleSheet : IAsset
{
    private readonly Dictionary<string, Colour> _colours = [];
    private readonly Dictionary<string, XElement> _fonts = [];
    private readonly Dictionary<string, FontAsset?> _loadedFonts = [];
    private readonly Dictionary<(string Kind, string Name), XElement> _looks = [];

    public StyleSheet(XElement? root)
    {
        foreach (var element in root?.Elements() ?? [])
        {
            var (kind, name) = (element.Name.LocalName, element.Attribute("name")?.Value ?? "");
            var isNew = kind switch
            {
                "colour" => _colours.TryAdd(name, ParseColour(element)),
                "font" => _fonts.TryAdd(name, element),
                _ => _looks.TryAdd((kind, name), element),
            };
            if (!isNew)
            {
                MarkupScope.Report(element, $"There are two {kind} styles named \"{name}\".");
            }
        }
    }

    public string Name => "styles";

    /// <summary>A font by its name, followed by the one that has the characters it lacks; null when there is none.</summary>
    public FontAsset? FindFont(string name, Func<Type, string, IAsset?> find)
    {
        if (!_fonts.TryGetValue(name, out var element) || _loadedFonts.TryGetValue(name, out var font))
        {
            return _loadedFonts.GetValueOrDefault(name);
        }

        // A font that follows itself finds nothing here.
        _loadedFonts[name] = null;
        font = find(typeof(FontAsset), element.Attribute("file")?.Value ?? "") as FontAsset;
        if (font is null)
        {
            MarkupScope.Report(element, $"The font {name} has no file.");
        }
        else if (element.Attribute("next") is { } next)
        {
            font = new(font.Name, font.File) { Next = FindFont(next.Value, find) };
        }

        return _loadedFonts[name] = font;
    }

    /// <summary>A colour by its name or its hexadecimal digits, also with a part of its alpha: "gold1 50%".</summary>
    public Colour? FindColour(string text)
    {
        var words = MarkupValues.Split(text, ' ');
        if (words.Length is not (1 or 2) || (!_colours.TryGetValue(words[0], out var colour) && !TryParse(words[0], out colour)))
        {
            return null;
        }

        return words.Length == 1 ? colour
            : words[1].EndsWith('%') && float.TryParse(words[1][..^1], out var percent) ? colour.WithAlpha(colour.A * percent / 100)
            : null;
    }

    /// <summary>The attributes of a look for a kind of element, after those of the looks that it builds on; null when there is none.</summary>
    public IEnumerable<XAttribute>? Find(string kind, string name = "") =>
        Find((char.ToLowerInvariant(kind[0]) + kind[1..], name), depth: 0);

    private IEnumerable<XAttribute>? Find((string Kind, string Name) key, int depth)
    {
        if (!_looks.TryGetValue(key, out var look) || depth > _looks.Count)
        {
            return null;
        }

        var own = look.Attributes().Where(static attribute => attribute.Name.LocalName is not ("name" or "style"));
        return MarkupValues.Split(look.Attribute("style")?.Value ?? "", ' ')
            .SelectMany(other => Find((key.Kind, other), depth + 1) ?? Missing(look, other))
            .Concat(own);
    }

    private static XAttribute[] Missing(XElement look, string other)
    {
        MarkupScope.Report(look, $"There is no {look.Name.LocalName} style {other}, or it builds on itself.");
        return [];
    }

    private static Colour ParseColour(XElement element)
    {
        if (!TryParse(element.Attribute("value")?.Value ?? "", out var colour))
        {
            MarkupScope.Report(element, "A colour needs a value of 6 or 8 hexadecimal digits.");
        }

        return colour;
    }

    private static bool TryParse(string hex, out Colour colour)
    {
        var isColour = hex.Length is 6 or 8 && hex.All(char.IsAsciiHexDigit);
        colour = isColour ? Colour.Parse(hex) : Colour.White;
        return isColour;
    }
}
