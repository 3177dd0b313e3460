/*
 * Plays recorded battles from their files and compares the trace written on the way with the one
 * stored beside each.
 */
using Quorvel.Support;
using Quorvel.Tools.Battles;

namespace Quorvel.ToolsTests.Battles;

public class BattleTraceTests
{
    [Theory]
    [InlineData("plain-02")]
    [InlineData("plain-05")]
    [InlineData("odd-01")]
    [InlineData("odd-05")]
    [InlineData("odd-07")]
    public void A_recorded_battle_gives_its_trace(string name)
    {
        Catalogue.Load(RecordedBattles.MasterFolder);
        using var output = new StringWriter { NewLine = "\n" };

        BattleFile.Read(RecordedBattles.PathOf(name + ".json")).Play(new BattleTrace(output));

        // The whole text is compared, which is why the writer above has a fixed line ending
        // instead of the platform's.
        Assert.Equal(File.ReadAllText(RecordedBattles.PathOf(name + ".trace")), output.ToString());
    }
}
