namespace Quorvel.Game.Master;

/// <summary>How the fields of master rows are read. Unlike the typed views these leave the row as it is.</summary>
internal static class MasterRow
{
    /// <summary>A row without fields, from which stand-ins for missing rows are made.</summary>
    public static readonly JSONObject Empty = new JSONClass();

    public static int Int(this JSONObject row, string key) => row[key] is var value && value != null ? value.AsInt : 0;

    public static float Float(this JSONObject row, string key) => row[key] is var value && value != null ? value.AsFloat : 0;

    /// <summary>A chance in percent as thousandths of it, so that 100000 is certain.</summary>
    public static int Ratio(this JSONObject row, string key) => (int)(row.Float(key) * 1000);

    public static string Text(this JSONObject row, string key) => row[key].Value;

    /// <summary>A name of an asset or another row: "0" or nothing means none.</summary>
    public static string? Name(this JSONObject row, string key) => NameOrNull(row.Text(key));

    public static string? NameOrNull(string text) => text is "" or "0" ? null : text;

    /// <summary>A text without which the row makes no sense.</summary>
    public static string Required(this JSONObject row, string key) =>
        row[key].Value is { Length: > 0 } text ? text : throw new FormatException($"\"{key}\" is missing");

    /// <summary>A date in Japan time as Unix seconds; 0 when the row leaves it open.</summary>
    public static long Date(this JSONObject row, string key) => row[key].Value is { Length: > 0 } date ? UnixTime.Parse(date) : 0;

    /// <summary>Card numbers joined by commas as a mask with bit n - 1 for each number n; 0 sets none.</summary>
    public static int NumberMask(this JSONObject row, string key) =>
        row.Ints(key).Where(number => number != 0).Aggregate(0, (mask, number) => mask | (1 << (number - 1)));

    /// <summary>Numbers joined by commas; the row must have them.</summary>
    public static List<int> Ints(this JSONObject row, string key) => [.. row.Required(key).Split(',').Select(int.Parse)];
}
