using System.Diagnostics;
using Quorvel.Engine;
using Quorvel.Game;
using Quorvel.Game.Framework;
using Quorvel.Game.Net;
using Quorvel.Server;

namespace Quorvel.Bench;

/// <summary>Fetching 500 files of 200 MB in all from the local server, beside curl with as many transfers at a time.</summary>
internal static class AssetSync
{
    private const int Files = 500;
    private const int FileSize = 400_000;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("quorvel-bench-").FullName;
        try
        {
            MakeFiles(Path.Combine(folder, "offer", "AssetBundle"));
            CopyMaster(Path.Combine(folder, "offer", "master"));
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
        StartServices(Path.Combine(folder, "client"), server);
        // The list's hashes are computed once, at its first request.
        Fetch(folder, server, files: 1);

        var theirs = Seconds(() => Fetch(folder, server, Files));
        var idle = GC.GetTotalMemory(forceFullCollection: true);
        var peak = 0L;
        var ours = Seconds(() => Sync(() => peak = Math.Max(peak, GC.GetTotalMemory(forceFullCollection: false))));
        var again = Seconds(() => Sync(() => { }));
        Console.WriteLine($"asset-sync: {theirs / ours:0.00} of curl's speed (goal: at least 0.8)");
        Console.WriteLine($"asset-sync-memory: {(peak - idle) / 1e6:0} MB above idle (goal: at most 50)");
        Console.WriteLine($"asset-sync-again: {again * 1000:0} ms with nothing changed");
        EngineState.Reset();
        GameState.Reset();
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
            OutsideWork.WaitForAnswers(Math.Max(0, OutsideWork.Pending - 1), TimeSpan.FromMilliseconds(30));
            FrameLoop.Step((float)watch.Elapsed.TotalSeconds);
            watch.Restart();
            eachFrame();
        }
    }

    private static void Fetch(string folder, Uri server, int files)
    {
        Directory.CreateDirectory(Path.Combine(folder, "curl"));
        var start = new ProcessStartInfo("curl")
        {
            WorkingDirectory = Path.Combine(folder, "curl"),
            RedirectStandardError = true,
        };
        foreach (var argument in (string[])["-s", "-Z", "--parallel-max", "4", "-O", $"{server}master/files/AssetBundle/pack[1-{files}]"])
        {
            start.ArgumentList.Add(argument);
        }

        using var curl = Process.Start(start)!;
        curl.StandardError.ReadToEnd();
        curl.WaitForExit();
    }

    private static void MakeFiles(string folder)
    {
        Directory.CreateDirectory(folder);
        var bytes = new byte[FileSize];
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

    private static double Seconds(Action run)
    {
        var watch = Stopwatch.StartNew();
        run();
        return watch.Elapsed.TotalSeconds;
    }
}
