/*
 * Plays the quest board through its screen, with taps, items, battles and gestures. Lay enters a
 * quest at the server, puts a board of the test's choice into the saved quest and opens it, and
 * the BoardWalker it returns spins and waits. Boards are written as text, with a slash between
 * rows and dots for gaps, so a test can put the square it needs within reach. Results are read
 * from the screen's texts, from QuestManager and from the server's player.
 */
using System.Numerics;
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Play;
using Quorvel.Game.Quests.Rules;
using Quorvel.Server.Api;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Quests;

public sealed class BoardGameTests : IDisposable
{
    private const int First = 10011;

    private readonly PlayerHost _host = new PlayerHost(Career.MidGame, static scope => scope.Player.Skin = 6003);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Items_walk_and_heal_and_are_not_wasted_on_full_life()
    {
        // The walking item goes three squares, from S to the b at index 3, where the box lies. The
        // boss at index 5 is then two away.
        var walker = Lay("SggbgB", life: 170);
        _host.Tap("BtnItem");
        _host.WaitFor("紅の薬");
        _host.Moment("board-items");
        _host.Tap("紅の薬 12コ");
        // The same item heals 50 from a life of 100, but here full life at 200 cuts it to 30.
        _host.WaitFor("体力を30回復  体力170→200");
        _host.Moment("board-healed");
        _host.Tap("OK");
        // Refused at full life, so item 104 still counts twelve below while the two used ones
        // count eleven.
        Use("紅の霊薬 12コ");
        _host.Answer("体力が減っていません", "閉じる");
        Use("早足のわらじ 12コ");
        _host.WaitFor("宝箱ゲット！");
        _host.Moment("board-find");
        walker.Wait();
        _host.Advance(0.3f);

        Assert.Equal(("200", "1", "ボスまで あと 2マス"), (_host.Text("TxtLife"), _host.Text("TxtBox"), _host.Text("TxtDistance")));
        Assert.Equal((11, 11, 12), (UserItemData.Get(101).count, UserItemData.Get(102).count, UserItemData.Get(104).count));
        _host.AssertInStep();
    }

    /// <summary>An item that the server has booked acts after the next start, and one that it has refused does not stay in the way.</summary>
    [Theory]
    [InlineData("紅の薬 12コ", false, "150", "ボスまで あと 5マス", 11)]
    [InlineData("早足のわらじ 12コ", false, "100", "ボスまで あと 2マス", 11)]
    [InlineData("紅の薬 12コ", true, "100", "ボスまで あと 5マス", 12)]
    public void An_item_whose_reply_was_lost_with_the_game_is_used_once(string item, bool isRefused, string life, string distance, int left)
    {
        Lay("SggbgB");
        _host.Advance(0.2f);
        // Without a refusal the reply is merely lost and the server has booked the item. With one,
        // nothing is booked and twelve remain.
        using (new BadLine(_host, "quest_item_use") { Refusal = isRefused ? ApiError.Invalid : null })
        {
            Use(item);
            _host.WaitFor(isRefused ? "通信内容を確認できませんでした" : "サーバーに接続できません");
        }

        _host.RestartInQuest();
        var walker = new BoardWalker(_host);
        // A heal that is made up for after the restart opens its dialog, while a walk or a refused
        // item ends with the board waiting. Either one ends the wait.
        _host.AdvanceUntil(() => walker.IsWaiting || _host.Sees("体力を50回復"), "The board does not come back.");
        if (DialogController.IsShow())
        {
            _host.Tap("OK");
        }

        walker.Wait();
        _host.Advance(0.3f);
        Assert.Equal((life, distance), (_host.Text("TxtLife"), _host.Text("TxtDistance")));
        _host.Await(UserItemData.Load);
        // The first character of the label tells the medicine, item 102, from the sandals, item
        // 101.
        Assert.Equal(left, UserItemData.Get(item[0] == '紅' ? 102 : 101).count);
        _host.AssertInStep();
    }

    [Fact]
    public void A_won_battle_brings_a_box_and_the_boss_leads_to_the_result()
    {
        var walker = Lay("SFB");
        _host.Tap("BtnRoulette");
        _host.WaitFor("砦ボス出現！");
        _host.Moment("board-encounter");
        walker.Wait();
        var intent = SceneBase.GetCurrent()!.GetIntent();
        // The defaults of 0 stand for missing values, so the battle screen must really be handed
        // its type and seed.
        Assert.Equal((QuestData.BATTLE_FORT, QuestManager.GetBattleSeed()), (intent.Get("btlType", 0), intent.Get("btlSeed", 0)));
        walker.Turn();
        _host.Advance(2.5f);
        Assert.Equal(("150", "1"), (_host.Text("TxtLife"), _host.Text("TxtBox")));

        var gold = UserData.GetGold();
        walker.PlayToTheEnd();
        Assert.Equal("QuestResult", _host.ScreenName);
        // The default of -1 makes the comparison fail if the result screen is not told its gold.
        Assert.Equal(gold + SceneBase.GetCurrent()!.GetIntent().Get("getGold", -1), UserData.GetGold());
        Assert.False(File.Exists(SavedQuest.Path));
    }

