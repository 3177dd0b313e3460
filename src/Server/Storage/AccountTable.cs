using System.Security.Cryptography;
using Microsoft.Data.Sqlite;

namespace Quorvel.Server.Storage;

/// <summary>A device that has signed in, and the player it opens once there is one.</summary>
public sealed record Account(int Id, int? Player);

/// <summary>Accounts by device id. The id is the device's login secret, so only its hash is kept.</summary>
public sealed class AccountTable(SqliteConnection connection)
{
    public Account? Find(int id) => connection.First("select id, player from account where id = $1", Read, id);

    public Account? Find(ReadOnlySpan<byte> device) =>
        connection.First("select id, player from account where device = $1", Read, SHA256.HashData(device));

    public Account FindOrAdd(ReadOnlySpan<byte> device) =>
        Find(device)
        ?? new Account(connection.Insert("insert into account (device) values ($1)", SHA256.HashData(device)), null);

    public void SetPlayer(int account, int player) =>
        connection.Execute("update account set player = $2 where id = $1", account, player);

    private static Account Read(SqliteDataReader row) => new(row.GetInt32(0), row.IsDBNull(1) ? null : row.GetInt32(1));
}
