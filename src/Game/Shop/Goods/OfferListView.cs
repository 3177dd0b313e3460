/*
 * Binds offers to rows for the shop's lists: subclasses create the rows, and GetView fills them
 * and routes their buy button to onBuy.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Shop;

/// <summary>A list of things for sale, each row with a button that buys.</summary>
public abstract class OfferListView<T> : ListView<T>
{
    protected OfferListView(SceneObject obj, float gap) : base(obj) => SetItemMargin(0, gap);

    public Action<T>? onBuy { get; set; }

    public override View GetView(int position, View? convertView, ViewGroup parent)
    {
        var row = convertView as OfferRow ?? CreateRow();
        var offer = GetItem(position);
        // The row may be a reused one, so SetData must overwrite whatever the last offer left in
        // it.
        row.SetData(offer, () => onBuy?.Invoke(offer));
        return row;
    }

    protected abstract OfferRow CreateRow();

    protected abstract class OfferRow(string layout) : View(layout)
    {
        public abstract void SetData(T offer, Action onBuy);
    }
}
