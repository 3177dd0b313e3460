/*
 * Keeps the face and foot positions of each picture from trimming.json, found by the name of the
 * picture.
 */
using System.Numerics;

namespace Quorvel.Game.Master;

/// <summary>Where the face and the feet are in a picture of a card or unit.</summary>
public sealed class TrimmingData
{
    private static readonly OrderedDictionary<string, TrimmingData> list = [];

    /// <summary>The name of the picture.</summary>
    public readonly string id;
    public readonly Vector2 iconCenter;
    public readonly int iconSize;
    public readonly Vector2 standCenter;
    public readonly float unitScale;

    private TrimmingData(string id, JSONObject row)
    {
        this.id = id;
        // Missing numbers become 0, so an incomplete row still loads without an error.
        iconCenter = new(row.Int("fx"), row.Int("fy"));
        iconSize = row.Int("fs");
        standCenter = new(row.Int("ux"), row.Int("uy"));
        unitScale = row.Float("us");
    }

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        // A name that occurs twice keeps its first position for GetAt but takes the later row.
        MasterFile.ReadNamed("trimming.json", nameof(TrimmingData), (name, row) => list[name] = new(name, row));
        onComplete?.Invoke();
    }

    public static TrimmingData? Get(string name)
    {
        if (list.TryGetValue(name, out var row))
        {
            return row;
        }

        GameLog.Error("TrimingData not found: " + name);
        return null;
    }

    [Vocabulary]
    public static TrimmingData GetAt(int idx) => list.GetAt(idx).Value;

    [Vocabulary]
    public static int Count() => list.Count;
}
