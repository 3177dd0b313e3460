using Quorvel.Game.Framework;

namespace Quorvel.Game.Shop;

/// <summary>Shows the page with a booster's contents and odds.</summary>
public sealed class BoosterDetailBoard() : WebDialog("booster/ui/UI_GC_00032000_GachaDetails");
