using System.Runtime.InteropServices;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>
/// Gathers graphics that are drawn alike. A graphic joins an earlier batch when nothing between lies in its way, so that a
/// list of rows with picture, text and icon needs three batches, not three a row.
/// </summary>
internal sealed class CanvasBatches
{
    private const int Reach = 24;

    private readonly List<Batch> _batches = [];

    public ReadOnlySpan<Batch> All => CollectionsMarshal.AsSpan(_batches);

    public void Clear() => _batches.Clear();

    public void Place(Span<CanvasItem> items, int index)
    {
        ref var item = ref items[index];
        item.Next = -1;
        var batches = CollectionsMarshal.AsSpan(_batches);
        for (var i = batches.Length - 1; i >= Math.Max(0, batches.Length - Reach); i--)
        {
            ref var batch = ref batches[i];
            if (batch.Look.LooksLike(item.Drawn))
            {
                items[batch.Last].Next = index;
                batch.Last = index;
                batch.Bounds = batch.Bounds.Join(item.Bounds);
                return;
            }

            if (batch.Bounds.Overlaps(item.Bounds))
            {
                break;
            }
        }

        _batches.Add(new() { Look = item.Drawn, Bounds = item.Bounds, First = index, Last = index });
    }

    /// <summary>Items that are drawn in one go, as a chain.</summary>
    internal struct Batch
    {
        public DrawCommand Look;
        public Box Bounds;
        public int First;
        public int Last;
    }
}
