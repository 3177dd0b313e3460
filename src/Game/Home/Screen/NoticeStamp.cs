using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Home;

/// <summary>When the notices were shown last: they come once a game day.</summary>
public static class NoticeStamp
{
    private const string Scene = "show";
    private const string Tag = "last";

    /// <summary>True when the game day has changed since; in the small hours before it does, nothing is due.</summary>
    public static bool IsDue(long time)
    {
        if (!long.TryParse(NoticeBoardData.GetOptions(Scene, Tag), out var stamp) || stamp == 0)
        {
            return true;
        }

        var (last, now) = (UnixTime.FromUnixTime(stamp), UnixTime.FromUnixTime(time));
        var boundary = TimeSpan.FromSeconds(DefineData.GetInt("TIME_MIDNIGHT"));
        return (last.Date != now.Date || last.TimeOfDay < boundary) && now.TimeOfDay >= boundary;
    }

    public static void Set(long time)
    {
        NoticeBoardData.SetOptions(Scene, Tag, time.ToString());
        NoticeBoardData.Save();
    }
}
