namespace Quorvel.Engine;

/// <summary>Counts every change of a place, a fade or a material, so that a frame at rest need not look for one.</summary>
internal static class ChangeCounter
{
    public static int Value { get; private set; }

    public static void Note() => Value++;

    /// <summary>Sets a field that the drawing depends on; the same value again is no change.</summary>
    public static void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            Note();
        }
    }
}
