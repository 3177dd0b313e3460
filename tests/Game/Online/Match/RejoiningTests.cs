/*
 * The client is stopped at different points of a match and started again while the server runs on,
 * and it has to find its way back to the same place. The tests bring a battle to some point,
 * restart over the title, and compare table, screen or booked result with what was there before.
 * The server's state decides where the client lands: at the table, at the result or at home.
 * Rivals are halted around a comparison, so that nothing moves on while the client is away.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Online;
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Online;

/// <summary>The client is ended somewhere between the matching and the result, and started again.</summary>
public sealed class RejoiningTests : IDisposable
{
    private readonly PlayerHost _host = new(Career.MidGame) { ServerOutlivesClient = true };

    /// <summary>
    /// Each seed gives two cases, one against a person and one against the computer: seeds 1 and 2
    /// would make four.
    /// </summary>
    public static IEnumerable<object[]> Battles => RandomTapper.Seeds().SelectMany(static seed => (object[][])[[seed, true], [seed, false]]);

    public void Dispose() => _host.Dispose();

    [Theory]
    [MemberData(nameof(Battles))]
    public void The_battle_goes_on_from_the_same_table(int seed, bool isAgainstPerson)
    {
        var random = new Random(seed);
        var rival = isAgainstPerson ? new Rival(_host, seed: seed) : null;
        rival?.Match(UserData.BATTLE_FREE);
        _host.StartMatching();
        _host.AdvanceUntil(() => _host.Shows("VersusView"), "Nobody is found.", 15);
        // The first restart comes while the pair is still presented, before the client has been at
        // the table.
        _host.RestartOverTitle();
        var fighter = new ScreenFighter(_host, seed);
        for (var restarts = 0; restarts < 4; restarts++)
        {
            var battle = _host.AwaitBattle().battleManager;
            // Between 2 and 8 is drawn. As the count is lowered before it is compared, a 2 stops
            // the fighter at the third look.
            var moves = random.Next(2, 9);
            fighter.FightUntil(() => --moves < 0);
            if (ScreenFighter.IsOver)
            {
                break;
            }

            fighter.Move();
            // Up to three seconds pass after one more move, so the restart can fall into any part
            // of what the move sets off.
            _host.Advance(random.NextSingle() * 3);
            // The move may have decided the battle although the screen has not shown it yet. There
            // would be no table to come back to then.
            if (battle.IsDecided())
            {
                break;
            }

            // The rival is halted first, and the short wait lets its last move arrive. Otherwise
            // the table could change between the two snapshots. Against the computer there is no
            // rival, and both settings do nothing.
            rival?.Plays = false;
            _host.Advance(0.1f);
            var table = TableCheck.Snapshot(battle);
            _host.RestartOverTitle();
            Assert.Equal(table, TableCheck.Snapshot(_host.AwaitBattle().battleManager));
            rival?.Plays = true;
        }

        // The fighter compares table and engine whenever it is to move.
        fighter.AwaitMove();
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void Who_has_ended_the_pre_turn_comes_back_waiting()
    {
        var rival = new Rival(_host) { Plays = false, IsPassive = true };
        var screen = _host.OpenBattle(rival);
        _host.AdvanceUntil(() => screen.IsState(screen.statePreTurn), "The pre-turn never begins.");
        screen.ChangeState(screen.stateTurnEnd);
        // The second gives the end of the pre-turn time to reach the server, which is the only one
        // to remember it after the restart.
        _host.Advance(1);
        _host.RestartOverTitle();
        screen = _host.AwaitBattle();
        Assert.True(screen.IsState(screen.stateTurnEnd) && _host.Sees("対戦相手の準備を待っています"));
        rival.Plays = true;
        new ScreenFighter(_host, 1).AwaitMove();
        Assert.True(screen.IsState(screen.stateTurnPlay));
    }

    /// <summary>The frames count from the tap on the verdict: before, while and after the result is collected.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(8)]
    [InlineData(60)]
    public void A_result_is_booked_once(int frames)
    {
        var rival = new Rival(_host) { IsPassive = true };
        _host.OpenBattle(rival, UserData.BATTLE_RANK);
        rival.Surrender();
        _host.AdvanceUntil(static () => ScreenFighter.IsOver, "The battle never ends.", 30);
        _host.Click(ScreenObjects.Area.Centre);
        // The waits are 0, about 0.27 and 2 seconds, which put the restart before, into and after
        // the collecting.
        _host.Advance(frames / 30f);
        var isCollected = false;
        // A result that is gone from the server has been collected. The screen after the restart
        // follows from that: home if it is gone, the result if it still waits.
        _host.ChangePlayer(scope => isCollected = scope.Player.Result is null);
        _host.RestartOverTitle();
        _host.WaitForScreen(isCollected ? "Home" : "MatchResult");
        // One win and 20 points must stand there in all cases, so collecting is neither lost nor
        // done twice.
        Assert.Equal((1, 20), (UserData.GetWin(), UserData.GetRankPoint()));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_room_battle_taken_up_over_the_title_leads_back_into_its_room(bool isOverMeanwhile)
    {
        _host.Open(RoomPlay.Lobby);
        var friend = new Rival(_host) { IsPassive = true };
        _host.Befriend(friend);
        var room = _host.CreateRoom();
        friend.JoinRoom(room);
        friend.Ready();
        _host.GetReady();
        _host.AwaitBattle();
        // If the friend gives up before the restart, the battle is over and the title leads
        // straight to the result. Otherwise it leads back to the table, and the friend gives up
        // there.
        if (isOverMeanwhile)
        {
            friend.Surrender();
            _host.Advance(1);
            _host.RestartOverTitle();
            _host.WaitForScreen("MatchResult");
        }
        else
        {
            _host.RestartOverTitle();
            var screen = _host.AwaitBattle();
            // The mark is one bit among others, so it is masked out. It must still be there after
            // the table has been built anew.
            Assert.Equal(UserData.ATTR_FRIEND, screen.GetSelfPlayer().enemy.attr & UserData.ATTR_FRIEND);
            _host.Advance(4);
            _host.Moment("battle-with-a-friend");
            friend.Surrender();
            _host.WaitFor("レンがリタイアしました");
            _host.Advance(1);
            _host.Moment("rival-retired");
            _host.ToResult();
        }

        _host.PassResultBoards();
        _host.Tap("ルームに戻る");
        _host.WaitForScreen("Room");
        // The room is the same one as before the battle, although the client that made it has
        // ended since.
        Assert.Equal($"{room}", _host.Text("Text_RoomIDValue"));

        _host.Tap("退室する");
        _host.WaitForScreen("RoomTop");
        // The way to the decks and back shows that the lobby works as usual after the return, and
        // that Escape leads to it and not past it.
        _host.Tap("BtnDeck");
        _host.WaitForScreen("Deck");
        _host.Press(Key.Escape);
        _host.WaitForScreen("RoomTop");
        _host.Press(Key.Escape);
        _host.WaitForScreen("Home");
    }

    [Fact]
    public void The_lobby_after_a_collected_result_leads_back_home()
    {
        var rival = new Rival(_host) { IsPassive = true };
        _host.OpenBattle(rival);
        rival.Surrender();
        _host.Advance(1);
        _host.RestartOverTitle();
        // The client has not seen the end of the battle itself. The result waits on the server and
        // is shown right after the title.
        _host.WaitForScreen("MatchResult");

        // The rival lends a card of the starter deck, and no screen has loaded the collection yet.
        _host.WaitFor("所持済み");
        _host.PassResultBoards();
        _host.Tap("次の対戦へ");
        // The restarted client has not opened these screens before, yet Escape has to lead back
        // through both of them in this order.
        foreach (var screen in (string[])["DeckSelect", "PlayerBattleTop"])
        {
            _host.WaitForScreen(screen);
            _host.Press(Key.Escape);
        }

        _host.WaitForScreen("Home");
    }
}
