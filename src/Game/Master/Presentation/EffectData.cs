namespace Quorvel.Game.Master;

/// <summary>How long a visual effect lasts, where it stands and how it sounds.</summary>
public sealed class EffectData
{
    /// <summary>A duration: the effect lasts until it has played.</summary>
    public const int EFFECT_FINISHED = -1;

    public const int COORD_UNIT_CENTER = 0;
    public const int COORD_UNIT_FOOT = 1;
    public const int COORD_STAGE = 2;

    private static readonly OrderedDictionary<string, EffectData> list = [];
    private static readonly EffectData dummy = new(null, MasterRow.Empty);

    public readonly string? id;
    public readonly int duration;
    public readonly int coord;
    public readonly bool whole;
    public readonly string? se;
    public readonly int seDelay;

    private EffectData(string? id, JSONObject row)
    {
        this.id = id;
        duration = row.Float("dur") is var seconds && seconds < 0 ? EFFECT_FINISHED : (int)(seconds * 1000);
        coord = row.Int("coord");
        whole = row.Int("whole") == 1;
        se = row.Name("se");
        seDelay = (int)(row.Float("sed") * 1000);
    }

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadNamed("effect.json", nameof(EffectData), (name, row) => list[name] = new(name, row));
        onComplete?.Invoke();
    }

    /// <summary>The row of an effect; a name without one gives an empty row.</summary>
    public static EffectData Get(string name) => list.GetValueOrDefault(name, dummy);

    [Vocabulary]
    public static int Count() => list.Count;
}
