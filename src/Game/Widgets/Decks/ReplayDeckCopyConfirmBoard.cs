namespace Quorvel.Game.Widgets;

/// <summary>Asks before a deck is copied.</summary>
public sealed class ReplayDeckCopyConfirmBoard() : ReplayDeckConfirmBoardBase("replay/ui/UI_RP_00011000_Copy_Check");
