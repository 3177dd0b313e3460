/*
 * Exercises the friend, follower and helper lists, and the rows and board that show them, against
 * a PlayerHost that answers the game's requests. The constructor loads friends and then followers,
 * so a test starts with both lists in memory. The game's calls report their end through a
 * callback, which Await passes in and waits for. The lists are reached through static members, so
 * tests clear the caches whenever they want to see what the server holds instead of what the
 * client has patched.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Community;

public sealed class FriendDataTests : IDisposable
{
    /// <summary>
    /// A single Request makes this player an established friend, while the one to Stranger stays
    /// open: the first test expects 103 in the established list and 106 in the requesting one.
    /// </summary>
    private const int Asker = 103;
    private const int Stranger = 106;

    private readonly PlayerHost _host = new();

    /// <summary>
    /// xUnit builds a new instance for each test case, so this runs before each of them. The
    /// nesting starts the followers only when the friends have arrived, and done ends the wait
    /// after both.
    /// </summary>
    public FriendDataTests() => _host.Await(static done => FriendDataList.Load(() => FollowerDataList.Load(done)));

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_lists_that_the_client_patches_are_those_that_the_server_has()
    {
        _host.Await(done => FriendDataList.Request(Find(Asker), done));
        _host.Await(done => FriendDataList.Request(Find(Stranger), done));
        // The repeated request must neither add a second entry nor withdraw the first: 106 is
        // expected exactly once.
        _host.Await(done => FriendDataList.Request(Find(Stranger), done));
        _host.Await(static done => FriendDataList.Refuse(102, done));
        _host.Await(FriendDataList.RejectAll);
        var patched = Lists();
        Assert.Equal($"101 {Asker} | {Stranger} | ", patched);
        // Count takes in the open request, 2 established + 1 requesting = 3, while DispCount is 2.
        Assert.Equal((3, 2), (FriendDataList.Count, FriendDataList.DispCount));
        // A loaded list is answered from memory, so this Load may not send anything.
        Assert.Empty(_host.RequestsDuring(() => _host.Await(FriendDataList.Load)));

        // Without this the next Load would give back the patched lists, and the comparison would
        // prove nothing about the server.
        FriendListBase.ClearCache();
        _host.Await(FriendDataList.Load);
        Assert.Equal(patched, Lists());
    }

    [Fact]
    public void The_request_board_finds_its_player_by_id()
    {
        var name = Find(Stranger).GetName();
        // The board is given an id and no player data, so the name can only appear once the board
        // has looked the player up.
        ShowBoardOf(Stranger, null);
        _host.WaitFor(name);
    }

    [Fact]
    public void Rows_can_be_filled_piece_by_piece_over_what_a_player_has_left_in_them()
    {
        var (player, profile, helper) = (Find(Stranger), new FriendListRow(), new FriendMonsterFunctionListRow());
        SceneBase.GetCurrent()!.AddView(profile);
        SceneBase.GetCurrent()!.AddView(helper);
        profile.SetPosY(400);
        profile.SetData(player);
        var titles = _host.Text("Text_2ndName");
        // Blanking the title and then setting it from the player's ids must bring back the text
        // noted in titles.
        profile.SetTitle("");
        profile.SetTitle(player.GetTitleIDs());
        profile.SetWin("999+");
        helper.SetData(player, player.GetNewArrival());
        helper.SetChanceMax(7);
        // The text overload comes after the number and must replace it, hence 77 and not 7 below.
        helper.SetChanceMax("77");
        helper.ShowInvite(true);
        _host.Advance(0.1f);

        _host.Moment("rows-by-pieces");
        Assert.Equal((titles, "999+", "77"), (_host.Text("Text_2ndName"), _host.Text("Text_WinCountValue"), _host.Text("Text_ChanceMaxValue")));
        Assert.Equal((false, true, true), (_host.Shows("Text_ChanceValue"), _host.CanTouch("Btn_InviteOn"), _host.CanTouch("Btn_InviteOff")));
        // GetEstablished hands out the live list: emptying it brings DispCount to 0. GetBuddy of
        // the helpers behaves differently, as its own test shows.
        FriendDataList.GetEstablished().RemoveAll();
        Assert.Equal(0, FriendDataList.DispCount);
    }

    [Fact]
    public void Whoever_waits_hears_of_a_refusal_after_the_player_has_read_it()
    {
        // Player 99 is built here from a bare id, because a search could not supply a player whom
        // the server is to refuse.
        var (self, nobody) = (Find(UserData.GetUid()), FriendDataListBase.CreateData(new JSONClass { ["id"] = 99 }));
        (Action<Action> Call, string Text)[] refusals =
        [
            (done => FriendDataList.Request(self, null, done), "自分自身はフレンド申請できません。"),
            (done => FollowerDataList.Follow(self, result => Refused(result, done)), "自分自身はリスペクトできません。"),
            (done => FriendDataList.Request(nobody, null, done), "OK"),
            (done => FollowerDataList.Follow(nobody, result => Refused(result, done)), "OK"),
            (static done => FriendConfirmBoard.ShowRequestDialog(99, done), "OK"),
            (static done => ShowBoardOf(99, done), "OK"),
        ];
        foreach (var (call, text) in refusals)
        {
            // The answer is given inside the wait, since done is due only after the dialog has
            // been answered. Answering after Await would leave both sides waiting.
            _host.Await(done =>
            {
                call(done);
                _host.Answer(text);
            });
            _host.Settle();
        }

        Assert.Equal((0, 0), (FollowerDataList.Count, FriendDataList.GetRequesting().Count));

        // Follow reports a bool where the table needs a plain callback, so this checks for false
        // and passes the end on.
        static void Refused(bool result, Action done)
        {
            Assert.False(result);
            done();
        }
    }

    [Fact]
    public void Open_requests_count_against_the_limit_of_friends()
    {
        var stranger = Find(Stranger);
        // Entries in the requesting list raise Count, so adding the same player again and again
        // ends the loop at the limit. With a count of 2 and a limit of 5 it would add three.
        while (FriendDataList.Count < FriendDataList.Limit)
        {
            FriendDataList.GetRequesting().Add(stranger);
        }

        // The client must refuse by itself: the dialog appears and no request goes out.
        Assert.Empty(_host.RequestsDuring(() =>
        {
            FriendDataList.Request(stranger, null);
            _host.Answer("フレンド枠がいっぱいです。");
        }));
    }

    [Fact]
    public void A_blocked_player_is_not_listed_until_the_block_is_lifted()
    {
        // The order matters, as the second round lifts the block of the first. Clearing the cache
        // makes Load ask the server again both times.
        foreach (var (change, isListed) in new (Action<int, Action?>, bool)[] { (FriendListCore.Block, false), (FriendListCore.Unblock, true) })
        {
            _host.Await(done => change(Asker, done));
            FriendListBase.ClearCache();
            _host.Await(FriendDataList.Load);
            Assert.Equal(isListed, FriendDataList.IsExist(Asker));
        }
    }

    [Fact]
    public void Helpers_come_from_memory_unspoilt_until_the_caches_are_cleared()
    {
        _host.Await(BuddyDataList.Load);
        var count = BuddyDataList.Count;
        // Clearing what GetBuddy returned must not touch the stored helpers, so Count has to stay
        // as it was. The check for count > 0 keeps an empty list from passing unnoticed.
        BuddyDataList.GetBuddy().Clear();
        Assert.Empty(_host.RequestsDuring(() => _host.Await(BuddyDataList.Load)));
        Assert.Equal((true, count), (count > 0, BuddyDataList.Count));

        UserData.ClearAllCache();
        Assert.False(BuddyDataList.IsLoaded());
    }

    [Fact]
    public void The_last_sign_in_is_told_in_its_largest_whole_unit()
    {
        // A sign-in 300 seconds ahead of the server's clock counts as present, as does anything
        // under 600. After that the division drops the rest: 3599 / 60 gives 59 minutes, 86399 /
        // 3600 gives 23 hours and 172799 / 86400 gives 1 day.
        int[] secondsAgo = [-300, 599, 600, 3599, 3600, 86399, 172799];
        Assert.Equal(
            ["ログイン中", "ログイン中", "10分前", "59分前", "1時間前", "23時間前", "1日前"],
            secondsAgo.Select(static seconds => LoginAge.Of((int)ApiRequest.GetServerTime() - seconds)));
    }

    private static void ShowBoardOf(int id, Action? onClose)
    {
        var board = DialogController.CreateDialog<FriendConfirmBoard>();
        board.SetOnCloseListener(onClose);
        board.Show(id);
    }

    /// <summary>
    /// Sorts the ids, so that the order within a list does not matter. An empty list leaves nothing
    /// after its separator, as in "101 103 | 106 | ".
    /// </summary>
    private static string Lists() => string.Join(" | ", new[] { FriendDataList.GetEstablished(), FriendDataList.GetRequesting(), FriendDataList.GetRequested() }
        .Select(static list => string.Join(' ', list.GetList().Select(static player => player.GetUid()).Order())));

    /// <summary>
    /// The search answers through a callback, so frames are run until it has delivered a player. A
    /// search that finds nobody leaves player null, and the wait then fails with the message.
    /// </summary>
    private FriendData Find(int id)
    {
        FriendData? player = null;
        FriendListCore.Search(id, found => player = found);
        _host.AdvanceUntil(() => player is not null, "The search never ends.");
        return player!;
    }
}
