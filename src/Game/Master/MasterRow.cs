using Quorvel.Game.Framework;
using Quorvel.Game.Net;

namespace Quorvel.Game.Master;

/// <summary>How the fields of master rows are read. Unlike the typed views these leave the row as it is.</summary>
internal static class MasterRow
{
    public static int Int(this JSONObject row, string key) => row[key] is var value && value != null ? value.AsInt : 0;

    public static float Float(this JSONObject row, string key) => row[key] is var value && value != null ? value.AsFloat : 0;

    public static string Text(this JSONObject row, string key) => row[key].Value;

    /// <summary>A name of an asset or another row: "0" or nothing means none.</summary>
    public static string? Name(this JSONObject row, string key) => NameOrNull(row.Text(key));

    public static string? NameOrNull(string text) => text is "" or "0" ? null : text;

    /// <summary>A text without which the row makes no sense.</summary>
    public static string Required(this JSONObject row, string key) =>
        row[key].Value is { Length: > 0 } text ? text : throw new FormatException($"\"{key}\" is missing");

    /// <summary>A date in Japan time as Unix seconds; 0 when the row leaves it open.</summary>
    public static long Date(this JSONObject row, string key) => row[key].Value is { Length: > 0 } date ? UnixTime.Parse(date) : 0;

    /// <summary>Numbers joined by commas; the row must have them.</summary>
    public static List<int> Ints(this JSONObject row, string key) => [.. row.Required(key).Split(',').Select(int.Parse)];
}
