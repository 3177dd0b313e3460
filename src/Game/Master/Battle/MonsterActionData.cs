/*
 * Builds the monsters' actions from action.json: rows with the same id become the steps of one
 * action, in reading order. MonsterActionPatternData then calls As for each pattern row, which
 * gives a copy with its own name and description. The copy shares its step list with the table
 * entry, so Load has to finish before patterns are read.
 */
namespace Quorvel.Game.Master;

/// <summary>What monsters can do: programs like those of skills, without triggers.</summary>
public sealed class MonsterActionData : SkillData
{
    private static readonly OrderedDictionary<int, MonsterActionData> list = [];

    /// <summary>
    /// Stays empty on the entries that Get returns; only copies made by As carry a text.
    /// </summary>
    private readonly string _desc = "";

    private MonsterActionData(int id, string name) : base(id, name) { }

    private MonsterActionData(MonsterActionData action, string name, string desc) : base(action)
    {
        // An empty name keeps the one copied from the table entry. The description has no such
        // fallback.
        if (name.Length > 0)
        {
            this.name = name;
        }

        _desc = desc;
    }

    public static new void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadRows(MasterFile.Fetch("action/action.json"), row => "MonasterActionData " + row, row =>
        {
            var id = row.Int("id");
            if (!list.TryGetValue(id, out var action))
            {
                // The first row of an id sets the name; names in later rows are ignored.
                list[id] = action = new(id, row.Text("name"));
            }

            action.Add(new ActionEffect(row));
        });
        onComplete?.Invoke();
    }

    public static new MonsterActionData? Get(int id) => list.GetValueOrDefault(id);

    public override string GetDesc() => _desc;

    /// <summary>The same action under the name and description of one pattern row.</summary>
    internal MonsterActionData As(string name, string desc) => new(this, name, desc);

    public sealed class ActionEffect : SkillEffect
    {
        internal ActionEffect(JSONObject row) : base(row, 0) { }
    }
}
