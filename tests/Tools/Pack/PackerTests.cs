/*
 * Packs a small content folder and reads the result back through the engine's own classes. The
 * constructor writes the sources and points App.ShippedFolder at the output but packs nothing, so
 * each test calls Pack, after any edits of its own. Each call makes a new Packer on the same
 * folders, so a later run meets what an earlier one left on disk. Engine state is global, and
 * Dispose resets it before the folder goes.
 */
using System.IO.Compression;
using System.Text.Json;
using Quorvel.Engine;
using Quorvel.Engine.Assets;
using Quorvel.Engine.Drawing;
using Quorvel.Tools.Pack;

namespace Quorvel.ToolsTests.Pack;

public sealed class PackerTests : IDisposable
{
    /// <summary>
    /// 30 by 20 units at scale 2 make 60 by 40 pixels, and the bleed of 5 on two sides leaves a
    /// sprite of 20 by 20. The rect is 1100 wide so that it also fills the large variant, where
    /// only the width of 30 is replaced.
    /// </summary>
    private const string Square = "<svg xmlns='http://www.w3.org/2000/svg' width='30' height='20' data-scale='2' data-slice='4 4 4 4'"
        + " data-bleed='5 0 5 0'><rect width='1100' height='20' fill='#00ff00'/></svg>";

    private readonly SmallContent _content = new();
    private readonly string _output;

    public PackerTests()
    {
        _content.Write("art/ui/square.svg", Square);
        _content.Write("art/ui/large.svg", Square.Replace("'30'", "'1100'", StringComparison.Ordinal));
        _content.Write("art/names.json", """{"home/Banner/one": "art/ui/square"}""");
        _content.Write("home/Row.xml", "<Image sprite='home/banner/one'/>");
        _content.Write("scene/Home.xml", "<Scene link='yes'><Canvas><Group use='home/Row'/></Canvas></Scene>");
        _content.Write("resources/scene/Title.xml", "<Scene/>");
        _content.Write("show/scene/Sample.xml", "<Scene/>");
        _content.Write("styles.xml", "<styles/>");
        _content.Write("master/card.json", "{}");
        _content.Write("server/secret.json", "{}");
        App.ShippedFolder = _output = _content.CreatePacker().Output;
    }

    public void Dispose()
    {
        EngineState.Reset();
        _content.Dispose();
    }

    [Fact]
    public void A_collection_of_large_pictures_has_small_copies_which_outlive_its_package()
    {
        for (var i = 0; i < 32; i++)
        {
            _content.Write($"art/cards/{i}.svg", Square.Replace("'30'", "'1100'", StringComparison.Ordinal));
        }

        Pack(out _);
        // The package is closed before anything is decoded, so Decode has to work without it.
        var package = AssetPackage.Open(PathOf("art"))!;
        var picture = (PackedTexture)package.Load(typeof(Texture), "art/cards/7")!;
        package.Close();

        using var archive = ZipFile.OpenRead(PathOf("art"));
        // The count is exact: art/ui/large is just as wide, but lies in a folder of two pictures
        // and gets no such copy.
        Assert.Equal(32, archive.Entries.Count(static entry => entry.Name.EndsWith("-2.webp", StringComparison.Ordinal)));
        // Each halving divides both sides by two: 2200 by 40, 1100 by 20, 550 by 10. The point
        // 100, 5 lies inside even the smallest, and each colour may be off by up to 8.
        foreach (var halvings in new[] { 0, 1, 2 })
        {
            using var pixels = picture.Decode(halvings);
            Assert.Equal((2200 >> halvings, 40 >> halvings), (pixels.Width, pixels.Height));
            Assert.True(pixels.GetPixel(100, 5) is { Red: < 9, Green: > 246, Blue: < 9 });
        }
    }

