/*
 * Ties each list of CardChoices to a board type of its own, so that a board can be created by type
 * without naming its choices. The sealed types pick the list, and the two abstract bases hand its
 * title and entries to ChoiceBoard. What a choice does is defined in CardChoices alone.
 */
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

// The boards for cards differ in their buttons alone.

[Vocabulary]
public abstract class FilterCardBoardBase(Choices<FilterChoice> choices) : ChoiceBoard(choices.Title, choices.All);

[Vocabulary]
public abstract class SortCardBoardBase(Choices<SortChoice<UserCardData>> choices) : ChoiceBoard(choices.Title, choices.All);

[Vocabulary]
public sealed class FilterCardBoard() : FilterCardBoardBase(CardChoices.Races);

[Vocabulary]
public sealed class FilterHandBoard() : FilterCardBoardBase(CardChoices.Hands);

[Vocabulary]
public sealed class FilterMagicBoard() : FilterCardBoardBase(CardChoices.Effects);

[Vocabulary]
public sealed class FilterMarkBoard() : FilterCardBoardBase(CardChoices.Suits);

[Vocabulary]
public sealed class FilterNumberBoard() : FilterCardBoardBase(CardChoices.Numbers);

[Vocabulary]
public sealed class SortCardBoard() : SortCardBoardBase(CardChoices.CreatureSorts);

/// <summary>
/// Unlike the creatures' list, this one orders numbers downwards.
/// </summary>
[Vocabulary]
public sealed class SortHandBoard() : SortCardBoardBase(CardChoices.SummonSorts);

[Vocabulary]
public sealed class SortMagicBoard() : SortCardBoardBase(CardChoices.SpellSorts);
