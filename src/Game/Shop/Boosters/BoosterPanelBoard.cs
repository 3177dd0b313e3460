using Quorvel.Game.Framework;

namespace Quorvel.Game.Shop;

/// <summary>A dialog with one button that leads to a booster.</summary>
[Vocabulary]
public sealed class BoosterPanelBoard() : CommonDialog("booster/ui/UI_GC_00031000_GachaPanel")
{
    public void SetOnBoosterClickListener(Action onClick) =>
        Need<ButtonView>("UI_Btn_40003200_GoGacha").SetOnClickListener(_ => onClick());
}
