/*
 * Signs in and finishes a quest with the server clock thirty days ahead, then sets it back and
 * checks bonus, stamina and badges. The order matters, because the quest has to leave future times
 * on the account before the clock returns.
 */
namespace Quorvel.ServerTests.Accounts;

public class FutureDatesTests
{
    [Fact]
    public async Task A_clock_that_ran_ahead_and_is_set_right_gives_nothing_twice_and_holds_nothing_up()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        await client.SignInAsync();
        server.Clock.AdjustTime(server.Clock.GetUtcNow().AddDays(30));
        await client.SignInAsync();
        await client.PostAsync("quest_enter", """{"id":10011, "deck_id":1}""");
        await client.PostAsync("quest_exit", """{"completed":true, "count_reward":0, "item_get":[]}""");
        server.Clock.AdjustTime(server.Clock.GetUtcNow().AddDays(-30));

        Assert.Equal(0, (await client.SignInAsync())["bonus"].Count);
        var stamina = (await client.GetAsync("player_get"))["stamina"];
        Assert.Equal((stamina["max"].AsInt, 0), (stamina["current"].AsInt, stamina["recovery"].AsInt));
        // A badge still stamped with the future time would be later than the corrected clock.
        Assert.DoesNotContain((await client.GetAsync("badge"))["badges"].Childs, badge => badge["update"].AsLong > server.Now);

        server.Clock.Advance(TimeSpan.FromDays(1));
        // Bonuses must resume after one real day, not after the thirty days have passed again.
        Assert.Equal(2, (await client.SignInAsync())["bonus"].Count);
    }
}
