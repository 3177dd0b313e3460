using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>Asks whether one card shall take the place of another.</summary>
public class ReplaceConfirmDialog : CommonDialog
{
    public ReplaceConfirmDialog() : this("deck/UI_Board_00002600_CardCompare")
    {
    }

    /// <summary>The layout has a place for each of the two banners.</summary>
    public ReplaceConfirmDialog(string path, string before = "Dst", string after = "Src") : base(path) =>
        cardPanel = [PanelIn(before, "Label_Before"), PanelIn(after, "Label_After")];

    /// <summary>The banners of the card in place and of the card offered.</summary>
    protected IReadOnlyList<CardBannerPanel> cardPanel { get; }

    public virtual void Show(UserCardData before, UserCardData after)
    {
        cardPanel[0].SetData(before);
        cardPanel[1].SetData(after);
        Show();
    }

    private CardBannerPanel PanelIn(string place, string label)
    {
        var panel = Need<View>(place).Need<CardBannerPanel>("UI_DE_10002000_CardBannerPanel");
        panel.ShowChangeLabel(false);
        panel.Need<View>(label).SetVisible(true);
        return panel;
    }
}
