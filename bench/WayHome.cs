using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Quorvel.Desktop;
using Quorvel.Engine;
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Server;
using Quorvel.Support;

namespace Quorvel.Bench;

/// <summary>
/// From the tap on the title to a home that takes input, beside the time from the start of the same process to its first frame.
/// Animations do not count: the title's music has faded before the tap, and each frame, at the usual pace, covers as much of
/// the game's time as a frame can.
/// </summary>
internal sealed class WayHome(GameSession session)
{
    public const string OwnProcess = "home-played";

    private const int Rounds = 7;
    private const float SecondsAFrame = 2;

    private readonly FramePacer _pacer = new();

    private static string Screen => SceneBase.GetCurrent()?.GetSceneName() ?? "";

    public static void Run()
    {
        PresentContent.Pack();
        var folder = Directory.CreateTempSubdirectory("quorvel-bench-");
        // The first start signs the player up, and the second fetches the assets.
        var runs = Enumerable.Range(0, Rounds + 2)
            .Select(_ => OtherProcess.RunAnew(OwnProcess, folder.FullName)).ToList()[2..]
            .ConvertAll(static line => Array.ConvertAll(line.Split(' '), static time => double.Parse(time, CultureInfo.InvariantCulture)));
        folder.Delete(recursive: true);
        var (start, home) = (Measure.Median(runs.ConvertAll(static run => run[0])), Measure.Median(runs.ConvertAll(static run => run[1])));
        Console.WriteLine($"home: {home / start:0.00} (goal: at most 1), {home:0.00} s from the title against {start:0.00} s to the first frame");
    }

    /// <summary>Starts the game once, and prints both times.</summary>
    public static void Play(string folder)
    {
        // As in the game, the server starts while the window opens.
        var port = FreePort();
        var starting = Task.Run(() => LocalServer.StartAsync(new() { Port = port, DataFolder = Path.Combine(folder, "server") }));
        using (var session = new GameSession(new() { Data = folder, Server = new($"http://127.0.0.1:{port}") }))
        {
            starting.Wait();
            while (Scenes.Active is null || !session.HasDrawn)
            {
                session.RunFrame();
            }

            var start = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;
            Console.Write(FormattableString.Invariant($"{start} {new WayHome(session).Walk(starting.Result)}"));
        }

        starting.Result.DisposeAsync().AsTask().Wait();
    }

    private static int FreePort()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }

    private double Walk(LocalServer server)
    {
        RunUntil(static () => Screen == "Title" && !ScreenObjects.Named("CompanyLogo").Any() && !Loading.IsShow());
        new LiveGame(session).Wait(seconds: 1);
        Sound.StopBgm();
        new LiveGame(session).Wait(seconds: 2);
        var time = Measure.Time(() =>
        {
            RandomHand.TapUnseen(ScreenObjects.Reach("Back"));
            RunUntil(static () => DialogController.IsShow() || (Screen == "Home" && !Loading.IsShow()));
        });
        if (Screen == "Title")
        {
            SignUp(server);
        }

        // Without the day's notices the next start leads straight home.
        NoticeStamp.Set(ApiRequest.GetServerTime());
        new LiveGame(session).Wait(seconds: 1);

        return time;
    }

    private void SignUp(LocalServer server)
    {
        var isDone = false;
        MasterData.Load(() => UserData.Register(1, "ユイ", () => isDone = true, static () => { }), Console.Error.WriteLine);
        RunUntil(() => isDone);
        var id = UserData.GetUid();
        server.ChangeAsync(call => call.FindPlayer(id)!.Live(Career.MidGame)).Wait();
    }

    private void RunUntil(Func<bool> holds)
    {
        while (!holds())
        {
            _pacer.Next(App.TargetFrameRate);
            session.RunFrame(SecondsAFrame);
            session.Window.Gl.Finish();
        }
    }
}
