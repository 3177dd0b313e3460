using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Shop;

/// <summary>Base of the dialogs that ask before a purchase. The positive button closes the dialog and buys.</summary>
public abstract class ShopBoardBase(string path) : CommonDialog(path)
{
    private BuyItem? onComplete;

    public delegate void BuyItem(bool result);

    /// <summary>The row of the shop that is bought.</summary>
    protected ShopData item { get; private set; } = null!;

    public void SetOnCompleteCallback(BuyItem? callback) => onComplete = callback;

    public virtual void Show(ShopData item)
    {
        this.item = item;
        SetOnPositiveClickListener(buy);
        base.Show();
    }

    protected virtual void buy() => IfAffordable(() => ApiRequest.BuyItem(item.id, 1, false, () => Report(true), ReportRefusal));

    /// <summary>Shows what follows a purchase. The dialog itself has gone by then.</summary>
    protected virtual void BuyResult(bool result)
    {
    }

    protected void Report(bool result)
    {
        BuyResult(result);
        onComplete?.Invoke(result);
    }

    protected bool ReportRefusal(JSONObject error)
    {
        Report(false);
        return Prices.ShowRefusal(error, null);
    }

    protected void IfAffordable(Action purchase)
    {
        if (item.needItem is { } price && !UserItemData.IsValid(price))
        {
            DialogController.ShowAlert("アイテム購入", Prices.ShortageOf(price), () => Report(false));
        }
        else
        {
            purchase();
        }
    }

    /// <summary>Fills in what is bought and for what.</summary>
    protected void Describe(ShopData goods, string icon = "Img_Icon")
    {
        var price = goods.needItem;
        Need<ImageView>(icon).SetImageSource(goods.Picture());
        Write("TxtMessage_SubTitle", $"{goods.Name()}を購入しますか？");
        Write("TxtMessage_Note", goods.desc);
        Write("TxtMessage_Price", price is null ? "" : $"{Util.NumberString(price.count)}{price.GetName()}");
        Write("TxtOwned", price is null ? "" : $"所持数 {Util.NumberString(UserItemData.Get(price.GetId()).count)}");
    }
}
