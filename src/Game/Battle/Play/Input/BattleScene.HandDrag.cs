using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Play;

// A card is played by dragging it onto the table.
public partial class BattleScene
{
    private const string TableIsFull = "場には５体までしか出せません";

    private HandDrag _handDrag = null!;

    private bool IsChoosingPokerHand => IsChoosing(Rules.BattleManager.SELECT_SUMMON) || IsChoosing(Rules.BattleManager.SELECT_BUFF);

    /// <summary>Ends the drag of a hand card, which is played or flies back.</summary>
    public void DragEndHandItem(bool success)
    {
        alertView.Close();
        if (_handDrag.Card is not { } card)
        {
            return;
        }

        var hand = GetHandView();
        _handDrag.End();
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
            case _DragEvent.ACTION_DRAG_START when !disableInput && _handDrag.Card is null && (IsState(stateTurnPlay) || IsState(statePreTurn)):
                BeginHandDrag(hand, card);
                break;
            case _DragEvent.ACTION_DRAG when card == _handDrag.Card:
                _handDrag.Follow(ev.rawPoint, ev.globalPoint);
                break;
            case _DragEvent.ACTION_DRAG_END when !ev.isCanceled && IsChoosingPokerHand && HandDrag.IsOver(card, ev.rawPoint):
                // Cards are picked in quick succession, and a pointer that is still moving makes a short drag of its tap.
                onHandItemClick(hand, card);
                break;
            case _DragEvent.ACTION_DRAG_END:
                DragEndHandItem(!ev.isCanceled && !disableInput && _handDrag.IsOverTable(ev.rawPoint));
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

        hand.ShowNavigation(false);
        SlideOutTurnButtons();
        _handDrag.Begin(card);
        SelectCard(null, true);
        currCtrl?.onHandItemDrag(hand, card, Rules.BattleManager.TargetMask.SELF_FIELD);
        // A spell that would bring a creature is only a way to draw another card now.
        var isTableFull = GetSelfPlayer().field.Count >= Rules.BattleManager.FIELD_CARD_MAX;
        if (isTableFull && card.GetCard().GetSpell()?.effects.Any(static step => step.func == SpellData.FUNC_PUT) == true)
        {
            alertView.Show(TableIsFull, false);
        }
    }

    private string WhyNotPlayable(CardView card) =>
        !battleManager.IsPreTurn() && card.GetCard().IsSpell() ? "効果対象がいません"
        : battleManager.IsFieldCountOver(battleManager.GetSelfPid()) ? TableIsFull
        : "このカードは場に出せません";
}
