using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>A grid of owned cards as tiles, of which several can be chosen at once.</summary>
public class SynthesisItemListView : CardListView
{
    private OnCheckClick? listener;

    public SynthesisItemListView(SceneObject obj) : base(obj)
    {
        layoutManager.EnableAutoMargin(false);
        layoutManager.SetItemMargin(8, 14);
    }

    public SynthesisItemListView(string path) : this(Inflate(path))
    {
    }

    public delegate void OnCheckClick(ViewGroup parent, View convertView, int position);

    /// <summary>The chosen cards; whoever changes them has the grid drawn anew.</summary>
    public List<UserCardData> lstMultiSelect { get; } = [];

    public bool showItemHeader { get; private set; }

    public bool showSelect { get; private set; }

    public UserCardData GetCard(int position) => (UserCardData)GetItem(position);

    public override View GetView(int position, View? convertView, ViewGroup parent)
    {
        var tile = convertView as SynthesisItem ?? new();
        var card = GetCard(position);
        tile.SetData(card);
        tile.ShowHeader(showItemHeader);
        tile.ShowSelect(showSelect);
        tile.SetSelect(showSelect && lstMultiSelect.Contains(card));
        tile.SetOnCheckClickListener(view => listener?.Invoke(parent, view, position));
        Decorate(tile, card);
        return tile;
    }

    public void ShowItemHeaders(bool mode)
    {
        showItemHeader = mode;
        NortifyDataSetChanged();
    }

    public void ShowSelect(bool mode)
    {
        showSelect = mode;
        NortifyDataSetChanged();
    }

    public void SetOnCheckClickListener(OnCheckClick? callback) => listener = callback;

    /// <summary>Adds what a screen's grid shows beyond the card, such as a mask. The tile may have stood for another card.</summary>
    protected virtual void Decorate(SynthesisItem tile, UserCardData card)
    {
    }
}
