using Quorvel.Server.Accounts;
using Quorvel.Server.Api;
using Quorvel.Server.Cards;
using Quorvel.Server.Items;
using Quorvel.Server.Master;
using Quorvel.Server.Missions;

namespace Quorvel.Server.Quests;

/// <summary>Everything that a quest brings; the gold stands apart from the items.</summary>
public sealed record QuestOutcome
{
    public IReadOnlyList<Item> Items { get; init; } = [];

    public IReadOnlyList<Item> CardBonus { get; init; } = [];

    public IReadOnlyList<Item> DeckBonus { get; init; } = [];

    public int Experience { get; init; }

    public int Gold { get; init; }
}

/// <summary>Works out and books what a quest brings.</summary>
public static class QuestReward
{
    private const int MaxBoxes = 99;
    private const int MaxItems = 999;
    private const int MaxGold = 99_999;

    // The tutorial's board has no chests, but a player's first result should have some to open.
    private const int TutorialBoxes = 3;

    // The Redraw cards and the Seven-kill cards, which do not grow.
    private static readonly int[] FixedNumbers = [2, 7];

    /// <summary>What the board gave comes from the client, so only what this quest can give counts, and within limits.</summary>
    public static QuestOutcome Settle(PlayerCall call, Quest quest, bool isCleared, IReadOnlyList<Item> found, int boxes)
    {
        // The tutorial costs nothing, so it pays once.
        if (quest.IsTutorial && (!isCleared || call.Player.Quests[quest.Id] > 0))
        {
            call.Player.Quests[quest.Id] += isCleared ? 1 : 0;
            return new QuestOutcome();
        }

        var random = call.World.Random;
        var byOrigin = found.ToLookup(item => quest.BoardItems.Contains(item.Id));
        if (byOrigin[false].Any())
        {
            var foreign = string.Join(", ", byOrigin[false].Select(item => item.Id).Distinct());
            call.World.Options.Report($"Quest {quest.Id} gives no item {foreign}, so player {call.Player.Id} gets none.");
        }

        var claimed = WithinLimits(byOrigin[true]).ToList();
        var gold = claimed.Where(item => item.Id == Item.Gold).Sum(item => item.Count);
        var items = claimed.FindAll(item => item.Id != Item.Gold);

        var outcome = new QuestOutcome { Items = items, Gold = gold };
        if (isCleared)
        {
            List<Item> Draw(int count) => [.. Enumerable.Range(0, count).Select(_ => quest.Rewards.DrawBox(random))];
            var deck = DeckCards(call);
            outcome = new QuestOutcome
            {
                Items = [.. items, .. Draw(Math.Clamp(boxes, quest.IsTutorial ? TutorialBoxes : 0, MaxBoxes))],
                CardBonus = Draw(quest.CardBonus.Boxes(deck.Count(HasFullChance))),
                DeckBonus = Draw(quest.DeckBonus.Boxes(deck.Sum(card => card.Level.Luck(card.Owned.Chance)))),
                Experience = quest.Rewards.Experience,
                Gold = gold + quest.Rewards.Gold,
            };
            if (call.Player.Quests[quest.Id]++ == 0 && call.Master.Quests.LeadsOn(quest.Id))
            {
                call.Player.Badges[Badge.Quests] = call.Now;
            }

            call.Count(MissionEvent.FUNC_QUEST_CLEAR, x: quest.Id);
        }

        var source = new Source("クエスト報酬");
        IEnumerable<Item> given = [.. outcome.Items, .. outcome.CardBonus, .. outcome.DeckBonus, new Item(Item.Gold, outcome.Gold)];
        foreach (var item in given.Where(item => item.Count > 0))
        {
            call.Grant(item, source);
        }

        call.GainExperience(outcome.Experience);
        return outcome;
    }

    /// <summary>A limit holds for all entries of an id together.</summary>
    private static IEnumerable<Item> WithinLimits(IEnumerable<Item> found)
    {
        Dictionary<int, int> taken = [];
        foreach (var (id, claimed) in found)
        {
            var count = Math.Min(claimed, (id == Item.Gold ? MaxGold : MaxItems) - taken.GetValueOrDefault(id));
            if (count > 0)
            {
                taken[id] = taken.GetValueOrDefault(id) + count;
                yield return new Item(id, count);
            }
        }
    }

    private static List<(OwnedCard Owned, CardLevel Level)> DeckCards(PlayerCall call) =>
        [.. (call.Player.FindDeck(call.Player.Quest!.Deck)?.Cards ?? [])
            .Select(call.Player.FindCard)
            .OfType<OwnedCard>()
            .Select(card => (card, call.Master.Cards[card.Id].At(card.Evolution)))];

    private static bool HasFullChance((OwnedCard Owned, CardLevel Level) card) =>
        card.Owned.Chance >= card.Level.MaxChance && !FixedNumbers.Contains(card.Level.Number);
}
