using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>An item that the player owns: what it is, what it is for and how many there are.</summary>
public sealed class ItemListRow() : View("menu/ui/UI_Menu_00037000_Panel_ItemList")
{
    public void SetData(UserItemData item)
    {
        SetTitle(item.GetName());
        SetCountValue(item.count);
        SetDesc(item.itemData.desc);
        Need<RewardIcon>("Icon").Show(item);
    }

    public void SetTitle(string text) => Write("Text_Name", text);

    public void SetCountValue(int value) => Write("Text_Possession", $"所持数：{Util.NumberString(value)}");

    public void SetDesc(string text) => Write("Text_Note", text);

    public void SetIcon(string path) => Need<RewardIcon>("Icon").ShowPicture(path);
}
