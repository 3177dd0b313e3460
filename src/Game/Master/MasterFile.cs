using Quorvel.Engine;
using Quorvel.Game.Net;

namespace Quorvel.Game.Master;

/// <summary>
/// Reads the rows of one master file. A bad row is logged and left out; a missing or broken file has no rows, so that
/// the tables after it still load.
/// </summary>
internal static class MasterFile
{
    /// <summary>Reads a file whose rows stand in an array.</summary>
    public static void ReadRows(string file, string table, Action<JSONObject> read)
    {
        foreach (var row in Fetch(file).Childs)
        {
            ReadRow(table, row["id"].Value, row, read);
        }
    }

    /// <summary>Reads a file whose rows are keyed by their id.</summary>
    public static void ReadKeyed(string file, string table, Action<int, JSONObject> read) =>
        ReadNamed(file, table, (key, row) => read(int.Parse(key), row));

    /// <summary>Reads a file whose rows are keyed by a name.</summary>
    public static void ReadNamed(string file, string table, Action<string, JSONObject> read)
    {
        if (Fetch(file) is not JSONClass rows)
        {
            return;
        }
        foreach (var (key, row) in rows)
        {
            ReadRow(table, key, row, row => read(key, row));
        }
    }

    private static JSONObject Fetch(string file)
    {
        JSONObject root = JSONLazyCreator.Inert;
        ApiRequest.GetMasterData(file, response => root = response);
        return root;
    }

    private static void ReadRow(string table, string id, JSONObject row, Action<JSONObject> read)
    {
        try
        {
            read(row);
        }
        catch (Exception failure)
        {
            GameLog.Error($"{table} {id}");
            GameLog.Error(failure.Message);
        }
    }
}
