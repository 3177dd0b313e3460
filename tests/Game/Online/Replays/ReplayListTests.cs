/*
 * The list of recorded battles is tested, from the text of a single row to watching a record and
 * copying a deck. The tests fill the server's store by playing a battle, with Record or by adding
 * an entry directly, then open the list and use its buttons. AtReplays looks into the same store,
 * to check or change what the client cannot know. The order matters: a list shows the store as it
 * was when loaded, and some tests change the store only after that.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Online;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Online;

public sealed class ReplayListTests
{
    /// <summary>
    /// Whole units are cut and not rounded: 3599 seconds are 59 minutes, and 59 seconds are none.
    /// The second case is 11,220 seconds, which are 3 hours and 7 minutes. An age below zero, as
    /// from a clock that is behind, is written as zero minutes.
    /// </summary>
    [Theory]
    [InlineData(86_400, " 1日前")]
    [InlineData(3_600 * 3 + 420, " 3時間07分前")]
    [InlineData(3_599, "59分前")]
    [InlineData(59, "00分前")]
    [InlineData(-1020, "00分前")]
    public void Ages_are_written_in_their_largest_unit(int seconds, string text) => Assert.Equal(text, ReplayListRow.ShowTimeString(seconds));

    [Fact]
    public void A_row_shows_its_record_as_it_is_now_and_can_keep_the_views_to_itself()
    {
        using var host = new PlayerHost(Career.MidGame);
        host.WinAgainst(new Rival(host));
        host.Await(static done => ReplayData.Load(ReplayData.KIND_INDIVIDUAL, done));
        var (record, row) = (ReplayData.GetAt(0)!, new ReplayListRow());
        // The record is changed after loading and before the row gets it, so the row has to read
        // the new values: life 85 is written with three digits, as 085.
        record.GetUser(1).setParam(rp: 900, life: 85);
        row.SetData(record, showViewCount: false);
        Assert.Equal(
            ("085 - 000", false, 900),
            (row.Need<TextView>("Text_WinLoseValue").GetText(), row.Need<View>("Text_View").IsVisible(), row.GetData()!.GetUser(1).GetRankPoint()));
    }

    [Fact]
    public void An_own_battle_shows_the_player_in_front_and_can_be_made_private()
    {
        using var host = new PlayerHost(Career.MidGame);
        host.WinAgainst(new Rival(host));
        // Closed records are asked for as well, so the battle is found whether it is private or
        // not.
        var own = host.AtReplays(static replays => replays.List([UserData.GetUid()], withClosed: true)[0]);
        // The store holds the player as the second side here, while the list below shows the
        // player's result first: 200 against 000.
        Assert.Equal(UserData.GetUid(), own.Sides[1].Profile.Id);

        host.OpenList(ReplayData.KIND_FRIEND);
        host.Advance(0.5f);
        host.Moment("replays-none");
        host.Tap("Btn_Individual_Off");
        host.Moment("replays-own");
        Assert.Equal(("勝利 - 敗北", "200 - 000"), (host.Text("Text_WinLose"), host.Text("Text_WinLoseValue")));
        host.Tap("Btn_Share");
        host.Answer("非公開にしました。");
        host.Advance(0.5f);
        // Without closed records the list is now empty, so the button has changed the store and
        // not just the row.
        Assert.Empty(host.AtReplays(static replays => replays.List([UserData.GetUid()], withClosed: false)));

        host.Tap("Btn_Details");
        host.Tap("Btn_Request");
        // The details show the player too, and a friend request to oneself has to be refused with
        // a message.
        host.Answer("自分自身はフレンド申請できません。", "閉じる");
        Assert.True(host.Shows("100%"));
        host.Advance(0.5f);
        host.Tap("閉じる");
        Assert.Equal(UserData.GetUid(), host.Play().GetSelfPlayer().uid);
        host.ChooseFromMenu("再生を終了");
        host.WaitForScreen("ReplayEntry");
        // Watching one's own battle must not show up as a view in the list.
        Assert.False(host.Sees("1 Views"));
    }

    [Theory]
    [InlineData(ReplayData.KIND_RANK, "ランク戦へ", "RankMatch")]
    [InlineData(ReplayData.KIND_INDIVIDUAL, "フリー戦へ", "PlayerBattleTop")]
    [InlineData(ReplayData.KIND_FRIEND, "フレンド一覧へ", "FriendAllList")]
    [InlineData(ReplayData.KIND_FAVORITE, "リスペクト一覧へ", "FavoriteList")]
    public void An_empty_list_leads_to_what_fills_it(int kind, string button, string screen)
    {
        using var host = new PlayerHost(Career.MidGame);
        host.OpenList(kind);
        host.Tap(button);
        host.WaitForScreen(screen);
    }

    [Fact]
    public void Another_players_deck_is_shown_and_copied_without_the_cards_that_are_not_owned()
    {
        using var host = new PlayerHost(Career.MidGame);
        // The first side is the other player, whose deck is looked at and copied below.
        var side = host.Record(givesUpInTurn: 4).Sides[0];
        host.OpenList();
        host.Advance(0.5f);
        host.Moment("replays");
        // The mark for private records must not appear on a battle of others.
        Assert.False(host.Sees("非公開"));
        host.Tap("Btn_Details");
        host.WaitFor("デッキ詳細");
        host.Advance(0.5f);
        host.Moment("replay-deck");
        // A card is missing if it is not fixed and the player's collection does not hold it.
        var missing = side.Deck.Cards.Count(static card => !new Card(card.Id, 0).IsFixed() && UserCardData.Get(card.Id) is null);
        // At least one card must be missing, or the test would prove nothing. With 3 missing the
        // board would say 51 of 54.
        Assert.True(missing > 0 && host.Shows($"({54 - missing}/54）"));

        host.Tap("Btn_EntryFav");
        host.Answer("リスペクトしました", "閉じる");
        Assert.True(FollowerDataList.IsExist(side.Profile.Id));
        host.Tap("デッキをコピー");
        host.WaitForScreen("DeckList");
        host.Tap("新しいデッキ");
        host.Answer("をコピーします。", "コピーする");
        host.Answer("さんのデッキを作成しました。");
        host.WaitForScreen("ReplayEntry");
        // The copy is stored as deck 2, and its gaps must be exactly the cards counted before.
        Assert.Equal(missing, new DeckDispData(DeckData.GetDeck(2)!).None);
    }

    [Fact]
    public void What_has_gone_since_the_list_was_loaded_is_told_and_blocks_nothing()
    {
        using var host = new PlayerHost(Career.MidGame);
        var stored = host.Record(givesUpInTurn: 0);
        // The copy of the record gets a player id that belongs to nobody, so asking for the
        // details has to fail.
        var stranger = stored.Sides[0] with { Profile = stored.Sides[0].Profile with { Id = 999_999_999 } };
        var id = host.AtReplays(replays => replays.Add(stored with { Sides = [stranger, stored.Sides[1]] }, "[]"));
        host.OpenList();
        host.Tap("Btn_Details");
        host.Answer("エラー");
        host.AdvanceUntil(static () => !DialogController.IsShow(), "The unseen board blocks the screen.");

        // The record is closed only after the list was loaded, so its row can still be tapped
        // although it can no longer be watched. The id is returned only because the call expects a
        // value.
        host.AtReplays(replays => { replays.Close(id); return id; });
        host.Tap("Btn_Watch");
        host.Answer("エラー");
        host.WaitForScreen("ReplayEntry");
    }

    [Fact]
    public void Lists_that_arrive_after_the_screen_has_gone_are_dropped()
    {
        using var host = new PlayerHost(Career.MidGame);
        SceneBase.GetCurrent()!.StartScene(ReplayPlay.List, null, 0);
        // The screen must be removed after the list has been asked for and before the answer has
        // been handled. Only then does the answer arrive with no screen to take it.
        host.AdvanceUntilAsked("battle_list");
        SceneBase.UnloadScene("ReplayEntry");
        host.Advance(1);
        // One or two requests are allowed. More would mean that the removed screen goes on asking.
        Assert.InRange(host.Requests.Count(static request => request.Contains("battle_list")), 1, 2);
        Assert.Empty(host.Errors);
    }
}
