/*
 * Adapts the quest board to the tutorial by overriding its play state, its battle scene and the
 * intent for its results. The play state points an arrow at the roulette button once the board
 * tutorial reports that it is shown, and hides it when the state ends.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Quests.Play;

/// <summary>The first quest: an arrow shows the roulette, the battle is scripted, and there is no giving up.</summary>
public sealed class SceneTutorialBoardGame : SceneBoardGame
{
    protected override SceneBoardGame.StatePlay CreatePlayState() => new StatePlay(this);

    /// <summary>
    /// The monster id plays no part: each battle on this board opens the same scene.
    /// </summary>
    protected override (string Scene, int RequestCode) BattleSceneOf(int monsterId) => ("scene/TutorialBattle", REQUEST_BATTLE);

    protected override Intent MakeResultIntent(List<Item> getItems, List<Item> getChance, List<Item> getDeck, int getExp, int getGold) =>
        base.MakeResultIntent(getItems, getChance, getDeck, getExp, getGold).Set("tutorial", true);

    private new sealed class StatePlay(SceneTutorialBoardGame tutorial) : SceneBoardGame.StatePlay(tutorial)
    {
        private readonly NavigationArrow _arrows = new(tutorial.Need<View>("EffectLayer"));
        private readonly View _button = tutorial.btnRlt;

        /// <summary>
        /// Null until the tutorial callback has run with isShown true, so onEnd has to allow for an
        /// arrow that never appeared.
        /// </summary>
        private View? arrow;

        public override void onStart()
        {
            base.onStart();
            Tutorial.Trigger(TutorialData.ID_BOARD_ROULETTE, true, isShown =>
            {
                if (isShown)
                {
                    arrow = _arrows.Show(_button.GetScreenPosition());
                }
            });
        }

        public override void onEnd()
        {
            base.onEnd();
            arrow?.SetVisible(false);
        }

        protected override void Retire()
        {
            // The base method is not called, so asking to retire leads to this alert and nothing
            // else.
            DialogController.ShowAlert("確認", "チュートリアルは\nリタイアできません");
        }
    }
}
