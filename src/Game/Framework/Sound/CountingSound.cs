namespace Quorvel.Game.Framework;

/// <summary>The ticking of a number that counts.</summary>
public sealed class CountingSound
{
    private readonly Sound.Cue _ticks = new();

    public void Tick() => _ticks.Play("sound/se/se_078");
}
