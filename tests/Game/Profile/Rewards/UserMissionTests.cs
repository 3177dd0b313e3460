/*
 * Covers how missions advance: ForwardMission and ForwardMissionProgress count events on the
 * device, SendMissionProgress reports them, and UserMissionData shows the server's view. Counts
 * reach the mission file with a delay, so the tests advance 1.1 seconds where the file matters.
 * Several tests lose a reply, a file or the running game between these steps and then check that
 * nothing is lost or counted twice. Mission 2003 serves as the meter for that, as one matching
 * event moves it by one.
 */
using Quorvel.Engine;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Profile;

using static Quorvel.Shared.MissionEvent;
using static UserMissionProgress;

public sealed class UserMissionTests : IDisposable
{
    private readonly PlayerHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Events_are_counted_by_what_missions_ask_for()
    {
        ForwardMission(FUNC_BATTLE_PUT, BATTLE_MOB, CARD_HIGH_NUMBER, 3);
        ForwardMission(FUNC_BATTLE_PUT, BATTLE_MOB, CARD_HIGH_NUMBER, 3);
        ForwardMission(FUNC_BATTLE_PUT, BATTLE_MOB, CARD_LOW_NUMBER, 3);
        // Both touches end in one record without arguments, so the kind of battle makes no
        // difference here.
        ForwardMission(FUNC_BATTLE_COUNTER_TOUCH, 0);
        ForwardMission(FUNC_BATTLE_COUNTER_TOUCH, BATTLE_FREE_MATCH);
        // These two differ in the kind of card alone, and just one of them counts.
        ForwardMission(FUNC_BATTLE_SPELL_BREAK, BATTLE_RANK_MATCH, CardCodes.TYPE_SPELL, 5);
        ForwardMission(FUNC_BATTLE_SPELL_BREAK, BATTLE_RANK_MATCH, CARD_HIGH_NUMBER, 5);
        // Progress here is an amount and not a number of events: 35 + 20 = 55.
        ForwardMissionProgress(FUNC_BATTLE_SPELL_DIRECT_DAMAGE, BATTLE_MOB, 35);
        ForwardMissionProgress(FUNC_BATTLE_SPELL_DIRECT_DAMAGE, BATTLE_MOB, 20);
        // One call with 3 advances three records, for 1, 2 and 3, so that missions asking for
        // fewer are served too.
        ForwardMission(FUNC_BATTLE_JOKER_TIME_SUCCESS, BATTLE_FREE_MATCH, 3);
        Assert.False(File.Exists(App.DataFolder + "/mission"));
        _host.Advance(1.1f);

        // Equal function and arguments share a record, as the two high cards with progress 2 do.
        // The stored array is split into one record per line to keep the comparison readable.
        Assert.Equal(
            """
            {"func":711,"args":[11,-1,3],"progress":2}
            {"func":711,"args":[11,-2,3],"progress":1}
            {"func":109,"args":null,"progress":2}
            {"func":720,"args":null,"progress":1}
            {"func":721,"args":null,"progress":55}
            {"func":713,"args":[22,1],"progress":1}
            {"func":713,"args":[22,2],"progress":1}
            {"func":713,"args":[22,3],"progress":1}
            """,
            UserData.LoadLocalDataText("mission").Trim('[', ']').Replace("},{", "}\n{"));
    }

    [Fact]
    public void The_last_event_before_the_end_of_the_program_counts_too()
    {
        ForwardMission(FUNC_BATTLE_POKER_BUFF, BATTLE_MOB);
        // No frame runs after the event, so the file can only come from quitting.
        App.Quit();
        Assert.Contains("715", UserData.LoadLocalDataText("mission"));
    }

    [Fact]
    public void Records_outlast_a_moment_in_which_their_files_cannot_be_read()
    {
        Record("first");
        _host.Restart();
        // A directory under the file's name makes reading and writing fail while the real file
        // waits under another one. The restart before it has emptied the memory, so the first
        // record exists on disk alone.
        foreach (var file in (string[])["/mission", "/option"])
        {
            File.Move(App.DataFolder + file, App.DataFolder + file + ".away");
            Directory.CreateDirectory(App.DataFolder + file);
        }

        Record("second");
        foreach (var file in (string[])["/mission", "/option"])
        {
            Directory.Delete(App.DataFolder + file);
            File.Move(App.DataFolder + file + ".away", App.DataFolder + file);
        }

        // Three events must add up: one in the restored file, one held in memory while it was
        // unreadable, and this one. Had the second save replaced the old options, "first" would be
        // gone.
        Record("third");
        Assert.Contains("\"progress\":3", UserData.LoadLocalDataText("mission"));
        Assert.Contains("first", UserData.LoadLocalDataText("option"));

        void Record(string tag)
        {
            ForwardMission(FUNC_BATTLE_POKER_BUFF, BATTLE_MOB);
            UserApplicationData.SetOptions("CardList", tag, "1");
            UserApplicationData.Save();
            _host.Advance(1.1f);
        }
    }

