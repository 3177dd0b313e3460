/*
 * Plays quests through the calls of a test server: quest_enter takes stamina and puts the player
 * in state 1, quest_exit pays out and returns the state to 0. The tests differ in what the exit
 * reports, which quests are open and what the player already owns. One test needs no server and
 * feeds a broken table to QuestTable directly. Items turns the item lists of replies into short
 * text for comparison.
 */
using Quorvel.Server.Master;
using Quorvel.Server.Quests;

namespace Quorvel.ServerTests.Quests;

public class QuestTests
{
    private const string Enter = """{"id":10011, "deck_id":1, "player_id":-1, "use_item":false}""";

    [Fact]
    public async Task A_cleared_quest_brings_what_the_board_gave_and_its_rewards()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        await client.PostAsync("quest_enter", Enter);
        var inside = await client.GetAsync("player_get");
        // A new player has 50 stamina, so this entry costs 10.
        Assert.Equal((1, 40), (inside["state"]["state"].AsInt, inside["stamina"]["current"].AsInt));

        // Item 3001 is nothing that this quest gives, and whoever runs the server hears of it.
        var reply = await client.PostAsync(
            "quest_exit",
            """{"completed":true, "count_reward":2, "item_get":[{"id":2, "count":50}, {"id":210001, "count":1}, {"id":3001, "count":9}]}""");

        // Of the 350 gold, 50 is the reported item 2; the other 300 is the quest's own.
        Assert.Equal((100, 350), (reply["experience"].AsInt, reply["gold"].AsInt));
        Assert.Equal("210001x1 5x7 5x7", Items(reply["items"]));
        Assert.Contains(server.Log, line => line.Contains("no item 3001"));
        Assert.Equal("5x7", Items(reply["cardbonus"]));
        // 62 cards of luck 1 reach the step of 62.
        Assert.Equal("5x7 5x7", Items(reply["deckbonus"]));

