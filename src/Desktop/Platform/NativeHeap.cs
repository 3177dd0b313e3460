using System.Runtime.InteropServices;

namespace Quorvel.Desktop.Platform;

/// <summary>The memory that decoders and the graphics driver take their pixels from.</summary>
internal static unsafe class NativeHeap
{
    private const int TrimThresholdOption = -1;
    private const int MapThresholdOption = -3;
    private const int SmallBlock = 64 << 10;
    private const int LargeBlock = 512 << 10;
    private const int SpareRoom = 32 << 20;

    /// <summary>
    /// Has large blocks go back to the system when they are freed. Left alone, the C library of Linux learns to keep them, once for
    /// each thread, and pictures that are long gone hold hundreds of megabytes.
    /// </summary>
    public static void ReturnLargeBlocks()
    {
        if (NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out var export))
        {
            var setOption = (delegate* unmanaged<int, int, int>)export;
            setOption(MapThresholdOption, LargeBlock);
            // What a frame takes and frees again stays: memory fresh from the system is slow at its first touch.
            setOption(TrimThresholdOption, SpareRoom);
        }
    }

    /// <summary>Gives back the gaps between the blocks in use. Small pictures come and go in no order, and leave ever more of them.</summary>
    public static void ReturnGaps()
    {
        if (NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out var export))
        {
            _ = ((delegate* unmanaged<nuint, int>)export)(0);
        }
    }

    /// <summary>Has the system hand out now what the next frames may need: a driver that draws with the processor takes megabytes.</summary>
    public static void TouchSpareRoom()
    {
        Span<nint> blocks = stackalloc nint[SpareRoom / 2 / SmallBlock];
        foreach (ref var block in blocks)
        {
            block = (nint)NativeMemory.Alloc(SmallBlock);
            NativeMemory.Clear((void*)block, SmallBlock);
        }

        foreach (var block in blocks)
        {
            NativeMemory.Free((void*)block);
        }
    }
}
