using System.Runtime.InteropServices;
using Quorvel.Desktop.Platform;
using Quorvel.Desktop.Rendering;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Platform;
using Quorvel.Game;
using Quorvel.Server;

namespace Quorvel.Desktop;

/// <summary>The game in its window, from opening to closing.</summary>
internal sealed class GameSession : IDisposable
{
    private const int Width = 540;
    private const int Height = 960;
    private const float DesktopDpi = 96;

    private readonly DesktopOptions _options;
    private readonly ServerFinder? _server;
    private readonly GameWindow _window;
    private readonly Renderer _renderer;
    private readonly Client _client;
    private readonly WindowInput _input;
    private readonly Surroundings _surroundings = new();
    private readonly FramePacer _pacer = new();
    private readonly SoundDevice _sound;
    private Framebuffer? _hidden;

    public GameSession(DesktopOptions options)
    {
        _options = options;
        // The server starts while the window opens.
        var server = options.Server is null ? ServerFinder.FindOrStartAsync(new()) : null;
        _window = new("Quorvel", Width, Height, options.FullScreen);
        _renderer = new(_window.Gl, _window.HasFastGraphics);
        _input = new(_window);
        GameLog.Written += static record => Console.Error.WriteLine($"{record.Level}: {record.Message}");
        FitScreen();
        SetPlatform(options.Data);
        _server = server is null ? null : Await(server);
        _sound = new();
        _client = new(ToClientOptions(options, options.Server ?? _server!.Address));
    }

    /// <summary>Plays until the player or the game ends it.</summary>
    public void Run()
    {
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Quit);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
        while (!App.IsQuitting)
        {
            RunFrame();
        }
    }

    /// <summary>One frame, from input to picture.</summary>
    public void RunFrame()
    {
        // As long as there is nothing to see there is no reason to wait.
        var seconds = _pacer.Next(Scenes.Active is null ? 0 : App.TargetFrameRate);
        var surface = FitScreen();
        _input.Read();
        FrameLoop.Step(seconds);
        _input.FollowCaret();
        if (_window.IsVisible || FrameDrawing.FillsTextures)
        {
            Draw(surface);
        }
    }

    public void Dispose()
    {
        _sound.Dispose();
        _client.Dispose();
        _hidden?.Dispose();
        _renderer.Dispose();
        _window.Dispose();
        _server?.DisposeAsync().AsTask().GetAwaiter().GetResult();
    }

    private static void Quit(PosixSignalContext signal)
    {
        signal.Cancel = true;
        OutsideWork.Post(App.Quit);
    }

    private static void SetPlatform(string dataFolder)
    {
        try
        {
            Directory.CreateDirectory(dataFolder);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new DesktopFault($"The player's files cannot be kept in {dataFolder}: {fault.Message}");
        }

        PlatformServices.Storage = ProtectedStorage.For(dataFolder);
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
        var client = new ClientOptions { DataFolder = options.Data, ShippedFolder = App.ShippedFolder, Server = server };
        return client with { FirstScene = options.Scene ?? client.FirstScene };
    }

    private Surface FitScreen()
    {
        var (width, height) = _window.PixelSize;
        var screen = ScreenLayout.Fit(width, height);
        _input.Place(screen, height);
        Display.Resize(screen.Width, screen.Height, DesktopDpi * _window.DisplayScale);
        return new(0, width, height, screen);
    }

    private void Draw(in Surface window)
    {
        // In full screen the player may choose a coarser or finer picture than the screen's own.
        var scale = _window.IsFullScreen ? Display.RenderScale : 1;
        var surface = _window.HasFastGraphics || scale != 1 ? HiddenSurface(window, scale) : window;
        _renderer.Clear(surface, Colour.Black);
        if (surface.Screen.Width < surface.Width)
        {
            _surroundings.Fit(surface);
            _renderer.Draw(_surroundings.Passes, surface with { Screen = surface.Whole });
        }

        _renderer.Draw(FrameDrawing.Passes, surface);
        if (surface.Framebuffer != window.Framebuffer)
        {
            _hidden!.CopyTo(window.Framebuffer, window.Width, window.Height);
        }

        if (_options.Shot is { } file && Clock.Frame >= _options.Frames)
        {
            Screenshot.Save(_window.Gl, window.Framebuffer, window.Width, window.Height, file);
            App.Quit();
        }

        _window.Present(App.TargetFrameRate > 0);
    }

    /// <summary>Another size than the window's does without smooth edges: only single samples can be copied to scale.</summary>
    private Surface HiddenSurface(in Surface window, float scale)
    {
        var (width, height, samples) = ((int)(window.Width * scale), (int)(window.Height * scale), scale == 1 ? Renderer.Samples : 0);
        if (_hidden is null || (_hidden.Width, _hidden.Height, _hidden.Samples) != (width, height, samples))
        {
            _hidden?.Dispose();
            _hidden = new(_window.Gl, width, height, samples);
        }

        return new(_hidden.Id, width, height, ScreenLayout.Fit(width, height)) { IsSmooth = samples > 0 };
    }
}
