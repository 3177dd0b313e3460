using System.Numerics;
using Quorvel.Engine.Input;
using Quorvel.Engine.World;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Play;

// A unit attacks what its arrow is let go on. The engine's choice of a target is open for as long as the drag lasts.
public partial class BattleScene
{
    // How far from the camera the arrow ends where it points at something flat on the screen.
    private const float OwnSideDistance = 25;
    private const float OtherSideDistance = 50;

    private Unit? atkCard;

    // When the pointer went down on a unit; null once it has left that.
    private double? _unitPressedAt;

    public void SetCurrentAttackCard(Unit? unit) => atkCard ??= unit;

    /// <summary>Takes down whatever shows that a choice is being made.</summary>
    public void CancelCurrentCard()
    {
        atkLine.Stop();
        atkCard = null;
        effector.UnselectSpell(GetHandView());
        effector.UnselectSkill();
        effector.UnselectSummon();
    }

    private void onFieldItemDrag(UnitField row, Unit unit, ObjectWrapper.DragEvent ev)
    {
        if (!unit.IsAt(ev.rawPoint))
        {
            _unitPressedAt = null;
        }

        switch (ev.action)
        {
            case _DragEvent.ACTION_DRAG_START when row == GetFieldView() && !disableInput && IsState(stateTurnPlay):
                BeginAttackDrag(row, unit, ev);
                break;
            case _DragEvent.ACTION_DRAG when unit == atkCard:
                Aim(ev);
                break;
            case _DragEvent.ACTION_DROP when atkCard is not null && unit != atkCard:
                Listening?.onFieldItemClick(row, unit, ZoneOf(row));
                break;
            case _DragEvent.ACTION_DRAG_END:
                EndUnitDrag(row, unit, ev);
                break;
        }
    }

    private void BeginAttackDrag(UnitField row, Unit unit, ObjectWrapper.DragEvent ev)
    {
        if (!unit.IsPlayable())
        {
            alertView.Show(GetSelfPlayer().FindField(unit.GetGid())?.GetMaxAttackCount() <= 0 ? "今は攻撃を封じられています" : "既に攻撃済みです", false);
            return;
        }

        currCtrl?.onFieldItemDrag(row, unit, ZoneOf(row));
        if (atkCard is not null)
        {
            atkLine.SetGlobalPosition(unit.GetCrownGlobal());
            Aim(ev);
            atkLine.Play();
        }
    }

    private void Aim(ObjectWrapper.DragEvent ev)
    {
        var under = PointerDispatcher.HitTop(ev.rawPoint)?.Object.Transform;
        var unit = under is null ? null : effector.GetUnitAround(under);
        var player = unit is UnitBoss ? playerView[Other] : Array.Find(playerView, view => under?.IsWithin(view.GetTransform()) == true);
        PointArrow(ev, unit, player);

        var target = unit is not UnitBoss && unit?.IsSelectable() == true ? unit : null;
        if (target != selUnit)
        {
            SelectUnit(target, false);
        }

        foreach (var view in playerView.Where(view => view.IsSelect() != (view == player && stateSelectTarget.Accepts(ZoneOf(view)))))
        {
            view.ToggleSelect();
        }

        if (player is not null && !player.IsSelect())
        {
            stateSelectTarget.ShowAlert(ZoneOf(player), false);
        }
        else if (player is null && unit is not null && unit != target && unit != atkCard)
        {
            stateSelectTarget.ShowAlert(BattleManager.TargetMask.SELF_FIELD, false);
        }
        else
        {
            alertView.Close();
        }
    }

    /// <summary>The arrow hides no face and no value: it runs below the plates to a unit's chest, or over everything to the rim of an avatar.</summary>
    private void PointArrow(ObjectWrapper.DragEvent ev, Unit? unit, PlayerView? avatar)
    {
        WorldCamera camera = effector.camera.GetMain();
        atkLine.SetLayer(unit is null && avatar is not null ? "Cutin" : "BattleEffect", recursive: true);
        if (unit?.IsSelectable() == true)
        {
            var chest = unit.GetChestGlobal();
            atkLine.SetTargetPosition(chest.X, chest.Y, chest.Z);
        }
        else if (unit is null && avatar is not null)
        {
            var rim = avatar.RimTowards(camera.ToScreenPoint(atkLine.GetGlobalPosition()).AsVector2());
            atkLine.SetTargetScreenPosition(rim, camera, avatar == GetPlayerView() ? OwnSideDistance : OtherSideDistance);
        }
        else
        {
            var reach = Vector3.Distance(camera.Transform.Position, atkLine.GetGlobalPosition());
            atkLine.SetTargetScreenPosition(ev.rawPoint, camera, reach);
        }
    }

    private void EndUnitDrag(UnitField row, Unit unit, ObjectWrapper.DragEvent ev)
    {
        if (row == GetFieldView())
        {
            EndAttackDrag();
        }

        // A hand that trembles makes a drag of its press.
        if (ev.isCanceled || _unitPressedAt is not { } pressedAt)
        {
            return;
        }

        if (!IsState(stateSelectTarget))
        {
            currCtrl?.onFieldItemDown(row, unit, ZoneOf(row));
        }
        else if (Clock.RealTime - pressedAt < PressListener.LONG_CLICK_DURATION / 1000d)
        {
            onFieldItemClick(row, unit);
        }
    }

    private void EndAttackDrag()
    {
        alertView.Close();
        if (IsChoosing(BattleManager.SELECT_ATTACK))
        {
            stateSelectTarget.onCancelClick(null);
        }
    }
}
