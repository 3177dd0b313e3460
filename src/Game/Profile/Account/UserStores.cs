using Quorvel.Game.Quests.Rules;

namespace Quorvel.Game.Profile;

/// <summary>All that is kept of the signed-in player, and what the rest of the game hears about it.</summary>
public static class UserStores
{
    /// <summary>Told when everything has to be asked from the server again, as after each sign-in.</summary>
    public static event Action? CachesCleared;

    /// <summary>Told when something new waits behind a button of the home screen.</summary>
    public static event Action? Marked;

    /// <summary>Told when the result of a battle against another player is booked.</summary>
    public static event Action? BattleFinished;

    /// <summary>Told when a quest is over, after which other helpers are on offer.</summary>
    public static event Action? QuestEnded;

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
        UserItemHistoryData.Reset,
        UserPresentBoxData.Reset,
        UserStampData.Reset,
        UserMissionData.Reset,
        UserMissionProgress.Reset,
        UserBattleData.Reset,
        BattleRankingData.Reset,
        UserBadgeData.Reset,
        UserLoginBonus.Reset,
        UserQuestData.Reset,
        QuestManager.Reset,
    ];

    public static void Reset() => (CachesCleared, Marked, BattleFinished, QuestEnded) = (null, null, null, null);

    /// <summary>Another player signs in: nothing of the last one may be shown, saved or sent as theirs.</summary>
    internal static void Forget()
    {
        foreach (var reset in Resets)
        {
            reset();
        }

        CachesCleared?.Invoke();
    }

    internal static void ClearCaches()
    {
        UserData.ClearCache();
        DeckData.ClearCache();
        UserCardData.ClearCache();
        UserItemData.ClearCache();
        UserBadgeData.ClearCache();
        UserLoginBonus.ClearCache();
        UserQuestData.ClearCache();
        CachesCleared?.Invoke();
    }

    internal static void TellMarked() => Marked?.Invoke();

    internal static void TellBattleFinished() => BattleFinished?.Invoke();

    internal static void TellQuestEnded() => QuestEnded?.Invoke();
}
