using Quorvel.Engine.Ui;

namespace Quorvel.Engine.Drawing;

/// <summary>What the last frame shows: passes in the order in which they are drawn. The window renders them.</summary>
public static class FrameDrawing
{
    private static readonly List<DrawPass> AllPasses = [];

    /// <summary>The passes of the last frame.</summary>
    public static IReadOnlyList<DrawPass> Passes => AllPasses;

    /// <summary>Gathers the passes of all cameras and overlay canvases; passes at rest are kept as they are.</summary>
    internal static void Collect()
    {
        AllPasses.Clear();
        UiCanvases.CollectOverlays(AllPasses);
    }

    internal static void Reset() => AllPasses.Clear();
}
