namespace Quorvel.Game.Profile;

/// <summary>The unsaved changes of decks under edit. They wait on this machine, so that they outlast the end of the game.</summary>
public static partial class DeckData
{
    private const string DraftScene = "DeckEdit";

    /// <summary>The cards that were put into a deck and never saved.</summary>
    public static IEnumerable<int> GetDraft(int id) =>
        FindDraft(id).Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse);

    /// <summary>Notes in what an edited copy differs from its deck.</summary>
    public static void KeepDraft(Deck edited)
    {
        var stored = GetDeck(edited.id)!;
        StoreDraft(edited.id, string.Join(',', edited.card.Select(static card => card.GetId()).Except(stored.card.Select(static card => card.GetId()))));
    }

    public static void DropDraft(int id) => StoreDraft(id, "");

    private static string DraftTag(int id) => $"draft{id}";

    private static string FindDraft(int id) => UserApplicationData.GetOptions(DraftScene, DraftTag(id)) ?? "";

    private static void StoreDraft(int id, string cards)
    {
        if (cards != FindDraft(id))
        {
            UserApplicationData.SetOptions(DraftScene, DraftTag(id), cards);
            UserApplicationData.Save();
        }
    }
}
