using Quorvel.Game.Master;

namespace Quorvel.Game.Profile;

/// <summary>The deck of the computer opponent loaded last.</summary>
public static class NpcDeckData
{
    private static DeckData.Deck deck = new();

    public static void Load(int id, MasterData.onComplete? onComplete)
    {
        var loaded = new DeckData.Deck { sleeve = ItemIds.ID_DEFAULT_SLEEVE };
        // How likely the opponent is to use a card stands in for its level.
        MasterFile.ReadRows(
            $"npc_deck/npc_deck{id}.json",
            nameof(NpcDeckData),
            row => loaded.card.Add(new(row.Int("cardId"), 1, row.Int("weight"), row.Int("elv"))));
        deck = loaded;
        onComplete?.Invoke();
    }

    public static DeckData.Deck Get() => deck;

    public static void Reset() => deck = new();
}
