using System.Text.Json;
using Microsoft.Data.Sqlite;
using Quorvel.Server.Accounts;
using Quorvel.Server.Battles;

namespace Quorvel.Server.Storage;

/// <summary>
/// Players, each stored as one document. A request gets the same object for the same id; what it changed there is
/// written when it ends.
/// </summary>
public sealed class PlayerTable(SqliteConnection connection)
{
    private readonly Dictionary<int, (Player Player, string Stored)> _loaded = [];

    /// <summary>Null for an unknown player, and for one whose document cannot be read: nobody else is to suffer from that.</summary>
    public Player? Find(int id)
    {
        if (_loaded.TryGetValue(id, out var loaded))
        {
            return loaded.Player;
        }

        return connection.First("select data from player where id = $1", row => row.GetString(0), id) is { } data
            ? Load(id, data)
            : null;
    }

    /// <summary>Everybody whose document can be read.</summary>
    public List<Player> All() => Where("true");

    public List<Player> InBattle() => Where($"case when json_valid(data) then data ->> '$.{nameof(Player.Battle)}' end is not null");

    public void Add(Player player)
    {
        connection.Execute("insert into player (id, data) values ($1, '')", player.Id);
        _loaded.Add(player.Id, (player, ""));
    }

    public void Save()
    {
        foreach (var (id, (player, stored)) in _loaded)
        {
            var data = JsonSerializer.Serialize(player);
            if (data != stored)
            {
                connection.Execute("update player set data = $2 where id = $1", id, data);
                new StandingTable(connection).Write(player);
            }
        }
    }

    public void Forget() => _loaded.Clear();

    private List<Player> Where(string condition) =>
        [.. connection.All($"select id from player where {condition} order by id", row => row.GetInt32(0)).Select(Find).OfType<Player>()];

    private Player? Load(int id, string data)
    {
        try
        {
            var player = JsonSerializer.Deserialize<Player>(data)!;
            _loaded.Add(id, (player, data));
            return player;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
