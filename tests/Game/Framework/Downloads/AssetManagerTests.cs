/*
 * Tries how AssetManager finds, loads and unloads packages, using small text packages in a
 * temporary folder. The constructor points App at that folder, then ships a manifest and the
 * packages it names; tests add downloads beside them or damage one. Load answers at once, while
 * LoadLater steps the stage until the callback of AsyncLoad has run. A test calls UnloadPackages
 * before it expects a changed file to be read again.
 */
using Quorvel.Engine;
using Quorvel.Engine.Assets;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

public sealed class AssetManagerTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("assets").FullName;
    private readonly Stage _stage = new();
    private readonly List<string> _log = [];

    public AssetManagerTests()
    {
        _stage.Canvas.Add<Runnable>();
        _stage.Step();
        GameLog.Written += record => _log.Add(record.Message);
        App.DataFolder = Path.Combine(_folder, "data");
        App.ShippedFolder = Path.Combine(_folder, "shipped");
        // Each manifest line holds a package name and then the packages it needs: card needs art,
        // deck/rare needs card, and sea and sky need each other. App.ShippedFolder must be set by
        // now, because Ship writes below it.
        Ship("AssetBundle", ("assetbundlemanifest", "default\ncard art\ndeck/rare card\nart\nsea sky\nsky sea"));
        Ship("default", ("default/a.txt", "shipped"));
        Ship("card", ("card/1.txt", "shipped one"), ("card/10.txt", "ten"));
        Ship("deck/rare", ("deck/rare/1.txt", "rare"));
        Ship("art", ("art/a.txt", "art"));
        Ship("sea", ("sea/a.txt", "sea"));
        Ship("sky", ("sky/a.txt", "sky"));
    }

    private static string Downloads => AssetManager.BUNDLE_PATH;

    public void Dispose()
    {
        _stage.Dispose();
        Directory.Delete(_folder, true);
    }

    /// <summary>
    /// Paths leave out the extension and their case does not matter, so Card/1 finds card/1.txt.
    /// The ten in card/10 shows that it is not mixed up with card/1.
    /// </summary>
    [Theory]
    [InlineData("Card/1", "shipped one")]
    [InlineData("bundle://card/10", "ten")]
    [InlineData("deck/rare/1", "rare")]
    public void The_longest_package_name_that_leads_to_a_path_holds_it(string path, string text) =>
        Assert.Equal(text, AssetManager.Load<TextAsset>(path)?.Text);

    [Theory]
    [InlineData("card/2", "LoadAsset: not found Asset card/2")]
    [InlineData("lost/2", "GetAssetBundlePath: not found AssetBundle lost/2")]
    [InlineData("RES://card/1", "Load: not supported scheme RES://card/1")]
    public void What_is_missing_is_named(string path, string message)
    {
        Assert.Null(AssetManager.Load<TextAsset>(path));
        Assert.Contains(message, _log);
    }

    [Fact]
    public void Downloads_win_unless_damaged_and_never_over_the_first_packages()
    {
        TextPackage.Write(Downloads, "card", ("card/1.txt", "downloaded"));
        TextPackage.Write(Downloads, "default", ("default/a.txt", "downloaded"));
        Assert.Equal("downloaded", AssetManager.Load<TextAsset>("card/1")?.Text);
        Assert.Equal("shipped", AssetManager.Load<TextAsset>("default/a")?.Text);

        // Card is loaded by now, so the damaged file would not be noticed without this. The second
        // unload below makes the asynchronous way meet the damage as well.
        AssetManager.UnloadPackages();
        File.WriteAllText(Path.Combine(Downloads, "card"), "damaged");
        Assert.Equal("shipped one", AssetManager.Load<TextAsset>("card/1")?.Text);
        AssetManager.UnloadPackages();
        Assert.Equal("shipped one", LoadLater("card/1"));
    }

    [Fact]
    public void Packages_that_need_each_other_load_all_the_same()
    {
        Assert.Equal("sea", AssetManager.Load<TextAsset>("sea/a")?.Text);
        AssetManager.UnloadPackages();
        Assert.Equal("sky", LoadLater("sky/a"));
        // One line for each load: the first starts at sea and comes back to it through sky, the
        // second starts at sky.
        Assert.Equal(["Circular Dependencies: sea", "Circular Dependencies: sky"], _log.Where(IsCycle));
        Assert.Null(LoadLater("builtin://x"));

        static bool IsCycle(string line) => line.StartsWith("Circular", StringComparison.Ordinal);
    }

    private string? LoadLater(string path)
    {
        string? text = null;
        var isDone = false;
        AssetManager.AsyncLoad<TextAsset>(path, asset => (text, isDone) = (asset?.Text, true));
        for (var frames = 0; !isDone && frames < 100; frames++)
        {
            OutsideWork.WaitForAnswers(0, TimeSpan.FromSeconds(10));
            _stage.Step();
        }

        Assert.True(isDone);
        return text;
    }

    private static void Ship(string name, params (string Path, string Text)[] assets) =>
        TextPackage.Write(Path.Combine(App.ShippedFolder, "AssetBundle"), name, assets);
}
