/*
 * Runs AssetManager.SyncAsset and DownloadManager against a LocalServer that serves the folder
 * "offer". A test changes that folder with Offer or OfferPackage, calls RestartServer so that the
 * server starts on the new files, and then syncs again. Sync and Play step the stage until the
 * callback has come, letting network answers in between frames. Success is mostly judged by
 * comparing the whole offered tree with the whole downloaded one, names and texts alike.
 */
using Quorvel.Engine;
using Quorvel.Engine.Assets;
using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;
using Quorvel.Server;

namespace Quorvel.Game.Tests.Framework;

/// <summary>Syncs with a real content server whose files a test changes.</summary>
public sealed class AssetSyncTests : IDisposable, ISleepControl
{
    /// <summary>
    /// Limits a whole Play as well as each single wait for an answer, so a sync that hangs fails
    /// the test instead of blocking the run.
    /// </summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    private readonly string _folder = Directory.CreateTempSubdirectory("quorvel-sync-").FullName;
    private readonly Stage _stage = new();
    private LocalServer _server;
    private bool _staysAwake;

    public AssetSyncTests()
    {
        App.DataFolder = Path.Combine(_folder, "client");
        // Gives the resident scene the same services as the set made by hand on the next line, for
        // tests that start a new scene.
        Scenes.Register(SceneBase.RESIDENT_SCENE_NAME, static () => [AddServices()]);
        AddServices();
        _stage.Step();
        OfferMaster();
        // A file of zero bytes has to arrive like the others.
        Offer("AssetBundle/empty", "");
        // Letter and length differ from pack to pack, from 100,000 times a to 100,011 times l, so
        // contents that end up under the wrong name show in the comparison.
        for (var i = 0; i < 12; i++)
        {
            Offer($"AssetBundle/scene/pack{i}", new string((char)('a' + i), 100_000 + i));
        }

        // Port 0 lets the system pick a free port. The server starts last, when everything it is
        // to offer has been written.
        _server = StartServer(0);
    }

