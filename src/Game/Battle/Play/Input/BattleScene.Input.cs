/*
 * Passes taps and drops to `currCtrl`, the controller of the current phase, which decides what
 * they mean. Handlers go through `Listening` or test `disableInput` themselves, except for deck
 * picks, which reach the controller even while input is disabled. The `ZoneOf` overloads, which
 * dragging and marking use too, turn a view into the zone code that target masks test.
 */
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;
using static Quorvel.Game.Master.TargetCodes;

namespace Quorvel.Game.Battle.Play;

// Taps go to the current state, with the zone in which they fell. While effects play they are dropped, not kept.
public partial class BattleScene
{
    private StateController? Listening => disableInput ? null : currCtrl;

    protected virtual void onBackClick(ObjectWrapper? obj)
    {
        if (!disableInput)
        {
            SelectUnit(null, true);
            currCtrl?.onBackClick(null);
        }
    }

    private void onOkClick(View? view) => Listening?.onOkClick(view);

    private void onCancelClick(View? view) => Listening?.onCancelClick(view);

    private void onSummonClick(View? view) => Listening?.onSummonClick(view);

    private void onBuffClick(View? view) => Listening?.onBuffClick(view);

    private void onTurnEndClick(View? view) => Listening?.onTurnEndClick(view);

    /// <summary>
    /// Ignored while `atkCard` is set, because an arrow is then being aimed; `onPlayerDrop` skips
    /// that check.
    /// </summary>
    private void onPlayerClick(PlayerView view)
    {
        if (atkCard is null)
        {
            onPlayerDrop(view);
        }
    }

    private void onPlayerDrop(PlayerView view) => Listening?.onPlayerClick(view, ZoneOf(view));

    private void onHandItemClick(HandView hand, CardView card) => Listening?.onHandItemClick(hand, card, ZoneOf(hand));

    /// <summary>
    /// `EndUnitDrag` calls this too, so a short press that became a drag still chooses a target.
    /// </summary>
    private void onFieldItemClick(UnitField row, Unit unit)
    {
        if (atkCard is null)
        {
            Listening?.onFieldItemClick(row, unit, ZoneOf(row));
        }
    }

    private void onDeckItemClick(ViewGroup? parent, View view, int position)
    {
        // A negative position counts as going back, and `view` is then not cast to a card.
        if (position < 0)
        {
            currCtrl?.onBackClick(view);
        }
        else
        {
            currCtrl?.onDeckItemClick((CardView)view, position);
        }
    }

    /// <summary>
    /// Any view but the own one counts as the enemy's.
    /// </summary>
    private int ZoneOf(PlayerView player) => player == GetPlayerView() ? SELF_PLAYER : ENEMY_PLAYER;

    private int ZoneOf(HandView hand) => hand == GetHandView() ? SELF_HAND : ENEMY_HAND;

    private int ZoneOf(UnitField row) => row == GetFieldView() ? SELF_FIELD : ENEMY_FIELD;
}
