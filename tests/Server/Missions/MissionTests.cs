/*
 * Follows missions from progress through completion to the reward, using sign-ins and reported
 * events as the causes. A claim names the "achievement_get_id" that the list gave, not the
 * mission's own id, so tests read the list before they claim. Moving the clock past the start of a
 * day renews daily missions and turns a reward that nobody took into a present. The helpers at the
 * end fetch the lists afresh on each use.
 */
namespace Quorvel.ServerTests.Missions;

public class MissionTests
{
    [Fact]
    public async Task A_reward_is_taken_once_and_opens_the_next_mission()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        await client.SignInAsync();
        Assert.True((await MissionAsync(client, 1))!["time_complete"].IsNull);

        // Mission 1 is still open after the first sign-in; one on the following day completes it.
        server.Clock.Advance(TimeSpan.FromDays(1));
        await client.SignInAsync();
        var claim = $$"""{"achievement_get_id":{{(await MissionAsync(client, 1))!["achievement_get_id"].AsInt}}}""";
        // Mission 2 is not listed while the reward of mission 1 waits, although mission 1 is
        // complete. Taking the reward is what opens it.
        Assert.True(await MissionAsync(client, 2) == null);
        await client.PostAsync("achievement_request", claim);

        Assert.Equal(62, await client.RefusedAsync("achievement_request", claim));
        Assert.Equal(550, (await client.GetAsync("player_get"))["crystal"]["free"].AsInt);
        Assert.Equal(0, (await MissionAsync(client, 2))!["progress"].AsInt);
    }

    [Fact]
    public async Task Events_count_by_their_arguments_and_daily_missions_begin_anew()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();

        await client.PostAsync("achievement_notify", """{"vals":[{"func":718, "x":21, "y":8001, "val":1}]}""");
        Assert.Equal(0, (await MissionAsync(client, 3))!["progress"].AsInt);
        // Only "x" differs in kind from the event before, and 21 did not count where 22 does. The
        // value 5 is cut to the goal, so progress is 1.
        await client.PostAsync("achievement_notify", """{"vals":[{"func":718, "x":22, "y":8001, "val":5}]}""");
        var today = (await MissionAsync(client, 3))!;
        Assert.Equal((1, server.Now), (today["progress"].AsInt, today["time_complete"].AsLong));

        // 4 o'clock in Japan begins the next day.
        server.Clock.Advance(TimeSpan.FromHours(17.9));
        Assert.False((await MissionAsync(client, 3))!["time_complete"].IsNull);
        server.Clock.Advance(TimeSpan.FromHours(0.1));
        // The new day brings a new "achievement_get_id" for the same mission, so a claim always
        // points at one day's reward.
        Assert.NotEqual(today["achievement_get_id"].AsInt, (await MissionAsync(client, 3))!["achievement_get_id"].AsInt);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task What_a_day_earned_and_nobody_took_is_paid_once_however_long_the_player_was_away(bool asksByTheOldList)
    {
        const string Deed = """{"vals":[{"func":718, "x":22, "y":8001, "val":1}]}""";
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        await client.PostAsync("achievement_notify", Deed);
        // The claim is built on the day of the deed and used days later, when the list already
        // shows another id for mission 3.
        var claim = $$"""{"achievement_get_id":{{(await MissionAsync(client, 3))!["achievement_get_id"].AsInt}}}""";
        var gold = (await client.GetAsync("player_get"))["gold"].AsInt;

        server.Clock.Advance(TimeSpan.FromDays(5));
        await client.SignInAsync();
        // The same deed on the new day completes today's mission as well, which lets the end of
        // the test show that paying the old reward leaves today's untouched.
        await client.PostAsync("achievement_notify", Deed);
        var presents = await PresentsAsync(client);
        // Five days away still leave a single mission present, for the one day on which the deed
        // was done.
        var late = Assert.Single(presents, present => present["message"].Value.Contains("ミッション"));
        if (asksByTheOldList)
        {
            // Claiming by the old id pays out the present itself: it leaves the box just as when
            // it is received directly.
            await client.PostAsync("achievement_request", claim);
        }
        else
        {
            await client.PostAsync("present_receive", $$"""{"ids":[{{late["id"].AsInt}}]}""");
        }

        Assert.Equal(62, await client.RefusedAsync("achievement_request", claim));
        // Both ways remove one present and add 10 gold once; the refused claim before this adds
        // nothing.
        Assert.Equal((presents.Count - 1, gold + 10), ((await PresentsAsync(client)).Count, (await client.GetAsync("player_get"))["gold"].AsInt));
        var today = (await MissionAsync(client, 3))!;
        Assert.Equal((1, true), (today["progress"].AsInt, today["time_reward"].IsNull));
    }

    [Fact]
    public async Task What_clients_cannot_report_does_not_hold_up_the_rest()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        var before = (await MissionAsync(client, 1))!["progress"].AsInt;

        // The first three entries change nothing and do not stop the fourth. Had the -1 been
        // added, mission 3 would not show 1.
        await client.PostAsync("achievement_notify", """
            {"vals":[{"func":1, "val":2}, {"func":799, "val":1}, {"func":718, "x":22, "y":8001, "val":-1}, {"func":718, "x":22, "y":8001, "val":1}]}
            """);
        Assert.Equal(before, (await MissionAsync(client, 1))!["progress"].AsInt);
        Assert.Equal(1, (await MissionAsync(client, 3))!["progress"].AsInt);
    }

    private static async Task<List<JSONObject>> PresentsAsync(TestClient client) =>
        [.. (await client.GetAsync("present_list"))["present"].Childs];

    /// <summary>
    /// Gives null when the mission is not listed, which is how a mission not yet opened looks.
    /// </summary>
    private static async Task<JSONObject?> MissionAsync(TestClient client, int id) =>
        (await client.GetAsync("achievement_list")).Childs.FirstOrDefault(mission => mission["id"].AsInt == id);
}
