using Quorvel.Game.Widgets;

namespace Quorvel.Game.Menu;

/// <summary>Shows what a mission will give.</summary>
public sealed class MissionItemListBoard() : MiniItemListBoardBase<MissionItemView>("mission/ui/UI_Mi_30000500_Receive");
