namespace Quorvel.Game.Profile;

/// <summary>The player's decks.</summary>
public static partial class DeckData
{
    /// <summary>
    /// The slot of a card: the ranks one after another with their four suits, then the ten summon cards.
    /// </summary>
    public static int GetCardIdx(int number, int suit) => number < 14 ? suit + (4 * number) - 5 : number + 38;
}
