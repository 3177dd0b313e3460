using Quorvel.Game.Framework;

namespace Quorvel.Game.Widgets;

/// <summary>The row above a card grid with which the player changes a <see cref="CardQuery"/>. Its template is "deck/CardQueryBar".</summary>
public sealed class CardQueryBar : View
{
    private static readonly (CardCategory Category, string Name)[] TabNames =
    [
        (CardCategory.All, "Btn_ALL"),
        (CardCategory.High, "Btn_CardPic"),
        (CardCategory.Low, "Btn_CardChr"),
        (CardCategory.Magic, "Btn_CardMagic"),
        (CardCategory.Summon, "Btn_CardSummon"),
    ];

    private readonly (CardCategory Category, View Tab)[] _tabs;
    private readonly TextView _filterName;
    private readonly TextView _sortName;
    private CardQuery _query = new();

    public CardQueryBar(SceneObject obj) : base(obj)
    {
        _tabs = Array.ConvertAll(TabNames, tab => (tab.Category, Need<View>(tab.Name)));
        _filterName = Need<TextView>("Text_Filter");
        _sortName = Need<TextView>("Text_Sort");
        foreach (var (category, tab) in _tabs)
        {
            tab.Need<ButtonView>("Off").SetOnClickListener(_ => Change(() => _query.Category = category));
        }

        Need<PositiveButton>("Btn_Filter").SetOnClickListener(_ =>
            ChoiceBoard.Ask(Family.Filters, Family.FilterCode, code => Change(() => Family.FilterCode = code)));
        Need<PositiveButton>("Btn_Sort").SetOnClickListener(_ =>
            ChoiceBoard.Ask(Family.Sorts, Family.SortCode, code => Change(() => Family.SortCode = code)).SetMask(MaskedSort));
        Need<PositiveButton>("Btn_ChangeInfo").SetOnClickListener(_ => InfoToggled?.Invoke());
    }

    /// <summary>The player has changed the query.</summary>
    public event Action? Changed;

    /// <summary>The player wants the other side of the tiles: growth in place of battle values, or back.</summary>
    public event Action? InfoToggled;

    /// <summary>The position of an order that is greyed out on its board; none by default.</summary>
    public int MaskedSort { get; set; } = -1;

    private CardQuery.Family Family => _query.Current;

    /// <summary>Shows a query, which the bar changes from now on.</summary>
    public void Show(CardQuery query)
    {
        _query = query;
        foreach (var (category, tab) in _tabs)
        {
            tab.Need<View>("On").SetActive(category == query.Category);
            tab.Need<View>("Off").SetActive(category != query.Category);
        }

        _filterName.SetText(Family.Filter.Label);
        _filterName.SetTextColor(Palette.Of(_filterName, Family.FilterCode != CardChoices.Everything));
        _sortName.SetText(Family.Order.Label);
    }

    /// <summary>Keeps only some of the tabs and moves them together.</summary>
    public void OfferOnly(IReadOnlyCollection<CardCategory> categories)
    {
        var (first, second) = (_tabs[0].Tab, _tabs[1].Tab);
        var gap = second.GetPosX() - first.GetPosX() - ((first.GetWidth() + second.GetWidth()) / 2);
        var left = first.GetPosX() - (first.GetWidth() / 2);
        foreach (var (category, tab) in _tabs)
        {
            tab.SetActive(categories.Contains(category));
            if (tab.IsActive())
            {
                tab.SetPosX(left + (tab.GetWidth() / 2));
                left += tab.GetWidth() + gap;
            }
        }
    }

    public void OfferFilter(bool isOffered)
    {
        Need<View>("Btn_Filter").SetActive(isOffered);
        Need<View>("Img_Filter").SetActive(isOffered);
        _filterName.SetActive(isOffered);
    }

    public void OfferInfo(bool isOffered) => Need<View>("Btn_ChangeInfo").SetActive(isOffered);

    private void Change(Action change)
    {
        change();
        Show(_query);
        Changed?.Invoke();
    }
}
