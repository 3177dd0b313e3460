using System.Text;
using System.Text.Json;
using Quorvel.Server.Api;
using Quorvel.Server.Sockets;
using static Quorvel.Shared.SocketField;

namespace Quorvel.Server.Online;

/// <summary>The records of one battle in the server's order, each wrapped with its number, its sender and its time.</summary>
public sealed class BattleLog
{
    public const int MostRecords = 20_000;

    private static readonly string[] Acts =
    [
        BattleAct.StartPreTurn, BattleAct.Mulligan, BattleAct.EndPreTurn, BattleAct.StartTurn, BattleAct.Put, BattleAct.Attack,
        BattleAct.Summon, BattleAct.Buff, BattleAct.SelectTargets, BattleAct.CancelSelect, BattleAct.EndTurn, BattleAct.Surrender,
        BattleAct.Stamp, BattleAct.PlayerState,
    ];

    private readonly List<string> _records = [];

    public int Count => _records.Count;

    /// <summary>All records as a JSON array.</summary>
    public string Text => $"[{string.Join(',', _records)}]";

    /// <summary>
    /// What a record does; null for none that belongs here. Clients trim the names of members, so a padded one could show
    /// them another act or side than the server has seen.
    /// </summary>
    public static string? ActOf(JsonElement data) =>
        data.OneOf("act", Acts) is { } act && data.EnumerateObject().All(member => member.Name == member.Name.Trim()) ? act : null;

    public RawJson Append(int sender, DateTimeOffset time, JsonElement data)
    {
        var record = Reply.Serialize(new Dictionary<string, object>
        {
            [Seq] = Count,
            [Uid] = sender,
            [Time] = time.ToUnixTimeMilliseconds(),
            [Data] = new RawJson(data.GetRawText()),
        });
        _records.Add(Encoding.UTF8.GetString(record));
        return new RawJson(_records[^1]);
    }
}
