/*
 * Loads the home screen banners from home_banner.json and keeps them sorted, with the time window
 * of each coming from DatedRow. All and GetAt also give banners outside their window; IsValid
 * tells which are open.
 */
namespace Quorvel.Game.Master;

/// <summary>The banners on the home screen, the most important first.</summary>
public sealed class HomeBannerData : DatedRow
{
    private static readonly List<HomeBannerData> list = [];

    /// <summary>The banner's place in the file.</summary>
    public readonly int idx;
    public readonly string img;
    public readonly string link;
    public readonly int priority;

    private HomeBannerData(int idx, JSONObject row) : base(row)
    {
        this.idx = idx;
        img = row.Text("img");
        link = row.Text("link");
        priority = row.Int("priority");
    }

    public static IEnumerable<HomeBannerData> All => list;

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        // list.Count before the add numbers the accepted rows from 0; a row that throws takes no
        // number.
        MasterFile.ReadRows("home_banner.json", nameof(HomeBannerData), row => list.Add(new(list.Count, row)));
        list.Sort(SortPriorityDesc);
        onComplete?.Invoke();
    }

    /// <summary>
    /// Takes the place after sorting, not the field idx.
    /// </summary>
    public static HomeBannerData GetAt(int idx) => list[idx];

    public static int Count() => list.Count;

    /// <summary>
    /// List.Sort is not stable, so equal priorities fall back on idx: priorities 1, 5, 5 at idx 0,
    /// 1, 2 end up in the order 1, 2, 0.
    /// </summary>
    public static int SortPriorityDesc(HomeBannerData a, HomeBannerData b) =>
        a.priority != b.priority ? b.priority.CompareTo(a.priority) : a.idx.CompareTo(b.idx);
}
