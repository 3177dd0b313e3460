/*
 * Hands what happens in a battle to the current Listener, one virtual method for each kind of
 * report. The rules call them in the middle of an action, and the listener runs before the call
 * returns, so it sees the battle as it stands at that step. StartTurn, EndTurn and Surrender add
 * their log record only after their reports. Simulate mode stops the log but not these calls. Only
 * the game result also changes the state of the battle.
 */
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Rules;

// Every report leaves through one of these, so that the variants of a battle can step in.
public partial class BattleManager
{
    /// <summary>
    /// Ready sets isReady after this returns, so a listener that asks IsReady here still gets
    /// false.
    /// </summary>
    public virtual void DispatchReady() => Listener.onReady();

    /// <summary>
    /// By now both players and their cards have ids, but no opening hand is dealt.
    /// </summary>
    public virtual void DispatchStartGame() => Listener.onStartGame();

    public virtual void DispatchMulligan(Player player) => Listener.onMulligan(player);

    /// <summary>
    /// Comes after the turn count, put allowance and attack counts are set, but before turn skills
    /// and the draw.
    /// </summary>
    public virtual void DispatchTurnStart(Player player) => Listener.onTurnStart(player);

    public virtual void DispatchDeckReset(Player player) => Listener.onDeckReset(player);

    public virtual void DispatchDraw(Player player, Card card, bool addHand) => Listener.onDraw(player, card, addHand);

    public virtual void DispatchSelectTarget(Player player, int mode, Card? card, TargetMask mask) =>
        Listener.onSelectTarget(player, mode, card, mask);

    public virtual void DispatchPutField(Player player, Card card) => Listener.onPutField(player, card);

    public virtual void DispatchSummon(Player player, Card card, int handLv, List<Card> hands) =>
        Listener.onSummon(player, card, handLv, hands);

    public virtual void DispatchPokerBuff(Player player, Card card, int atk, int def, int handLv, List<Card> hands) =>
        Listener.onPokerBuff(player, card, atk, def, handLv, hands);

    public virtual void DispatchSpell(Player player, Card card, bool isEnd) => Listener.onSpell(player, card, isEnd);

    public virtual void DispatchSpellEffect(Player? player, Card? card, SpellData.SpellEffect spell, bool isEnd) =>
        Listener.onSpellEffect(player, card, spell, isEnd);

    public virtual void DispatchSkill(Player player, Card? card, SkillData? skill, bool isEnd) =>
        Listener.onSkill(player, card, skill, isEnd);

    public virtual void DispatchAttack(Player player, Card card, int damage, bool isCounter) =>
        Listener.onAttack(player, card, damage, isCounter);

    public virtual void DispatchDamage(Player player, Card? card, int damage, bool isBreak, Player? attacker) =>
        Listener.onDamage(player, card, damage, isBreak, attacker);

    public virtual void DispatchEnchant(Player player, Card? card, Enchant enchant, bool isBreak) =>
        Listener.onEnchant(player, card, enchant, isBreak);

    public virtual void DispatchBreak(Player player, Card? card, Player? breaker) => Listener.onBreak(player, card, breaker);

    /// <summary>
    /// PassTurn has already run, so GetCurrentPlayer gives the next player while the argument is
    /// the one whose turn ended.
    /// </summary>
    public virtual void DispatchTurnEnd(Player player) => Listener.onTurnEnd(player);

    public virtual void DispatchStamp(Player player, int stampId) => Listener.onStamp(player, stampId);

    /// <summary>Ends the battle. Online play waits for the server's word instead.</summary>
    public virtual void DispatchGameResult(Player player)
    {
        // Set before the listener hears of it; from here StartTurn, EndTurn and Damage return at
        // once until Reopen clears it.
        isEnd = true;
        winPid = player.gid;
        Listener.onGameResult(player);
    }

    public virtual void DispatchError(string error) => Listener.onError(error);

    public virtual void DispatchWarning(Player player, string message) => Listener.onWarning(player, message);
}
