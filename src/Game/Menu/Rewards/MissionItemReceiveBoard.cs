using Quorvel.Game.Widgets;

namespace Quorvel.Game.Menu;

/// <summary>Shows what a mission has just given.</summary>
public sealed class MissionItemReceiveBoard : MiniItemListBoardBase<MissionItemView>;
