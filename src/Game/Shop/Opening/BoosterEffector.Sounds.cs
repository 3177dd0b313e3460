/*
 * Plays the voices, single sounds and quiet loops of the opening, and keeps hold of the running
 * loops so that cutting the pack or leaving the screen can stop them.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Shop;

public partial class SceneBoosterResult
{
    public partial class BoosterEffector
    {
        private const string Sounds = "sound/se/";
        private const float LoopVolume = 0.4f;

        private Sound.AudioObject? waitSe;
        private Sound.AudioObject? thunderSe;
        private bool _isOver;

        /// <summary>Leaves no sound behind that would go on over the next screen.</summary>
        public void Destroy()
        {
            // Set for good: a sound that ends after this still calls back, and PlaySe then starts
            // nothing more.
            _isOver = true;
            StopLoops();
        }

        private static void PlayVoice(SystemVoiceData.ID id) => Sound.PlaySysVoice(SystemVoiceData.Get(id));

        private static Sound.AudioObject? PlayLoop(string name)
        {
            var source = Sound.PlaySe(Sounds + name, null, loop: true);
            source?.SetVolume(source.GetVolume() * LoopVolume);
            return source;
        }

        /// <summary>
        /// The second name plays when the first sound has ended. That inner call has no follower,
        /// so its null name ends the chain.
        /// </summary>
        private void PlaySe(string? name, string? then = null)
        {
            if (name is not null && !_isOver)
            {
                Sound.PlaySe(Sounds + name, () => PlaySe(then));
            }
        }

        private void StopLoops()
        {
            waitSe?.Stop();
            thunderSe?.Stop();
            // Their sources go on to play other sounds.
            waitSe = thunderSe = null;
        }
    }
}
