namespace Quorvel.Game.Widgets;

/// <summary>The items that came with a purchase of boosters.</summary>
public sealed class BonusItemBoard() : MiniItemListBoardBase<BonusItemView>("booster/ui/UI_GC_00013000_BonusCheck");
