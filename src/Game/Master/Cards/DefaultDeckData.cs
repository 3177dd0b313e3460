/*
 * Keeps the card ids of one starter deck in the order of its rows, repeated ids included. Load
 * replaces the deck held before, so the other methods answer for the character loaded last.
 */
namespace Quorvel.Game.Master;

/// <summary>The starter deck of one sign-up character, loaded when it is needed.</summary>
public static class DefaultDeckData
{
    private static readonly List<int> card = [];

    public static void Load(int id, MasterData.onComplete? onComplete)
    {
        card.Clear();
        MasterFile.ReadRows($"character/character{id}.json", nameof(DefaultDeckData), row => card.Add(row.Int("cardId")));
        onComplete?.Invoke();
    }

    public static int GetCardAt(int idx) => card[idx];

    public static int Count() => card.Count;

    public static string GetName() => "デフォルト";

    /// <summary>
    /// Compares ids only, so level and evolution make no difference.
    /// </summary>
    public static bool IsDefault(Card card) => DefaultDeckData.card.Contains(card.GetId());
}
