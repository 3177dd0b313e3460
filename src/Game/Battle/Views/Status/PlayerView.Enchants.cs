/*
 * Keeps the effect that each enchant shows on the avatar, with null for an enchant that has none.
 * AddEnchant takes the effect from the recycler, so without an earlier SetEffectRecycler the
 * enchant is recorded but nothing is seen. Removal plays "Off" first or skips it, and both ways
 * end in Release, which drops the entry and detaches the effect.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Views;

public partial class PlayerView
{
    /// <summary>Effects are made for the 3-D world, whose unit is far larger than the canvas's.</summary>
    private const float EffectScale = 70;

    private readonly OrderedDictionary<BattleManager.Enchant, ObjectWrapper?> enchants = [];
    private EffectRecycler? effRecycler;

    public void SetEffectRecycler(EffectRecycler effRecycler) => this.effRecycler = effRecycler;

    public virtual void AddEnchant(BattleManager.Enchant enchant)
    {
        // Adding an enchant again first releases its old effect, which would otherwise stay on the
        // avatar with no entry leading to it.
        RemoveEnchant(enchant, true);
        var effect = enchant.GetEffectPath() is { } path ? effRecycler?.Get(EffectRecycler.PathOf(path)) : null;
        effect?.SetParent(GetTransform(), false);
        effect?.SetScale(EffectScale);
        effect?.Play("On");
        enchants[enchant] = effect;
    }

    /// <summary>Lets the shields that answer a spell's step flare up again.</summary>
    public void ActivateEnchant(SpellData.SpellEffect spell)
    {
        foreach (var (enchant, effect) in enchants)
        {
            if (effect is not null && enchant is BattleManager.SkillEnchant skill && skill.HasSkill(spell.func))
            {
                effect.SetActive(false);
                effect.SetActive(true);
                effect.Play("On");
            }
        }
    }

    public virtual void RemoveEnchant(BattleManager.Enchant enchant, bool immediately)
    {
        if (!immediately && enchants.GetValueOrDefault(enchant) is { } fading)
        {
            // The entry stays until "Off" has ended, so an immediate removal meanwhile still finds
            // the effect.
            fading.Play("Off", _ => Release(enchant));
        }
        else
        {
            Release(enchant);
        }
    }

    /// <summary>Every effect vanishes at once, whatever the flag says.</summary>
    public void RemoveAllEnchant(bool immediately) => enchants.Keys.ToList().ForEach(enchant => RemoveEnchant(enchant, true));

    private void Release(BattleManager.Enchant enchant)
    {
        // Removing the entry and fetching its effect in one step makes a second Release for the
        // same enchant do nothing.
        if (enchants.Remove(enchant, out var effect) && effect is not null)
        {
            // Takes back the parent and scale that AddEnchant gave, so that neither clings to the
            // effect after its use here.
            effect.SetParent((Transform?)null, false);
            effect.SetActive(false);
            effect.SetScale(1);
        }
    }
}
