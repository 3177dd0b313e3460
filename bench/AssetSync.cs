/*
 * Times the game's own asset download against curl on one local server and prints speed, memory
 * and repeat-sync ratios. Run fills an offer folder with random packs and copied master JSON,
 * serves it, and passes the address to Compare. Each round there uses a fresh folder: it starts
 * the client services, fetches with curl, syncs from nothing, then syncs again with everything in
 * place. Sync depends on the static state that StartServices sets, so that state is reset only
 * after both syncs of a round.
 */
using System.Diagnostics;
using Quorvel.Engine;
using Quorvel.Game;
using Quorvel.Game.Framework;
using Quorvel.Server;

namespace Quorvel.Bench;

/// <summary>
/// Fetching 500 files of 200 MB in all from the local server onto the disk, beside curl with as many transfers at a time.
/// </summary>
internal static class AssetSync
{
    private const int Files = 500;
    private const int FileSize = 400_000;
    private const int Rounds = 7;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("quorvel-bench-").FullName;
        try
        {
            MakeFiles(Path.Combine(folder, "offer", "AssetBundle"));
            CopyMaster(Path.Combine(folder, "offer", "master"));
            // Port 0 lets the system choose a free port, so the address has to be read from the
            // started server.
            var server = LocalServer.StartAsync(new()
            {
                Port = 0,
                DataFolder = Path.Combine(folder, "server"),
                AssetFolder = Path.Combine(folder, "offer"),
            }).GetAwaiter().GetResult();
            Compare(folder, server.Address);
            server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static void Compare(string folder, Uri server)
    {
        var (curls, syncs, again) = (new List<double>(), new List<double>(), new List<double>());
        var most = 0L;
        for (var round = 0; round < Rounds; round++)
        {
            var target = Path.Combine(folder, "round" + round);
            StartServices(Path.Combine(target, "client"), server);
            curls.Add(Measure.Time(() => Fetch(Path.Combine(target, "curl"), server)));
            // The baseline is taken after the services have started and curl has run, so the
            // difference counts only what the sync adds.
            var idle = GC.GetTotalMemory(forceFullCollection: true);
            // The reading inside the sync forces no collection, so garbage that still waits to be
            // collected counts towards the peak.
            syncs.Add(Measure.Time(() => Sync(() => most = Math.Max(most, GC.GetTotalMemory(forceFullCollection: false) - idle))));
            again.Add(Measure.Time(() => Sync(static () => { })));
            EngineState.Reset();
            GameState.Reset();
            Directory.Delete(target, recursive: true);
        }

        var (curl, sync) = (Measure.Median(curls), Measure.Median(syncs));
        // Speed is the inverse of time, hence curl over sync: 2.0 s against 2.5 s gives 0.80.
        Console.WriteLine($"asset-sync: {curl / sync:0.00} of curl's speed (goal: at least 0.8)");
        Console.WriteLine($"asset-sync-memory: {most / 1e6:0} MB above idle (goal: at most 50)");
        Console.WriteLine($"asset-sync-again: {Measure.Median(again) / curl:0.00} of fetching all with curl when nothing has changed (goal: at most 0.2)");
    }

    private static void StartServices(string data, Uri server)
    {
        App.DataFolder = data;
        Define.SetServer(server);
        Scenes.AddEmpty("bench");
        var services = new SceneObject("Services");
        services.Add<Runnable>();
        services.Add<HttpRequest>();
        FrameLoop.Step(0.01f);
    }

    private static void Sync(Action eachFrame)
    {
        var isDone = false;
        var watch = Stopwatch.StartNew();
        AssetManager.SyncAsset(() => isDone = true);
        while (!isDone)
        {
            // With 4 pieces of work pending this passes 3, one fewer, and with none it passes 0
            // instead of -1. The 30 ms limit keeps frames coming while answers are slow.
            OutsideWork.WaitForAnswers(Math.Max(0, OutsideWork.Pending - 1), TimeSpan.FromMilliseconds(30));
            FrameLoop.Step((float)watch.Elapsed.TotalSeconds);
            watch.Restart();
            eachFrame();
        }
    }

    private static void Fetch(string folder, Uri server)
    {
        Directory.CreateDirectory(folder);
        var start = new ProcessStartInfo("curl")
        {
            WorkingDirectory = folder,
            RedirectStandardError = true,
        };
        // No shell is involved: curl itself expands the bracketed range to pack1 up to pack500, so
        // the names must match those of MakeFiles.
        foreach (var argument in (string[])["-s", "-Z", "--parallel-max", "4", "-O", $"{server}master/files/AssetBundle/pack[1-{Files}]"])
        {
            start.ArgumentList.Add(argument);
        }

        using var curl = Process.Start(start)!;
        // Reading to the end before waiting keeps curl from blocking on a full error pipe.
        curl.StandardError.ReadToEnd();
        curl.WaitForExit();
        // Flushes the file system that holds the folder, so curl's time includes getting the data
        // onto the disk.
        using var sync = Process.Start("sync", ["-f", folder]);
        sync.WaitForExit();
    }

    private static void MakeFiles(string folder)
    {
        Directory.CreateDirectory(folder);
        var bytes = new byte[FileSize];
        // The fixed seed gives the same bytes in each run.
        var random = new Random(1);
        for (var i = 1; i <= Files; i++)
        {
            random.NextBytes(bytes);
            File.WriteAllBytes(Path.Combine(folder, "pack" + i), bytes);
        }
    }

    private static void CopyMaster(string target)
    {
        var source = Path.Combine(new ServerOptions().ContentFolder, "master");
        foreach (var path in Directory.GetFiles(source, "*.json", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(target, Path.GetRelativePath(source, path));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(path, copy);
        }
    }
}
