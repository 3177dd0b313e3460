/*
 * Puts the engine's requests for a target to the player. onSelectTarget keeps the latest one and,
 * if state changes are allowed and the screen is live, passes it to Offer, which plays the fitting
 * effect. Enter then checks that the question is still open and switches to stateSelectTarget. A
 * question kept while changes were disabled can be offered later from _choice.
 */
using Quorvel.Game.Battle.Rules;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    // The engine's latest question. It is put to the player only as long as it is still open.
    private Choice? _choice;

    private sealed record Choice(BattleManager.Player Player, int Mode, BattleManager.Card? Card, BattleManager.TargetMask Mask);

    public virtual void onSelectTarget(BattleManager.Player player, int mode, BattleManager.Card? card, BattleManager.TargetMask mask)
    {
        _choice = new(player, mode, card, mask);
        if (!disableChangeState && IsLive)
        {
            Offer(_choice);
        }
    }

    private bool IsChoosing(int mode) => IsState(stateSelectTarget) && stateSelectTarget.GetMode() == mode;

    /// <summary>Takes down the question of a battle that is over.</summary>
    protected void DropChoice()
    {
        if (IsState(stateSelectTarget))
        {
            ChangeState(stateTurnPlay);
        }
    }

    private void Offer(Choice choice)
    {
        switch (choice)
        {
            case { Mode: BattleManager.SELECT_JOKER_TIME }:
                effector.Wait(() => Enter(choice));
                break;
            // Stands before the remaining modes so that it catches them while the Joker Time
            // choice is up; after the wait Offer runs again and picks the case by mode.
            case not null when IsChoosing(BattleManager.SELECT_JOKER_TIME):
                // Joker Time answers before it has closed.
                effector.Wait(() => Offer(choice));
                break;
            case { Mode: BattleManager.SELECT_SKILL, Card: { } card }:
                effector.SelectSkill(card, () => Enter(choice));
                break;
            case { Mode: BattleManager.SELECT_SPELL, Card: { } card }:
                effector.SelectSpell(card);
                Enter(choice);
                break;
            case { Mode: BattleManager.SELECT_ATTACK, Card: { } card }:
                SetCurrentAttackCard(GetFieldView(choice.Player).FindUnit(card.gid));
                Enter(choice);
                break;
            case { Mode: BattleManager.SELECT_SUMMON or BattleManager.SELECT_BUFF }:
                effector.SelectSummon();
                Enter(choice);
                break;
        }
    }

    private void Enter(Choice choice)
    {
        // Compared by reference, because records are equal by value and a repeated question would
        // equal an old one. The engine may also have moved on during the effect, and then the
        // current card is cancelled instead.
        if (!ReferenceEquals(choice, _choice) || choice.Player.GetSelectMode() != choice.Mode || battleManager.IsDecided())
        {
            CancelCurrentCard();
            return;
        }

        stateSelectTarget.SetMode(choice.Mode, choice.Mask, choice.Card);
        ChangeState(stateSelectTarget);
    }
}
