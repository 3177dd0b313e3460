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
            return base.Draw(drawNum, mask, addHand);
        }

        /// <summary>Lays out the whole stack before the battle starts.</summary>
        internal void ArrangeOpening()
        {
            Shuffle();
            for (var i = 0; i < FilledTop; i++)
            {
                Swap(i, FindStack(Fillers, FilledTop));
            }
            Swap(stack.Count - 1, FindStack(JOKER, 0));

            List<int> kept = [];
            KeepInTop(Queen, 5, kept);
            KeepInTop(Seven, 7, kept);
            var attacker = Array.ConvertAll(DirectAttackers, id => stack.FindIndex(card => card.GetId() == id)).FirstOrDefault(at => at > 0);
            if (attacker > 0)
            {
                kept.Add(DirectAttackPlace);
                Swap(DirectAttackPlace, attacker);
            }

            List<int> fillers = [.. Fillers];
            ReplaceRepeated(OpeningHand, [], fillers);
            if (FormsHand(OpeningHand))
            {
                Swap(Enumerable.Range(0, OpeningHand).Except(kept).First(), FindStack(fillers, OpeningHand));
            }
            if (FormsHand(OpeningHand))
            {
                var place = manager.Rand(OpeningHand);
                Swap(place, FindStack(stack[place].GetNumber(), OpeningHand));
            }
        }

        private void ArrangeDraw(int count, bool isTurnDraw)
        {
            var hands = GetHandsAfter(count);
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
                    BreakHands(count, []);
                    break;
            }
        }

        private void GivePair(int count)
        {
            var number = Pick(HandNumbers().Where(number => number != Seven && FindStack(number, 0) >= 0));
            if (number >= 0)
            {
                Swap(manager.Rand(count), FindStack(number, 0));
            }
        }

        private void GiveThreeOfAKind(int count)
        {
            var number = Pick(HandNumbers().Where(number => CountStack(number, 0) >= 2));
            for (var i = 0; i < Math.Min(2, count); i++)
            {
                Swap(i, FindStack(number, i + 1));
            }
            if (count > 2)
            {
                Swap(count - 1, FindStack(Pick(Fillers.Except(HandNumbers())), count));
            }
        }

        private void GiveRedraw(int count)
        {
            if (!HandNumbers().Contains(Two) && !stack.Take(count).Any(card => card.GetNumber() == Two))
            {
                Swap(manager.Rand(count), FindStack(Two, 0));
            }
        }

        private void GiveBestHand(int count)
        {
            var known = HandNumbers().Count == 0 ? [.. AllNumbers] : HandNumbers();
            var numbers = known.FindAll(number => FindStack(number, 0) >= 0);
            numbers.SortStable((a, b) => CountStack(b, 0) - CountStack(a, 0));
            if (numbers.Contains(Jack) && CountStack(Jack, 0) > 3)
            {
                numbers.Insert(0, Jack);
            }
            Swap(0, FindStack(JOKER, 0));
            for (var i = 1; i < count && numbers.Count > 0; i++)
            {
                Swap(i, FindStack(numbers[0], i + 1));
                if (FindStack(numbers[0], i + 1) < 0)
                {
                    numbers.RemoveAt(0);
                }
            }
            for (var n = Math.Min(count, stack.Count); n > 1; n--)
            {
                Swap(manager.Rand(n), n - 1);
            }
        }

        /// <summary>Sees to it that the next cards form no hand with those already held.</summary>
        private void BreakHands(int count, int[] fillers)
        {
            var left = fillers.Except(HandNumbers()).ToList();
            ReplaceRepeated(count, HandNumbers(), left);
            if (GetHandsAfter(count) != 0)
            {
                Swap(0, FindStack(left, count));
            }
            if (GetHandsAfter(count) != 0)
            {
                Swap(0, FindStack(stack[0].GetNumber(), count));
            }
        }

        /// <summary>Puts a filler in the place of each of the next cards whose number has come before.</summary>
        private void ReplaceRepeated(int count, List<int> seen, List<int> fillers)
        {
            for (var i = 0; i < Math.Min(count, stack.Count); i++)
            {
                if (seen.Contains(stack[i].GetNumber()))
                {
                    Swap(i, FindStack(fillers, count));
                }
                seen.Add(stack[i].GetNumber());
                fillers.Remove(stack[i].GetNumber());
            }
        }

        /// <summary>Brings a number among the first cards, to a place that none before has taken.</summary>
        private void KeepInTop(int number, int count, List<int> kept)
        {
            if (stack.FindIndex(0, count, card => card.GetNumber() == number) >= 0)
            {
                return;
            }
            var place = Pick(Enumerable.Range(0, count).Except(kept));
            kept.Add(place);
            Swap(place, FindStack(number, 0));
        }

        private int GetHandsAfter(int count) => Poker.GetPokerHandAll([.. hand, .. stack.Take(count)]);

        private bool FormsHand(int count) => Poker.GetPokerHandAll([.. stack.Take(count)]) != 0;

        private List<int> HandNumbers() => [.. hand.Select(card => card.GetNumber()).Distinct()];

        private int Pick(IEnumerable<int> choices)
        {
            int[] left = [.. choices];
            return left.Length == 0 ? -1 : left[manager.Rand(left.Length)];
        }

        private int CountStack(int number, int offset) => stack.Skip(offset).Count(card => card.GetNumber() == number);

        private int FindStack(int number, int offset) =>
            offset < stack.Count ? stack.FindIndex(offset, card => card.GetNumber() == number) : -1;

        /// <summary>The first card of one of the numbers, drawn among those still there.</summary>
        private int FindStack(IEnumerable<int> numbers, int offset)
        {
            var number = Pick(numbers.Where(number => FindStack(number, offset) >= 0));
            return number < 0 ? -1 : FindStack(number, offset);
        }

        private void Swap(int a, int b)
        {
            if (a >= 0 && b >= 0 && a < stack.Count && b < stack.Count)
            {
                (stack[a], stack[b]) = (stack[b], stack[a]);
            }
        }
    }
}
