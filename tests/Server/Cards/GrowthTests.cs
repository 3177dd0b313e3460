/*
 * Checks what players do with spare cards: synthesizing them into chance, fusing them into items,
 * and evolving a card. Each test signs up a new player, hands over the needed copies and materials
 * with GiveAsync, and reads cards, gold and items back through the API. The refusals matter as
 * much as the successes, since they protect the last copy and keep a failed call from booking
 * anything.
 */
namespace Quorvel.ServerTests.Cards;

public class GrowthTests
{
    private const int Ace = 200101;

    [Fact]
    public async Task Copies_become_chance_for_gold()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        await server.GiveAsync(client, new Item(Ace, 4));

        await client.PostAsync("card_synthesize", $$"""{"ids":[{"id":{{Ace}}, "count":4}]}""");

        // One copy from the start and four given make five; four are used up, for 1200 gold, and
        // the last one remains.
        var card = (await CardAsync(client, Ace))!;
        Assert.Equal((1, 5), (card["count"].AsInt, card["chance"].AsInt));
        Assert.Equal(5000 - 1200, (await client.GetAsync("player_get"))["gold"].AsInt);
    }

    [Theory]
    [InlineData("card_synthesize", 999999, 1, 111)]
    [InlineData("card_synthesize", 210001, 1, 112)]
    [InlineData("card_synthesize", Ace, 1, 113)]
    [InlineData("card_synthesize", 200102, 10, 115)]
    [InlineData("card_synthesize", 500003, 1, 120)]
    [InlineData("card_fuse", Ace, 2, 113)]
    [InlineData("card_fuse", Ace, 1, 125)]
    [InlineData("card_fuse", 200102, 0, 62)]
    public async Task A_call_that_does_not_fit_books_nothing(string call, int id, int count, int code)
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        // Twenty spare copies make the first entry valid in every case, so the code comes from the
        // second entry alone.
        await server.GiveAsync(client, new Item(200102, 20));
        var before = (await client.GetAsync("card_get")).ToString();

        // The first entry alone would succeed.
        var body = $$"""{"force":false, "ids":[{"id":200102, "count":1}, {"id":{{id}}, "count":{{count}}}]}""";

        Assert.Equal(code, await client.RefusedAsync(call, body));
        // The first entry must have been undone or never booked: a call takes effect as a whole or
        // not at all.
        Assert.Equal(before, (await client.GetAsync("card_get")).ToString());
    }

    [Fact]
    public async Task The_last_copy_goes_only_when_nothing_needs_it()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        await server.GiveAsync(client, new Item(210001, 3));
        const string one = """{"force":false, "ids":[{"id":210001, "count":1}]}""";

        await client.PostAsync("card_lock", """{"ids":[{"id":210001, "lock":true}]}""");
        // The lock protects only the last copy, so two of the three can still go.
        await client.PostAsync("card_fuse", """{"force":false, "ids":[{"id":210001, "count":2}]}""");
        Assert.Equal(124, await client.RefusedAsync("card_fuse", one));
        await client.PostAsync("card_lock", """{"ids":[{"id":210001, "lock":false}]}""");
        await client.PostAsync("player_set", """{"card_id":210001}""");
        // Now unlocked, the card is still held back because the player's profile shows it;
        // choosing another card frees it.
        Assert.Equal(117, await client.RefusedAsync("card_fuse", one));
        await client.PostAsync("player_set", $$"""{"card_id":{{Ace}}}""");
        await client.PostAsync("card_fuse", one);

        Assert.True(await CardAsync(client, 210001) == null);
        // Each of the three fused copies brought one of item 6.
        Assert.Equal(3, (await client.GetAsync("item_get")).Childs.Single(item => item["id"].AsInt == 6)["count"].AsInt);
    }

    [Fact]
    public async Task Evolution_takes_its_price_and_sends_a_skin()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        const string ace = """{"id":200101}""";

        // The requirements show one after the other: 118 before the copies are synthesized, then
        // 203 until the material is there.
        Assert.Equal(118, await client.RefusedAsync("card_evolve", ace));
        await server.GiveAsync(client, new Item(Ace, 4));
        await client.PostAsync("card_synthesize", """{"ids":[{"id":200101, "count":4}]}""");
        Assert.Equal(203, await client.RefusedAsync("card_evolve", ace));
        await server.GiveAsync(client, new Item(3001, 2));
        await client.PostAsync("card_evolve", ace);
        await client.PostAsync("card_evolve", ace);

        // Both steps have been taken, so a third is refused. The 1500 gold below pays for the two
        // together.
        Assert.Equal(114, await client.RefusedAsync("card_evolve", ace));
        Assert.Equal(5000 - 1200 - 1500, (await client.GetAsync("player_get"))["gold"].AsInt);
        // The skin comes as a present to be collected and is not added to the items directly.
        Assert.Equal(6003, (await client.GetAsync("present_list"))["present"][0]["item"][0]["id"].AsInt);
    }

    /// <summary>
    /// Gives null when the player no longer has the card, which is how a fused last copy shows.
    /// </summary>
    private static async Task<JSONObject?> CardAsync(TestClient client, int id) =>
        (await client.GetAsync("card_get")).Childs.FirstOrDefault(card => card["id"].AsInt == id);
}
