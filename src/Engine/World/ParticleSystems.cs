namespace Quorvel.Engine.World;

/// <summary>All playing particle systems.</summary>
internal static class ParticleSystems
{
    public static void Step()
    {
    }

    public static void Reset()
    {
    }
}
