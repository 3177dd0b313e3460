using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Menu;

/// <summary>A present with its message and the first of its contents.</summary>
public sealed class PresentItemListRow() : View("menu/ui/UI_Menu_00031000_Panel_Present")
{
    public void SetData(UserPresentBoxData present)
    {
        var more = present.innerItem.Count - 1;
        Need<RewardIcon>("Icon").Show(present);
        Need<TextView>("Text_Title").SetText(present.GetDesc());
        Need<TextView>("Text_Contents").SetText(more > 0 ? $"{present}　ほか{more}点" : $"{present}");
    }

    /// <summary>Hears of the receive button, not of the row.</summary>
    public override void SetOnClickListener(OnClick? listener) => Need<ButtonView>("Btn_Receive").SetOnClickListener(listener);
}
