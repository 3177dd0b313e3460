/*
 * Starts battles at the server and books their results into the cached profile and the other
 * stores. EntryBattle, CreateRoom and EntryRoom for players go through Enter, which remembers the
 * battle's kind in profile.btlType and hands over the server's address. FinishBattle later fetches
 * the result, and BookResult reads that kind back, patches items, stamina and records, and then
 * marks the caches as stale. The result is patched in first because the stale profile stays
 * readable until the next Load replaces it.
 */
using Quorvel.Engine.Platform;
using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>How battles against other players begin and end at the server.</summary>
public static partial class UserData
{
    public delegate void OnCompleteEntryBattle(string url);

    public delegate void OnCompleteCreateRoom(string url, int roomId);

    /// <summary>The points come in parts, which add up.</summary>
    public delegate void OnCompleteFinishBattle(
        int kind, bool isWin, List<int> point, int stamina, List<Item> lottery, List<Item> bonus, FriendData rival, int[] ranking, int eventId);

    /// <summary>Enters a battle of a kind and calls back with the address of its server.</summary>
    public static void EntryBattle(int kind, int deckId, OnCompleteEntryBattle callback, ApiRequest.OnError? onError) =>
        Enter(new() { ["kind"] = kind, ["deck_id"] = deckId }, ret =>
        {
            // The deck is touched only after the server has accepted the entry; a deck that is not
            // found is skipped.
            DeckData.GetDeck(deckId)?.touch();
            callback(ret["url"].Value);
        }, onError);

    /// <summary>
    /// Sends the same kind as EntryRoom but no room_id, and the reply brings the number of the new
    /// room.
    /// </summary>
    public static void CreateRoom(OnCompleteCreateRoom callback) => Enter(
        new() { ["kind"] = BATTLE_ROOM }, ret => callback(ret["url"].Value, ret["room_id"].AsInt), null);

    /// <summary>Joins a room to play or to watch.</summary>
    public static void EntryRoom(int roomId, bool isWatch, OnCompleteEntryBattle callback, ApiRequest.OnError? onError)
    {
        // Watching bypasses Enter, so profile.btlType keeps its value and no battle of the
        // player's own is noted.
        if (isWatch)
        {
            ApiRequest.Post(
                ApiPath.WatchEnter, new JSONClass { ["room_id"] = roomId }, response => callback(response["ret"]["url"].Value), onError);
            return;
        }

        Enter(new() { ["kind"] = BATTLE_ROOM, ["room_id"] = roomId }, ret => callback(ret["url"].Value), onError);
    }

    /// <summary>Collects the result of the battle that has ended and books it.</summary>
    public static void FinishBattle(OnCompleteFinishBattle callback) =>
        UserMissionProgress.SendMissionProgress(() => UserOptionData.Save(() =>
            ApiRequest.Post(ApiPath.BattleComplete, null, response => BookResult(response["ret"], callback))));

    private static void Enter(JSONClass body, Action<JSONObject> callback, ApiRequest.OnError? onError) =>
        ApiRequest.Post(
            ApiPath.BattleEnter,
            body,
            response =>
            {
                // The battle result is booked under this kind. It is set only on success, so a
                // refused entry leaves the former kind in place.
                profile.btlType = body["kind"].AsInt;
                callback(response["ret"]);
            },
            onError);

    /// <summary>
    /// Items and stamina are booked for any result. Wins, points and rankings need a record:
    /// without one both branches below are skipped, and the callback gets the ranking [0, 0].
    /// </summary>
    private static void BookResult(JSONObject ret, OnCompleteFinishBattle callback)
    {
        var isWin = ret["win"].AsBool;
        var point = ret["point"].Ints().ToList();
        var lottery = ret["lottery"].Items().ToList();
        var bonus = ret["bonus"].Items().ToList();
        lottery.ForEach(UserItemData.Add);
        bonus.ForEach(UserItemData.Add);
        var stamina = ret["stamina"].AsInt;
        profile.stamina += stamina;

        var (kind, eventId) = (profile.btlType, ret["event_id"].AsInt);
        // An event can have left the catalogue before its last result is collected.
        var record = VSFestivalSchedule.Get(eventId) is null ? null : UserBattleData.Get(eventId);
        // Ranked matches count in the profile itself, other events in their own record. A null
        // record fails this comparison and falls through to the null check.
        if (record?.GetKind() == BATTLE_RANK)
        {
            BookRankMatch(isWin, point.Sum());
        }
        else if (record is not null)
        {
            record.AddResult(isWin, point.Sum());
            record.SetRanking(ret["rank_all"].AsInt, ret["rank"].AsInt);
            // Read after AddResult, so that the battle just booked can raise the overall maximum.
            profile.totalMaxConsecutiveWin = Math.Max(profile.totalMaxConsecutiveWin, record.GetMaxConsecutiveWin());
        }

        TrackBattle(kind);
        // This only lowers a flag: the profile patched above remains in use until the next Load
        // asks the server.
        ClearCache();
        BuddyDataList.ClearCache();
        callback(kind, isWin, point, stamina, lottery, bonus, FriendDataListBase.CreateData(ret["rival"]), record?.GetRanking() ?? new int[2], eventId);
    }

    private static void BookRankMatch(bool isWin, int points)
    {
        if (isWin)
        {
            profile.win++;
            // The streak is raised before the comparison: from streak 4 and maximum 4 a win gives
            // 5 and 5, while a maximum of 6 would stay 6.
            profile.cwinmax = Math.Max(profile.cwinmax, ++profile.streak);
            profile.totalMaxConsecutiveWin = Math.Max(profile.totalMaxConsecutiveWin, profile.cwinmax);
        }
        else
        {
            // A defeat ends the running streak but leaves both maxima as they are.
            profile.streak = 0;
        }

        // Must be looked up before the points are added, or the comparison of ids below would find
        // no change.
        var before = RankData.GetData(profile.rankPoint);
        profile.rankPoint += points;
        // In the tournaments the player may stand in another class now.
        UserBattleData.ClearCache();
        var after = RankData.GetData(profile.rankPoint);
        TrackProfile("RANK", after.GetLargeRank());
        if (after.id != before.id)
        {
            PlatformServices.Analytics.Track(
                after.id > before.id ? "USER_RANK_UP" : "USER_RANK_DOWN", ("name", after.GetRankString()));
        }
    }

    /// <summary>
    /// A kind without a name here is not reported.
    /// </summary>
    private static void TrackBattle(int kind)
    {
        var category = kind switch
        {
            BATTLE_RANK => "BATTLE_RANK",
            BATTLE_FREE => "BATTLE_FREE",
            BATTLE_ROOM => "BATTLE_ROOM",
            BATTLE_FESTA => "BATTLE_FES",
            _ => null,
        };
        if (category is not null)
        {
            PlatformServices.Analytics.Track(category, ("name", "finish"));
        }
    }
}
