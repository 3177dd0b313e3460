/*
 * Keeps just the ids of sleeve.json and ignores the row contents, so that Item.IsSleeve can test
 * an item id for membership.
 */
namespace Quorvel.Game.Master;

/// <summary>The card backs.</summary>
public static class SleeveData
{
    private static readonly HashSet<int> list = [];

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        // The set takes a repeated id once, so Count gives distinct sleeves.
        MasterFile.ReadKeyed("sleeve.json", nameof(SleeveData), (id, _) => list.Add(id));
        onComplete?.Invoke();
    }

    [Vocabulary]
    public static int Count() => list.Count;

    public static bool Contains(int id) => list.Contains(id);
}
