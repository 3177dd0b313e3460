using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>The light behind the card that a picked hand would summon.</summary>
public sealed class CardAuraEffect : ObjectWrapper
{
    private readonly ObjectWrapper halo = new(EffectRecycler.PathOf("Eff_BTCall_00002000_CardAura"));

    public CardAuraEffect() : base(EffectRecycler.PathOf("Eff_BTCall_00001000_CardAura"))
    {
        SetScale(0.5f);
        halo.SetScale(100);
        AddChild(halo);
        SetLayer("UI", recursive: true);
        SetActive(false);
    }

    /// <summary>The halo shows with every aura, whatever is asked here.</summary>
    public void ShowHalo(bool show) => halo.SetActive(true);
}
