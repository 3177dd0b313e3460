using System.Collections.Concurrent;
using Quorvel.Desktop.Rendering;
using Quorvel.Engine;
using Quorvel.Engine.Animation;
using Quorvel.Engine.Platform;
using Quorvel.Engine.Ui;
using Quorvel.Game;
using Quorvel.Game.Framework;
using Quorvel.Server;

namespace Quorvel.Support;

/// <summary>
/// The real client in the test's own process, frame by frame, played as a player does. Time passes only in
/// <see cref="Hands.Advance"/>. A fault in the game ends the test where it happens.
/// </summary>
public partial class HeadlessHost : Hands, IDisposable
{
    /// <summary>Real time that a frame waits for files and requests before it goes on without them.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    /// <summary>Rounded up, so that a second's frames are never short of it.</summary>
    private static readonly TimeSpan FrameTime = TimeSpan.FromTicks((TimeSpan.TicksPerSecond / FramesPerSecond) + 1);

    /// <summary>Where nothing answers, whatever else runs on this machine.</summary>
    private static readonly Uri Nowhere = new("http://127.0.0.1:1");

    private readonly DirectoryInfo _data = Directory.CreateTempSubdirectory("quorvel-test-");
    private readonly string? _scene;
    private LocalServer? _server;
    private Client _client;
    private string _device = "";
    private string _offer = PackedContent.Folder;
    private int _givenUp;

    /// <summary>Starts the client, with a server of its own where the test needs one.</summary>
    public HeadlessHost(string? scene = null, bool withServer = false)
    {
        _scene = scene;
        _client = Start(withServer, scene);
    }

    /// <summary>The clock of the client and its server: a Monday, 10:00 in Japan.</summary>
    public WorldClock Time { get; } = new(new(2026, 6, 1, 1, 0, 0, TimeSpan.Zero));

    /// <summary>The server, to change what is stored there.</summary>
    public LocalServer Server => _server ?? throw new InvalidOperationException("This test runs without a server.");

    /// <summary>What the server was asked, a line for each request.</summary>
    public ConcurrentQueue<string> Requests { get; } = [];

    /// <summary>The errors in the game's log, oldest first.</summary>
    public List<string> Errors { get; } = [];

    /// <summary>What the game has logged as warnings.</summary>
    public List<string> Warnings { get; } = [];

    /// <summary>While true, no request reaches the server.</summary>
    public bool IsServerAway
    {
        get;
        set
        {
            field = value;
            Define.SetServer(value ? Nowhere : Server.Address);
        }
    }

    /// <summary>For tests of the game's own handling of faults: they are logged as in the finished program.</summary>
    public bool ToleratesFaults
    {
        get;
        set
        {
            field = value;
            Guarded.Rethrow = !value;
        }
    }

    /// <summary>Lets the machine sleep, for whose programs no time passes meanwhile, and runs the first frame after it.</summary>
    public void Sleep(TimeSpan time)
    {
        PassTime(time);
        Step();
    }

    /// <summary>Sets the machine's wall clock, which nothing but the calendar notices.</summary>
    public void SetClock(DateTimeOffset time)
    {
        Time.Set(time);
        Step();
    }

    /// <summary>Clicks the middle of what has that name or text.</summary>
    public void Click(string nameOrText) => Click(ScreenObjects.Reach(nameOrText));

    /// <summary>Holds the middle of what has that name or text until it counts as a long press.</summary>
    public void LongPress(string nameOrText)
    {
        var point = ScreenObjects.Reach(nameOrText);
        Drag(point, point, 0.7f);
    }

    /// <summary>The text of what has that name, or the first text in it.</summary>
    public string Text(string name) => ScreenObjects.Find(name)
        .SelectMany(static item => item.FindAllBelow<TextGraphic>()).FirstOrDefault()?.Text
        ?? throw new InvalidOperationException($"{name} has no text.");

    /// <summary>True when some text on the screen holds this one.</summary>
    public bool Sees(string text) => ScreenObjects.Texts().Any(shown => shown.Contains(text, StringComparison.Ordinal));

    /// <summary>True when something with that name or text is shown.</summary>
    public bool Shows(string nameOrText) => ScreenObjects.Named(nameOrText).Any();

    /// <summary>True when something with that name or text is shown where a click reaches it.</summary>
    public bool CanTouch(string nameOrText) => ScreenObjects.Named(nameOrText).Any(ScreenObjects.IsInReach);

    /// <summary>False for a button that is greyed out.</summary>
    public bool IsUsable(string button) => ScreenObjects.Find(button)[0].Get<ButtonControl>()!.IsUsable;

    /// <summary>Gives the game an area of that many pixels, as a window of another shape does.</summary>
    public void Resize(int width, int height)
    {
        Display.Resize(width, height, Display.Dpi);
        Step();
    }

    /// <summary>Gives it any of the shapes that players have: the usual one, a wide and a small window, a slim phone's.</summary>
    public void Resize(Random random)
    {
        (int, int)[] shapes = [(1080, 1920), (1440, 1920), (720, 960), (1080, 2520)];
        var (width, height) = shapes[random.Next(shapes.Length)];
        Resize(width, height);
    }

