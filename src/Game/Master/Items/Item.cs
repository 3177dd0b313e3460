using Quorvel.Game.Framework;

namespace Quorvel.Game.Master;

/// <summary>Anything that is owned, given or spent: an item id with a count.</summary>
public class Item
{
    public readonly ItemData itemData;
    public readonly UseItemData? useItemData;
    public int count;

    public Item(int id, int count)
    {
        itemData = ItemData.Get(id);
        useItemData = UseItemData.Get(id);
        this.count = count;
    }

    public Item(Item other)
    {
        itemData = other.itemData;
        useItemData = other.useItemData;
        count = other.count;
    }

    public virtual int GetId() => itemData.id;

    public string GetName() => itemData.name;

    public string? GetImgPath() => itemData.icon;

    public string GetSe() => itemData.se;

    public ItemData GetItemData() => itemData;

    public UseItemData? GetUseEffect() => useItemData;

    public bool IsCrystal() => itemData.IsCrystal();

    public bool IsGold() => itemData.IsGold();

    public bool IsCard() => CardData.Contains(itemData.id);

    public bool IsStamp() => StampData.Contains(itemData.id);

    public bool IsTitle() => TitleData.Contains(itemData.id);

    public bool IsSleeve() => SleeveData.Contains(itemData.id);

    public bool IsSkin() => SkinData.Contains(itemData.id);

    /// <summary>What the item really grants: a pack gives its contents, packs inside it theirs.</summary>
    public List<Item> GetInnerItems() =>
        ItemPackData.Get(GetId()) is { } pack
            ? [.. pack.items.SelectMany(entry => entry.GetInnerItems()).Select(inner => new Item(inner.GetId(), inner.count * count))]
            : [this];

    /// <summary>The item as people count it: 1,000ゴールド, and cards by the sheet.</summary>
    public string GetAmount() => IsGold() ? $"{Util.NumberString(count)}{GetName()}" : IsCard() ? $"{GetName()} {Util.NumberString(count)}枚" : ToString();

    public override string ToString() => $"{GetName()} {Util.NumberString(count)}コ";
}
