using Quorvel.Game.Framework;

namespace Quorvel.Game.Master;

/// <summary>The seasonal art, music and voice of the title screen, and the home music that goes with them.</summary>
public sealed class TitleSchedule : DatedRow
{
    private static readonly List<TitleSchedule> ttlScheduleList = [];

    public readonly int id;
    public readonly string title;
    public readonly string bgm;

    /// <summary>The title call as the text of a sound stream.</summary>
    public readonly string voice;
    public readonly string homebgm;

    private TitleSchedule(JSONObject row) : base(row)
    {
        id = row.Int("id");
        title = row.Text("title");
        bgm = row.Text("bgm");
        voice = Sound.SoundStream.AddFolder(row.Text("voice"), SystemVoiceData.Folder);
        homebgm = row.Text("homebgm");
    }

    public static void Load(MasterData.onComplete? onComplete)
    {
        ttlScheduleList.Clear();
        MasterFile.ReadRows("title_schedule.json", nameof(TitleSchedule), row => ttlScheduleList.Add(new(row)));
        onComplete?.Invoke();
    }

    public static TitleSchedule? GetValidData(long now) => ttlScheduleList.Find(row => row.IsValid(now));

    [Vocabulary]
    public static TitleSchedule? GetFromID(int id) => ttlScheduleList.Find(row => row.id == id);

    [Vocabulary]
    public static TitleSchedule GetAt(int idx) => ttlScheduleList[idx];

    [Vocabulary]
    public static int Count() => ttlScheduleList.Count;
}
