using Quorvel.Game.Framework;

namespace Quorvel.Game.Widgets;

/// <summary>Says that none of the player's cards fits a slot of a deck.</summary>
public sealed class NoneCardBoard() : CommonDialog("deck/ui/DeckEdit_Common/UI_DE_40004000_NoneCard");
