/*
 * Covers the times when the player has no move to make: the opponent's turn, the end of the own
 * turn, and the result. The two turn states ask on every update whether the own turn is due and
 * start it in the engine; neither changes the state itself. StateTurnEnd first reports the end of
 * the turn or pre-turn on entry.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    /// <summary>The opponent's turn. Each side starts its own turns.</summary>
    public class StateTurnWait(BattleScene game) : StateController(game)
    {
        public override void onUpdate() => game.StartOwnTurnWhenDue();
    }

    /// <summary>Ends the own pre-turn or turn, and lasts until the next turn has been announced.</summary>
    public class StateTurnEnd(BattleScene game) : StateController(game)
    {
        public override void onStart()
        {
            game.SlideOutTurnButtons();
            game.SelectUnit(null, true);
            // During the opening only the own side is ended, and only while its isPreTurn flag is
            // set; otherwise nothing is sent.
            if (!manager.IsPreTurn())
            {
                manager.EndTurn();
            }
            else if (game.GetSelfPlayer().isPreTurn)
            {
                manager.EndPreTurn(manager.GetSelfPid());
            }

            game.ClearPlayableMark();
        }

        public override void onUpdate() => game.StartOwnTurnWhenDue();

        /// <summary>
        /// Does nothing, so the marks cleared on entry do not come back.
        /// </summary>
        public override void RefreshMarks() { }
    }

    /// <summary>The result is shown until a tap.</summary>
    public class StateResult(BattleScene game) : StateController(game)
    {
        /// <summary>
        /// Keeps a second tap from calling FinishBattle again.
        /// </summary>
        private bool _isLeaving;

        public override void onStart() => game.uiBack.SetEnabled(true);

        public override void onBackClick(View? view)
        {
            if (!_isLeaving)
            {
                _isLeaving = true;
                game.FinishBattle();
            }
        }
    }

    private void StartOwnTurnWhenDue()
    {
        // Since this is asked again and again, the IsDuringTurn test keeps a running turn from
        // being started twice.
        if (battleManager.IsSelfTurn() && !battleManager.IsDuringTurn() && !battleManager.IsEnd() && !battleManager.IsPreTurn())
        {
            battleManager.StartTurn();
        }
    }
}
