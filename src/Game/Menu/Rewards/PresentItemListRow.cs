using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Menu;

/// <summary>A present with its message and the first of its contents.</summary>
public sealed class PresentItemListRow() : View("menu/ui/UI_Menu_00031000_Panel_Present")
{
    private RewardIcon Icon => field ??= Need<RewardIcon>("Icon");

    public void SetData(UserPresentBoxData present)
    {
        var more = present.innerItem.Count - 1;
        Icon.Show(present);
        SetDescription(present.GetDesc());
        SetGetTime(0);
        Write("Text_Contents", more > 0 ? $"{present.GetAmount()}　ほか{more}点" : present.GetAmount());
    }

    public void SetImage(string path) => Icon.ShowPicture(path);

    /// <summary>Shows an icon that the caller has made, such as a card's.</summary>
    public void SetImage(View icon) => Icon.ShowIcon(icon);

    public void SetDescription(string text) => Write("Text_Title", text);

    /// <summary>Until when the present can be taken; 0 for ever.</summary>
    public void SetGetTime(long time) =>
        Write("Text_Date", time == 0 ? "受け取り期限  無期限" : "受取期限  " + HistoryItemRow.TimeText(time));

    /// <summary>Hears of the receive button, not of the row.</summary>
    public override void SetOnClickListener(OnClick? listener) => Need<ButtonView>("Btn_Receive").SetOnClickListener(listener);
}
