using Quorvel.Game.Framework;

namespace Quorvel.Game.Online;

/// <summary>The ticking of a number that counts, on one source instead of a new one in each frame.</summary>
internal sealed class CountingSound
{
    private const string Path = "sound/se/se_078";

    private Sound.AudioObject? seCounter;

    public void Tick()
    {
        if (seCounter is null)
        {
            seCounter = Sound.PlaySe(Path);
        }
        else
        {
            seCounter.Play(Path);
        }
    }
}
