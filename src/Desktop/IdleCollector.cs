namespace Quorvel.Desktop;

/// <summary>
/// Collects garbage while the picture stands still. The first collection after a screen was built has to move all of it, and
/// would otherwise come with the player's first move.
/// </summary>
internal sealed class IdleCollector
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
            GC.Collect(1);
            _allocatedBefore = GC.GetTotalAllocatedBytes();
        }
    }
}
