/*
 * Keeps lent and returned numbers in the same layer and only switches their visibility, while the
 * base class handles the store.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>Lends the floating numbers of one layer.</summary>
public sealed class DamageEffectRecycler : ObjectRecycler<DamageEffect>
{
    private readonly View layer;

    public DamageEffectRecycler(View layer)
    {
        // Must be set before Store, because Instantiate adds each new view to this layer.
        this.layer = layer;
        Store(1);
    }

    public override DamageEffect Get()
    {
        var view = base.Get();
        view.SetVisible(true);
        return view;
    }

    public override void Recycle(DamageEffect obj)
    {
        obj.SetVisible(false);
        base.Recycle(obj);
    }

    protected override DamageEffect Instantiate()
    {
        var view = new DamageEffect();
        layer.AddView(view);
        return view;
    }
}
