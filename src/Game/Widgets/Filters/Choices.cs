using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>One button of a filter or sort board.</summary>
public record Choice(int Code, string Label, string? Icon);

public sealed record FilterChoice(int Code, string Label, string? Icon, Predicate<Card> Passes) : Choice(Code, Label, Icon);

public sealed record SortChoice<T>(int Code, string Label, string? Icon, Comparison<T> Compare) : Choice(Code, Label, Icon);

/// <summary>The buttons of a board, in the order in which they stand.</summary>
public sealed record Choices<T>(string Title, IReadOnlyList<T> All) where T : Choice
{
    /// <summary>What stands for a code that no button has.</summary>
    public T Fallback { get; init; } = All[0];

    public T this[int code] => All.FirstOrDefault(choice => choice.Code == code, Fallback);
}

public static class SortChoices
{
    /// <summary>The rows in the order of a button. Those that it holds for equal stay as they stood.</summary>
    public static List<T> Sort<T>(this Choices<SortChoice<T>> orders, int code, IEnumerable<T> rows) =>
        [.. rows.Order(Comparer<T>.Create(orders[code].Compare))];
}
