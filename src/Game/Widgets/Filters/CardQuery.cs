using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>How the player wants a list of cards: one category, and for each family of cards a filter and an order.</summary>
public sealed class CardQuery
{
    public CardCategory Category { get; set; } = CardCategory.All;

    public Family Creatures { get; } = new("Default", CardChoices.Races, CardChoices.CreatureSorts) { SortCode = CardChoices.SORT_GETTIME };

    public Family Summons { get; } = new("Summon", CardChoices.Hands, CardChoices.SummonSorts) { SortCode = CardChoices.SORT_HAND_HAND };

    public Family Spells { get; } = new("Magic", CardChoices.Effects, CardChoices.SpellSorts);

    /// <summary>The filter and order in force; the list of all cards uses those of the creatures.</summary>
    public Family Current => Category switch
    {
        CardCategory.Summon => Summons,
        CardCategory.Magic => Spells,
        _ => Creatures,
    };

    private Family[] Families => [Creatures, Summons, Spells];

    /// <summary>The number decides, so empty slots have a category too. The cards that every deck holds are only among all.</summary>
    public static CardCategory CategoryOf(Card card) => card.GetNumber() switch
    {
        1 or 11 or 12 or 13 => CardCategory.High,
        3 or 5 or 6 or 8 or 10 => CardCategory.Low,
        4 or 9 => CardCategory.Magic,
        > 13 => CardCategory.Summon,
        _ when card.IsJoker() => CardCategory.Magic,
        _ => CardCategory.All,
    };

    /// <summary>The cards of the category that pass its filter, in the order in which they came.</summary>
    public IEnumerable<UserCardData> Narrow(IEnumerable<UserCardData> cards)
    {
        var passes = Current.Filter.Passes;
        return cards.Where(card => IsInCategory(card) && passes(card));
    }

    /// <summary>Cards that compare equal keep their order.</summary>
    public IEnumerable<UserCardData> Sort(IEnumerable<UserCardData> cards) => cards.Order(Comparer<UserCardData>.Create(Current.Order.Compare));

    /// <summary>Takes up the orders that were stored under tags which begin alike; filters are never stored.</summary>
    public void LoadSorts(string scene, string tagStart)
    {
        foreach (var family in Families)
        {
            if (int.TryParse(UserApplicationData.GetOptions(scene, tagStart + family.Tag), out var code))
            {
                family.SortCode = code;
            }
        }
    }

    public void StoreSorts(string scene, string tagStart)
    {
        foreach (var family in Families)
        {
            UserApplicationData.SetOptions(scene, tagStart + family.Tag, family.SortCode.ToString());
        }

        UserApplicationData.Save();
    }

    private bool IsInCategory(Card card) => Category == CardCategory.All || Category == CategoryOf(card);

    /// <summary>What can be chosen for one family of cards, and what is chosen.</summary>
    public sealed class Family(string tag, Choices<FilterChoice> filters, Choices<SortChoice<UserCardData>> sorts)
    {
        public string Tag => tag;

        public Choices<FilterChoice> Filters => filters;

        public Choices<SortChoice<UserCardData>> Sorts => sorts;

        public int FilterCode { get; set; }

        public int SortCode { get; set; }

        public FilterChoice Filter => filters[FilterCode];

        public SortChoice<UserCardData> Order => sorts[SortCode];
    }
}
