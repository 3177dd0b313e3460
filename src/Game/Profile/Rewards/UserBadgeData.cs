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

    private static readonly List<UserBadgeData> badges = [];

    private static bool enableCache;

    private readonly int id;
    private readonly List<UserBadgeData> child;

    private int update;
    private bool force;

    private UserBadgeData(JSONObject node)
    {
        id = node["id"].AsInt;
        update = node["update"].AsInt;
        force = node["force"].AsBool;
        child = [.. node["badges"].Childs.Select(static below => new UserBadgeData(below))];
    }

    private string Tag => "time" + id;

    /// <summary>Something came since the player last looked.</summary>
    private bool IsUnseen => (int.TryParse(UserApplicationData.GetOptions(Scene, Tag), out var seen) ? seen : 0) < update;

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
            badges.AddRange(response["ret"]["badges"].Childs.Select(static node => new UserBadgeData(node)));
            enableCache = true;
            callback?.Invoke();
        });
    }

    public static void ClearCache() => enableCache = false;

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
        badge.update = (int)ApiRequest.GetServerTime();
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
