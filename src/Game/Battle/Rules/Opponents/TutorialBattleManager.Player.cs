/*
 * Orders the user's stack in the tutorial battle, so that the cards drawn suit the lesson of the
 * turn. StartGame of the outer class calls ArrangeOpening before the battle starts; later a Draw
 * first goes through ArrangeDraw, which picks by the turn count a method that makes or breaks
 * poker hands, and the base Draw then takes the cards from the top. These methods only swap places
 * within the shared stack, so no card is added or lost. A search gives -1 for a card that is not
 * there and SwapStack ignores it, so a step without its card falls away.
 */
namespace Quorvel.Game.Battle.Rules;

public partial class TutorialBattleManager
{
    /// <summary>The user, whose next cards are laid out for the lesson of the turn. A card that the deck lacks changes nothing.</summary>
    public new sealed class Player(BattleManager manager) : BattleManager.Player(manager)
    {
        private const int FilledTop = 17;
        private const int Queen = 12;
        private const int Jack = 11;
        private const int Seven = 7;
        private const int Two = 2;
        private const int JOKER = 0;

        // Where the card for the first direct attack lies, so that it comes in time, and which cards can be it.
        private const int DirectAttackPlace = 7;

        private static readonly int[] DirectAttackers = [200051, 200074];
        private static readonly int[] AllNumbers = [.. Enumerable.Range(1, 13)];

        // Harmless cards that form no hands among themselves.
        private static readonly int[] Fillers = [3, 5, 6, 8, 10];

        public override List<Card> Draw(int drawNum, TargetMask? mask, bool addHand)
        {
            var isTurnDraw = drawNum <= 0;
            var count = isTurnDraw ? GetMissingHand() : drawNum;
            if (count > 0)
            {
                ArrangeDraw(count, isTurnDraw);
            }

            // Comes after the arranging, since the base takes cards from place 0 on. When the
            // stack runs out midway, ResetDeck shuffles the grave into it, and the rest of the
            // draw comes as it falls.
            return base.Draw(drawNum, mask, addHand);
        }

        /// <summary>Lays out the whole stack before the battle starts.</summary>
        internal void ArrangeOpening()
        {
            Shuffle();
            for (var i = 0; i < FilledTop; i++)
            {
                // The search starts at place 17, below the filled part, so it does not take back a
                // filler already laid.
                SwapStack(i, FindStack(Fillers, FilledTop));
            }

            // At the bottom the joker stays out of the draws until GiveBestHand fetches it or the
            // stack runs down to it.
            SwapStack(stack.Count - 1, FindStack(JOKER, 0));

            List<int> kept = [];
            KeepInTop(Queen, 5, kept);
            KeepInTop(Seven, 7, kept);
            // FirstOrDefault gives 0 when neither id is found, and the check below then leaves the
            // stack alone.
            var attacker = Array.ConvertAll(DirectAttackers, id => FindStackFromId(id, 0)).FirstOrDefault(at => at > 0);
            if (attacker > 0)
            {
                kept.Add(DirectAttackPlace);
                SwapStack(DirectAttackPlace, attacker);
            }

            // A copy, because ReplaceRepeated strikes out the numbers it has seen; what is left
            // can enter the opening hand without repeating a number.
            List<int> fillers = [.. Fillers];
            ReplaceRepeated(OpeningHand, [], fillers);
            if (FormsHand(OpeningHand))
            {
                SwapStack(Enumerable.Range(0, OpeningHand).Except(kept).First(), FindStack(fillers, OpeningHand));
            }

            if (FormsHand(OpeningHand))
            {
                // Trading a card for another of its own number keeps the numbers as they are, so
                // no new pair can come of it.
                var place = manager.Rand(OpeningHand);
                SwapStack(place, FindStack(stack[place].GetNumber(), OpeningHand));
            }
        }

        private void ArrangeDraw(int count, bool isTurnDraw)
        {
            var hands = GetHandsAfter(count);
            // Turns without a case, such as 8 and 10, draw the stack as it lies, and so does turn
            // 7 when the draw makes a hand anyway.
            switch (manager.GetTurnCount())
            {
                case < 7 when hands != 0:
                    BreakHands(count, Fillers);
                    break;
                case 7 when hands == 0:
                    GivePair(count);
                    break;
                case 9 when hands != Poker.THREE_CARD:
                    GiveThreeOfAKind(count);
                    break;
                case LastLessonTurn when isTurnDraw:
                    GiveRedraw(count);
                    if (hands != 0)
                    {
                        BreakHands(count, [Two, .. Fillers]);
                    }

                    break;
                case LastLessonTurn:
                    GiveBestHand(count);
                    break;
                case > LastLessonTurn when hands != 0:
                    // Without fillers the first two steps of BreakHands find nothing, and only the
                    // trade of the top card for one of its number can act.
                    BreakHands(count, []);
                    break;
            }
        }

        private void GivePair(int count)
        {
            // With 4 and 9 held and only a 9 left in the stack, the 9 goes to a random place among
            // the cards about to be drawn.
            var number = Rand(HandNumbers().Where(number => number != Seven && FindStack(number, 0) >= 0));
            if (number >= 0)
            {
                SwapStack(manager.Rand(count), FindStack(number, 0));
            }
        }

        private void GiveThreeOfAKind(int count)
        {
            // One card is held already, so the stack must still have two more of its number.
            var number = Rand(HandNumbers().Where(number => GetStackCount(number, 0) >= 2));
            for (var i = 0; i < Math.Min(2, count); i++)
            {
                // Looking from i + 1 on leaves the card laid before in place: with copies at 1 and
                // 4, the first round swaps 0 with 1, the second 1 with 4, and both end on top.
                SwapStack(i, FindStack(number, i + 1));
            }

            if (count > 2)
            {
                SwapStack(count - 1, FindStack(Rand(Fillers, HandNumbers()), count));
            }
        }

        private void GiveRedraw(int count)
        {
            if (!HandNumbers().Contains(Two) && !stack.Take(count).Any(card => card.GetNumber() == Two))
            {
                SwapStack(manager.Rand(count), FindStack(Two, 0));
            }
        }

        private void GiveBestHand(int count)
        {
            var known = HandNumbers().Count == 0 ? [.. AllNumbers] : HandNumbers();
            var numbers = known.FindAll(number => FindStack(number, 0) >= 0);
            // Numbers with the most cards left come first, as they can fill the most places; jacks
            // go ahead of them while at least four are left.
            numbers.SortStable((a, b) => GetStackCount(b, 0) - GetStackCount(a, 0));
            if (numbers.Contains(Jack) && GetStackCount(Jack, 0) > 3)
            {
                numbers.Insert(0, Jack);
            }

            SwapStack(0, FindStack(JOKER, 0));
            for (var i = 1; i < count && numbers.Count > 0; i++)
            {
                // Place 0 holds the joker, so the numbers fill from 1. With a 9 at places 4 and 6,
                // the rounds swap 1 with 4 and 2 with 6; no 9 lies further down then, so the
                // number is dropped and the next one takes place 3.
                SwapStack(i, FindStack(numbers[0], i + 1));
                if (FindStack(numbers[0], i + 1) < 0)
                {
                    numbers.RemoveAt(0);
                }
            }

            // Mixes just the cards about to be drawn, so that the joker does not have to come
            // first.
            for (var n = Math.Min(count, stack.Count); n > 1; n--)
            {
                SwapStack(manager.Rand(n), n - 1);
            }
        }

        /// <summary>Sees to it that the next cards form no hand with those already held.</summary>
        private void BreakHands(int count, int[] fillers)
        {
            var left = fillers.Except(HandNumbers()).ToList();
            ReplaceRepeated(count, HandNumbers(), left);
            if (GetHandsAfter(count) != 0)
            {
                SwapStack(0, FindStack(left, count));
            }

            if (GetHandsAfter(count) != 0)
            {
                SwapStack(0, FindStack(stack[0].GetNumber(), count));
            }
        }

        /// <summary>Puts a filler in the place of each of the next cards whose number has come before.</summary>
        private void ReplaceRepeated(int count, List<int> seen, List<int> fillers)
        {
            // With a 5 held and 9, 9, 4 to come, the second 9 gives way to a filler such as 6 from
            // below the draw. The 6 then counts as seen and leaves the fillers, so it is not given
            // twice.
            for (var i = 0; i < Math.Min(count, stack.Count); i++)
            {
                if (seen.Contains(stack[i].GetNumber()))
                {
                    SwapStack(i, FindStack(fillers, count));
                }

                seen.Add(stack[i].GetNumber());
                fillers.Remove(stack[i].GetNumber());
            }
        }

        /// <summary>Brings a number among the first cards, to a place that none before has taken.</summary>
        private void KeepInTop(int number, int count, List<int> kept)
        {
            if (FindStack(number, 0, count) >= 0)
            {
                return;
            }

            var place = Rand(Enumerable.Range(0, count), kept);
            kept.Add(place);
            SwapStack(place, FindStack(number, 0));
        }

        private int GetHandsAfter(int count) => Poker.GetPokerHandAll([.. hand, .. stack.Take(count)]);

        private bool FormsHand(int count) => Poker.GetPokerHandAll([.. stack.Take(count)]) != 0;

        /// <summary>
        /// Builds a new list at each call, so ReplaceRepeated may add to the one it is given.
        /// </summary>
        private List<int> HandNumbers() => [.. hand.Select(card => card.GetNumber()).Distinct()];

        /// <summary>Draws one of the values that are not excluded; -1 when there is none.</summary>
        private int Rand(IEnumerable<int> list, IEnumerable<int>? exclusion = null)
        {
            // Except drops duplicates too, so a value listed twice has no better chance.
            int[] left = [.. list.Except(exclusion ?? [])];
            return left.Length == 0 ? -1 : left[manager.Rand(left.Length)];
        }

        // Places in the stack count from its top, and -1 stands for a card that is not there.
        private int FindStack(int number, int offset, int limit = -1) => FindStack(card => card.GetNumber() == number, offset, limit);

        private int FindStackFromId(int id, int offset) => FindStack(card => card.GetId() == id, offset, -1);

        /// <summary>The first card of one of the numbers, drawn among those still there.</summary>
        private int FindStack(IEnumerable<int> numbers, int offset)
        {
            var number = Rand(numbers.Where(number => FindStack(number, offset) >= 0));
            return number < 0 ? -1 : FindStack(number, offset);
        }

        /// <summary>Looks through so many cards, or with -1 through all that follow.</summary>
        private int FindStack(Predicate<Card> match, int offset, int limit)
        {
            var end = limit < 0 ? stack.Count : Math.Min(offset + limit, stack.Count);
            // FindIndex throws when the start lies beyond the list, so an offset past the end is
            // answered with -1 here.
            return offset < end ? stack.FindIndex(offset, end - offset, match) : -1;
        }

        private int GetStackCount(int number, int offset) => stack.Skip(offset).Count(card => card.GetNumber() == number);

        private void SwapStack(int a, int b)
        {
            // Lets callers pass on a search result unchecked: -1 or a place past the end changes
            // nothing.
            if (a >= 0 && b >= 0 && a < stack.Count && b < stack.Count)
            {
                (stack[a], stack[b]) = (stack[b], stack[a]);
            }
        }
    }
}
