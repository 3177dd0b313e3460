/*
 * Takes a player through a quest: Enter checks and charges the entry and stores the open quest on
 * the player, UseItem pays for items during it, and Exit settles the result and clears it. The
 * player's Quests map counts clears by quest id, and an entry of 0 means entered but not yet
 * cleared.
 */
using Quorvel.Server.Accounts;
using Quorvel.Server.Api;
using Quorvel.Server.Items;
using Quorvel.Server.Master;

namespace Quorvel.Server.Quests;

public static class QuestCalls
{
    /// <summary>
    /// A quest entered twice and never cleared appears under challenged but not under detail.
    /// </summary>
    [Get(ApiPath.Quest)]
    public static object List(PlayerCall call) => new
    {
        challenged = call.Player.Quests.Keys,
        detail = call.Player.Quests.Where(quest => quest.Value > 0).Select(quest => new { id = quest.Key, count = quest.Value }),
    };

    [Post(ApiPath.QuestEnter)]
    public static void Enter(PlayerCall call)
    {
        var (player, arguments) = (call.Player, call.Arguments);
        var (id, withTicket) = (arguments.Int("id"), arguments.Has("use_item") && arguments.Flag("use_item"));
        var quest = call.Master.Quests.Find(id);
        Refusal.If(quest is null, ApiError.QuestUnknown);
        Refusal.If(player.IsBusy, ApiError.QuestOpen);

        // Any quest of a random group may come; the group's first one says what it takes.
        var gate = quest.RandomGroup == 0 ? quest : call.Master.Quests.Find(quest.RandomGroup) ?? quest;
        // Having merely entered the parent is not enough, since its count is then still 0.
        Refusal.If(gate.Parent != 0 && player.Quests.GetValueOrDefault(gate.Parent) == 0, ApiError.QuestUnknown);
        Refusal.If(!call.Master.Quests.IsOpen(gate.Id, withTicket, call.Now), ApiError.Closed);
        call.PayEntry(gate, withTicket);

        // The tutorial has a fixed deck, so deck_id is not read for it.
        var deck = player.FindDeck(quest.IsTutorial ? TutorialQuest.Deck : arguments.Int("deck_id"));
        Refusal.If(deck is null, ApiError.Invalid);
        player.Use(deck, call.Now);
        player.Quest = new OpenQuest(id, deck.Id);
        // TryAdd keeps an earlier count, and QuestReward.Settle relies on the entry being there
        // when it reads the count by index.
        player.Quests.TryAdd(id, 0);
        // The lender's card earns its point on entry, however the quest ends. Naming oneself or an
        // unknown player earns nothing and is not refused.
        if (arguments.OptionalInt("player_id") is { } lender && lender != player.Id && call.FindPlayer(lender)?.Player is { } owner)
        {
            owner.FindCard(owner.LentCard)?.BuddyPoints += 1;
        }
    }

    [Post(ApiPath.QuestItemUse)]
    public static void UseItem(PlayerCall call)
    {
        var id = call.Arguments.Int("id");
        // Items can be used only while a quest is open, one per call.
        Refusal.If(call.Player.Quest is null || !call.Master.UsableItems.Contains(id), ApiError.Invalid);
        call.Pay(new Item(id, 1));
    }

    /// <summary>Ends the open quest. Without a report the player gives up and gets nothing.</summary>
    [Post(ApiPath.QuestExit)]
    public static object Exit(PlayerCall call)
    {
        var open = call.Player.Quest ?? throw new Refusal(ApiError.Invalid);
        var outcome = new QuestOutcome();
        // A quest that has left the catalogue meanwhile can only be given up.
        if (call.Arguments.Has("completed") && call.Master.Quests.Find(open.Id) is { } quest)
        {
            var isCleared = call.Arguments.Flag("completed");
            var found = call.Arguments.Items("item_get");
            // A reported failure still passes on what was found on the board, but its box count is
            // taken as 0 and not read from the request.
            outcome = QuestReward.Settle(call, quest, isCleared, found, isCleared ? call.Arguments.Int("count_reward") : 0);
        }

        // This has to follow Settle, which finds the deck for the bonuses through the open quest.
        call.Player.Quest = null;

        return new
        {
            items = outcome.Items,
            cardbonus = outcome.CardBonus,
            deckbonus = outcome.DeckBonus,
            experience = outcome.Experience,
            gold = outcome.Gold,
        };
    }

    private static void PayEntry(this PlayerCall call, Quest gate, bool withTicket)
    {
        // A ticket replaces the stamina cost entirely, so a player with no stamina left can still
        // enter.
        if (withTicket)
        {
            Refusal.If(call.Player.Items.GetValueOrDefault(gate.Ticket.Id) < gate.Ticket.Count, ApiError.TicketsShort);
            call.Pay(gate.Ticket);
            return;
        }

        var (stamina, period) = (call.Player.Stamina, call.Master.SecondsPerStamina);
        // Stamina is worked out for this moment from the level's maximum and the recovery period;
        // having exactly the cost is enough.
        Refusal.If(stamina.Current(call.Level().Stamina, period, call.Now) < gate.Stamina, ApiError.StaminaShort);
        stamina.Spend(gate.Stamina, period, call.Now);
    }
}
