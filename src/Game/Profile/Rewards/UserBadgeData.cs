using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>A mark that tells of new things behind a button, with those of the places below it.</summary>
public sealed class UserBadgeData
{
    public const int HOME_MISSION = Badge.Missions;
    public const int HOME_REPLAY = Badge.Replays;
    public const int HOME_INFORMATION = Badge.Notices;
    public const int HOME_PRESENT = Badge.Presents;
    public const int HOME_QUEST = Badge.Quests;
    public const int HOME_FREE = Badge.Invitations;
    public const int HOME_RANK = Badge.Events;
    public const int HOME_CARD = Badge.Cards;
    public const int HOME_SHOP = Badge.Shop;
    public const int HOME_BOOSTER = Badge.Boosters;
    public const int HOME_FRIEND = Badge.Friends;

    private const string Scene = "badge";

    /// <summary>Seconds by which a date may lie ahead without being one from a clock that ran wrong.</summary>
    private const int Tolerance = 60;

    private static readonly List<UserBadgeData> badges = [];

    private static bool enableCache;

    public readonly int id;
    public readonly List<UserBadgeData> child;

    public UserBadgeData(int id, int update, bool force, List<UserBadgeData> child)
    {
        this.id = id;
        this.update = update;
        this.force = force;
        this.child = child;
    }

    /// <summary>A copy over the same marks below it.</summary>
    public UserBadgeData(UserBadgeData other) : this(other.id, other.update, other.force, other.child)
    {
    }

    private UserBadgeData(JSONObject node) : this(node["id"].AsInt, node["update"].AsInt, node["force"].AsBool, Read(node["badges"]))
    {
    }

    /// <summary>When something new last came.</summary>
    public int update { get; private set; }

    /// <summary>Shows once, whatever the player has seen.</summary>
    public bool force { get; private set; }

    private string Tag => "time" + id;

    /// <summary>Something came since the player last looked.</summary>
    private bool IsUnseen =>
        (int.TryParse(UserApplicationData.GetOptions(Scene, Tag), out var seen) && seen <= ApiRequest.GetServerTime() + Tolerance ? seen : 0) < update;

    public static void Load(Action? callback)
    {
        if (enableCache)
        {
            callback?.Invoke();
            return;
        }

        ApiRequest.Get(ApiPath.Badge, response =>
        {
            badges.Clear();
            badges.AddRange(Read(response["ret"]["badges"]));
            enableCache = true;
            callback?.Invoke();
        });
    }

    public static void ClearCache() => enableCache = false;

    /// <summary>The mark of a kind, when it stands below no other one.</summary>
    public static UserBadgeData? get(int kind) => badges.Find(badge => badge.id == kind);

    /// <summary>True when a mark of that kind has to show. One that was only forced shows once.</summary>
    public static bool isShow(int kind) => Find(badges, kind).Any(static badge => badge.Take(badge.IsUnseen || badge.force));

    /// <summary>The same, but a forced mark alone does not show.</summary>
    public static bool isShowIgnoreForce(int kind) => Find(badges, kind).Any(static badge => badge.Take(badge.IsUnseen));

    /// <summary>True when any mark at all has to show.</summary>
    public static bool isShow() => badges.Exists(static badge => badge.IsAnyNew());

    /// <summary>
    /// Notes that the player has looked; the caller saves <see cref="UserApplicationData"/>. False when there is no such mark.
    /// </summary>
    public static bool drop(int kind)
    {
        if (Find(badges, kind).FirstOrDefault() is not { } badge)
        {
            return false;
        }

        badge.force = false;
        // The list of friends may have been open for long, and does not show who has asked since.
        badge.update = (int)(kind == HOME_FRIEND ? FriendDataList.LoadTime : ApiRequest.GetServerTime());
        UserApplicationData.SetOptions(Scene, badge.Tag, badge.update.ToString());
        return true;
    }

    /// <summary>Notes that something new came by the player's own doing.</summary>
    public static void set(int kind)
    {
        foreach (var badge in Find(badges, kind))
        {
            badge.force = true;
            badge.update = (int)ApiRequest.GetServerTime();
            UserStores.TellMarked();
        }
    }

    public static void Reset()
    {
        badges.Clear();
        enableCache = false;
    }

    private static List<UserBadgeData> Read(JSONObject nodes) => [.. nodes.Childs.Select(static node => new UserBadgeData(node))];

    /// <summary>The marks of a kind from the top down, but none below another one of that kind.</summary>
    private static IEnumerable<UserBadgeData> Find(List<UserBadgeData> badges, int kind) =>
        badges.SelectMany(badge => badge.id == kind ? [badge] : Find(badge.child, kind));

    private bool IsAnyNew() => child.Exists(static below => below.IsAnyNew()) || IsUnseen || force;

    private bool Take(bool isNew)
    {
        force &= !isNew;
        return isNew;
    }
}
