/*
 * Gathers the graphics under a screen point by casting a ray at the items of each root canvas.
 * Canvases and their items are walked from the end, so what is drawn last enters the list first. A
 * canvas that is no overlay and has no viewer is skipped. With a camera, each hit also carries its
 * depth in the view.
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
            var (canvas, camera) = (roots[i], roots[i].Viewer);
            if (canvas.IsOverlay || camera is not null)
            {
                HitAll(canvas, camera, ScreenRay.Through(position, camera), hits);
            }
        }
    }

    private static void HitAll(UiCanvas canvas, WorldCamera? camera, in Ray ray, List<PointerHit> hits)
    {
        // Depth only grows from front to back: sheets at 5 and then 3 both give 5, so a graphic
        // behind never counts as nearer.
        var order = camera is null ? default : canvas.OrderIn(camera.View) with { Depth = 0 };
        var items = canvas.Drawing.Items;
        for (var i = items.Length - 1; i >= 0; i--)
        {
            ref readonly var item = ref items[i];
            // Without a camera a negative distance still counts: that ray starts at z 0 and meets
            // a graphic at z -5 at distance -5.
            if (!item.Graphic.CatchesPointers || !item.Graphic.IsRunning || item.Group?.CatchesPointers == false
                || !ScreenRay.TryMeet(item.Graphic.Rect, ray, out var local, out var distance)
                || (camera is not null && distance < 0))
            {
                continue;
            }

            var world = ray.At(distance);
            if (item.Graphic.Covers(local) && item.Clip?.Shows(world) != false)
            {
                if (camera is not null)
                {
                    // What is drawn over its neighbours counts as nearer than they are, wherever it hangs.
                    order = order with { Depth = Math.Max(order.Depth, DepthOfSheet(item.Graphic.Rect, ray, camera)) };
                }

                hits.Add(new(item.Graphic.Object, camera) { Order = order });
            }
        }
    }

    /// <summary>How far away a ray meets the plane in which a graphic and its neighbours lie.</summary>
    private static float DepthOfSheet(RectTransform rect, in Ray ray, WorldCamera camera)
    {
        while (rect.Parent is RectTransform outer)
        {
            rect = outer;
        }

        // A sheet seen edge on gives 0, which leaves the caller's running maximum as it was.
        return ScreenRay.TryMeet(rect, ray, out _, out var distance) ? camera.View.DepthOf(ray.At(distance)) : 0;
    }
}
