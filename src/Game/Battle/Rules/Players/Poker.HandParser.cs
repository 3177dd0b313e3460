using System.Runtime.CompilerServices;

namespace Quorvel.Game.Battle.Rules;

public static partial class Poker
{
    /// <summary>Counts a set of cards by number and suit. It lives on the stack: the opponents ask very often.</summary>
    public struct HandParser
    {
        public const int SUIT_COUNT = 4;

        private const int NumberCount = 13;

        private CardCounts map;
        private SuitBits numberBit;
        private readonly int jokerCnt;
        private readonly int pairNum;
        private readonly int nPairNum;
        private readonly int maxNumberCount;

        public HandParser(List<BattleManager.Card> cards)
        {
            foreach (var card in cards)
            {
                var status = card.GetStatus();
                if (card.IsJokerTime())
                {
                    continue;
                }

                if (status.IsJoker())
                {
                    jokerCnt++;
                }
                else if (status.number is >= 1 and <= NumberCount)
                {
                    map[((status.suit - 1) * NumberCount) + status.number - 1]++;
                    numberBit[status.suit - 1] |= GetNumberBits(status.number);
                }
            }

            for (var number = 0; number < NumberCount; number++)
            {
                var count = GetNumberCount(number);
                maxNumberCount = Math.Max(maxNumberCount, count);
                pairNum += count >= 2 ? 1 : 0;
                nPairNum += count == 1 ? 1 : 0;
            }
        }

        /// <summary>Numbers held more than once.</summary>
        public readonly int GetPairCount() => pairNum;

        public readonly int GetMaxNumberCount() => maxNumberCount;

        public readonly int GetJokerCount() => jokerCnt;

        /// <summary>Cards of a number, counted from 0; a summon card's number has none.</summary>
        public readonly int GetNumberCount(int number)
        {
            if (number >= NumberCount)
            {
                return 0;
            }

            var count = 0;
            for (var suit = 0; suit < SUIT_COUNT; suit++)
            {
                count += map[(suit * NumberCount) + number];
            }

            return count;
        }

        /// <summary>The numbers held in a suit, or in any suit for a negative one.</summary>
        public readonly int GetNumberBit(int suit) =>
            suit < 0 ? numberBit[0] | numberBit[1] | numberBit[2] | numberBit[3] : numberBit[suit];

        /// <summary>Cards of a suit whose number is not among the excluded ones.</summary>
        public readonly int GetSuitCount(int suit, int excluded)
        {
            var count = 0;
            for (var number = 0; number < NumberCount; number++)
            {
                if ((excluded >> number & 1) == 0)
                {
                    count += map[(suit * NumberCount) + number];
                }
            }

            return count;
        }

        /// <summary>Pairs that Jokers add, all of them for a negative number: first with single cards, then among themselves.</summary>
        public readonly int GetIncPairCountWithJoker(int jokers)
        {
            jokers = jokers < 0 ? jokerCnt : jokers;
            var withCards = Math.Min(jokers, nPairNum);
            return withCards + ((jokers - withCards) / 2);
        }

        /// <summary>The bit of a number; an Ace stands below the 2 and above the King.</summary>
        internal static int GetNumberBits(int number) => number == 1 ? 1 | HighAce : 1 << (number - 1);

        [InlineArray(SUIT_COUNT * NumberCount)]
        private struct CardCounts
        {
            private byte _first;
        }

        [InlineArray(SUIT_COUNT)]
        private struct SuitBits
        {
            private int _first;
        }
    }
}
