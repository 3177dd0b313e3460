using Quorvel.Game.Framework;

namespace Quorvel.Game.Cards;

/// <summary>Marks an object as the effect of a disenchanting.</summary>
public sealed class FuseEffect : Behaviour;

/// <summary>Marks an object as the effect of a synthesis.</summary>
public sealed class SynthesizeEffect : Behaviour;

/// <summary>An effect of an awakening, which stands still until it is told to play.</summary>
public sealed class EvolveEffect : ObjectWrapper
{
    public EvolveEffect(string path) : base(path) => Stop();
}
