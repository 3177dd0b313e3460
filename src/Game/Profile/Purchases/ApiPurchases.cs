using Quorvel.Engine.Platform;
using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

public delegate void OnCompleteBuyBooster(List<BuyCard> getItems, List<Item> getBonus);

/// <summary>The calls by which the player buys things for others of the game. What is kept of the player follows at once.</summary>
public static class ApiPurchases
{
    extension(ApiRequest)
    {
        /// <summary>Buys some packs of a booster for one of its prices.</summary>
        public static void BuyBooster(int id, int rep, Item useItem, OnCompleteBuyBooster callback, ApiRequest.OnError? onError)
        {
            var body = new JSONClass { ["id"] = id, ["repeat"] = rep };
            ApiRequest.Post(ApiPath.Booster, body, response =>
            {
                UserItemData.Remove(useItem);
                var cards = response["ret"]["cards"].Childs
                    .Select(static card => new BuyCard(new Item(card["id"].AsInt, card["count"].AsInt), card["first"].AsBool)).ToList();
                cards.ForEach(UserCardData.Add);
                var bonus = response["ret"]["bonus"].Items().ToList();
                bonus.ForEach(UserItemData.Add);
                UserData.ClearCache();
                TrackSpending($"BOOSTER_{id}_{rep}", BoosterData.Get(id)?.GetQuantity(rep)?.needItem);
                callback(cards, bonus);
            }, onError);
        }

        /// <summary>Buys items of the shop, to keep or to use at once. A purchase repeated under its nonce is paid once.</summary>
        public static void BuyItem(int id, int count, bool use, Action callback, ApiRequest.OnError? onError, string? nonce = null)
        {
            var body = new JSONClass { ["id"] = id, ["count"] = count, ["use"] = use };
            ApiRequest.PostOnce(ApiPath.ItemBuy, body, nonce ?? ApiRequest.GenerateNonce(0), _ =>
            {
                var price = ShopData.Get(id)?.needItem;
                if (price is not null)
                {
                    UserItemData.Remove(price.GetId(), price.count * count);
                }

                if (!use)
                {
                    UserItemData.Add(new(id, count));
                }
                else if (id == ItemIds.ID_HEALSTAMINA)
                {
                    UserData.HealStamina();
                }

                UserData.ClearCache();
                TrackSpending($"ITEM_{id}", price);
                callback();
            }, onError);
        }

        /// <summary>Buys an item to use it at once. Stamina that has filled up while the player was asked is not sold.</summary>
        public static void BuyUseItem(int id, Action callback) => BuyItem(id, 1, true, callback, static error =>
        {
            var isFull = ApiRequest.ShowExpectedError(error, null, ErrorCode.STAMINA_FULL);
            if (isFull)
            {
                UserData.ClearCache();
                UserData.Load(null);
            }

            return isFull;
        });

        /// <summary>Buys a ready-made deck, to be kept under the first free number.</summary>
        public static void BuyDeck(int id, Action callback, ApiRequest.OnError? onError) => BuyDeck(id, 0, callback, onError);

        /// <summary>Buys a ready-made deck, to be kept under a number; 0 leaves that to the server.</summary>
        public static void BuyDeck(int id, int deckID, Action callback, ApiRequest.OnError? onError)
        {
            var body = new JSONClass { ["id"] = id };
            if (deckID > 0)
            {
                body["deck_id"] = deckID;
            }

            ApiRequest.Post(ApiPath.PrebuiltDeck, body, _ =>
            {
                var price = PrebuiltDeckData.Get(id)?.needItem;
                if (price is not null)
                {
                    UserItemData.Remove(price);
                }

                UserCardData.ClearCache();
                DeckData.ClearCache();
                UserData.ClearCache();
                TrackSpending($"DECK_{id}", price);
                callback();
            }, onError);
        }
    }

    private static void TrackSpending(string name, Item? price)
    {
        if (price?.IsCrystal() == true)
        {
            PlatformServices.Analytics.Track("spend", ("item", name), ("currency", "CRYSTAL"), ("amount", price.count));
        }
    }
}
