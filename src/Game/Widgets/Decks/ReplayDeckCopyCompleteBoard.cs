namespace Quorvel.Game.Widgets;

/// <summary>Tells that the copy of a deck is stored.</summary>
public sealed class ReplayDeckCopyCompleteBoard() : ReplayDeckConfirmBoardBase("replay/ui/UI_RP_00012000_Copy_Checked");
