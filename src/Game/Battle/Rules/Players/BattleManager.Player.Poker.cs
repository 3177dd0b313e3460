/*
 * Works out which poker hands a player can form and turns them into summons and attack buffs. The
 * queries tell the screen or the rules what is possible and change nothing; SummonEffect and
 * PorkerBuffEffect carry out a choice and spend the hand cards. A set of hands is a bit mask in
 * which level n has the bit 1 << (n - 1), and level 0 means no hand. Summons need a put unless
 * extendSummon has the bit of their level.
 */
namespace Quorvel.Game.Battle.Rules;

public partial class BattleManager
{
    public partial class Player
    {
        /// <summary>The poker hands of the hand; without a put left only those that may summon all the same.</summary>
        public int GetPokerHand()
        {
            var hands = Poker.GetPokerHandAll(hand);
            // With hands of levels 1 and 3 (binary 101) and extendSummon at binary 100, only level
            // 3 is left once the puts are used up.
            return putNum >= 1 ? hands : hands & extendSummon;
        }

        public bool CanSummon() => CanSummon((Card?)null);

        /// <summary>Whether a hand card can take part in a summon.</summary>
        public bool CanSummon(int gid) => FindHand(gid) is { } card && CanSummon(card);

        private bool CanSummon(Card? key)
        {
            if (isPreTurn || field.Count >= FIELD_CARD_MAX)
            {
                return false;
            }

            var hands = Poker.GetPokerHandAll(hand, key);
            return (putNum >= 1 ? hands : hands & extendSummon) != 0;
        }

        public int GetSummonLv(IReadOnlyList<int> gids) => Poker.GetPokerHandLevel(FindHand(gids));

        /// <summary>The template of the card that these hand cards would summon.</summary>
        public Card? GetSummonCard(IReadOnlyList<int> gids)
        {
            var level = GetSummonLv(gids);
            return level == 0 ? null : summon[level - 1];
        }

        /// <summary>The poker hands of the hand together with a card of the field; 0 for a summoned one.</summary>
        public int CanPokerBuff(int gid)
        {
            var card = FindField(gid);
            // A gid that is not on the field is answered by the hand alone, so a result other than
            // 0 does not prove that the card exists.
            if (card is null)
            {
                return Poker.GetPokerHandAll(hand);
            }

            return card.IsSummon() ? 0 : Poker.GetPokerHandAll([.. hand, card]);
        }

        public int GetPokerBuffLv(int target, IReadOnlyList<int> gids) =>
            manager.GetCard(target, false) is { } card ? GetPokerBuffLv(card, FindHand(gids)) : 0;

        /// <summary>A copy of the target as the buff would leave it.</summary>
        public Card? GetPokerBuffPreview(int target, IReadOnlyList<int> gids)
        {
            var level = GetPokerBuffLv(target, gids);
            if (level == 0)
            {
                return null;
            }

            // The copy takes the buff, so the real card keeps its values. The lookup cannot be
            // null here, as a missing card would have given level 0.
            var preview = new Card(manager.GetCard(target, false)!);
            preview.Enchant(new BuffEnchant(GetPokerBuffAtk(level), 0, 1, null));
            return preview;
        }

        private void SummonEffect(int[] target)
        {
            // Distinct keeps a gid that was sent twice from counting as two cards.
            var cards = FindHand(target.Distinct());
            var level = Poker.GetPokerHandLevel(cards);
            if (level < 1)
            {
                return;
            }

            // Level 3 tests bit 1 << 2, that is 4. An extended summon is later put as a forced one
            // and so uses no put, even when one is left.
            var isExtended = (extendSummon & (1 << (level - 1))) != 0;
            if (!isExtended && putNum < 1)
            {
                return;
            }

            var summoned = manager.CreateCard(summon[level - 1], sleeve);
            manager.DispatchSummon(this, summoned, level, cards);
            foreach (var card in cards)
            {
                Break(card);
            }

            PutCard(summoned, isExtended, true);
        }

        private void PorkerBuffEffect(Card card, int[] target)
        {
            var cards = FindHand(target.Distinct());
            var level = Poker.GetPokerHandLevel(cards);
            var levelWithCard = Poker.GetPokerHandLevel([.. cards, card]);
            // The target joins the hand when that is at least as good. If the hand cards alone
            // reach level 1 and level 3 with the target, level 3 counts and gives 40 attack;
            // otherwise the target stays out of the reported cards.
            if (levelWithCard >= level)
            {
                cards.Insert(0, card);
                level = levelWithCard;
            }

            if (level < 1)
            {
                return;
            }

            var atk = GetPokerBuffAtk(level);
            manager.DispatchPokerBuff(this, card, atk, 0, level, cards);
            foreach (var used in cards)
            {
                // The target may have been added to the list above and must not be broken with the
                // cards spent on it.
                if (used.gid != card.gid)
                {
                    Break(used);
                }
            }

            manager.AddEnchant([card.gid], new PokerBuffEnchant(atk, 0, 1, null), this);
        }

        /// <summary>
        /// Takes the better of the two levels, as PorkerBuffEffect does, so that the preview
        /// matches the buff.
        /// </summary>
        private static int GetPokerBuffLv(Card card, List<Card> cards) =>
            Math.Max(Poker.GetPokerHandLevel([.. cards, card]), Poker.GetPokerHandLevel(cards));

        /// <summary>
        /// Level 1 gives 20 and each further level 10 more.
        /// </summary>
        private static int GetPokerBuffAtk(int level) => (10 * level) + 10;

        // A stale id names no card and is left out.
        private List<Card> FindHand(IEnumerable<int> gids) => [.. gids.Select(FindHand).OfType<Card>()];
    }
}
