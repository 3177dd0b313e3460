/*
 * Keeps units for reuse, each built with a plate on the shared statusLayer. Get wakes a unit and
 * gives it a card; Recycle strips it and hides it before handing it back to the base.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>Lends units together with their plates.</summary>
public sealed class UnitRecycler : ObjectRecycler<Unit>
{
    private readonly EffectRecycler effRecycler;
    private readonly View statusLayer;

    public UnitRecycler(EffectRecycler effRecycler, View statusLayer)
    {
        (this.effRecycler, this.statusLayer) = (effRecycler, statusLayer);
        // Both fields must be set by now, as Instantiate reads them.
        Store(1);
    }

    public Unit Get(BattleManager.Card card, bool notLoadImage)
    {
        var unit = Get();
        unit.SetActive(true);
        unit.SetVisible(true);
        unit.SetCard(card, notLoadImage);
        return unit;
    }

    public override void Recycle(Unit obj)
    {
        obj.Clear();
        obj.GetParent()?.RemoveChild(obj);
        obj.SetActive(false);
        // Also hides the plate, which does not hang under the unit.
        obj.SetVisible(false);
        base.Recycle(obj);
    }

    protected override Unit Instantiate()
    {
        var statusView = new UnitStatusView();
        statusLayer.AddView(statusView);
        // Built without a card; Get supplies it.
        return new(effRecycler, statusView, null);
    }
}
