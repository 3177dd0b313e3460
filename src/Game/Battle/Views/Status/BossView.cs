/*
 * Hands the calls meant for the opponent's avatar to a unit on the table, while the inherited view
 * hides itself on construction. SetTableView has to come before SetBossUnit, which writes to the
 * plate, and SetBossUnit before the forwarded calls, which throw without a unit. Clicks and drops
 * on the unit go the other way and reach the listeners as events of this view.
 */
using System.Numerics;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>Stands in for the opponent's avatar when that is a monster on the table: unseen, it hands everything to the unit.</summary>
public sealed class BossView : PlayerView
{
    private UnitBoss? unit;
    private OnDrop? onDrop;
    private OnClick? _onClick;

    public BossView(SceneObject obj) : base(obj) => SetVisible(false);

    private UnitBoss Boss => unit ?? throw new InvalidOperationException($"{this} has no boss yet.");

    public void SetBossUnit(UnitBoss unit)
    {
        this.unit = unit;
        Plate.SetMaxLife(unit.GetLife());
        // The field is read at the time of the click, so a listener set or replaced after this
        // call still works.
        unit.SetOnClickListener(_ => _onClick?.Invoke(this));
        unit.SetOnDragListener((_, ev) =>
        {
            if (ev.GetAction() == _DragEvent.ACTION_DROP)
            {
                // Unlike the base class, this passes no dropped view, so listeners have to accept
                // null.
                onDrop?.Invoke(this, null);
            }
        });
    }

    [Vocabulary]
    public void RefreshImage() => Boss.RefreshImage();

    public override string? GetImgPath() => Boss.GetImgPath();

    public override Vector3 GetCenterPosition() => Boss.GetCenterPosition();

    public override void Select() => Boss.Select();

    public override void Unselect() => Boss.Unselect();

    public override bool ToggleSelect() => Boss.ToggleSelect();

    public override bool IsSelect() => Boss.IsSelect();

    public override void SetSelectable(bool selectable)
    {
        base.SetSelectable(selectable);
        Boss.SetSelectable(selectable);
    }

    public override void Damage(int damage)
    {
        // The base call keeps GetLife and the plate's gauge up to date; the unit then gets the
        // same amount.
        base.Damage(damage);
        Boss.Damage(damage);
    }

    public override void SetOnClickListener(OnClick? listener) => _onClick = listener;

    /// <summary>
    /// The base class's field is private, so the listener is kept here, where the unit's drag
    /// handler reads it.
    /// </summary>
    public override void SetOnDropListener(OnDrop? listener) => onDrop = listener;

    public override void AddEnchant(BattleManager.Enchant enchant) => Boss.AddEnchant(enchant);

    public override void RemoveEnchant(BattleManager.Enchant enchant, bool immediately) => Boss.RemoveEnchant(enchant, immediately);

    public override void Break(OnComplete? callback) => Boss.Break(() => callback?.Invoke());
}
