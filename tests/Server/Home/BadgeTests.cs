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
        Assert.Equal(0, updates[2]);
    }
}
