using System.Runtime.InteropServices;
using Quorvel.Desktop.Platform;
using Quorvel.Desktop.Rendering;
using Quorvel.Engine;
using Quorvel.Engine.Platform;
using Quorvel.Game;
using Quorvel.Game.Profile;
using Quorvel.Server;

namespace Quorvel.Desktop;

/// <summary>The game in its window, from opening to closing.</summary>
internal sealed class GameSession : IDisposable
{
    private const int Width = 540;
    private const int Height = 960;
    private const int IdleFrameRate = 240;
    private const float DesktopDpi = 96;

    private readonly DesktopOptions _options;
    private readonly ServerFinder? _server;
    private readonly Client _client;
    private readonly WindowInput _input;
    private readonly FramePacer _pacer = new();
    private readonly IdleChores _chores;
    private readonly SoundDevice _sound;
    private string? _serverFault;

    public GameSession(DesktopOptions options)
    {
        _options = options;
        if (!Directory.Exists(PackedContent.Folder))
        {
            throw new DesktopFault($"The game's content is missing: {PackedContent.Folder}");
        }

        NativeHeap.ReturnLargeBlocks();
        // The server starts while the window opens. It works for long before it first waits, so it needs a thread of its own.
        var server = options.Server is null
            ? Task.Run(() => ServerFinder.FindOrStartAsync(new() { Port = 0, Report = ReportServer }, patience: TimeSpan.FromSeconds(30)))
            : null;
        Window = new("Quorvel", Width, Height, options.FullScreen);
        Painter = new(Window);
        _chores = new(Painter);
        _input = new(Window);
        GameLog.Written += Report;
        FitScreen();
        SetPlatform(options.Data);
        GameLog.Written += new LogFile(options.Data).Add;
        _server = server is null ? null : Await(server);
        _sound = new();
        _client = new(ToClientOptions(options, options.Server ?? _server!.Address));
        // A sign-in that is out of reach ends the start here, with a reason, and not the first tap on the title.
        UserData.GetUUID();
        Scenes.SceneLoaded += static _ => NativeHeap.ReturnGaps();
    }

    public GameWindow Window { get; }

    public WindowPainter Painter { get; }

    /// <summary>False when the last frame left the window as it was.</summary>
    public bool HasDrawn { get; private set; }

    /// <summary>Plays until the player or the game ends it.</summary>
    public void Run()
    {
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Quit);
        while (!App.IsQuitting)
        {
            RunFrame();
        }

        // What the player has changed last still reaches the server.
        OutsideWork.WaitForAnswers(0, TimeSpan.FromSeconds(1));
    }

    /// <summary>One frame, from input to picture.</summary>
    public void RunFrame()
    {
        // As long as there is nothing to see there is no reason to wait; frames without a limit need one when they draw nothing.
        var rate = App.TargetFrameRate > 0 || HasDrawn ? App.TargetFrameRate : IdleFrameRate;
        RunFrame(_pacer.Next(Scenes.Active is null ? 0 : rate));
    }

    /// <summary>The same at once, for a frame that covers this much real time.</summary>
    public void RunFrame(float seconds)
    {
        var surface = FitScreen();
        _input.Read();
        FrameLoop.Step(seconds);
        _input.FollowCaret();
        Show(surface);
        _chores.Note(HasDrawn);
    }

    public void Dispose()
    {
        _sound.Dispose();
        _client.Dispose();
        Painter.Dispose();
        Window.Dispose();
        _server?.DisposeAsync().AsTask().GetAwaiter().GetResult();
    }

    private static void Quit(PosixSignalContext signal)
    {
        signal.Cancel = true;
        OutsideWork.Post(App.Quit);
    }

    /// <summary>The terminal hears of trouble only, not of every move, and only its first line.</summary>
    private static void Report(LogRecord record)
    {
        if (record.Level != LogLevel.Info)
        {
            Console.Error.WriteLine($"{record.Level}: {record.Message.Split('\n', 2)[0]}");
        }
    }

    /// <summary>What the server says comes on its own threads, and a timer that fails says the same four times a second.</summary>
    private void ReportServer(string fault)
    {
        if (Interlocked.Exchange(ref _serverFault, fault) != fault)
        {
            OutsideWork.Post(() => GameLog.Warning($"The local server: {fault}"));
        }
    }

    private static void SetPlatform(string dataFolder)
    {
        var settings = Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        PlatformServices.Storage = new ProtectedStorage(dataFolder, Path.Combine(settings, "Quorvel", "storage.key"));
        PlatformServices.Clipboard = new DesktopClipboard();
        PlatformServices.Browser = new DesktopBrowser();
        PlatformServices.Sleep = new DesktopSleep();
        PlatformServices.Analytics = new AnalyticsFile(dataFolder);
    }

    private static ServerFinder Await(Task<ServerFinder> server)
    {
        try
        {
            return server.GetAwaiter().GetResult();
        }
        catch (IOException fault)
        {
            throw new DesktopFault(fault.Message);
        }
    }

    private static ClientOptions ToClientOptions(DesktopOptions options, Uri server)
    {
        var client = new ClientOptions { DataFolder = options.Data, ShippedFolder = PackedContent.Folder, Server = server };
        return client with { FirstScene = options.Scene ?? client.FirstScene };
    }

    private Surface FitScreen()
    {
        var (width, height) = Window.PixelSize;
        var screen = ScreenLayout.Fit(width, height);
        _input.Place(screen, height);
        Display.Resize(screen.Width, screen.Height, DesktopDpi * Window.DisplayScale);
        return new(0, width, height, screen);
    }

    private void Show(in Surface surface)
    {
        var shot = Clock.Frame >= _options.Frames ? _options.Shot : null;
        if (_input.WasExposed || shot is not null)
        {
            Painter.Forget();
        }

        HasDrawn = Painter.Paint(surface, isExact: _options.Shot is not null);
        if (shot is not null)
        {
            Screenshot.Save(Window.Gl, surface.Framebuffer, surface.Width, surface.Height, shot);
            App.Quit();
        }

        if (HasDrawn)
        {
            Window.Present(App.TargetFrameRate > 0);
        }
    }
}