    /// <summary>Saves what the screen shows, to look at.</summary>
    public void Picture(string file)
    {
        using var studio = new PictureStudio();
        studio.Save(file);
    }

    /// <summary>
    /// Ends client and server wherever they are, and starts both anew with the files and secrets that they have left. In between the
    /// test can change files, and has to name scenes of its own again. The client begins at the same scene as before unless another
    /// is named.
    /// </summary>
    public void Restart(Action? between = null, string? scene = null) => Restart(between, scene, PlatformServices.Storage);

    /// <summary>The same from the program's own first screen on, as a player starts it.</summary>
    public void RestartProgram() => Restart(scene: "FirstDownload");

    /// <summary>Has the server offer another version of a file from its next start on.</summary>
    public void Update(string file, Func<string, string> change)
    {
        if (_offer == PackedContent.Folder)
        {
            _offer = Path.Combine(_data.FullName, "offer");
            foreach (var path in Directory.GetFiles(PackedContent.Folder, "*", SearchOption.AllDirectories))
            {
                var copy = Path.Combine(_offer, Path.GetRelativePath(PackedContent.Folder, path));
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(path, copy);
            }
        }

        var changed = Path.Combine(_offer, file);
        File.WriteAllText(changed, change(File.ReadAllText(changed)));
    }

    /// <summary>Starts the client at the title of a device that has never played: an empty data folder and no secrets.</summary>
    public void RestartOnAnotherDevice()
    {
        _device = Path.Combine(_device, "other");
        Restart(null, "Title", secrets: null);
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        // The game waits for the end of states, and players should see them.
        string[] missing = [.. AnimationPlayers.MissingStates];
        Stop();
        _data.Delete(recursive: true);
        if (missing.Length > 0)
        {
            throw new InvalidOperationException("These animation states were played but do not exist: " + string.Join(", ", missing));
        }

        GC.SuppressFinalize(this);
    }

    /// <inheritdoc/>
    protected override void Step()
    {
        // A real frame is long enough for a file to be written.
        SaveData.WaitForWriter();
        // Work that let a frame wait in vain once is not waited for again.
        _givenUp = Math.Min(_givenUp, OutsideWork.Pending);
        if (!OutsideWork.WaitForAnswers(_givenUp, Patience))
        {
            _givenUp = OutsideWork.Pending;
        }

        PassTime(FrameTime);
        Stepping?.Invoke();
        FrameLoop.Step(1f / FramesPerSecond);
        Stepped?.Invoke();
    }

    private void Restart(Action? between, string? scene, IProtectedStorage? secrets)
    {
        var stepped = Stepped;
        Stepped = null;
        Stop(ServerOutlivesClient);
        PlatformServices.Storage = secrets ?? PlatformServices.Storage;
        between?.Invoke();
        _client = Start(_server is not null, scene ?? _scene);
        Stepped = stepped;
        Restarted?.Invoke();
    }

    private Client Start(bool withServer, string? scene)
    {
        PresentContent.Pack();
        Guarded.Rethrow = !ToleratesFaults;
        GameLog.Written += ReadLog;
        if (Environment.GetEnvironmentVariable("QUORVEL_SCREEN")?.Split('x') is [var width, var height])
        {
            Display.Resize(int.Parse(width), int.Parse(height), Display.Dpi);
        }

        UnixTime.TimeProvider = Time;
        // The game's chance is seeded by the clock, so from here on a run that has failed can be repeated.
        Util.Reset();
        if (withServer)
        {
            _server = (ServerOutlivesClient ? _server : null) ?? LocalServer.StartAsync(new()
            {
                Port = 0,
                AssetFolder = _offer,
                DataFolder = Path.Combine(_data.FullName, "server"),
                Clock = Time,
                RandomSeed = 1,
                Log = Requests.Enqueue,
                Report = Requests.Enqueue,
            }).GetAwaiter().GetResult();
        }

        var options = new ClientOptions
        {
            DataFolder = Path.Combine(_data.FullName, _device),
            ShippedFolder = PackedContent.Folder,
            Server = _server?.Address ?? Nowhere,
        };
        var client = new Client(options with { FirstScene = scene ?? options.FirstScene });
        Advance(0.1f);
        return client;
    }

    private void Stop(bool keepsServer = false)
    {
        _client.Dispose();
        if (!keepsServer)
        {
            _server?.DisposeAsync().AsTask().GetAwaiter().GetResult();
        }
    }

    private void ReadLog(LogRecord record)
    {
        if (record.Level == LogLevel.Error)
        {
            Errors.Add(record.Message);
        }

        if (record.Level == LogLevel.Warning)
        {
            Warnings.Add(record.Message);
        }

        if (record.Level == LogLevel.Exception && !ToleratesFaults)
        {
            throw new InvalidOperationException($"{record.Message}\n{record.StackTrace}");
        }
    }
}
