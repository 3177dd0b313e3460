/*
 * Shows the opposing monster with its barrier, emotion icon and action counters. AppearBoss builds
 * the unit and has to come before MoveBossAhead, which takes both unit and barrier for granted.
 * HideBoss only makes the unit inactive, so unitBoss stays set and a null check alone does not
 * tell whether a boss is in play. The barrier and the icon follow from the state of the unit and
 * the table, and are refreshed after changes to these.
 */
using Quorvel.Engine.Animation;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    public partial class BattleEffector
    {
        private const float EmissionSeconds = 0.5f;

        /// <summary>Where numbers and effects on the boss are shown.</summary>
        private readonly ObjectWrapper mtpBossEff = new(new SceneObject("mtpBossEff"));

        /// <summary>
        /// Null until a first boss appears; a hidden boss is still held here, but inactive.
        /// </summary>
        private UnitBoss? unitBoss;
        private ObjectWrapper? bossShield;
        private View? _emotionIcon;
        /// <summary>
        /// The distance that the barrier and mtpBossEff have already been moved; AppearBoss does
        /// not take it back.
        /// </summary>
        private float _bossAhead;

        public bool IsBoss(PlayerView player) => unitBoss?.GetGid() == player.GetGid();

        /// <summary>Puts a monster on the table as the opponent, in the place of an earlier one.</summary>
        public UnitBoss AppearBoss(QuestBattleManager.Boss boss, bool isBoss)
        {
            if (unitBoss is not null)
            {
                // Runs while the old unit still exists, because it takes the emotion icon off that
                // unit and lowers the barrier.
                HideBoss();
                units.Remove(unitBoss);
                unitBoss.Destroy();
            }

            scene.tableView[Other].SetVisible(false);
            scene.bossHeader.SetVisible(true);
            scene.fieldView[Other].StandBeforeMonster();
            _beaten.Remove(scene.playerView[Other]);
            unitBoss = new(effRecycler, scene.bossHeader, null, boss);
            unitBoss.Play("Wait");
            scene.field.AddChild(unitBoss);
            units.Add(unitBoss);
            // Made once and kept for later bosses, unlike the unit.
            if (bossShield is null)
            {
                bossShield = new("battle/BattleField/Eff_Barrier_00001000/Eff_Barrier_00001000");
                stage.AddChild(bossShield);
            }

            if (battleStage?.GetStand(isBoss ? BattleStage.STAND_BOSS : BattleStage.STAND_MOB) is { } stand)
            {
                stand.SetActive(true);
                unitBoss.SetPosZ(0);
                stand.MountUnit(unitBoss);
            }
            else
            {
                unitBoss.EnablecCliff();
                scene.field.EnablecCliff();
            }

            // Waits until the new unit is set and placed, since the barrier's state depends on it.
            UpdateBossShield();
            UpdateCameraAngle(CameraSeconds);
            return unitBoss;
        }

        /// <summary>Takes the boss from its stand to a place further along the stage, and with it what is shown on it.</summary>
        public void MoveBossAhead(float distance)
        {
            // The unit leaves its stand but keeps its place in the world, so the distance below
            // counts from where it stood.
            unitBoss!.SetParent(stage, worldPositionStays: true);
            unitBoss.SetPosZ(unitBoss.GetPosZ() + distance);
            foreach (var mark in (ObjectWrapper[])[bossShield!, mtpBossEff])
            {
                // The marks outlive a boss and still carry its move, so that is taken off first:
                // after a move by 3, a new boss that moves by 5 shifts them by 2.
                mark.SetPosZ(mark.GetPosZ() + distance - _bossAhead);
            }

            _bossAhead = distance;
        }

        /// <summary>The boss changes its looks when its turn begins.</summary>
        public void UpdateBoss(bool isSelfTurn, bool enabled)
        {
            if (unitBoss is null || isSelfTurn)
            {
                return;
            }

            // Only the voice depends on enabled; the looks are refreshed either way.
            if (enabled && unitBoss.IsStateChanged())
            {
                scene.playerView[Other].PlayVoice(BattleManager.Player.VOICE_APPEAR);
            }

            RefreshBoss();
        }

        /// <summary>The barrier says that the boss cannot be attacked as long as it has units.</summary>
        public void UpdateBossShield() =>
            bossShield?.SetActive(scene.fieldView[Other].GetChildCount() > 0 && scene.fieldView[Other].IsActive() && unitBoss?.IsActive() == true);

        /// <summary>Shows a countdown's new number; without a counter its place goes.</summary>
        public void UpdateCounter(int idx, QuestBattleManager.ActionCounter? counter, Action? callback)
        {
            // Read at the call, because the queued step may run after the counter has gone on. No
            // counter counts as 0.
            var count = counter?.count ?? 0;
            Queue(TYPE_COUNTER, callback, (animate, done) =>
            {
                scene.actionCounter.SetVisible(true);
                // SetCounter comes first in the condition so that the number is set even without
                // animation; the spark flies only if it returns true and the step is animated.
                if (!scene.actionCounter.SetCounter(idx, counter, count, animate) || !animate)
                {
                    done();
                    return;
                }

                var spark = viewRecycler.Get("battle/ui/BossCounter/UI_Battle_00060010_Emission");
                spark.SetGlobalPosition(scene.actionCounter.GetCounterPosition(idx));
                spark.SetScale(1);
                spark.Play(count == 0 ? "On_L" : "On_S");
                var from = spark.GetScreenPosition();
                var to = CentreOf(scene.playerView[Other]);
                // The eased part goes from 0 to 1 and slides the spark along a straight line.
                // InQuart starts slowly: half way through the time the part is 0.5 to the fourth
                // power, about 0.06.
                Tweens.Value(spark, 0, 1, EmissionSeconds, part => spark.SetScreenPosition(from + ((to - from) * part)))
                    .Ease(Easing.InQuart).Then(() =>
                    {
                        viewRecycler.Recycle(spark);
                        done();
                    });
            });
        }

        private void RefreshBoss()
        {
            // A hidden boss is inactive and so gets no new icon.
            if (unitBoss?.IsActive() == true)
            {
                unitBoss.RefreshImage();
                ShowEmotion(unitBoss.MakeEmotionIcon());
            }
        }

        /// <summary>The unit of a beaten boss is kept, since the engine may have more to say about its player.</summary>
        private void HideBoss()
        {
            ShowEmotion(null);
            scene.actionCounter.SetVisible(false);
            unitBoss?.SetActive(false);
            // Comes after the unit is made inactive, or the barrier would stay up while units are
            // on the field.
            UpdateBossShield();
        }

        private void ShowEmotion(View? icon)
        {
            _emotionIcon?.Destroy();
            _emotionIcon = icon;
            if (icon is not null)
            {
                statusLayer.AddView(icon);
            }

            // Passed on even when null, so that the unit does not hold on to the destroyed icon.
            unitBoss?.SetEmotionIcon(icon);
        }
    }
}
