namespace Quorvel.SharedTests;

public sealed class UnixTimeTests
{
    [Fact]
    public void Table_dates_are_Japan_time()
    {
        var time = UnixTime.Parse("2017/01/01 00:00:00");

        Assert.Equal(new DateTime(2016, 12, 31, 15, 0, 0), UnixTime.FromUTCUnixTime(time));
        Assert.Equal(new DateTime(2017, 1, 1), UnixTime.FromUnixTime(time));
        Assert.Equal(time, UnixTime.FromDateTime(UnixTime.FromUTCUnixTime(time)));
    }
}
