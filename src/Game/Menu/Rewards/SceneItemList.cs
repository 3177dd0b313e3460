using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Menu;

/// <summary>
/// What the player has to use up. Cards and things to wear have screens of their own, gold and crystals stand in the header.
/// </summary>
public sealed class SceneItemList : HomeSceneBase
{
    private UserItemListView itemListView = null!;

    protected override void onCreate()
    {
        base.onCreate();
        itemListView = Need<UserItemListView>("Scroll View");
        Need<ButtonView>("BtnLead").SetOnClickListener(_ => StartScene("scene/QuestEntry", null, 0));
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("アイテム一覧");
        UserItemData.Load(() =>
        {
            itemListView.SetList([.. UserItemData.All.Where(IsListed)]);
            Need<View>("Empty").SetVisible(itemListView.ItemCount() == 0);
        });
    }

    private static bool IsListed(Item item) =>
        item.count > 0 && !(item.IsGold() || item.IsCrystal() || item.IsCard() || item.IsStamp() || item.IsTitle() || item.IsSleeve() || item.IsSkin());
}
