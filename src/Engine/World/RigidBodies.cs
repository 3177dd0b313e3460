namespace Quorvel.Engine.World;

/// <summary>All running bodies.</summary>
internal static class RigidBodies
{
    private static readonly List<RigidBody> Running = [];

    public static void Step()
    {
        for (var i = Running.Count - 1; i >= 0; i--)
        {
            // A contact may end bodies.
            if (i < Running.Count)
            {
                Running[i].Step(Clock.GameDelta);
            }
        }
    }

    public static void Add(RigidBody body) => Running.Add(body);

    public static void Remove(RigidBody body) => Running.Remove(body);

    public static void Reset() => Running.Clear();
}
