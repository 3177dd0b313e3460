/*
 * Fills a small content folder and compares the complete, sorted findings of AssetUse.Run with
 * four expected lines, for assets that nothing names and for a name in the code that leads
 * nowhere.
 */
using Quorvel.Tools.Check;

namespace Quorvel.ToolsTests.Check;

public sealed class AssetUseTests : IDisposable
{
    private readonly SmallContent _content = new();

    public void Dispose() => _content.Dispose();

    [Fact]
    public void What_nothing_names_and_names_that_lead_nowhere_are_found()
    {
        _content.Write("styles.xml", "<styles>\n<text name='big'/>\n<text name='small'/></styles>");
        _content.Write("home/Row.xml", "<Image sprite='art/tab-red'><Text style='big'/></Image>");
        _content.Write("show/Page.xml", "<Image sprite='art/tab-blue'/>");
        _content.Write("master/skin.json", "{\"1\": {\"img\": \"aoi\"}}");
        foreach (var picture in new[] { "art/tab-red", "art/tab-blue", "art/lost", "frame/frame2", "skin/aoi" })
        {
            _content.Write(picture + ".svg", "<svg width='1' height='1'/>");
        }

        // art/tab-blue counts as unused although show/Page.xml names it. The name frame/frame
        // covers frame/frame2 by its beginning, the aoi of skin.json reaches skin/aoi, and "art/"
        // and "and / or" give no finding.
        Assert.Equal(
            [
                "art/lost.svg:1: nothing uses art/lost",
                "art/tab-blue.svg:1: nothing uses art/tab-blue",
                "home:0: the code names home/Column, which does not exist",
                "styles.xml:3: nothing uses text/small",
            ],
            AssetUse.Run(_content.Folder, ["home/Row", "home/Column", "frame/frame", "art/", "and / or"]).Select(finding => finding.ToString()).Order(StringComparer.Ordinal));
    }
}
