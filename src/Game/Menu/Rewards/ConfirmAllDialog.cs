using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Menu;

/// <summary>Lists everything that came out of the presents just taken, and says below it that they have arrived.</summary>
public sealed class ConfirmAllDialog() : MiniItemListBoardBase<PresentItemView>("menu/ui/UI_Menu_00033200_Dialog_ReceivedAll")
{
    public void Show(List<UserPresentBoxData> presents) =>
        Show((List<Item>)[.. presents.SelectMany(static present => present.innerItem), .. MiniItemListViewWithMessageBase.Ending]);

    protected override MiniItemListViewBase<PresentItemView> FindList() => Need<MiniItemListViewWithMessageBase>(ListName);
}
