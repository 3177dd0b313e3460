/*
 * Holds the enabled renderers in the order in which they were enabled; joining and leaving also
 * note a change in ChangeCounter, whereas Reset only empties the list.
 */
namespace Quorvel.Engine.World;

/// <summary>All running renderers.</summary>
internal static class WorldRenderers
{
    private static readonly List<WorldRenderer> All = [];

    public static IReadOnlyList<WorldRenderer> Running => All;

    public static void Add(WorldRenderer renderer)
    {
        All.Add(renderer);
        ChangeCounter.Note();
    }

    public static void Remove(WorldRenderer renderer)
    {
        All.Remove(renderer);
        ChangeCounter.Note();
    }

    public static void Reset() => All.Clear();
}
