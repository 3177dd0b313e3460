/*
 * Spends gold and materials on cards and puts the better ones into deck 1, all by taps. Growing
 * feeds, buys and then evolves, each stage starting from home because its first button is there.
 * It picks the next card anew from the client's data, while deck editing fixes its list of changes
 * beforehand. Both rank cards by the same merit.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Support;

// Growing cards, and putting them into the deck.
public sealed partial class Traveller
{
    /// <summary>What growing cards leaves of the gold: the price of a ticket.</summary>
    private const int TicketMoney = 2000;

    public int CardsSynthesized { get; private set; }

    /// <summary>
    /// Note counts this among the prizes won, so it may rise only once an evolution is through.
    /// </summary>
    public int CardsEvolved { get; private set; }

    public int SlotsChanged { get; private set; }

    /// <summary>Feeds spare copies to at most some cards, those that can evolve first, buys what they lack, and evolves what can.</summary>
    public void GrowCards(int most)
    {
        Visit("BtnDeck", "Deck");
        Visit("札合成", "CardList");
        // Gold and copies are read again for each round. MaxBy gives null when no card qualifies,
        // which ends the loop before the limit.
        for (var left = most; left > 0 && UserCardData.All.Where(IsWorthFeeding).MaxBy(Merit) is { } card; left--, CardsSynthesized++)
        {
            TapCard(card.GetId());
            host.Tap("BtnPositive");
            host.WaitFor("札合成完了");
            host.PassBoards();
        }

        GoHome();
        // Buy starts and ends at home, so this has to stand between the two visits to the deck.
        while (MaterialToBuy() is { } offer)
        {
            Buy(offer.id);
        }

        Visit("BtnDeck", "Deck");
        Visit("札覚醒", "CardList");
        for (; UserCardData.All.Where(CanAffordEvolution).MaxBy(Merit) is { } card; CardsEvolved++)
        {
            TapCard(card.GetId());
            host.Tap("覚醒する");
            host.WaitForScreen("EvolveResult");
            TapThrough("EvolveResult");
            PassBoards();
        }

        GoHome();
        Note($"has synthesized {CardsSynthesized} and evolved {CardsEvolved} cards; {UserCardData.All.Count(static card => card.CanEvolve())} wait for materials");
    }

    /// <summary>Puts at most some cards into the deck that are further evolved or rarer than those in their slots.</summary>
    public void EditDeck(int most)
    {
        var deck = DeckData.GetDeck(1)!;
        Card InSlotOf(Card card) => UserCardData.Get(deck.GetCard(card.GetNumber(), card.GetSuit()).GetId())!;
        // Only a strictly higher merit replaces a card, so equals stay. Sorting comes before
        // DistinctBy to keep the best of several candidates for one slot, and Take then counts
        // slots, not candidates.
        var changes = UserCardData.All.Where(card => card.GetId() < CardCodes.JOKER && Merit(card).CompareTo(Merit(InSlotOf(card))) > 0)
            .OrderByDescending(Merit).Select(card => (Out: InSlotOf(card).GetId(), In: card.GetId())).DistinctBy(static change => change.Out).Take(most).ToList();
        if (changes.Count == 0)
        {
            return;
        }

        Visit("BtnDeck", "Deck");
        Visit("UI_DE_30003000_DeckEdit", "DeckList");
        host.Tap(deck.name);
        Visit("すべての札", "DeckEdit");
        foreach (var change in changes)
        {
            TapCard(change.Out);
            host.WaitForScreen("DeckEditCardList");
            TapCard(change.In);
            Visit("入れ替える", "DeckEdit");
        }

        host.Tap("保存");
        host.Answer("保存しました。", "閉じる");
        GoHome();
        SlotsChanged += changes.Count(change => DeckData.IsUse(change.In));
        Note($"has changed {SlotsChanged} slots");
    }

    /// <summary>
    /// Negative below 2000 gold, and then even a step that costs nothing is refused.
    /// </summary>
    private static int SpareGold => UserData.GetGold() - TicketMoney;

    /// <summary>
    /// Tuples compare from the left, so (1, 2) beats (0, 5) despite the lower rarity.
    /// </summary>
    private static (int Evolution, int Rarity) Merit(Card card) => (card.evoLv, card.GetRare());

    /// <summary>
    /// Reckons with all copies at once: 3 copies at 500 gold need 1500 spare, thus 3500 in hand.
    /// </summary>
    private static bool IsWorthFeeding(UserCardData card) =>
        card.GetSynthesisCount() is > 0 and var copies && copies * card.GetSynthesizeGold() <= SpareGold
        && (card.isEvolve() || DeckData.IsUse(card.GetId()));

    private static bool CanAffordEvolution(UserCardData card) => card.CanEvolveWithItem() && card.GetNextEvolveNeedGold() <= SpareGold;

    private void TapCard(int id)
    {
        host.TapInList($"the card {id}", () => ScreenObjects.All().Where(item => (item.Get<ViewComponent>()?.GetView() as SynthesisItem)?.GetCard()?.GetId() == id));
        host.Settle();
    }
}
