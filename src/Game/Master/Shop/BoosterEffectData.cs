/*
 * Holds two chances for each effect id, read from booster_effect.json into one shared table. Load
 * empties and refills that table, so it has to run before a lookup finds anything. GetProbability
 * goes through Get and turns a rarity into one of the two chances.
 */
namespace Quorvel.Game.Master;

/// <summary>How often an opening pack hints at a rare card.</summary>
public sealed class BoosterEffectData
{
    public const int ID_RAINBOW_CUT = 1;
    public const int ID_FAIRY = 2;
    public const int ID_FAIRY_MANY = 3;
    public const int ID_CHARGED_BLUE = 4;

    private static readonly Dictionary<int, BoosterEffectData> list = [];

    public readonly int id;
    public readonly float srProb;
    public readonly float hrProb;

    private BoosterEffectData(int id, JSONObject row)
    {
        this.id = id;
        srProb = row.Float("srr");
        hrProb = row.Float("hrr");
    }

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadKeyed("booster_effect.json", nameof(BoosterEffectData), (id, row) => list[id] = new(id, row));
        onComplete?.Invoke();
    }

    public static BoosterEffectData? Get(int id) => list.GetValueOrDefault(id);

    /// <summary>
    /// Rarity 6 reads srProb and 5 reads hrProb; another rarity, or an id without a row, gives 0
    /// instead of failing.
    /// </summary>
    public static float GetProbability(int id, int rare) => (Get(id), rare) switch
    {
        ({ } effect, 6) => effect.srProb,
        ({ } effect, 5) => effect.hrProb,
        _ => 0,
    };
}
