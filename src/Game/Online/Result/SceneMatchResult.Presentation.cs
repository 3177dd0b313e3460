/*
 * Plays the result of a battle step by step, each step starting the next through a callback. Play
 * shows the verdict and, if the battle gave points and its event record is known, counts them in
 * the tournament or the rank view; otherwise it goes straight to the boards. ShowBoards then leads
 * through the lottery prizes, the stamp rally and the friend request, skipping what does not
 * apply. Where points are counted, the OK button is disabled at first and enabled at the end of
 * that chain. The _isLeaving flag stops the chain once the player has left.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Online;

public sealed partial class SceneMatchResult
{
    private const int Pause = 500;

    /// <summary>
    /// The parts of the gain in the order base, matching, winning, as CountRankPoints reads them.
    /// TotalPoint adds up the whole list.
    /// </summary>
    private List<int> points = [];
    private List<Item> lottery = [];
    private List<Item> bonus = [];
    private FriendData? rival;

    /// <summary>The record in the event, this battle included; null when the catalogue no longer has the event.</summary>
    private UserBattleData? btlData;

    private int TotalPoint => points.Sum();

    private void ReadGains(Intent intent)
    {
        points = intent.Get<List<int>>("point", [-1]);
        lottery = intent.Get<List<Item>>("lottery", []);
        bonus = intent.Get<List<Item>>("bonus", []);
        rival = intent.Get<FriendData?>("rival", null);
    }

    private void Play()
    {
        Loading.StopLoading();
        Write("Text_Title", $"{btlData?.GetName()} 結果");
        Need<View>("Verdict").Play("In");
        if (!HasPoints || btlData is not { } record)
        {
            AfterPause(ShowBoards);
            return;
        }

        Need<StreakIcon>("UI_WS_00001000_WinningStreak").streak = record.GetMaxConsecutiveWin();
        var iconRank = Need<RankIcon>("UI_Rank_00001000_RankIcon");
        iconRank.point = UserData.GetRankPoint();
        iconRank.SetVisible(true);
        // ShowFriendRequestBoard enables it again, so each path through the boards has to end
        // there. The back key works meanwhile.
        btnOK.SetEnabled(false);
        if (IsTournament)
        {
            CountTournamentPoints(record);
        }
        else
        {
            CountRankPoints(record);
        }
    }

    private void CountTournamentPoints(UserBattleData record)
    {
        var rankings = GetIntent().Get<int[]>("ranking", [100, 10]);
        var view = Need<TournamentResultView>("UI_PB_00052100_ResultLeaguePoint");
        view.SetVisible(true);
        // The second place is passed as 0 unless the event also ranks by class.
        view.SetRanking(rankings[0], record.GetRankingType() == TournamentPlaces.RankedByClassToo ? rankings[1] : 0);
        // The record already includes this battle, so the earlier points come from subtraction:
        // 1040 after a gain of 40 gives 1000.
        view.SetPoint(record.GetPoint() - TotalPoint, TotalPoint);
        AfterPause(() => view.Play(() => AfterPause(ShowBoards)));
    }

    private void CountRankPoints(UserBattleData record)
    {
        var view = Need<ResultRankPointView>("UI_PB_00052000_ResultRankPoint_NEW");
        view.SetVisible(true);
        // A part missing from the list becomes 0, and the view then skips the matching and winning
        // counts.
        view.SetData(
            points.ElementAtOrDefault(0), points.ElementAtOrDefault(1), points.ElementAtOrDefault(2), TotalPoint, record.GetPoint() - TotalPoint, record);
        view.SetCallback(kind == UserData.BATTLE_RANK ? () => ShowRankupEffect(ShowBoards) : ShowBoards);
        view.Start();
    }

    private void ShowRankupEffect(Action onComplete)
    {
        // The rank points are already booked as well, so the rank before the battle is found by
        // taking the gain off again.
        var (before, after) = (RankData.GetData(UserData.GetRankPoint() - TotalPoint), RankData.GetData(UserData.GetRankPoint()));
        // Classes count down towards the best, so the order of the steps tells a rise.
        var (name, sound) =
            after.lv > before.lv ? ("UI_PB_00057000_RankUp", "sound/se/sej_08")
            : after.lv < before.lv ? ("UI_PB_00059000_RankDown", null)
            : after.id > before.id ? ("UI_PB_00058000_ClassUp", "sound/se/sej_01")
            : (null, null);
        // A change of level outweighs one of class, so a rise in both plays the rank effect alone.
        // A fall in class within the same level shows nothing.
        if (name is null)
        {
            onComplete();
            return;
        }

        Sound.PlaySe(sound);
        var effect = Need<View>(name);
        effect.SetVisible(true);
        effect.Play("On", _ => onComplete());
    }

    private void ShowBoards()
    {
        if (!_isLeaving)
        {
            ShowLotteryItems(0);
        }
    }

    private void ShowLotteryItems(int index)
    {
        // Closing a board calls this with the next index. With two prizes, 0 and 1 show a board
        // and 2 goes on to the stamp rally.
        if (index < lottery.Count)
        {
            ShowLotteryBoard(lottery[index], index);
        }
        else
        {
            ShowStampRallyBoard();
        }
    }

    private void ShowLotteryBoard(Item item, int index)
    {
        var board = DialogController.CreateDialog<ResultLotteryBoard>();
        board.SetOnCloseListener(() => ShowLotteryItems(index + 1));
        board.Show(item);
    }

    private void ShowStampRallyBoard()
    {
        // Passes over the stamp board when there is no record, no schedule or no bonus in it.
        // Beyond this check btlData is known to be set.
        if (btlData?.GetSchedule() is not { bonus: not null } schedule)
        {
            ShowFriendRequestBoard();
            return;
        }

        var board = DialogController.CreateDialog<StampRallyBoard>();
        board.SetOnCloseListener(ShowFriendRequestBoard);
        board.Show(schedule, btlData.GetPoint(), TotalPoint, bonus);
    }

    private void ShowFriendRequestBoard()
    {
        if (rival is null)
        {
            btnOK.SetEnabled(true);
            return;
        }

        // Loaded here, so that the board cannot come up over a screen to which the player has gone on meanwhile.
        // It tells whether the rival's card is owned, and who came from the title has no collection yet.
        UserCardData.Load(() => FriendDataList.Load(() => FollowerDataList.Load(() =>
        {
            if (!_isLeaving)
            {
                FriendConfirmBoard.ShowRequestDialog(rival, () => btnOK.SetEnabled(true));
            }
        })));
    }

    private void AfterPause(Action action) => Runnable.Delay(action, Pause, Object);
}
