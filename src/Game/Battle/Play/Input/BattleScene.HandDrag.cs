using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Engine.Input;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Play;

// A card is played by dragging it onto the table. It stays in its hand meanwhile, so its way home is always the same.
public partial class BattleScene
{
    /// <summary>How closely the card keeps to the pointer; it has all but caught up after 0.3 seconds.</summary>
    private const float DragStiffness = 20;

    private const string TableIsFull = "場には５体までしか出せません";

    private readonly List<PointerHit> _hits = [];
    private CardView? dragCardView;
    private Vector3 _dragTarget;

    private bool IsChoosingPokerHand => IsChoosing(Rules.BattleManager.SELECT_SUMMON) || IsChoosing(Rules.BattleManager.SELECT_BUFF);

    /// <summary>Ends the drag of a hand card, which is played or flies back.</summary>
    public void DragEndHandItem(bool success)
    {
        alertView.Close();
        if (dragCardView is not { } card)
        {
            return;
        }

        var hand = GetHandView();
        dragCardView = null;
        dropField.SetEnabled(false);
        HideHandArrow();
        card.SetEnabled(true);
        RefreshAfterEffects();
        if (success)
        {
            Listening?.onDropField(hand, card, ZoneOf(hand));
        }

        // An accepted card is picked up where it is by the effect that has just been queued.
        if (hand.Cards.Contains(card) && !(success && effector.IsAnimating()))
        {
            BattleEffector.Settle(card, true);
        }

        hand.ShowNavigation(true);
    }

    private void onHandItemDrag(HandView hand, CardView card, View.DragEvent ev)
    {
        if (hand != GetHandView())
        {
            return;
        }

        switch (ev.action)
        {
            case _DragEvent.ACTION_DRAG_START when !disableInput && dragCardView is null && (IsState(stateTurnPlay) || IsState(statePreTurn)):
                BeginHandDrag(hand, card);
                break;
            case _DragEvent.ACTION_DRAG when card == dragCardView:
                _dragTarget = ev.globalPoint;
                handArrow.SetVisible(!IsOver(dropField, ev.rawPoint));
                break;
            case _DragEvent.ACTION_DRAG_END when !ev.isCanceled && IsChoosingPokerHand && IsOver(card, ev.rawPoint):
                // Cards are picked in quick succession, and a pointer that is still moving makes a short drag of its tap.
                onHandItemClick(hand, card);
                break;
            case _DragEvent.ACTION_DRAG_END:
                DragEndHandItem(!ev.isCanceled && !disableInput && IsOver(dropField, ev.rawPoint));
                break;
        }
    }

    private void BeginHandDrag(HandView hand, CardView card)
    {
        if (!card.IsPlayable() || !battleManager.IsPlayable(card.GetGid()))
        {
            alertView.Show(WhyNotPlayable(card), false);
            return;
        }

        (dragCardView, _dragTarget) = (card, card.GetGlobalPosition());
        hand.ShowNavigation(false);
        SlideOutTurnButtons();
        Tweens.Cancel(card);
        card.SetScale(1);
        card.SetGlobalRotation(Vector3.Zero);
        SelectCard(null, true);
        card.SetEnabled(false);
        dropField.SetEnabled(true);
        currCtrl?.onHandItemDrag(hand, card, Rules.BattleManager.TargetMask.SELF_FIELD);
        // A spell that would bring a creature is only a way to draw another card now.
        var isTableFull = GetSelfPlayer().field.Count >= Rules.BattleManager.FIELD_CARD_MAX;
        if (isTableFull && card.GetCard().GetSpell()?.effects.Any(static step => step.func == SpellData.FUNC_PUT) == true)
        {
            alertView.Show(TableIsFull, false);
        }
    }

    private void MoveDraggedCard() => dragCardView?.SetGlobalPosition(
        Vector3.Lerp(_dragTarget, dragCardView.GetGlobalPosition(), MathF.Exp(-DragStiffness * (float)Clock.RealDelta)));

    private string WhyNotPlayable(CardView card) =>
        !battleManager.IsPreTurn() && card.GetCard().IsSpell() ? "効果対象がいません"
        : battleManager.IsFieldCountOver(battleManager.GetSelfPid()) ? TableIsFull
        : "このカードは場に出せません";

    private bool IsOver(View view, Vector2 point) => HitsAt(point).Exists(hit => hit.Object.Transform.IsWithin(view.GetTransform()));

    private List<PointerHit> HitsAt(Vector2 point)
    {
        _hits.Clear();
        PointerDispatcher.HitAll(point, _hits);
        return _hits;
    }

    private void ShowHandArrow(CardView card)
    {
        handArrow.SetParent(card, false);
        handArrow.SetPosition(0, card.GetHeight());
        handArrow.SetVisible(true);
    }

    private void HideHandArrow()
    {
        handArrow.SetVisible(false);
        handArrow.SetParent(canvas, false);
    }
}
