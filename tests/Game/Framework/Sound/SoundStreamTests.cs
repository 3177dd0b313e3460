/*
 * Checks how a text of sound names is read into nested groups and which sound comes first. Show
 * turns the tree back into text, with round brackets for groups played in order and square ones
 * for random groups.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

public sealed class SoundStreamTests
{
    /// <summary>
    /// Names are not trimmed, so the space in "a, b" stays after the prefix. A trailing comma adds
    /// an entry with an empty path, seen as a space before the closing bracket.
    /// </summary>
    [Theory]
    [InlineData("a,(b,c)", "(s/a (s/b s/c))", "s/a")]
    [InlineData("(a,(b,c))", "((s/a (s/b s/c) ))", "s/a")]
    [InlineData("[a,b]", "([s/a s/b])", "s/a")]
    [InlineData("a, b", "(s/a s/ b)", "s/a")]
    [InlineData("[a,b,]", "([s/a s/b ])", "s/a")]
    [InlineData("x,(a,b", "(s/a s/b)", "s/a")]
    [InlineData("", "()", null)]
    public void Names_and_groups_are_read(string names, string tree, string? first)
    {
        var stream = new Sound.SoundStream(names, "s/");
        Assert.Equal(tree, Show(stream.GetRoot()));
        Assert.Equal(first, stream.GetTop());
    }

    [Fact]
    public void A_stray_bracket_is_refused() => Assert.Throws<FormatException>(() => new Sound.SoundStream("a)"));

    private static string Show(Sound.SoundStream.Object node) => node is not Sound.SoundStream.Group group
        ? node.path
        : (group.mode == Sound.SoundStream.Group.MODE_RANDOM ? "[" : "(")
            + string.Join(' ', group.objects.Select(Show))
            + (group.mode == Sound.SoundStream.Group.MODE_RANDOM ? "]" : ")");
}
