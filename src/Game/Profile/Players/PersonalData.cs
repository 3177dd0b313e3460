/*
 * Holds what is publicly known of one player, with the comparisons that put lists of players in
 * order. The values arrive through the primary constructor, from a server record, from another
 * instance or straight from a subclass, and are read back through getters. Only the rank points
 * can be replaced later, and only by the class itself or a subclass. The static comparisons fit
 * List.Sort and end in Descending, which settles equal keys by id.
 */
using Quorvel.Game.Master;

namespace Quorvel.Game.Profile;

/// <summary>A player as all others may see them.</summary>
public class PersonalData(
    int uid,
    string name,
    int level,
    int[] title,
    int skin,
    int win,
    int lose,
    int cwin,
    int cwinmax,
    int login,
    int follow,
    int point,
    bool friend,
    bool certified)
{
    /// <summary>
    /// Takes the rank points as they stand now, not as first read. The title array is shared, so a
    /// write to one of its elements shows in both objects.
    /// </summary>
    public PersonalData(PersonalData other) : this(
        other.GetUid(),
        other.GetName(),
        other.GetLv(),
        other.GetTitleIDs(),
        other.GetSkin(),
        other.GetWin(),
        other.GetLose(),
        other.GetConsecutiveWin(),
        other.GetConsecutiveWinMax(),
        other.GetLogin(),
        other.GetFollow(),
        other.GetRankPoint(),
        other.IsFriend,
        other.IsCertified)
    {
    }

    /// <summary>
    /// Takes exactly two titles, whatever else the record lists.
    /// </summary>
    public PersonalData(JSONObject obj) : this(
        obj["id"].AsInt,
        obj["name"].Value,
        obj["level"].AsInt,
        [obj["title"][0].AsInt, obj["title"][1].AsInt],
        obj["skin_id"].AsInt,
        obj["win"].AsInt,
        obj["lose"].AsInt,
        obj["consecutive_win"].AsInt,
        obj["consecutive_win_max"].AsInt,
        obj["login"].AsInt,
        obj["numfollowed"].AsInt,
        obj["point"].AsInt,
        obj["friend"].AsBool,
        obj["certified"].AsBool)
    {
    }

    /// <summary>An established friend of the player.</summary>
    public bool IsFriend => friend;

    /// <summary>An official account.</summary>
    public bool IsCertified => certified;

    /// <summary>
    /// The parameter only gives the starting value. Members must read this property, since the
    /// parameter would miss later changes.
    /// </summary>
    protected int RankPoint { get; set; } = point;

    public int GetUid() => uid;

    public string GetName() => name;

    /// <summary>The ids of both titles worn, 0 for none: the array itself.</summary>
    public int[] GetTitleIDs() => title;

    /// <summary>Both titles as they are read.</summary>
    public string GetTitle() => string.Concat(title.Select(static id => TitleData.Get(id).name));

    public int GetLv() => level;

    public int GetRankPoint() => RankPoint;

    public int GetSkin() => skin;

    public int GetWin() => win;

    public int GetLose() => lose;

    public int GetConsecutiveWin() => cwin;

    public int GetConsecutiveWinMax() => cwinmax;

    /// <summary>When the player signed in last.</summary>
    public int GetLogin() => login;

    public int GetFollow() => follow;

    public static int SortLoginTimeDesc(PersonalData a, PersonalData b) => Descending(a, b, a.GetLogin(), b.GetLogin());

    /// <summary>
    /// Levels 50 and 30 give 30.CompareTo(50), which is negative, so the player of level 50 comes
    /// first.
    /// </summary>
    public static int SortLevelDesc(PersonalData a, PersonalData b) => Descending(a, b, a.GetLv(), b.GetLv());

    public static int SortRankDesc(PersonalData a, PersonalData b) => Descending(a, b, a.GetRankPoint(), b.GetRankPoint());

    public static int SortWinDesc(PersonalData a, PersonalData b) => Descending(a, b, a.GetWin(), b.GetWin());

    /// <summary>
    /// Follows SortFavNumDesc, so a change to that order changes this one too.
    /// </summary>
    public static int SortReplayDesc(PersonalData a, PersonalData b) => SortFavNumDesc(a, b);

    public static int SortFavNumDesc(PersonalData a, PersonalData b) => Descending(a, b, a.GetFollow(), b.GetFollow());

    /// <summary>Larger keys come first; players with equal keys stand in the order of their ids.</summary>
    protected static int Descending(PersonalData a, PersonalData b, int keyOfA, int keyOfB) =>
        keyOfA != keyOfB ? keyOfB.CompareTo(keyOfA) : a.GetUid().CompareTo(b.GetUid());
}
