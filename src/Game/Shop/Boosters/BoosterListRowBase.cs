using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Shop;

/// <summary>A booster's banner with a button for one pack and one for many.</summary>
public abstract class BoosterListRowBase : View
{
    private readonly TextView txtDate;
    private readonly ButtonView btnSingle;
    private readonly ButtonView btnMulti;
    private readonly float singleButtonPosX;

    protected BoosterListRowBase(string path) : base(path)
    {
        txtDate = Need<TextView>("Text_Date");
        btnSingle = Need<ButtonView>("Btn_Single");
        btnMulti = Need<ButtonView>("Btn_Multi");
        singleButtonPosX = btnSingle.GetPosX();
    }

    protected BoosterData? booster { get; private set; }

    /// <summary>What an option is called: the last of many packs counts as a gift.</summary>
    public static string NameOf(BoosterData.Quantity option) => NameOf(option.quantity);

    /// <param name="onBuy">Gets the index of the option whose button was pressed.</param>
    public void SetBooster(BoosterData data, Action<int> onBuy)
    {
        booster = data;
        SetTitle(data.name);
        Write("Text_Description", data.description);
        SetBannerImage(data.banner);
        SetPickupIcons(data.pickup);
        SetOnSingleClickListener(null);
        SetOnMultiClickListener(null);
        foreach (var (index, option) in data.quantity.Take(2).Index())
        {
            var button = option.quantity == 1 ? btnSingle : btnMulti;
            button.SetText(NameOf(option));
            button.Need<ImageView>("Img_Price").SetImageSource(ItemIcon.PictureOf(option.needItem));
            button.Write("Text_Price", Util.NumberString(option.needItem.count));
            Offer(button, _ => onBuy(index));
        }

        if (data.quantity.Count == 1)
        {
            SetCenterSingleButton();
        }
        else
        {
            SetLeftSingleButton();
        }
    }

    /// <summary>For a row with one button, whichever that is.</summary>
    public void SetCenterSingleButton() => PlaceButtons(0);

    public void SetLeftSingleButton() => PlaceButtons(singleButtonPosX);

    public void SetMultiPackNum(int num) => btnMulti.SetText(NameOf(num));

    /// <summary>A button without a listener is not offered.</summary>
    public void SetOnSingleClickListener(OnClick? listener) => Offer(btnSingle, listener);

    public void SetOnMultiClickListener(OnClick? listener) => Offer(btnMulti, listener);

    public void SetTitle(string title) => Write("Text_Title", title);

    public void SetBannerImage(string path) => Need<ImageView>("Img_Banner").SetImageSource("booster/ui/Banner_Adv/" + path);

    /// <summary>Lays a template of its own over the banner's picture.</summary>
    public void SetBanner(string path) => Need<View>("Img_Banner").AddView(new View("booster/ui/" + path));

    public void SetRemain(string? remain)
    {
        txtDate.SetVisible(!string.IsNullOrEmpty(remain));
        txtDate.SetText(remain ?? "");
    }

    /// <summary>The page about the booster, for rows that can open it.</summary>
    public virtual void SetUrl(string? url)
    {
    }

    public virtual void SetPickupIcons(IReadOnlyList<int> ids)
    {
    }

    private static string NameOf(int packs) => packs == 1 ? "シングルガチャ" : $"{packs - 1}連ガチャ＋１";

    private static void Offer(ButtonView button, OnClick? listener)
    {
        button.SetVisible(listener is not null);
        button.SetOnClickListener(listener);
    }

    private void PlaceButtons(float singleX)
    {
        btnSingle.SetPosX(singleX);
        btnMulti.SetPosX(-singleX);
    }
}
