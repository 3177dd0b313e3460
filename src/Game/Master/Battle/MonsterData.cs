/*
 * Loads the monsters and answers questions about them by searching their states. Load fetches
 * monster.json once and uses its rows twice: first to collect the card set names, then, after
 * actions, patterns and card sets are loaded, to build the states. Rows with the same id add
 * states to one monster in reading order, and GetState relies on that order. Name, image, music,
 * stage and card each come from the first state that has one.
 */
namespace Quorvel.Game.Master;

/// <summary>The monsters of the quests. Each has one or more life bars, and acts by the bar it is on.</summary>
public sealed partial class MonsterData
{
    public const int MAX_COUNTER_ACTION = 5;
    public const int VOICE_APPEAR = 0;
    public const int VOICE_ELIMINATE = 1;

    /// <summary>
    /// These must cover the set columns that State reads; a set named only under another key would
    /// not be loaded, and the lookup in State would throw.
    /// </summary>
    private static readonly string[] csetKeys = ["csetl", "cseth", "csets"];
    private static readonly OrderedDictionary<int, MonsterData> list = [];

    public readonly int id;

    private readonly List<State> _states = [];

    private MonsterData(int id) => this.id = id;

    /// <summary>The life bars, from the one at full life down.</summary>
    public IReadOnlyList<State> states => _states;

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        var rows = MasterFile.Fetch("monster.json");
        // OfType also drops the nulls of empty columns, and Distinct keeps a set used by several
        // states from being read twice.
        var setNames = rows.Childs.SelectMany(row => csetKeys.Select(key => row.Name(key))).OfType<string>().Distinct();

        // The nesting fixes the order: patterns look up actions, and states look up patterns and
        // card sets.
        MonsterActionData.Load(() =>
            MonsterActionPatternData.Load(() =>
                MonsterCardSetData.Load(setNames, () =>
                {
                    ReadStates(rows);
                    onComplete?.Invoke();
                })));
    }

    public static MonsterData? Get(int id) => list.GetValueOrDefault(id);

    public static MonsterData GetAt(int idx) => list.GetAt(idx).Value;

    public static int Count() => list.Count;

    public int GetTotalLife() => _states.Sum(state => state.life);

    /// <summary>The life bar that a remaining life falls into; null when no life is left.</summary>
    public State? GetState(int life)
    {
        // Holds the life left below the bar being tested. With bars of 100, 50 and 30 it goes 180,
        // 80, 30, 0: a life of 81 is in the first bar, 80 in the second. A life above the total
        // gives the first bar.
        var below = GetTotalLife();
        return life <= 0 ? null : _states.Find(state => (below -= state.life) < life);
    }

    public string GetName() => _states.Find(state => state.name.Length > 0)?.name ?? "";

    public string GetImgPath() => _states.Find(state => state.imgPath.Length > 0)?.imgPath ?? "";

    public string? GetBgm() => _states.Find(state => state.bgm is not null)?.bgm;

    public int GetStageId() => _states.Find(state => state.stageId != 0)?.stageId ?? 0;

    public int GetCardID() => _states.Find(state => state.cid != 0)?.cid ?? 0;

    /// <summary>
    /// The error label counts sta instead of reading it: with two states already stored for the id,
    /// a failing row is reported as sta=3.
    /// </summary>
    private static void ReadStates(JSONObject rows) => MasterFile.ReadRows(
        rows,
        row => $"Error: MonsterData {row.Int("id")} sta={(Get(row.Int("id"))?._states.Count ?? 0) + 1}",
        row =>
        {
            var id = row.Int("id");
            if (!list.TryGetValue(id, out var monster))
            {
                list[id] = monster = new(id);
            }

            monster._states.Add(new(row));
        });
}
