using System.Globalization;

namespace Quorvel.Server.Master;

/// <summary>
/// A folder of tables, read with the game's own JSON model so that client and server get the same numbers. A table that is
/// missing or broken is an <see cref="IOException"/>: a server without it would book wrongly for good.
/// </summary>
public sealed class TableFolder(string path)
{
    /// <summary>The rows of a table.</summary>
    public IReadOnlyList<JSONObject> Rows(string name) => Rows(name, static row => row);

    /// <summary>What the rows of a table say. One that makes no sense breaks the table.</summary>
    public IReadOnlyList<T> Rows<T>(string name, Func<JSONObject, T> read) => Read<IReadOnlyList<T>>(name, table => [.. table.Childs.Select(read)]);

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

    public JSONObject Read(string name) => Read(name, static table => table);

    private T Read<T>(string name, Func<JSONObject, T> read)
    {
        var file = Path.Combine(path, name);
        try
        {
            return read(JSONObject.Parse(File.ReadAllText(file)) ?? throw new FormatException("It is empty."));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException)
        {
            throw new IOException($"The server's table {file} cannot be read: {e.Message}", e);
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
