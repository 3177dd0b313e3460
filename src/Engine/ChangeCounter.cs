namespace Quorvel.Engine;

/// <summary>Counts every change of a place, a fade or a material, so that a frame at rest need not look for one.</summary>
internal static class ChangeCounter
{
    public static int Value { get; private set; }

    public static void Note() => Value++;
}
