using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Master;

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

    public static PrebuiltDeckDetailData ParsePrebuildDeckData(JSONObject res)
    {
        var cards = res.Childs.Select(row => new Card(row.Int("cardId"), row.Int("elv")));
        return new()
        {
            name = "構築済みデッキデータ",
            createTime = (int)UnixTime.Now(),
            card = [.. cards.OrderBy(card => card.GetNumber()).ThenBy(card => card.GetSuit())],
        };
    }

    public static void Reset() => json = MasterRow.Empty;
}
