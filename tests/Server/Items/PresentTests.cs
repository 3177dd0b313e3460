/*
 * Covers taking presents out of the box and what the histories keep of them. A new account has two
 * presents, so the tests can claim at once and then compare box, gold, cards and history.
 */
namespace Quorvel.ServerTests.Items;

public class PresentTests
{
    [Fact]
    public async Task A_pack_gives_its_contents_times_its_count()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        // Newest first: three packs of 200 gold and a card.
        var present = (await client.GetAsync("present_list"))["present"][0];

        await client.PostAsync("present_receive", $$"""{"ids":[{{present["id"].AsInt}}]}""");

        // Three packs of 200 add 600, so the player held 5000 before.
        Assert.Equal(5600, (await client.GetAsync("player_get"))["gold"].AsInt);
        var card = (await client.GetAsync("card_get")).Childs.Single(card => card["id"].AsInt == 210001);
        Assert.Equal((3, 2, true), (card["count"].AsInt, card["chance"].AsInt, card["new"].AsBool));
        var history = await client.GetAsync("history_presents");
        // Three packs leave two entries, one for the gold and one for the card, not one for each
        // pack.
        Assert.Equal(2, history.Count);
        Assert.Equal(("プレゼント", 500), (history[0]["source"]["type"].Value, history[0]["source"]["packid"].AsInt));
    }

    [Fact]
    public async Task An_unknown_present_leaves_the_box_as_it_is()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();

        // One unknown id refuses the whole call, so present 1, named before it, stays in the box
        // too.
        Assert.Equal(62, await client.RefusedAsync("present_receive", """{"ids":[1, 99]}"""));
        Assert.Equal(2, (await client.GetAsync("present_list"))["present"].Count);
    }

    [Fact]
    public async Task Other_gains_push_no_present_out_of_its_history()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        await client.PostAsync("present_receive", """{"ids":[2]}""");

        // 330 gains overflow the item history, which stops at 300; the two entries from the
        // present must survive that.
        await server.GiveAsync(client, [.. Enumerable.Repeat(new Item(3, 1), 330)]);

        Assert.Equal((2, 300), ((await client.GetAsync("history_presents")).Count, (await client.GetAsync("history_items")).Count));
    }
}
