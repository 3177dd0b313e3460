using Quorvel.Server.Accounts;
using Quorvel.Server.Api;
using Quorvel.Server.Cards;
using Quorvel.Server.Master;

namespace Quorvel.Server.Items;

/// <summary>The only way in which a player gets or spends anything.</summary>
public sealed class Inventory(Player player, MasterTables master, long now)
{
    private const int HistoryRows = 300;

    /// <summary>Gives an item. A pack gives its contents instead, those of packs inside it too.</summary>
    public void Grant(Item item, Source source)
    {
        if (master.Packs.Contains(item.Id))
        {
            foreach (var content in master.Packs[item.Id])
            {
                Grant(content.Times(item.Count), source with { Pack = item.Id });
            }
            return;
        }

        player.History.Insert(0, new HistoryRow(item, now, source));
        if (player.History.Count > HistoryRows)
        {
            player.History.RemoveAt(HistoryRows);
        }
        switch (item.Id)
        {
            case Item.Crystal:
                player.FreeCrystals += item.Count;
                break;
            case Item.Gold:
                player.Gold += item.Count;
                break;
            case >= Item.FirstCard:
                GrantCard(item, source);
                break;
            default:
                player.Items[item.Id] = player.Items.GetValueOrDefault(item.Id) + item.Count;
                break;
        }
    }

    public void Pay(Item price)
    {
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

    private void GrantCard(Item item, Source source)
    {
        var card = master.Cards[item.Id];
        var owned = player.FindCard(item.Id);
        if (owned is null)
        {
            owned = new OwnedCard { Id = item.Id, Chance = card.At(0).ChancePerCopy, IsNew = true };
            player.Cards.Add(owned);
        }
        owned.Count += item.Count;
        owned.Time = now;

        // One skin comes with the card, however many copies there are.
        if (card.At(0).Skin is not 0 and var skin)
        {
            Grant(new Item(skin, 1), source);
        }
    }
}
