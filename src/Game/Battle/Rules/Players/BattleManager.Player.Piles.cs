/*
 * Moves a player's cards between stack, hand, field, grave and trash. RegisterDeck builds the
 * stack and the summon cards, Draw takes cards from the front of the stack through PullCard, and
 * ResetDeck turns the grave into a new stack when the old one is empty. DetachCard takes a card
 * out of its pile before it enters another, and Break sends it to the grave or the trash. The
 * manager is told of draws, resets, mulligans and breaks. A Joker Time card interrupts a draw,
 * whose rest is kept in pauseDrawCall.
 */
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Battle.Rules;

public partial class BattleManager
{
    public partial class Player
    {
        // The rest of a draw that the Joker Time card has stopped.
        private PausedDraw? pauseDrawCall;

        private sealed record PausedDraw(int DrawNum, TargetMask? Mask, bool AddHand);

        public virtual void RegisterDeck(DeckData.Deck deck, Master.Card? extraCard)
        {
            sleeve = deck.sleeve;
            luck = deck.GetLuck();
            this.deck = [.. deck.card];
            var cards = deck.card.ConvertAll(card => new Card(0, card, sleeve, false));
            // The deck's order matters: cards from FirstSummon on become the summon cards, and a
            // poker hand of level n later picks entry n - 1.
            stack = [.. cards.Take(DeckSlot.FirstSummon)];
            summon = [.. cards.Skip(DeckSlot.FirstSummon)];
            stack.Add(new Card(0, manager.rule.enableJokerTime ? CardCodes.JOKER_TIME : CardCodes.JOKER, 0, sleeve, false));
            if (extraCard is not null)
            {
                stack.Add(new Card(0, extraCard, sleeve, true));
            }
        }

        public void Shuffle() => manager.Shuffle(stack);

        /// <summary>Keeps the Joker Time card out of the opening hand.</summary>
        public void ShuffleJokerTime()
        {
            var index = stack.FindIndex(card => card.IsJokerTime());
            if (index is >= 0 and < OpeningHand && stack.Count > OpeningHand)
            {
                // Swaps with a random place behind the opening hand: with a hand of 5 and 41
                // cards, one of the places 5 to 40.
                SwapStack(index, OpeningHand + manager.Rand(stack.Count - OpeningHand));
            }
        }

        internal void PlaceJokerAfterOpeningHand()
        {
            var index = stack.FindIndex(card => card.IsJoker());
            if (index >= 0 && stack.Count > OpeningHand)
            {
                // Places count from 0, so this is the first card drawn after the opening hand.
                SwapStack(index, OpeningHand);
            }
        }

        /// <summary>
        /// An empty hand passes as well, since TrueForAll holds for an empty list.
        /// </summary>
        public bool CanMulligan() => mulliganCount == 0 && hand.TrueForAll(card => card.IsSpell());

        /// <summary>
        /// Does not ask CanMulligan itself, so the caller must. The hand has to be emptied before
        /// the draw, which fills up only what is missing, and the Joker Time card is moved after
        /// the shuffle, which could bring it to the top again.
        /// </summary>
        public void Mulligan()
        {
            hand.Reverse();
            stack.AddRange(hand);
            hand.Clear();
            manager.DispatchMulligan(this);
            Shuffle();
            ShuffleJokerTime();
            Draw(0, null, true);
            mulliganCount++;
        }

        /// <summary>
        /// Takes cards off the stack, top first, into the hand or the grave; 0 fills the hand. The Joker Time card
        /// stops the draw until its game is over.
        /// </summary>
        public virtual List<Card> Draw(int drawNum, TargetMask? mask, bool addHand)
        {
            List<Card> drawn = [];
            if (drawNum <= 0)
            {
                // Zero or less when the hand is already full, and the loop then takes nothing.
                drawNum = GetMissingHand();
            }

            for (var i = 0; i < drawNum; i++)
            {
                if (stack.Count == 0)
                {
                    ResetDeck();
                }

                // With a mask this is the first card that fits, which may lie deeper than the top.
                // Null means that none fits, or that stack and grave were both empty, and ends the
                // draw early.
                if (stack.Find(card => mask is null || mask.IsSelectableCard(TargetMask.SELF_STACK, card)) is not { } card)
                {
                    break;
                }

                PullCard(card, addHand);
                drawn.Add(card);
                if (selectMode == SELECT_JOKER_TIME)
                {
                    // The place of the Joker Time card still counts as open: in a draw of 5
                    // stopped at the third card, i is 2 and 3 are noted, that one and the two not
                    // yet taken.
                    pauseDrawCall = new PausedDraw(drawNum - i, mask, addHand);
                    break;
                }
            }

            return drawn;
        }

