/*
 * Runs the board as a state machine in which currState decides what buttons and frames do.
 * ChangeState ends the old state and starts the new one, whose onStart sets off the work of that
 * phase; callbacks from the rules, the wheel and the effects bring the next change. The base State
 * ignores input, so presses count only in StatePlay. CreateStates builds the states and enters
 * StateLoad, which leads to play or straight into an unfinished battle.
 */
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;

namespace Quorvel.Game.Quests.Play;

// A turn goes from play to roulette, move and block action, and back to play.
public partial class SceneBoardGame
{
    private State currState = null!;
    private StatePlay statePlay = null!;
    private StateRoulette stateRoulette = null!;
    private StateMove stateMove = null!;
    private StateBlockAction stateBlockAction = null!;

    protected virtual StatePlay CreatePlayState() => new(this);

    private void CreateStates()
    {
        statePlay = CreatePlayState();
        stateRoulette = new(this);
        stateMove = new(this);
        stateBlockAction = new(this);
        // An empty state, so that the first ChangeState has something to end.
        currState = new(this);
        ChangeState(new StateLoad(this));
    }

    private void ChangeState(State state)
    {
        currState.onEnd();
        // Has to be assigned before onStart, which may change the state again itself. A walk of 0
        // steps enters stateBlockAction from within StateMove.onStart, and a later assignment
        // would overwrite it.
        currState = state;
        state.onStart();
    }

    /// <summary>What the buttons do at one moment of a turn; here, nothing.</summary>
    protected class State(SceneBoardGame game)
    {
        protected SceneBoardGame game { get; } = game;

        public virtual void onStart() { }

        public virtual void onRouletteClick() { }

        public virtual void onItemClick() { }

        public virtual void onOptionClick() { }

        public virtual void onUpdate() { }

        public virtual void onEnd() { }

        /// <summary>Whether a square that is pressed shows its balloon.</summary>
        public virtual bool isBlockClick() => false;
    }

    /// <summary>Waits for the player.</summary>
    protected class StatePlay(SceneBoardGame game) : State(game)
    {
        public override void onStart()
        {
            // Set anew on entering play, because the roulette of the coming spin may differ from
            // the last one.
            game._restingWheel.SetRouletteData(RouletteData.Get(QuestManager.GetRouletteId()));
            game._restingRoulette.SetVisible(true);
            game._restingRoulette.Play("On");
            game.btnRlt.PlayNavigation(RouletteButton.NAVI_PUSH);
        }

        /// <summary>
        /// Play is left at once, so a second press meets StateRoulette, which ignores it.
        /// </summary>
        public override void onRouletteClick() => game.ChangeState(game.stateRoulette);

        public override void onItemClick() => DialogController.ShowDialog<QuestItemDialog>().SetOnItemClickListener(game.onQuestItemClick);

        public override void onOptionClick()
        {
            var menu = DialogController.ShowDialog<BoardMenuDialog>();
            menu.SetOnRetireClickListener(Retire);
            menu.SetOnOptionClickListener(static () => DialogController.ShowDialog<BattleOptionDialog>());
        }

        public override void onEnd()
        {
            game.btnRlt.StopNavigation();
            game._restingRoulette.SetVisible(false);
        }

        public override bool isBlockClick() => true;

        /// <summary>
        /// Runs after the confirmation; a derived play state can override how the quest is given
        /// up.
        /// </summary>
        protected virtual void Retire() => game.RetireQuest();
    }

    private sealed class StateLoad(SceneBoardGame game) : State(game)
    {
        /// <summary>
        /// The map and the skin are set up only after both loads, and effects are enabled only
        /// then.
        /// </summary>
        public override void onStart() => UserData.Load(() => DeckData.Load(() =>
        {
            game.player.SetSkin(UserData.GetSkin());
            game.ShowFace(UserData.GetSkin());
            game.MakeMap();
            Loading.StopLoading();
            game.effector.SetEnabled(true);
            // An interrupted battle resumes without the intro. The state remains StateLoad until
            // GoOnAfterBattle starts the music and enters play.
            if (QuestManager.InBattle())
            {
                game.Battle(QuestManager.GetBattleMonsterId());
                return;
            }

            game.effector.Intro(game.questData.GetGroupName(), game.questData.name, () =>
            {
                // Play comes first, because a resumed item may start a walk; entering play
                // afterwards would break that walk off.
                game.ChangeState(game.statePlay);
                game.ResumeItem();
            });
            game.PlayMusic();
        }));
    }

    /// <summary>Has the rules play the turn, and spins the wheel to the slot that they drew.</summary>
    private sealed class StateRoulette(SceneBoardGame game) : State(game)
    {
        private const int SpinMsec = 600;

        public override void onStart() => QuestManager.StartRoulette((rltId, stopPosition, moveStep) =>
        {
            GameLog.Info($"StartRoulette {rltId} {stopPosition}");
            game.rltView.SetRouletteData(RouletteData.Get(rltId));
            game.rltView.Open();
            game.rltView.Start();
            // The wheel turns for 600 ms before it is told where to stop. The pocket comes from
            // the wheel, while moveStep is carried over from the rules and matters only if the
            // pocket makes the piece go.
            Runnable.Delay(() => game.rltView.Stop(stopPosition, pocket => game.PocketAction(pocket, moveStep)), SpinMsec, game.rltView);
        });
    }

    private sealed class StateMove(SceneBoardGame game) : State(game)
    {
        /// <summary>
        /// Filled by Walk just before this state is entered.
        /// </summary>
        private int move;

        public void SetMovement(int move) => this.move = move;

        public override void onStart() => game.MoveNextPlayer(move, () => game.ChangeState(game.stateBlockAction));
    }

    /// <summary>
    /// Has no exit of its own: BlockAction leads on to another spin, a battle or play.
    /// </summary>
    private sealed class StateBlockAction(SceneBoardGame game) : State(game)
    {
        public override void onStart() => game.BlockAction();
    }
}
