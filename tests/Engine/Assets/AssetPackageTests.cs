/*
 * Writes small packages through a ContentFolder and checks how AssetPackage opens them, finds
 * their assets and lets them go. Open and Load answer at once, with null for failure, while
 * OpenLater and LoadLater give an operation that Wait completes by running frames. The folder's
 * log tells which failures are reported and which stay silent.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Assets;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.EngineTests.Assets;

public sealed class AssetPackageTests : IDisposable
{
    private readonly ContentFolder _content = new();

    public void Dispose() => _content.Dispose();

    [Fact]
    public void Assets_are_found_by_whole_and_short_paths()
    {
        var package = AssetPackage.Open(_content.PackPictures("art"))!;
        Assert.Equal(["art/button.svg", "art/other-name.svg", "art/plain.svg"], package.AssetNames);

        // Case may differ, and extension and folder may be left out; both paths give the same
        // sprite object.
        var sprite = (Sprite)package.Load(typeof(Sprite), "Art/Button")!;
        Assert.Same(sprite, package.Load(typeof(Sprite), "button.svg"));
        Assert.Equal((new Vector2(30, 30), new Vector4(8), new Vector4(5)), (sprite.Size, sprite.Border, sprite.Bleed));
        var texture = (Texture)package.Load(typeof(Texture), "plain")!;
        Assert.Equal((20, 40, 255, 0), (texture.Width, texture.Height, texture.Pixels[0], texture.Pixels[1]));
        Assert.Same(package.Load(typeof(Sprite), "plain"), package.Load(typeof(Sprite), "other-name"));
        // A name asked for as the wrong type finds nothing, and neither does the beginning of a
        // name.
        Assert.Null(package.Load(typeof(Template), "button"));
        Assert.Null(package.Load(typeof(Sprite), "butt"));
    }

    [Fact]
    public void A_package_that_is_missing_or_cut_short_is_none()
    {
        var file = _content.PackPictures("art");
        // Thirty bytes off the end damage the package, which is logged; a path without a file
        // gives null as well but adds nothing to the log.
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..^30]);
        Assert.Null(AssetPackage.Open(file));
        Assert.Contains("is damaged", Assert.Single(_content.Log), StringComparison.Ordinal);
        Assert.Null(AssetPackage.Open(file + "lost"));
        Assert.Single(_content.Log);
    }

    [Fact]
    public void A_broken_picture_or_sound_is_logged_once_and_templates_show_a_stand_in()
    {
        // The picture is an entry that points at a rectangle of a page, so it is the page's
        // content that cannot be decoded.
        var package = AssetPackage.Open(_content.Pack(
            "bad",
            ("~page.webp", "no picture"),
            ("bad/picture.svg", new PackedPicture("~page.webp", new(0, 0, 8, 8)).ToString()),
            ("bad/sound.ogg", "no sound"),
            ("bad/template.xml", "<Image sprite='bad/picture'/>")))!;
        Assert.Null(package.Load(typeof(Sprite), "picture"));
        Assert.Null(package.Load(typeof(Sprite), "picture"));
        Assert.Null(package.Load(typeof(Engine.Audio.SoundClip), "sound"));
        // One for the picture, though it was loaded twice, and one for the sound.
        Assert.Equal(2, _content.Log.Count);

        var shown = ((Template)package.Load(typeof(Template), "template")!).Create().Get<ImageGraphic>()!.Sprite!;
        Assert.Equal("missing", shown.Name);
    }

    [Fact]
    public void Everything_can_be_loaded_without_holding_up_a_frame()
    {
        _content.PackPictures("art");
        // The template names a picture of the other package, so loading it reaches across
        // packages.
        var open = AssetPackage.OpenLater(_content.Pack("ui", ("ui/panel.xml", "<Image sprite='art/plain'/>")));
        Wait(open);
        var load = open.Result!.LoadLater(typeof(Template), "ui/panel");
        Assert.False(load.IsDone);
        Wait(load);
        Assert.IsType<Template>(load.Result);
        Wait(AssetPackage.OpenLater("lost"));
        Assert.Empty(_content.Log);
    }

    [Fact]
    public void A_package_that_closes_meanwhile_ends_what_waits_for_it()
    {
        var package = AssetPackage.Open(_content.Pack("ui", ("ui/panel.xml", "<Image/>")))!;
        var load = package.LoadLater(typeof(Template), "ui/panel");
        package.Close();
        EngineFixture.FramesWithAnswers();
        // Closing ends the load with null instead of leaving it waiting, and nothing is logged for
        // it.
        Assert.Equal((true, null), (load.IsDone, load.Result));
        Assert.Empty(_content.Log);
    }

    [Fact]
    public void Unused_assets_are_released_and_used_ones_stay()
    {
        var package = AssetPackage.Open(_content.PackPictures("art"))!;
        var kept = package.Load(typeof(Sprite), "plain");
        var lost = LoadAndForget(package);
        AssetPackages.ReleaseUnused();
        Assert.False(lost.IsAlive);
        Assert.Same(kept, package.Load(typeof(Sprite), "plain"));

        package.Close();
        // The sprite outlives its package: its pixels stay readable, but a search no longer gives
        // this object.
        Assert.Equal(255, ((Sprite)kept!).Texture.Pixels[0]);
        Assert.NotSame(kept, AssetPackages.Find(typeof(Sprite), "art/plain"));
    }

    [Fact]
    public void The_manifest_tells_dependencies_and_what_links_may_open()
    {
        var manifest = new PackageManifest("", new Dictionary<string, string[]> { ["art"] = [], ["scene/home"] = ["art", "fonts"] })
        {
            // Written with a capital and found in lower case after the round trip through text.
            LinkScenes = ["scene/Home"],
        };
        var package = AssetPackage.Open(_content.Pack("AssetBundle", ("AssetBundleManifest", manifest.ToString())))!;
        var read = (PackageManifest)package.Load(typeof(PackageManifest), "AssetBundleManifest")!;
        Assert.Equal(["art", "scene/home"], read.Packages);
        Assert.Equal(["art", "fonts"], read.DependenciesOf("scene/home"));
        Assert.Contains("scene/home", read.LinkScenes);
    }

    /// <summary>
    /// A method of its own, so that no local or temporary of the test keeps the sprite alive when
    /// unused ones are released.
    /// </summary>
    private static WeakReference LoadAndForget(AssetPackage package) => new(package.Load(typeof(Sprite), "button"));

    private static void Wait(AsyncOperation operation)
    {
        while (!operation.IsDone)
        {
            EngineFixture.FramesWithAnswers();
        }
    }
}
