using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>One card at full size, with what it does. No screen opens it: players see a card's details on a <see cref="CardDetailBoard"/>.</summary>
public sealed class SceneCardDetail : HomeSceneBase
{
    private Card card = null!;

    protected override void onCreate()
    {
        base.onCreate();
        card = GetIntent().Get("card", new Card(1001, 1, 1, 0));
        CardView.FlatIn(Need<View>("NullCard")).SetCard(card);
        Write("TxtDescription", card.GetDesc().TrimEnd());
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle(card.GetName());
    }
}
