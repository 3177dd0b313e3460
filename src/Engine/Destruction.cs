namespace Quorvel.Engine;

/// <summary>Objects that end with this frame.</summary>
internal static class Destruction
{
    private static readonly List<SceneObject> Waiting = [];

    public static void Add(SceneObject item) => Waiting.Add(item);

    public static void Run()
    {
        // Releasing an object may destroy others: they end in the same frame.
        for (var i = 0; i < Waiting.Count; i++)
        {
            Waiting[i].DestroyNow();
        }

        Waiting.Clear();
    }

    public static void Reset() => Waiting.Clear();
}
