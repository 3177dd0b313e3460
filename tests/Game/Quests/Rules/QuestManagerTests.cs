/*
 * Tests the rules of a quest by calling the static QuestManager instead of tapping through
 * screens. The state lives in that class and in the quest file, so a test either lays a board of
 * its own with SavedQuest or enters a quest of the catalogue, then moves, fights and reads the
 * state back. Saving is delayed and runs beside the game, which is why the host's clock is
 * advanced, or the writer waited for, before the file is looked at. xUnit builds the class anew
 * for each test, so each has a PlayerHost of its own.
 */
using Quorvel.Engine;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Quests;

public sealed class QuestManagerTests : IDisposable
{
    /// <summary>
    /// The one quest that group 1 lists at the start; clearing it opens 10012.
    /// </summary>
    private const int First = 10011;
    private const int WithRaid = 10043;

    private readonly PlayerHost _host = new();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Positive steps are counted from the piece and end early at an F or at the end of the way: 6
    /// steps on "Sgg" walk 2. Negative steps name a square from the end: on "Sggg" -1 would be the
    /// last and -3 is the third from last, so 1 step is walked. Such a walk passes an F, as "SgFgg"
    /// with -1 shows.
    /// </summary>
    [Fact]
    public void The_piece_follows_the_way_and_only_its_last_square_acts()
    {
        (string Board, int Steps, int Walked, int X, int Y, int Gold)[] walks =
        [
            ("Sggg", 2, 2, 2, 0, 200),
            ("Sggg", 0, 0, 0, 0, 0),
            ("Sgg", 6, 2, 2, 0, 200),
            ("Sggg", -3, 1, 1, 0, 200),
            (".g./gSg/.g.", 1, 1, 1, 0, 200),
            ("gSg/.g.", 1, 1, 1, 1, 200),
            ("gSg", 1, 1, 0, 0, 200),
            ("SgFgg", 4, 2, 2, 0, 0),
            ("SgFgg", -1, 4, 4, 0, 200),
            ("Sg/gg", -1, 5, 0, 1, 200),
        ];
        // The forks show the order in which neighbours are tried: up, down, left, right. "Sg/gg"
        // is a ring without an end: the piece goes down, right, up and left back to the start, and
        // its fifth step takes it down again to (0, 1).
        foreach (var walk in walks)
        {
            // A fresh board for each row keeps the gold to that of one walk: 200 for the g it ends
            // on, nothing for those it passed.
            SavedQuest.Lay(First, walk.Board);
            var walked = QuestManager.MovePlayer(walk.Steps);
            Assert.Equal(walk, (walk.Board, walk.Steps, walked, QuestManager.GetPos().x, QuestManager.GetPos().y, QuestManager.GetGold()));
        }
    }

    [Fact]
    public void Squares_give_what_they_show_and_a_switched_wheel_lasts_one_spin()
    {
        // Life starts at 180 so that the h square has something to heal; at 200 the check could
        // not tell whether it acted.
        SavedQuest.Lay(First, "SbhR", life: 180);
        QuestManager.MovePlayer(1);
        QuestManager.MovePlayer(1);
        QuestManager.MovePlayer(1);
        Assert.Equal((1, 200), (QuestManager.GetBox(), QuestManager.GetLife()));

        List<int> wheels = [];
        // Lay writes wheel 1 into the file and the R square switches it to 2. The first spin uses
        // that up, so the second is back on wheel 1.
        QuestManager.StartRoulette((wheel, _, _) => wheels.Add(wheel));
        QuestManager.StartRoulette((wheel, _, _) => wheels.Add(wheel));
        Assert.Equal([2, 1], wheels);
    }

    [Fact]
    public void The_square_decides_what_a_battle_means()
    {
        (string Board, bool Win, bool Finished, int Life, int Boxes, int RaidBoxes)[] battles =
        [
            ("Sm", true, false, 70, 1, 0),
            ("SF", false, true, 70, 0, 0),
            ("SB", true, true, 70, 0, 0),
            ("Sr", true, false, 200, 0, 1),
            ("Sr", false, false, 200, 0, 0),
        ];
        // Each battle reports 70 life on a board laid with 200, so the life column tells whether
        // the square takes the result over. It does on m, F and B; on r the 200 stay, and a win
        // there brings a raid box instead of a normal one. The F row ends the quest by a defeat,
        // the B row by a victory.
        foreach (var battle in battles)
        {
            SavedQuest.Lay(WithRaid, battle.Board);
            QuestManager.MovePlayer(1);
            QuestManager.AddBattleLog(new JSONClass());
            Assert.True(QuestManager.InBattle());
            QuestManager.FinishBattle(battle.Win, 70, false, static () => { });

            Assert.Equal(battle, (battle.Board, battle.Win, QuestManager.IsFinished(), QuestManager.GetLife(), QuestManager.GetBox(), QuestManager.GetRaidBox()));
            Assert.False(QuestManager.InBattle());
            Assert.Empty(QuestManager.GetBattleLogs());
        }

        QuestManager.FinishBattle(true, 240, false, static () => { });
        Assert.Equal(QuestManager.MAX_LIFE, QuestManager.GetLife());
    }

