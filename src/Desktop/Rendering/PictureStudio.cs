using Quorvel.Engine;
using Quorvel.Engine.Drawing;
using SkiaSharp;

namespace Quorvel.Desktop.Rendering;

/// <summary>Draws frames into pictures, also on machines without a display.</summary>
public sealed class PictureStudio : IDisposable
{
    private readonly GameWindow _window = GameWindow.OpenHidden();
    private readonly Renderer _renderer;

    /// <summary>Opens the graphics driver.</summary>
    public PictureStudio() => _renderer = new(_window, isFast: true);

    /// <summary>Saves the last frame at the size of the game's screen.</summary>
    public void Save(string file)
    {
        using var picture = Draw(FrameDrawing.Passes, Display.Width, Display.Height);
        Screenshot.Save(picture, file);
    }

    /// <summary>Draws passes into a picture.</summary>
    public SKBitmap Draw(IReadOnlyList<DrawPass> passes, int width, int height)
    {
        using var smooth = new Framebuffer(_window.Gl, width, height, Renderer.Samples);
        using var plain = new Framebuffer(_window.Gl, width, height, 0);
        var surface = new Surface(smooth.Id, width, height, new(0, 0, width, height)) { IsSmooth = true };
        _renderer.Clear(surface, Colour.Black);
        _renderer.Draw(passes, surface);
        smooth.CopyTo(plain.Id, width, height);
        return Screenshot.Read(_window.Gl, plain.Id, width, height);
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        _renderer.Dispose();
        _window.Dispose();
    }
}
