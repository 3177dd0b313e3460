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
        Need<TextView>("Text_Name").SetText(rep.GetName());
        Need<TextView>("Text_2ndName").SetText(rep.GetTitle());
        Need<SkinIcon>("Img_Player").SetSkin(rep.GetSkin(), SkinData.EMOTION_NORMAL);
        Need<RankMiniIcon>("mtp_RankIcon").point = rep.GetRankPoint();
        FindView<TextView>("Text_LoginTimeValue")?.SetText(LoginAge.Of(rep.GetLogin()));
        FindView<TextView>("Text_WinCountValue")?.SetText($"{rep.GetWin()}");
        FindView<TextView>("Text_FavCountValue")?.SetText($"{rep.GetFollow()}");
        FindView("Icon_Friend")?.SetVisible(rep.IsFriend);
        FindView("Icon_Official")?.SetVisible(rep.IsCertified);
        SetFavIcon(FollowerDataList.IsExist(rep.GetUid()));
    }

    /// <summary>Shows the mark of a player whom the own player respects.</summary>
    public void SetFavIcon(bool mode) => FindView("Img_FavIcon")?.SetVisible(mode);
}
