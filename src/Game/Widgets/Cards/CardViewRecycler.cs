using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Widgets;

/// <summary>The cards of the battle table, which come and go all the time.</summary>
public sealed class CardViewRecycler : ObjectRecycler<CardView>
{
    public CardViewRecycler() => Store(10);

    /// <summary>A card that lies face up, whole and unlit, whatever the view went through before.</summary>
    public CardView Get(BattleManager.Card card, bool notLoadImage)
    {
        var view = Get();
        view.SetVisible(true);
        view.SetEnabled(true);
        view.SetScale(1);
        view.SetShow(true);
        view.Mend();
        view.SetPlayable(false);
        view.SetSelectable(false);
        view.Unselect();
        view.SetCard(card, notLoadImage);
        return view;
    }

    public override void Recycle(CardView obj)
    {
        obj.SetVisible(false);
        obj.SetParent((View?)null, false);
        base.Recycle(obj);
    }

    protected override CardView Instantiate() => new();
}
