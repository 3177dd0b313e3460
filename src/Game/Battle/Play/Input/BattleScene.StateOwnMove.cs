using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    /// <summary>What the pre-turn and the own turn share: the clock runs, and ending them early is asked about.</summary>
    public abstract class StateOwnMove(BattleScene game) : StateController(game)
    {
        private CommonDialog? _question;

        public override void onUpdate() => game.CheckTimeLimit();

        public override void onEnd() => _question?.Close();

        /// <summary>The button is highlighted when there is nothing else left to do.</summary>
        protected void EndMove<TQuestion>(TableButton button) where TQuestion : CommonDialog, new()
        {
            if (button.IsPlayable() || !UserOptionData.GetOptions().confirmTurnEnd)
            {
                game.ChangeState(game.stateTurnEnd);
            }
            else
            {
                Ask<TQuestion>(() => game.ChangeState(game.stateTurnEnd));
            }
        }

        /// <summary>Shows a question that goes when the state ends.</summary>
        protected void Ask<TQuestion>(Action onYes, Action? onClosed = null) where TQuestion : CommonDialog, new()
        {
            _question = DialogController.ShowDialog<TQuestion>();
            _question.SetOnPositiveClickListener(onYes);
            _question.SetOnCloseListener(() =>
            {
                _question = null;
                onClosed?.Invoke();
            });
        }
    }
}
