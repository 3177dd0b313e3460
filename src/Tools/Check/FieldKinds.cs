/*
 * Judges a field by the kind that the schema gives it and returns the text of a fault, or null.
 * FindFault tries sound folders, card lists, references, spans such as 1-5 and finally the fixed
 * names, and the first group that knows the kind decides. A kind that none knows throws, because
 * then the schema is wrong and not the content.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Quorvel.Tools.Check;

/// <summary>Judges the value of one field by its kind.</summary>
internal sealed partial class FieldKinds(ContentFolder content, References references)
{
    /// <summary>
    /// Stands for "nothing" in sounds, card lists and references, where it is not looked up.
    /// </summary>
    private const string None = "0";

    private static readonly Dictionary<string, string> SoundFolders = new()
    {
        ["bgm"] = "sound/bgm/",
        ["se"] = "sound/se/",
        ["systemvoice"] = "sound/systemvoice/",
        ["voice"] = "sound/voice/",
    };

    /// <summary>What is wrong with a field that the row has; null when nothing is.</summary>
    public string? FindFault(string kind, Row row, string field, bool isRequired)
    {
        var text = row.Text(field);
        if (text.Length == 0)
        {
            return "an empty text vanishes with its key: leave it out or write \"0\"";
        }

        if (SoundFolders.TryGetValue(kind, out var folder))
        {
            // Brackets and commas only separate names, so "[12,0](15)" is read as 12, 0 and 15.
            // The 0 is skipped, and only the first missing sound is reported.
            return SoundNames().Matches(text).Select(name => name.Value).FirstOrDefault(name => name != None && !content.Exists($"{folder}{name}.ogg")) is { } missing
                ? $"there is no {folder}{missing}.ogg"
                : null;
        }

        if (kind == "cards")
        {
            return text.Split(',').FirstOrDefault(id => id != None && !references.Resolve("card", id)) is { } unknown ? $"no card {unknown}" : null;
        }

        if (References.IsKind(kind))
        {
            // An optional reference may be "0", and so may an effect even when it is required. Any
            // other required reference has to resolve "0" like a real id.
            var isNone = text == None && (!isRequired || kind == "effect");
            return isNone || references.Resolve(kind, text) ? null : $"no {kind} {text}";
        }

        // Both bounds are included: for 1-5 a 5 passes and a 6 does not. Bounds have no sign, so a
        // range from -1 needs a named kind, as week has.
        if (Span().Match(kind) is { Success: true } span)
        {
            return IsWhole(row, field) && row.Int(field) >= int.Parse(span.Groups[1].Value) && row.Int(field) <= int.Parse(span.Groups[2].Value)
                ? null
                : $"{text} is not one of {kind}";
        }

        // For a page, the part from the question mark on is cut off before the file is looked up.
        // For a link only the beginning is tested.
        var fits = kind switch
        {
            "any" => true,
            "int" => IsWhole(row, field),
            "number" => row[field]!.GetValueKind() == JsonValueKind.Number,
            "text" => row[field]!.GetValueKind() == JsonValueKind.String,
            "ints" => text.Split(',').All(part => int.TryParse(part, out _)),
            "date" => DateTime.TryParseExact(text, "yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture, DateTimeStyles.None, out _),
            "week" => IsWhole(row, field) && row.Int(field) is >= -1 and <= 6,
            "race" => row.Int(field) is (>= 1 and <= 7) or 16,
            "page" => content.Exists("webview/" + text.Split('?')[0]),
            "link" => text.StartsWith("scene/", StringComparison.Ordinal) || text.StartsWith("https://", StringComparison.Ordinal),
            _ => throw new InvalidOperationException($"The schema names an unknown kind \"{kind}\"."),
        };
        return fits ? null : $"\"{text}\" is no {kind}";
    }

    /// <summary>
    /// The field must be present. A number in quotes fails by its JSON kind, and 5.5 or 3000000000
    /// fails because it does not fit an int.
    /// </summary>
    private static bool IsWhole(Row row, string field) => row[field]!.GetValueKind() == JsonValueKind.Number && int.TryParse(row.Text(field), out _);

    [GeneratedRegex(@"[^(\[\]),]+")]
    private static partial Regex SoundNames();

    [GeneratedRegex(@"^(\d+)-(\d+)$")]
    private static partial Regex Span();
}
