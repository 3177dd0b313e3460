/*
 * Walks a tree of sounds and hands each path to the play method, whose completion callback drives
 * the walk: a sequence goes on only when the member before it has called back.
 */
namespace Quorvel.Game.Framework;

public partial class Sound
{
    /// <summary>Plays one path of a stream.</summary>
    public delegate void PlayMethod(string resourcePath, Action onComplete);

    public static void PlaySoundStream(SoundStream.Object obj, PlayMethod play, Action? onComplete)
    {
        if (obj is SoundStream.Group group)
        {
            PlaySoundStream(group, play, onComplete);
        }
        else
        {
            play(obj.ToString(), () => onComplete?.Invoke());
        }
    }

    public static void PlaySoundStream(SoundStream.Group group, PlayMethod play, Action? onComplete)
    {
        // An empty random group skips the draw and takes the sequence branch, which completes at
        // once.
        if (group.objects.Count > 0 && group.mode == SoundStream.Group.MODE_RANDOM)
        {
            PlaySoundStream(group.objects[Util.Rand(group.objects.Count)], play, onComplete);
        }
        else
        {
            PlaySoundStreamSeq(group, play, onComplete, 0);
        }
    }

    public static void PlaySoundStreamSeq(SoundStream.Group group, PlayMethod play, Action? onComplete, int offset)
    {
        if (offset < group.objects.Count)
        {
            // With two members, offsets 0 and 1 play them and offset 2 completes the group.
            PlaySoundStream(group.objects[offset], play, () => PlaySoundStreamSeq(group, play, onComplete, offset + 1));
        }
        else
        {
            onComplete?.Invoke();
        }
    }
}
