/*
 * Collects the graphics that a screen point meets, appending to the caller's list. Canvases are
 * walked from the last root to the first, and the items of each from front to back, so the order
 * of the hits follows from the loops and nothing is sorted.
 */
using System.Numerics;
using Quorvel.Engine.Input;
using Quorvel.Engine.World;

namespace Quorvel.Engine.Ui;

/// <summary>Finds the graphics under a point of the screen.</summary>
internal sealed class CanvasHits : IHitSource
{
    public void HitAll(Vector2 position, List<PointerHit> hits)
    {
        var roots = UiCanvases.Roots;
        for (var i = roots.Count - 1; i >= 0; i--)
        {
            var canvas = roots[i];
            // A canvas that is no overlay and finds no camera is skipped.
            var camera = canvas.IsOverlay ? null : canvas.Camera ?? WorldCamera.Main;
            if (canvas.IsOverlay || camera is not null)
            {
                HitAll(canvas, camera, ScreenRay.Through(position, camera), hits);
            }
        }
    }

    private static void HitAll(UiCanvas canvas, WorldCamera? camera, in Ray ray, List<PointerHit> hits)
    {
        var items = canvas.Drawing.Items;
        for (var i = items.Length - 1; i >= 0; i--)
        {
            ref readonly var item = ref items[i];
            // A missing group blocks nothing. The distance counts only with a camera, where a
            // negative one lies behind the ray's start.
            if (!item.Graphic.CatchesPointers || !item.Graphic.IsRunning || item.Group?.CatchesPointers == false
                || !ScreenRay.TryMeet(item.Graphic.Rect, ray, out var local, out var distance)
                || (camera is not null && distance < 0))
            {
                continue;
            }

            var world = ray.At(distance);
            if (item.Graphic.Covers(local) && item.Clip?.Shows(world) != false)
            {
                hits.Add(new(item.Graphic.Object, camera, world));
            }
        }
    }
}
