/*
 * Builds the WorldScene, then compares the engine's frame with a bare loop's, counts the bytes a
 * frame allocates, and times a hit test at the centre of the display, each printed beside its
 * goal.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Input;

namespace Quorvel.Bench;

/// <summary>Frames of a battle table through the whole engine, beside a bare OpenGL loop that draws the same triangles.</summary>
internal static class WorldDrawing
{
    public static void Run()
    {
        var scene = new WorldScene();
        using var stage = new DrawingStage();

        var (engine, loop) = Measure.Rivals(stage.DrawFrame, stage.DrawBare);
        // Both are times per frame, so their quotient is a ratio of frame rates: 8 ms bare against
        // 10 ms in the engine gives 0.80.
        Console.WriteLine($"world-drawing: {loop / engine:0.00} of a bare loop's frame rate with {scene.Effect.Count} particles in the air (goal: at least 0.8)");
        Console.WriteLine($"world-allocation: {Measure.Bytes(stage.DrawFrame)} bytes in a frame (goal: 0)");

        var hits = new List<PointerHit>();
        var click = Measure.Seconds(100, Click);
        Console.WriteLine($"world-click: {click / engine:0.0000} of a frame to find what lies under a finger among 200 colliders (goal: below 1)");

        void Click()
        {
            hits.Clear();
            PointerDispatcher.HitAll(new Vector2(Display.Width, Display.Height) / 2, hits);
        }
    }
}
