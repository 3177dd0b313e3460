namespace Quorvel.Game.Master;

/// <summary>Settings of the service.</summary>
public static class DefineData
{
    private static readonly Dictionary<string, int> list = [];

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadNamed("define.json", nameof(DefineData), (key, row) => list[key] = row.Int("val"));
        onComplete?.Invoke();
    }

    public static int GetInt(string key) => list.GetValueOrDefault(key);

    public static int Count() => list.Count;
}
