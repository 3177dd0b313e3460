/*
 * Checks how decks are stored, refused, ordered, deleted and passed on by code. A new player
 * starts with one complete deck under id 1, which the tests change or compare with. Cards are sent
 * as a loose list, but deck_get gives them back in 62 fixed slots, with 0 for an empty one.
 */
namespace Quorvel.ServerTests.Decks;

public class DeckTests
{
    [Fact]
    public async Task Cards_go_to_their_own_slots_whatever_their_place()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();

        // The order sent is mixed and has a 0 in it. Each card goes to the slot that its id
        // belongs to, so 300014 moves from the first place to slot 52.
        await client.PostAsync("deck_set", """{"id":3, "name":"新しい", "card":[300014, 0, 200102, 200101], "card_id":200101, "sleeve_id":7000}""");

        var deck = (await client.GetAsync("deck_get"))[1];
        Assert.Equal(62, deck["card"].Count);
        Assert.Equal((200101, 200102, 0, 300014), (deck["card"][0].AsInt, deck["card"][1].AsInt, deck["card"][2].AsInt, deck["card"][52].AsInt));
    }

    [Theory]
    [InlineData("true", 60)]
    [InlineData("false", 0)]
    public async Task Only_a_true_touch_counts_as_use(string touch, int later)
    {
        await using var server = await TestServer.StartAsync();
        var (client, start) = (await server.SignUpAsync(), server.Now);
        server.Clock.Advance(TimeSpan.FromMinutes(1));

        await client.PostAsync("deck_set", $$"""{"id":1, "touch":{{touch}}}""");

        // The clock moved by one minute: a touch sets the use to start + 60, while false leaves
        // the time of the sign-up.
        Assert.Equal(start + later, (await client.GetAsync("deck_get"))[0]["time_use"].AsLong);
    }

    /// <summary>
    /// Deck 2 doesn't exist yet and so needs a name. A new player holds one copy of 200101, so
    /// listing it twice asks for more than there is.
    /// </summary>
    [Theory]
    [InlineData("""{"id":4, "name":"新", "card":[]}""", 62)]
    [InlineData("""{"id":2, "card":[200101]}""", 62)]
    [InlineData("""{"id":1, "card":[210003]}""", 62)]
    [InlineData("""{"id":1, "card":[200101, 200101]}""", 62)]
    [InlineData("""{"id":1, "sleeve_id":7001}""", 62)]
    [InlineData("""{"id":1, "name":"ばかデッキ"}""", 108)]
    public async Task What_does_not_fit_is_refused(string body, int code)
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();

        Assert.Equal(code, await client.RefusedAsync("deck_set", body));
    }

    [Fact]
    public async Task Use_orders_decks_and_the_last_one_stays()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        await client.PostAsync("deck_set", """{"id":2, "name":"控え", "card":[200101]}""");

        await client.PostAsync("deck_set", """{"id":2, "touch":true}""");
        // The clock stands still between the two touches, yet the later one must get the greater
        // time, or the order of use would be lost.
        await client.PostAsync("deck_set", """{"id":1, "touch":true}""");

        var decks = await client.GetAsync("deck_get");
        Assert.True(decks[0]["time_use"].AsInt > decks[1]["time_use"].AsInt);
        await client.PostAsync("deck_delete", """{"id":1}""");
        // Deck 2 is now the only one, and a player must keep at least one.
        Assert.Equal(62, await client.RefusedAsync("deck_delete", """{"id":2}"""));
    }

    [Fact]
    public async Task A_deck_travels_under_its_code()
    {
        await using var server = await TestServer.StartAsync();
        var (giver, taker) = (await server.SignUpAsync(), await server.SignUpAsync());

        var code = (await giver.PostAsync("deckcode_register", """{"id":1}"""))["code"].Value;

        Assert.Equal(Cards(await giver.GetAsync("deck_get"), 0), Cards(await taker.GetAsync($"deckcode_refer?code={code}")));
        // A code of the right form that nobody has registered is told apart from one that cannot
        // be a code at all.
        Assert.Equal(156, await taker.RefusedAsync("deckcode_refer?code=AAAAAAAA"));
        Assert.Equal(51, await taker.RefusedAsync("deckcode_refer?code=short"));
    }

    /// <summary>
    /// The giver's reply is a list of decks, while a code leads to a single deck, hence the two
    /// overloads.
    /// </summary>
    private static string Cards(JSONObject decks, int index) => Cards(decks[index]);

    private static string Cards(JSONObject deck) => deck["card"].ToString();
}
