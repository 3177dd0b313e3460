/*
 * Tests replays from the stored log to the closing message. Most tests record a battle with
 * ReplayPlay, open the list, watch the first entry and compare the screen with what the server
 * stored. Others put an altered log into the replay table first, or change the card data, and
 * expect the replay to stop with an explanation. Playback speed and pause work through
 * Clock.Scale, which all screens share, so several tests check that it is back at 1 after leaving.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Quorvel.Engine;
using Quorvel.Engine.Audio;
using Quorvel.Engine.Input;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Online;
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Online;

public sealed class ReplayTests
{
    /// <summary>QUORVEL_SEED=1-20 plays more battles.</summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(false, 4)]
    [InlineData(true, 1)]
    [InlineData(true, 4)]
    public void A_stored_battle_plays_to_its_winner_and_lives(bool againstComputer, int speed)
    {
        foreach (var seed in RandomTapper.Seeds(speed))
        {
            using var host = new PlayerHost(Career.MidGame);
            var stored = host.Record(againstComputer, seed);
            host.OpenList();
            var screen = host.Play();
            // The button is named after the speed in force, and a tap doubles it. For speed 4 the
            // loop taps Btn_Speedx1 and then Btn_Speedx2; for speed 1 it taps nothing.
            for (var factor = 1; factor < speed; factor *= 2)
            {
                host.Tap($"Btn_Speedx{factor}");
            }

            Assert.Equal(speed, Clock.Scale);
            host.AdvanceUntil(static () => ScreenFighter.IsOver, "The replay never ends.", 1800);
            Assert.Equal(stored.Winner, screen.battleManager.GetWinPlayer()!.uid);
            // The stored life of a beaten side may lie below zero while the screen stops at zero,
            // so the stored value is raised to 0 before comparing.
            Assert.Equal(stored.Sides.Select(static side => Math.Max(side.Life, 0)), screen.playerView.Select(static side => side.GetLife()));
            host.Click(ScreenObjects.Area.Centre);
            host.WaitForScreen("ReplayEntry");
            Assert.Equal(1, Clock.Scale);
            // Watching must not count as playing. If the replay had advanced any mission, sending
            // the progress would make a request here.
            Assert.Empty(host.RequestsDuring(() => host.Await(UserMissionProgress.SendMissionProgress)));
            Assert.True(host.Shows("1 Views"));
            Assert.Empty(host.Errors);
        }
    }

    [Fact]
    public void A_pause_holds_the_battle_but_not_the_drawer_or_the_way_out()
    {
        using var host = new PlayerHost(Career.MidGame);
        // Giving up no earlier than turn 12 leaves enough battle to pass turn 5 and still have
        // something left to pause.
        host.Record(givesUpInTurn: 12);
        host.OpenList();
        var screen = host.Play();
        host.AdvanceUntil(() => screen.battleManager.GetTurnCount() > 5, "The replay stands still.", 60);
        // Four seconds without input are enough for the drawer to hide, so the Escape below really
        // has to bring it back.
        host.Advance(4);
        Assert.False(host.CanTouch("Btn_Menu"));
        host.Press(Key.Escape);
        host.Advance(0.5f);
        host.Tap("Btn_Play");
        var played = screen.battleManager.GetLogCount();
        // The speed is changed during the pause. It must not start the clock again, so the scale
        // stays 0 and the log does not grow, but it takes effect on resuming, where the scale is
        // 2.
        host.Tap("Btn_Speedx1");
        host.Advance(8);
        host.Moment("replay-paused");
        Assert.Equal((0, played), (Clock.Scale, screen.battleManager.GetLogCount()));
        host.Tap("Btn_Play");
        Assert.Equal(2, Clock.Scale);
        // Pausing again makes the menu, the log and the way out work on a stopped clock, at a
        // chosen speed of 2.
        host.Tap("Btn_Play");

        host.Tap("Btn_Menu");
        host.Advance(0.5f);
        host.Moment("replay-menu");
        host.Tap("バトルログ");
        host.Advance(0.5f);
        host.Moment("replay-log");
        Assert.False(host.Sees("Turn"));
        Assert.Contains(screen.battleLog.Lines, static line => line.GetText() == "レンのターン");
        host.Press(Key.Escape);
        host.Advance(0.5f);
        host.ChooseFromMenu("再生を終了");
        host.WaitForScreen("ReplayEntry");
        // The replay was left while paused. A scale left at 0 would freeze the list and whatever
        // follows it.
        Assert.Equal(1, Clock.Scale);

        host.Play();
        host.Advance(3);
        host.ChooseFromMenu("もう一度見る");
        host.Advance(2);
        host.AwaitReplay();
        host.Advance(2);
        Assert.True(Scenes.Find("modules")!.FindRoot("BgmAudioSource")!.Get<SoundSource>()!.IsPlaying);
        // The replay is paused and then replaced from outside, without its own exit. The scale has
        // to be 1 at once, since no frame is advanced before the check.
        host.Tap("Btn_Play");
        SceneBase.StartNewScene("Title");
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void The_drawer_is_pulled_in_from_the_edge_and_leaves_by_itself()
    {
        using var host = new PlayerHost(Career.MidGame);
        host.Record(givesUpInTurn: 0);
        host.OpenList();
        host.Play();
        host.Advance(4);
        // The drag begins two pixels inside the right edge and ends at the centre, with the height
        // unchanged.
        var edge = ScreenObjects.Area.Centre with { X = Display.Width - 2 };
        host.Drag(edge, edge with { X = ScreenObjects.Area.Centre.X }, 0.5f);
        host.Advance(0.5f);
        Assert.True(host.CanTouch("Btn_Play") && host.CanTouch("Btn_Menu"));
        // Together with the half second above, this makes four seconds since the drag, after which
        // the untouched drawer must be gone.
        host.Advance(3.5f);
        Assert.False(host.CanTouch("Btn_Menu"));
    }

    [Fact]
    public void Once_more_five_times_leaves_no_overlay()
    {
        using var host = new PlayerHost(Career.MidGame);
        host.Record(givesUpInTurn: 0);
        host.OpenList();
        var screen = host.Play();
        for (var round = 0; round < 5; round++)
        {
            host.ChooseFromMenu("もう一度見る");
            // The old screen is a SceneReplay too, so AwaitReplay alone could return it before the
            // restart has happened. Waiting for another instance rules that out.
            host.AdvanceUntil(() => SceneBase.GetCurrent() != screen, "The replay stays.");
            screen = host.AwaitReplay();
        }

        host.AdvanceUntil(static () => ScreenFighter.IsOver, "A battle given up before its first turn shows no result.");
        Assert.True(host.Sees("レンがリタイアしました"));
        // The menu is opened by a direct call while the result is showing, and must still bring
        // its player panels along.
        screen.onMenu();
        Assert.True(host.Shows("PlayerInfo1"), "The menu has lost the players' panels.");
        host.Press(Key.Escape);
        host.Click(ScreenObjects.Area.Centre);
        host.WaitForScreen("ReplayEntry");
        Assert.False(Loading.IsShow());
    }

    [Fact]
    public void A_damaged_replay_ends_with_a_message()
    {
        using var host = new PlayerHost(Career.MidGame);
        var stored = host.Record(givesUpInTurn: 2);
        var log = host.AtReplays(replays => replays.ReadLog(stored.Id));
        var records = JsonNode.Parse(log)!.AsArray().Select(static record => record!.ToJsonString()).ToList();
        // Everything before the surrender is kept, which gives a log that is sound but has no
        // ending.
        var cut = records.TakeWhile(static record => !record.Contains("surrender")).ToList();
        // Entries of the wrong kind, an empty object, a time that is text, a time far beyond any
        // battle, and a record with no time at all.
        const string junk = """null, 7, "x", {}, {"time":"x","data":[]}, {"time":9e17,"data":{"act":"put","pid":5,"gid":-1}}, {"data":{"act":"select_targets","pid":0,"gid":3}}""";
        var noDeck = stored with { Sides = [.. stored.Sides.Select(static side => side with { Deck = side.Deck with { Cards = [] } })] };
        var winner = $"勝者：{stored.Sides.Single(side => side.Profile.Id == stored.Winner).Profile.Name}";
        var garbled = $"再生できませんでした。\n{winner}";
        // Damages the first record that mentions the act and joins the log again. Returning null
        // drops the record, because OfType skips nulls, whereas returning the text "null" leaves a
        // JSON null in its place. If no record mentions the act, the log stays as it was.
        string With(string act, Func<string, string?> damage)
        {
            var hit = records.FindIndex(record => record.Contains($"\"{act}\""));
            return $"[{string.Join(',', records.Select((record, index) => index == hit ? damage(record) : record).OfType<string>())}]";
        }

        // Swaps the player number behind "pid", 0 for 1 and 1 for 0, so the act is credited to the
        // opponent.
        static string OtherSide(string record) => Regex.Replace(record, "(?<=\"pid\":)[01]", static pid => pid.Value == "0" ? "1" : "0");
        // A log that merely stops names the winner. One with a broken, missing or misattributed
        // record says that it could not be played and then names the winner. An empty log, or one
        // that is no array, says that the record ends here. A seed of 0 or empty decks prevent
        // playing even with the sound log. The junk case also leaves out the records at index 2,
        // 5, 8 and so on.
        foreach (var (replay, damaged, message) in new[]
        {
            (stored, $"[{string.Join(',', cut)}]", winner),
            (stored, With("end_turn", static record => record.Replace("end_turn", "e#d_t")), garbled),
            (stored, With("end_pre_turn", static _ => "null"), garbled),
            (stored, With("start_turn", OtherSide), garbled),
            (stored, With("start_pre_turn", static _ => null), garbled),
            (stored, With("surrender", OtherSide), garbled),
            (stored, $"[{junk},{string.Join(',', cut.Where(static (_, index) => index % 3 != 2))},{junk}]", garbled),
            (stored, "[]", "記録はここまでです"),
            (stored, "{}", "記録はここまでです"),
            (stored with { Seed = 0 }, log, "再生できません"),
            (noDeck, log, "再生できません"),
        })
        {
            // The damaged copy is stored before the list is opened again, so that the list is
            // loaded with it.
            host.AtReplays(replays => replays.Add(replay, damaged));
            host.OpenList();
            host.Tap("Btn_Watch");
            host.WaitFor(message, 60);
            host.Advance(1);
            // The prompt to tap the screen belongs to the result, which must not appear beside the
            // message.
            Assert.False(host.Sees("画面をタップ"), "A result is shown.");
            host.Moment(message == winner ? "replay-cut-short" : message == garbled ? "replay-garbled" : "replay-damaged");
            host.Tap("OK");
            host.WaitForScreen("ReplayEntry");
        }
    }

    [Fact]
    public void Forbidden_records_and_false_lives_change_a_replay_no_more_than_they_did_the_battle()
    {
        using var host = new PlayerHost(Career.MidGame);
        var stored = host.Record(givesUpInTurn: 6);
        // Turns the start_pre_turn records into summons that the rules did not allow at that
        // point. The next step claims a life of 1 wherever the log states one.
        var log = host.AtReplays(replays => replays.ReadLog(stored.Id)).Replace("start_pre_turn", "summon");
        log = Regex.Replace(log, "(?<=\"life\":)\\d+", "1");
        // Puts a 9 before the digits of each time. 5000 becomes 95000, and where the digits grow
        // in number the gap widens: 9999 and 10000 become 99999 and 910000. The replay must still
        // reach its end.
        host.AtReplays(replays => replays.Add(stored, Regex.Replace(log, "(?<=\"time\":)", "9")));
        host.OpenList();
        var screen = host.Play();
        host.AdvanceUntil(static () => ScreenFighter.IsOver, "The replay never ends.", 600);
        Assert.Equal(stored.Winner, screen.battleManager.GetWinPlayer()!.uid);
    }

    [Fact]
    public void After_an_update_a_replay_stops_where_it_would_leave_the_battle()
    {
        using var host = new PlayerHost(Career.MidGame);
        var stored = host.Record();
        // Every attack value becomes 99, so the recorded moves no longer lead to the recorded
        // lives. The program is restarted afterwards to play with the changed cards.
        host.Update("master/card.json", static cards => Regex.Replace(cards, "\"atk\": [0-9]+", "\"atk\": 99"));
        host.RestartProgram();
        host.PassTitle();
        host.OpenList();
        var screen = host.Play();
        host.WaitFor("アップデートで札やルールが変わった", 600);
        host.Advance(1);
        host.Moment("replay-outdated");
        // The winner comes from the stored replay, since the battle on the screen never got that
        // far.
        Assert.True(host.Sees($"勝者：{stored.Sides.Single(side => side.Profile.Id == stored.Winner).Profile.Name}"));
        Assert.InRange(screen.battleManager.GetTurnCount(), 1, 8);
        host.Tap("OK");
        host.WaitForScreen("ReplayEntry");
    }

    [Fact]
    public void The_clock_starts_at_the_first_record_and_loses_no_fractions()
    {
        using var host = new PlayerHost();
        // The records lie 1000 milliseconds apart and the first one is at 5000. A clock starting
        // at zero would need five seconds more.
        var records = JSON.Parse("""[{"time":5000,"data":{"act":"start_turn"}}, {"time":6000,"data":{"act":"player_state"}}]""")!;
        var tape = new ReplayTape(new BattleManager(new Rival(host)), records.Childs);
        tape.PlayOpening();
        var frames = 0;
        for (; !tape.IsAtEnd; frames++)
        {
            // A step of 1/512 second is 1.953125 milliseconds and exact in binary, so 512 steps
            // make one second without rounding. Cutting each step to whole milliseconds would take
            // 1000 frames instead.
            tape.Advance(1f / 512);
        }

        Assert.Equal(512, frames);
    }

    [Fact]
    public void Replays_survive_the_random_tapper()
    {
        foreach (var seed in RandomTapper.Seeds())
        {
            using var host = new PlayerHost(Career.MidGame);
            host.Record(givesUpInTurn: 3);
            host.OpenList();
            // Reopen gives the tapper a way back to the list, and Screens names where it may roam.
            new RandomTapper(host, seed) { Reopen = () => host.OpenList(), Screens = ["ReplayEntry", "Replay", "DeckList"] }.Run(200);
        }
    }
}
