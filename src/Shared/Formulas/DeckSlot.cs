namespace Quorvel.Shared;

/// <summary>The place of each card in a deck: the ranks one after another with their four suits, then the ten summon cards.</summary>
public static class DeckSlot
{
    public const int Count = 62;
    public const int FirstSummon = 52;

    private const int FirstSummonNumber = 14;

    public static int Of(int number, int suit) => number < FirstSummonNumber
        ? (4 * (number - 1)) + suit - 1
        : number - FirstSummonNumber + FirstSummon;

    /// <summary>The number and suit of the card that belongs into a slot; summon cards have no suit.</summary>
    public static (int Number, int Suit) CardOf(int slot) => slot < FirstSummon
        ? ((slot / 4) + 1, (slot % 4) + 1)
        : (slot - FirstSummon + FirstSummonNumber, 0);
}
