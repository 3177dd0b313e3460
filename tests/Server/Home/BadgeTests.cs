/*
 * Checks the update times that the badge call gives for each mark. The clock is moved after the
 * events, so a mark that merely repeated the current time would be told apart from one that holds
 * the time of its cause.
 */
namespace Quorvel.ServerTests.Home;

public class BadgeTests
{
    [Fact]
    public async Task Marks_tell_when_something_came_and_never_just_now()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        var start = server.Now;
        server.Clock.Advance(TimeSpan.FromHours(1));

        var updates = (await client.GetAsync("badge"))["badges"].Childs.ToDictionary(badge => badge["id"].AsInt, badge => badge["update"].AsLong);

        Assert.Equal(11, updates.Count);
        Assert.Equal(start, updates[4]);
        // A neighbour has asked to be a friend.
        Assert.Equal(start, updates[11]);
        // Monday's quest opened at midnight in Japan.
        Assert.Equal(UnixTime.Parse("2026/06/01 00:00:00"), updates[5]);
        // A mark for which nothing has come reports 0 and is still listed among the eleven.
        Assert.Equal(0, updates[2]);
    }

    [Fact]
    public async Task A_quest_cleared_for_the_first_time_marks_the_one_that_it_opens()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        var cleared = server.Now;
        await Clear();
        server.Clock.Advance(TimeSpan.FromHours(1));
        // Clearing the quest again an hour later must not move mark 5, which is expected to keep
        // the time of the first clear.
        await Clear();

        Assert.Equal(cleared, (await client.GetAsync("badge"))["badges"].Childs.Single(badge => badge["id"].AsInt == 5)["update"].AsLong);

        async Task Clear()
        {
            await client.PostAsync("quest_enter", """{"id":10011, "deck_id":1}""");
            await client.PostAsync("quest_exit", """{"completed":true, "count_reward":0, "item_get":[]}""");
        }
    }
}
