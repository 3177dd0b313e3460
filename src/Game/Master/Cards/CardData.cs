/*
 * Reads card.json into one entry for each id, gathering that card's rows by evolution level, and
 * hands the entries out by id. Load empties the catalogue before it reads, and calls back once the
 * rows are in. Each entry fetches its evolution steps when it is made, so EvolveData has to be
 * loaded first. Get never returns null: unknown ids share one blank entry.
 */
using static Quorvel.Shared.CardCodes;

namespace Quorvel.Game.Master;

/// <summary>The card catalogue: each card with its status at every evolution level.</summary>
public sealed partial class CardData
{
    /// <summary>
    /// Indexes into Status.voices.
    /// </summary>
    public const int VOICE_APPEAR = 0;
    public const int VOICE_ATTACK = 1;
    public const int VOICE_SKILL = 2;
    public const int VOICE_EVOLVE = 3;

    public const int MISS = -1;

    private static readonly OrderedDictionary<int, CardData> list = [];
    /// <summary>
    /// Both special entries stand outside the list, so Load does not clear them and Contains and
    /// Count do not see them. Each has one blank status, which keeps level 0 readable.
    /// </summary>
    private static readonly CardData dummy = new(0, new());
    private static readonly CardData cardMiss = new(MISS, new("0"));

    public readonly EvolveData? evoData;
    public readonly int id;

    private readonly List<Status> _status;

    private CardData(int id, Status first)
    {
        this.id = id;
        evoData = EvolveData.Get(id);
        // There is at least one status from the start, so Card.GetMaxEvoLevel is never below 0.
        _status = [first];
    }

    /// <summary>The card's status at each evolution level.</summary>
    public IReadOnlyList<Status> status => _status;

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadRows("card.json", nameof(CardData), row =>
        {
            var id = row.Int("id");
            if (!list.TryGetValue(id, out var card))
            {
                // The blank status holds the place of level 0 until its row comes.
                list[id] = card = new(id, new());
            }

            card.SetStatus(row.Int("elv"), new(row));
        });
        onComplete?.Invoke();
    }

    /// <summary>The row of a card; an id without one gives an empty row with id 0.</summary>
    public static CardData Get(int id) => list.TryGetValue(id, out var card) ? card : id == MISS ? cardMiss : dummy;

    public static bool Contains(int id) => list.ContainsKey(id);

    public static int Count() => list.Count;

    public bool IsJokerTime() => id == JOKER_TIME;

    /// <summary>
    /// Four ids in a row, beginning with REDRAW; the sevens below work the same way.
    /// </summary>
    public bool IsRedraw() => id is >= REDRAW and < REDRAW + 4;

    public bool IsSevenKill() => id is >= SEVEN_KILL and < SEVEN_KILL + 4;

    [Vocabulary]
    public int GetMaxLevel(int evoLv) => status[evoLv].evoMax;

    [Vocabulary]
    public int GetMaxChance(int evoLv) => status[evoLv].evoMax + status[evoLv].evoBonus;

    /// <summary>
    /// Takes the level as it is, unlike Card.GetStatus: one beyond the card's last status throws.
    /// </summary>
    public int GetChanceStep(int evoLv) => status[evoLv].evoStep;

    [Vocabulary]
    public IReadOnlyList<Item> GetFuseItems(int evoLv) => status[evoLv].itemFuse;

    [Vocabulary]
    public int GetSynthesizeGold(int evoLv) => status[evoLv].goldSynthesize;

    public int GetSkinID(int evoLv) => status[evoLv].skin;

    public string GetBackground(int evoLv) => status[evoLv].bgd;

    /// <summary>
    /// The level is the one to be reached. Without such a step the result is 0, which Card.isEvolve
    /// takes to mean that the card cannot evolve further.
    /// </summary>
    public int GetEvolveNeedLv(int evoLv) => evoData?.GetStep(evoLv)?.lv ?? 0;

    public int GetEvolveNeedGold(int evoLv) => evoData?.GetStep(evoLv)?.gold ?? 0;

    public IReadOnlyList<Item>? GetEvolveNeedItems(int evoLv) => evoData?.GetStep(evoLv)?.needItems;

    /// <summary>
    /// If the row for level 2 comes first, blanks are added for levels 1 and 2, then the last is
    /// replaced. A second row for the same level replaces the earlier one.
    /// </summary>
    private void SetStatus(int evoLv, Status status)
    {
        if (evoLv is < 0 or > Card.MAX_EVOLVE_LV)
        {
            throw new FormatException($"no evolution level {evoLv}");
        }
        // Rows may stand in any order; a level whose row never comes stays blank.
        while (_status.Count <= evoLv)
        {
            _status.Add(new());
        }

        _status[evoLv] = status;
    }
}
