namespace Quorvel.Tools.Battles;

/// <summary>What many battles say together.</summary>
internal static class Figures
{
    public static double Percent<T>(this IReadOnlyCollection<T> all, Func<T, bool> condition) => 100.0 * all.Count(condition) / all.Count;

    /// <summary>The value in the middle, to be printed; a dash when there is none.</summary>
    public static string Median(this IEnumerable<int> values) =>
        values.Order().ToList() is { Count: > 0 } sorted ? $"{sorted[sorted.Count / 2]}" : "-";
}
