/*
 * Plays blows, healing, breaking and defeat as queued steps, with their numbers, captions, voices
 * and camera shakes. Attack goes first and leaves the look and the source of the blow in dmgEff
 * and lastAttacker, which the following Damage reads through PlayEffect and ShowHit. Steps that
 * take an animate flag change the state of the views in either case and only leave out the show.
 * Each step has to call done on every path, because that is what reports it as finished.
 */
using System.Numerics;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    public partial class BattleEffector
    {
        /// <summary>
        /// The caption for heavy damage starts at 50 itself, the voice and the large shake only at
        /// 51.
        /// </summary>
        private const int CRITICAL_DAMAGE = 50;
        /// <summary>
        /// By how much a blow must exceed the defence or life that was left before it.
        /// </summary>
        private const int Overkill = 40;

        /// <summary>In widths of the screen.</summary>
        private static readonly Vector2 NumberMargin = new(0.16f, 0.16f);

        private static readonly string[] LightHits = ["UI_DA_00001000_Baki", "UI_DA_00002000_Bisi"];
        private static readonly string[] SolidHits = ["UI_DA_00010000_Gako", "UI_DA_00011000_Doko", "UI_DA_00012000_Dokan"];

        private readonly DamageEffectRecycler dmgEffRecycler;
        private readonly View effScreenFlash;

        // The engine may report a defeat more than once.
        private readonly HashSet<PlayerView> _beaten = [];

        // Where the coming damage is from, and what it looks like.
        private Unit? lastAttacker;
        /// <summary>
        /// Stays set until the next Attack, so several hits of one attack look alike. While it is
        /// null, PlayEffect shows nothing and calls back at once.
        /// </summary>
        private string? dmgEff;

        public void Attack(BattleManager.Card card, bool isCounter, Action? callback) => QueueShow(TYPE_ATTACK, callback, done =>
        {
            // Both fields are set before the check for a unit, so the coming damage has its effect
            // even when the attacker has no unit on the table.
            dmgEff = card.GetAtkEffect();
            lastAttacker = GetUnit(card);
            if (lastAttacker is not { } unit)
            {
                done();
                return;
            }

            if (!isCounter)
            {
                unit.PlayVoice(Unit.VOICE_ATTACK);
            }

            // The signal gets no callback, as the end of the jump is what finishes the step.
            PlayEffect(unit, EFF_ATTACK_SIGNAL, null);
            unit.Jump(() => done());
        });

        /// <summary>A negative damage heals.</summary>
        public void Damage(BattleManager.Card card, int damage, Action? callback) => Queue(TYPE_DAMAGE, callback, (animate, done) =>
        {
            var unit = GetUnit(card);
            // Read before the damage is applied, because CaptionOf compares the blow with the
            // defence that was left. Without a unit it is 0 and goes unused.
            var before = unit?.GetDef() ?? 0;
            unit?.Damage(damage);
            if (unit is null || !animate)
            {
                done();
                return;
            }

            ShowHit(CentreOf(unit), damage, before);
            PlayDamageVoice(damage);
            PlayEffect(unit, damage < 0 ? EFF_HEAL : dmgEff, done);
        });

        public void Damage(PlayerView player, int damage, Action? callback) => Queue(TYPE_DAMAGE, callback, (animate, done) =>
        {
            // The life from before the blow serves both the overkill caption and the warning about
            // crossed lines.
            var before = player.GetLife();
            player.Damage(damage);
            // A player who has life again can be beaten again, so the next defeat must not be
            // taken for a repeated report.
            if (player.GetLife() > 0)
            {
                _beaten.Remove(player);
            }

            if (!animate)
            {
                done();
                return;
            }

            // An effect on the screen lies over the numbers, so these step aside.
            ShowHit(CentreOf(player) + new Vector2(NumberMargin.X * Display.Width, 0), damage, before);
            if (damage >= 0)
            {
                // The life warning is only considered when the damage itself was not announced, so
                // one hit never starts both announcements. Zero damage counts as a blow here and
                // still plays the player's voice.
                if (!PlayDamageVoice(damage) && IsSelf(player))
                {
                    WarnOfLife(before, player.GetLife());
                }

                player.PlayVoice(BattleManager.Player.VOICE_DAMAGE);
            }

            PlayEffect(CentreOf(player), damage < 0 ? EFF_HEAL : dmgEff, done);
        });

        /// <summary>Breaks a card in a hand or on the table, and tells which of the two it was.</summary>
        public void Break(PlayerView owner, BattleManager.Card card, Action<bool> callback)
        {
            // The callback is wrapped so that it reads this variable when it is called, after the
            // step has set it, and not when the step is queued.
            var wasInHand = false;
            Queue(TYPE_BREAK, () => callback(wasInHand), (animate, done) =>
            {
                var (view, unit) = (GetCard(card), GetUnit(card));
                // Looked up inside the step, as earlier steps may have moved the card, and before
                // BreakCard, which takes the card out of its hand.
                wasInHand = HandOf(view) is not null;
                if (animate && wasInHand)
                {
                    // The view cannot be null here, since HandOf finds no hand for null.
                    BreakCard(view!, done);
                }
                else if (animate && unit is not null)
                {
                    BreakUnit(owner, unit, done);
                }
                else
                {
                    DestroyCard(view);
                    DestroyUnit(unit);
                    done();
                }
            });
        }

        /// <summary>Shows a player's defeat.</summary>
        public void Break(PlayerView player, Action? callback) => Queue(TYPE_BREAK, callback, (animate, done) =>
        {
            // Add returns false for a player who is already in the set, and a repeated report then
            // only finishes its step. The player is entered without animation too.
            if (!_beaten.Add(player))
            {
                done();
            }
            else if (animate)
            {
                BreakPlayer(player, done);
            }
            else
            {
                // Without animation the boss still has to leave the table; otherwise BreakPlayer
                // hides it.
                if (IsBoss(player))
                {
                    HideBoss();
                }

                done();
            }
        });

        public void PlayBuffText(Vector2 screenPos, int atk, int def)
        {
            var number = NumberAt(screenPos);
            number.Play(atk, def, _ => dmgEffRecycler.Recycle(number));
        }

        /// <summary>The plates lie over the table, and would hide whoever strikes across it.</summary>
        private void ClearFaceOfStriker()
        {
            // Only the first striking unit counts. When nobody strikes, every plate gets the
            // default rectangle.
            var face = units.Find(static unit => unit.IsStriking())?.GetFaceRect() ?? default;
            foreach (var unit in units)
            {
                unit.GetStatusView()?.GiveWayTo(face);
            }
        }

        /// <summary>
        /// The first match wins, so overkill goes before size: 45 damage against 5 life exceeds it
        /// by 40 and is Overkill, while 50 against 20 exceeds it by 30 and gets the caption for
        /// heavy damage. From 21 to 49 a solid hit is drawn at random, up to 20 a light one.
        /// </summary>
        private static string CaptionOf(int damage, int life) =>
            damage - life >= Overkill ? "UI_DA_00030000_Overkill"
            : damage >= CRITICAL_DAMAGE ? "UI_DA_00020000_DDamage"
            : damage > 20 ? SolidHits[Util.Rand(SolidHits.Length)]
            : LightHits[Util.Rand(LightHits.Length)];

        /// <summary>
        /// Tells whether a voice was announced, which lets the caller hold back the life warning.
        /// Healing and damage up to 50 stay silent. The limits are tried from the top, so 120 gives
        /// LL and 60 gives M.
        /// </summary>
        private static bool PlayDamageVoice(int damage)
        {
            if (damage <= CRITICAL_DAMAGE)
            {
                return false;
            }

            Announce(damage switch
            {
                > 150 => SystemVoiceData.ID.BATTLE_DAMAGE_GL,
                > 100 => SystemVoiceData.ID.BATTLE_DAMAGE_LL,
                > 70 => SystemVoiceData.ID.BATTLE_DAMAGE_L,
                _ => SystemVoiceData.ID.BATTLE_DAMAGE_M,
            });
            return true;
        }

        /// <summary>
        /// A line is crossed when life was above it and is now on or below it: 120 to 100 warns,
        /// 100 to 80 does not, so each line is reported once on the way down.
        /// </summary>
        private static void WarnOfLife(int before, int after)
        {
            if (HasCrossed(150) || HasCrossed(100))
            {
                Announce(SystemVoiceData.ID.BATTLE_LIFE_M);
            }
            else if (HasCrossed(50))
            {
                Announce(SystemVoiceData.ID.BATTLE_LIFE_S);
            }

            bool HasCrossed(int line) => before > line && after <= line;
        }

        /// <summary>The avatars sit at the screen's edge, where a number would be cut off.</summary>
        private static Vector2 Readable(Vector2 screenPos)
        {
            var screen = new Vector2(Display.Width, Display.Height);
            // Both margins are measured by the width, the vertical one too. On a screen of 1000 by
            // 600 they are 160, which keeps x within 160 to 840 and y within 160 to 440.
            var margin = NumberMargin * Display.Width;
            return Vector2.Clamp(screenPos, margin, screen - margin);
        }

        /// <summary>
        /// Whoever takes a number from here must give it back to dmgEffRecycler when it has played.
        /// </summary>
        private DamageEffect NumberAt(Vector2 screenPos)
        {
            var number = dmgEffRecycler.Get();
            number.SetScreenPosition(Readable(screenPos));
            return number;
        }

        /// <summary>The number, and for a blow its shout and the camera's flinch.</summary>
        private void ShowHit(Vector2 screenPos, int damage, int life)
        {
            // The attacker is used up by one hit, healing included, so that later damage without
            // an attack of its own does not turn the camera towards an old one.
            var attacker = lastAttacker;
            lastAttacker = null;
            var number = NumberAt(screenPos);
            number.Play(damage, _ => dmgEffRecycler.Recycle(number));
            if (damage < 0)
            {
                return;
            }

            var caption = viewRecycler.Get("battle/ui/DamageAnnounce/" + CaptionOf(damage, life));
            caption.SetEnabled(false);
            caption.SetScreenPosition(Readable(screenPos));
            caption.Play("On", viewRecycler.Recycle);
            var force = damage > CRITICAL_DAMAGE ? BattleCamera.SHAKE_LARGE : BattleCamera.SHAKE_SMALL;
            // With a known attacker the camera gets the direction from the hit towards it; damage
            // from elsewhere only shakes.
            if (attacker is not null)
            {
                camera.RotAtk(new(CentreOf(attacker) - screenPos, 0), force);
            }
            else
            {
                Shake(force);
            }
        }

        /// <summary>Waits a frame, so that what else happens in this one finds its place on a screen at rest.</summary>
        private void Shake(float force) => scene.Later(0, () => camera.Shake(force));

        private void BreakUnit(PlayerView owner, Unit unit, Action done)
        {
            owner.PlayVoice(BattleManager.Player.VOICE_UNIT_BREAK);
            // The unit is destroyed last, because the effect takes its place from the unit when it
            // starts.
            unit.Break(() => PlayEffect(unit, EFF_UNIT_BREAK, () =>
            {
                DestroyUnit(unit);
                done();
            }));
        }

        private void BreakPlayer(PlayerView player, Action done)
        {
            player.PlayVoice(BattleManager.Player.VOICE_ELIMINATE);
            if (!IsBoss(player))
            {
                player.Break(() => PlayEffect(CentreOf(player), EFF_UNIT_BREAK, done));
                return;
            }

            camera.Vibration(0.2f);
            PlayEffect(unitBoss!, EFF_BOSS_BREAK, null);
            player.Break(() =>
            {
                // The place must be read before HideBoss, as the last effect still appears where
                // the boss stood.
                var place = CentreOf(unitBoss!);
                HideBoss();
                effScreenFlash.PlayOnce();
                Shake(BattleCamera.SHAKE_LARGE);
                PlayEffect(place, EFF_UNIT_BREAK, done);
            });
        }
    }
}
