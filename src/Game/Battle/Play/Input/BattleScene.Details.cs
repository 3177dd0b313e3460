using Quorvel.Engine.Input;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Play;

// Cards, units and counters tell what they are when touched, whatever else is going on.
public partial class BattleScene
{
    private const int CARD_INFO_OPEN_DELAY = 200;

    private CardView? selCard;
    private Unit? selUnit;
    private Routine? delayCardInfo;

    /// <summary>Selects a card and shows its text; the selected one again, or none, takes that back.</summary>
    public void SelectCard(CardView? cardView, bool isSelf)
    {
        var next = cardView == selCard ? null : cardView;
        if (next is null)
        {
            selCard?.Unselect();
            actionCounter.Unselect();
        }
        else
        {
            ClearDetails();
        }

        selCard = next;
        next?.Select();
        effector.DisplayCardInfo(next?.GetCard(), isSelf);
    }

    /// <summary>Selects a unit and shows its text; the selected one again, or none, takes that back.</summary>
    public void SelectUnit(Unit? unit, bool isSelf)
    {
        var next = unit == selUnit ? null : unit;
        if (next is null)
        {
            selUnit?.Unselect();
            actionCounter.Unselect();
        }
        else
        {
            ClearDetails();
        }

        selUnit = next;
        next?.Select();
        effector.DisplayCardInfo(next?.GetCard(), isSelf);
    }

    private void ClearDetails()
    {
        selCard?.Unselect();
        selUnit?.Unselect();
        (selCard, selUnit) = (null, null);
        actionCounter.Unselect();
    }

    private void onCardTouch(ViewGroup parent, View view, int position, View.TouchEvent ev)
    {
        if (ev.action == View.TouchEvent.ACTION_UP)
        {
            // Every drag takes the press away, but a hand card that is not carried along is still being read.
            if (parent != GetHandView() || _handDrag.Card is not null || Controls.Touches.Count == 0)
            {
                EndCardTouch();
            }
        }
        else if (ev.action == View.TouchEvent.ACTION_DOWN && view is CardView card && card.IsShow())
        {
            EndCardTouch();
            if (card.IsPlayable())
            {
                _handDrag.ShowArrow(card);
            }

            var touched = card.GetCard();
            delayCardInfo = Later(CARD_INFO_OPEN_DELAY, () => cardInfoView.Open(touched));
            Sound.PlaySe(SeData.Get(SeData.ID.CARD_TOUCH));
        }
    }

    private void EndCardTouch()
    {
        if (_handDrag.Card is null)
        {
            _handDrag.HideArrow();
        }

        Runnable.Cancel(delayCardInfo);
        delayCardInfo = null;
        cardInfoView.Close();
    }

    /// <summary>A card that leaves the hand under the finger does not report the finger's going.</summary>
    private void EndLostCardTouch()
    {
        if (delayCardInfo is not null && Controls.Touches.Count == 0)
        {
            EndCardTouch();
        }
    }

    private void onCardTouch(UnitField row, Unit unit, ObjectWrapper.TouchEvent ev)
    {
        var isDown = ev.action == ObjectWrapper.TouchEvent.ACTION_DOWN;
        var isSelf = row == GetFieldView();
        if (IsState(stateSelectTarget))
        {
            // The mark of a selection means a chosen target now.
            effector.DisplayCardInfo(isDown ? unit.GetCard() : null, isSelf);
        }
        else if (isDown)
        {
            SelectUnit(unit, isSelf);
        }

        if (!isDown)
        {
            return;
        }

        _unitPressedAt = Clock.RealTime;
        currCtrl?.onFieldItemDown(row, unit, ZoneOf(row));
        if (!isSelf)
        {
            ForwardMission(MissionEvent.FUNC_BATTLE_ENEMY_IFNO, null);
        }
    }

    private void onCounterItemClick(ViewGroup parent, View view, int position)
    {
        ClearDetails();
        actionCounter.Select(position);
        effector.DisplayCounterInfo(actionCounter.GetActionCounter(position));
        ForwardMission(MissionEvent.FUNC_BATTLE_COUNTER_TOUCH, null);
    }
}
