using Quorvel.Desktop;
using Quorvel.Desktop.Rendering;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;

namespace Quorvel.Bench;

/// <summary>Draws the present scene into a hidden window: through the whole engine, or with a bare OpenGL loop that has the same triangles.</summary>
internal sealed class DrawingStage : IDisposable
{
    private readonly GameWindow _window = GameWindow.OpenHidden();
    private readonly Renderer _renderer;
    private readonly Framebuffer _target;
    private readonly Surface _surface;
    private readonly BareLoop _bare;

    public DrawingStage()
    {
        FrameLoop.Step(1 / 30f);
        FrameLoop.Step(1 / 30f);
        _renderer = new(_window, _window.HasFastGraphics);
        _target = new(_window.Gl, Display.Width, Display.Height, samples: 0);
        _surface = new(_target.Id, _target.Width, _target.Height, new(0, 0, _target.Width, _target.Height));
        _bare = new(_window.Gl, _target.Id, FrameDrawing.Passes);
    }

    public void DrawFrame()
    {
        FrameLoop.Step(1 / 30f);
        _renderer.Clear(_surface, Colour.Black);
        _renderer.Draw(FrameDrawing.Passes, _surface);
        _window.Gl.Finish();
    }

    /// <summary>Draws as the window does, with pictures no larger than they show; those that are late are waited for or left out.</summary>
    public void DrawFrame(bool waitsForPictures)
    {
        FrameLoop.Step(1 / 30f);
        Draw(waitsForPictures);
    }

    /// <summary>The same for a frame that has been run already.</summary>
    public void Draw(bool waitsForPictures)
    {
        _renderer.Pictures.Begin();
        _renderer.Pictures.Want(FrameDrawing.Passes, _surface.Screen);
        _renderer.Pictures.Fetch(waitsForPictures ? Timeout.InfiniteTimeSpan : TimeSpan.Zero);
        _renderer.Clear(_surface, Colour.Black);
        _renderer.DrawFetched(FrameDrawing.Passes, _surface);
        _window.Gl.Finish();
    }

    public void DrawBare() => _bare.Draw();

    /// <summary>Seconds that a bare loop takes for the present frame, once it has everything at hand.</summary>
    public double TimeBare()
    {
        using var loop = new BareLoop(_window.Gl, _target.Id, FrameDrawing.Passes);
        loop.Draw();
        return Measure.Time(loop.Draw);
    }

    public void Dispose()
    {
        _bare.Dispose();
        _target.Dispose();
        _renderer.Dispose();
        _window.Dispose();
        EngineState.Reset();
    }
}
