using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Widgets;

/// <summary>The battle table's list of the playing cards in a deck.</summary>
public sealed class DeckView : View
{
    private readonly ListView listView;
    private readonly ButtonView btnOk;
    private readonly ButtonView btnCancel;
    private ViewGroup.OnItemClick? onItemClick;

    public DeckView(SceneObject obj) : base(obj)
    {
        listView = Need<ListView>("Scroll View");
        btnOk = Need<ButtonView>("BtnPositive");
        btnCancel = Need<ButtonView>("BtnNegative");
        listView.Need<View>("Viewport").SetOnClickListener(viewport => onItemClick?.Invoke(listView, viewport, -1));
    }

    /// <summary>Marks the card at a position as the chosen one; no card for a negative position.</summary>
    public void Mark(int position) => listView.Mark(position);

    public void SetList(List<Card> list) => listView.SetList(list.FindAll(static card => !card.IsSummon()));

    /// <summary>Hears of taps on cards, and with the position -1 of taps between them.</summary>
    public void SetOnItemClickListener(ViewGroup.OnItemClick? listener)
    {
        onItemClick = listener;
        listView.SetOnItemClickListener(listener);
    }

    public void SetOnItemTouchListener(ViewGroup.OnItemTouch? listener) => listView.SetOnItemTouchListener(listener);

    public void SetOnOkClickListener(OnClick? listener) => btnOk.SetOnClickListener(listener);

    public void SetOnCancelClickListener(OnClick? listener) => btnCancel.SetOnClickListener(listener);

    /// <summary>A grid in which a press that is held to read a card does not end as a tap.</summary>
    public sealed class ListView(SceneObject obj) : CardListView(obj)
    {
        private const int HoldMilliseconds = 200;

        private int _marked = -1;

        public void Mark(int position)
        {
            _marked = position;
            NortifyDataSetChanged();
        }

        public override View GetView(int position, View? convertView, ViewGroup parent)
        {
            var tile = (CardView)base.GetView(position, convertView, parent);
            if (tile.IsSelect() != (position == _marked))
            {
                tile.ToggleSelect();
            }

            tile.SetOnLongClickListener(static _ => { });
            tile.SetLongClickDuration(HoldMilliseconds);
            return tile;
        }
    }
}
