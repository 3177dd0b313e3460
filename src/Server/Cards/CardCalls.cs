/*
 * Lists the player's cards and takes requests to change them: Touch and Lock set flags themselves,
 * while synthesizing, disenchanting and evolving are left to the rules in Growth. Items are worked
 * through in order, so an id sent twice meets the count left by its first turn.
 */
using Quorvel.Server.Api;

namespace Quorvel.Server.Cards;

public static class CardCalls
{
    [Get(ApiPath.CardGet)]
    public static object List(PlayerCall call) => call.Player.Cards.Select(card => new
    {
        id = card.Id,
        count = card.Count,
        chance = card.Chance,
        evolution_count = card.Evolution,
        time = card.Time,
        @new = card.IsNew,
        @lock = card.IsLocked,
        buddy_point = card.BuddyPoints,
    });

    /// <summary>The player has looked at these cards.</summary>
    [Post(ApiPath.CardTouch)]
    public static void Touch(PlayerCall call)
    {
        foreach (var id in call.Arguments.Ints("ids"))
        {
            // Ids of cards that the player does not own are passed over without an error.
            call.Player.FindCard(id)?.IsNew = false;
        }
    }

    [Post(ApiPath.CardLock)]
    public static void Lock(PlayerCall call)
    {
        foreach (var change in call.Arguments.Objects("ids"))
        {
            call.Player.FindCard(change.Int("id"))?.IsLocked = change.Flag("lock");
        }
    }

    [Post(ApiPath.CardSynthesize)]
    public static void Synthesize(PlayerCall call)
    {
        foreach (var item in call.Arguments.Items("ids"))
        {
            call.Synthesize(item);
        }
    }

    /// <summary>
    /// Despite the route's name, this takes copies apart for items and combines nothing.
    /// </summary>
    [Post(ApiPath.CardFuse)]
    public static void Disenchant(PlayerCall call)
    {
        foreach (var item in call.Arguments.Items("ids"))
        {
            call.Disenchant(item);
        }
    }

    [Post(ApiPath.CardEvolve)]
    public static void Evolve(PlayerCall call) => call.Evolve(call.Arguments.Int("id"));
}
