using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>The public profile of a player in a row. A layout may leave out the figures and marks it has no room for.</summary>
public class FriendListRow : View
{
    private FriendData? dataFriend;

    public FriendListRow() : this("community/ui/UI_Cmm_20001000_BannerPanel_User")
    {
    }

    public FriendListRow(string path) : this(Inflate(path))
    {
    }

    public FriendListRow(SceneObject obj) : base(obj)
    {
    }

    protected bool HasData => dataFriend is not null;

    public FriendData GetData() => dataFriend ?? throw new InvalidOperationException($"{this} shows no player yet.");

    public virtual void SetData(FriendData rep)
    {
        dataFriend = rep;
        SetUserName(rep.GetName());
        SetTitle(rep.GetTitle());
        SetSkin(rep.GetSkin());
        var rank = RankData.GetData(rep.GetRankPoint());
        SetRank(rank.lv);
        SetClass(rank.grade);
        SetLoginTime(rep.GetLogin());
        SetWin(rep.GetWin());
        SetFav(rep.GetFollow());
        SetFriendIcon(rep.IsFriend);
        SetCertifiedIcon(rep.IsCertified);
        SetFavIcon(FollowerDataList.IsExist(rep.GetUid()));
    }

    public void SetUserName(string name) => Write("Text_Name", name);

    public void SetTitle(int[] ids) => SetTitle(TitleData.Get(ids[0]).name + TitleData.Get(ids[1]).name);

    public void SetTitle(string title) => Write("Text_2ndName", title);

    public void SetSkin(int id) => Need<SkinIcon>("Img_Player").SetSkin(id, SkinData.EMOTION_NORMAL);

    public void SetRank(int rank) => Need<RankMiniIcon>("mtp_RankIcon").rank = rank;

    public void SetClass(int cls) => Need<RankMiniIcon>("mtp_RankIcon").rankClass = cls;

    public void SetLoginTime(int ltime) => SetLoginTime(LoginAge.Of(ltime));

    public void SetLoginTime(string ltime) => FindView<TextView>("Text_LoginTimeValue")?.SetText(ltime);

    public void SetWin(int win) => SetWin(Util.NumberString(win));

    public void SetWin(string win) => FindView<TextView>("Text_WinCountValue")?.SetText(win);

    /// <summary>How many players respect this one.</summary>
    public void SetFav(int fav) => SetFav(Util.NumberString(fav));

    public void SetFav(string fav) => FindView<TextView>("Text_FavCountValue")?.SetText(fav);

    public void SetFriendIcon(bool mode) => FindView("Icon_Friend")?.SetVisible(mode);

    public void SetCertifiedIcon(bool mode) => FindView("Icon_Official")?.SetVisible(mode);

    /// <summary>Shows the mark of a player whom the own player respects.</summary>
    public void SetFavIcon(bool mode) => FindView("Img_FavIcon")?.SetVisible(mode);
}
