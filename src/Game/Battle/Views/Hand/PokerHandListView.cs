/*
 * Keeps one row for each poker hand in a bit set. SetPokerHand returns the old rows to a pool,
 * adds a row for each set bit and fits the scale; SetRoom changes how many rows go into a column
 * and fits again. Adding and removing run through Glide, so the rows that stay glide to their new
 * places.
 */
using Quorvel.Engine.Animation;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>Names the poker hands that can be formed right now, the lowest at the bottom.</summary>
public sealed class PokerHandListView : LinearLayout
{
    private const float SmallestScale = 0.78f;

    private readonly Stack<ListItem> pool = [];
    private int pokerHand;
    private int _room = 10;

    public PokerHandListView(SceneObject obj) : base(obj)
    {
        SetOrientation(VERTICAL);
        height = 0;
    }

    /// <summary>
    /// With the starting room of 10 this is 10 / 0.78, cut to 12: as many rows as still fit at the
    /// smallest scale.
    /// </summary>
    private int RowsInColumn => (int)(_room / SmallestScale);

    /// <summary>Shows a set of <see cref="Poker"/> hands; the rows slide in from the left.</summary>
    public void SetPokerHand(int pokerHand)
    {
        if (this.pokerHand == pokerHand)
        {
            return;
        }

        this.pokerHand = pokerHand;
        while (GetChildCount() > 0)
        {
            pool.Push((ListItem)GetChildAt(0));
            RemoveView(pool.Peek());
        }

        // Each hand is one bit, tried from the lowest up, so the lowest hand becomes child 0,
        // which Layout puts at the bottom.
        for (var hand = Poker.ONE_PAIR; hand <= Poker.FIVE_CARD; hand <<= 1)
        {
            if ((pokerHand & hand) != 0)
            {
                SlideIn(Poker.GetPokerHandString(hand));
            }
        }

        Fit();
    }

    /// <summary>Tells how many rows have room; a longer list shrinks a little, and then goes on in a column to the left.</summary>
    public void SetRoom(int rows)
    {
        if (_room != rows)
        {
            _room = rows;
            Glide.Through(this, Easing.OutCubic, Layout);
            Fit();
        }
    }

    public override void AddView(View view) => Glide.Through(this, Easing.OutCubic, () => base.AddView(view));

    public override void RemoveView(View view) => Glide.Through(this, Easing.OutCubic, () => base.RemoveView(view));

    protected override void Layout()
    {
        Measure();
        for (var i = 0; i < GetChildCount(); i++)
        {
            var row = GetChildAt(i);
            var (column, line) = Math.DivRem(i, RowsInColumn);
            row.SetLeftTop((-GetWidth() / 2) - (column * row.GetWidth()), (-GetHeight() / 2) + ((line + 1) * row.GetHeight()));
        }
    }

    /// <summary>
    /// With a room of 10, 8 rows keep scale 1, 12 get 0.83 and 13 stop at 0.78. Without rows the
    /// float division gives infinity, which is clamped to 1.
    /// </summary>
    private void Fit() => SetScale(Math.Clamp((float)_room / GetChildCount(), SmallestScale, 1));

    private void SlideIn(string name)
    {
        var row = pool.Count > 0 ? pool.Pop() : new ListItem();
        row.SetText(name);
        AddView(row);
        // The target is read while the row stands in its place; shifting the row first would end
        // the slide one width too far left.
        Tweens.MoveAnchored(row, row.GetPosition(), Glide.Seconds).Ease(Easing.OutCubic);
        row.SetPosX(row.GetPosX() - row.GetWidth());
    }

    private sealed class ListItem : View
    {
        private readonly TextView txtText;

        public ListItem() : base("battle/PokerHandListItem") => txtText = Need<TextView>("Text");

        public void SetText(string text) => txtText.SetText(text);
    }
}
