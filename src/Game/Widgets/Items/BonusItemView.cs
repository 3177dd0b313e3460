namespace Quorvel.Game.Widgets;

/// <summary>One item that came with a purchase of boosters.</summary>
public sealed class BonusItemView() : MiniItemViewBase("booster/ui/UI_GC_00013500_Item");
