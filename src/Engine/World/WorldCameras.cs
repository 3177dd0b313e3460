using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.World;

/// <summary>All running cameras.</summary>
internal static class WorldCameras
{
    private static readonly List<WorldCamera> Running = [];

    /// <summary>The running cameras in the order in which they draw: into textures first, over the canvases last.</summary>
    public static IReadOnlyList<WorldCamera> InOrder
    {
        get
        {
            // Few, and nearly always in order already.
            for (var i = 1; i < Running.Count; i++)
            {
                for (var j = i; j > 0 && Compare(Running[j], Running[j - 1]) < 0; j--)
                {
                    (Running[j], Running[j - 1]) = (Running[j - 1], Running[j]);
                }
            }

            return Running;
        }
    }

    public static WorldCamera? FindMain()
    {
        WorldCamera? first = null;
        var cameras = InOrder;
        for (var i = 0; i < cameras.Count; i++)
        {
            var camera = cameras[i];
            if (camera.IsMain)
            {
                return camera;
            }

            first ??= camera is { Target: null, OverCanvases: false } ? camera : null;
        }

        return first;
    }

    /// <summary>The camera that shows a layer on the screen over all others; null when none does.</summary>
    public static WorldCamera? FindTopmost(int layer)
    {
        var cameras = InOrder;
        for (var i = cameras.Count - 1; i >= 0; i--)
        {
            if (cameras[i].Target is null && Layers.Holds(cameras[i].CullingMask, layer))
            {
                return cameras[i];
            }
        }

        return null;
    }

    /// <summary>Adds the passes of all cameras that draw over the overlay canvases, or of all others.</summary>
    public static void Collect(List<DrawPass> passes, bool overCanvases)
    {
        var cameras = InOrder;
        for (var i = 0; i < cameras.Count; i++)
        {
            if (cameras[i].OverCanvases == overCanvases)
            {
                passes.Add(cameras[i].Draw());
            }
        }
    }

    public static void Add(WorldCamera camera) => Running.Add(camera);

    public static void Remove(WorldCamera camera) => Running.Remove(camera);

    public static void Reset() => Running.Clear();

    /// <summary>Tells which of two cameras draws later; null stands for the overlay canvases.</summary>
    public static int Compare(WorldCamera? one, WorldCamera? other) => one == other ? 0 : Rank(one).CompareTo(Rank(other));

    private static (bool OverCanvases, bool OnScreen, float Order) Rank(WorldCamera? camera) =>
        camera is null ? (false, true, float.PositiveInfinity) : (camera.OverCanvases, camera.Target is null, camera.Order);
}
