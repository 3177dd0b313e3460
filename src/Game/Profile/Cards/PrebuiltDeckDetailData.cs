using Quorvel.Game.Master;

namespace Quorvel.Game.Profile;

/// <summary>The cards of a ready-made deck; those of one deck are loaded at a time.</summary>
public sealed class PrebuiltDeckDetailData : DeckData.Deck
{
    private static JSONObject json = MasterRow.Empty;

    private PrebuiltDeckDetailData() { }

    public static void Load(int code, MasterData.onComplete? onComplete)
    {
        json = MasterFile.Fetch($"prebuilt_deck_card/prebuilt_deck_card{code}.json");
        onComplete?.Invoke();
    }

    /// <summary>A new deck, which the caller may change.</summary>
    public static PrebuiltDeckDetailData Get() => ParsePrebuildDeckData(json);

    public static PrebuiltDeckDetailData ParsePrebuildDeckData(JSONObject res) => new()
    {
        name = "構築済みデッキデータ",
        createTime = (int)UnixTime.Now(),
        card = [.. res.Childs.Select(static row => new Card(row.Int("cardId"), row.Int("elv"))).Order(Comparer<Card>.Create(SortDeckCard))],
    };

    /// <summary>The order in which decks show their cards.</summary>
    public static int SortDeckCard(Card a, Card b) => DeckData.SortDeckCard(a, b);

    public static void Reset() => json = MasterRow.Empty;
}
