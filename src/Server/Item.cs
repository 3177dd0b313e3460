namespace Quorvel.Server;

/// <summary>So many of one thing: crystals (1), gold (2), cards (ids from 100000 up) or anything else that a player can own.</summary>
public readonly record struct Item(int Id, int Count)
{
    public const int Crystal = 1;
    public const int Gold = 2;
    public const int FirstCard = 100000;

    public static bool IsTitle(int id) => id is >= 4000 and < 6000;

    public static bool IsSkin(int id) => id is >= 6000 and < 7000;

    public static bool IsSleeve(int id) => id is >= 7000 and < 8000;

    public Item Times(int factor) => this with { Count = Count * factor };
}
