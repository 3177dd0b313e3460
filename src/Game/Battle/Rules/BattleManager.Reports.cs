/*
 * Hands each event of a battle to the listener, one virtual method for each kind, and rule code
 * such as Strike calls these instead of the listener. The calls are synchronous, so the listener
 * runs in the middle of the rule step that reported and sees the state of that moment. A subclass
 * that overrides one can hold back or add to a report without touching the rules. Only the game
 * result also changes the battle's own state here.
 */
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Rules;

// Every report leaves through one of these, so that the variants of a battle can step in.
public partial class BattleManager
{
    public virtual void DispatchReady() => _listener.onReady();

    public virtual void DispatchStartGame() => _listener.onStartGame();

    public virtual void DispatchMulligan(Player player) => _listener.onMulligan(player);

    public virtual void DispatchTurnStart(Player player) => _listener.onTurnStart(player);

    public virtual void DispatchDeckReset(Player player) => _listener.onDeckReset(player);

    public virtual void DispatchDraw(Player player, Card card, bool addHand) => _listener.onDraw(player, card, addHand);

    public virtual void DispatchSelectTarget(Player player, int mode, Card? card, TargetMask mask) =>
        _listener.onSelectTarget(player, mode, card, mask);

    public virtual void DispatchPutField(Player player, Card card) => _listener.onPutField(player, card);

    public virtual void DispatchSummon(Player player, Card card, int handLv, List<Card> hands) =>
        _listener.onSummon(player, card, handLv, hands);

    public virtual void DispatchPokerBuff(Player player, Card card, int atk, int def, int handLv, List<Card> hands) =>
        _listener.onPokerBuff(player, card, atk, def, handLv, hands);

    public virtual void DispatchSpell(Player player, Card card, bool isEnd) => _listener.onSpell(player, card, isEnd);

    public virtual void DispatchSpellEffect(Player? player, Card? card, SpellData.SpellEffect spell, bool isEnd) =>
        _listener.onSpellEffect(player, card, spell, isEnd);

    public virtual void DispatchSkill(Player player, Card? card, SkillData? skill, bool isEnd) =>
        _listener.onSkill(player, card, skill, isEnd);

    /// <summary>
    /// The damage is the striker's attack, not the defence lost: an attack of 5 against a defence
    /// of 3 is reported as 5.
    /// </summary>
    public virtual void DispatchAttack(Player player, Card card, int damage, bool isCounter) =>
        _listener.onAttack(player, card, damage, isCounter);

    /// <summary>
    /// A null card means that the player was hit. Combat lowers the defence or life first, so
    /// isBreak tells that it has reached zero, while Break or Defeat is called only later.
    /// </summary>
    public virtual void DispatchDamage(Player player, Card? card, int damage, bool isBreak, Player? attacker) =>
        _listener.onDamage(player, card, damage, isBreak, attacker);

    public virtual void DispatchEnchant(Player player, Card? card, Enchant enchant, bool isBreak) =>
        _listener.onEnchant(player, card, enchant, isBreak);

    public virtual void DispatchBreak(Player player, Card? card, Player? breaker) => _listener.onBreak(player, card, breaker);

    public virtual void DispatchTurnEnd(Player player) => _listener.onTurnEnd(player);

    public virtual void DispatchStamp(Player player, int stampId) => _listener.onStamp(player, stampId);

    /// <summary>Ends the battle. Online play waits for the server's word instead.</summary>
    public virtual void DispatchGameResult(Player player)
    {
        // Both fields are set before the listener is told, so its handler already finds the battle
        // over. From here on Put, Attack and AttackEffect return at once.
        isEnd = true;
        _winPid = player.gid;
        _listener.onGameResult(player);
    }

    public virtual void DispatchError(string error) => _listener.onError(error);

    public virtual void DispatchWarning(Player player, string message) => _listener.onWarning(player, message);
}
