namespace Quorvel.Game.Master;

/// <summary>The wheels of the quest boards.</summary>
public sealed class RouletteData
{
    /// <summary>Into how many equal parts a wheel is divided.</summary>
    public const int POCKET_MAX = 36;

    private static readonly OrderedDictionary<int, RouletteData> list = [];

    public readonly int id;
    public readonly string icon;

    private readonly List<Pocket> _pockets = [];

    private RouletteData(int id, JSONObject row)
    {
        this.id = id;
        icon = row.Text("icon");
    }

    [Vocabulary]
    public IReadOnlyList<Pocket> pockets => _pockets;

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadKeyed("roulette.json", nameof(RouletteData), (id, row) => list[id] = new(id, row));
        foreach (var (id, roulette) in list)
        {
            MasterFile.ReadRows(
                $"roulette/roulette{id}.json", $"{nameof(RouletteData)} {id}", row => roulette._pockets.Add(new(row)));
        }

        onComplete?.Invoke();
    }

    public static RouletteData Get(int id) =>
        list.TryGetValue(id, out var roulette) ? roulette : throw new KeyNotFoundException($"no roulette {id}");

    /// <summary>The pocket under one of the wheel's 36 parts; null when the pockets do not fill the wheel.</summary>
    public Pocket? GetPocket(int position)
    {
        var sum = 0;
        return _pockets.Find(pocket => (sum += pocket.ratio) > position);
    }

    public sealed class Pocket
    {
        public readonly PocketFunction func;
        public readonly IReadOnlyList<int> args;

        /// <summary>How many of the wheel's parts the pocket covers.</summary>
        public readonly int ratio;

        internal Pocket(JSONObject row)
        {
            func = row["func"].As<PocketFunction>();
            args = row.Ints("args");
            ratio = row.Int("ratio");
        }
    }
}
