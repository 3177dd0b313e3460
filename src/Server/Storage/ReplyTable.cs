using Microsoft.Data.Sqlite;
using Quorvel.Server.Api;

namespace Quorvel.Server.Storage;

/// <summary>
/// The replies to signed calls of the last month. A client that lost a reply sends the identical call again, perhaps after
/// a night or a holiday with its question still open, and must get the same answer, with nothing booked twice.
/// </summary>
public sealed class ReplyTable(SqliteConnection connection)
{
    private const int SecondsKept = 30 * 24 * 60 * 60;

    /// <summary>The stored reply and a hash of the call that it answered.</summary>
    public (byte[] Call, Reply Reply)? Find(int account, byte[] nonce) =>
        connection.First<(byte[], Reply)?>(
            "select request, status, body from reply where account = $1 and nonce = $2",
            row => (row.GetFieldValue<byte[]>(0), new Reply(row.GetInt32(1), row.GetFieldValue<byte[]>(2))),
            account,
            nonce);

    public void Add(int account, byte[] nonce, byte[] call, Reply reply, long now)
    {
        connection.Execute("delete from reply where time < $1", now - SecondsKept);
        connection.Execute(
            "insert into reply (account, nonce, request, status, body, time) values ($1, $2, $3, $4, $5, $6)",
            account, nonce, call, reply.Status, reply.Body, now);
    }
}
