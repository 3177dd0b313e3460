using Quorvel.Tools.Check;

namespace Quorvel.ToolsTests.Check;

public sealed class AssetUseTests : IDisposable
{
    private readonly SmallContent _content = new();

    public void Dispose() => _content.Dispose();

    [Fact]
    public void What_nothing_names_is_found_unless_it_waits_for_its_screen()
    {
        _content.Write("styles.xml", "<styles>\n<text name='big'/>\n<text name='small'/></styles>");
        _content.Write("home/Row.xml", "<Image sprite='art/tab-red'><Text style='big'/></Image>");
        _content.Write("master/skin.json", "{\"1\": {\"img\": \"aoi\"}}");
        foreach (var picture in new[] { "art/tab-red", "art/tab-blue", "art/lost", "battle/sword", "frame/frame2", "skin/aoi" })
        {
            _content.Write(picture + ".svg", "<svg width='1' height='1'/>");
        }

        _content.Write("art/waiting.json", "{\n\"battle/\": \"the battle\",\n\"shop/\": \"the shop\"\n}");

        Assert.Equal(
            [
                "art/lost.svg:1: nothing uses art/lost",
                "art/waiting.json:3: nothing waits under shop/ any more",
                "home:0: the code names home/Column, which does not exist",
                "styles.xml:3: nothing uses text/small",
            ],
            AssetUse.Run(_content.Folder, ["home/Row", "home/Column", "frame/frame", "and / or"]).Select(finding => finding.ToString()).Order(StringComparer.Ordinal));
    }
}
