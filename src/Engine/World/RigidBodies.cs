/*
 * Steps the enabled bodies by Clock.GameDelta; each adds itself in OnEnabled and leaves in
 * OnDisabled.
 */
namespace Quorvel.Engine.World;

/// <summary>All running bodies.</summary>
internal static class RigidBodies
{
    private static readonly CallList<RigidBody> Running = new();

    public static void Step() => Running.Run(static body => body.Step(Clock.GameDelta));

    public static void Add(RigidBody body) => Running.Add(body);

    public static void Remove(RigidBody body) => Running.Remove(body);

    public static void Reset() => Running.Clear();
}
