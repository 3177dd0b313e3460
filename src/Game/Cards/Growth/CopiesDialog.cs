using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>Asks how many copies of a card are to be used up, and shows what that many would bring.</summary>
public abstract class CopiesDialog : CommonDialog
{
    private readonly TextView txtCount;
    private readonly ButtonView _up;
    private readonly ButtonView _down;
    private UserCardData? cardData;
    private int count;
    private int max;

    protected CopiesDialog(string path) : base(path)
    {
        txtCount = Need<TextView>("Text_CardSheets");
        _up = Need<PositiveButton>("UI_Btn_Up");
        _down = Need<PositiveButton>("UI_Btn_Down");
        _up.SetOnClickListener(_ => SetCount(Math.Min(count + 1, max)));
        _down.SetOnClickListener(_ => SetCount(Math.Max(count - 1, 1)));
    }

    /// <summary>Opens with as many copies as can be used.</summary>
    public void Show(UserCardData cardData)
    {
        this.cardData = cardData;
        var banner = Need<CardBannerPanel>("UI_DE_10002000_CardBannerPanel");
        banner.SetData(cardData);
        banner.ShowChangeLabel(false);
        SetMax(MostCopies(cardData));
        SetCount(max);
        Show();
    }

    public int GetCount() => count;

    public void SetMax(int max) => this.max = Math.Max(max, 0);

    public UserCardData GetCard() => cardData ?? throw new InvalidOperationException($"{GetType().Name} shows no card yet.");

    public void SetCount(int count)
    {
        this.count = count;
        txtCount.SetText(count.ToString());
        _up.SetEnabled(count < max);
        _down.SetEnabled(count > 1);
        btnPositive!.SetEnabled(RefreshMessage() && count >= 1);
    }

    protected abstract int MostCopies(UserCardData card);

    /// <summary>Shows everything that depends on the count; false when the player cannot go ahead with it.</summary>
    protected abstract bool RefreshMessage();
}
