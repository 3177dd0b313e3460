/*
 * Holds the vertices of one canvas in world coordinates. Changes are only noted as they happen;
 * Settle then compares graphics with what their items recorded last time. Each refresh leaves an
 * item alone, lists it as a patch or asks for a rearrangement, after which Patch rewrites a few
 * vertex ranges in place or Arrange batches and writes everything anew. Write copies the result as
 * it stands, so Settle has to run before it.
 */
using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>Keeps the triangles of a canvas ready to draw and renews only what changed.</summary>
internal sealed class CanvasDrawing(UiCanvas canvas)
{
    // Beyond this, writing everything is cheaper than moving the rest of the triangles for each change.
    private const int MostPatches = 12;

    private readonly CanvasOrder _order = new(canvas);
    private readonly CanvasBatches _batches = new();
    private readonly List<Graphic> _stale = [];
    /// <summary>
    /// Indices into the ordered items; they hold only within one Settle, as a new order moves the
    /// slots.
    /// </summary>
    private readonly List<int> _patches = [];
    private CanvasPlane _plane = new(canvas);
    private int _seenChanges = -1;
    /// <summary>
    /// One bit for each layer that has a shown graphic, as of the last Arrange.
    /// </summary>
    private int _layers;
    private bool _rearrange;

    /// <summary>The triangles in world coordinates.</summary>
    public DrawPass Pass { get; } = new();

    /// <summary>All running graphics from back to front.</summary>
    public Span<CanvasItem> Items
    {
        get
        {
            if (_order.IsStale)
            {
                Settle();
            }

            return _order.Items;
        }
    }

    public void NoteOrder() => _order.IsStale = true;

    public void NoteStale(Graphic graphic) => _stale.Add(graphic);

    /// <summary>Lets go of all triangles and their textures, unless the canvas runs again by now.</summary>
    public void Forget()
    {
        if (!canvas.IsRunning)
        {
            _order.Settle();
            Arrange();
            // The next Settle then gathers and arranges everything again.
            NoteOrder();
        }
    }

    /// <summary>Brings the triangles up to date.</summary>
    public void Settle()
    {
        var changes = ChangeCounter.Value;
        var looked = changes != _seenChanges || _order.IsStale;
        if (!looked && _stale.Count == 0)
        {
            return;
        }

        // This is the value read before the work, so a change counted during the refresh is looked
        // at by the next call.
        _seenChanges = changes;
        if (_order.IsStale)
        {
            _order.Settle();
            _rearrange = true;
        }

        if (looked)
        {
            RefreshAll();
        }
        else
        {
            RefreshStale();
        }

        _stale.Clear();
        // Arrange writes all vertices from the current meshes and so covers the patches too.
        if (_rearrange || _patches.Count > MostPatches)
        {
            Arrange();
        }
        else
        {
            Patch();
        }

        _patches.Clear();
    }

    /// <summary>Adds the triangles of graphics on some layers to the pass of a camera.</summary>
    public void Write(DrawPass pass, int layers)
    {
        // True when the camera draws every layer in use, so whole batches can be copied. Layers 0
        // and 5 give 100001 in binary; a camera without layer 5 leaves a bit over and gets the
        // items one by one.
        if ((_layers & ~layers) == 0)
        {
            foreach (ref readonly var command in Pass.Commands)
            {
                pass.Add(Pass.Vertices.Slice(command.First, command.Count), command);
            }

            return;
        }

        foreach (ref var item in _order.Items)
        {
            if (item.IsShown && Layers.Holds(layers, item.Graphic.Object.Layer))
            {
                pass.Add(Pass.Vertices.Slice(item.Drawn.First, item.Drawn.Count), item.Drawn);
            }
        }
    }

    private void RefreshAll()
    {
        // Plane, group alphas and clips come before the items, because Refresh reads all three.
        _plane = new(canvas);
        foreach (var group in _order.Groups)
        {
            group.SettleAlpha();
        }

        var clipsChanged = _rearrange;
        foreach (var clip in _order.Clips)
        {
            clipsChanged |= clip.Settle(_plane);
        }

        for (var i = 0; i < _order.Count; i++)
        {
            Refresh(i, clipsChanged);
        }
    }

    private void RefreshStale()
    {
        foreach (var graphic in _stale)
        {
            // Since it was noted, the graphic may have gone to another canvas, or its slot to
            // another graphic.
            if (graphic.Canvas == canvas && _order.Items[graphic.Slot].Graphic == graphic)
            {
                Refresh(graphic.Slot, false);
            }
        }
    }

