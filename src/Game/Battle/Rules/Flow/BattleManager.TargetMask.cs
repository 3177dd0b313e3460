using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Rules;

public partial class BattleManager
{
    /// <summary>The filter behind every choice of targets in a battle.</summary>
    public sealed class TargetMask : TargetCodes
    {
        /// <summary>How far the zones of the other player lie above the own ones.</summary>
        internal const int EnemyShift = 6;

        private int field;
        private int type;
        private int race;
        private int suit;
        private int number;
        private readonly IReadOnlyList<int>? cidList;
        private readonly int count;
        private List<Card>? pokerHand;
        private List<int>? gidList;
        private TargetMask? exc;

        public TargetMask(int count, int field, int type, int race, int suit, int number, IReadOnlyList<int>? cidList)
        {
            this.count = count;
            this.field = field;
            this.type = type;
            this.race = race;
            this.suit = suit;
            this.number = number;
            this.cidList = cidList;
        }

        public int GetCount() => count;

        public new int GetType() => type;

        /// <summary>Whether the mask reaches into a zone.</summary>
        public bool IsSelectable(int zone) => (field & zone) != 0 && exc?.IsSelectable(zone) != true;

        /// <summary>Whether a card lying in the given zone may be chosen.</summary>
        public bool IsSelectableCard(int zone, Card card)
        {
            if (gidList is not null && gidList.Contains(card.gid))
            {
                return true;
            }

            if ((field & zone) == 0 || !Admits(type, card.GetType()))
            {
                return false;
            }
            // Summon cards have neither race nor suit, and their numbers are levels.
            if ((card.IsMonster() || card.IsSpell())
                && !(Admits(race, card.GetRace()) && Admits(suit, card.GetSuit()) && Admits(number, card.GetNumber())))
            {
                return false;
            }

            if (cidList is { Count: > 0 } && !cidList.Contains(card.GetId()))
            {
                return false;
            }

            return exc?.IsSelectableCard(zone, card) != true
                && (pokerHand is null || Poker.GetPokerHandAll(pokerHand, card) != 0);
        }

        /// <summary>Refuses what another mask accepts. Several of them merge into one that is wider than each.</summary>
        public void Exclusion(TargetMask mask)
        {
            if (exc is null)
            {
                exc = mask;
                return;
            }

            exc.field |= mask.field;
            exc.type |= mask.type;
            exc.race |= mask.race;
            exc.suit |= mask.suit;
            exc.number |= mask.number;
        }

        /// <summary>Refuses one card wherever it lies.</summary>
        public void Exclusion(Card card)
        {
            exc ??= new TargetMask(ALL, 0, 0, 0, 0, 0, null);
            (exc.gidList ??= []).Add(card.gid);
        }

        /// <summary>Admits only cards that can take part in a poker hand with these.</summary>
        public void EnablePokerMask(List<Card> hand) => pokerHand = hand;

        /// <summary>Swaps own and opposing zones: the same mask seen from the other side.</summary>
        public void FlipField() => field = ((field >> EnemyShift) & 0x3F) | (field & 0xF000) | ((field << EnemyShift) & 0xFC0);

        /// <summary>Whether a step with this mask chooses its own targets.</summary>
        public bool CanAutoSelect() =>
            count == ALL || field is SELF_PLAYER or SELF_STACK or SELF_GRAVE or ENEMY_PLAYER or ENEMY_STACK
                or ENEMY_GRAVE or SELF or ATTACK or PUT or LAST_TARGET;

        private static bool Admits(int filter, int value) => filter == 0 || (filter >> (value - 1) & 1) != 0;
    }
}
