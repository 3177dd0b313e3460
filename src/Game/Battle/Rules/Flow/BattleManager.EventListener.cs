using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Rules;

public partial class BattleManager
{
    /// <summary>
    /// Hears every consequence of an action while the action runs, in the order of the rules. It gets the engine's
    /// own objects and must not call an action itself. A listener names only the reports it cares for.
    /// </summary>
    public interface EventListener
    {
        void onReady() { }

        void onStartGame() { }

        void onMulligan(Player player) { }

        void onTurnStart(Player player) { }

        void onDeckReset(Player player) { }

        void onDraw(Player player, Card card, bool addHand) { }

        void onSelectTarget(Player player, int mode, Card? card, TargetMask mask) { }

        void onPutField(Player player, Card card) { }

        void onSummon(Player player, Card card, int handLv, List<Card> hands) { }

        void onPokerBuff(Player player, Card card, int atk, int def, int handLv, List<Card> hands) { }

        void onSpell(Player player, Card card, bool isEnd) { }

        void onSpellEffect(Player? player, Card? card, SpellData.SpellEffect spell, bool isEnd) { }

        /// <summary>A monster acts without a card; a card that only lends a protection may have no skill of its own.</summary>
        void onSkill(Player player, Card? card, SkillData? skill, bool isEnd) { }

        void onAttack(Player player, Card card, int damage, bool isCounter) { }

        /// <summary>Without a card the player itself is hit; a negative damage heals.</summary>
        void onDamage(Player player, Card? card, int damage, bool isBreak, Player? attacker) { }

        /// <summary>Without a card the player itself is beaten.</summary>
        void onBreak(Player player, Card? card, Player? breaker) { }

        void onEnchant(Player player, Card? card, Enchant enchant, bool isBreak) { }

        void onTurnEnd(Player player) { }

        void onStamp(Player player, int stampId) { }

        void onGameResult(Player player) { }

        void onError(string error) { }

        void onWarning(Player player, string message) { }
    }
}
