/*
 * Fills a panel with a card's face, name and text; it starts hidden, Open refills and shows it
 * with the "In" animation, and Close only hides it.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Widgets;

/// <summary>The battle table's close look at a card: its face, larger, and what it does.</summary>
public sealed class CardInfoView : View
{
    private readonly CardView cardView;
    private readonly TextView txtDesc;
    /// <summary>
    /// Null in a layout without a name text; Open then skips the name.
    /// </summary>
    private readonly TextView? _name;

    public CardInfoView(SceneObject obj) : base(obj)
    {
        txtDesc = Need<TextView>("TxtMessage");
        _name = FindView<TextView>("TxtCardName");
        cardView = CardView.FlatIn(Need<View>("mtpCard"));
        SetVisible(false);
    }

    public void Open(Card card)
    {
        cardView.SetCard(card);
        _name?.SetText(card.GetName());
        txtDesc.SetText(card.GetDesc() + "\n");
        SetVisible(true);
        Play("In");
    }

    public void Close() => SetVisible(false);
}
