using Quorvel.Game.Net;

namespace Quorvel.ServerTests.Accounts;

public class RealContentTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public async Task Everybody_starts_with_a_full_deck_and_things_to_do(int character)
    {
        var real = new ServerOptions().ContentFolder;
        await using var server = await TestServer.StartAsync(options => options with { ContentFolder = real, AssetFolder = real });
        var client = await server.SignInAsync();
        await client.PostAsync("gamestart", $$"""{"character_id":{{character}}, "name":"ユイ"}""");

        Assert.Equal(62, (await client.GetAsync("deck_get"))[0]["card"].Childs.Count(card => card.AsInt != 0));
        Assert.NotEqual(0, (await client.SignInAsync())["bonus"].Count);
        Assert.NotEqual(0, (await client.GetAsync("achievement_list")).Count);
        Assert.Equal(2, (await client.GetAsync("friend_get"))["established"].Count);
        await client.PostAsync("quest_enter", """{"id":101, "deck_id":1}""");
        await client.PostAsync("quest_exit", """{"completed":true, "count_reward":3, "item_get":[]}""");
        await client.PostAsync("booster", """{"id":2, "repeat":1}""");
        // Every file that the server asks for is there.
        Assert.DoesNotContain(server.Log, line => line.StartsWith("Table ", StringComparison.Ordinal));
    }

    [Fact]
    public void No_login_bonus_is_a_thing_that_can_only_be_bought_on_the_spot()
    {
        var rows = JSON.Parse(File.ReadAllText(Path.Combine(new ServerOptions().ContentFolder, "master", "loginbonus.json")))!;

        Assert.DoesNotContain(rows.Childs, row => row["iid"].AsInt is ItemIds.ID_CONTINUE or ItemIds.ID_HEALSTAMINA);
    }
}
