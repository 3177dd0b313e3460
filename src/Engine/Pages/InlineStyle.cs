/*
 * Reads one element's tag and style attribute into a record. The tag sets the starting weight,
 * then the rules apply from left to right, so a later one wins. Parent elements are not consulted.
 */
using System.Globalization;
using AngleSharp.Dom;
using Quorvel.Engine.Ui;

namespace Quorvel.Engine.Pages;

/// <summary>What an element's style attribute says, as far as pages of the game use it.</summary>
internal readonly record struct InlineStyle(string? Colour, bool IsBold, float? Pixels, TextAlign? Align)
{
    public static InlineStyle Of(IElement element)
    {
        var style = new InlineStyle(null, element.LocalName is "b" or "strong" or "dt", null, null);
        foreach (var rule in (element.GetAttribute("style") ?? "").Split(';'))
        {
            // Without a colon the index is -1, so the name comes out empty and the rule changes
            // nothing.
            var colon = rule.IndexOf(':', StringComparison.Ordinal);
            var value = rule[(colon + 1)..].Trim();
            // An unreadable value still replaces an earlier one: color:#fff;color:red ends as
            // null. Likewise font-weight:normal takes the bold from a b element.
            style = rule[..Math.Max(colon, 0)].Trim().ToLowerInvariant() switch
            {
                "color" => style with { Colour = Hex(value) },
                "font-weight" => style with { IsBold = value is "bold" or "bolder" or "600" or "700" or "800" or "900" },
                "font-size" => style with { Pixels = ReadPixels(value) },
                "text-align" => style with { Align = value switch { "center" => TextAlign.Middle, "right" => TextAlign.End, _ => TextAlign.Start } },
                _ => style,
            };
        }

        return style;
    }

    /// <summary>
    /// 12.5px gives 12.5, 2px is raised to 4, and 1em gives null.
    /// </summary>
    private static float? ReadPixels(string value) => value.EndsWith("px", StringComparison.Ordinal)
        && float.TryParse(value[..^2], CultureInfo.InvariantCulture, out var pixels) ? Math.Clamp(pixels, 4, 200) : null;

    /// <summary>#RGB and #RRGGBB as RRGGBB; null for anything else.</summary>
    private static string? Hex(string value)
    {
        var digits = value.TrimStart('#');
        // Equal lengths mean there was no # to trim, so a bare fff is refused.
        if (value.Length == digits.Length || digits.Length is not (3 or 6) || !digits.All(char.IsAsciiHexDigit))
        {
            return null;
        }

        // Doubles each digit: fa0 becomes ffaa00.
        return digits.Length == 6 ? digits : string.Concat(digits.Select(static digit => new string(digit, 2)));
    }
}
