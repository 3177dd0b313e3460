/*
 * Checks what the shop sells, what it charges and what it hands over, through calls to a test
 * server with a new player. Where a case needs a certain balance or card, ChangeAsync sets it
 * before the purchase.
 */
namespace Quorvel.ServerTests.Shop;

public class ShopTests
{
    [Fact]
    public async Task A_booster_gives_five_cards_a_pack_and_marks_first_copies()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        // The free crystals are 50 short of the price.
        await server.ChangeAsync(client, static scope => (scope.Player.FreeCrystals, scope.Player.PaidCrystals) = (scope.Player.FreeCrystals - 250, 300));

        var reply = await client.PostAsync("booster", """{"id":1, "repeat":11}""");

        var cards = reply["cards"].Childs.ToList();
        Assert.Equal(55, cards.Count);
        // GroupBy keeps the order of the reply, so the first of each group is the copy that was
        // listed first.
        Assert.All(cards.GroupBy(card => card["id"].AsInt), copies =>
        {
            Assert.True(copies.First()["first"].AsBool);
            Assert.DoesNotContain(copies.Skip(1), copy => copy["first"].AsBool);
        });
        Assert.Equal(1000, reply["bonus"][0]["id"].AsInt);
        var left = (await client.GetAsync("player_get"))["crystal"];
        // The free crystals go first and the paid ones cover the missing 50, which leaves 250 of
        // 300.
        Assert.Equal((0, 250), (left["free"].AsInt, left["pay"].AsInt));
        // Only first copies add an entry to the 62 that a new player has.
        Assert.Equal(62 + cards.Count(card => card["first"].AsBool), (await client.GetAsync("card_get")).Count);
    }

    /// <summary>
    /// The code depends on more than the item: 201 is refused with 221 when use is false and with
    /// 204 when it is true. A count is checked at both ends, with 0 giving 62 and 51 giving 201.
    /// </summary>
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
    public async Task A_prebuilt_deck_comes_with_its_cards_and_leaves_those_that_are_further_on()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        await server.ChangeAsync(client, static scope => scope.Player.FindCard(200102)!.Evolution = 1);

        await client.PostAsync("prebuilt_deck", """{"id":1}""");

        var deck = (await client.GetAsync("deck_get"))[1];
        Assert.Equal((2, "速攻デッキ", 200101), (deck["id"].AsInt, deck["name"].Value, deck["card"][0].AsInt));
        var aces = (await client.GetAsync("card_get")).Childs.Where(static card => card["id"].AsInt is 200101 or 200102);
        // Card 200102 was set to evolution 1 before the purchase and stays there instead of rising
        // to 2.
        Assert.Equal([(2, 1), (2, 1)], aces.Select(static ace => (ace["count"].AsInt, ace["evolution_count"].AsInt)));
    }
}
