/*
 * Reads evolve.json into a list of steps for each card id, where a step's index is the evolution
 * level that it leads to. CardData fetches a card's entry through Get, and its GetEvolveNeed
 * methods ask GetStep for the level, gold and items.
 */
namespace Quorvel.Game.Master;

/// <summary>What each evolution step of a card needs.</summary>
public sealed class EvolveData
{
    private static readonly OrderedDictionary<int, EvolveData> list = [];

    public readonly int id;

    /// <summary>
    /// The blank step fills index 0, so the first row read lands at index 1.
    /// </summary>
    private readonly List<Evolve> _evo = [new()];

    private EvolveData(int id) => this.id = id;

    /// <summary>The steps by the evolution level they lead to; nothing leads to level 0.</summary>
    [Vocabulary]
    public IReadOnlyList<Evolve> evo => _evo;

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadRows("evolve.json", nameof(EvolveData), row =>
        {
            var id = row.Int("id");
            if (!list.TryGetValue(id, out var card))
            {
                list[id] = card = new(id);
            }

            // The level comes from the order of the rows alone: a card's second row is the step to
            // level 2, so rows must not be rearranged.
            card._evo.Add(new(row));
        });
        onComplete?.Invoke();
    }

    public static EvolveData? Get(int cardId) => list.GetValueOrDefault(cardId);

    /// <summary>
    /// Null beyond the last step, the blank step for level 0; a negative level throws.
    /// </summary>
    public Evolve? GetStep(int evoLv) => evoLv < _evo.Count ? _evo[evoLv] : null;

    public sealed class Evolve
    {
        public readonly int lv;
        public readonly int gold;
        public readonly IReadOnlyList<Item> needItems = [];

        internal Evolve() { }

        internal Evolve(JSONObject row)
        {
            lv = row.Int("ch");
            gold = row.Int("gold");
            needItems = [.. NeedItems(row)];
        }

        private static IEnumerable<Item> NeedItems(JSONObject row)
        {
            for (var i = 0; i < 3; i++)
            {
                var (id, count) = (row.Int("niid" + i), row.Int("nic" + i));
                // A place counts only if both id and count are above 0, so a card may need fewer
                // than three items, or none.
                if (id > 0 && count > 0)
                {
                    yield return new(id, count);
                }
            }
        }
    }
}
