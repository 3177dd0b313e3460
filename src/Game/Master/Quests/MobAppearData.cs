namespace Quorvel.Game.Master;

/// <summary>The common monsters of a quest, by weight. A set is read once for each load of the catalogue.</summary>
public sealed class MobAppearData
{
    private static readonly Dictionary<int, List<MobAppearData>> mobSets = [];

    /// <summary>The monster.</summary>
    public readonly int id;
    public readonly int ratio;

    private MobAppearData(JSONObject row)
    {
        id = row.Int("mid");
        ratio = row.Int("per");
    }

    public static void Load(int id, MasterData.onComplete? onComplete)
    {
        if (!mobSets.ContainsKey(id))
        {
            List<MobAppearData> mobs = [];
            MasterFile.ReadRows($"mob_appear/mob_appear{id}.json", $"{nameof(MobAppearData)} {id}", row => mobs.Add(new(row)));
            mobSets[id] = mobs;
        }

        onComplete?.Invoke();
    }

    public static IReadOnlyList<MobAppearData> Get(int id) => mobSets[id];

    public static void Clear() => mobSets.Clear();
}