    [Fact]
    public void Every_board_of_the_catalogue_leads_to_its_boss()
    {
        foreach (var quest in QuestData.All)
        {
            // The new board must hold no random square any more, since each has to be settled
            // before play. The walk with -1 then runs to the last square, where the opponent must
            // be the boss named by the catalogue.
            QuestManager.NewSaveData(quest.id, 1, 0, null, static isError => Assert.False(isError));
            Assert.DoesNotContain(QuestManager.GetMap().blocks, static block => block.id == BoardData.TYPE_RANDOM);
            QuestManager.MovePlayer(-1);
            Assert.Equal(quest.bossId, QuestManager.GetBattleMonsterId());
        }
    }

    [Fact]
    public void A_quest_comes_back_from_its_file_as_it_was()
    {
        _host.Await(done => QuestManager.EnterQuest(First, 1, 7, new Card(200318, 1), done, static _ => false, ticket: false));
        QuestManager.MovePlayer(1);
        QuestManager.AddBox(QuestManager.BOX_GOLD, 2);
        QuestManager.MovePlayer(2);
        QuestManager.AddBattleLog(new JSONClass { ["act"] = "end" });
        // The test has not called Save itself: the moves, boxes and logs above must have asked for
        // the write, and it needs this time to reach the file before the restart.
        _host.Advance(0.2f);
        var (seed, map) = (QuestManager.GetBattleSeed(), QuestManager.GetMap().ToJson().ToString());

        _host.Restart();
        var written = SavedQuest.Read().ToString();
        Assert.True(SavedQuest.Load());
        Assert.Equal((seed, map, 200, 1), (QuestManager.GetBattleSeed(), QuestManager.GetMap().ToJson().ToString(), QuestManager.GetGold(), QuestManager.GetFriendCard()!.evoLv));
        Assert.Contains("""[{"id":2,"count":200},{"id":200318,"count":2}]""", written.Replace(" ", ""));
        // Saving right after loading must give the same text again, which fails as soon as a field
        // is lost, added or changed on the way through the file.
        QuestManager.Save();
        _host.Advance(0.2f);
        _host.Restart();
        Assert.Equal(written, SavedQuest.Read().ToString());
    }

    [Fact]
    public void A_save_that_meets_another_write_follows_it()
    {
        SavedQuest.Lay(First, "Sg");
        QuestManager.MovePlayer(1);
        // The large write is put off by the same delay as the quest's own, so the two meet; five
        // million characters keep it busy long enough for the quest to have to queue behind it.
        Runnable.Delay(static () => UserData.AsyncSaveLocalData("other", new string('x', 5_000_000)), QuestManager.WRITER_DELAY);
        QuestManager.Save();
        _host.Advance(0.4f);
        Assert.Equal(200, SavedQuest.Read()["gold"].AsInt);
    }

    [Fact]
    public void The_way_out_of_the_program_waits_for_the_last_state()
    {
        SavedQuest.Lay(First, "Sggg");
        Gain();
        _host.Advance(2);

        Gain();
        // The second gain is still waiting to be written when this large write takes up the
        // writer. Quit may only come back once both are through, or the file would still show 200.
        UserData.AsyncSaveLocalData("other", new string('x', 50_000_000));
        App.Quit();
        Assert.Equal(400, Saved());

        // The frame in which the program is closed runs to its end.
        Gain();
        Assert.Equal(600, Saved());

        static void Gain()
        {
            QuestManager.MovePlayer(1);
            QuestManager.Save();
        }

        static int Saved()
        {
            // Without this wait the file could be read while a newer state is still on its way.
            SaveData.WaitForWriter();
            return SavedQuest.Read()["gold"].AsInt;
        }
    }

