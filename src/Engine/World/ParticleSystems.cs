/*
 * Holds the systems that have something to step and moves each on by Clock.GameDelta. A system
 * adds itself when it begins or is given particles, and leaves when its Step returns false or it
 * is disabled.
 */
namespace Quorvel.Engine.World;

/// <summary>All playing particle systems.</summary>
internal static class ParticleSystems
{
    private static readonly List<ParticleSystem> Playing = [];

    /// <summary>Counts up whenever particles moved, came or went.</summary>
    public static int Version { get; private set; }

    public static void Step()
    {
        if (Playing.Count == 0)
        {
            return;
        }

        Version++;
        // Runs backwards, so that removing one skips none.
        for (var i = Playing.Count - 1; i >= 0; i--)
        {
            if (!Playing[i].Step(Clock.GameDelta))
            {
                Playing.RemoveAt(i);
            }
        }
    }

    public static void Add(ParticleSystem system)
    {
        Version++;
        // A second entry would step the system twice.
        if (!Playing.Contains(system))
        {
            Playing.Add(system);
        }
    }

    public static void Remove(ParticleSystem system)
    {
        Version++;
        Playing.Remove(system);
    }

    public static void Reset() => Playing.Clear();
}
