/*
 * Gathers the board columns of a quest row, among them the weights by which random squares get
 * their type. The QuestData constructor builds it from its own row, and the roulettes are looked
 * up in RouletteData at that moment, so they must be loaded before the quests.
 */
namespace Quorvel.Game.Master;

public partial class QuestData
{
    /// <summary>The quest's board and what its random squares become.</summary>
    public sealed class BoardParams
    {
        public readonly int id;
        public readonly int gold;
        public readonly int heal;
        public readonly int goldCount;
        public readonly int boxCount;
        public readonly int mobCount;
        public readonly int healCount;
        public readonly IReadOnlyList<RouletteParams> rltParams;

        /// <summary>The weight of each kind of square, in the order in which the board draws.</summary>
        public readonly OrderedDictionary<int, int> randomBlockTables;

        internal BoardParams(JSONObject row)
        {
            id = row.Int("board");
            gold = row.Int("bgolda");
            heal = row.Int("bheala");
            goldCount = row.Int("bgold");
            boxCount = row.Int("bbox");
            mobCount = row.Int("bmob");
            healCount = row.Int("bheal");
            // Places 0 to 2 hold roulettes 1 to 3. The table below and QuestData.GetRoulette both
            // rely on this order.
            rltParams = [ReadRoulette(row, 1), ReadRoulette(row, 2), ReadRoulette(row, 3)];
            // Entries keep the order written here, so moving one changes the order of the draw.
            // Start, boss, fort and raid squares have no entry and therefore no weight.
            randomBlockTables = new()
            {
                [BoardData.TYPE_NORMAL] = goldCount,
                [BoardData.TYPE_BOX] = boxCount,
                [BoardData.TYPE_MONSTER] = mobCount,
                [BoardData.TYPE_HEAL] = healCount,
                [BoardData.TYPE_RLT1] = rltParams[0].count,
                [BoardData.TYPE_RLT2] = rltParams[1].count,
                [BoardData.TYPE_RLT3] = rltParams[2].count,
            };
        }

        /// <summary>
        /// The number completes the column names: 2 reads the roulette from brltid2 and its weight
        /// from brlt2.
        /// </summary>
        private static RouletteParams ReadRoulette(JSONObject row, int number) =>
            new(RouletteData.Get(row.Int("brltid" + number)), row.Int("brlt" + number));

        public sealed record RouletteParams(RouletteData rltData, int count);
    }
}
