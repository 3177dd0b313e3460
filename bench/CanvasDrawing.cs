/*
 * Compares the engine with a bare loop on a still canvas and on one with moving pictures, then one
 * changed text with a full rebuild. The scene must exist before the stage, which copies the
 * present triangles for its bare loop.
 */
using System.Numerics;
using Quorvel.Engine;

namespace Quorvel.Bench;

/// <summary>Frames of a full canvas through the whole engine, beside a bare OpenGL loop that draws the same triangles.</summary>
internal static class CanvasDrawing
{
    public static void Run()
    {
        var scene = new CanvasScene();
        using var stage = new DrawingStage();

        var (engine, loop) = Measure.Rivals(stage.DrawFrame, stage.DrawBare);
        Console.WriteLine($"canvas-drawing: {loop / engine:0.00} of a bare loop's frame rate (goal: at least 0.8)");
        Console.WriteLine($"canvas-allocation: {Measure.Bytes(stage.DrawFrame)} bytes in a frame at rest (goal: 0)");

        // Move and Change share this counter, and its parity flips between their two states.
        var step = 0;
        var (moving, still) = Measure.Rivals(() => Move(step++), stage.DrawBare);
        Console.WriteLine($"canvas-moving: {still / moving:0.00} of a bare loop's frame rate while 100 pictures move (goal: at least 0.8)");
        var (changing, rebuilding) = Measure.Rivals(() => Change(step++), Rebuild);
        Console.WriteLine($"canvas-text: {changing / rebuilding:0.000} of rebuilding all for one changed text (goal: below 0.1)");

        void Move(int step)
        {
            // Every tenth of the 1,000 pictures moves, 8 units one way and back on the next call,
            // so nothing drifts.
            for (var i = 0; i < scene.Images.Count; i += 10)
            {
                scene.Images[i].Rect.AnchoredPosition += new Vector2(0, step % 2 == 0 ? 8 : -8);
            }

            stage.DrawFrame();
        }

        void Change(int step)
        {
            scene.Texts[^1].Text = step % 2 == 0 ? "猫" : "名";
            FrameLoop.Step(1 / 30f);
        }

        // Like Change, this steps a frame without drawing it, so the quotient leaves the graphics
        // card out.
        void Rebuild()
        {
            scene.Texts.ForEach(static text => text.SetVerticesDirty());
            scene.Images.ForEach(static image => image.SetVerticesDirty());
            FrameLoop.Step(1 / 30f);
        }
    }
}
