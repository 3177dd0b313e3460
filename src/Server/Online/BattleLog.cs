using System.Text;
using System.Text.Json;
using Quorvel.Server.Api;
using Quorvel.Server.Sockets;
using static Quorvel.Shared.SocketField;

namespace Quorvel.Server.Online;

/// <summary>The records of one battle in the server's order, each wrapped with its number, its sender and its time.</summary>
public sealed class BattleLog
{
    /// <summary>Some fifty times what a long battle needs.</summary>
    public const int MostBytes = 2_000_000;

    /// <summary>All that a record can say, in itself and in its lists. Whatever else it brings would only burden the other side.</summary>
    private static readonly string[] Members = ["pid", "act", "gid", "spell", "id", "targets", "player", "uid", "cid", "elv", "life"];

    private readonly List<string> _records = [];
    private int _size;

    public int Count => _records.Count;

    public bool IsFull => _size >= MostBytes;

    /// <summary>All records as a JSON array.</summary>
    public string Text => $"[{string.Join(',', _records)}]";

    /// <summary>What a record does; null for none that belongs here.</summary>
    public static string? ActOf(JsonElement data) => data.Member("act").OneOf(BattleAct.Online);

    public RawJson Append(int sender, DateTimeOffset time, JsonElement data)
    {
        var record = Reply.Serialize(new Dictionary<string, object>
        {
            [Seq] = Count,
            [Uid] = sender,
            [Time] = time.ToUnixTimeMilliseconds(),
            [Data] = Keep(data)!,
        });
        _records.Add(Encoding.UTF8.GetString(record));
        _size += record.Length;
        return new RawJson(_records[^1]);
    }

    private static object? Keep(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.Object => new OrderedDictionary<string, object?>(
            value.EnumerateObject().Where(member => Members.Contains(member.Name)).Select(member => KeyValuePair.Create(member.Name, Keep(member.Value)))),
        JsonValueKind.Array => value.EnumerateArray().Select(Keep),
        JsonValueKind.True or JsonValueKind.False => value.GetBoolean(),
        JsonValueKind.Number when value.TryGetInt32(out var number) => number,
        _ => value.OneOf(BattleAct.Online),
    };
}
