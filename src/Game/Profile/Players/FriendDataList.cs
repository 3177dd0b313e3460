using Quorvel.Game.Framework;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>The player's friends, those whom the player has asked, and those who have asked the player.</summary>
public sealed class FriendDataList : FriendListBase
{
    /// <summary>Invited, it withdraws all invitations and gives up the place that a room keeps for the player.</summary>
    public const int Nobody = -1;

    private static readonly FriendDataListBase established = new();
    private static readonly FriendDataListBase requesting = new();
    private static readonly FriendDataListBase requested = new();

    // New relations that the player has seen, until the server is told.
    private static readonly List<int> touchIds = [];

    /// <summary>Both lists are in the same order.</summary>
    public delegate void OnInvitationComplete(List<int> roomIds, List<FriendData> inviters);

    /// <summary>What counts against the limit: open requests of the player's own keep a place.</summary>
    public static int Count => established.Count + requesting.Count;

    /// <summary>The number of friends as the player sees it.</summary>
    public static int DispCount => established.Count;

    public static int Limit => OwnLevel?.friend ?? 0;

    /// <summary>The server's time when it last told who the friends are and who has asked.</summary>
    public static long LoadTime { get; private set; }

    public static FriendDataListBase GetEstablished() => established;

    public static FriendDataListBase GetRequesting() => requesting;

    public static FriendDataListBase GetRequested() => requested;

    public static bool IsExist(int uid) => !CanFriendApply(uid) || requested.IsExist(uid);

    public static bool IsFriend(int uid) => established.IsExist(uid);

    /// <summary>A player who has asked can be asked back, which accepts their request.</summary>
    public static bool CanFriendApply(int uid) => !established.IsExist(uid) && !requesting.IsExist(uid);

    public static bool IsNew() => established.IsNewArrival() || requested.IsNewArrival();

    public static void Load(Action? callback)
    {
        if (enableCache)
        {
            callback?.Invoke();
            return;
        }

        ApiRequest.Get(ApiPath.FriendGet, response =>
        {
            established.Store(response["ret"]["established"]);
            requested.Store(response["ret"]["requested"]);
            requesting.Store(response["ret"]["requesting"]);
            LoadTime = ApiRequest.GetServerTime();
            enableCache = true;
            callback?.Invoke();
        });
    }

    /// <summary>Tells the server which new relations the player has seen. Their marks go with the next load.</summary>
    public static void FlushTouch(Action callback)
    {
        if (touchIds.Count == 0)
        {
            callback();
            return;
        }

        ApiRequest.Post(ApiPath.FriendTouch, new JSONClass { ["ids"] = touchIds.Where(IsExist).ToJSON() }, _ =>
        {
            touchIds.Clear();
            callback();
        });
    }

    /// <summary>Asks a player for friendship, or accepts their request.</summary>
    public static void Request(FriendData frn, Action? callback, Action? onRefused = null)
    {
        var uid = frn.GetUid();
        if (uid == UserData.GetUid() || Count >= Limit)
        {
            DialogController.ShowAlert("フレンド申請", uid == UserData.GetUid() ? "自分自身はフレンド申請できません。" : "フレンド枠がいっぱいです。", onRefused);
            return;
        }

        ServerRequest(About(uid), ApiPath.FriendRequest, Book, onRefused);

        void Book(JSONObject reply)
        {
            var known = requested.Remove(uid) ?? requesting.Remove(uid) ?? established.Remove(uid) ?? frn;
            (reply["established"].AsBool ? established : requesting).Add(known);
            callback?.Invoke();
        }
    }

    /// <summary>Ends a friendship, withdraws the player's request or refuses another's.</summary>
    public static void Refuse(int id, Action? callback) => ServerRequest(About(id), ApiPath.FriendRefuse, _ =>
    {
        established.Remove(id);
        requested.Remove(id);
        requesting.Remove(id);
        callback?.Invoke();
    });

    public static void RejectAll(Action? callback) => ServerRequest(new(), ApiPath.FriendRefuse, _ =>
    {
        requested.Clear();
        callback?.Invoke();
    });

    /// <summary>Invites a friend into the player's room; -1 withdraws the invitation.</summary>
    public static void BattleInvitate(int uid, Action? callback) =>
        ApiRequest.Post(ApiPath.BattleInvite, uid == Nobody ? new JSONClass() : About(uid), _ => callback?.Invoke());

    public static void InvitationList(OnInvitationComplete? callback) =>
        ApiRequest.Get(ApiPath.BattleInvitation, response => ReadInvitations(response, callback));

    /// <summary>The same without an overlay, for a screen that looks again and again.</summary>
    public static void PollInvitations(OnInvitationComplete callback) =>
        ApiRequest.Poll(ApiPath.BattleInvitation, response => ReadInvitations(response, callback));

    public static void Reset()
    {
        established.Clear();
        requesting.Clear();
        requested.Clear();
        touchIds.Clear();
        LoadTime = 0;
    }

    internal static void NoteSeen(int uid)
    {
        if (!touchIds.Contains(uid))
        {
            touchIds.Add(uid);
        }
    }

    private static void ReadInvitations(JSONObject response, OnInvitationComplete? callback)
    {
        var invitations = response["ret"]["invitations"].Childs.ToList();
        callback?.Invoke(
            invitations.ConvertAll(static invitation => invitation["room_id"].AsInt),
            invitations.ConvertAll(static invitation => FriendDataListBase.CreateData(invitation["rival"])));
    }
}
