/*
 * Sells booster packs, single items and prebuilt decks to a player. The request names only ids,
 * counts and places, while prices come from the master tables. Each call first refuses what does
 * not fit the offer, then takes the price with Pay, and only then hands out goods, so a new check
 * belongs before Pay.
 */
using Quorvel.Server.Accounts;
using Quorvel.Server.Api;
using Quorvel.Server.Decks;
using Quorvel.Server.Items;
using Quorvel.Server.Missions;

namespace Quorvel.Server.Shop;

public static class ShopCalls
{
    private static readonly Source Bought = new("ショップ");

    [Post(ApiPath.Booster)]
    public static object OpenBooster(PlayerCall call)
    {
        var booster = call.Master.Boosters.Find(call.Arguments.Int("id"));
        var packs = call.Arguments.Int("repeat");
        // Prices is keyed by the number of packs, so only a number that has a price can be opened.
        if (booster is null || !booster.Prices.TryGetValue(packs, out var price))
        {
            throw new Refusal(ApiError.Invalid);
        }

        var sale = booster.SaleAt(call.Now) ?? throw new Refusal(ApiError.Closed);

        call.Pay(price);
        var source = new Source("ガチャ", booster.Name);
        // Drawing and granting happen inside the query; ToList runs it here exactly once, before
        // the bonus and the mission count.
        var cards = Enumerable.Range(0, BoosterFigures.CardsPerPack * packs).Select(_ =>
        {
            var card = booster.Draw(call.World.Random);
            // Must be asked before Grant, after which the player owns the card in any case.
            var first = !call.Player.Owns(card);
            call.Grant(new Item(card, 1), source);
            return new { id = card, count = 1, first };
        }).ToList();
        // Zero stands for no bonus. Otherwise one item is given per call, however many packs are
        // opened.
        Item[] bonus = sale.Bonus == 0 ? [] : [new Item(sale.Bonus, 1)];
        foreach (var item in bonus)
        {
            call.Grant(item, source);
        }

        call.Count(MissionEvent.FUNC_BOOSTER, packs);
        return new { cards, bonus };
    }

    /// <summary>Sells an item, either into the inventory or, for the two that allow it, to be used at once.</summary>
    [Post(ApiPath.ItemBuy)]
    public static void BuyItem(PlayerCall call)
    {
        const int maxCount = 999;

        var (id, count, use) = (call.Arguments.Int("id"), call.Arguments.Int("count"), call.Arguments.Flag("use"));
        var offer = call.Master.Shop.Items.GetValueOrDefault(id);
        Refusal.If(offer is null || count is < 1 or > maxCount, ApiError.Invalid);
        if (use)
        {
            // An item used at once never enters the inventory, so the checks of window, limit and
            // room are left to the other branch.
            Refusal.If(id is not (ItemIds.ID_CONTINUE or ItemIds.ID_HEALSTAMINA) || count != 1, ApiError.Invalid);
            // Keeps a player from paying for a refill that would change nothing.
            Refusal.If(id == ItemIds.ID_HEALSTAMINA && call.Player.Stamina.SecondsUntilFull(call.Now) == 0, ApiError.StaminaFull);
        }
        else
        {
            Refusal.If(!offer.IsShown || !offer.Window.Contains(call.Now), ApiError.Closed);
            var owned = call.Player.Items.GetValueOrDefault(id);
            // Limits what the player holds, not what was ever bought: with a limit of 10 and 8
            // owned, 2 more pass and 3 are refused. Zero means no limit.
            Refusal.If(offer.Limit > 0 && owned + count > offer.Limit, ApiError.Invalid);
            Refusal.If(!call.HasRoomFor(new Item(id, count)), ApiError.ItemsFull);
        }

        call.Pay(offer.Price.Times(count));
        if (!use)
        {
            call.Grant(new Item(id, count), Bought);
        }
        else if (id == ItemIds.ID_HEALSTAMINA)
        {
            call.Player.Stamina.Refill();
        }
    }

    /// <summary>Sells a deck with all its cards.</summary>
    [Post(ApiPath.PrebuiltDeck)]
    public static void BuyDeck(PlayerCall call)
    {
        var player = call.Player;
        var offer = call.Master.Shop.PrebuiltDecks.GetValueOrDefault(call.Arguments.Int("id"));
        Refusal.If(offer is null, ApiError.Invalid);
        Refusal.If(!offer.Window.Contains(call.Now), ApiError.Closed);
        var places = Enumerable.Range(1, call.Level().Decks).Where(id => player.FindDeck(id) is null);
        // The lowest free place when none is named: with 3 places and decks in 1 and 3, that is 2.
        // If all are taken this gives 0, which the next line refuses because places start at 1.
        var place = call.Arguments.OptionalInt("deck_id") ?? places.FirstOrDefault();
        Refusal.If(!places.Contains(place), ApiError.Invalid);

        call.Pay(offer.Price);
        var slots = new int[DeckSlot.Count];
        foreach (var (id, evolution) in offer.Cards)
        {
            call.Grant(new Item(id, 1), Bought);
            var card = player.FindCard(id)!;
            // A card that the player already had may be evolved further than the offer's; it is
            // never set back.
            card.Evolution = Math.Max(card.Evolution, evolution);
            // The card's own slot decides its position, not its order in the offer.
            slots[call.Master.Cards[id].Slot] = id;
        }

        player.Decks.Add(new Deck
        {
            Id = place,
            Name = offer.Name,
            Cards = slots,
            Thumbnail = slots[0],
            Sleeve = Deck.DefaultSleeve,
            Created = call.Now,
        });
    }
}
