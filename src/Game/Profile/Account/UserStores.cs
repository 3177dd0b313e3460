namespace Quorvel.Game.Profile;

/// <summary>All that is kept of the signed-in player, and what the rest of the game hears about it.</summary>
public static class UserStores
{
    /// <summary>Told when everything has to be asked from the server again, as after each sign-in.</summary>
    public static event Action? CachesCleared;

    /// <summary>Told when only what follows the calendar has to be asked again.</summary>
    public static event Action? DayCleared;

    /// <summary>Told when another player signs in, of whose predecessor nothing may be left.</summary>
    public static event Action? Forgotten;

    /// <summary>Told when something new waits behind a button of the home screen.</summary>
    public static event Action? Marked;

    internal static readonly Action[] Resets =
    [
        UserData.Reset,
        UserOptionData.Reset,
        UserApplicationData.Reset,
        UserTimelyLoginBonusData.Reset,
        NoticeBoardData.Reset,
        UserCardData.Reset,
        DeckData.Reset,
        UserItemData.Reset,
        UserItemHistoryData.ClearCache,
        UserPresentBoxData.ClearCache,
        UserStampData.Reset,
        UserMissionData.Reset,
        UserMissionProgress.Reset,
        UserBattleData.Reset,
        BattleRankingData.ClearCache,
        UserBadgeData.Reset,
        UserLoginBonus.Reset,
        FriendListBase.ClearCache,
        FriendDataList.Reset,
        FollowListBase.ClearCache,
        FollowerDataList.Reset,
        BuddyDataList.Reset,
    ];

    public static void Reset()
    {
        CachesCleared = null;
        DayCleared = null;
        Forgotten = null;
        Marked = null;
    }

    /// <summary>Another player signs in: nothing of the last one may be shown, saved or sent as theirs.</summary>
    internal static void Forget()
    {
        foreach (var reset in Resets)
        {
            reset();
        }

        Forgotten?.Invoke();
        CachesCleared?.Invoke();
    }

    /// <summary>Has what follows the calendar asked from the server again.</summary>
    public static void ClearDay()
    {
        UserData.ClearCache();
        UserBadgeData.ClearCache();
        UserLoginBonus.ClearCache();
        UserMissionData.ClearCache();
        UserBattleData.ClearCache();
        BuddyDataList.ClearCache();
        FriendListBase.ClearCache();
        FollowListBase.ClearCache();
        DayCleared?.Invoke();
    }

    internal static void ClearCaches()
    {
        UserData.ClearCache();
        DeckData.ClearCache();
        UserCardData.ClearCache();
        UserItemData.ClearCache();
        UserBadgeData.ClearCache();
        UserLoginBonus.ClearCache();
        BuddyDataList.ClearCache();
        CachesCleared?.Invoke();
    }

    internal static void TellMarked() => Marked?.Invoke();
}
