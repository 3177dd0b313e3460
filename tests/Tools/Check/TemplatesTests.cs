using Quorvel.Server;
using Quorvel.Tools.Check;

namespace Quorvel.ToolsTests.Check;

public sealed class TemplatesTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("templates").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void The_content_has_no_faults() =>
        // Pictures are drawn after the templates that name them.
        Assert.DoesNotContain(Templates.Run(new ServerOptions().ContentFolder),
            static finding => !finding.Message.StartsWith("There is no Sprite", StringComparison.Ordinal));

    [Fact]
    public void Faults_are_found_in_scenes_templates_states_styles_and_pictures()
    {
        Write("styles.xml", "<styles>\n<colour name='gold' value='FFD9'/></styles>");
        Write("art/Bad.svg", "<svg width='10'/>");
        Write("home/Row.xml", "<Group>\n<Image sprite='art/lost'/>\n<Text style='lost'/></Group>");
        Write("home/Pop.xml", "<States><State name='On'>\n<glow to='1' time='1'/></State></States>");
        Write("home/Same.xml", "<Group/>");
        Write("home/Same.svg", "<svg width='10' height='10'/>");
        Write("scene/Home.xml", "<Scene script='SceneBase'>\n<Canvas><Group use='home/Row' sample-colour='gold'/></Canvas></Scene>");
        Write("master/card.json", "{}");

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
            Templates.Run(Path.Combine(_folder, "content"), Path.Combine(_folder, "out")).Select(finding => finding.ToString()).Order(StringComparer.Ordinal));
    }

    private void Write(string path, string text)
    {
        var file = Path.Combine(_folder, "content", path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
