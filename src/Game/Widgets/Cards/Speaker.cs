using Quorvel.Game.Framework;

namespace Quorvel.Game.Widgets;

/// <summary>The voice of one card or player: a new line takes the place of the one before.</summary>
public sealed class Speaker
{
    private Sound.AudioObject? _source;

    /// <summary>Says a card's line; without one, the line before goes on.</summary>
    public void SayCardLine(string? name)
    {
        if (name is not null)
        {
            Say("sound/voice/" + name);
        }
    }

    public void Say(string? path)
    {
        _source?.Stop();

        // A source that has ended goes back to its pool and may soon speak for somebody else.
        Sound.AudioObject? source = null;
        _source = source = Sound.PlayVoice(path, () => _source = _source == source ? null : _source);
    }
}
