using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>
/// The player who is signed in. Like every store of the player's data it answers from memory once it is loaded, sends each
/// change to the server first and never calls back when a request has failed.
/// </summary>
public static partial class UserData
{
    public const int PLAYER_NAME_MAX = NameLimit.Length;

    public const int STATE_NONE = PlayerState.None;
    public const int STATE_QUEST = PlayerState.Quest;
    public const int STATE_BATTLE = PlayerState.Battle;
    public const int STATE_BATTLE_FINISHED = PlayerState.BattleFinished;
    public const int STATE_BATTLE_TIMEOUT = PlayerState.BattleTimeout;

    public const int BATTLE_RANK = (int)BattleKind.Ranked;
    public const int BATTLE_FREE = (int)BattleKind.Free;
    public const int BATTLE_ROOM = (int)BattleKind.Room;
    public const int BATTLE_FESTA = (int)BattleKind.Festival;
    public const int BATTLE_TOURNAMENT_1 = (int)BattleKind.Tournament;
    public const int BATTLE_TOURNAMENT_2 = (int)BattleKind.Cup;

    public const int ATTR_OFFICIAL = 1;
    public const int ATTR_FRIEND = 2;
    public const int ATTR_NPC = 4;

    private static PlayerProfile profile = new();
    private static bool enableCache;

    public static int GetUid() => profile.uid;

    public static string GetName() => profile.name;

    public static int GetSkin() => profile.skin;

    public static int GetCrystal() => profile.crystal.Sum();

    public static int GetPayCrystal() => profile.crystal[0];

    public static int GetFreeCrystal() => profile.crystal[1];

    public static int GetLv() => profile.lv;

    public static int GetExp() => profile.exp;

    public static int GetGold() => profile.gold;

    public static int GetStaminaMax() => profile.staminaMax;

    /// <summary>Rises by itself as time goes by.</summary>
    public static int GetStamina() => StaminaFormula.Current(
        profile.stamina, profile.staminaMax, GetStaminaRecoveryTime(), DefineData.GetInt("STAMINA_RECOVERY_SECOND"));

    /// <summary>Seconds until stamina is full.</summary>
    public static int GetStaminaRecoveryTime() => (int)Math.Max(0, profile.staminaRecovery - ApiRequest.GetServerTime());

    public static int GetMaxDeckCount() => profile.maxDeckCount;

    public static int GetRankPoint() => profile.rankPoint;

    public static int GetStreak() => profile.streak;

    public static int GetStreakMax() => profile.cwinmax;

    /// <summary>The best streak over all kinds of battles.</summary>
    public static int GetTotalMaxConsecutiveWin() => profile.totalMaxConsecutiveWin;

    public static int GetWin() => profile.win;

    /// <summary>The ids of both titles worn, 0 for none.</summary>
    public static int[] GetTitles() => profile.title;

    public static string GetTitle() => string.Concat(profile.title.Select(static id => TitleData.Get(id).name));

    /// <summary>The card that the player lends to others.</summary>
    public static int GetHelper() => profile.helper;

    public static int GetFollowed() => profile.followed;

    public static int GetCharacterId() => profile.charId;

    /// <summary>The kind of the open or last battle.</summary>
    public static int GetBattleType() => profile.btlType;

    public static string GetBattleUrl() => profile.btlUrl;

    public static bool IsNpcBattle() => profile.isNpcBattle;

    /// <summary>The room in which the battle began that the server holds open, or whose result it does.</summary>
    public static (int Id, bool IsOwner)? GetBattleRoom() => profile.room;

    /// <summary>The push topics switched on: the set itself, which the options edit before they store it.</summary>
    public static HashSet<int> GetNotice() => profile.notifyIds;

    public static int GetAttr() => profile.certified ? ATTR_OFFICIAL : 0;

    public static bool InQuest() => profile.state == STATE_QUEST;

    /// <summary>The quest that the server holds open; 0 without one, or when the server does not say.</summary>
    public static int GetOpenQuestId() => profile.questId;

    public static bool InBattle() => profile.state == STATE_BATTLE;

    /// <summary>A battle has ended whose result was not collected yet.</summary>
    public static bool InBattleFinished() => profile.state is STATE_BATTLE_FINISHED or STATE_BATTLE_TIMEOUT;

    /// <summary>That battle was lost because the player did not come back to it.</summary>
    public static bool HasMissedBattle() => profile.state == STATE_BATTLE_TIMEOUT;

    public static bool IsCompleteTutorial(int id) => profile.completeTutorialIds.Contains(id);

    public static bool IsPurchased(int purchaseId) => profile.purchasedIds.Contains(purchaseId);

    public static string GetWallpaperPath()
    {
        Card card = UserCardData.Get(profile.wallpaper) ?? new Card(profile.wallpaper, 0);
        return "card/illust/" + card.GetImgPath();
    }

    /// <summary>The player as others see them.</summary>
    public static PersonalData GetPersonalData() => new(
        profile.uid,
        profile.name,
        profile.lv,
        profile.title,
        profile.skin,
        profile.win,
        profile.lose,
        profile.streak,
        profile.cwinmax,
        (int)UnixTime.Now(),
        profile.followed,
        profile.rankPoint,
        false,
        profile.certified);

    public static void AddGold(int gold) => profile.gold = profile.gold.Plus(gold);

    public static void AddExp(int exp)
    {
        profile.exp += exp;
        var level = UserLevelData.Get(UserLevelData.GetLv(profile.exp));
        if (level is null || level.lv <= profile.lv)
        {
            return;
        }

        profile.lv = level.lv;
        profile.stamina = profile.staminaMax = level.stamina;
        profile.staminaRecovery = 0;
        profile.maxDeckCount = level.deck;
        TrackProfile("LEVEL", level.lv);
    }

    /// <summary>After a stamina refill; what is above the maximum stays.</summary>
    public static void HealStamina()
    {
        profile.staminaRecovery = 0;
        profile.stamina = Math.Max(profile.stamina, profile.staminaMax);
    }
}
