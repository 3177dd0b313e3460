namespace Quorvel.Game.Master;

/// <summary>The gifts for signing in, by sheet and day.</summary>
public sealed class LoginBonusData
{
    private static readonly List<LoginBonusData> list = [];

    public readonly int id;
    public readonly long start;
    public readonly long end;
    public readonly Item item;
    public readonly int num;
    public readonly int type;
    public readonly string image;

    /// <summary>The board that shows the gift with the others of its sheet.</summary>
    public readonly int sheet;

    private LoginBonusData(JSONObject row)
    {
        id = row.Int("id");
        start = row.Date("start");
        end = row.Date("end");
        item = new(row.Int("iid"), row.Int("icount"));
        num = row.Int("num");
        type = row.Int("type");
        image = row.Text("img");
        sheet = row.Int("sheet");
    }

    /// <summary>Given for signing in at a time of day.</summary>
    public bool isTimely => PartOfDay.OfBonus(type) is not null;

    public static IEnumerable<LoginBonusData> All => list;

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadRows("loginbonus.json", nameof(LoginBonusData), row => list.Add(new(row)));
        onComplete?.Invoke();
    }

    public static LoginBonusData? Get(int id) => list.Find(row => row.id == id);

    [Vocabulary]
    public static LoginBonusData GetAt(int idx) => list[idx];

    [Vocabulary]
    public static int Count() => list.Count;
}
