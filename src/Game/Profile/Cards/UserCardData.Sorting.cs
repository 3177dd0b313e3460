/*
 * Compares two cards for sorting, where a negative result puts the first one ahead. The orders by
 * a value go through Descending, which settles ties by number, then suit, then id. FirstDifference
 * joins such steps. Only SortCanEvolve can return zero for cards with different ids.
 */
namespace Quorvel.Game.Profile;

/// <summary>The orders in which the player can see cards.</summary>
public partial class UserCardData
{
    /// <summary>New cards first, then the latest.</summary>
    public static int SortGetTimeDesc(UserCardData a, UserCardData b) =>
        FirstDifference(b.isNew.CompareTo(a.isNew), b.getTime.CompareTo(a.getTime), a.GetId().CompareTo(b.GetId()));

    public static int SortNumberAsc(UserCardData a, UserCardData b) =>
        FirstDifference(a.GetNumber().CompareTo(b.GetNumber()), SortSuitAsc(a, b));

    /// <summary>The suits keep their order.</summary>
    public static int SortNumberDesc(UserCardData a, UserCardData b) =>
        FirstDifference(b.GetNumber().CompareTo(a.GetNumber()), SortSuitAsc(a, b));

    public static int SortAttackDesc(UserCardData a, UserCardData b) => Descending(a, b, static card => card.GetAtk());

    public static int SortDefenceDesc(UserCardData a, UserCardData b) => Descending(a, b, static card => card.GetDef());

    public static int SortRarityDesc(UserCardData a, UserCardData b) => Descending(a, b, static card => card.GetRare());

    public static int SortChanceDesc(UserCardData a, UserCardData b) => Descending(a, b, static card => card.GetLuck());

    public static int SortEvolveDesc(UserCardData a, UserCardData b) => Descending(a, b, static card => card.evoLv);

    public static int SortIDAsc(UserCardData a, UserCardData b) => a.GetId().CompareTo(b.GetId());

    /// <summary>Cards that can evolve first; nothing else counts.</summary>
    public static int SortCanEvolve(UserCardData a, UserCardData b) => b.CanEvolve().CompareTo(a.CanEvolve());

    /// <summary>
    /// The operands are swapped so that the greater key leads: with keys 5 and 3, comparing 3 to 5
    /// is negative and puts a first. Equal keys fall back to the ascending number order.
    /// </summary>
    private static int Descending(UserCardData a, UserCardData b, Func<UserCardData, int> key) =>
        FirstDifference(key(b).CompareTo(key(a)), SortNumberAsc(a, b));

    private static int SortSuitAsc(UserCardData a, UserCardData b) =>
        FirstDifference(a.GetSuit().CompareTo(b.GetSuit()), a.GetId().CompareTo(b.GetId()));

    /// <summary>
    /// Zero means that a step found no difference, so 0, -1, 1 yields -1. Arguments are evaluated
    /// before the call, so later comparisons run even when the first decides.
    /// </summary>
    private static int FirstDifference(int first, int second, int third = 0) =>
        first != 0 ? first : second != 0 ? second : third;
}
