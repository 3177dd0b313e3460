namespace Quorvel.Game.Widgets;

/// <summary>The tabs of card lists. The numbers travel in intents.</summary>
public enum CardCategory
{
    All = -1,

    /// <summary>Creatures numbered A, J, Q or K.</summary>
    High = 0,
    Magic = 1,

    /// <summary>Creatures of the other numbers.</summary>
    Low = 2,
    Summon = 3,
}
