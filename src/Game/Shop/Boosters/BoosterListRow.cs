/*
 * Fills the larger kind of booster row, which adds a strip of card icons and a details button to
 * the base's banner and buy buttons. The base's SetBooster stores the booster and calls
 * SetPickupIcons; the address of the details page comes separately through SetUrl and is read only
 * when the button is pressed.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Shop;

/// <summary>The row of a booster with the cards that it advertises, and a way to its page.</summary>
public sealed class BoosterListRow : BoosterListRowBase
{
    private const int IconGap = 32;

    private readonly ScrollView pickup;
    private readonly LinearLayout _icons;
    private string? urlDetail;

    public BoosterListRow() : base("booster/ui/UI_GC_00031000_Gacha_BannerPanel")
    {
        _icons = Need<LinearLayout>("Content");
        _icons.SetOrientation(LinearLayout.HORIZONTAL);
        _icons.SetHorizontalMargin(IconGap);
        pickup = Need<ScrollView>("Scroll View");
        SetOnDetailClickListener(_ => ShowDetails());
    }

    public void SetOnDetailClickListener(OnClick? listener) => Need<ButtonView>("Btn_Details").SetOnClickListener(listener);

    public override void SetUrl(string? url) => urlDetail = url;

    /// <summary>The booster with every price, and what the player has of it.</summary>
    public string MakeDescription() => booster?.name + string.Concat(booster?.quantity.Select(static option =>
        $"\n{option.quantity}パック : {option.needItem} 所持数:{Util.NumberString(UserItemData.Get(option.needItem.GetId()).count)}") ?? []);

    public override void SetPickupIcons(IReadOnlyList<int> ids)
    {
        // A row can be bound again to another booster, so the icons of the last one are detached
        // and destroyed first. The count is read anew on each turn because it shrinks.
        while (_icons.GetChildCount() > 0)
        {
            var last = _icons.GetChildAt(_icons.GetChildCount() - 1);
            _icons.RemoveView(last);
            last.Destroy();
        }

        foreach (var id in ids)
        {
            var slot = new View("booster/ui/Pickup");
            slot.Need<CardIcon>("Img_Face").SetCard(new(id, Card.MAX_EVOLVE_LV));
            slot.SetOnClickListener(_ => CardDetailBoard.ShowDetail(new(id, Card.MAX_EVOLVE_LV)));
            _icons.AddView(slot);
        }

        // A reused row may still be scrolled to where the last booster left it.
        pickup.SetScrollPosition(0, false);
    }

    private void ShowDetails()
    {
        // Without an address or a booster the press does nothing.
        if (!string.IsNullOrEmpty(urlDetail) && booster is not null)
        {
            DialogController.CreateDialog<BoosterDetailBoard>().Show(urlDetail, booster.name);
        }
    }
}
