/*
 * Draws the stamina count, its gauge and a countdown. One number, the seconds until the stamina is
 * full, feeds both display modes, so a tap can switch between them without asking for new data.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Home;

public sealed partial class HomeUI
{
    /// <summary>Stamina with the time until the next point or, after a tap, until it is full.</summary>
    public sealed class StaminaGaugeView(SceneObject obj) : View(obj)
    {
        public const int SHOW_NEXT = 0;
        public const int SHOW_MAX = 1;

        private int recoveryTime;
        private int showMode = SHOW_NEXT;

        public void SetStamina(int stamina, int max, int recoveryTime)
        {
            Write("TxtStamina", $"{stamina}/{max}");
            // Without the check, 0/0 would give NaN as a fill amount.
            Need<ImageView>("Gauge").SetFillAmount(max == 0 ? 0 : (float)stamina / max);
            SetRecoveryTime(recoveryTime);
        }

        public void SetRecoveryTime(int sec)
        {
            recoveryTime = sec;
            Need<View>("Stamina_Time").SetVisible(sec >= 1);
            // At 300 seconds per point, 1000 seconds leave 100 until the next point. Math.Max
            // keeps the divisor above zero.
            Write("TxtStamina_Time", showMode == SHOW_MAX
                ? Util.TimeString(sec)
                : Util.TimeStringWithoutHour(sec % Math.Max(1, DefineData.GetInt("STAMINA_RECOVERY_SECOND"))));
        }

        public void SwitchMode()
        {
            showMode = SHOW_MAX - showMode;
            SetRecoveryTime(recoveryTime);
        }
    }
}