    [Fact]
    public void A_save_that_cannot_be_played_on_is_refused()
    {
        Enter();
        _host.Restart();
        // Each damage is made from these two copies, so what one of them breaks does not carry
        // over into the next.
        var good = SavedQuest.Read().ToString();
        var bytes = File.ReadAllBytes(SavedQuest.Path);
        // Forged text goes through the game's own writer, so that it is refused for its content;
        // the first two damages touch the file itself, by removing it and by cutting it to 100
        // bytes.
        Action Writing(string text) => () => UserData.SaveLocalData("quest", text);
        Action[] damages =
        [
            static () => File.Delete(SavedQuest.Path),
            () => File.WriteAllBytes(SavedQuest.Path, bytes[..100]),
            Writing(""),
            Writing(good[..^200]),
            Writing(good.Replace("\"id\":10011", "\"id\":10012")),
            Writing(good.Replace("\"id\":10011", "\"id\":9")),
            Writing(good.Replace("\"width\":7", "\"width\":9")),
            Writing(good.Replace("\"rltId\":1", "\"rltId\":77")),
            Writing(good.Replace("\"btlId\":0", "\"btlId\":5")),
            Writing(good.Replace("\"pos\":{\"x\":1", "\"pos\":{\"x\":40")),
        ];
        // A Replace that finds nothing would write the good text, which loads, so this also fails
        // when the form of the file changes and a forgery no longer bites.
        Assert.All(damages, damage =>
        {
            damage();
            Assert.False(SavedQuest.Load());
        });

        // The last forged file is still in place here: giving up must work without a playable
        // save, and the freshly loaded player must no longer count as being in a quest.
        _host.Await(QuestManager.RetireQuest);
        _host.Load();
        Assert.False(UserData.InQuest());
    }

    [Fact]
    public void A_cleared_quest_is_booked_once_opens_the_next_and_leaves_no_file()
    {
        _host.Load();
        _host.Await(UserQuestData.Load);
        var group = UserQuestData.Get(1)!;
        Assert.Equal([First], group.GetQuestList(ticket: false).Select(static quest => quest.GetId()));
        Enter();
        QuestManager.MovePlayer(1);
        QuestManager.AddBox(QuestManager.BOX_NORMAL, 2);
        // Runs to the boss on the last square, whose defeat finishes the quest; only then is there
        // a victory for ExitQuest to book.
        QuestManager.MovePlayer(-1);
        QuestManager.FinishBattle(true, 200, true, static () => { });
        _host.Await(done => QuestManager.ExitQuest((isWin, items, _, _, _, _) =>
        {
            Assert.Equal((true, 2), (isWin, items.Count));
            done();
        }));
        _host.Advance(0.5f);

        Assert.False(File.Exists(SavedQuest.Path));
        // The list is sorted because its order is not the point here. 10012 is open but unplayed,
        // so the group counts as new and not yet as clear.
        Assert.Equal([10012, First], group.GetQuestList(ticket: false).Select(static quest => quest.GetId()).OrderDescending());
        Assert.True(group.IsNew(ticket: false) && !group.IsClear(ticket: false) && UserQuestData.IsNewGroup(0, ticket: false));
        // The same values are compared on both sides of AssertInStep, so a reward that came in a
        // second time between them would show.
        var booked = (UserData.GetGold(), UserData.GetLv());
        _host.AssertInStep();
        Assert.Equal(booked, (UserData.GetGold(), UserData.GetLv()));

        _host.Restart();
        _host.Await(UserQuestData.Load);
        Assert.True(UserQuestData.IsComplete(First));
    }

    [Fact]
    public void A_refused_entry_leaves_no_file()
    {
        // The wait ends only through the error callback; an entry that is let through fails the
        // test at once.
        _host.Await(done => QuestManager.EnterQuest(10012, 1, static () => Assert.Fail("The quest is still closed."), _ =>
        {
            done();
            return true;
        }));
        _host.Advance(0.5f);
        Assert.False(File.Exists(SavedQuest.Path));
    }

    [Fact]
    public void A_random_group_is_listed_by_its_top_quest_and_shares_its_progress()
    {
        _host.Await(UserQuestData.Load);
        var group = UserQuestData.Get(31)!;
        var top = group.quests[^1];
        Assert.True(top.IsNew() && !group.IsValid(ticket: true));

        UserQuestData.CompleteQuest(10041, completed: true);
        UserQuestData.CompleteQuest(40013, completed: true);
        // A later report without success must not take back the clear that was set just before.
        UserQuestData.CompleteQuest(40013, completed: false);
        Assert.Equal([top], group.GetQuestList(ticket: true));
        Assert.True(top.IsClear() && !top.IsNew() && !top.IsPlayable(ticket: true));
    }

    /// <summary>
    /// An error does not call done, so a refused entry leaves Await unfinished instead of passing
    /// for an entered quest.
    /// </summary>
    private void Enter() => _host.Await(static done => QuestManager.EnterQuest(First, 1, done, static _ => false));
}
