namespace Quorvel.Server;

/// <summary>So many of one thing: crystals (1), gold (2), cards (ids from 100000 up) or anything else that a player can own.</summary>
public readonly record struct Item(int Id, int Count)
{
    public const int Crystal = 1;
    public const int Gold = 2;
    public const int FirstCard = 100000;

    public bool IsCard => Id >= FirstCard;

    public Item Times(int factor) => this with { Count = Count * factor };
}
