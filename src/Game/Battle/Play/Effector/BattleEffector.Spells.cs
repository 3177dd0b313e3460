/*
 * Shows the casting of spells, the steps of spells and skills, and the enchants and buffs that
 * they bring. Spell, SpellEffect and Enchant queue a lambda that looks up the card or unit only
 * when its turn comes, then calls done or hands it on to an animation on every path. With animate
 * false only the end state is set. SelectSpell and UnselectSpell share _spellToLift and splCard,
 * and UnselectSpell acts at once, outside the queue. The closing Spell report clears the centre
 * through EndProgram.
 */
using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    // Spells, and the steps and enchants that they share with skills.
    public partial class BattleEffector
    {
        private const float ChoiceDim = 0.5f;

        /// <summary>Counted from the middle of the upper edge: beside its text and clear of the units.</summary>
        private static readonly Vector2 LiftedPlace = new(420, -300);

        /// <summary>
        /// Gets done along with the change when a buff is animated, and passes it on to the glow.
        /// </summary>
        private readonly BuffEffector buffEffector;

        /// <summary>The spell that is held up while its targets are chosen.</summary>
        private CardView? splCard;

        // A choice may be over before the queue has come to showing it.
        private BattleManager.Card? _spellToLift;

        /// <summary>A step of a spell or skill is being shown.</summary>
        private bool inSpell;

        /// <summary>Whether what is being shown is the doing of a spell card.</summary>
        public bool InSpell() => InSpellEffect() && !InSkill() && !InBossAction();

        public bool InSpellEffect() => inSpell;

        public bool InSkill() => inSkill;

        public bool InBossAction() => inBossAction;

        /// <summary>
        /// Notes the card at once but lifts it only when the queue comes to it. If the choice has
        /// ended or moved to another card by then, the comparison fails and the card stays where it
        /// is.
        /// </summary>
        public void SelectSpell(BattleManager.Card card)
        {
            _spellToLift = card;
            Queue(TYPE_SPELL, null, (_, done) =>
            {
                if (_spellToLift == card)
                {
                    HoldUp(card);
                }

                done();
            });
        }

        /// <summary>
        /// Clearing _spellToLift first turns a lift that still waits in the queue into nothing; the
        /// branch below deals with a card that is already up.
        /// </summary>
        public void UnselectSpell(HandView handView)
        {
            _spellToLift = null;
            Dim(0);
            infoViewRight.Close(null);
            if (splCard is { } card)
            {
                // Emptied before the flight, so that a second call while the card is on its way
                // finds nothing to carry back.
                splCard = null;
                card.SetEnabled(true);
                Carry(card, () =>
                {
                    Detach(card);
                    handView.AddView(card);
                });
            }
        }

        /// <summary>
        /// A spell is reported twice: once to play its card, once with isEnd to clear up. The
        /// clearing runs with or without animation.
        /// </summary>
        public void Spell(HandView handView, BattleManager.Card card, bool isEnd, Action? callback) =>
            Queue(isEnd ? TYPE_SPELL_END : TYPE_SPELL, callback, (animate, done) =>
            {
                if (isEnd)
                {
                    EndProgram();
                    done();
                }
                else if (animate && GetCard(card) is not null)
                {
                    AnimationPlay(card, () =>
                    {
                        // Written from the callback of the played card, so a spell shown without
                        // animation leaves no line in the log.
                        logView.AddLog(card.GetFullName(), card.GetDesc(), handView == scene.handView[Own]);
                        done();
                    });
                }
                else
                {
                    // Reached without animation or without a view. DestroyCard ignores null, so a
                    // card that has no view leaves only done to call.
                    DestroyCard(GetCard(card));
                    done();
                }
            });

        /// <summary>A step is reported at its start without a player, then for each target, and at its end.</summary>
        public void SpellEffect(PlayerView? playerView, BattleManager.Card? card, SpellData.SpellEffect spell, bool isEnd, Action? callback) =>
            Queue(isEnd ? TYPE_SPELL_EFFECT_END : TYPE_SPELL_EFFECT, callback, (animate, done) =>
            {
                // Set before animate is looked at, so it is right in both modes. A report without
                // a player, such as the start of a step, puts it back to null.
                dmgEff = playerView is not null && spell.func == SpellData.FUNC_DAMAGE ? spell.eff : null;
                inSpell = !isEnd;
                if (!animate)
                {
                    done();
                }
                else if (isEnd)
                {
                    // The end is tested before the missing player, so that an end report without a
                    // player is not taken for a start.
                    EndStep(spell, done);
                }
                else if (playerView is null)
                {
                    BeginStep(spell, done);
                }
                else
                {
                    ShowStep(playerView, card, spell, done);
                }
            });

        /// <summary>
        /// Without a card the enchant belongs to the player, with one to the unit of that card.
        /// </summary>
        public void Enchant(PlayerView playerView, BattleManager.Card? card, BattleManager.Enchant enchant, bool isBreak, Action? callback) =>
            Queue(TYPE_ENCHANT, callback, (animate, done) =>
            {
                var unit = card is null ? null : GetUnit(card);
                if (card is not null && unit is null)
                {
                    // The card has no unit on the table. Without this exit the null unit would be
                    // read as the player below, and the enchant would land on playerView.
                    done();
                }
                else if (enchant is BattleManager.BuffEnchant buff)
                {
                    // A broken buff goes the same way as a new one, only with its recovery values:
                    // a recovery of -2 attack is shown as -2 with the debuff glow.
                    var (atk, def) = isBreak ? (buff.GetRecoveryAtk(), buff.GetRecoveryDef()) : (buff.GetAtk(), buff.GetDef());
                    Buff(playerView, unit, atk, def, animate, done);
                }
                else
                {
                    Mark(playerView, unit, enchant, isBreak, animate);
                    done();
                }
            });

        /// <summary>
        /// A null unit stands for the player. Nothing here takes done, so the queue does not wait
        /// for a mark to appear or vanish.
        /// </summary>
        private static void Mark(PlayerView player, Unit? unit, BattleManager.Enchant enchant, bool isBreak, bool animate)
        {
            switch (unit, isBreak)
            {
                case (null, false):
                    player.AddEnchant(enchant);
                    break;
                case (null, true):
                    player.RemoveEnchant(enchant, !animate);
                    break;
                case (_, false):
                    unit.AddEnchant(enchant);
                    break;
                case (_, true):
                    unit.RemoveEnchant(enchant, !animate);
                    break;
            }
        }

        /// <summary>
        /// The figures on the view change first in both modes; number and glow only follow when
        /// animated, and done then goes with them.
        /// </summary>
        private void Buff(PlayerView player, Unit? unit, int atk, int def, bool animate, Action done)
        {
            if (unit is null)
            {
                player.Buff(atk, def);
            }
            else
            {
                unit.Buff(atk, def);
            }

            if (!animate)
            {
                done();
            }
            else if (unit is null)
            {
                buffEffector.Buff(player, atk, def, done);
            }
            else
            {
                buffEffector.Buff(unit, atk, def, done);
            }
        }

        /// <summary>
        /// The dimming and the explanation come even if the card has no view. splCard is then null,
        /// and UnselectSpell has only those two to undo.
        /// </summary>
        private void HoldUp(BattleManager.Card card)
        {
            Dim(ChoiceDim);
            Explain(card);
            splCard = GetCard(card);
            if (splCard is null)
            {
                return;
            }

            Lift(splCard);
            // A full turn ends where it begins, so the rotation is zeroed first to leave the card
            // straight.
            splCard.SetRotation(Vector3.Zero);
            Tweens.Spin(splCard, Vector3.UnitY, 360, DimSeconds).Ease(Easing.OutQuart);
            // Half the layer's height turns a place counted from the upper edge into one counted
            // from the centre: in a layer 1000 high, y becomes 500 - 300 = 200.
            Tweens.MoveAnchored(splCard, LiftedPlace + new Vector2(0, effLayer.GetHeight() / 2), FlightSeconds).Ease(Easing.OutQuart);
            PlaySe(SeData.ID.CARD_PLAY);
        }

        private void BeginStep(SpellData.SpellEffect spell, Action done)
        {
            // A boss's plain action has no cut-in that would say what it does.
            if (inBossAction && spell.desc.Length > 0)
            {
                logView.AddLog(scene.playerView[Other].GetName(), spell.desc, false);
            }

            done();
        }

        private void ShowStep(PlayerView player, BattleManager.Card? card, SpellData.SpellEffect spell, Action done)
        {
            var unit = card is null ? null : GetUnit(card);
            // Stays null when the card has neither a unit nor a view.
            var place = card is null ? CentreOf(player) : unit is not null ? CentreOf(unit) : GetCard(card)?.GetScreenPosition();
            if (spell.func == SpellData.FUNC_TARGET_COUNTER && energyBall is not null)
            {
                // Comes before the test for a missing place, because the ball's own position can
                // stand in for it.
                energyBall.AppearServedBall(place ?? energyBall.GetScreenPosition(), () => done());
                return;
            }

            // The effect of a damage step plays with each damage that follows, and a buff brings its usual glow itself.
            if (spell is { func: SpellData.FUNC_DAMAGE or SpellData.FUNC_TARGET_COUNTER } or { func: SpellData.FUNC_BUFF, eff: EFF_BUFF or EFF_DEBUFF }
                || place is null)
            {
                // A counter step without an energy ball and a target without a place end here too;
                // the queue still has to go on.
                done();
                return;
            }

            if (spell.IsShield() && card is null)
            {
                player.ActivateEnchant(spell);
            }
            else if (spell.IsShield())
            {
                // The card may have a view but no unit, and then there is no enchant to light up.
                unit?.ActivateEnchant(spell);
            }

            // Covers the player as well as a card without a unit. The exit above has made sure
            // that place has a value.
            if (unit is null)
            {
                PlayEffect(place.Value, spell.eff, done);
            }
            else
            {
                PlayEffect(unit, spell.eff, done);
            }
        }

        private void EndStep(SpellData.SpellEffect spell, Action done)
        {
            if (spell.func != SpellData.FUNC_TARGET_COUNTER || energyBall is null)
            {
                done();
                return;
            }

            // ToList copies the row, so cards can leave it during the loop. The breaking cards get
            // no callback: done waits for the flash alone.
            centerHandView.Cards.ToList().ForEach(card => BreakCard(card, null));
            energyBall.Flash(() =>
            {
                RemoveEnergyBall();
                done();
            });
        }

        /// <summary>Clears away what a spell or skill has only shown.</summary>
        private void EndProgram()
        {
            // Cleared here as well, so that the flag does not outlast the spell if its last step
            // had no end report.
            inSpell = false;
            centerHandView.Cards.ToList().ForEach(DestroyCard);
        }
    }
}