        // The experience reached level 2, which fills the stamina.
        var after = await client.GetAsync("player_get");
        Assert.Equal((0, 5350, 2, 52), (
            after["state"]["state"].AsInt, after["gold"].AsInt, after["level"].AsInt, after["stamina"]["current"].AsInt));
        // Seven each from two rewards, one card bonus and two deck bonuses make 35.
        Assert.Equal(35, (await client.GetAsync("item_get")).Childs.Single(item => item["id"].AsInt == 5)["count"].AsInt);
        Assert.Equal("{\"id\":10011, \"count\":1}", (await client.GetAsync("quest"))["detail"][0].ToString());
    }

    /// <summary>
    /// A lost quest keeps what the board gave, here 50 gold on top of 5000 and five of item 4, but
    /// the nine claimed rewards bring nothing. An empty report is accepted too and pays nothing.
    /// </summary>
    [Theory]
    [InlineData("""{"completed":false, "count_reward":9, "item_get":[{"id":2, "count":50}, {"id":4, "count":5}]}""", 5050, "4x5")]
    [InlineData("{}", 5000, "")]
    public async Task A_lost_or_abandoned_quest_keeps_little_or_nothing(string report, int gold, string items)
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        await client.PostAsync("quest_enter", Enter);

        var reply = await client.PostAsync("quest_exit", report);

        Assert.Equal(items, Items(reply["items"]));
        Assert.Equal(gold, (await client.GetAsync("player_get"))["gold"].AsInt);
        Assert.Equal(0, (await client.GetAsync("quest"))["detail"].Count);
        // The first exit closed the quest, so the same report cannot be paid twice.
        Assert.Equal(62, await client.RefusedAsync("quest_exit", report));
    }

    /// <summary>
    /// The player is new: 10011 is not cleared, so 10012 is closed even with use_item, and there is
    /// no deck 2.
    /// </summary>
    [Theory]
    [InlineData("""{"id":99, "deck_id":1}""", 135)]
    [InlineData("""{"id":10012, "deck_id":1, "use_item":true}""", 135)]
    [InlineData("""{"id":10011, "deck_id":1, "use_item":true}""", 221)]
    [InlineData("""{"id":10011, "deck_id":2}""", 62)]
    public async Task Only_open_quests_are_entered(string body, int code)
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();

        Assert.Equal(code, await client.RefusedAsync("quest_enter", body));
        Assert.Equal(50, (await client.GetAsync("player_get"))["stamina"]["current"].AsInt);
    }

    [Fact]
    public async Task A_ticket_opens_the_next_quest_and_a_random_one_counts_as_itself()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        await client.PostAsync("quest_enter", Enter);
        Assert.Equal(136, await client.RefusedAsync("quest_enter", Enter));
        await client.PostAsync("quest_exit", """{"completed":true, "count_reward":0, "item_get":[]}""");

        const string withTicket = """{"id":10012, "deck_id":1, "use_item":true}""";
        // With 10011 cleared the answer is no longer 135 but 142, as the player holds no item
        // 10000 yet.
        Assert.Equal(142, await client.RefusedAsync("quest_enter", withTicket));
        await server.GiveAsync(client, new Item(10000, 2));
        await client.PostAsync("quest_enter", withTicket);
        // An exit without a body ends the quest as well, and 10012 still counts as challenged
        // below.
        await client.PostAsync("quest_exit");

        // Its own row would be closed on a Monday and cost more.
        await client.PostAsync("quest_enter", """{"id":10022, "deck_id":1}""");
        Assert.Equal("[ 10011, 10012, 10022 ]", (await client.GetAsync("quest"))["challenged"].ToString());
        // Entering 10011 left 40, so 47 is only possible because the clear filled the stamina
        // again; from the 52 of level 2, the two later entries took 5 together.
        Assert.Equal(47, (await client.GetAsync("player_get"))["stamina"]["current"].AsInt);
    }

    [Fact]
    public void A_pocket_of_an_unknown_kind_breaks_the_tables()
    {
        var folder = Directory.CreateTempSubdirectory("quorvel-tables-");
        void Write(string name, string text) => File.WriteAllText(Path.Combine(folder.FullName, name), text);
        folder.CreateSubdirectory("roulette");
        // The other tables are valid but empty, so only the pocket can fail.
        Write("quest_schedule.json", "[]");
        Write("quest_schedule_useitem.json", "[]");
        Write("quests.json", "{}");
        Write("quest.json", "{}");
        Write("roulette.json", """{"1": {"icon": "a"}}""");
        Write("roulette/roulette1.json", """[{"func": 99, "args": "4,5", "ratio": 36}]""");

        var failure = Assert.Throws<IOException>(() => new QuestTable(new(folder.FullName), new(folder.FullName)));

        Assert.EndsWith("roulette1.json cannot be read: There is no PocketFunction 99.", failure.Message, StringComparison.Ordinal);
        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task A_quest_that_has_left_the_catalogue_can_be_given_up()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        // Planted directly, since quest_enter refuses the unknown id 99.
        await server.ChangeAsync(client, scope => scope.Player.Quest = new OpenQuest(99, 1));

        await client.PostAsync("quest_exit", """{"completed":true, "count_reward":1, "item_get":[]}""");

        Assert.Equal(0, (await client.GetAsync("player_get"))["state"]["state"].AsInt);
    }

    [Fact]
    public async Task A_limit_holds_for_an_id_however_often_it_is_named_and_totals_stop_at_their_maximum()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        await server.GiveAsync(client, new Item(Item.Gold, int.MaxValue), new Item(Item.Crystal, int.MaxValue));
        await client.PostAsync("quest_enter", Enter);
        // Added up, this claims 30,000 of item 210001 and 100,000,000,000 gold, which is more than
        // an int can hold.
        var found = string.Join(',', Enumerable.Repeat("""{"id":210001, "count":600}, {"id":2, "count":2000000000}""", 50));

        var reply = await client.PostAsync("quest_exit", $$"""{"completed":false, "item_get":[{{found}}]}""");

        // The limit counts across entries: the first 600 pass, the second 600 are cut to 399 to
        // make 999, and the other 48 entries give nothing. The gold of one exit stops at 99,999.
        Assert.Equal(("210001x600 210001x399", 99_999), (Items(reply["items"]), reply["gold"].AsInt));
        var profile = await client.GetAsync("player_get");
        Assert.Equal((999_999_999, 999_999_999), (profile["gold"].AsInt, profile["crystal"]["free"].AsInt));
    }

    [Fact]
    public async Task The_tutorial_pays_once_and_nobody_lends_to_themselves()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        var id = (await client.GetAsync("player_get"))["id"].AsInt;
        List<(int, int)> paid = [];
        // The lost run comes first and does not use up the single payment. Unlike 10011, a lost
        // tutorial does not even keep the gold that was found.
        foreach (var completed in (string[])["false", "true", "true"])
        {
            await client.PostAsync("quest_enter", $$"""{"id":101, "player_id":{{id}}}""");
            var reply = await client.PostAsync("quest_exit", $$"""{"completed":{{completed}}, "count_reward":1, "item_get":[{"id":2, "count":50}]}""");
            paid.Add((reply["gold"].AsInt, reply["experience"].AsInt));
        }

        Assert.Equal([(0, 0), (50, 30), (0, 0)], paid);
        // The player named their own id as the lender each time, so no card may have earned buddy
        // points.
        Assert.All((await client.GetAsync("card_get")).Childs, card => Assert.Equal(0, card["buddy_point"].AsInt));
    }

    /// <summary>
    /// Writes each item as its id, an x and its count, such as 5x7, in the order of the reply, so
    /// comparisons check the order as well. An empty list gives an empty string.
    /// </summary>
    private static string Items(JSONObject items) =>
        string.Join(' ', items.Childs.Select(item => $"{item["id"].Value}x{item["count"].Value}"));
}
