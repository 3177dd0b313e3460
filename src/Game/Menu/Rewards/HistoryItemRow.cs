/*
 * Draws one record of the history: icon, title, note and time. HistoryItemListView reuses rows
 * while it scrolls and calls SetData for each record, so SetData has to overwrite everything that
 * the previous record left.
 */
using System.Globalization;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Menu;

/// <summary>Something that the player has got, and when by Japan's time.</summary>
public sealed class HistoryItemRow() : View("menu/ui/UI_Menu_00035000_Panel_Acquired")
{
    /// <summary>
    /// Looked up on first use and then kept, as a reused row needs it repeatedly.
    /// </summary>
    private RewardIcon Icon => field ??= Need<RewardIcon>("Icon");

    public void SetData(UserItemHistoryData record, string title, string note)
    {
        Icon.Show(record);
        SetTitle(title);
        SetDescription(note);
        SetGetTime(record.timeGet);
    }

    public void SetTitle(string text) => Write("Text_Title", text);

    public void SetDescription(string text) => Write("Text_Note", text);

    [Vocabulary]
    public void SetImage(string path) => Icon.ShowPicture(path);

    /// <inheritdoc cref="PresentItemListRow.SetImage(View)"/>
    [Vocabulary]
    public void SetImage(View icon) => Icon.ShowIcon(icon);

    public void SetGetTime(long time) => Write("Text_Date", "獲得日時 " + TimeText(time));

    /// <summary>
    /// The invariant culture keeps "/" and ":" as they are, which other cultures may replace. The
    /// hour has no leading zero: 9:05:07, not 09:05:07.
    /// </summary>
    internal static string TimeText(long time) => UnixTime.FromUnixTime(time).ToString("yyyy/MM/dd H:mm:ss", CultureInfo.InvariantCulture);
}
