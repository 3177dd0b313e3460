namespace Quorvel.Game.Master;

/// <summary>
/// One row of an action pattern. The rows of one step share its number; one of them is drawn by weight.
/// </summary>
public sealed class MonsterActionPatternData
{
    /// <summary>In place of an action: the unique action of the monster's state.</summary>
    private const string UniqueAction = "#ua";

    private static readonly Dictionary<string, List<MonsterActionPatternData>> list = [];

    public readonly string id;
    public readonly int seq;
    public readonly int weight;
    public readonly MonsterActionData? skill;

    /// <summary>Not 0: the next row of the pattern runs as well.</summary>
    public readonly int continueFlag;

    private MonsterActionPatternData(JSONObject row)
    {
        id = row.Required("id");
        seq = row.Int("seq");
        weight = row.Int("weight");
        skill = FindAction(row);
        continueFlag = row.Int("cont");
    }

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        ReadPatterns("action/base_action.json");
        ReadPatterns("action/unique_action.json");
        onComplete?.Invoke();
    }

    public static IReadOnlyList<MonsterActionPatternData>? Get(string id) => list.GetValueOrDefault(id);

    private static void ReadPatterns(string file) => MasterFile.ReadRows(
        MasterFile.Fetch(file),
        row => "Error: MonsterActionPatternData " + row,
        row =>
        {
            var pattern = new MonsterActionPatternData(row);
            if (!list.TryGetValue(pattern.id, out var rows))
            {
                list[pattern.id] = rows = [];
            }

            rows.Add(pattern);
        });

    private static MonsterActionData? FindAction(JSONObject row)
    {
        var aid = row.Required("aid");
        if (aid == UniqueAction)
        {
            return null;
        }

        var action = MonsterActionData.Get(int.Parse(aid)) ?? throw new FormatException("MonsterAction: not found " + aid);
        return action.As(row.Text("name"), row.Text("desc"));
    }
}
