namespace Quorvel.Engine.Audio;

/// <summary>All playing sources.</summary>
internal static class SoundSources
{
    public static void Step()
    {
    }

    public static void Reset()
    {
    }
}