        /// <summary>Moves a card into the hand, unless that is full, or into the grave.</summary>
        public void PullCard(Card card, bool addHand)
        {
            if (addHand && IsHandFull())
            {
                return;
            }

            // The card may come from the opponent's piles, which are searched when no own pile
            // holds it.
            if (DetachCard(card) is null)
            {
                enemy.DetachCard(card);
            }

            (addHand ? hand : grave).Add(card);
            card.Init();
            manager.DispatchDraw(this, card, addHand);
            if (addHand && card.IsJokerTime())
            {
                manager.DispatchSpell(this, card, false);
                ChangeModeSelect(SELECT_JOKER_TIME, card, new TargetMask(TargetMask.INFINITE, 0, 0, 0, 0, 0, null));
            }
        }

        public void ResetDeck()
        {
            // The trash stays out, so the cards in it do not return to the stack.
            stack.AddRange(grave);
            grave = [];
            Shuffle();
            manager.DispatchDeckReset(this);
        }

        /// <summary>
        /// The whole count covers the stack alone, while sevens and jokers are counted in the hand
        /// too.
        /// </summary>
        public int GetStackCount(int type) => type switch
        {
            STACK_ALL => stack.Count,
            STACK_SEVEN => hand.Concat(stack).Count(card => card.GetNumber() == 7),
            STACK_JOKER => hand.Concat(stack).Count(card => card.IsJoker()),
            _ => 0,
        };

        /// <summary>Finds a card of this player wherever it lies, but for those that wait to return.</summary>
        public Card? GetCard(int gid, bool fieldOnly)
        {
            var onField = FindField(gid);
            return onField is not null || fieldOnly
                ? onField
                : Find(hand, gid) ?? Find(stack, gid) ?? Find(grave, gid) ?? Find(trash, gid);
        }

        public Card? FindField(int gid) => Find(field, gid);

        public Card? FindHand(int gid) => Find(hand, gid);

        /// <summary>Takes a card out of the pile in which it lies, so that it is never in two.</summary>
        public Card? DetachCard(Card card)
        {
            // Searches by gid and includes the ash, which GetCard leaves out.
            foreach (var pile in (ReadOnlySpan<List<Card>>)[hand, stack, grave, ash, field, trash])
            {
                if (Find(pile, card.gid) is { } found)
                {
                    pile.Remove(found);
                    return found;
                }
            }

            return null;
        }

        public bool Break(Card card) => Break(card, this);

        public bool Break(Card card, Player? breaker) => Break(card.gid, breaker);

        /// <summary>Breaks a card of the field or the hand; false when neither holds it.</summary>
        public bool Break(int gid, Player? breaker)
        {
            // Noted before the card is moved, because it decides both the pile to take it from and
            // whether skills follow.
            var isOnField = FindField(gid) is not null;
            if ((FindField(gid) ?? FindHand(gid)) is not { } card)
            {
                return false;
            }

            // The gid then picks the pile: with lastDeckGid at 80, card 80 goes to the grave and
            // can be drawn again after a reset, while 81 goes to the trash.
            card.def = 0;
            (isOnField ? field : hand).Remove(card);
            (gid > manager.lastDeckGid ? trash : grave).Add(card);
            card.ClearEnchant();
            manager.DispatchBreak(this, card, breaker);
            // A card broken in the hand, such as one spent on a summon, sets off no break skill
            // and no sweep of enchants.
            if (isOnField)
            {
                SkillEffect(SkillData.TRIGGER_BREAK, card, null);
                manager.UpdateEnchant(false);
            }

            return true;
        }

        /// <summary>How many cards fill the hand up.</summary>
        protected int GetMissingHand() => manager.drawNum - hand.Count;

        private bool IsHandFull() => hand.Count >= manager.drawNum;

        /// <summary>
        /// Checks no bounds, so callers make sure that both places exist.
        /// </summary>
        private void SwapStack(int a, int b) => (stack[a], stack[b]) = (stack[b], stack[a]);

        private static Card? Find(List<Card> pile, int gid)
        {
            foreach (var card in pile)
            {
                if (card.gid == gid)
                {
                    return card;
                }
            }

            return null;
        }
    }
}
