/*
 * Fills a list row from one ReplayData and passes its clicks on. SetData puts the viewer on the
 * left, then derives the verdict, life points, age and view count from that order. A click on a
 * player's details opens a ReplayDeckDetailBoard, which reports back through the callbacks stored
 * here.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Online;

/// <summary>A past battle in a list: both players, the viewer on the left, and how it ended for the left one.</summary>
public sealed class ReplayListRow() : View("replay/ui/UI_RP_00002000_Panel_Replay")
{
    private ReplayData? dataReplay;
    private OnDeckClick? onDeck;
    private Action? onRefresh;

    /// <summary>Hears that a player's deck is to be copied.</summary>
    public delegate void OnDeckClick(ReplayUserData user);

    /// <summary>
    /// Only the largest units are shown, rounded down: 90000 seconds give " 1日前", 3900 give "
    /// 1時間05分前" and 59 give "00分前". A negative age, from a battle stamped later than the server's
    /// clock, counts as 0.
    /// </summary>
    public static string ShowTimeString(long sec) => TimeSpan.FromSeconds(Math.Max(sec, 0)) switch
    {
        { Days: not 0 } age => $"{age.Days,2}日前",
        { Hours: not 0 } age => $"{age.Hours,2}時間{age.Minutes:D2}分前",
        var age => $"{age.Minutes:D2}分前",
    };

    public static Card GetThumbnail(ReplayUserData user) => user.GetDeck().thumb;

    public ReplayData? GetData() => dataReplay;

    public void SetData(ReplayData rep, bool showViewCount = true)
    {
        dataReplay = rep;
        var (left, right) = (rep.GetUser(0), rep.GetUser(1));
        // When the viewer is neither player, the order of the record stands.
        if (right.GetUid() == UserData.GetUid())
        {
            (left, right) = (right, left);
        }

        // The flag is asked first, because a record without a winner still carries a number as its
        // winner id.
        bool HasWon(ReplayUserData user) => !rep.IsNoContest() && rep.GetWinnerID() == user.GetUid();
        ShowPlayer(Need<View>("Player01"), left, HasWon(left));
        ShowPlayer(Need<View>("Player02"), right, HasWon(right));
        Write("Text_WinLose", HasWon(left) ? "勝利 - 敗北" : HasWon(right) ? "敗北 - 勝利" : "勝負つかず");
        Write("Text_WinLoseValue", $"{LifeOf(left):D3} - {LifeOf(right):D3}");
        SetBattleTime(rep.GetTime());
        // An untold count arrives as -1 and is written as 0.
        SetViewCount(rep.GetViewCount());
        Need<View>("Text_View").SetVisible(showViewCount);
    }

    public void SetBattleTime(int time) => Write("Text_Time", ShowTimeString(ApiRequest.GetServerTime() - time));

    public void SetViewCount(int count) => Write("Text_View", $"{Util.NumberString(Math.Max(count, 0))} Views");

    public void SetShareVisible(bool mode) => Need<ButtonView>("Btn_Share").SetVisible(mode);

    /// <summary>
    /// Unlike SetShareVisible, this leaves the button in its place and only decides whether it can
    /// be pressed.
    /// </summary>
    public void ShowShareButton(bool mode) => Need<ButtonView>("Btn_Share").SetEnabled(mode);

    public void SetOnWatchClickListener(OnClick? action) => Need<ButtonView>("Btn_Watch").SetOnClickListener(action);

    public void SetOnShareClickListener(OnClick? action) => Need<ButtonView>("Btn_Share").SetOnClickListener(action);

    public void SetOnDeckClickListener(OnDeckClick? callback) => onDeck = callback;

    /// <summary>Hears that a relation to one of the players has changed.</summary>
    public void SetOnRefreshCallback(Action? callback) => onRefresh = callback;

    /// <summary>
    /// Life below zero is shown as 0, so -5 reads "000" in the three-digit score.
    /// </summary>
    private static int LifeOf(ReplayUserData user) => Math.Max(user.GetLifePoint(), 0);

    /// <summary>A record without a deck has no card to show; the crest stands in.</summary>
    private static void ShowFace(CardIcon icon, ReplayUserData user)
    {
        // The pattern always matches and only names the card; the id decides, with 0 meaning no
        // card.
        if (GetThumbnail(user) is var face && face.GetId() != 0)
        {
            icon.SetCard(face);
        }
        else
        {
            icon.SetImageSource("art/crest");
        }
    }

    private void ShowPlayer(View side, ReplayUserData user, bool hasWon)
    {
        side.Write("Text_PlayerName", user.GetName());
        side.Write("Text_Player_2ndName", user.GetTitle());
        ShowFace(side.Need<CardIcon>("Img_Player"), user);
        side.Need<RankMiniIcon>("mtp_RankIcon").point = user.GetRankPoint();
        side.Need<View>("Icon_Friend").SetVisible(FriendDataList.IsFriend(user.GetUid()));
        side.Need<View>("Img_FavIcon").SetVisible(FollowerDataList.IsExist(user.GetUid()));
        side.Need<View>("Icon_Official").SetVisible(user.IsCertified);
        side.Need<View>("Winner").SetVisible(hasWon);
        // Setting the listener on each fill ties the button to the player now shown on this side,
        // which matters when SetData is called again.
        side.Need<ButtonView>("Btn_Details").SetOnClickListener(_ => ShowPlayerDeckBoard(user));
    }

    private void ShowPlayerDeckBoard(ReplayUserData user)
    {
        var board = DialogController.CreateDialog<ReplayDeckDetailBoard>();
        // The refresh callback is taken as it is when the board opens, whereas onDeck is looked up
        // only once the copy is confirmed. Setting a new refresh callback therefore does not reach
        // a board that is already open.
        board.onRefresh = onRefresh;
        board.Show(user, () => onDeck?.Invoke(user));
    }
}
