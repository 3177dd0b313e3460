using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Quorvel.Desktop;

/// <summary>A window with an OpenGL context. Any number may open one after another in a process.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    private const string Offscreen = "offscreen";

    private static readonly string[] SoftwareDrivers = ["llvmpipe", "softpipe", "SwiftShader", "Basic Render", "GDI Generic"];

    private readonly SDL_GLContextState* _context;
    private bool _waitsForDisplay;

    /// <summary>Opens a window of a size in units of the desktop, smaller where the screen has no room for it.</summary>
    public GameWindow(string title, int width, int height, bool fullScreen = false)
        : this(title, width, height, SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
            | (fullScreen ? SDL_WindowFlags.SDL_WINDOW_FULLSCREEN : 0), DesktopDriver())
    {
        SDL_SetWindowMinimumSize(Handle, width / 3, height / 3);
        SetIcon();
    }

    private GameWindow(string title, int width, int height, SDL_WindowFlags flags, string? videoDriver)
    {
        // Without a name of its own, the desktop would list the game under its runtime's.
        SDL_SetHint(SDL_HINT_APP_NAME, "Quorvel"u8);
        SDL_SetHint(SDL_HINT_APP_ID, "quorvel"u8);
        // The game shows compositions itself, inside its own fields.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        // With two games side by side, the click that changes the window counts as well.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, videoDriver);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            throw new DesktopFault($"No display was found ({SDL_GetError()}).");
        }

        // Without a real screen there is room for any size.
        if ((flags & SDL_WindowFlags.SDL_WINDOW_HIDDEN) == 0 && videoDriver != Offscreen)
        {
            FitToDisplay(ref width, ref height);
        }

        if (!TryOpen(title, width, height, flags, out var window, out _context))
        {
            var reason = SDL_GetError();
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
            throw new DesktopFault($"The graphics driver does not offer OpenGL 3.3 ({reason}).");
        }

        Handle = window;
        Gl = GL.GetApi(static name => (nint)SDL_GL_GetProcAddress(name));
        var driver = Gl.GetStringS(StringName.Renderer);
        HasFastGraphics = !SoftwareDrivers.Any(name => driver.Contains(name, StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>The drawing functions of the window's context.</summary>
    public GL Gl { get; }

    /// <summary>False when the processor does the drawing.</summary>
    public bool HasFastGraphics { get; }

    /// <summary>Pixels in one unit of the desktop.</summary>
    public float PixelDensity => SDL_GetWindowPixelDensity(Handle);

    /// <summary>How large the desktop shows things, 1 for an ordinary screen.</summary>
    public float DisplayScale => SDL_GetWindowDisplayScale(Handle);

    /// <summary>False while nothing of the window can be seen.</summary>
    public bool IsVisible => (SDL_GetWindowFlags(Handle) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED
        | SDL_WindowFlags.SDL_WINDOW_OCCLUDED | SDL_WindowFlags.SDL_WINDOW_HIDDEN)) == 0;

    /// <summary>The size in pixels.</summary>
    public (int Width, int Height) PixelSize
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(Handle, &width, &height);
            return (width, height);
        }
    }

    /// <summary>True while the window fills the whole screen.</summary>
    public bool IsFullScreen => (SDL_GetWindowFlags(Handle) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;

    internal SDL_Window* Handle { get; }

    /// <summary>Drawing without a window, also where there is no display at all.</summary>
    public static GameWindow OpenHidden() =>
        new("picture", 16, 16, SDL_WindowFlags.SDL_WINDOW_HIDDEN, OperatingSystem.IsLinux() ? Offscreen : null);

    /// <summary>Fills the whole screen, or goes back to a window.</summary>
    public void ToggleFullScreen() => SDL_SetWindowFullscreen(Handle, !IsFullScreen);

    /// <summary>Shows what was drawn, in step with the display or at once.</summary>
    public void Present(bool waitForDisplay)
    {
        if (_waitsForDisplay != waitForDisplay)
        {
            _waitsForDisplay = waitForDisplay;
            SDL_GL_SetSwapInterval(waitForDisplay ? 1 : 0);
        }

        SDL_GL_SwapWindow(Handle);
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        Gl.Dispose();
        SDL_GL_DestroyContext(_context);
        SDL_DestroyWindow(Handle);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    /// <summary>Names the only driver that can work where that is known, which spares the others' complaints.</summary>
    private static string? DesktopDriver()
    {
        if (Environment.GetEnvironmentVariable("SDL_VIDEO_DRIVER") is { } chosen)
        {
            return chosen;
        }

        if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is not null)
        {
            return null;
        }

        return Environment.GetEnvironmentVariable("DISPLAY") is not null
            ? "x11"
            : throw new DesktopFault("No display was found: the game needs a desktop session.");
    }

    private static void FitToDisplay(ref int width, ref int height)
    {
        var display = SDL_GetPrimaryDisplay();
        var scale = Math.Max(1, SDL_GetDisplayContentScale(display));
        SDL_Rect room;
        if (SDL_GetDisplayUsableBounds(display, &room))
        {
            // A little is left for the title bar.
            scale = Math.Min(scale, Math.Min((float)room.w / width, room.h * 0.94f / height));
        }

        (width, height) = ((int)(width * scale), (int)(height * scale));
    }

    private static bool TryOpen(string title, int width, int height, SDL_WindowFlags flags,
        out SDL_Window* window, out SDL_GLContextState* context)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        context = null;
        window = SDL_CreateWindow(title, width, height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window is null)
        {
            return false;
        }

        context = SDL_GL_CreateContext(window);
        if (context is null)
        {
            SDL_DestroyWindow(window);
            return false;
        }

        return true;
    }

    private void SetIcon()
    {
        using var file = (UnmanagedMemoryStream)typeof(GameWindow).Assembly.GetManifestResourceStream("icon.png")!;
        var icon = SDL_LoadPNG_IO(SDL_IOFromConstMem((nint)file.PositionPointer, (nuint)file.Length), true);
        SDL_SetWindowIcon(Handle, icon);
        SDL_DestroySurface(icon);
    }
}
