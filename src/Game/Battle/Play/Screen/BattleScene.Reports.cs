/*
 * Answers the engine's reports from the mulligan to the result. A method passes the views of the
 * player concerned to effector, and its callback writes to battleLog, forwards missions or
 * refreshes the table. Some state is set outside the callbacks, at the moment of the report:
 * whether the own player was hit, and whether a limit heal is running, which onDamage reads for
 * the reports that fall inside it. onGameResult closes what is open, stores the result and leads
 * to stateResult.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Card = Quorvel.Game.Battle.Rules.BattleManager.Card;
using Player = Quorvel.Game.Battle.Rules.BattleManager.Player;

namespace Quorvel.Game.Battle.Play;

// Each report of the engine becomes one effect. Log, missions and marks follow when that has played, so they keep the
// pace of what the player sees.
public partial class BattleScene
{
    /// <summary>
    /// Spells whose start has been logged and whose end has not; changed in the effects' callbacks,
    /// thus in the order of play.
    /// </summary>
    private readonly HashSet<Card> _casting = [];
    /// <summary>
    /// The &amp;= in onDamage lets it fall to false but not rise again; onGameResult puts it into
    /// the result.
    /// </summary>
    private bool isNoDamage = true;
    private bool _isHealingToLimit;

    protected bool isWin;

    public void onMulligan(Player player) => effector.Mulligan(GetHandView(player), null);

    public virtual void onTurnStart(Player player)
    {
        // Runs at each turn start, yet ShowField calls Reveal on a row's units just when that row
        // was hidden before.
        RevealOpening();
        btnMenu.SetEnabled(true);
        effector.StartTurn(battleManager.GetTurnCount(), IsSelf(player), GetPlayerView(player), () =>
        {
            battleLog.LogStartTurn(IsSelf(player));
            // Changed in the callback, so the state for the turn is not entered before the start
            // effect is through.
            ChangeState(IsControlled(player) ? stateTurnPlay : stateTurnWait);
        });
    }

    public void onDeckReset(Player player) => effector.DeckReset(player, null);

    public virtual void onDraw(Player player, Card card, bool addHand) => effector.Draw(GetHandView(player), card, addHand, () =>
    {
        RefreshAfterEffects();
        // The card is named if the hand lies open or the card does not go to the hand; a draw into
        // the opponent's closed hand reads 札をドロー.
        battleLog.LogDraw(IsSelf(player), card, GetHandView(player).IsShow() || !addHand);
        if (effector.InSpell())
        {
            ForwardMission(MissionEvent.FUNC_BATTLE_SPELL_DRAW, player, card);
        }
    });

    public virtual void onPutField(Player player, Card card) =>
        effector.Put(GetPlayerView(player), GetFieldView(player), card, () =>
        {
            if (effector.IsSelfTurn())
            {
                RefreshAfterEffects();
            }

            battleLog.LogPut(IsSelf(player), card);
            ForwardMission(MissionEvent.FUNC_BATTLE_PUT, player, card);
            if (card.isExtra)
            {
                ForwardMission(MissionEvent.FUNC_BATTLE_PUT_FRIEND, player);
            }
        });

    public virtual void onSummon(Player player, Card card, int handLv, List<Card> hands) =>
        effector.Summon(GetHandView(player), card, handLv, hands, () => battleLog.LogSummon(IsSelf(player), card, hands));

    public void onPokerBuff(Player player, Card card, int atk, int def, int handLv, List<Card> hands) =>
        effector.PokerBuff(GetHandView(player), card, handLv, hands, () =>
        {
            battleLog.LogPokerBuff(IsSelf(player), card, atk, def, hands);
            ForwardMission(MissionEvent.FUNC_BATTLE_POKER_BUFF, player);
        });

    public virtual void onSpell(Player player, Card card, bool isEnd) => effector.Spell(GetHandView(player), card, isEnd, () =>
    {
        // A spell that asks for more targets is reported to begin again.
        if (isEnd)
        {
            _casting.Remove(card);
        }
        else if (!_casting.Add(card))
        {
            // Add returns false for a card that is being cast already, so its repeated start gives
            // neither a second log line nor a second mission.
            return;
        }

        battleLog.LogSpell(IsSelf(player), card, isEnd);
        if (!isEnd)
        {
            ForwardMission(MissionEvent.FUNC_BATTLE_PUT, player, card);
        }
    });

    public void onSpellEffect(Player? player, Card? card, SpellData.SpellEffect spell, bool isEnd)
    {
        // Set at once and not in a callback, because onDamage tests it when the damage is
        // reported, which may be before this effect has played.
        _isHealingToLimit = !isEnd && spell.func == SpellData.FUNC_LIMIT_HEAL;
        effector.SpellEffect(player is null ? null : GetPlayerView(player), card, spell, isEnd, null);
    }

    public void onSkill(Player player, Card? card, SkillData? skill, bool isEnd) =>
        effector.Skill(GetPlayerView(player), card, skill, isEnd, () => battleLog.LogSkill(IsSelf(player), player, card, skill, isEnd));

    public virtual void onAttack(Player player, Card card, int damage, bool isCounter) => effector.Attack(card, isCounter, () =>
    {
        RefreshAfterEffects();
        battleLog.LogAttack(IsSelf(player), card, isCounter);
    });

    public void onDamage(Player player, Card? card, int damage, bool isBreak, Player? attacker)
    {
        // Hits on cards leave it as it is; a report on the own player without a card rules out
        // FUNC_BATTLE_NODAMAGE.
        isNoDamage &= card is not null || !IsSelf(player);

        // Healing the unhurt is reported as a damage of 0, which would look like a blow.
        if (damage == 0 && _isHealingToLimit)
        {
            return;
        }

        if (card is not null)
        {
            effector.Damage(card, damage, () => battleLog.LogDamage(IsSelf(player), card, damage, isBreak));
            return;
        }

        effector.Damage(GetPlayerView(player), damage, () =>
        {
            battleLog.LogDamage(IsSelf(player), player, damage, isBreak);
            if (IsSelf(player))
            {
                // A player who was revived in its own turn needs its buttons back.
                RefreshAfterEffects();
            }
            else if (attacker is not null && damage > 0 && effector.InSpell())
            {
                // The damage itself is the progress: 3 points from a spell pass on 3. A hit of 0,
                // or healing, which is below 0, passes on nothing.
                ForwardMissionProgress(MissionEvent.FUNC_BATTLE_SPELL_DIRECT_DAMAGE, attacker, damage);
            }
        });
    }

    public virtual void onBreak(Player player, Card? card, Player? breaker)
    {
        if (card is null)
        {
            effector.Break(GetPlayerView(player), null);
            return;
        }

        effector.Break(GetPlayerView(player), card, wasInHand =>
        {
            RefreshAfterEffects();
            battleLog.LogBreak(IsSelf(player), card, wasInHand);
            // A broken card of the own side, or a break with nobody behind it, earns no mission.
            // For the rest, ForwardMission checks in turn whether the breaker is the own player.
            if (IsSelf(player) || breaker is null)
            {
                return;
            }

            ForwardMission(MissionEvent.FUNC_BATTLE_BREAK, breaker, card);
            if (effector.InSpell())
            {
                ForwardMission(MissionEvent.FUNC_BATTLE_SPELL_BREAK, breaker, card);
            }
        });
    }

    public void onEnchant(Player player, Card? card, BattleManager.Enchant enchant, bool isBreak) =>
        effector.Enchant(GetPlayerView(player), card, enchant, isBreak, () => battleLog.LogEnchant(IsSelf(player), card, enchant, isBreak));

    public virtual void onTurnEnd(Player player)
    {
        ClearPlayableMark();
        WakeUnits();
    }

    public void onStamp(Player player, int stampId)
    {
        // The option can hide the opponent's stamps but not the own ones; the mission below does
        // not depend on it.
        if (IsSelf(player) || UserOptionData.GetOptions().visibleStamp)
        {
            effector.Stamp(IsSelf(player), stampId);
        }

        ForwardMission(MissionEvent.FUNC_BATTLE_STAMP, player, stampId);
    }

    public virtual void onGameResult(Player player)
    {
        // What could still take input goes first: the drag, the open question, the menus and the
        // dialogs.
        DragEndHandItem(false);
        DropChoice();
        btnMenu.SetEnabled(false);
        stampMenu.Close();
        battleLog.CloseDialog();
        retireDialog?.Close();
        SlideOutTurnButtons();
        if (IsState(statePreTurn))
        {
            statePreTurn.ClosePanel();
        }

        ClearPlayableMark();
        isWin = IsSelf(player);
        var self = GetSelfPlayer();
        // Stored before the early return below, so the result is set even if the battle ends
        // during its opening.
        SetResult(RESULT_OK, new Intent()
            .Set("win", isWin).Set("life", self.life).Set("noDamage", isNoDamage).Set("surrender", self.isSurrender));
        // ChangeInitialState sets _wasOverAtStart before it reports the result once more, so that
        // second call does not count the mission again.
        if (isWin && isNoDamage && !_wasOverAtStart)
        {
            ForwardMission(MissionEvent.FUNC_BATTLE_NODAMAGE, player);
        }

        // A battle that ends during its opening is told so again after that, and one verdict is enough.
        if (disableChangeState)
        {
            return;
        }

        // The deciding blow may fall in the middle of an action. The rest of that comes first: under the verdict it would
        // play on and hold back the tap that the verdict asks for.
        Later(0, () => effector.Finish(isWin, () => ChangeState(stateResult)));
    }

    public virtual void onError(string error) => DialogController.ShowError(error, static () => StartNewScene("Title"));

    public void onWarning(Player player, string message)
    {
        // Warnings raised during a catch-up, while disableRefresh is set, are dropped; others wait
        // for the running effects before they show.
        if (IsSelf(player) && !disableRefresh)
        {
            effector.Wait(() => alertView.Show(message, true));
        }
    }

    private bool IsSelf(Player player) => battleManager.IsSelf(player);
}
