/*
 * Walks purchases through their calls: purchase_begin opens a transaction, the store's buy takes
 * it as payload and returns a signed order, purchase_receipt credits the crystals, and consume
 * takes the order off the store's list. The tests disturb this path with restarts, repeats,
 * altered orders and spending limits for each age band. Receipt builds the body that reports an
 * order.
 */
using System.Text;

namespace Quorvel.ServerTests.Shop;

public class PurchaseTests
{
    [Fact]
    public async Task An_order_is_credited_exactly_once_wherever_the_client_stops()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        var transaction = (await client.GetAsync("purchase_begin?purchase_id=1&period=0"))["transaction"].Value;

        var bought = await client.StoreAsync("buy", new { product_id = "crystal_60", payload = transaction });
        // The same payload brings back the same order, so a client that missed the first answer
        // can ask again without a second order.
        var repeated = await client.StoreAsync("buy", new { product_id = "crystal_60", payload = transaction });
        Assert.Equal(bought["order_id"].Value, repeated["order_id"].Value);

        // The server restarts before the client has reported the receipt.
        await server.RestartAsync();
        await client.SignInAsync();
        // The order is taken from the store's list, as a client that stopped early no longer has
        // the answer to buy.
        var order = (await client.StoreAsync("purchases"))[0];
        await client.PostAsync("purchase_receipt", Receipt(order));
        Assert.Equal(104, await client.RefusedAsync("purchase_receipt", Receipt(order)));
        await client.StoreAsync("consume", new { order_id = order["order_id"].Value });

        Assert.Equal(0, (await client.StoreAsync("purchases")).Count);
        var profile = await client.GetAsync("player_get");
        Assert.Equal((60, 1), (profile["crystal"]["pay"].AsInt, profile["purchase_ids"][0].AsInt));
    }

    [Fact]
    public async Task Only_receipts_of_the_store_for_an_own_purchase_count()
    {
        await using var server = await TestServer.StartAsync();
        var (client, other) = (await server.SignUpAsync(), await server.SignUpAsync());
        var transaction = (await client.GetAsync("purchase_begin?purchase_id=1&period=0"))["transaction"].Value;
        var order = await client.StoreAsync("buy", new { product_id = "crystal_60", payload = transaction });
        // Purchase 1 is the pack of 60, so a larger product under its transaction must not count.
        var dearer = await client.StoreAsync("buy", new { product_id = "crystal_3000", payload = transaction });

        // Parsing the text again gives a copy, so order stays unaltered for the last step. The
        // copy's data changes but its signature does not.
        var forged = JSONObject.Parse(order.ToString())!;
        forged["data"] = order["data"].Value.Replace("crystal_60", "crystal_3000", StringComparison.Ordinal);

        Assert.Equal(62, await client.RefusedAsync("purchase_receipt", Receipt(forged)));
        Assert.Equal(62, await client.RefusedAsync("purchase_receipt", Receipt(dearer)));
        Assert.Equal(62, await other.RefusedAsync("purchase_receipt", Receipt(order)));
        // The refused attempts have not used the order up.
        await client.PostAsync("purchase_receipt", Receipt(order));
    }

    [Fact]
    public async Task The_store_outlives_a_key_that_cannot_be_written_or_read()
    {
        await using var server = await TestServer.StartAsync();
        var file = Path.Combine(server.DataFolder, "store-key.pem");
        // A folder in the key file's place makes the request fail; once it is gone, the running
        // server delivers a key without a restart.
        Directory.CreateDirectory(file);
        await Assert.ThrowsAnyAsync<Exception>(KeyAsync);
        Directory.Delete(file);
        var key = await KeyAsync();

        await server.RestartAsync();
        Assert.Equal(key, await KeyAsync());

        // Cuts the key file to its first 500 characters while the server is down. The store then
        // comes up with a new key instead of failing.
        await server.RestartAsync(meanwhile: () => File.WriteAllText(file, File.ReadAllText(file)[..500]));
        Assert.NotEqual(key, await KeyAsync());

        async Task<string> KeyAsync() => (await new TestClient(() => server.Address).StoreAsync("key"))["key"].Value;
    }

    [Fact]
    public async Task Limits_hold_for_age_bands_and_for_single_purchases()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        var transaction = (await client.GetAsync("purchase_begin?purchase_id=2&period=1"))["transaction"].Value;
        await client.PostAsync(
            "purchase_receipt", Receipt(await client.StoreAsync("buy", new { product_id = "crystal_3000", payload = transaction })));

        // After one crystal_3000, band 0 refuses the same pack, band 1 refuses even the smaller
        // one, and band 2 still allows that.
        Assert.Equal(105, await client.RefusedAsync("purchase_begin?purchase_id=2&period=0"));
        Assert.Equal(105, await client.RefusedAsync("purchase_begin?purchase_id=1&period=1"));
        await client.GetAsync("purchase_begin?purchase_id=1&period=2");
        await server.ChangeAsync(client, static scope => Assert.Single(scope.Player.Purchases));

        // June ends in Japan.
        server.Clock.Advance(TimeSpan.FromDays(29.6));
        await client.SignInAsync();
        // Band 1 was refused this pack before the leap; the new month gives it room again.
        await client.GetAsync("purchase_begin?purchase_id=1&period=1");
        await server.ChangeAsync(client, static scope => scope.Player.PaidCrystals = Totals.Most);
        Assert.Equal(205, await client.RefusedAsync("purchase_begin?purchase_id=1&period=1"));
    }

    /// <summary>
    /// Both purchases open because nothing has been bought yet. The first buy then uses up the
    /// limit, so the store answers the second with a message and lists no order for it. Band 0
    /// cannot take two large packs, and band 1 not even a small one after a large one.
    /// </summary>
    [Theory]
    [InlineData(0, 2, "crystal_3000")]
    [InlineData(1, 1, "crystal_60")]
    public async Task Purchases_opened_together_meet_the_limits_before_the_store_charges(int band, int pack, string product)
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        var first = (await client.GetAsync($"purchase_begin?purchase_id=2&period={band}"))["transaction"].Value;
        var second = (await client.GetAsync($"purchase_begin?purchase_id={pack}&period={band}"))["transaction"].Value;

        await client.StoreAsync("buy", new { product_id = "crystal_3000", payload = first });
        var refused = await client.StoreAsync("buy", new { product_id = product, payload = second });
        var repeated = await client.StoreAsync("buy", new { product_id = "crystal_3000", payload = first });

        Assert.NotEmpty(refused["message"].Value);
        Assert.Equal(1, (await client.StoreAsync("purchases")).Count);
        await client.PostAsync("purchase_receipt", Receipt(repeated));
    }

    /// <summary>
    /// The order's data travels as Base64 of its UTF-8 text. The field transaction_id carries the
    /// order_id, not the transaction from purchase_begin.
    /// </summary>
    private static string Receipt(JSONObject order) => $$"""
        {"receipt":"{{Convert.ToBase64String(Encoding.UTF8.GetBytes(order["data"].Value))}}", "signature":"{{order["signature"].Value}}", "transaction_id":"{{order["order_id"].Value}}"}
        """;
}
