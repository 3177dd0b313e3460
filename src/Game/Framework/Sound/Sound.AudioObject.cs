using Quorvel.Engine.Audio;

namespace Quorvel.Game.Framework;

public partial class Sound
{
    /// <summary>One source of sound.</summary>
    public sealed class AudioObject : ObjectWrapper
    {
        private readonly SoundSource audioSource;
        private Routine? playChecker;

        public AudioObject() : this(new SceneObject("AudioObject"))
        {
        }

        public AudioObject(SceneObject obj) : base(obj) => audioSource = obj.GetOrAdd<SoundSource>();

        /// <summary>When the last sound started, in Unix milliseconds.</summary>
        internal long playTime { get; private set; }

        public void SetVolume(float volume) => audioSource.Volume = volume;

        public float GetVolume() => audioSource.Volume;

        public void SetLoop(bool loop) => audioSource.Loop = loop;

        public override bool IsPlay() => audioSource.IsPlaying;

        public override void Stop() => audioSource.Stop();

        /// <summary>Plays a sound and calls back when it has ended or was stopped; the callback of an earlier one is dropped.</summary>
        public void Play(string path, Action? onComplete = null)
        {
            audioSource.Clip = path.Length == 0 ? null : AssetManager.Load<SoundClip>(path);
            audioSource.Play();
            playTime = UnixTime.MSec();
            if (onComplete is not null)
            {
                Runnable.Cancel(playChecker);
                playChecker = Runnable.Async(CheckPlayComplete(), onComplete);
            }
        }

        private IEnumerator<object?> CheckPlayComplete()
        {
            do
            {
                yield return null;
            }
            while (IsPlay());
        }
    }
}
