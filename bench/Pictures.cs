using Quorvel.Desktop;
using Quorvel.Game.Framework;
using Quorvel.Server;
using Quorvel.Support;

namespace Quorvel.Bench;

/// <summary>What pictures cost in memory and frames: the whole game with its server in a process of its own, in real time.</summary>
internal sealed class Pictures(GameSession session)
{
    public const string OwnProcess = "pictures-played";

    private const int FramesPerSecond = 30;
    private const float FlickSpeed = 5000;

    private readonly FramePacer _pacer = new();

    private static CardGrid Grid => (CardGrid)SceneBase.GetCurrent()!;

    public static void Run()
    {
        PresentContent.Pack();
        Console.Write(OtherProcess.Run("dotnet", typeof(Pictures).Assembly.Location, OwnProcess));
    }

    public static void Play()
    {
        var folder = Directory.CreateTempSubdirectory("quorvel-bench-");
        var server = LocalServer.StartAsync(new() { Port = 0, DataFolder = Path.Combine(folder.FullName, "server") }).GetAwaiter().GetResult();
        using (var session = new GameSession(new() { Data = folder.FullName, Server = server.Address }))
        {
            new Pictures(session).Report();
        }

        server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        folder.Delete(recursive: true);
    }

    /// <summary>The anonymous resident memory of the process, in MB; where the system does not tell it, all that is resident.</summary>
    private static long OwnMemory() => OperatingSystem.IsLinux()
        ? long.Parse(File.ReadLines("/proc/self/status").First(static line => line.StartsWith("RssAnon:", StringComparison.Ordinal))[8..^2]) >> 10
        : Environment.WorkingSet >> 20;

    private static double Slow(List<double> times) => times.Order().ElementAt(times.Count * 99 / 100);

    private void Report()
    {
        Wait(seconds: 5);
        Console.WriteLine($"pictures-title: {OwnMemory()} MB (goal: at most 250)");
        CardGrid.Open();
        Wait(seconds: 3);

        var first = Flick();
        foreach (var card in Grid.Cards)
        {
            ShowLarge(card);
        }

        Grid.ShowLarge(null);
        Flick();
        var second = OwnMemory();
        var start = Environment.CpuUsage.TotalTime;
        var third = Flick();
        var moving = (Environment.CpuUsage.TotalTime - start) / third.Count;
        Console.WriteLine($"pictures-grid: {OwnMemory()} MB after {Grid.Cards.Count} cards (goal: at most 450), {second} MB a flick earlier");

        // The third flick against itself shows how much of the figure is owed to a busy machine.
        var median = Measure.Median(third);
        Console.WriteLine($"pictures-flick: {Slow(first) / median:0.00} (goal: at most 2), 99 of 100 frames of the first flick "
            + $"against the median of the third, {median * 1000:0.0} ms; the third against itself: {Slow(third) / median:0.00}");

        Wait(seconds: 2);
        start = Environment.CpuUsage.TotalTime;
        Wait(seconds: 4);
        var still = (Environment.CpuUsage.TotalTime - start) / (4 * FramesPerSecond);
        Console.WriteLine($"pictures-still: {still / moving:0.000} of the processor time of a moving screen (goal: at most 0.1)");
    }

    private void ShowLarge(Game.Master.Card card)
    {
        Grid.ShowLarge(card);
        do
        {
            Frame();
        }
        while (session.Painter.Pictures.IsFetching);
    }

    /// <summary>Sends the grid to its other end and returns the seconds that each frame took.</summary>
    private List<double> Flick()
    {
        var (scroll, times) = (Grid.Scroll, new List<double>());
        var isDown = scroll.NormalizedPosition.Y > 0.5f;
        while (isDown ? scroll.NormalizedPosition.Y > 0 : scroll.NormalizedPosition.Y < 1)
        {
            scroll.Velocity = new(0, isDown ? FlickSpeed : -FlickSpeed);
            times.Add(Frame());
        }

        return times;
    }

    private void Wait(int seconds)
    {
        for (var frames = seconds * FramesPerSecond; frames > 0; frames--)
        {
            Frame();
        }
    }

    private double Frame()
    {
        var seconds = _pacer.Next(FramesPerSecond);
        return Measure.Time(() =>
        {
            session.RunFrame(seconds);
            session.Window.Gl.Finish();
        });
    }
}
