/*
 * Runs a real server for each test and talks to it over HTTP, to check what holds for calls in
 * general: reply headers, sign-in and signature, repeats, maintenance, versions, logging and
 * malformed input. A test client signs up first and then signs its own requests; a client without
 * sign-in stands for a stranger. Refusals are compared by their error code, or by HTTP status
 * where the server turns the request down at that level. Time moves only through the server's
 * clock.
 */
using System.Net;

namespace Quorvel.ServerTests.Api;

public class ApiServerTests
{
    private const string Save = """{"key":"home", "value":{"wallpaper":1}}""";

    [Fact]
    public async Task Replies_carry_the_clock_and_the_stamp_of_the_asset_list()
    {
        await using var server = await TestServer.StartAsync();
        using var http = new HttpClient();

        var ping = await http.GetAsync(new Uri(server.Address, "/api/current/ping?"));
        var list = await http.GetAsync(new Uri(server.Address, "/master//asset/Linux.json"));

        Assert.Equal("""{"ret":{}}""", await ping.Content.ReadAsStringAsync());
        Assert.Equal(server.Now.ToString(), ping.Headers.GetValues("QV-Time").Single());
        // The ping header has to match the Last-Modified date of the asset list to the second, so
        // a client can notice a new list from any such reply.
        Assert.Equal(
            list.Content.Headers.LastModified!.Value.ToUnixTimeSeconds().ToString(),
            ping.Headers.GetValues("QV-Master-Modified").Single());
    }

    [Fact]
    public async Task Calls_need_a_sign_in_and_its_signature()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        var stranger = new TestClient(() => server.Address);
        // Only the signature of an otherwise valid request is exchanged. Forty hex digits have the
        // right length, so the refusal must come from the comparison and not from the format.
        var forged = client.Post("data_post", Save);
        forged.Headers.Remove("QV-Signature");
        forged.Headers.Add("QV-Signature", new string('A', 40));

        Assert.Equal(61, await stranger.RefusedAsync("player_get"));
        Assert.Equal(62, (await TestClient.ReadAsync(await TestClient.SendAsync(forged)))["error"]["code"].AsInt);
        Assert.Equal(62, await client.RefusedAsync("no_such_call"));

        // A sign-in goes on for as long as it is used.
        for (var hours = 0; hours < 48; hours += 23)
        {
            server.Clock.Advance(TimeSpan.FromHours(23));
            await client.GetAsync("player_get");
        }

        // Exactly 24 hours without a call are enough to end the sign-in; the 23 hours above were
        // not.
        server.Clock.Advance(TimeSpan.FromHours(24));
        Assert.Equal(61, await client.RefusedAsync("player_get"));
    }

    [Fact]
    public async Task An_earlier_sign_in_stays_valid_with_its_own_key()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        // Built before the second sign-in, so it carries the signature of the first one's key. It
        // would be refused if a new sign-in replaced the earlier key.
        var late = client.Post("data_post", Save);

        await client.SignInAsync();

        Assert.Equal(HttpStatusCode.OK, (await TestClient.SendAsync(late)).StatusCode);
    }

    [Fact]
    public async Task A_repeated_call_gets_the_stored_reply_and_books_nothing()
    {
        const string pack = """{"id":1, "repeat":1}""";
        // The nonce identifies the call: all the requests below share it, and so count as repeats
        // of one another.
        const string nonce = "0102030405060708090A0B0C0D0E0F1011121314";
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        async Task<string> OpenAsync()
        {
            var response = await TestClient.SendAsync(client.Post("booster", pack, nonce));
            return await response.Content.ReadAsStringAsync();
        }

        // A repeat may come while the first call still runs, and after a restart with a new sign-in.
        var replies = (await Task.WhenAll(OpenAsync(), OpenAsync(), OpenAsync())).ToList();
        // Only a reply kept on disk survives this, and the new sign-in shows that the repeat is
        // recognised by player and nonce, not by session.
        await server.RestartAsync();
        await client.SignInAsync();
        replies.Add(await OpenAsync());

        Assert.Single(replies.Distinct());
        // A new player has 5000 gold, and one pack costs 100. A second booking would leave 4800.
        Assert.Equal(4900, (await client.GetAsync("player_get"))["gold"].AsInt);
        // A known nonce with another body or another call is no repeat, so it gets neither the
        // stored reply nor a new booking.
        foreach (var other in (HttpRequestMessage[])[client.Post("booster", "{}", nonce), client.Post("item_buy", pack, nonce)])
        {
            Assert.Equal(HttpStatusCode.BadRequest, (await TestClient.SendAsync(other)).StatusCode);
        }
    }

    [Fact]
    public async Task Maintenance_and_old_versions_are_answered_on_every_call()
    {
        await using var closed = await TestServer.StartAsync(options => options with { Maintenance = "お休みです" });
        // The minimum is 1.2, so 1.1 is turned away while 1.2.3 passes.
        await using var newer = await TestServer.StartAsync(options => options with { MinimumVersion = new Version(1, 2) });
        var old = new TestClient(() => newer.Address).Get("ping");
        old.Headers.TryAddWithoutValidation("User-Agent", "QV/1.1 Linux");
        var current = new TestClient(() => newer.Address).Get("ping");
        current.Headers.TryAddWithoutValidation("User-Agent", "QV/1.2.3 Linux");

        var notice = await TestClient.ReadAsync(await TestClient.SendAsync(new TestClient(() => closed.Address).Get("ping")));
        Assert.Equal((72, "お休みです"), (notice["error"]["code"].AsInt, notice["error"]["message"].Value));
        Assert.Equal(HttpStatusCode.UpgradeRequired, (await TestClient.SendAsync(old)).StatusCode);
        Assert.Equal(HttpStatusCode.OK, (await TestClient.SendAsync(current)).StatusCode);
    }

    [Fact]
    public async Task No_secret_reaches_the_log()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();

        // Signing up fetches a token, so this line must be there. It proves that calls are logged
        // at all, without which the next check would pass on an empty log.
        Assert.Contains(server.Log, line => line.StartsWith("GET /api/current/token_get 200 ", StringComparison.Ordinal));
        Assert.DoesNotContain(server.Log, line => line.Contains(client.Device, StringComparison.OrdinalIgnoreCase));
    }

    [Fact]
    public async Task What_cannot_be_written_or_found_is_refused_and_no_failure_of_the_server()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        // Nesting this deep would exhaust the stack of a parser that recurses without a limit, and
        // that would end the whole process.
        var deep = new string('[', 100_000) + "1" + new string(']', 100_000);
        // The raw string keeps the escape as plain characters, so the body is valid UTF-8. The
        // lone surrogate appears only once the JSON is read, and such text cannot be encoded
        // again.
        using var signIn = new HttpRequestMessage(HttpMethod.Post, new Uri(server.Address, "signin"))
        {
            Content = new StringContent("""{"platform":1, "name":"yui", "password":"a\ud800"}"""),
        };
        using var keyless = new HttpRequestMessage(HttpMethod.Get, new Uri(server.Address, "master/files/"));

        Assert.Equal(62, await client.RefusedAsync("data_post", $$"""{"key":"k", "value":{{deep}}}"""));
        Assert.Equal(62, await client.RefusedAsync("error", """{"logs":[{"message":"a\ud800", "stackTrace":[], "logType":"Error"}]}"""));
        Assert.Equal(400, (int)(await TestClient.SendAsync(signIn)).StatusCode);
        Assert.Equal(404, (int)(await TestClient.SendAsync(keyless)).StatusCode);
    }
}
