namespace Quorvel.ServerTests.Shop;

public class ShopTests
{
    [Fact]
    public async Task A_booster_gives_five_cards_a_pack_and_marks_first_copies()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();

        var reply = await client.PostAsync("booster", """{"id":1, "repeat":11}""");

        var cards = reply["cards"].Childs.ToList();
        Assert.Equal(55, cards.Count);
        Assert.All(cards.GroupBy(card => card["id"].AsInt), copies =>
        {
            Assert.True(copies.First()["first"].AsBool);
            Assert.DoesNotContain(copies.Skip(1), copy => copy["first"].AsBool);
        });
        Assert.Equal(1000, reply["bonus"][0]["id"].AsInt);
        Assert.Equal(200, (await client.GetAsync("player_get"))["crystal"]["free"].AsInt);
        Assert.Equal(62 + cards.Count(card => card["first"].AsBool), (await client.GetAsync("card_get")).Count);
    }

    [Theory]
    [InlineData("booster", """{"id":1, "repeat":2}""", 62)]
    [InlineData("booster", """{"id":2, "repeat":1}""", 221)]
    [InlineData("item_buy", """{"id":300, "count":0, "use":false}""", 62)]
    [InlineData("item_buy", """{"id":300, "count":51, "use":false}""", 201)]
    [InlineData("item_buy", """{"id":301, "count":1, "use":false}""", 221)]
    [InlineData("item_buy", """{"id":201, "count":1, "use":false}""", 221)]
    [InlineData("item_buy", """{"id":300, "count":1, "use":true}""", 62)]
    [InlineData("item_buy", """{"id":201, "count":1, "use":true}""", 204)]
    [InlineData("item_buy", """{"id":7001, "count":2, "use":false}""", 62)]
    [InlineData("item_buy", """{"id":7001, "count":1, "use":false}""", 203)]
    [InlineData("prebuilt_deck", """{"id":1, "deck_id":1}""", 62)]
    public async Task Only_what_is_offered_is_sold(string call, string body, int code)
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();

        Assert.Equal(code, await client.RefusedAsync(call, body));
    }

    [Fact]
    public async Task A_prebuilt_deck_comes_with_its_cards()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();

        await client.PostAsync("prebuilt_deck", """{"id":1}""");

        var deck = (await client.GetAsync("deck_get"))[1];
        Assert.Equal((2, "速攻デッキ", 200101), (deck["id"].AsInt, deck["name"].Value, deck["card"][0].AsInt));
        var ace = (await client.GetAsync("card_get"))[0];
        Assert.Equal((2, 1), (ace["count"].AsInt, ace["evolution_count"].AsInt));
    }
}
