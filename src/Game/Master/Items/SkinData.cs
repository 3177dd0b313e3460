namespace Quorvel.Game.Master;

/// <summary>How a player looks: a figure of its own, or the unit picture of a card.</summary>
public sealed class SkinData
{
    public const int EMOTION_NORMAL = 0;
    public const int EMOTION_DAMAGE = 1;
    public const int EMOTION_ATTACK = 2;

    private static readonly OrderedDictionary<int, SkinData> list = [];

    public readonly int id;
    public readonly string? image;

    /// <summary>The figure has a picture for every emotion.</summary>
    public readonly bool posibleEmotion;
    public readonly string? unitImage;

    private SkinData(int id, JSONObject row)
    {
        this.id = id;
        image = row.Name("img");
        posibleEmotion = row.Int("face") == 1;
        unitImage = row.Name("uimg");
    }

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadKeyed("skin.json", nameof(SkinData), (id, row) => list[id] = new(id, row));
        onComplete?.Invoke();
    }

    public static SkinData? Get(int id) => list.GetValueOrDefault(id);

    [Vocabulary]
    public static int Count() => list.Count;

    public static bool Contains(int id) => list.ContainsKey(id);
}
