using Quorvel.Game.Widgets;

namespace Quorvel.Game.Menu;

/// <summary>One reward of a mission.</summary>
public sealed class MissionItemView : MiniItemViewBase;
