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
        (txtDate, btnSingle, btnMulti) = (Need<TextView>("Text_Date"), Need<ButtonView>("Btn_Single"), Need<ButtonView>("Btn_Multi"));
        singleButtonPosX = btnSingle.GetPosX();
    }

    protected BoosterData? booster { get; private set; }

    /// <summary>What an option is called: the last of many packs counts as a gift.</summary>
    public static string NameOf(BoosterData.Quantity option) => option.quantity == 1 ? "シングルガチャ" : $"{option.quantity - 1}連ガチャ＋１";

    /// <param name="onBuy">Gets the index of the option whose button was pressed.</param>
    public void SetBooster(BoosterData data, Action<int> onBuy)
    {
        booster = data;
        SetTitle(data.name);
        Need<TextView>("Text_Description").SetText(data.description);
        SetBannerImage(data.banner);
        SetPickupIcons(data.pickup);
        btnSingle.SetVisible(false);
        btnMulti.SetVisible(false);
        foreach (var (index, option) in data.quantity.Take(2).Index())
        {
            var (button, x) = option.quantity == 1 ? (btnSingle, singleButtonPosX) : (btnMulti, -singleButtonPosX);
            button.SetVisible(true);
            button.SetPosX(data.quantity.Count == 1 ? 0 : x);
            button.SetText(NameOf(option));
            button.Need<ImageView>("Img_Price").SetImageSource(ItemIcon.PictureOf(option.needItem));
            button.Need<TextView>("Text_Price").SetText($"{option.needItem.count:#,0}");
            button.SetOnClickListener(_ => onBuy(index));
        }
    }

    public void SetTitle(string title) => Need<TextView>("Text_Title").SetText(title);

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
}
