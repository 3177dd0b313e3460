namespace Quorvel.Server;

/// <summary>So many of one thing: crystals (1), gold (2), cards (ids from 100000 up) or anything else that a player can own.</summary>
public readonly record struct Item(int Id, int Count)
{
    public const int Crystal = ItemIds.ID_CRYSTAL;
    public const int Gold = ItemIds.ID_GOLD;
    public const int FirstCard = ItemIds.ID_CARD_BOADER;

    public static bool IsTitle(int id) => id is >= ItemIds.ID_TITLE_MIN and <= ItemIds.ID_TITLE_MAX;

    public static bool IsSkin(int id) => id is >= ItemIds.ID_SKIN_MIN and <= ItemIds.ID_SKIN_MAX;

    public static bool IsSleeve(int id) => id is >= ItemIds.ID_SLEEVE_MIN and <= ItemIds.ID_SLEEVE_MAX;

    public Item Times(int factor) => this with { Count = int.CreateSaturating((long)Count * factor) };
}
