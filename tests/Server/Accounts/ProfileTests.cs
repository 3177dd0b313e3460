/*
 * Writes profile data through the server's own requests and reads it back with player_get. One
 * test covers free-form client data across a restart, the other the rule that a player may show
 * only what they have. Refusals are expected as code 62.
 */
namespace Quorvel.ServerTests.Accounts;

public class ProfileTests
{
    [Fact]
    public async Task The_clients_own_data_comes_back_as_it_was()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        // The text mixes a number, a boolean, digits with a leading zero and escaped characters. A
        // server that converted "0123" to a number or lost an escape would fail the exact
        // comparison below.
        const string options = """{"volumeBgm":5, "stopper":false, "password":"0123", "note":"一行目\n\"二行目\""}""";

        await client.PostAsync("data_post", $$"""{"key":"options", "value":{{options}}}""");
        await client.PostAsync("data_post", """{"key":"stamp_history", "value":[8001, 8002]}""");
        // Restarting before the read makes the data come from storage, and the client must sign in
        // again.
        await server.RestartAsync();
        await client.SignInAsync();

        var data = (await client.GetAsync("player_get"))["data"];
        Assert.Equal((options, "[ 8001, 8002 ]"), (data["options"].ToString(), data["stamp_history"].ToString()));
        Assert.Equal(62, await client.RefusedAsync("data_post", $$"""{"key":"a", "value":"{{new string('x', 70_000)}}"}"""));
    }

    [Fact]
    public async Task Only_what_the_player_has_is_shown()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();

        await client.PostAsync("player_set", """{"skin_id":6002}""");
        await client.PostAsync("title_set", """{"title":[4001]}""");
        await client.PostAsync("player_set", """{"name":"レイ"}""");

        Assert.Equal(62, await client.RefusedAsync("player_set", """{"skin_id":6003}"""));
        Assert.Equal(62, await client.RefusedAsync("player_set", """{"skin_id":7000}"""));
        Assert.Equal(62, await client.RefusedAsync("player_set", """{"wallpaper":210001}"""));
        Assert.Equal(62, await client.RefusedAsync("title_set", """{"title":[4001, 5002]}"""));
        var profile = await client.GetAsync("player_get");
        // Read after the refusals, so it also shows that they changed nothing. The title request
        // with one unavailable id is refused whole, and the single accepted title fills the first
        // of two places, leaving 0 in the second.
        Assert.Equal(("レイ", 6002, "[ 4001, 0 ]"), (profile["name"].Value, profile["skin_id"].AsInt, profile["title"].ToString()));
    }
}