    private void Refresh(int index, bool clipsChanged)
    {
        ref var item = ref _order.Items[index];
        var (graphic, rect) = (item.Graphic, item.Graphic.Rect);
        var place = rect.PlaceVersion;
        // Reading the matrix lets the transform tell of its next change.
        var toWorld = rect.LocalToWorld;
        if (place != item.Place)
        {
            graphic.Mesh.NoteRect(rect);
        }

        if (place != item.Place || item.IsInWorld)
        {
            graphic.NoteScale(canvas, toWorld);
        }

        // Asked only after the rect and scale were noted, so a mesh that these make stale is built
        // in this same pass.
        var isNew = graphic.Mesh.IsStale;
        if (isNew)
        {
            graphic.Mesh.Build(graphic);
        }

        var tint = TintOf(item);
        // Taking over the old clip keeps it out of the comparison; changed clips are told by
        // clipsChanged.
        var look = LookOf(item) with { Clip = item.Drawn.Clip };
        var looksSame = look.LooksLike(item.Drawn);
        if (!isNew && !clipsChanged && looksSame && place == item.Place && tint == item.Tint)
        {
            return;
        }

        var bounds = _plane.Cover(graphic.Mesh.Bounds, toWorld);
        var wasShown = item.IsShown;
        item.IsShown = tint.A > 0 && !item.IsHidden && graphic.Mesh.Vertices.Length > 0 && item.Clip?.Hides(bounds) != true;
        (item.Place, item.Tint) = (place, tint);
        // Batches were formed by which bounds overlap. While the new bounds stay inside the
        // recorded ones, that order still holds and rewriting the vertices is enough.
        if (looksSame && !clipsChanged && wasShown && item.IsShown && item.Bounds.Holds(bounds))
        {
            _patches.Add(index);
            return;
        }

        // An item hidden before and after has no vertices in the pass, so nothing needs to move.
        _rearrange |= wasShown || item.IsShown;
        // The slack lets a graphic move a little and still be patched: 4 at a world scale of 0.5
        // adds 2.
        item.Bounds = bounds.Grow(graphic.Slack * rect.WorldScale.X);
        item.Drawn = look with { Clip = item.Clip?.Around(item.Bounds) };
    }

    private void Arrange()
    {
        _rearrange = false;
        _layers = 0;
        _batches.Clear();
        var items = _order.Items;
        for (var i = 0; i < items.Length; i++)
        {
            if (items[i].IsShown)
            {
                _batches.Place(items, i);
                _layers |= 1 << items[i].Graphic.Object.Layer;
            }
        }

        Pass.Begin();
        // Vertices follow the batches and not the item order; each chain ends at -1.
        foreach (ref readonly var batch in _batches.All)
        {
            for (var i = batch.First; i >= 0; i = items[i].Next)
            {
                ref var item = ref items[i];
                // The start has to be read before Add lengthens the pass. After an item of 6
                // vertices at 0, the next starts at 6.
                var count = item.Graphic.Mesh.Vertices.Length;
                (item.Drawn.First, item.Drawn.Count) = (Pass.Vertices.Length, count);
                Write(item, Pass.Add(count, item.Drawn));
            }
        }
    }

    private void Patch()
    {
        var items = _order.Items;
        foreach (var index in _patches)
        {
            ref var item = ref items[index];
            var (first, count, newCount) = (item.Drawn.First, item.Drawn.Count, item.Graphic.Mesh.Vertices.Length);
            Write(item, Pass.Resize(first, count, newCount));
            item.Drawn.Count = newCount;
            if (count == newCount)
            {
                continue;
            }

            // Later ranges shift with the change in length, found by position because batches mix
            // the item order. When a range at 30 grows from 6 to 12, the item at 36 moves to 42.
            foreach (ref var other in items)
            {
                if (other.Drawn.First > first)
                {
                    other.Drawn.First += newCount - count;
                }
            }
        }
    }

    /// <summary>
    /// The tint is multiplied in here and not in the mesh, so fading needs no rebuild. The target
    /// must hold as many vertices as the mesh.
    /// </summary>
    private void Write(in CanvasItem item, Span<Vertex> target)
    {
        var toWorld = item.Graphic.Transform.LocalToWorld;
        if (!item.IsInWorld)
        {
            item.Graphic.SnapToPixels(canvas, ref toWorld);
        }

        var source = item.Graphic.Mesh.Vertices;
        for (var i = 0; i < source.Length; i++)
        {
            target[i] = new(Vector3.Transform(source[i].Position, toWorld), source[i].Uv, source[i].Colour * item.Tint);
        }
    }

    /// <summary>
    /// An alpha of 0.8 in a group of 0.5 gives 0.4, before the material's tint is multiplied in.
    /// </summary>
    private static Colour32 TintOf(in CanvasItem item)
    {
        var tint = item.Graphic.Tint.Colour.WithAlpha(item.Graphic.Tint.Colour.A * (item.Group?.TotalAlpha ?? 1));
        return new(item.Graphic.Material is { } material ? tint * material.Tint : tint);
    }

    /// <summary>
    /// A material's texture goes before the graphic's own, and the stronger grey wins: 0.3 and 0.7
    /// give 0.7.
    /// </summary>
    private static DrawCommand LookOf(in CanvasItem item)
    {
        var (graphic, material) = (item.Graphic, item.Graphic.Material);
        return new()
        {
            Texture = material?.Texture ?? graphic.MainTexture,
            Blend = material?.Blend ?? Blend.Normal,
            Grey = Math.Max(material?.Grey ?? 0, graphic.Tint.Grey),
            DepthTest = item.IsInWorld || material?.DepthTest == true,
            OneSided = material?.OneSided ?? false,
        };
    }
}
