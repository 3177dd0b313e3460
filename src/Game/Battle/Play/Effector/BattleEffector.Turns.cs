/*
 * Shows the opening of a battle, the change of turns and the result. StartTurn, PassTurn, Restart
 * and Finish queue their work, so isSelfTurn, isFirstTurn and isFinished change when the table
 * gets there and not when the engine reports. StartTurn and Restart meet in AnnounceTurn, which
 * reads the first two flags. EnableIntro has to come before Intro, while the winning music and
 * voice are read only when the queued Finish runs.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    // What frames the moves: the opening, the change of turns and the result.
    public partial class BattleEffector
    {
        public const string BGM_BATTLE_WIN = "bgm_battle_17";
        public const string BGM_BATTLE_LOSE = "bgm_battle_18";
        public const string BGM_BATTLE_BOSS_WIN = "bgm_quest_05";

        private readonly TurnCounterView turnCounter;
        private readonly TurnChangeView turnChangeView;
        private readonly TimeLimitAlert timeLimitAlert;
        private readonly View _winText;
        private readonly View _loseText;
        private SystemVoiceData.ID winningVoice = SystemVoiceData.ID.BATTLE_WIN;
        private string _winningBgm = BGM_BATTLE_WIN;
        private bool enableIntro;
        /// <summary>
        /// Cleared by StartTurn in both modes, but not by Restart.
        /// </summary>
        private bool isFirstTurn = true;
        private bool isSelfTurn;
        /// <summary>
        /// Once set, Update no longer feeds the clocks and the log gives way.
        /// </summary>
        private bool isFinished;

        public void EnableIntro(bool enabled) => enableIntro = enabled;

        public void SetWinningBgm(string win) => _winningBgm = win;

        [Vocabulary]
        public void SetWinningVoice(SystemVoiceData.ID voice) => winningVoice = voice;

        /// <summary>Whose turn the table shows; the engine may be further on.</summary>
        public bool IsSelfTurn() => isSelfTurn;

        /// <summary>
        /// Without animation, a wanted intro or a stage, Open runs at once and outside the queue.
        /// It is still needed then, since the constructor leaves the camera off.
        /// </summary>
        public void Intro(Action callback)
        {
            if (IsEnabled() && enableIntro && battleStage is not null)
            {
                Queue(TYPE_INTRO, callback, (_, done) =>
                {
                    camera.SetActive(false);
                    battleStage.PlayIntro(() => Open(done));
                });
            }
            else
            {
                Open(callback);
            }

            void Open(Action then)
            {
                camera.SetActive(true);
                // Asked again, as animation may have been switched off while the intro played.
                if (IsEnabled())
                {
                    scene.playerView[Other].PlayVoice(BattleManager.Player.VOICE_APPEAR);
                }

                then();
            }
        }

        public void StartTurn(int turnCount, bool isSelf, PlayerView playerView, Action? callback) => Queue(TYPE_START_TURN, callback, (animate, done) =>
        {
            // Set before AnnounceTurn, which takes the side from this field.
            isSelfTurn = isSelf;
            if (animate)
            {
                // The number changes only in the callback of the slide, out of sight; AnnounceTurn
                // brings the counter back.
                turnCounter.SlideOut(() => turnCounter.SetTurn(turnCount, isSelf));
                AnnounceTurn(turnCount, playerView, done);
                // Must follow AnnounceTurn, which still needs the flag to choose the opening
                // voice.
                isFirstTurn = false;
                return;
            }

            turnCounter.SetTurn(turnCount, isSelf);
            isFirstTurn = false;
            done();
        });

        /// <summary>Has the flag name the side whose turn is to begin next.</summary>
        public void PassTurn(bool toSelf) => Queue(TYPE_NONE, null, (_, done) =>
        {
            isSelfTurn = toSelf;
            // Counts on from the number shown, so 4 becomes 5; the call itself brings no turn
            // number.
            turnCounter.SetTurn(turnCounter.GetTurn() + 1, toSelf);
            done();
        });

        /// <summary>Announces once more the turn in which a battle is taken up.</summary>
        public void Restart(Action? callback) => Queue(TYPE_START_TURN, callback, (_, done) =>
            AnnounceTurn(turnCounter.GetTurn(), scene.GetPlayerView(scene.battleManager.GetCurrentPlayer()), done));

        public void Finish(bool isWin, Action? callback) => Queue(TYPE_FINISH, callback, (animate, done) =>
        {
            isFinished = true;
            // Hidden by hand, because Update stops setting the alert's time as soon as isFinished
            // is true.
            timeLimitAlert.SetVisible(false);
            Array.ForEach(scene.playerView, static player => player.StopProvoke());
            if (!animate)
            {
                done();
                return;
            }

            scene.SelectUnit(null, true);
            var banner = isWin ? _winText : _loseText;
            banner.Need<SkinFigure>("Hero").SetSkin(scene.GetSelfPlayer().GetSkin(), isWin ? SkinFigure.POSE_VICTORY : SkinFigure.POSE_DEFEAT);
            banner.SetVisible(true);
            // The banner alone decides when the effect is over; music, voice and jumps run beside
            // it and are not waited for.
            banner.Play("On", _ => done());
            var music = isWin ? _winningBgm : BGM_BATTLE_LOSE;
            // The second argument is true only for BGM_BATTLE_WIN; any other tune, won or lost,
            // gets false.
            Sound.PlayBgm("sound/bgm/" + music, music == BGM_BATTLE_WIN);
            if (isWin)
            {
                Announce(winningVoice);
                scene.fieldView[Own].Units.ToList().ForEach(static unit => unit.WinningJump());
            }
        });

        private void AnnounceTurn(int turnCount, PlayerView mover, Action done)
        {
            ArrangeTable();
            scene.SelectUnit(null, true);
            // The boss is updated and the counter slides in only when the turn change has played,
            // just before done.
            turnChangeView.Play(turnCount, isSelfTurn, _ =>
            {
                UpdateBoss(isSelfTurn, IsEnabled());
                turnCounter.SlideIn();
                done();
            });
            // The first turn outranks the side: if the enemy begins, BATTLE_START is heard and not
            // BATTLE_TURN_ENEMY.
            Announce(isFirstTurn ? SystemVoiceData.ID.BATTLE_START
                : isSelfTurn ? SystemVoiceData.ID.BATTLE_TURN_SELF
                : SystemVoiceData.ID.BATTLE_TURN_ENEMY);
            mover.PlayVoice(BattleManager.Player.VOICE_TURN_START);
            mover.StopProvoke();
            // Provoking passes to the side that now waits.
            scene.GetPlayerView(mover.GetPlayer().enemy).StartProvoke();
        }
    }
}
