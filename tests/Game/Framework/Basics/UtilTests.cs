/*
 * Pins down the text, time, hexadecimal, shuffle and copy helpers by their results at the edges,
 * where rounding, cutting or overflow would show.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

public sealed class UtilTests
{
    /// <summary>
    /// Five digits cap the number at 99,999 and mark the excess with a plus, while 0 sets no cap.
    /// Ten digits must not overflow, as 10 to the power of 10 does not fit an int.
    /// </summary>
    [Theory]
    [InlineData(99999, 5, "99,999")]
    [InlineData(100000, 5, "99,999+")]
    [InlineData(100000, 0, "100,000")]
    [InlineData(int.MaxValue, 10, "2,147,483,647")]
    public void Numbers_fit_their_place(int number, int digits, string text) => Assert.Equal(text, Util.NumberString(number, digits));

    /// <summary>
    /// From a minute upwards the result is the whole units plus one: 60 / 60 + 1 = 2 minutes, 3599
    /// / 60 + 1 = 60 minutes.
    /// </summary>
    [Theory]
    [InlineData(59, "59秒")]
    [InlineData(60, "2分")]
    [InlineData(3599, "60分")]
    [InlineData(3600, "2時間")]
    [InlineData(86400, "2日")]
    public void Remaining_time_has_one_unit(long seconds, string text) => Assert.Equal(text, Util.RemainTimeString(seconds));

    /// <summary>
    /// The limit counts UTF-16 units. A pair that would straddle the eighth is dropped whole,
    /// leaving seven, while one that ends on it stays.
    /// </summary>
    [Theory]
    [InlineData("じゅげむじゅげむごこう", "じゅげむじゅげむ")]
    [InlineData("1234567😀", "1234567")]
    [InlineData("123456𠮷9", "123456𠮷")]
    [InlineData("短い", "短い")]
    public void A_shortened_text_ends_with_a_whole_letter(string text, string expected) => Assert.Equal(expected, Util.Shorten(text, 8));

    [Fact]
    public void Clock_times_are_aligned()
    {
        Assert.Equal(" 1:02:05", Util.TimeString(3725));
        // The hour is dropped, not turned into 60 more minutes.
        Assert.Equal(" 2:05", Util.TimeStringWithoutHour(3725));
    }

    [Fact]
    public void Hexadecimal_texts_go_both_ways()
    {
        Assert.Equal("0AFF", Util.Bin2Hex([10, 255]));
        // An odd digit at the end is ignored.
        Assert.Equal([10], Util.Hex2Bin("0a1"));
        Assert.Throws<FormatException>(() => Util.Hex2Bin("0x"));
    }

    [Fact]
    public void Shuffling_keeps_every_item()
    {
        var list = Enumerable.Range(0, 50).ToList();
        Util.Shuffle(list);
        Assert.Equal(Enumerable.Range(0, 50), list.Order());
    }

    [Fact]
    public void Deep_copies_share_nothing()
    {
        List<List<int>> rows = [[1, 2]];
        var copy = CloneHelper.DeepCopy(rows);
        copy[0][0] = 9;
        Assert.Equal((1, 9, 2), (rows[0][0], copy[0][0], copy[0][1]));
    }
}