    [Fact]
    public void What_is_counted_while_the_rest_is_on_its_way_is_sent_next_time()
    {
        ForwardMission(FUNC_BATTLE_BREAK, BATTLE_MOB, CARD_LOW_NUMBER, 1);
        _host.Await(done =>
        {
            SendMissionProgress(done);
            // Counted after the report has been put together but before its answer, so it must
            // survive the clearing that follows a successful report.
            ForwardMission(FUNC_BATTLE_BREAK, BATTLE_MOB, CARD_LOW_NUMBER, 1);
        });
        Assert.Single(_host.RequestsDuring(() => _host.Await(SendMissionProgress)));
        Assert.Empty(_host.RequestsDuring(() => _host.Await(SendMissionProgress)));

        _host.Await(UserMissionData.Load);
        // Compares the count before the slash and leaves the mission's target open.
        Assert.Equal("2/", UserMissionData.Get(2003)!.GetProgress()[..2]);
    }

    [Fact]
    public void A_report_whose_reply_was_lost_counts_once_though_the_game_has_ended_since()
    {
        ForwardMission(FUNC_BATTLE_BREAK, BATTLE_MOB, CARD_LOW_NUMBER, 1);
        using (new BadLine(_host, "achievement_notify"))
        {
            SendMissionProgress(null);
            _host.WaitFor("リトライ");
        }

        ForwardMission(FUNC_BATTLE_BREAK, BATTLE_MOB, CARD_LOW_NUMBER, 1);
        // Gives the second event time to reach the file before the game ends.
        _host.Advance(1.1f);
        _host.Restart();
        _host.Await(SendMissionProgress);
        _host.Await(UserMissionData.Load);
        // One event from the report whose reply was lost and one counted since make 2. A report
        // booked twice would give 3.
        Assert.Equal("2/", UserMissionData.Get(2003)!.GetProgress()[..2]);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_report_that_no_file_takes_waits_for_its_answer_too(bool endsGame)
    {
        ForwardMission(FUNC_BATTLE_BREAK, BATTLE_MOB, CARD_LOW_NUMBER, 1);
        _host.Advance(1.1f);
        // A directory that is not empty takes the place of the report's file, so the report cannot
        // be saved there.
        Directory.CreateDirectory($"{App.DataFolder}/mission_report/in_the_way");
        _host.IsServerAway = true;
        SendMissionProgress(null);
        _host.WaitFor("リトライ");
        DialogController.CloseDialogAll();
        _host.IsServerAway = false;
        // Without a restart the report is still in memory. With one, only what the files hold
        // remains, and both ways must end at a count of 1 with nothing left to send.
        if (endsGame)
        {
            Directory.Delete($"{App.DataFolder}/mission_report", recursive: true);
            _host.Restart();
        }

        _host.Await(SendMissionProgress);
        Assert.Empty(_host.RequestsDuring(() => _host.Await(SendMissionProgress)));
        _host.Await(UserMissionData.Load);
        Assert.Equal("1/", UserMissionData.Get(2003)!.GetProgress()[..2]);
    }

    [Fact]
    public void Rewards_are_taken_once()
    {
        // The login bonus is what completes mission 2001 here.
        _host.Await(UserData.GetLoginBonus);
        _host.Await(UserMissionData.Load);
        var mission = UserMissionData.Get(2001)!;
        Assert.Equal((true, "1/1"), (UserMissionData.IsNotReceived(), mission.GetProgress()));
        var gold = UserData.GetGold();
        _host.Await(done => UserMissionData.GetReward(2001, done));
        // The mission fetched before the reward is updated in place: its text becomes empty and
        // its bar stays full. The reload below asks the server for the same state.
        Assert.Equal((gold + 300, "", 1f), (UserData.GetGold(), mission.GetProgress(), mission.GetProgressAmount()));

        UserMissionData.ClearCache();
        _host.Await(UserMissionData.Load);
        Assert.Equal(UserMissionData.STATE_FINISH, UserMissionData.Get(2001)!.state);
    }
}
