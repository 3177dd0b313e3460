/*
 * Collects the renderers and canvases that a camera shows, sorts them into one order and has each
 * write itself into a draw pass. The parameterless Draw keeps its own pass and refills it only
 * when the stamp differs from that of the last fill; the other overload fills the caller's pass
 * every time and leaves the stamp alone. Both share the list of seen items, which is empty between
 * calls.
 */
using System.Runtime.InteropServices;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Engine.World;

/// <summary>Gathers what a camera sees. As long as nothing changes, the triangles of the last frame are kept.</summary>
internal sealed class CameraDrawing(WorldCamera camera)
{
    private readonly List<Drawn> _seen = [];
    private readonly DrawPass _pass = new();
    private Stamp _drawn;

    /// <summary>The pass of this frame.</summary>
    public DrawPass Draw()
    {
        var view = camera.View;
        // Runs even when the triangles are kept, so a new target, background or view matrix
        // reaches the pass without a refill.
        SetUp(_pass, view);
        var stamp = new Stamp(ChangeCounter.Value, ParticleSystems.Version, CanvasVersions(), camera.CullingMask, view.Area, view.PixelsPerUnit);
        if (stamp != _drawn)
        {
            _drawn = stamp;
            _pass.Begin();
            Fill(_pass, view);
        }

        return _pass;
    }

    /// <summary>Draws into a pass of the caller's own.</summary>
    public DrawPass Draw(DrawPass pass)
    {
        var view = camera.View;
        SetUp(pass, view);
        // Begin is not called here, unlike above: what the pass already holds is the caller's
        // concern.
        Fill(pass, view);
        return pass;
    }

    private void SetUp(DrawPass pass, in CameraView view)
    {
        pass.Target = camera.Target;
        pass.Viewport = camera.Viewport;
        pass.Clear = camera.Clear;
        pass.Background = camera.Background;
        pass.ViewProjection = view.ViewProjection;
    }

    private void Fill(DrawPass pass, in CameraView view)
    {
        Collect(view);
        foreach (ref readonly var item in CollectionsMarshal.AsSpan(_seen))
        {
            // Each item has either a renderer or a canvas, so just one of these two calls does
            // something.
            item.Renderer?.Write(pass, view);
            item.Canvas?.Draw(pass, camera.CullingMask);
        }

        _seen.Clear();
    }

    private void Collect(in CameraView view)
    {
        var renderers = WorldRenderers.Running;
        for (var i = 0; i < renderers.Count; i++)
        {
            var renderer = renderers[i];
            if (Layers.Holds(camera.CullingMask, renderer.Object.Layer))
            {
                // The count before adding serves as the index that settles ties; List sorting is
                // not stable by itself. Renderers are added first, so they come before canvases of
                // equal order.
                _seen.Add(new(renderer.OrderIn(view), _seen.Count, renderer, null));
            }
        }

        var canvases = UiCanvases.Roots;
        for (var i = 0; i < canvases.Count; i++)
        {
            if (canvases[i].IsSeenBy(camera))
            {
                _seen.Add(new(canvases[i].OrderIn(view), _seen.Count, null, canvases[i]));
            }
        }

        // What lies at the same place is drawn in the order in which it appeared.
        CollectionsMarshal.AsSpan(_seen).Sort(static (a, b) =>
            a.Order.CompareTo(b.Order) is var order and not 0 ? order : a.Index.CompareTo(b.Index));
    }

    private int CanvasVersions()
    {
        var versions = 0;
        var canvases = UiCanvases.Roots;
        for (var i = 0; i < canvases.Count; i++)
        {
            // Multiplying makes the order count: versions 2 and 5 give 67, but 5 and 2 give 157.
            // An unseen canvas adds 0, so its changes cause no refill through this number.
            versions = (versions * 31) + (canvases[i].IsSeenBy(camera) ? canvases[i].DrawingVersion : 0);
        }

        return versions;
    }

    private readonly record struct Drawn(DrawOrder Order, int Index, WorldRenderer? Renderer, UiCanvas? Canvas);

    /// <summary>Everything that the triangles depend on.</summary>
    private readonly record struct Stamp(int Changes, int Particles, int Canvases, int Layers, Rectangle Area, float PixelsPerUnit);
}
