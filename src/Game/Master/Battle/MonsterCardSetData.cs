/*
 * Reads each named card set from its own file under action/clist and keeps it in a static table by
 * name. MonsterData.Load collects the names and runs this load before it builds any state, because
 * a state looks up its sets through Get, which throws for a name that has no entry.
 */
using System.Text.RegularExpressions;

namespace Quorvel.Game.Master;

/// <summary>The cards that monsters draw from, by weight.</summary>
public sealed partial class MonsterCardSetData
{
    private static readonly Dictionary<string, List<MonsterCardSetData>> cardSets = [];

    public readonly int id;
    public readonly int elv;
    public readonly int ratio;

    private MonsterCardSetData(JSONObject row)
    {
        id = row.Int("id");
        elv = row.Int("elv");
        ratio = row.Int("ratio");
    }

    public static void Load(IEnumerable<string> names, MasterData.onComplete? onComplete)
    {
        cardSets.Clear();
        foreach (var name in names)
        {
            // The name comes from a table and becomes part of a path.
            if (!FileName().IsMatch(name))
            {
                // A rejected name gets no entry, so a later Get for it throws, while the other
                // sets still load.
                GameLog.Error($"{nameof(MonsterCardSetData)} {name}");
                continue;
            }

            List<MonsterCardSetData> cards = [];
            MasterFile.ReadRows($"action/clist/{name}.json", $"{nameof(MonsterCardSetData)} {name}", row => cards.Add(new(row)));
            cardSets[name] = cards;
        }

        onComplete?.Invoke();
    }

    public static IReadOnlyList<MonsterCardSetData> Get(string name) => cardSets[name];

    /// <summary>
    /// \z matches only at the very end, whereas $ would also let a trailing line break through.
    /// </summary>
    [GeneratedRegex(@"^[a-z0-9_]+\z")]
    private static partial Regex FileName();
}