    public void Dispose()
    {
        StopServer();
        _stage.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    void ISleepControl.KeepAwake(bool awake) => _staysAwake = awake;

    [Fact]
    public void A_client_fetches_everything_once_and_only_changes_afterwards()
    {
        Sync();
        Assert.Equal(Offered(), Downloaded());
        Assert.Equal(DownloadManager.GetProgressMax(), DownloadManager.GetProgress());
        var untouched = File.GetLastWriteTimeUtc(Local("AssetBundle/scene/pack1"));

        // Four kinds of difference at once: a file that is missing, one that is damaged, one that
        // is no longer offered, and one that changed on the server. Pack1 has none of them, so its
        // write time must stay the same.
        File.Delete(Local("AssetBundle/scene/pack0"));
        File.WriteAllText(Local("master/card.json"), "broken");
        File.WriteAllText(Local("AssetBundle/old"), "no longer offered");
        Offer("AssetBundle/scene/pack2", "new");
        RestartServer();
        Sync();
        Assert.Equal(Offered(), Downloaded());
        Assert.Equal(untouched, File.GetLastWriteTimeUtc(Local("AssetBundle/scene/pack1")));
    }

    [Fact]
    public void Files_left_out_stay_and_ask_for_another_sync()
    {
        Sync();
        Assert.NotEqual(0, AssetManager.GetLastUpdateTime());
        var tips = File.ReadAllText(Local("master/tips.json"));
        Offer("master/tips.json", "{}");
        Offer("master/stamp.json", "{}");
        RestartServer();

        Sync(exclude: ["master/tips.json"]);
        Assert.Equal(tips, File.ReadAllText(Local("master/tips.json")));
        Assert.Equal("{}", File.ReadAllText(Local("master/stamp.json")));
        // Zero asks for another sync, because the changed tips.json was left out and the client is
        // not up to date.
        Assert.Equal(0, AssetManager.GetLastUpdateTime());

        // Leaving a file out only spares a copy that is there: once deleted, tips.json is fetched
        // in spite of the exclusion.
        File.Delete(Local("master/tips.json"));
        Sync(exclude: ["master/tips.json"]);
        Assert.Equal(Offered(), Downloaded());
    }

    [Fact]
    public void A_broken_batch_stops_once_and_goes_on_where_it_failed()
    {
        var address = _server.Address;
        var errors = new List<string?>();
        foreach (var name in (string[])["empty", "scene/pack1", "missing", "scene/pack3", "scene/pack4", "scene/pack5"])
        {
            DownloadManager.AddRequest($"{address}master/files/AssetBundle/{name}", Local("AssetBundle/" + name), 0);
        }

        DownloadManager.DownloadAll(errors.Add, null);
        // Waiting for the pending requests too gives a second error the time to show up, so the
        // single 404 below means something.
        Play(() => errors.Count > 0 && OutsideWork.Pending == 0);
        Assert.Equal(["404"], errors);
        Assert.False(File.Exists(Local("AssetBundle/missing")));

        Offer("AssetBundle/missing", "here it is");
        RestartServer();
        DownloadManager.Retry();
        Play(() => errors.Count > 1);
        // The callback gets null when the batch has ended well. Retry reuses the queued addresses,
        // which still lead to the server because it restarts on the same port.
        Assert.Equal(["404", null], errors);
        Assert.Equal("here it is", File.ReadAllText(Local("AssetBundle/missing")));
        Assert.Equal(6, Downloaded().Count);
    }

    [Fact]
    public void A_return_to_the_title_gives_a_sync_up_wherever_it_is()
    {
        Stage.AddScreen<EmptyScreen>("Title");
        PlatformServices.Sleep = this;
        // Each count leaves the sync at a different point when the title opens. The callback fails
        // the test, so a sync that has been given up must not report its end later.
        foreach (var frames in (int[])[1, 2, 3, 5])
        {
            AssetManager.SyncAsset(static () => Assert.Fail("The screen that waits for this has gone."));
            for (var frame = 0; frame < frames; frame++)
            {
                StepWithAnswer();
            }

            Assert.True(_staysAwake);
            SceneBase.StartNewScene("Title");
            _stage.Step(5);
            Assert.Equal((false, 0, 0), (_staysAwake, AssetManager.GetDownloadAssetCount(), AssetManager.GetDownloadedAssetCount()));
            Sync();
            Assert.Equal(Offered(), Downloaded());
            // The next round has to start with nothing downloaded, or its sync could be over
            // before the title opens.
            Directory.Delete(AssetManager.ASSET_PATH, recursive: true);
        }
    }

    [Fact]
    public void The_next_start_knows_the_hashes_although_the_title_opens_at_once()
    {
        Stage.AddScreen<EmptyScreen>("Title");
        Sync();
        // No frame passes between the end of the sync and this call, so the hashes must reach the
        // file "assets" even though the scene changes at once.
        SceneBase.StartNewScene("Title");
        _stage.Step(40);
        Assert.Contains("scene/pack1", File.ReadAllText(Path.Combine(App.DataFolder, "assets")));
    }

    [Fact]
    public void What_a_sync_brings_can_be_loaded_at_once()
    {
        OfferPackage("AssetBundle", ("assetbundlemanifest", "old"));
        Sync();
        // This load makes the manager work with the old manifest first; the second sync has to
        // replace that knowledge, not just the file.
        Assert.Null(AssetManager.Load<TextAsset>("new/text"));

        OfferPackage("AssetBundle", ("assetbundlemanifest", "old\nnew"));
        OfferPackage("new", ("new/text.txt", "hello"));
        RestartServer();
        Sync();
        Assert.Equal("hello", AssetManager.Load<TextAsset>("new/text")?.Text);
    }

    /// <summary>
    /// The keys climb out directly, start at the root, or climb out after a harmless first folder.
    /// The list is still parsed, but such an entry is not among the wanted files. With three dollar
    /// signs only triple braces insert a value, so the braces of the JSON stay as they are.
    /// </summary>
    [Theory]
    [InlineData("../outside")]
    [InlineData("/etc/outside")]
    [InlineData("AssetBundle/../../outside")]
    public void Paths_outside_the_download_folder_are_refused(string key) =>
        Assert.Empty(AssetList.Parse($$$"""{"{{{key}}}":{"url":"http://127.0.0.1/x","hash":"0","size":1}}""")!.Wanted);

    private void Sync(string[]? exclude = null)
    {
        var isDone = false;
        AssetManager.SyncAsset(() => isDone = true, null, exclude);
        Play(() => isDone);
    }

    private void Play(Func<bool> until)
    {
        var end = DateTime.UtcNow + Patience;
        while (!until())
        {
            Assert.True(DateTime.UtcNow < end, "The sync does not end.");
            StepWithAnswer();
        }
    }

    /// <summary>
    /// Waits for one answer fewer to be pending than now, then plays a frame: with three pending it
    /// waits until two are left, with none it goes on at once. Answers thus come in over many
    /// frames, which gives the tests states in the middle of a sync.
    /// </summary>
    private void StepWithAnswer()
    {
        OutsideWork.WaitForAnswers(Math.Max(0, OutsideWork.Pending - 1), Patience);
        _stage.Step();
    }

    private static SceneObject AddServices()
    {
        var services = new SceneObject("Services");
        services.Add<Runnable>();
        services.Add<HttpRequest>();
        return services;
    }

    private string Local(string key) => AssetManager.ASSET_PATH + "/" + key;

    /// <summary>
    /// Offers the JSON files from the server's default content folder, keeping their subfolders in
    /// the key.
    /// </summary>
    private void OfferMaster()
    {
        var folder = Path.Combine(new ServerOptions().ContentFolder, "master");
        foreach (var path in Directory.GetFiles(folder, "*.json", SearchOption.AllDirectories))
        {
            Offer("master/" + Path.GetRelativePath(folder, path), File.ReadAllText(path));
        }
    }

    private void Offer(string key, string text)
    {
        var path = Path.Combine(_folder, "offer", key);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    private void OfferPackage(string name, params (string Path, string Text)[] assets) =>
        TextPackage.Write(Path.Combine(_folder, "offer", "AssetBundle"), name, assets);

    private Dictionary<string, string> Offered() => Read(Path.Combine(_folder, "offer"));

    private static Dictionary<string, string> Downloaded() => Read(AssetManager.ASSET_PATH);

    /// <summary>
    /// Keys are relative to the folder, so trees in different places can be compared directly.
    /// </summary>
    private static Dictionary<string, string> Read(string folder) => Directory
        .GetFiles(folder, "*", SearchOption.AllDirectories)
        .ToDictionary(path => Path.GetRelativePath(folder, path), File.ReadAllText);

    /// <summary>
    /// Blocks until the server runs, because the constructor cannot await. The address is handed to
    /// the game only afterwards, since with port 0 it is not known earlier.
    /// </summary>
    private LocalServer StartServer(int port)
    {
        var server = LocalServer.StartAsync(new()
        {
            Port = port,
            DataFolder = Path.Combine(_folder, "server"),
            AssetFolder = Path.Combine(_folder, "offer"),
        }).GetAwaiter().GetResult();
        Define.SetServer(server.Address);
        return server;
    }

    private void StopServer() => _server.DisposeAsync().AsTask().GetAwaiter().GetResult();

    private void RestartServer()
    {
        // Has to be read before the server is disposed. Keeping the port keeps addresses valid
        // that requests already hold.
        var port = _server.Address.Port;
        StopServer();
        _server = StartServer(port);
    }
}
