using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>Marks an object as the effect of a disenchanting.</summary>
[Vocabulary]
public sealed class FuseEffect : Behaviour;

/// <summary>Marks an object as the effect of a synthesis.</summary>
[Vocabulary]
public sealed class SynthesizeEffect : Behaviour;

/// <summary>An effect of an awakening, which stands still until it is told to play.</summary>
[Vocabulary]
public sealed class EvolveEffect : ObjectWrapper
{
    public EvolveEffect(string path) : base(path) => Stop();
}

/// <summary>Shows a card falling apart, and goes by itself.</summary>
internal sealed class DissolveShow() : View("deck/Demo/Dissolve")
{
    public void Show(View parent, Card card)
    {
        parent.AddView(this);
        CardView.FlatIn(Need<View>("Mnt_Card")).SetCard(card);
        Play("On", _ => Destroy());
    }
}
