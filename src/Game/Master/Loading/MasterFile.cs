using Quorvel.Game.Net;

namespace Quorvel.Game.Master;

/// <summary>
/// Reads the rows of master files. A bad row is logged and left out; a missing or broken file has no rows, so that the
/// tables after it still load.
/// </summary>
internal static class MasterFile
{
    /// <summary>The whole file; one that is missing or broken has no children.</summary>
    public static JSONObject Fetch(string file)
    {
        var root = MasterRow.Empty;
        ApiRequest.GetMasterData(file, response => root = response);
        return root;
    }

    /// <summary>Reads a file whose rows stand one after another.</summary>
    public static void ReadRows(string file, string table, Action<JSONObject> read) =>
        ReadRows(Fetch(file), row => $"{table} {row["id"].Value}", read);

    public static void ReadRows(JSONObject rows, Func<JSONObject, string> describe, Action<JSONObject> read)
    {
        foreach (var row in rows.Childs)
        {
            try
            {
                read(row);
            }
            catch (Exception failure)
            {
                GameLog.Error(describe(row));
                GameLog.Error(failure.Message);
            }
        }
    }

    /// <summary>Reads a file whose rows are keyed by their id.</summary>
    public static void ReadKeyed(string file, string table, Action<int, JSONObject> read) =>
        ReadNamed(file, table, (key, row) => read(int.Parse(key), row));

    /// <summary>Reads a file whose rows are keyed by a name.</summary>
    public static void ReadNamed(string file, string table, Action<string, JSONObject> read)
    {
        var rows = Fetch(file);
        var index = 0;
        ReadRows(rows, _ => $"{table} {rows.Key(index - 1)}", row => read(rows.Key(index++), row));
    }
}
