namespace Quorvel.Game.Master;

/// <summary>How often the bonus game of a battle gives a second chance, by the luck of the deck.</summary>
public sealed class JokerTimeData
{
    public const int MAX_RATIO = 1000;

    private static readonly List<JokerTimeData> list = [];

    public readonly int luck;

    /// <summary>The rates of the four games, out of <see cref="MAX_RATIO"/>.</summary>
    public readonly IReadOnlyList<int> resurrectionRate;

    private JokerTimeData(JSONObject row)
    {
        luck = row.Int("ch");
        resurrectionRate = [Rate("g1"), Rate("g2"), Rate("g3"), Rate("g4")];

        int Rate(string key) => (int)(row.Float(key) * 10f);
    }

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadRows("joker_time.json", nameof(JokerTimeData), row => list.Add(new(row)));
        onComplete?.Invoke();
    }

    public static JokerTimeData? Get(int luck) => list.FindLast(row => row.luck <= luck);

    public static int GetResurrectionRate(int luck, int gameCount) => Get(luck)?.resurrectionRate[gameCount - 1] ?? 0;
}
