/*
 * Links players to accounts of an outside network and opens them from other devices. ProveAsync
 * signs in to the network and turns the reply into the body that social_connect and social_signin
 * expect. Those requests then decide whether the proof may link an account, move it or open its
 * player.
 */
namespace Quorvel.ServerTests.Accounts;

public class SocialTests
{
    [Fact]
    public async Task A_linked_account_opens_the_player_on_another_device()
    {
        await using var server = await TestServer.StartAsync();
        var owner = await server.SignUpAsync();
        var id = (await owner.GetAsync("player_get"))["id"].AsInt;
        Assert.Equal("true", (await owner.PostAsync("social_connect", await ProveAsync(owner, "yui", "secret"))).Value);

        var device = await server.SignInAsync();
        var proof = await ProveAsync(device, "yui", "secret");
        await device.PostAsync($"social_signin?uuid={device.Device}", proof);
        // The game asks again when the reply was lost. Another device gets nothing for a used proof.
        await device.PostAsync($"social_signin?uuid={device.Device}", proof);
        Assert.Equal(62, await device.RefusedAsync($"social_signin?uuid={(await server.SignInAsync()).Device}", proof));
        // The device has to sign in again after social_signin before its requests reach the linked
        // player.
        await device.SignInAsync();

        Assert.Equal(id, (await device.GetAsync("player_get"))["id"].AsInt);
        // The second account exists on the network but was never linked to a player, which gives
        // 198 instead of the 62 for a used proof.
        Assert.Equal(198, await device.RefusedAsync($"social_signin?uuid={device.Device}", await ProveAsync(device, "rei", "other")));
    }

    [Fact]
    public async Task Only_force_takes_an_account_from_another_player()
    {
        await using var server = await TestServer.StartAsync();
        var (first, second) = (await server.SignUpAsync(), await server.SignUpAsync());
        await first.PostAsync("social_connect", await ProveAsync(first, "yui", "secret"));
        var proof = await ProveAsync(second, "yui", "secret");

        Assert.Equal("false", (await second.PostAsync("social_connect", proof)).Value);
        // The same proof is sent again with the force flag turned to true. The earlier answer of
        // "false" must therefore not have used it up.
        Assert.Equal("true", (await second.PostAsync("social_connect", proof.Replace("false", "true", StringComparison.Ordinal))).Value);

        // An account belongs to one player at a time, so the forced link has to vanish from the
        // first player.
        Assert.Equal(0, (await first.GetAsync("social_get")).Count);
        Assert.Equal(3, (await second.GetAsync("social_get"))[0]["social_id"].AsInt);
    }

    [Fact]
    public async Task Nobody_signs_in_without_the_password()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        // This first sign-in sets up the name with its password, so the guess below fails on the
        // password and not on an unknown name.
        await ProveAsync(client, "yui", "secret");

        var reply = await client.PlatformAsync("signin", new { platform = 3, name = "yui", password = "guess" });

        Assert.Equal("パスワードが違います", reply["message"].Value);
    }

    /// <summary>What a client sends after its user has signed in to the network.</summary>
    private static async Task<string> ProveAsync(TestClient client, string name, string password)
    {
        // Account and proof are taken from the network's reply, and force starts as false so that
        // a caller must ask for a takeover explicitly.
        var reply = await client.PlatformAsync("signin", new { platform = 3, name, password });
        return $$"""{"social_id":3, "account":"{{reply["account"].Value}}", "force":false, "proof":"{{reply["proof"].Value}}"}""";
    }
}
