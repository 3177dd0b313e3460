using Quorvel.Engine.Animation;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Play;

// The highlights say what the engine would accept: what can be played, or during a choice what can be chosen.
public partial class BattleScene
{
    private const int NotPlayable = 0;
    private const int Playable = 1;
    private const int PartOfSummon = 2;
    private const float ChosenHeight = 32;
    private const float RaiseSeconds = 0.13f;

    /// <summary>The own unit for which the poker buff is on offer.</summary>
    private Unit? buffCard;

    private bool IsOwnMove => !battleManager.IsEnd() && (battleManager.IsPreTurn() || battleManager.GetCurrentPlayer() == GetSelfPlayer());

    public virtual void RefreshPlayableMark()
    {
        if (disableRefresh || !IsOwnMove)
        {
            return;
        }

        foreach (var card in GetHandView().Cards)
        {
            card.SetPlayable(battleManager.CanSummon(card.GetGid()) ? PartOfSummon
                : battleManager.IsPlayable(card.GetGid()) ? Playable
                : NotPlayable);
        }

        foreach (var unit in GetFieldView().Units)
        {
            var canAct = battleManager.IsPlayable(unit.GetGid());
            unit.SetPlayable(canAct);
            unit.SetResting(!canAct);
        }

        btnTurnEnd.SetPlayable(!battleManager.IsPlayablePlayer(GetSelfPlayer().gid));
    }

    public void ClearPlayableMark()
    {
        if (disableRefresh)
        {
            return;
        }

        foreach (var side in (int[])[Own, Other])
        {
            handView[side].Cards.ToList().ForEach(static card => card.SetPlayable(NotPlayable));
            fieldView[side].Units.ToList().ForEach(static unit => unit.SetPlayable(false));
        }
    }

    public void SetSelectableMark(BattleManager.TargetMask mask)
    {
        MarkSelectable(mask);
        ClearPlayableMark();
    }

    public void ClearSelectableMark()
    {
        MarkSelectable(null);
        RefreshPlayableMark();
    }

    public void UnselectAllItem()
    {
        UnselectTargets();
        foreach (var card in handView.SelectMany(static hand => hand.Cards).Where(static card => card.IsSelect()))
        {
            card.Unselect();
            card.ShowThunder(false);
            Raise(card);
        }
    }

    public void RefreshSummonButton()
    {
        if (!CanOfferTurnButtons() || buffCard is not null)
        {
            return;
        }

        var hands = battleManager.CanSummon() ? battleManager.GetPokerHand() : 0;
        btnSummon.SetPlayable(hands);
        if (hands != 0)
        {
            btnSummon.SlideIn();
        }
        else
        {
            btnSummon.SlideOut();
        }
    }

    /// <summary>Counts the decks anew: both, whichever player's has changed.</summary>
    public void RefreshDeckInfo(BattleManager.Player? player)
    {
        if (!disableRefresh)
        {
            menuView.RefreshDeckInfo();
        }
    }

    public void SlideOutTurnButtons()
    {
        btnSummon.SlideOut();
        btnBuff.SlideOut();
        btnTurnEnd.SlideOut();
    }

    /// <summary>A chosen card stands out of its hand.</summary>
    private static void Raise(CardView card) =>
        Tweens.MoveAnchored(card, new(0, card.IsSelect() ? ChosenHeight : 0), RaiseSeconds).Ease(Easing.OutCubic);

    private bool CanOfferTurnButtons() => !disableRefresh && IsState(stateTurnPlay) && IsOwnMove && _handDrag.Card is null;

    /// <summary>Brings marks and buttons up to date once everything queued so far has played.</summary>
    private void RefreshAfterEffects() => effector.Wait(() =>
    {
        (currCtrl ?? statePreTurn).RefreshMarks();
        if (CanOfferTurnButtons())
        {
            btnTurnEnd.SlideIn();
        }

        RefreshSummonButton();
        RefreshDeckInfo(null);
    });

    /// <summary>Nothing looks playable while a move is being shown.</summary>
    private void RestMarksDuringEffects()
    {
        if (effector.IsAnimating())
        {
            ClearPlayableMark();
        }
    }

    private void MarkSelectable(BattleManager.TargetMask? mask)
    {
        if (disableRefresh)
        {
            return;
        }

        foreach (var side in (int[])[Own, Other])
        {
            var (player, hand, row) = (playerView[side], handView[side], fieldView[side]);
            player.SetSelectable(mask?.IsSelectable(ZoneOf(player)) == true);
            hand.Cards.ToList().ForEach(card => card.SetSelectable(mask?.IsSelectableCard(ZoneOf(hand), card.GetCard()) == true));
            foreach (var unit in row.Units)
            {
                var isSelectable = mask?.IsSelectableCard(ZoneOf(row), unit.GetCard()!) == true;
                unit.SetSelectable(isSelectable);
                if (isSelectable)
                {
                    unit.SetResting(false);
                }
            }
        }
    }

    /// <summary>After its turn a side's units are awake again, for they will strike back.</summary>
    private void WakeUnits() => GetFieldView().Units.ToList().ForEach(static unit => unit.SetResting(false));

    private void UnselectTargets()
    {
        foreach (var player in playerView.Where(static player => player.IsSelect()))
        {
            player.Unselect();
        }

        foreach (var unit in fieldView.SelectMany(static row => row.Units).Where(static unit => unit.IsSelect()))
        {
            unit.Unselect();
        }
    }

    /// <summary>A unit is about to leave the table, and its wrapper will serve another card.</summary>
    private void Forget(Unit unit)
    {
        if (selUnit == unit)
        {
            SelectUnit(null, true);
        }

        if (buffCard == unit)
        {
            OfferBuff(null, 0);
        }
    }

    /// <summary>Puts the buff button for a unit in the place of the summon button; without a unit it goes again.</summary>
    private void OfferBuff(Unit? unit, int pokerHands)
    {
        buffCard = unit;
        btnBuff.SetPlayable(pokerHands);
        if (unit is null)
        {
            btnBuff.SlideOut();
            return;
        }

        btnSummon.SlideOut();
        btnBuff.SlideIn();
    }
}
