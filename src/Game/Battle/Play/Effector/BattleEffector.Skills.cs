/*
 * Shows a skill from its aiming to its end. SelectSkill dims the table and explains the card, and
 * Skill takes that back before anything else. A starting skill goes through ShowCardSkill or
 * ShowPlayerSkill and then StartCounting, which may add the energy ball and finishes the queued
 * step; an ending one goes through EndSkill, which clears what the start left behind. The start
 * and the end are separate steps, so the fields hold what lies between them.
 */
using System.Numerics;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    public partial class BattleEffector
    {
        private static readonly Vector2 EnergyBallPlace = new(0, 400);

        private readonly SkillCutinView skillCutin;

        /// <summary>The card whose skill is being aimed.</summary>
        private BattleManager.Card? sklCard;

        /// <summary>Counts the targets of a skill that grows with their number.</summary>
        private EnergyBallEffect? energyBall;
        /// <summary>
        /// The skill the ball was created for. It is set and cleared together with energyBall.
        /// </summary>
        private SkillData? _countingSkill;
        /// <summary>
        /// True from the start of a skill to its end, also when nothing is animated.
        /// </summary>
        private bool inSkill;
        /// <summary>
        /// Set only for a boss skill without a name, and cleared when any skill ends.
        /// </summary>
        private bool inBossAction;

        public void SelectSkill(BattleManager.Card card, Action? callback) => QueueShow(TYPE_SKILL, callback, done =>
        {
            sklCard = card;
            Dim(ChoiceDim);
            GetUnit(card)?.SkillOn(null);
            Explain(card);
            done();
        });

        public void UnselectSkill()
        {
            // Skill calls this every time, so without the check it would also lift a dimming or
            // close a text that did not come from aiming.
            if (sklCard is not null)
            {
                sklCard = null;
                Dim(0);
                infoViewRight.Close(null);
            }
        }

        /// <summary>Without a card it is the player's own doing, that of a boss above all.</summary>
        public void Skill(PlayerView playerView, BattleManager.Card? card, SkillData? skill, bool isEnd, Action? callback) =>
            Queue(isEnd ? TYPE_SKILL_END : TYPE_SKILL, callback, (animate, done) =>
            {
                // This and the next steps come before the check for animation, because the state
                // has to be right even when nothing is shown.
                UnselectSkill();
                inSkill = !isEnd;
                if (isEnd)
                {
                    EndSkill(card, skill);
                }

                if (isEnd || !animate || skill is null)
                {
                    done();
                }
                else if (card is not null)
                {
                    // Counting starts from the callback of the cut-in, so the ball does not appear
                    // before the cut-in is over.
                    ShowCardSkill(card, skill, IsSelf(playerView), () => StartCounting(skill, done));
                }
                else
                {
                    ShowPlayerSkill(playerView, skill, () => StartCounting(skill, done));
                }
            });

        private void ShowCardSkill(BattleManager.Card card, SkillData skill, bool isSelf, Action done)
        {
            var unit = GetUnit(card);
            skillCutin.SetImageSource("card/unit/" + card.GetImgPath());
            skillCutin.SetSkillName(skill.name);
            if (unit is not null)
            {
                unit.PlayVoice(Unit.VOICE_SKILL);
                // With a unit, the cut-in waits until the unit has finished lighting up. Without
                // one, the voice comes from the card and the cut-in starts at once.
                unit.SkillOn(CutIn);
                return;
            }

            if (card.GetVoice(Unit.VOICE_SKILL) is { } voice)
            {
                Sound.PlayVoice("sound/voice/" + voice);
            }

            CutIn();

            // Shared by both ways above, so the unit may be missing here. The log entry is written
            // only when the cut-in has ended.
            void CutIn() => skillCutin.Play(isSelf, _ =>
            {
                unit?.SkillOff(null);
                logView.AddLog(card.GetFullName(), skill.GetDesc(), isSelf);
                done();
            });
        }

        private void ShowPlayerSkill(PlayerView player, SkillData skill, Action done)
        {
            if (player.GetImgPath() is { } portrait)
            {
                skillCutin.SetImageSource(portrait);
            }

            skillCutin.SetSkillName(skill.name);
            // Three cases: without a boss on the table only the cut-in plays, a named skill also
            // lights up the boss, and a skill with an empty name shows a signal and a jump in
            // place of the cut-in.
            if (unitBoss is not { } boss)
            {
                skillCutin.PlayBoss(_ => done());
            }
            else if (skill.name.Length > 0)
            {
                boss.SkillOn(() => skillCutin.PlayBoss(_ =>
                {
                    boss.SkillOff(null);
                    logView.AddLog(boss.GetFullName(), FillIn(skill.GetDesc()), IsSelf(player));
                    done();
                }));
            }
            else
            {
                inBossAction = true;
                // Null means that no new effect was started, and then there is nothing to adjust.
                if (PlayEffect(boss, EFF_ATTACK_SIGNAL, null) is { } signal)
                {
                    // Keeps the signal from lying below height 0: -30 becomes 0, while 20 stays.
                    signal.SetPosY(Math.Max(signal.GetPosY(), 0));
                    signal.SetScale(boss.GetScale());
                }

                boss.Jump(() => done());
            }
        }

        private void StartCounting(SkillData skill, Action done)
        {
            // A ball already there is kept. A new one needs a skill with a target counter, and
            // Create may still return none.
            if (energyBall is null && skill.GetSkillEffect(SpellData.FUNC_TARGET_COUNTER) is not null && EnergyBallEffect.Create(skill) is { } ball)
            {
                (energyBall, _countingSkill) = (ball, skill);
                effLayer.AddView(ball);
                ball.SetPosition(EnergyBallPlace);
                ball.Start();
            }

            // Called with or without a ball, and without waiting for it, since the ball stays
            // until the skill ends.
            done();
        }

        private void EndSkill(BattleManager.Card? card, SkillData? skill)
        {
            inBossAction = false;
            EndProgram();
            // It may have ended before its counting step, or before its cut-in.
            if (skill == _countingSkill)
            {
                RemoveEnergyBall();
            }

            if (card is not null)
            {
                // The unit may have left the table during its own skill.
                GetUnit(card)?.SkillOff(null);
            }
        }

        private void RemoveEnergyBall()
        {
            // Does no harm without a ball. Clearing both fields lets the next counting skill
            // create its own.
            energyBall?.Destroy();
            (energyBall, _countingSkill) = (null, null);
        }
    }
}
