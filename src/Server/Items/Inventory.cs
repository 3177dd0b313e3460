using Quorvel.Server.Accounts;
using Quorvel.Server.Api;
using Quorvel.Server.Cards;

namespace Quorvel.Server.Items;

/// <summary>The only ways in which a player gets or spends anything.</summary>
public static class Inventory
{
    public const int HistoryRows = 300;

    /// <summary>Gives an item. A pack gives its contents instead, those of packs inside it too.</summary>
    public static void Grant(this IPlayerScope scope, Item item, Source source)
    {
        if (scope.Master.Packs.Contains(item.Id))
        {
            foreach (var content in scope.Master.Packs[item.Id])
            {
                scope.Grant(content.Times(item.Count), source with { Pack = item.Id });
            }

            return;
        }

        var player = scope.Player;
        Remember(player.History, new HistoryRow(item, scope.Now, source));
        switch (item.Id)
        {
            case Item.Crystal:
                player.FreeCrystals = player.FreeCrystals.Plus(item.Count);
                break;
            case Item.Gold:
                player.Gold = player.Gold.Plus(item.Count);
                break;
            case >= Item.FirstCard:
                scope.GrantCard(item, source);
                break;
            default:
                player.Items[item.Id] = player.Items.GetValueOrDefault(item.Id).Plus(item.Count);
                break;
        }
    }

    /// <summary>False when some of it would be lost, as nobody can have more than <see cref="Totals.Most"/> of a thing.</summary>
    public static bool HasRoomFor(this IPlayerScope scope, params IEnumerable<Item> items) => items
        .SelectMany(scope.Unpack)
        .GroupBy(item => item.Id, item => (long)item.Count)
        .All(item => scope.Player.CountOf(item.Key) + item.Sum() <= Totals.Most);

    /// <summary>Puts a gift into the present box.</summary>
    public static Present Send(this IPlayerScope scope, string message, params IReadOnlyList<Item> items)
    {
        var present = new Present(++scope.Player.LastPresentId, message, items);
        scope.Player.Presents.Add(present);
        scope.Player.Badges[Badge.Presents] = scope.Now;
        return present;
    }

    /// <summary>Takes a price, or refuses the call when the player cannot pay it.</summary>
    public static void Pay(this IPlayerScope scope, Item price)
    {
        var player = scope.Player;
        switch (price.Id)
        {
            case Item.Crystal:
                Refusal.If(player.FreeCrystals + player.PaidCrystals < price.Count, ApiError.CrystalsShort);
                var free = Math.Min(player.FreeCrystals, price.Count);
                player.FreeCrystals -= free;
                player.PaidCrystals -= price.Count - free;
                break;
            case Item.Gold:
                Refusal.If(player.Gold < price.Count, ApiError.GoldShort);
                player.Gold -= price.Count;
                break;
            default:
                var left = player.Items.GetValueOrDefault(price.Id) - price.Count;
                Refusal.If(left < 0, ApiError.ItemsShort);
                player.Items[price.Id] = left;
                if (left == 0)
                {
                    player.Items.Remove(price.Id);
                }

                break;
        }
    }

    private static IEnumerable<Item> Unpack(this IPlayerScope scope, Item item) => scope.Master.Packs.Contains(item.Id)
        ? scope.Master.Packs[item.Id].SelectMany(content => scope.Unpack(content.Times(item.Count)))
        : [item];

    private static int CountOf(this Player player, int item) => item switch
    {
        Item.Crystal => player.FreeCrystals,
        Item.Gold => player.Gold,
        >= Item.FirstCard => player.FindCard(item)?.Count ?? 0,
        _ => player.Items.GetValueOrDefault(item),
    };

    /// <summary>Presents have a list of their own on screen, so only presents push presents out.</summary>
    private static void Remember(List<HistoryRow> history, HistoryRow row)
    {
        bool IsAlike(HistoryRow other) => other.Source.IsPresent == row.Source.IsPresent;
        history.Insert(0, row);
        if (history.Count(IsAlike) > HistoryRows)
        {
            history.RemoveAt(history.FindLastIndex(IsAlike));
        }
    }

    private static void GrantCard(this IPlayerScope scope, Item item, Source source)
    {
        var card = scope.Master.Cards[item.Id];
        var owned = scope.Player.FindCard(item.Id);
        if (owned is null)
        {
            owned = new OwnedCard { Id = item.Id, Chance = card.At(0).ChancePerCopy, IsNew = true };
            scope.Player.Cards.Add(owned);
            scope.Player.Badges[Badge.Cards] = scope.Now;
        }

        owned.Count = owned.Count.Plus(item.Count);
        owned.Time = scope.Now;

        // One skin comes with the card, however many copies there are.
        if (card.At(0).Skin is not 0 and var skin)
        {
            scope.Grant(new Item(skin, 1), source);
        }
    }
}
