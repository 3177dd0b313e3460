/*
 * Plays the effects a unit wears: shields for its enchants, the chant of a skill, and a summon's
 * magic circle. Shields and chant come from effRecycler and end in Release, which stops, detaches
 * and deactivates them. A shield lives in enchants while its enchant holds, and moves to _fading
 * if it is removed with an animation. The chant is held in skillEff from SkillOn until SkillOff
 * has played out or EndChant cuts it short.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Views;

public partial class Unit
{
    /// <summary>
    /// The value is null for an enchant that has nothing to show, so a key alone does not mean
    /// there is an effect.
    /// </summary>
    private readonly Dictionary<BattleManager.Enchant, ObjectWrapper?> enchants = [];

    /// <summary>Shields that are gone by the rules and still fade.</summary>
    private readonly List<ObjectWrapper> _fading = [];
    private readonly ObjectWrapper magicCircle;
    private readonly ObjectWrapper shadow;
    private ObjectWrapper? skillEff;

    public virtual void AddEnchant(BattleManager.Enchant enchant)
    {
        // TryAdd enters the enchant with null first. A second call with the same enchant therefore
        // stops here and adds no second shield, and an enchant without an effect path stays
        // registered.
        if (enchants.TryAdd(enchant, null) && enchant is BattleManager.SkillEnchant && enchant.GetEffectPath() is { } name)
        {
            var effect = enchants[enchant] = effRecycler.Get(EffectRecycler.PathOf(name));
            effect.SetPosition(offset.GetPosition());
            effect.SetScale(GetUnitScale());
            AddChild(effect);
            effect.Play("On");
        }
    }

    /// <summary>Lets every shield flare up that guards against what the step does.</summary>
    public void ActivateEnchant(SpellData.SpellEffect spell)
    {
        foreach (var (enchant, effect) in enchants)
        {
            // Passes over enchants without a shield and those whose skill has no effect for the
            // step's func.
            if (effect is not null && enchant is BattleManager.SkillEnchant granted && granted.GetSkillEffect(spell.func) is not null)
            {
                effect.SetActive(false);
                effect.SetActive(true);
                effect.Play("On");
            }
        }
    }

    public void RemoveEnchant(BattleManager.Enchant enchant, bool immediately)
    {
        // Covers an enchant that was never added as well as one without a shield: neither leaves
        // anything to fade.
        if (!enchants.Remove(enchant, out var effect) || effect is null)
        {
            return;
        }

        if (immediately)
        {
            Release(effect);
            return;
        }

        // Entered before the animation starts, so that RemoveAllEnchant can still reach a shield
        // that has left enchants.
        _fading.Add(effect);
        effect.Play("Off", _ =>
        {
            // Remove gives false when RemoveAllEnchant has already released the shield. The late
            // callback must then leave it alone.
            if (_fading.Remove(effect))
            {
                Release(effect);
            }
        });
    }

    /// <summary>Nothing fades, whatever the flag says.</summary>
    public void RemoveAllEnchant(bool immediately)
    {
        // The joined sequence is lazy and reads both collections as the loop runs, so they are
        // emptied only afterwards.
        foreach (var effect in enchants.Values.OfType<ObjectWrapper>().Concat(_fading))
        {
            Release(effect);
        }

        enchants.Clear();
        _fading.Clear();
    }

    /// <summary>Begins the chant, which goes on until <see cref="SkillOff"/>.</summary>
    public virtual void SkillOn(OnComplete? onComplete)
    {
        // A chant is already going on: the caller is told at once, and no second effect is
        // borrowed over the first.
        if (skillEff is not null)
        {
            onComplete?.Invoke();
            return;
        }

        skillEff = effRecycler.Get(EffectRecycler.PathOf("Eff_BTCommon_0003000_SkillChantUnit"));
        offset.AddChild(skillEff);
        skillEff.Play("On");
        // The caller waits for the unit's own motion, not for the chant effect, which plays on.
        Play("SkillOn", _ => onComplete?.Invoke());

        var signal = effRecycler.Get(EffectRecycler.PathOf("Eff_BTCommon_0001100_SignalSkill"));
        signal.SetGlobalPosition(GetCenterGlobal());
        // The signal is never attached to the unit and no field holds it, so it is handed Release
        // as its own end callback.
        signal.Play("On", Release);
    }

    public virtual void SkillOff(OnComplete? onComplete)
    {
        if (skillEff is null)
        {
            onComplete?.Invoke();
            return;
        }

        skillEff.Play("Off", _ =>
        {
            // Clears skillEff before the caller hears of the end, so that a SkillOn made from the
            // callback starts a new chant.
            EndChant();
            // A unit that is already playing something keeps that motion, and the caller is told
            // without waiting for SkillOff.
            if (IsPlay())
            {
                onComplete?.Invoke();
            }
            else
            {
                Play("SkillOff", _ => onComplete?.Invoke());
            }
        });
    }

    /// <summary>Summons stand in a circle instead of a shadow.</summary>
    public void PlayMagicCircle()
    {
        if (card?.IsSummon() == true && !magicCircle.IsActive())
        {
            magicCircle.SetActive(true);
            magicCircle.Play("On");
            shadow.SetActive(false);
        }
    }

    public void StopMagicCircle()
    {
        // Also runs from Clear when no circle was shown, so it brings the shadow back without
        // asking.
        magicCircle.Stop();
        magicCircle.SetActive(false);
        shadow.SetActive(true);
    }

    /// <summary>
    /// Null means either that the enchant is unknown or that it has no shield.
    /// </summary>
    protected ObjectWrapper? GetEnchantEffect(BattleManager.Enchant enchant) => enchants.GetValueOrDefault(enchant);

    private static void Release(ObjectWrapper effect)
    {
        effect.Stop();
        effect.GetParent()?.RemoveChild(effect);
        effect.SetActive(false);
    }

    private void EndChant()
    {
        // Clear calls this whether or not a chant is running.
        if (skillEff is not null)
        {
            Release(skillEff);
            skillEff = null;
        }
    }
}
