/*
 * Follows a device from its first sign-in to a named player and checks what survives a restart or
 * a reset. Signing in gives an account without a character; gamestart then creates the player and
 * validates the name. SignInAsync on the server stops before that step, while SignUpAsync goes
 * through it.
 */
namespace Quorvel.ServerTests.Accounts;

public class SignUpTests
{
    [Fact]
    public async Task A_device_signs_up_once_and_finds_its_player_again()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignInAsync();
        var first = await client.SignInAsync();

        Assert.True(first["character_id"].IsNull);
        // Until gamestart has run, the account has no character and player data is refused.
        Assert.Equal(62, await client.RefusedAsync("player_get"));

        // The name is sent as a JSON number and must come back as the text "123".
        await client.PostAsync("gamestart", """{"character_id":2, "name":123}""");
        var player = await client.GetAsync("player_get");
        Assert.Equal(("123", 2, 50), (player["name"].Value, player["character_id"].AsInt, player["stamina"]["current"].AsInt));
        Assert.Equal((5000, 500), (player["gold"].AsInt, player["crystal"]["free"].AsInt));
        Assert.Equal(62, await client.RefusedAsync("gamestart", """{"character_id":1, "name":"ユイ"}"""));

        await server.RestartAsync();
        Assert.Equal(2, (await client.SignInAsync())["character_id"].AsInt);
        // The same id after the restart proves that the device found its old player and was not
        // given a new one.
        Assert.Equal(player["id"].AsInt, (await client.GetAsync("player_get"))["id"].AsInt);
    }

    [Fact]
    public async Task After_a_reset_a_known_device_is_a_new_account()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();

        await server.RestartAsync(reset: true);

        Assert.True((await client.SignInAsync())["character_id"].IsNull);
    }

    /// <summary>
    /// The codes separate the reasons: 52 for an empty name or one of thirteen characters, 103 for
    /// control or invisible characters, 109 for blanks alone and 108 for words that are not
    /// accepted.
    /// </summary>
    [Theory]
    [InlineData("", 52)]
    [InlineData("一二三四五六七八九十一二三", 52)]
    [InlineData("あ\u0007い", 103)]
    [InlineData("\u200B\u202E", 103)]
    [InlineData("\u3164", 103)]
    [InlineData("　 ", 109)]
    [InlineData("null", 108)]
    [InlineData("ばか者", 108)]
    public async Task Names_are_checked(string name, int code)
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignInAsync();

        // The name is placed inside quotes, so the "null" case sends a four-letter string and not
        // a JSON null.
        Assert.Equal(code, await client.RefusedAsync("gamestart", $$"""{"character_id":1, "name":"{{name}}"}"""));
    }
}
