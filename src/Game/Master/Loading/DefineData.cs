/*
 * Keeps the integer settings of define.json by name; MasterData.Load reports an error when Count
 * is 0.
 */
namespace Quorvel.Game.Master;

/// <summary>Settings of the service.</summary>
public static class DefineData
{
    private static readonly Dictionary<string, int> Values = [];

    public static void Load(MasterData.onComplete? onComplete)
    {
        Values.Clear();
        MasterFile.ReadNamed("define.json", nameof(DefineData), (key, row) => Values[key] = row.Int("val"));
        onComplete?.Invoke();
    }

    /// <summary>
    /// An unknown key gives 0, the same as a setting whose value is 0.
    /// </summary>
    public static int GetInt(string key) => Values.GetValueOrDefault(key);

    public static int Count() => Values.Count;
}
