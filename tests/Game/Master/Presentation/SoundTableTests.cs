/*
 * Checks the sound effect table before and after loading, and the voice text of the title
 * schedule. SeData keeps static state that outlives a test, so it is reset within the first test
 * and again on Dispose.
 */
using Quorvel.Game.Master;

namespace Quorvel.Game.Tests.Master;

public sealed class SoundTableTests : IDisposable
{
    public void Dispose() => SeData.Reset();

    [Fact]
    public void Dialogs_sound_before_the_table_is_there()
    {
        using var files = new MasterFiles { ["se.json"] = """{"6": {"se": "a,[b,c]"}, "5": {"se": "0"}}""" };
        // Making MasterFiles has already loaded the table from an empty folder; the reset brings
        // back the state before loading, in which the dialog sound has a built-in default and the
        // list sound has none.
        SeData.Reset();
        Assert.Equal(("sound/se/se_007", null), (SeData.Get(SeData.ID.DIALOG_OPEN)!.GetTop(), SeData.Get(SeData.ID.LIST_OPEN)));

        var told = 0;
        // Added after that first load, so only the Load below is counted.
        SeData.Loaded += () => told++;
        SeData.Load(null);
        Assert.Equal((1, "sound/se/a"), (told, SeData.Get(SeData.ID.DIALOG_OPEN)!.GetTop()));
    }

    /// <summary>
    /// The folder is put before each name while brackets and commas stay in place; an empty text
    /// gets no folder.
    /// </summary>
    [Theory]
    [InlineData("op_01", "sound/systemvoice/op_01")]
    [InlineData("(a,b)", "(sound/systemvoice/a,sound/systemvoice/b)")]
    [InlineData("", "")]
    public void The_title_call_is_a_stream_text(string names, string text)
    {
        using var files = new MasterFiles { ["title_schedule.json"] = $$"""[{"id": 1, "w": -1, "voice": "{{names}}"}]""" };
        TitleSchedule.Load(null);
        Assert.Equal(text, TitleSchedule.GetValidData(0)!.voice);
    }
}
