using Quorvel.Desktop.Platform;

namespace Quorvel.Desktop;

/// <summary>Does, while the picture stands still, what would otherwise hold up the player's first move on a new screen.</summary>
internal sealed class IdleChores(WindowPainter painter)
{
    private const long WorthCollecting = 4 << 20;
    private const int FramesAtRest = 10;

    private long _allocatedBefore;
    private int _stillFrames;

    public void Note(bool hasDrawn)
    {
        _stillFrames = hasDrawn ? 0 : _stillFrames + 1;
        if (_stillFrames == FramesAtRest && GC.GetTotalAllocatedBytes() - _allocatedBefore > WorthCollecting)
        {
            // The first collection after a screen was built has to move all of it.
            GC.Collect(1);
            painter.Rest();
            NativeHeap.TouchSpareRoom();
            _allocatedBefore = GC.GetTotalAllocatedBytes();
        }
    }
}
