using System.Globalization;
using Quorvel.Game.Framework;
using Quorvel.Game.Master.Formulas;
using Quorvel.Game.Net;

namespace Quorvel.Server.Master;

/// <summary>A folder of tables, read with the game's own JSON model so that client and server get the same numbers.</summary>
public sealed class TableFolder(string path, Action<string> log)
{
    /// <summary>The rows of a table. A file that is missing or broken is reported and counts as empty.</summary>
    public IReadOnlyList<JSONObject> Rows(string name) => [.. Read(name)?.Childs ?? []];

    /// <summary>The rows of a table whose keys are names.</summary>
    public IEnumerable<(string Name, JSONObject Row)> Named(string name)
    {
        if (Read(name) is JSONClass table)
        {
            foreach (var (key, row) in table)
            {
                yield return (key, row);
            }
        }
    }

    /// <summary>The rows of a table whose keys are ids.</summary>
    public IEnumerable<(int Id, JSONObject Row)> Keyed(string name) =>
        Named(name).Select(row => (int.Parse(row.Name, CultureInfo.InvariantCulture), row.Row));

    public JSONObject? Read(string name)
    {
        try
        {
            return JSONObject.Parse(File.ReadAllText(Path.Combine(path, name)));
        }
        catch (Exception e) when (e is IOException or FormatException)
        {
            log($"Table {name} cannot be read: {e.Message}");
            return null;
        }
    }
}

internal static class TableRow
{
    /// <summary>When the row is open. Without a weekday it is open on Sundays, as for the client.</summary>
    public static ValidityWindow Window(this JSONObject row) => new(row.Date("start"), row.Date("end"), row["w"].AsInt);

    public static long Date(this JSONObject row, string key) =>
        row[key] is var date && date != null ? UnixTime.Parse(date.Value) : 0;
}
