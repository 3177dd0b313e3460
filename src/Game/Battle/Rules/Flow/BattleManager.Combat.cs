/*
 * Resolves an attack once its targets are known. AttackEffect spends the attack and sends each
 * target to Fight if it is a card on a field, or to AttackPlayer if it is a player. Both run skill
 * triggers around the blows, and breaks or defeat come only after the closing triggers, so the
 * order of the steps is part of the rules.
 */
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Rules;

public partial class BattleManager
{
    /// <summary>Carries out an attack on the chosen cards or player.</summary>
    public void AttackEffect(Player attacker, Card card, IReadOnlyList<int> gids)
    {
        if (isEnd)
        {
            return;
        }

        // One attack is spent for the whole call, however many targets are named, and even if a
        // gid matches nothing.
        card.canAttackCnt--;
        foreach (var gid in gids)
        {
            foreach (var p in player)
            {
                if (p.FindField(gid) is { } target)
                {
                    Fight(attacker, card, p, target);
                }
                else if (p.gid == gid)
                {
                    AttackPlayer(attacker, card, p);
                }
            }
        }

        UpdateEnchant(false);
    }

    private void Fight(Player attacker, Card card, Player defender, Card target)
    {
        // These run before the defences are read below, so a card they bring to zero deals no
        // blow.
        attacker.SkillEffect(SkillData.TRIGGER_ATK, card, target);
        defender.SkillEffect(SkillData.TRIGGER_DEF, target, card);

        // Both stand before the first blow, so a defender that falls still strikes back.
        var strikes = card.GetDef() >= 1;
        // With 3 attack and 2 defence against 2 attack and 3 defence, both cards end at zero and
        // both break.
        var strikesBack = target.GetDef() >= 1;
        if (strikes)
        {
            Strike(attacker, card, defender, target, false);
        }

        if (strikesBack)
        {
            Strike(defender, target, attacker, card, true);
        }

        // Read before the attacker's closing skill runs, so that skill cannot cost the target its
        // own closing trigger.
        var targetStands = target.GetDef() >= 1;
        if (card.GetDef() >= 1)
        {
            attacker.SkillEffect(SkillData.TRIGGER_ATK_END, card, target);
        }

        if (targetStands)
        {
            defender.SkillEffect(SkillData.TRIGGER_DEF_END, target, card);
        }

        // Defence is read afresh here, so losses from the closing skills count too. The attacking
        // card breaks first.
        if (card.GetDef() <= 0)
        {
            attacker.Break(card, defender);
        }

        if (target.GetDef() <= 0)
        {
            defender.Break(target, attacker);
        }
    }

    private void Strike(Player striker, Card card, Player victim, Card target, bool isCounter)
    {
        var damage = card.GetAtk();
        target.Damage(damage);
        DispatchAttack(striker, card, damage, isCounter);
        DispatchDamage(victim, target, damage, target.GetDef() < 1, striker);
    }

    private void AttackPlayer(Player attacker, Card card, Player defender)
    {
        attacker.SkillEffect(SkillData.TRIGGER_ATK, card, null);
        // Read after the opening trigger, so a change of attack made by it counts.
        var damage = card.GetAtk();
        defender.life = Math.Max(defender.life - damage, 0);
        DispatchAttack(attacker, card, damage, false);
        DispatchDamage(defender, null, damage, defender.life < 1, attacker);
        attacker.SkillEffect(SkillData.TRIGGER_ATK_END, card, null);
        // Checked only after the closing trigger, which therefore still runs on a deadly blow.
        if (defender.life < 1)
        {
            Defeat(defender, attacker);
        }
    }
}
