namespace Quorvel.Game.Master;

/// <summary>The steps of the ranked battles.</summary>
public sealed class RankData
{
    private static readonly List<RankData> list = [];
    private static readonly RankData none = new(0, MasterRow.Empty);

    /// <summary>The step's place in the table.</summary>
    public readonly int id;
    public readonly int lv;
    public readonly string rankStr;
    public readonly int grade;
    public readonly int point;
    public readonly int stamina;

    private RankData(int id, JSONObject row)
    {
        this.id = id;
        lv = row.Int("rank");
        rankStr = row.Text("srank");
        grade = row.Int("class");
        point = row.Int("point");
        stamina = row.Int("stamina");
    }

    public int rank => lv;

    [Vocabulary]
    public int cls => grade;

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadRows("rank.json", nameof(RankData), row => list.Add(new(list.Count, row)));
        onComplete?.Invoke();
    }

    [Vocabulary]
    public static RankData Get(int id) => list.ElementAtOrDefault(id) ?? none;

    /// <summary>The step that a number of points has reached.</summary>
    public static RankData GetData(int point) => list.FindLast(step => step.point <= point) ?? list.FirstOrDefault(none);

    /// <summary>The next step to reach; null at the top.</summary>
    public static RankData? GetNext(int point) => list.Find(step => step.point > point);

    public string GetRankString() => rankStr + grade;

    public string GetLargeRank() => rankStr;
}
