/*
 * Holds the rules by which owned cards gain chance, evolve or are broken up into items. Each
 * public method first goes through Take, which checks the card and returns it with the figures of
 * its present evolution. It then checks its own limits, changes the card and counts the act for
 * missions. Copies turn into chance, and enough chance allows the next evolution.
 */
using Quorvel.Server.Accounts;
using Quorvel.Server.Api;
using Quorvel.Server.Items;
using Quorvel.Server.Master;
using Quorvel.Server.Missions;

namespace Quorvel.Server.Cards;

/// <summary>How owned cards grow and go. Each refuses the whole call when it does not fit.</summary>
public static class Growth
{
    /// <summary>Turns copies of a card into chance.</summary>
    public static void Synthesize(this IPlayerScope scope, Item copies)
    {
        var (owned, card) = scope.Take(copies);
        // One copy must remain: of 3 copies, 2 can be used. Disenchant has no such limit.
        Refusal.If(copies.Count > owned.Count - 1, ApiError.CopiesShort);
        var possible = GrowthFormula.SynthesisCount(owned.Count, owned.Chance, card.MaxChance, card.ChancePerCopy);
        Refusal.If(copies.Count > possible, ApiError.ChanceFull);

        scope.Pay(new Item(Item.Gold, card.SynthesisGold).Times(copies.Count));
        owned.Count -= copies.Count;
        owned.Chance += copies.Count * card.ChancePerCopy;
        scope.Count(MissionEvent.FUNC_SYNTHESIS, copies.Count);
    }

    /// <summary>Turns copies of a card into items. Without its last copy the card is gone, and its growth with it.</summary>
    public static void Disenchant(this IPlayerScope scope, Item copies)
    {
        var (owned, card) = scope.Take(copies);
        Refusal.If(copies.Count > owned.Count, ApiError.CopiesShort);
        owned.Count -= copies.Count;
        if (owned.Count == 0)
        {
            // Checked for the last copy alone, so a locked card or one in a deck can still lose
            // its spares.
            scope.CheckNotNeeded(owned);
            scope.Player.Cards.Remove(owned);
        }

        foreach (var item in card.Yield)
        {
            scope.Grant(item.Times(copies.Count), new Source("札分解"));
        }

        scope.Count(MissionEvent.FUNC_DISENCHANT, copies.Count);
    }

    public static void Evolve(this IPlayerScope scope, int id)
    {
        // The count of 1 only satisfies Take; evolving uses up no copy.
        var (owned, _) = scope.Take(new Item(id, 1));
        var steps = scope.Master.Cards[id].Evolutions;
        // With 2 steps, evolutions 0 and 1 can go on and 2 is refused, which also keeps the index
        // below in range.
        Refusal.If(owned.Evolution >= steps.Count, ApiError.FullyEvolved);
        var step = steps[owned.Evolution];
        // Chance is a threshold here and is not spent.
        Refusal.If(owned.Chance < step.Chance, ApiError.ChanceShort);

        scope.Pay(new Item(Item.Gold, step.Gold));
        foreach (var item in step.Items)
        {
            scope.Pay(item);
        }

        owned.Evolution++;
        // Looked up after the increment, so that the skin is that of the evolution just reached; 0
        // means there is none.
        if (scope.Master.Cards[id].At(owned.Evolution).Skin is not 0 and var skin)
        {
            scope.Send("札を覚醒させた記念です", new Item(skin, 1));
        }

        scope.Count(MissionEvent.FUNC_EVOLUTION);
    }

    private static (OwnedCard Owned, CardLevel Card) Take(this IPlayerScope scope, Item copies)
    {
        var card = scope.Master.Cards.Find(copies.Id);
        Refusal.If(card is null, ApiError.CardUnknown);
        Refusal.If(card.IsInEveryDeck, ApiError.CardInEveryDeck);
        var owned = scope.Player.FindCard(copies.Id);
        Refusal.If(owned is null, ApiError.CardNotOwned);
        // A negative count would pass the callers' upper limits and add copies instead of removing
        // them.
        Refusal.If(copies.Count < 1, ApiError.Invalid);
        return (owned, card.At(owned.Evolution));
    }

    private static void CheckNotNeeded(this IPlayerScope scope, OwnedCard card)
    {
        var player = scope.Player;
        Refusal.If(card.IsLocked, ApiError.CardLocked);
        Refusal.If(scope.Master.StarterDecks[player.Character].Contains(card.Id), ApiError.CardInStarterDeck);
        Refusal.If(
            player.LentCard == card.Id || player.Decks.Exists(deck => deck.Cards.Contains(card.Id)), ApiError.CardInUse);
    }
}
