/*
 * Keeps the respected players in one shared list, which Load fills from the server and then
 * answers from while enableCache is set. Follow and Unfollow change the list only in their reply
 * handlers, so it does not run ahead of the server.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>The players whom the player respects.</summary>
public sealed class FollowerDataList : FollowListBase
{
    private static readonly FriendDataListBase follower = new();

    public delegate void OnFollowComplete(bool result);

    public static int Count => follower.Count;

    /// <summary>
    /// Without level data the limit is 0, so Follow refuses everyone before any request.
    /// </summary>
    public static int Limit => OwnLevel?.follow ?? 0;

    public static FriendDataListBase GetFollower() => follower;

    public static bool IsExist(int uid) => follower.IsExist(uid);

    public static void Load(Action? callback)
    {
        if (enableCache)
        {
            callback?.Invoke();
            return;
        }

        ApiRequest.Get(ApiPath.FollowList, response =>
        {
            follower.StoreF(response["ret"]);
            enableCache = true;
            callback?.Invoke();
        });
    }

    /// <summary>Respects a player. After a refusal the callback hears false, once the player has read why.</summary>
    public static void Follow(FriendData frn, OnFollowComplete callback)
    {
        var uid = frn.GetUid();
        if (uid == UserData.GetUid() || Count >= Limit)
        {
            DialogController.ShowAlert("リスペクト登録", uid == UserData.GetUid() ? "自分自身はリスペクトできません。" : "リスペクト枠がいっぱいです。", Refused);
            return;
        }

        ServerRequest(About(uid), ApiPath.Follow, Book, Refused);

        void Book(JSONObject reply)
        {
            // Removing the old entry first keeps a player followed twice from being listed twice.
            // The list gets a copy, not the caller's object.
            follower.Remove(uid);
            follower.Add(new(frn));
            callback(true);
        }

        void Refused() => callback(false);
    }

    public static void Unfollow(int id, Action callback) => ServerRequest(About(id), ApiPath.Unfollow, _ =>
    {
        follower.Remove(id);
        callback();
    });

    /// <summary>
    /// Empties the list alone; enableCache is lowered by ClearCache.
    /// </summary>
    public static void Reset() => follower.Clear();
}
