/*
 * Holds the playing sources in one list, which Step walks from the end so that a source may remove
 * itself meanwhile without another being skipped.
 */
namespace Quorvel.Engine.Audio;

/// <summary>All playing sources.</summary>
internal static class SoundSources
{
    private static readonly List<SoundSource> Playing = [];

    public static void Add(SoundSource source) => Playing.Add(source);

    public static void Remove(SoundSource source) => Playing.Remove(source);

    public static void Step()
    {
        for (var i = Playing.Count - 1; i >= 0; i--)
        {
            Playing[i].Step();
        }
    }

    public static void Reset() => Playing.Clear();
}
