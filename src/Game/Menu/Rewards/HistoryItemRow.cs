using System.Globalization;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Menu;

/// <summary>Something that the player has got, and when by Japan's time.</summary>
public sealed class HistoryItemRow() : View("menu/ui/UI_Menu_00035000_Panel_Acquired")
{
    public void SetData(UserItemHistoryData record, string title, string note)
    {
        Need<RewardIcon>("Icon").Show(record);
        Need<TextView>("Text_Title").SetText(title);
        Need<TextView>("Text_Note").SetText(note);
        SetGetTime(record.timeGet);
    }

    public void SetGetTime(long time) => Need<TextView>("Text_Date").SetText("獲得日時 " + TimeText(time));

    internal static string TimeText(long time) => UnixTime.FromUnixTime(time).ToString("yyyy/MM/dd H:mm:ss", CultureInfo.InvariantCulture);
}
