/*
 * Runs the server on its default content folder instead of test data, so faults in the tables
 * themselves come to light. One test plays through a new player's first steps for both characters,
 * one compares the odds printed on booster pages with simulated draws, and one reads the login
 * bonus table directly. Expected values are mostly broad, such as not empty, because the content
 * decides the details.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Quorvel.ServerTests.Accounts;

public class RealContentTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public async Task Everybody_starts_with_a_full_deck_and_things_to_do(int character)
    {
        // A fresh ServerOptions supplies the default folder, which then serves as both content and
        // asset folder.
        var real = new ServerOptions().ContentFolder;
        await using var server = await TestServer.StartAsync(options => options with { ContentFolder = real, AssetFolder = real });
        var client = await server.SignInAsync();
        await client.PostAsync("gamestart", $$"""{"character_id":{{character}}, "name":"ユイ"}""");

        // Empty slots hold 0, so this counts 62 filled places.
        Assert.Equal(62, (await client.GetAsync("deck_get"))[0]["card"].Childs.Count(card => card.AsInt != 0));
        Assert.NotEqual(0, (await client.SignInAsync())["bonus"].Count);
        Assert.NotEqual(0, (await client.GetAsync("achievement_list")).Count);
        Assert.Equal(2, (await client.GetAsync("friend_get"))["established"].Count);
        await client.PostAsync("quest_enter", """{"id":101, "deck_id":1}""");
        await client.PostAsync("quest_exit", """{"completed":true, "count_reward":3, "item_get":[]}""");
        await client.PostAsync("booster", """{"id":2, "repeat":1}""");
        var lenders = await LendersAsync();
        server.Clock.Advance(TimeSpan.FromDays(1));
        await client.SignInAsync();
        // The ids are joined in the order received, so a changed order alone would also count as a
        // new list.
        Assert.NotEqual(lenders, await LendersAsync());
        // Every file that the server asks for is there.
        Assert.DoesNotContain(server.Log, line => line.StartsWith("Table ", StringComparison.Ordinal));

        async Task<string> LendersAsync() => string.Join(' ', (await client.GetAsync("buddy_list")).Childs.Select(static lender => lender["id"].Value));
    }

    [Fact]
    public async Task Every_booster_has_a_page_with_the_odds_by_which_it_is_drawn()
    {
        // With 40,000 draws a chance of 50 percent has a standard deviation of about 0.25 points,
        // well within the tolerance of one point used below.
        const int draws = 40_000;
        var real = new ServerOptions().ContentFolder;
        await using var server = await TestServer.StartAsync(options => options with { ContentFolder = real, AssetFolder = real });
        using var http = new HttpClient { BaseAddress = server.Address };
        foreach (var sale in JSON.Parse(File.ReadAllText(Path.Combine(real, "master", "booster_schedule.json")))!.Childs)
        {
            var page = await http.GetStringAsync("/webview/" + sale["url"].Value);
            Dictionary<string, int> drawn = [];
            await server.ChangeAsync(call =>
            {
                // The fixed seed gives each booster a repeatable sequence, so a result does not
                // vary from run to run.
                var (booster, random) = (call.Master.Boosters.Find(sale["id"].AsInt)!, new Random(1));
                Assert.Contains($"<h1>{booster.Name}の提供割合</h1>", page);
                for (var draw = 0; draw < draws; draw++)
                {
                    var card = call.Master.Cards[booster.Draw(random)];
                    // Each draw is counted twice in one dictionary, under the card's name and
                    // under its rarity. Both kinds of row on the page can then be looked up by
                    // name.
                    drawn[card.Name] = drawn.GetValueOrDefault(card.Name) + 1;
                    var rarity = Rarity.NameOf(card.At(0).Rarity);
                    drawn[rarity] = drawn.GetValueOrDefault(rarity) + 1;
                }
            });

            // The second cell tells the rows apart: a count ending in 種 marks a rarity, anything
            // else a card. The invariant culture keeps the decimal point readable on any machine.
            var rows = Regex.Matches(page, "<tr><td>([^<]+)</td><td[^>]*>([^<]+)</td><td[^>]*>([0-9.]+)％</td>").Select(static row =>
                (Name: row.Groups[1].Value, IsRarity: row.Groups[2].Value.EndsWith('種'), Chance: double.Parse(row.Groups[3].Value, CultureInfo.InvariantCulture))).ToList();
            // The rarities together cover all draws. The small tolerance allows for rounding of
            // the printed figures.
            Assert.Equal(100, rows.Where(static row => row.IsRarity).Sum(static row => row.Chance), tolerance: 0.1);
            Assert.Equal(4, rows.Count(static row => !row.IsRarity));
            // 1,200 draws out of 40,000 give 3 percent, which must be within one point of the
            // page. A name that was never drawn counts as 0.
            Assert.All(rows, row => Assert.Equal(row.Chance, 100.0 * drawn.GetValueOrDefault(row.Name) / draws, tolerance: 1));
        }
    }

    [Fact]
    public void No_login_bonus_is_a_thing_that_can_only_be_bought_on_the_spot()
    {
        var rows = JSON.Parse(File.ReadAllText(Path.Combine(new ServerOptions().ContentFolder, "master", "loginbonus.json")))!;

        Assert.DoesNotContain(rows.Childs, row => row["iid"].AsInt is ItemIds.ID_CONTINUE or ItemIds.ID_HEALSTAMINA);
    }
}
