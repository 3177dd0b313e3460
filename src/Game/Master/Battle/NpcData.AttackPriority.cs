/*
 * Parses the text that says how an opponent picks targets into an ordered list of filters; NpcData
 * builds one from its atk column. The constructor splits the text at slashes, ReadFilter separates
 * the number from the sort words, and ReadOrder turns the words into SORT values. An unknown word
 * throws, so no partly read priority comes into being.
 */
namespace Quorvel.Game.Master;

public partial class NpcData
{
    /// <summary>
    /// Whom the opponent attacks: the first filter that leaves any target decides, and its sort orders choose among them.
    /// </summary>
    public sealed class AttackPriority
    {
        /// <summary>
        /// Apart from 0, the filters are single bits that can be added: 18 is FILTER_KILL with
        /// FILTER_HIGH_NUMBER.
        /// </summary>
        public const int FILTER_ALL = 0;
        public const int FILTER_LOW_NUMBER = 1;
        public const int FILTER_HIGH_NUMBER = 2;
        public const int FILTER_SUMMON = 4;
        public const int FILTER_KILL = 16;
        public const int FILTER_ALIVE = 32;
        public const int FILTER_RACE1 = 256;
        public const int FILTER_RACE2 = 512;
        public const int FILTER_RACE3 = 1024;
        public const int FILTER_RACE4 = 2048;
        public const int FILTER_RACE5 = 4096;
        public const int FILTER_RACE6 = 8192;

        /// <summary>
        /// Unlike the filters, sort orders are plain numbers, kept in a list and not added up.
        /// </summary>
        public const int SORT_RANDOM = 0;
        public const int SORT_OVER_DAMAGE_ASC = 1;
        public const int SORT_SELF_DEF_DESC = 3;
        public const int SORT_SELF_DEF_ASC = 4;
        public const int SORT_DEF_ASC = 5;
        public const int SORT_DEF_DESC = 6;
        public const int SORT_ATK_ASC = 7;
        public const int SORT_ATK_DESC = 8;
        public const int SORT_SKILL_DESC = 9;

        public readonly IReadOnlyList<Filter> filters;

        /// <summary>Reads filters such as 16_atkd,rand/0_defa: bits and sort orders, either of which may be left out.</summary>
        public AttackPriority(string text) => filters = Array.ConvertAll(text.Split('/'), ReadFilter);

        private static Filter ReadFilter(string text)
        {
            var parts = text.Split('_');
            if (parts.Length > 1)
            {
                // 16_atkd,rand gives filter 16 with the orders 8 and 0.
                return new(int.Parse(parts[0]), ReadOrder(parts[1]));
            }

            // Without an underscore, a number is a filter with random order, and anything else is
            // a sort order over all targets: 32 gives filter 32 with order 0, defa gives filter 0
            // with order 5. Empty text throws in ReadOrder.
            return int.TryParse(text, out var filter) ? new(filter, [SORT_RANDOM]) : new(FILTER_ALL, ReadOrder(text));
        }

        private static int[] ReadOrder(string text) => Array.ConvertAll(text.Split(','), word => word switch
        {
            "rand" => SORT_RANDOM,
            "oda" => SORT_OVER_DAMAGE_ASC,
            "sdd" => SORT_SELF_DEF_DESC,
            "sda" => SORT_SELF_DEF_ASC,
            "defa" => SORT_DEF_ASC,
            "defd" => SORT_DEF_DESC,
            "atka" => SORT_ATK_ASC,
            "atkd" => SORT_ATK_DESC,
            "skld" => SORT_SKILL_DESC,
            _ => throw new FormatException("not defined sort order " + word),
        });

        /// <summary>
        /// Record equality compares sortOrder by reference, so two filters read from the same text
        /// are not equal.
        /// </summary>
        public sealed record Filter(int filter, IReadOnlyList<int> sortOrder);
    }
}
