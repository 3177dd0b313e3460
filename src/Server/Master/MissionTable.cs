namespace Quorvel.Server.Master;

/// <summary>The events that count for a mission: those of one kind whose arguments equal the ones that are named.</summary>
public sealed record MissionRule(int Event, int? X, int? Y, int? Z)
{
    public bool Counts(int @event, int? x, int? y, int? z) =>
        Event == @event && (X is null || X == x) && (Y is null || Y == y) && (Z is null || Z == z);
}

public sealed record Mission(
    int Id, int Repeat, int Parent, bool IsDaily, Item Reward, ValidityWindow Window, MissionRule Rule);

/// <summary>What clients know of the missions, and the server's own table of what counts for them.</summary>
public sealed class MissionTable
{
    private readonly Dictionary<int, Mission> _missions = [];

    public MissionTable(TableFolder master, TableFolder own)
    {
        var rules = own.Keyed("missions.json").ToDictionary(row => row.Id, row => row.Row);
        foreach (var (id, row) in master.Keyed("mission.json"))
        {
            if (rules.TryGetValue(id, out var rule))
            {
                _missions.Add(id, new Mission(
                    id, row["repeat"].AsInt, row["parent"].AsInt, row["type"].AsInt == 1,
                    new Item(row["iid"].AsInt, row["icount"].AsInt),
                    new ValidityWindow(row.Date("start"), row.Date("end"), ValidityWindow.EveryDay),
                    new MissionRule(rule["func"].AsInt, Argument(rule, "x"), Argument(rule, "y"), Argument(rule, "z"))));
            }
        }
    }

    public IReadOnlyCollection<Mission> All => _missions.Values;

    private static int? Argument(JSONObject rule, string key) => rule[key] != null ? rule[key].AsInt : null;
}
