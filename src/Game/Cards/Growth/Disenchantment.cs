using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Cards;

/// <summary>Copies that are to be disenchanted, and what they yield. Confirmation, request and result all read the same one.</summary>
public sealed class Disenchantment
{
    /// <summary>The materials of the suits, in the order in which they are shown.</summary>
    public static readonly IReadOnlyList<int> Marks = [ItemIds.ID_MAT_H, ItemIds.ID_MAT_C, ItemIds.ID_MAT_D, ItemIds.ID_MAT_S];

    public Disenchantment(IEnumerable<(UserCardData Card, int Copies)> cards)
    {
        var going = cards.Where(static entry => entry.Copies >= 1).ToList();
        Entries = going.ConvertAll(static entry => new UserCardData.IDSList(entry.Card.GetId(), entry.Copies, 0));
        Rarest = going.Select(static entry => new Card(entry.Card)).MaxBy(static card => card.GetRare());
        Yield =
        [
            .. going.SelectMany(static entry => entry.Card.GetDisenchantItems(), static (entry, item) => (Id: item.GetId(), Count: item.count * entry.Copies))
                .GroupBy(static part => part.Id, static (id, parts) => new Item(id, parts.Sum(static part => part.Count)))
                .Where(static item => item.count != 0),
        ];
    }

    public List<UserCardData.IDSList> Entries { get; }

    /// <summary>The card that stands for all of them; null when none goes.</summary>
    public Card? Rarest { get; }

    /// <summary>What the player gets, each kind of item once.</summary>
    public IReadOnlyList<Item> Yield { get; }

    public int Copies => Entries.Sum(static entry => entry.count);

    /// <summary>How many copies may go: a card that is needed somewhere, or locked, keeps one.</summary>
    public static int SpareCopies(UserCardData card)
    {
        var isNeeded = DeckData.IsUse(card.GetId()) || UserData.GetHelper() == card.GetId() || DefaultDeckData.IsDefault(card);
        return card.count - (isNeeded || card.isLock ? 1 : 0);
    }

    /// <summary>The place of a suit's material among <see cref="Marks"/>; -1 for any other item.</summary>
    public static int MarkOf(Item item) => Marks.ToList().IndexOf(item.GetId());

    public int YieldOf(int itemId) => Yield.FirstOrDefault(item => item.GetId() == itemId)?.count ?? 0;
}
