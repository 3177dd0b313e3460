namespace Quorvel.Game.Framework;

public partial class Sound
{
    /// <summary>
    /// Effects of which the next cuts the last one short. However hurried the taps and dialogs, each sort then takes one
    /// source, and the others are left to the game.
    /// </summary>
    public sealed class Cue
    {
        private AudioObject? _source;
        private long _started;

        public void Play(string? resourcePath)
        {
            // By now the source may play something else.
            if (_source is not null && _source.playTime == _started)
            {
                sePool?.Recycle(_source);
            }

            _source = PlaySe(resourcePath);
            _started = _source?.playTime ?? 0;
        }
    }
}
