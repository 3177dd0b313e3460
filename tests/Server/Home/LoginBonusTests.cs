namespace Quorvel.ServerTests.Home;

public class LoginBonusTests
{
    [Fact]
    public async Task Each_day_and_each_part_of_it_gives_its_bonus_once()
    {
        await using var server = await TestServer.StartAsync();
        var client = await server.SignUpAsync();
        async Task<string> SignInAfterAsync(double hours)
        {
            server.Clock.Advance(TimeSpan.FromHours(hours));
            var bonus = (await client.SignInAsync())["bonus"].ToString();
            // A reply that is lost is asked for again, before any other call.
            Assert.Equal(bonus, (await client.SignInAsync())["bonus"].ToString());
            await client.GetAsync("player_get");
            return bonus;
        }

        // The day begins at 4; it is 10 o'clock.
        Assert.Equal("[ 11, 21 ]", await SignInAfterAsync(0));
        Assert.Equal("[  ]", await SignInAfterAsync(1.9));
        Assert.Equal("[ 22 ]", await SignInAfterAsync(0.1));
        Assert.Equal("[ 23 ]", await SignInAfterAsync(15.9));
        Assert.Equal("[ 12, 21 ]", await SignInAfterAsync(0.1));
        // The series has two days.
        Assert.Equal("[ 11, 21 ]", await SignInAfterAsync(24));

        Assert.Equal(2 + 8, (await client.GetAsync("present_list"))["present"].Count);
    }
}
