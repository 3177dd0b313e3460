using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>An item that the player owns: what it is, what it is for and how many there are.</summary>
public sealed class ItemListRow() : View("menu/ui/UI_Menu_00037000_Panel_ItemList")
{
    public void SetData(UserItemData item)
    {
        Need<TextView>("Text_Name").SetText(item.GetName());
        Need<TextView>("Text_Possession").SetText($"所持数：{item.count}");
        Need<TextView>("Text_Note").SetText(item.itemData.desc);
        Need<RewardIcon>("Icon").Show(item);
    }
}
