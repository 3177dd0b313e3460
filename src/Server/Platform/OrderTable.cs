using System.Security.Cryptography;
using System.Text.Json;
using Microsoft.Data.Sqlite;
using Quorvel.Server.Storage;

namespace Quorvel.Server.Platform;

/// <summary>Something bought in the store. The payload is the game server's own name for the purchase.</summary>
public sealed record Order(string Id, string Product, string Payload)
{
    /// <summary>The text that the store signs.</summary>
    public string ToData() => JsonSerializer.Serialize(new { order_id = Id, product_id = Product, payload = Payload });
}

/// <summary>The store's own books: what each account bought, until the game has consumed it.</summary>
public sealed class OrderTable(SqliteConnection connection)
{
    /// <summary>A repeated request for the same purchase gets the same order, so that nobody pays twice.</summary>
    public Order FindOrAdd(int account, string product, string payload)
    {
        var order = List(account).Find(order => order.Product == product && order.Payload == payload);
        if (order is null)
        {
            order = new Order($"QV-{RandomNumberGenerator.GetHexString(20)}", product, payload);
            connection.Execute(
                "insert into store_order (id, account, product, payload) values ($1, $2, $3, $4)",
                order.Id, account, product, payload);
        }

        return order;
    }

    public List<Order> List(int account) => connection.All(
        "select id, product, payload from store_order where account = $1 order by rowid",
        row => new Order(row.GetString(0), row.GetString(1), row.GetString(2)),
        account);

    public bool Consume(int account, string id) =>
        connection.Execute("delete from store_order where account = $1 and id = $2", account, id) == 1;
}
