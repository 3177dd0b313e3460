using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>The tile of an owned card: its face, with a foot that tells how far it has grown. All of it takes taps, masked or not.</summary>
public sealed class SynthesisItem : View
{
    private const float HeightWithFooter = 384;
    private const float HeightWithoutFooter = 344;

    /// <summary>How much of its height a summon keeps above the foot, which would cut through the name of its hand.</summary>
    private const float SummonAboveFooter = 0.97f;

    private const int SparkleMilliseconds = 2000;

    private static readonly Material Shaded = new("Shaded") { Tint = new(0.66f, 0.63f, 0.76f) };

    private readonly View footer;
    private readonly View _place;
    private readonly CardView cardView;
    private readonly ImageView gauge;
    private readonly View _missing;
    private readonly TextView txtLv;
    private readonly TextView txtCount;
    private readonly TextView txtChance;
    private readonly TextView txtChanceMax;
    private readonly View[] evo;
    private readonly View[] _evoSlots;
    private readonly View newIcon;
    private readonly View disableMask;
    private readonly View select;
    private readonly View _tick;
    private readonly View imgMax;
    private UserCardData? card;
    private View? _sparkle;
    private View? _state;

    public SynthesisItem() : base("deck/SynthesisItem")
    {
        footer = Need<View>("Footer");
        gauge = Need<ImageView>("Bar");
        _missing = Need<View>("NeedSheets");
        txtLv = Need<TextView>("Text_NeedSheetsValue");
        txtCount = Need<TextView>("Text_CardSheetsValue");
        txtChance = Need<TextView>("TxtChance");
        txtChanceMax = Need<TextView>("TxtChanceMax");
        evo = [Need<View>("Evo1"), Need<View>("Evo2")];
        _evoSlots = [Need<View>("Evo1Off"), Need<View>("Evo2Off")];
        newIcon = Need<View>("NewIcon");
        disableMask = Need<View>("DisableMask");
        select = Need<View>("Select");
        _tick = select.Need<View>("Tick");
        imgMax = Need<View>("Img_MAX");
        _place = Need<View>("NullCard");
        cardView = CardView.FlatIn(_place);
        newIcon.SetActive(false);
    }

    public void SetData(UserCardData card)
    {
        if (_sparkle is not null && card != this.card)
        {
            // The sparkle belongs to the card that has grown, not to whichever takes its tile.
            _sparkle.SetActive(false);
        }

        this.card = card;
        cardView.SetCard(card);
        if (cardView.IsDestroy)
        {
            return;
        }

        if (disableMask.IsActive())
        {
            // The face may have got new parts.
            Shade(true);
        }

        FitCard();
        ShowGrowth(card);
        txtCount.SetText(card.count.ToString());
        newIcon.SetActive(card.isNew);
    }

    public UserCardData? GetCard() => card;

    /// <summary>Shows either the foot or the card's battle values, which the foot covers.</summary>
    public void ShowHeader(bool show)
    {
        footer.SetActive(show);
        SetHeight(show ? HeightWithFooter : HeightWithoutFooter);
        cardView.ShowInfo(!show);
        cardView.ShowInfo();
        FitCard();
    }

    /// <summary>A tile has only one side.</summary>
    [Vocabulary]
    public void Flip(bool mode) { }

    /// <summary>Greys the tile out: the card with all that reaches over its frame, and its foot.</summary>
    public void SetDisableMask(bool visibled)
    {
        if (visibled != disableMask.IsActive())
        {
            disableMask.SetActive(visibled);
            Shade(visibled);
        }
    }

    /// <summary>Writes on the mask why the tile is greyed out; null for no words.</summary>
    public void SetState(string? text)
    {
        if (text is not null && _state is null)
        {
            disableMask.AddView(_state = new("deck/ui/DeckEdit_Common/UI_DE_10007500_CardStateText"));
        }

        _state?.SetActive(text is not null);
        _state?.Write("Text_State", text ?? "");
    }

    public void ShowSelect(bool mode) => select.SetActive(mode);

    public void SetSelect(bool visibled) => _tick.SetActive(visibled);

    [Vocabulary]
    public bool IsChecked() => _tick.IsActive();

    /// <summary>Takes the taps on the check box away from the tile's click listener. The box never ticks itself.</summary>
    public void SetOnCheckClickListener(OnClick? callback) => select.SetOnClickListener(_ => callback?.Invoke(this));

    /// <summary>Lets the card sparkle for a moment, as one that has just grown.</summary>
    public void ShowSynthesisEffect()
    {
        if (_sparkle is not null)
        {
            return;
        }

        _sparkle = new("deck/Demo/DE_Demo_00003000_particle");
        AddView(_sparkle);
        // Above the neighbouring cards. Without a parent the canvas would stretch over the screen, so it comes last.
        _sparkle.content.Add<UiCanvas>().Order = 1;
        Runnable.Delay(End, SparkleMilliseconds, this);

        void End()
        {
            _sparkle.Destroy();
            _sparkle = null;
        }
    }

    private void Shade(bool isShaded)
    {
        foreach (var graphic in cardView.content.FindAllBelow<Graphic>().Concat(footer.content.FindAllBelow<Graphic>()))
        {
            graphic.Material = isShaded ? Shaded : null;
        }
    }

    private void FitCard()
    {
        var part = footer.IsActive() && card?.IsSummon() == true ? SummonAboveFooter : 1;
        cardView.FitHeight(part);
        cardView.SetPosY(_place.GetHeight() * (1 - part) / 2);
    }

    private void ShowGrowth(UserCardData card)
    {
        var isMax = card.isChanceMax;
        gauge.SetImageSource(isMax ? "art/ui/gauge-gold" : "art/ui/gauge-teal");
        gauge.SetFillAmount((float)card.lv / Math.Max(card.GetMaxLevel(), 1));
        imgMax.SetActive(isMax);
        _missing.SetActive(!isMax);
        txtLv.SetText((card.GetChanceStep() == 0 ? 0 : card.GetMaxChance() - card.lv).ToString());
        txtChanceMax.SetActive(isMax);
        txtChance.SetActive(!isMax && card.lv != 0);
        (isMax ? txtChanceMax : txtChance).SetText(card.GetLuck().ToString());
        for (var i = 0; i < evo.Length; i++)
        {
            evo[i].SetActive(card.evoLv > i);
            _evoSlots[i].SetActive(card.evoLv <= i && card.GetMaxEvoLevel() > i);
        }
    }
}