    [Fact]
    public void The_engine_finds_everything_in_what_was_packed()
    {
        Assert.Equal(6, Pack(out _));
        var manifest = (PackageManifest)AssetPackage.Open(PathOf("AssetBundle"))!.Load(typeof(PackageManifest), "AssetBundleManifest")!;
        // Scenes get a package each, other sources one for their top folder, with names in lower
        // case. What lies in resources and show is not listed.
        Assert.Equal(["art", "home", "scene/home", "styles"], manifest.Packages);
        // Only direct needs are listed: home needs art, yet art is not named for the scene.
        Assert.Equal(["home", "styles"], manifest.DependenciesOf("scene/home"));
        // Row.xml asks for home/banner/one, which names.json leads to art/ui/square, hence art.
        // The entry there is written with a capital B, so case must not matter.
        Assert.Equal(["art", "styles"], manifest.DependenciesOf("home"));
        Assert.Equal(["scene/Home"], manifest.LinkScenes);

        AssetPackage.Open(PathOf("scene/home"));
        AssetPackages.OpenResources();
        Assert.True(Scenes.CanLoad("Home") && Scenes.CanLoad("Title"));

        var sprite = (Sprite)AssetPackages.Find(typeof(Sprite), "home/banner/one")!;
        Assert.Equal((new(20, 20), new(4)), (sprite.Size, sprite.Border));
        Assert.Equal((60, 40), (sprite.Part.Width, sprite.Part.Height));
        // The edge goes on around the picture.
        var pixel = ((((int)sprite.Part.Y - 2) * sprite.Texture.Width) + (int)sprite.Part.X - 2) * 4;
        // Two pixels left of and above the part's corner, at four bytes a pixel, the texture still
        // has to be opaque green.
        Assert.Equal([0, 255, 0, 255], sprite.Texture.Pixels.Slice(pixel, 4).ToArray());
        Assert.NotSame(sprite.Texture, ((Sprite)AssetPackages.Find(typeof(Sprite), "art/ui/large")!).Texture);

        var list = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(File.ReadAllText(Path.Combine(_output, PackedContent.AssetList)))!;
        Assert.Equal(["AssetBundle/AssetBundle", "AssetBundle/art", "AssetBundle/home", "AssetBundle/scene/home", "AssetBundle/styles",
            "master/card.json"], list.Keys);
        Assert.Empty(Directory.GetFiles(_output, ContentSources.Show, SearchOption.AllDirectories));
        // This hash belongs to the exact text {} that the constructor wrote; another text there
        // needs another hash.
        Assert.Equal("99914b932bd37a50b983c5e7c90ae93b", list["master/card.json"].GetProperty("hash").GetString());
    }

    [Fact]
    public void Only_what_changed_is_built_and_what_is_gone_disappears()
    {
        Pack(out _);
        Assert.Equal(0, Pack(out _));
        var before = File.ReadAllBytes(PathOf("art"));

        _content.Write("home/Row.xml", "<Group/>");
        File.Delete(Path.Combine(_content.Folder, "scene/Home.xml"));
        Assert.Equal(1, Pack(out _));
        Assert.False(File.Exists(PathOf("scene/home")));

        // The text stays the same and the time goes back, yet the package is built again: a
        // different time is enough, it need not be later. The equal bytes below show that a build
        // repeats exactly.
        File.SetLastWriteTimeUtc(Path.Combine(_content.Folder, "art/ui/square.svg"), DateTime.UnixEpoch);
        Assert.Equal(1, Pack(out _));
        Assert.Equal(before, File.ReadAllBytes(PathOf("art")));
    }

    [Theory]
    [InlineData("art/ui/bad.svg", "<svg width='3'/>", "art/ui/bad.svg:1: height is missing")]
    [InlineData("art/ui/bad.svg", "no drawing", "art/ui/bad.svg:1: ")]
    [InlineData("art/ui/bad.svg", "<svg xmlns='http://www.w3.org/2000/svg' width='3' height='3'><rect", "art/ui/bad.svg:1: ")]
    [InlineData("art/names.json", """{"home/x": "art/lost"}""", "art/names.json:1: home/x shows art/lost, which is not there")]
    [InlineData("sound/bad.ogg", "no sound", "sound/bad.ogg:1: ")]
    [InlineData("fonts/bad.otf", "no font", "fonts/bad.otf:1: It is no font")]
    [InlineData("home/Bad.xml", "<Group>\n<Image", "home/Bad.xml:2: ")]
    public void What_is_broken_is_told_each_time_and_the_rest_is_packed(string file, string text, string fault)
    {
        _content.Write(file, text);
        // The second run meets the same broken file and must tell of it again, so a file that
        // failed may not be remembered as done.
        for (var run = 0; run < 2; run++)
        {
            Pack(out var faults);
            Assert.StartsWith(fault, Assert.Single(faults), StringComparison.Ordinal);
        }

        Assert.NotNull(AssetPackages.Find(typeof(Sprite), "art/ui/square"));
    }

    private string PathOf(string package) => Path.Combine(_output, "AssetBundle", package);

    private int Pack(out string[] faults)
    {
        var packer = _content.CreatePacker();
        var built = packer.Run();
        faults = [.. packer.Faults];
        return built;
    }
}
