using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>What the banner of a deck tells about it. Without a deck it stands for the row that makes a new one.</summary>
public sealed class DeckDispData
{
    public const int NUM_RACE = 20;

    public readonly DeckData.Deck? deck;

    /// <summary>How many cards there are of each race.</summary>
    public readonly int[] race = new int[NUM_RACE];
    public readonly string[] racename = [.. Enumerable.Repeat("", NUM_RACE)];

    public DeckDispData(DeckData.Deck? deck)
    {
        this.deck = deck;
        MakeInfo();
    }

    /// <summary>The number of empty slots.</summary>
    public int None { get; private set; }

    /// <summary>The luck of those cards that the player owns.</summary>
    public int chance { get; private set; }

    /// <summary>A slot is empty or holds a card that the player does not own.</summary>
    public bool uncomplete { get; private set; }

    public static int SortDateUseDesc(DeckDispData a, DeckDispData b) => NewerFirst(a.deck!, b.deck!, static deck => deck.useTime);

    public static int SortDateEditDesc(DeckDispData a, DeckDispData b) => NewerFirst(a.deck!, b.deck!, static deck => deck.createTime);

    public void MakeInfo()
    {
        Array.Clear(race);
        None = 0;
        chance = 0;
        uncomplete = false;
        foreach (var card in deck?.card ?? [])
        {
            if (card.GetId() == 0)
            {
                None++;
                uncomplete = true;
                continue;
            }

            race[card.GetRace()]++;
            racename[card.GetRace()] = card.GetRaceString();
            var owned = UserCardData.Get(card.GetId());
            chance += owned?.GetLuck() ?? 0;
            uncomplete |= owned is null;
        }
    }

    private static int NewerFirst(DeckData.Deck a, DeckData.Deck b, Func<DeckData.Deck, int> timeOf) =>
        (timeOf(b), a.id).CompareTo((timeOf(a), b.id));
}