    [Theory]
    [InlineData("lost")]
    [InlineData("surrendered")]
    [InlineData("retired")]
    public void A_quest_that_fails_leads_home(string how)
    {
        var walker = Lay("SFB");
        if (how == "retired")
        {
            _host.Press(Key.Escape);
            _host.WaitFor("リタイア");
            _host.Moment("board-menu");
            _host.Tap("BtnRetire");
            _host.Answer("ゴールドや宝箱が失われます", "BtnPositive");
        }
        else
        {
            walker.Spin();
            // Losing and surrendering both end the battle with no life left and differ in the flag
            // alone.
            BoardWalker.EndBattle(win: false, life: 0, surrender: how == "surrendered");
        }

        _host.WaitForScreen("Home");
        // Used to look and not to change: the assertion runs at the server, and its failure comes
        // back through the waiting call.
        _host.ChangePlayer(static scope => Assert.Null(scope.Player.Quest));
        Assert.False(File.Exists(SavedQuest.Path));
    }

    [Fact]
    public void A_roulette_square_spins_its_wheel_at_once_and_a_square_without_an_opponent_is_passed()
    {
        var walker = Lay("SR");
        // The wheel may give an item, a box, a gold box or life, so the sum shows a prize of
        // whatever kind.
        var before = QuestManager.GetItemCount() + QuestManager.GetBox() + QuestManager.GetGoldBox() + QuestManager.GetLife();
        walker.Spin();
        Assert.Equal(1, QuestManager.GetRouletteId());
        Assert.NotEqual(before, QuestManager.GetItemCount() + QuestManager.GetBox() + QuestManager.GetGoldBox() + QuestManager.GetLife());

        // This quest has no raid monster.
        SavedQuest.Lay(First, "Sr");
        BoardWalker.Open(_host).Spin();
        Assert.True(walker.IsWaiting);
    }

    [Fact]
    public void The_board_can_be_pressed_dragged_zoomed_and_turned()
    {
        Lay("Sgh/..B");
        var square = ScreenObjects.Reach("Square 1 0");
        PointerDispatcher.Down(0, square);
        _host.Advance(0.3f);
        Assert.True(_host.Shows("Balloon"));
        _host.Moment("board-balloon");
        // The finger moves in steps with a frame after each, as a drag would, and not in one jump.
        foreach (var way in (float[])[40, 80, 240])
        {
            PointerDispatcher.Move(0, square + new Vector2(0, way));
            _host.Advance(0);
        }

        // The square follows the finger's 240 pixels, with up to 50 allowed to go missing on the
        // way.
        Assert.InRange(ScreenObjects.CentreOf(ScreenObjects.Find("Square 1 0")[0]).Y - square.Y, 190, 241);
        PointerDispatcher.Up(0, square);
        _host.Advance(0.7f);
        // Once released, the board slides back to within a pixel of where it was.
        Assert.True(Vector2.Distance(square, ScreenObjects.Reach("Square 1 0")) < 1);
        Assert.False(_host.Shows("Balloon"));

        var camera = (BoardCamera)ScreenObjects.Find("Camera")[0].Get<ObjectWrapperComponent>()!.GetObject()!;
        // The zoom goes by pixels, and a step of the wheel by the window's width.
        TwoFingers.Pinch(square, -1080 / ScreenObjects.Area.Width);
        _host.Advance(0);
        TwoFingers.Release();
        Assert.InRange(camera.GetZoom(), 5, 7);
        TwoFingers.Drag(new(200, 1400));
        // The first call sets the fingers down and this one moves them 100 to the side, which
        // turns the camera by 40 from -20. Either direction passes, so 20 and -60 are both
        // accepted.
        TwoFingers.Drag(new(300, 1400));
        _host.Advance(0);
        Assert.Equal(40, MathF.Abs(camera.GetYow() + 20), 0.01f);
    }

    [Fact]
    public void The_stamina_offer_names_its_price_and_what_the_player_has()
    {
        DialogController.ShowDialog<StaminaHealConfirmDialog>();
        _host.WaitFor("50クリスタルを消費して\nスタミナを全回復しますか？\n\n所持クリスタル:1,250コ");
        _host.Moment("stamina-offer");
    }

    [Fact]
    public void A_tapper_finds_no_fault_on_the_board()
    {
        foreach (var seed in RandomTapper.Seeds())
        {
            // Every seed starts from a fresh board, and the tapper gets the same function to come
            // back when its taps lead away.
            Reopen();
            new RandomTapper(_host, seed) { Reopen = Reopen, Screens = ["BoardGame"] }.Run(300);
        }

        void Reopen()
        {
            _host.Restart();
            // A quest left by the last run has to be given up before Lay can enter a new one.
            if (UserData.InQuest())
            {
                _host.Await(QuestManager.RetireQuest);
            }

            _host.Sleep(TimeSpan.FromHours(1));
            // A long path without a boss: 13 squares, one below the last of them, and 13 more in
            // the third row.
            Lay("SgbhRgbhRgbhR/............g/gRhbgRhbgRhbg");
        }
    }

    /// <summary>
    /// The quest is entered first so that the server has one running, and only then is the saved
    /// board replaced and opened. The server's quest stays the one it was given.
    /// </summary>
    private BoardWalker Lay(string board, int life = 100)
    {
        _host.Await(static done => QuestManager.EnterQuest(First, 1, done, static _ => false));
        SavedQuest.Lay(First, board, life: life);
        return BoardWalker.Open(_host);
    }

    /// <summary>
    /// The label includes the count, so "12コ" finds the item only while twelve are left.
    /// </summary>
    private void Use(string item)
    {
        _host.Tap("BtnItem");
        _host.Tap(item);
    }
}
