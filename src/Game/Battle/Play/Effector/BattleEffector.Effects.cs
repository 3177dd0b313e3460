/*
 * Starts effects by their file name, places them and calls back when the battle may go on. Both
 * public forms of PlayEffect only supply a way of placing and lead to the private one, which reads
 * the EffectData row to choose the moment of the callback, to avoid doubling an effect and to add
 * its sound. The effect objects come from effRecycler and are switched off when they have played.
 * CentreOf gives the screen points at which other methods let things happen.
 */
using System.Numerics;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    // The named effects of the effect table, on a unit or at a point of the screen.
    public partial class BattleEffector
    {
        public const string EFF_APPEAR_NORMAL = "Eff_Deploy_00001000_Numbers";
        public const string EFF_APPEAR_SUMMON_1 = "Eff_Deploy_00013000_Summons_C3";
        public const string EFF_APPEAR_SUMMON_2 = "Eff_Deploy_00014000_Summons";
        public const string EFF_APPEAR_SUMMON_3 = "Eff_Deploy_00015000_Summons";
        public const string EFF_APPEAR_CALL_SPELL = "Eff_Deploy_00021000_Minion";
        public const string EFF_ATTACK_SIGNAL = "Eff_BTCommon_0001000_Signal";
        public const string EFF_SKILL_CHANT = "Eff_BTCommon_0003000_SkillChantUnit";
        public const string EFF_UNIT_BREAK = "Eff_Death_00001010_Normal";
        public const string EFF_BOSS_BREAK = "Eff_Death_00002000_Boss";
        public const string EFF_HEAL = "Eff_State_00001010_Physical_Recovery";
        public const string EFF_BUFF = "Eff_Skill_00001000_Strength";
        public const string EFF_DEBUFF = "Eff_Skill_00003000_Weakness";

        private static readonly string[] PreloadEffects =
        [
            EFF_APPEAR_NORMAL, EFF_APPEAR_SUMMON_1, EFF_APPEAR_SUMMON_2, EFF_APPEAR_SUMMON_3, EFF_APPEAR_CALL_SPELL,
            EFF_ATTACK_SIGNAL, EFF_UNIT_BREAK, EFF_HEAL, EFF_BUFF, EFF_DEBUFF,
            "Eff_Damage_00001000_Slash", "Eff_Damage_00002000_Blow", "Eff_Damage_00003000_Hardblow", "Eff_Damage_00004000_Arrow",
        ];

        /// <summary>Plays an effect on a unit and calls back as its row says; null when nothing new was started.</summary>
        public ObjectWrapper? PlayEffect(Unit unit, string? file, Action? callback) => PlayEffect(file, callback,
            (effect, row) => effect.SetGlobalPosition(row.coord switch
            {
                EffectData.COORD_STAGE => scene.field.GetGlobalPosition(),
                EffectData.COORD_UNIT_FOOT => unit.GetGlobalPosition(),
                _ => unit.GetCenterGlobal(),
            }));

        /// <summary>Plays an effect at a point of the screen, in front of everything on the table.</summary>
        public ObjectWrapper? PlayEffect(Vector2 screenPos, string? file, Action? callback) =>
            PlayEffect(file, callback, (effect, _) => camera.PlaceOnScreen(effect, screenPos));

        /// <summary>
        /// The callback comes once on every path: at once, after the time in the row, or at the end
        /// of the effect. Callers may therefore hang the end of a queued step on it, even when null
        /// is returned.
        /// </summary>
        private ObjectWrapper? PlayEffect(string? file, Action? callback, Action<ObjectWrapper, EffectData> place)
        {
            if (string.IsNullOrEmpty(file))
            {
                // No file is a normal case, such as damage before any attack has set an effect.
                // Calling back here keeps the step from waiting forever.
                callback?.Invoke();
                return null;
            }

            var row = EffectData.Get(file);
            // A fixed duration runs on its own timer, whether the effect is shorter or longer.
            // Clearing the callback keeps the paths below from calling it a second time.
            if (callback is not null && row.duration != EffectData.EFFECT_FINISHED)
            {
                scene.Later(row.duration, callback);
                callback = null;
            }

            // An effect marked as whole runs only once at a time. If the timer above has taken the
            // callback, the caller still waits its full time; otherwise it goes on at once.
            if (row.whole && effRecycler.IsActive(EffectRecycler.PathOf(file)))
            {
                callback?.Invoke();
                return null;
            }

            var effect = effRecycler.Get(EffectRecycler.PathOf(file));
            // Placed before it plays, so that it does not start where the recycled object was last
            // used.
            place(effect, row);
            // The callback is still set here only if the row asks to wait for the end of the
            // effect.
            effect.Play("On", _ =>
            {
                effect.SetActive(false);
                callback?.Invoke();
            });
            // Reached only when an effect was really started, so a request that was skipped makes
            // no sound either.
            PlaySound(row);
            return effect;
        }

        private void PlaySound(EffectData row)
        {
            if (row.se is null)
            {
                return;
            }

            // The sound may come later than the picture, and its delay does not hold up the
            // callback.
            if (row.seDelay > 0)
            {
                scene.Later(row.seDelay, Play);
            }
            else
            {
                Play();
            }

            void Play() => Sound.PlaySeOnce("sound/se/" + row.se);
        }

        /// <summary>Where things happen to a player: on its avatar, or on the boss.</summary>
        internal Vector2 CentreOf(PlayerView player) => IsBoss(player) ? mtpBossEff.GetScreenPosition() : player.GetCenterPosition().AsVector2();

        internal static Vector2 CentreOf(Unit unit) => unit.GetCenterPosition().AsVector2();
    }
}
