/*
 * Drives the game through PlayerHost into a quest or an online battle, cuts it off, starts the
 * program again and checks what the player then meets. StartAgain stops right after the tap on
 * Back, so a test goes on with whatever question, message or screen follows. The quest tests
 * concern two records, the SavedQuest file and the quest held with the player, and AssertOver
 * demands that both be gone. The battle tests set ServerOutlivesClient before the battle begins,
 * because the match must still exist when the client returns.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;
using Quorvel.Game.Tests.Quests;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Home;

/// <summary>Where the title leads a player who left a quest or a battle open.</summary>
public sealed class ResumeTests : IDisposable
{
    private const int First = 10011;
    private const string Question = "前回中断されたクエストを\n再開しますか？";
    private const string Loss = "ゴールドや宝箱が失われます。";

    private readonly PlayerHost _host = new PlayerHost(Career.MidGame);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_quest_goes_on_where_it_was_whenever_in_a_turn_the_game_ended()
    {
        Enter();
        SavedQuest.Lay(First, "S" + string.Concat(Enumerable.Repeat("gbh", 12)) + "B", life: 20);
        var walker = BoardWalker.Open(_host);
        // The four waits cut a turn at different points after the roulette is tapped. Progress is
        // read just before the restart, so what comes back must equal the state at that very
        // moment, not the state at the start of the turn.
        foreach (var seconds in (float[])[0.15f, 2, 3.5f, 4.6f])
        {
            _host.Tap("BtnRoulette");
            _host.Advance(seconds);
            var before = Progress();
            StartAgain();
            _host.Answer(Question, "はい");
            walker.Wait();
            Assert.Equal(before, Progress());
            Assert.Equal($"{QuestManager.GetLife()}", _host.Text("TxtLife"));
        }
    }

    [Fact]
    public void The_question_wants_an_answer_and_a_second_no_spares_the_quest()
    {
        Enter();
        StartAgain();
        _host.WaitFor(Question);
        _host.Moment("resume-question");
        // Escape must leave the question standing, or the answer on the next line would find
        // nothing to answer.
        _host.Press(Key.Escape);
        _host.Answer(Question, "いいえ");
        _host.WaitFor(Loss);
        _host.Moment("resume-give-up");
        // A no to the loss leads back to the question; only the yes further down gives the quest
        // up.
        _host.Answer(Loss, "いいえ");
        _host.Answer(Question, "いいえ");
        _host.Answer(Loss, "はい");
        AssertOver("Home");
    }

    [Theory]
    [InlineData(true, "はい", "QuestResult")]
    [InlineData(true, "いいえ", "QuestResult")]
    [InlineData(false, "はい", "Home")]
    public void A_quest_that_had_ended_is_booked_once_whatever_the_answer(bool isWin, string answer, string screen)
    {
        Enter();
        QuestManager.MovePlayer(1);
        QuestManager.MovePlayer(-1);
        QuestManager.FinishBattle(isWin, 10, false, static () => { });
        _host.Advance(0.15f);
        var gold = UserData.GetGold();
        StartAgain();
        _host.Answer(Question, answer);
        AssertOver(screen);
        var booked = UserData.GetGold();
        Assert.True(booked >= gold + 200);

        // A second start must neither ask again nor pay again: it lands on Home with the same
        // gold.
        _host.RestartOverTitle();
        Assert.Equal(("Home", booked), (_host.ScreenName, UserData.GetGold()));
    }

    [Fact]
    public void A_damaged_save_is_explained_and_leads_home()
    {
        Enter();
        _host.Restart();
        // Keeps only the first 333 bytes, so the file exists and can be opened but its content
        // breaks off.
        File.WriteAllBytes(SavedQuest.Path, File.ReadAllBytes(SavedQuest.Path)[..333]);
        StartAgain();
        _host.WaitFor("読み込めませんでした");
        _host.Moment("resume-damaged");
        _host.Tap("OK");
        AssertOver("Home");
    }

    [Fact]
    public void A_save_that_cannot_be_opened_for_a_moment_is_not_given_up()
    {
        Enter();
        _host.Restart();
        var away = SavedQuest.Path + ".away";
        File.Move(SavedQuest.Path, away);
        // A directory under the save's own name makes opening it as a file fail, though something
        // does exist at that path. It has to go before the file can be moved back.
        Directory.CreateDirectory(SavedQuest.Path);
        StartAgain();
        _host.WaitFor("いまは開けません");
        _host.Moment("resume-withheld");
        _host.Tap("リトライ");
        _host.WaitFor("いまは開けません");

        Directory.Delete(SavedQuest.Path);
        File.Move(away, SavedQuest.Path);
        _host.Tap("リトライ");
        _host.Answer(Question, "はい");
        _host.WaitForScreen("BoardGame");
    }

    [Fact]
    public void An_online_battle_is_joined_again_and_its_result_is_collected()
    {
        _host.ServerOutlivesClient = true;
        var rival = new Rival(_host) { IsPassive = true };
        _host.Open("scene/PlayerBattleTop");
        _host.Queue();
        rival.Match(UserData.BATTLE_FREE);
        _host.AwaitBattle();
        StartAgain();
        _host.AwaitBattle();

        rival.Surrender();
        _host.Advance(1);
        StartAgain();
        _host.WaitForScreen("MatchResult");
        _host.WaitFor("勝利");
    }

    [Fact]
    public void Who_comes_back_too_late_is_told_why_the_battle_is_lost()
    {
        _host.ServerOutlivesClient = true;
        _host.OpenBattle(new Rival(_host) { IsPassive = true });
        new ScreenFighter(_host, 1).AwaitMove();
        _host.Restart();
        // The 100 seconds pass between Restart and StartAgain, while the player is away from the
        // battle.
        _host.Advance(100);
        StartAgain();
        _host.WaitFor("時間内に戻れなかったため");
        _host.Moment("resume-too-late");
        _host.Tap("OK");
        _host.WaitForScreen("MatchResult");
        _host.WaitFor("敗北");
    }

    /// <summary>
    /// The boxed tuple is compared by value, and the map enters it as JSON text, so two readings
    /// are equal when their contents are.
    /// </summary>
    private static object Progress() =>
        (QuestManager.GetPos(), QuestManager.GetGold(), QuestManager.GetBox(), QuestManager.GetLife(), QuestManager.GetMap().ToJson().ToString());

    private void Enter() => _host.Await(static done => QuestManager.EnterQuest(First, 1, done, static _ => false));

    private void StartAgain()
    {
        _host.RestartProgram();
        _host.Tap("CompanyLogo");
        _host.Tap("Back");
    }

    private void AssertOver(string screen)
    {
        _host.WaitForScreen(screen);
        _host.ChangePlayer(static scope => Assert.Null(scope.Player.Quest));
        Assert.False(File.Exists(SavedQuest.Path));
    }
}
