using Quorvel.Desktop.Rendering;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;

namespace Quorvel.Desktop;

/// <summary>Draws the game's frames into the window, as far as they are worth it: not those that look like the last, or lack pictures.</summary>
internal sealed class WindowPainter(GameWindow window) : IDisposable
{
    /// <summary>How long the window keeps its picture while the next one is incomplete; then what is missing fades in.</summary>
    private const float LongestHoldSeconds = 1;

    /// <summary>A single picture mostly arrives within this time, which is better than losing the frame.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMilliseconds(12);

    private readonly Renderer _renderer = new(window, window.HasFastGraphics);
    private readonly Surroundings _surroundings = new();
    private readonly LastFrame _shown = new();
    private Framebuffer? _hidden;
    private double _holdsUntil = double.PositiveInfinity;

    public PictureStore Pictures => _renderer.Pictures;

    /// <summary>The window has lost its picture.</summary>
    public void Forget() => _shown.Forget();

    /// <summary>A driver that draws with the processor keeps the working memory of a frame until the next; this is a next one of no size.</summary>
    public void Rest() => _renderer.ClearDepth(new(0, 1, 1, new(0, 0, 1, 1)));

    /// <summary>Draws the last frame; false when there is nothing new to present. An exact frame waits for all its pictures.</summary>
    public bool Paint(in Surface frame, bool isExact = false)
    {
        // What cameras draw into textures may be drawn only once, and is needed later.
        isExact |= FrameDrawing.FillsTextures;
        if (!window.IsVisible && !isExact)
        {
            Forget();
            FrameDrawing.LacksPictures = false;
            return false;
        }

        // In full screen the player may choose a coarser or finer picture than the screen's own.
        var scale = window.IsFullScreen ? Display.RenderScale : 1;
        var surface = window.HasFastGraphics || scale != 1 ? HiddenSurface(frame, scale) : frame;
        if (!FetchPictures(surface, isExact) || (!_shown.Replace(FrameDrawing.Passes, surface, Pictures.Arrivals) && !Pictures.IsFading))
        {
            return false;
        }

        _renderer.Clear(surface, Colour.Black);
        if (HasSides(surface))
        {
            _renderer.DrawFetched(_surroundings.Passes, surface with { Screen = surface.Whole });
        }

        _renderer.DrawFetched(FrameDrawing.Passes, surface);
        if (surface.Framebuffer != frame.Framebuffer)
        {
            _hidden!.CopyTo(frame.Framebuffer, frame.Width, frame.Height);
        }

        return true;
    }

    public void Dispose()
    {
        _hidden?.Dispose();
        _renderer.Dispose();
    }

    private static bool HasSides(in Surface surface) => surface.Screen.Width < surface.Width;

    /// <summary>False while the frame is held back, so that what opens shows whole. A moving list waits for nothing.</summary>
    private bool FetchPictures(in Surface surface, bool isExact)
    {
        FrameDrawing.PrepareLetters(inHaste: FrameDrawing.IsScrolling && !isExact);
        Pictures.Begin();
        Pictures.Want(FrameDrawing.Passes, surface.Screen);
        if (HasSides(surface))
        {
            _surroundings.Fit(surface);
            Pictures.Want(_surroundings.Passes, surface.Whole);
        }

        Pictures.Expect(FrameDrawing.Expected);
        if (FrameDrawing.IsScrolling)
        {
            _holdsUntil = 0;
        }

        var mayHold = Clock.RealTime < _holdsUntil;
        var isComplete = Pictures.Fetch(isExact ? Timeout.InfiniteTimeSpan : mayHold ? Patience : TimeSpan.Zero);
        FrameDrawing.LacksPictures = !isComplete;
        _holdsUntil = isComplete ? double.PositiveInfinity : Math.Min(_holdsUntil, Clock.RealTime + LongestHoldSeconds);
        return isComplete || !mayHold;
    }

    /// <summary>Another size than the window's does without smooth edges: only single samples can be copied to scale.</summary>
    private Surface HiddenSurface(in Surface frame, float scale)
    {
        var (width, height, samples) = ((int)(frame.Width * scale), (int)(frame.Height * scale), scale == 1 ? Renderer.Samples : 0);
        if (_hidden is null || (_hidden.Width, _hidden.Height, _hidden.Samples) != (width, height, samples))
        {
            _hidden?.Dispose();
            _hidden = new(window.Gl, width, height, samples);
        }

        return new(_hidden.Id, width, height, ScreenLayout.Fit(width, height)) { IsSmooth = samples > 0 };
    }
}
