namespace Quorvel.Game.Battle.Rules;

/// <summary>
/// The one sort of the battle rules: what compares equal keeps its order, on every machine. It suits the short and
/// mostly sorted lists of a battle.
/// </summary>
internal static class StableSort
{
    public static void SortStable<T>(this List<T> list, Comparison<T> comparison) => list.SortStable(list.Count, comparison);

    /// <summary>Sorts the first items of a list only.</summary>
    public static void SortStable<T>(this List<T> list, int count, Comparison<T> comparison)
    {
        for (var i = 1; i < count; i++)
        {
            var item = list[i];
            var place = i;
            for (; place > 0 && comparison(list[place - 1], item) > 0; place--)
            {
                list[place] = list[place - 1];
            }

            list[place] = item;
        }
    }
}
