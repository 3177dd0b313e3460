/*
 * Puts a NEW mark on five of the shell's tab buttons and shows each according to the flags in
 * UserBadgeData. FindBadges creates the marks hidden and has to run before the checks, because
 * they index the dictionary directly. The checks only switch a tab's mark on; dropBadge switches
 * it off again and then works out the home mark anew.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Home;

public sealed partial class HomeUI
{
    // The home tab stands for all badges together.
    private const int HOME_ANY = 0;

    private static readonly Dictionary<int, NewBadge> badges = [];

    /// <summary>Turns on the badges of tabs with something new; it turns off none but the home tab's.</summary>
    public static void CheckNewMenuContents()
    {
        CheckHomeBadge();
        // The single | evaluates both sides, so IsNew() runs even when the stored flag is already
        // set.
        ShowBadge(UserBadgeData.HOME_CARD, UserBadgeData.isShow(UserBadgeData.HOME_CARD) | UserCardData.IsNew());
        ShowBadge(UserBadgeData.HOME_SHOP, UserBadgeData.isShow(UserBadgeData.HOME_SHOP));
        ShowBadge(UserBadgeData.HOME_BOOSTER, UserBadgeData.isShow(UserBadgeData.HOME_BOOSTER));
        ShowBadge(UserBadgeData.HOME_FRIEND, UserBadgeData.isShow(UserBadgeData.HOME_FRIEND));
    }

    public static void CheckHomeBadge() => badges[HOME_ANY].SetVisible(UserBadgeData.isShow());

    /// <summary>The player has seen what a tab's badge announced.</summary>
    public static void dropBadge(int type)
    {
        if (type != HOME_ANY && badges.TryGetValue(type, out var badge))
        {
            // The flag has to go before CheckHomeBadge asks again, or the home mark would still
            // follow the old flags.
            UserBadgeData.drop(type);
            badge.SetVisible(false);
            CheckHomeBadge();
            UserApplicationData.Save();
        }
    }

    public static void ShowForceGachaBadge() => ShowBadge(UserBadgeData.HOME_BOOSTER, true);

    private static void ShowBadge(int type, bool isNew)
    {
        if (isNew)
        {
            badges[type].SetVisible(true);
        }
    }

    private static void FindBadges()
    {
        // Add throws on a key that is already there, so marks of an earlier shell must go first.
        badges.Clear();
        Pin(HOME_ANY, "BtnHome");
        Pin(UserBadgeData.HOME_CARD, "BtnDeck");
        Pin(UserBadgeData.HOME_SHOP, "BtnShop");
        Pin(UserBadgeData.HOME_BOOSTER, "BtnBooster");
        Pin(UserBadgeData.HOME_FRIEND, "BtnSocial");

        static void Pin(int type, string button)
        {
            var badge = NewBadge.SetBadge(home.Need<View>(button), NewBadge.SET.RIGHTCENTER)!;
            badge.SetVisible(false);
            badges.Add(type, badge);
        }
    }
}
