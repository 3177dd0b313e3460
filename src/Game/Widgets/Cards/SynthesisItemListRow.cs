/*
 * Fills a banner's title, count, note and icon; each setter writes straight to its own child view,
 * so they can be called in any order.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>A banner of a material that can be pressed.</summary>
[Vocabulary]
public sealed class SynthesisItemListRow() : ButtonView("deck/ui/DeckEdit_Common/UI_DE_10002100_ItemBannerPanel")
{
    public void SetTitle(string title) => Write("Text_Name", title);

    /// <summary>
    /// Changes only the title; count, note and icon keep what they had.
    /// </summary>
    public void SetData(DeckData.Deck deck) => SetTitle(deck.name);

    public void SetCountValue(int count) => Write("Text_Sheets", count.ToString());

    public void SetDesc(string desc) => Write("Text_Note", desc);

    public void SetIcon(string path) => Need<ImageView>("Img_Icon").SetImageSource(path);
}
