/*
 * Runs Templates over the game's content, where only missing sprites are let through, and over a
 * small folder with eight planted faults, where the sorted findings must match line for line.
 */
using Quorvel.Tools.Check;
using Quorvel.Tools.Pack;

namespace Quorvel.ToolsTests.Check;

public sealed class TemplatesTests : IDisposable
{
    private readonly SmallContent _content = new();

    public void Dispose() => _content.Dispose();

    [Fact]
    public void The_content_has_no_faults() =>
        // Pictures are drawn after the templates that name them.
        Assert.DoesNotContain(Templates.Run(Packer.OfSourceTree()),
            static finding => !finding.Message.StartsWith("There is no Sprite", StringComparison.Ordinal));

    [Fact]
    public void Faults_are_found_in_scenes_templates_states_styles_and_pictures()
    {
        // FFD9 has four digits, where six or eight are needed.
        _content.Write("styles.xml", "<styles>\n<colour name='gold' value='FFD9'/></styles>");
        _content.Write("art/Bad.svg", "<svg width='10'/>");
        _content.Write("home/Row.xml", "<Group>\n<Image sprite='art/lost'/>\n<Text style='lost'/></Group>");
        _content.Write("home/Pop.xml", "<States><State name='On'>\n<glow to='1' time='1'/></State></States>");
        _content.Write("home/Same.xml", "<Group/>");
        _content.Write("home/Same.svg", "<svg width='10' height='10'/>");
        // The prefix sample- is left off before the attribute is looked up, so the finding speaks
        // of colour.
        _content.Write("scene/Home.xml", "<Scene script='SceneBase'>\n<Canvas><Group use='home/Row' sample-colour='gold'/></Canvas></Scene>");
        _content.Write("master/card.json", "{}");

        Assert.Equal(
            [
                "art/Bad.svg:1: height is missing",
                "home/Pop.xml:2: States cannot change glow.",
                "home/Row.xml:2: There is no Sprite at art/lost.",
                "home/Row.xml:3: There is no Text style lost.",
                "home/Same.svg:1: It has the name of home/Same.xml",
                "scene/Home.xml:1: There is no component SceneBase.",
                "scene/Home.xml:2: Group has no attribute colour.",
                "styles.xml:2: A colour needs a value of 6 or 8 hexadecimal digits.",
            ],
            Templates.Run(_content.CreatePacker()).Select(finding => finding.ToString()).Order(StringComparer.Ordinal));
    }
}
