using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>The players whose cards are offered as helpers at the start of a quest.</summary>
public static class BuddyDataList
{
    private static readonly FriendDataListBase buddy = new();

    private static JSONObject? friendData;

    public static int Count => buddy.Count;

    public static FriendDataListBase GetBuddy() => buddy;

    public static bool IsLoaded() => friendData is not null;

    /// <summary>The list is always made anew from the reply, whatever a screen did to it. An empty reply is not kept.</summary>
    public static void Load(Action? callback)
    {
        if (friendData is not null)
        {
            Store(friendData);
        }
        else
        {
            ApiRequest.Get(ApiPath.BuddyList, response => Store(response["ret"]));
        }

        void Store(JSONObject users)
        {
            buddy.Store(users);
            friendData = Count > 0 ? users : null;
            callback?.Invoke();
        }
    }

    public static void ClearCache() => friendData = null;

    public static void Reset()
    {
        buddy.Clear();
        ClearCache();
    }
}
