namespace Quorvel.Game.Shop;

/// <summary>The row of a booster that advertises no cards.</summary>
public sealed class BoosterListMiniRow() : BoosterListRowBase("booster/ui/UI_GC_00033000_Gacha_BannerPanel_Mini");
