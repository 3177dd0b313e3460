using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

// The boards for cards differ in their buttons alone.

public abstract class FilterCardBoardBase(Choices<FilterChoice> choices) : ChoiceBoard(choices.Title, choices.All);

public abstract class SortCardBoardBase(Choices<SortChoice<UserCardData>> choices) : ChoiceBoard(choices.Title, choices.All);

public sealed class FilterCardBoard() : FilterCardBoardBase(CardChoices.Races);

public sealed class FilterHandBoard() : FilterCardBoardBase(CardChoices.Hands);

public sealed class FilterMagicBoard() : FilterCardBoardBase(CardChoices.Effects);

public sealed class FilterMarkBoard() : FilterCardBoardBase(CardChoices.Suits);

public sealed class FilterNumberBoard() : FilterCardBoardBase(CardChoices.Numbers);

public sealed class SortCardBoard() : SortCardBoardBase(CardChoices.CreatureSorts);

public sealed class SortHandBoard() : SortCardBoardBase(CardChoices.SummonSorts);

public sealed class SortMagicBoard() : SortCardBoardBase(CardChoices.SpellSorts);
