/*
 * Runs the game against a local server in a temporary folder and lets a caller drive it frame by
 * frame. Play sets up folder, server and session, hands them to the callback and takes them down
 * in reverse order. InOwnProcess instead packs the content and prints what a fresh process
 * reports.
 */
using Quorvel.Desktop;
using Quorvel.Server;
using Quorvel.Support;

namespace Quorvel.Bench;

/// <summary>The whole game with its server and its window, frame by frame in real time.</summary>
internal sealed class LiveGame(GameSession session) : Hands
{
    private readonly FramePacer _pacer = new();

    public GameSession Session => session;

    public static void InOwnProcess(string argument)
    {
        PresentContent.Pack();
        Console.Write(OtherProcess.RunAnew(argument));
    }

    public static void Play(Action<LiveGame> play) => Play((game, _) => play(game));

    public static void Play(Action<LiveGame, LocalServer> play)
    {
        var folder = Directory.CreateTempSubdirectory("quorvel-bench-");
        // Port 0 lets the system pick a free one, so the session must ask the server for its
        // address.
        var server = LocalServer.StartAsync(new() { Port = 0, DataFolder = Path.Combine(folder.FullName, "server") }).GetAwaiter().GetResult();
        using (var session = new GameSession(new() { Data = folder.FullName, Server = server.Address }))
        {
            play(new(session), server);
        }

        server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        folder.Delete(recursive: true);
    }

    public void Wait(int seconds) => Advance(seconds);

    /// <summary>Runs a frame and returns the seconds that it took.</summary>
    public double Frame()
    {
        // Asked before the clock starts, so that time spent in the pacer is not counted.
        var seconds = _pacer.Next(FramesPerSecond);
        return Measure.Time(() =>
        {
            session.RunFrame(seconds);
            // Waits for the graphics commands to be carried out; otherwise only handing them over
            // would be timed.
            session.Window.Gl.Finish();
        });
    }

    protected override void Step() => Frame();
}
