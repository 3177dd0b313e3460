using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>One button of a filter or sort board.</summary>
public record Choice(int Code, string Label, string? Icon);

public sealed record FilterChoice(int Code, string Label, string? Icon, Predicate<Card> Passes) : Choice(Code, Label, Icon);

public sealed record SortChoice(int Code, string Label, string? Icon, Comparison<UserCardData> Compare) : Choice(Code, Label, Icon);

/// <summary>The buttons of a board, in the order in which they stand.</summary>
public sealed record Choices<T>(string Title, IReadOnlyList<T> All) where T : Choice
{
    /// <summary>What stands for a code that no button has.</summary>
    public T Fallback { get; init; } = All[0];

    public T this[int code] => All.FirstOrDefault(choice => choice.Code == code, Fallback);
}
