using Quorvel.Game.Widgets;

namespace Quorvel.Game.Menu;

/// <summary>One thing that came out of a present.</summary>
public sealed class PresentItemView : MiniItemViewBase;
