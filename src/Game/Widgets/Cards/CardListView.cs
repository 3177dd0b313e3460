using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Widgets;

/// <summary>A scrolling grid of card faces, four to a row.</summary>
public class CardListView : GridListView<Card>
{
    public CardListView(SceneObject obj) : base(obj) => SetColumnNum(4);

    public CardListView(string path) : this(Inflate(path))
    {
    }

    /// <summary>Shows a copy of a list of any kind of cards.</summary>
    public void SetList<T>(List<T> list) where T : Card => base.SetList([.. list]);

    public override View GetView(int position, View? convertView, ViewGroup parent)
    {
        if (convertView is not CardView view)
        {
            view = new();
            view.EnableRotation(false);
        }

        view.SetCard(GetItem(position));
        return view;
    }
}
