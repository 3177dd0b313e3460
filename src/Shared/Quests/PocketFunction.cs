namespace Quorvel.Shared;

/// <summary>
/// What a pocket of a quest's roulette does ("func"), and the numbers that it takes ("args"). Who adds one is led by the
/// compiler to all that has to know it, but for the content check: whether its numbers name anything stands in Check/Quests.cs.
/// </summary>
public enum PocketFunction
{
    /// <summary>Moves the piece: squares.</summary>
    FUNC_GO = 1,

    /// <summary>Gives an item: item, count.</summary>
    FUNC_ITEM = 2,

    /// <summary>Gives treasure boxes: kind, count.</summary>
    FUNC_TREASURE_BOX = 3,

    /// <summary>Heals the player: life.</summary>
    FUNC_HEAL = 4,

    /// <summary>Starts a battle against one of those who roam the quest.</summary>
    FUNC_MOB = 5,

    /// <summary>Starts a battle against the quest's raid monster.</summary>
    FUNC_RAID = 6,
}
