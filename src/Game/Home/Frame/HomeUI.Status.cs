/*
 * Fills the header from UserData and keeps its stamina up to date. FindStatus must have looked up
 * the views before a setter runs. RefreshPlayerStatus fills everything when the load calls back;
 * from then on FollowStaminaClock, run each frame, redraws the stamina only when its recovery time
 * differs from the one drawn last.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Home;

public sealed partial class HomeUI
{
    private const int GOLD_DIGITS = 9;
    private const int CRYSTAL_DIGITS = 7;

    private static StaminaGaugeView staminaGauge = null!;
    private static ImageView expGauge = null!;
    private static TextView txtExpNext = null!;
    private static TextView txtLv = null!;
    private static TextView txtTitle = null!;
    private static TextView txtName = null!;
    private static View officialIcon = null!;
    private static TextView txtGold = null!;
    private static TextView txtCrystal = null!;
    private static bool updateStamina;
    private static int lastStaminaTime;

    /// <summary>Loads the player and fills the header.</summary>
    public static void RefreshPlayerStatus()
    {
        // Holds back the per-frame redraw until the callback below has drawn the loaded stamina.
        updateStamina = false;
        UserData.Load(static () =>
        {
            SetName(UserData.GetName());
            SetAttr(UserData.GetAttr());
            txtTitle.SetText(UserData.GetTitle());
            SetLv(UserData.GetLv());
            SetGold(UserData.GetGold());
            ShowStamina();
            updateStamina = true;
            SetExp(UserData.GetExp());
            SetCrystal(UserData.GetCrystal());
        });
    }

    /// <summary>
    /// Leaves lastStaminaTime alone, so values given here stay on screen until the recovery time in
    /// UserData changes.
    /// </summary>
    public static void SetStamina(int stamina, int max, int recoveryTime) =>
        staminaGauge.SetStamina(stamina, max, recoveryTime);

    public static void SetExp(int exp)
    {
        // The threshold counts total experience: with 500 for the next level and 420 reached, 80
        // is shown. A threshold of zero or less means there is no further level.
        txtExpNext.SetText(UserLevelData.GetNextLvExp(exp) is var next and > 0 ? $"あと{Util.NumberString(next - exp)}" : "MAX");
        expGauge.SetFillAmount(UserLevelData.GetExpRatio(exp));
    }

    public static void SetLv(int lv) => txtLv.SetText(lv.ToString());

    public static void SetName(string name) => txtName.SetText(name);

    /// <summary>
    /// Other bits of attr do not affect the icon.
    /// </summary>
    public static void SetAttr(int attr) => officialIcon.SetVisible((attr & UserData.ATTR_OFFICIAL) != 0);

    public static void SetGold(int gold) => txtGold.SetText(Util.NumberString(gold, GOLD_DIGITS));

    public static void SetCrystal(int crystal) => txtCrystal.SetText(Util.NumberString(crystal, CRYSTAL_DIGITS));

    private static void FollowStaminaClock()
    {
        if (updateStamina && UserData.GetStaminaRecoveryTime() != lastStaminaTime)
        {
            ShowStamina();
        }
    }

    private static void ShowStamina()
    {
        // Remembered together with the drawing, so that the frame check compares with what is on
        // screen.
        lastStaminaTime = UserData.GetStaminaRecoveryTime();
        SetStamina(UserData.GetStamina(), UserData.GetStaminaMax(), lastStaminaTime);
    }

    private static void FindStatus()
    {
        staminaGauge = home.Need<StaminaGaugeView>("StaminaGauge");
        staminaGauge.SetOnClickListener(static _ => staminaGauge.SwitchMode());
        expGauge = home.Need<ImageView>("ExpGauge");
        txtExpNext = home.Need<TextView>("TxtExp_Next");
        txtLv = home.Need<TextView>("TxtLv");
        txtTitle = home.Need<TextView>("TxtTitle");
        txtName = home.Need<TextView>("TxtName");
        txtName.SetEnabled(true);
        // The field is read at the click, so a listener set or cleared later counts without wiring
        // the view again.
        txtName.SetOnClickListener(static _ => onNameClickCallback?.Invoke());
        officialIcon = home.Need<View>("Icon_Official");
        officialIcon.SetVisible(false);
        txtGold = home.Need<TextView>("TxtGold");
        txtCrystal = home.Need<TextView>("TxtCrystal");
    }
}
