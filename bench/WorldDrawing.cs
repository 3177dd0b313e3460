using System.Numerics;
using Quorvel.Desktop;
using Quorvel.Desktop.Rendering;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Input;

namespace Quorvel.Bench;

/// <summary>Frames of a battle table through the whole engine, beside a bare OpenGL loop that draws the same triangles.</summary>
internal static class WorldDrawing
{
    public static void Run()
    {
        var scene = new WorldScene();
        FrameLoop.Step(1 / 30f);
        FrameLoop.Step(1 / 30f);
        using var window = GameWindow.OpenHidden();
        var gl = window.Gl;
        using var renderer = new Renderer(gl, window.HasFastGraphics);
        using var target = new Framebuffer(gl, Display.Width, Display.Height, samples: 0);
        var surface = new Surface(target.Id, target.Width, target.Height, new(0, 0, target.Width, target.Height));
        using var bare = new BareLoop(gl, target.Id, FrameDrawing.Passes);

        var (engine, loop) = Measure.Rivals(Frame, bare.Draw);
        Console.WriteLine($"world-drawing: {loop / engine:0.00} of a bare loop's frame rate with {scene.Effect.Count} particles in the air (goal: at least 0.8)");
        Console.WriteLine($"world-allocation: {Measure.Bytes(Frame)} bytes in a frame (goal: 0)");

        var hits = new List<PointerHit>();
        var click = Measure.Seconds(100, Click);
        Console.WriteLine($"world-click: {click / engine:0.0000} of a frame to find what lies under a finger among 200 colliders (goal: below 1)");
        EngineState.Reset();

        void Frame()
        {
            FrameLoop.Step(1 / 30f);
            renderer.Clear(surface, Colour.Black);
            renderer.Draw(FrameDrawing.Passes, surface);
            gl.Finish();
        }

        void Click()
        {
            hits.Clear();
            PointerDispatcher.HitAll(new Vector2(Display.Width, Display.Height) / 2, hits);
        }
    }
}
