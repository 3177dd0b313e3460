/*
 * Casts a ray through a screen point from each camera that has no target and whose area holds the
 * point, and tests it against the running colliders that the camera's culling mask lets through.
 * Hits are appended to the caller's list unsorted.
 */
using System.Numerics;
using Quorvel.Engine.Input;

namespace Quorvel.Engine.World;

/// <summary>Finds the colliders under a point of the screen, through every camera that shows them there.</summary>
internal sealed class ColliderHits : IHitSource
{
    public void HitAll(Vector2 position, List<PointerHit> hits)
    {
        var cameras = WorldCameras.InOrder;
        for (var i = 0; i < cameras.Count; i++)
        {
            var view = cameras[i].View;
            if (cameras[i].Target is null && view.Area.Contains(position))
            {
                HitAll(cameras[i], view, view.ToRay(position), hits);
            }
        }
    }

    private static void HitAll(WorldCamera camera, in CameraView view, in Ray ray, List<PointerHit> hits)
    {
        var colliders = WorldColliders.Running;
        for (var i = 0; i < colliders.Count; i++)
        {
            var item = colliders[i].Object;
            if (Layers.Holds(camera.CullingMask, item.Layer) && colliders[i].Hit(ray) is { } hit)
            {
                // Without a renderer, order 0 in the default layer counts. Depth comes from the
                // point hit, so that within one layer and order only depth decides.
                var order = item.Get<WorldRenderer>()?.OrderIn(view) ?? new(SortingLayers.Order(SortingLayers.Default), 0, true, 0);
                hits.Add(new(item, camera) { Order = order with { IsFlat = true, Depth = view.DepthOf(hit.Point) } });
            }
        }
    }
}
