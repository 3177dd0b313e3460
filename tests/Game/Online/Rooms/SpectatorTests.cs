/*
 * Drives a whole client as a spectator of a battle between two simulated rivals, once from the
 * waiting room and once after the battle has begun. Each test fills a room and enters its number
 * to watch, then steers the rivals through Plays, Ready, Vanish, Return and Surrender while the
 * host moves time on. AssertSameTable compares what the spectator sees with the owner's own
 * battle, through the text that Describe makes of each.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Online;
using Quorvel.Game.Profile;
using Quorvel.Support;
using static Quorvel.Game.Tests.Online.RoomPlay;

namespace Quorvel.Game.Tests.Online;

public sealed class SpectatorTests
{
    [Fact]
    public void A_spectator_waits_in_the_room_watches_to_the_end_and_goes_home()
    {
        using var host = PlayerHost.At(Lobby);
        var (owner, guest, room) = host.FillRoom();
        host.EnterNumber(Watch, room);
        host.WaitForScreen("Room");
        owner.Ready();
        host.WaitFor("準備OK！");
        host.Moment("room-as-spectator");
        Assert.True(host.Sees("バトル観戦待機中"));
        // A spectator has no deck to choose, nobody to put out of the room and no ready state to
        // take back, so none of these labels may show.
        Assert.False(host.Sees("デッキ選択") || host.Sees("退室させる") || host.Sees("準備解除"));

        host.Tap("Btn_FriendApproach");
        // Both rivals must hold still before the guest's Ready starts the battle, or the phase
        // before the first turn could pass before it is checked.
        owner.Plays = guest.Plays = false;
        guest.Ready();
        var screen = host.AwaitBattle();
        Assert.False(DialogController.IsShow());

        var front = screen.GetSelfPlayer();
        // Either rival can be the front side, so the uid decides. Only that one is let play, which
        // keeps the other unready and the waiting message up.
        var first = front.uid == owner.Id ? owner : guest;
        first.Plays = true;
        host.AdvanceUntil(() => !front.isPreTurn, "The front side never gets ready.", 30);
        host.Advance(1);
        host.Moment("watch-before-first-turn");
        Assert.True(host.Sees("準備を待っています"));
        Assert.DoesNotContain(screen.fieldView, static row => row.GetVisible());
        first.Vanish();
        host.WaitFor("離脱しました");
        first.Return();
        host.WaitFor("準備を待っています");
        // Hands the state changes straight to the screen: after a shaky connection recovers, the
        // waiting message must be there again.
        screen.onStateChanged(front, BattleServer.PlayerInfo.STATE_UNSTABLE);
        screen.onStateChanged(front, BattleServer.PlayerInfo.STATE_CONNECT);
        host.WaitFor("準備を待っています");
        owner.Plays = guest.Plays = true;
        // Runs at each step of play from here on, so a hand card that shows for a moment only is
        // caught too.
        host.Stepped += AssertHandsAreSecret;
        host.AdvanceUntil(() => screen.battleManager.GetTurnCount() > 3, "The battle stands still.", 120);
        AssertSameTable(host, screen, owner, guest);
        host.Stepped -= AssertHandsAreSecret;
        host.Press(Key.Escape);
        host.Tap("Btn_Menu");
        owner.Surrender();
        host.AdvanceUntil(static () => ScreenFighter.IsOver, "The battle never ends.", 30);
        host.Moment("watch-end");
        Assert.False(host.Sees("YOU") || host.Sees("観戦を終了"));
        // Watching must not count towards missions, so sending the progress makes no request.
        Assert.Empty(host.RequestsDuring(() => host.Await(UserMissionProgress.SendMissionProgress)));
        host.Click(ScreenObjects.Area.Centre);
        host.WaitForScreen("Home");

        // A visible card in a hand view is a failure only while its gid is in one of the two
        // hands; one that has just been played may show.
        void AssertHandsAreSecret() => Assert.DoesNotContain(
            screen.handView.SelectMany(static hand => hand.Cards),
            card => card.IsShow() && screen.GetSelfPlayer() is var front && front.hand.Concat(front.enemy.hand).Any(held => held.gid == card.GetGid()));
    }

    [Fact]
    public void A_spectator_comes_in_mid_battle_leaves_and_fights_a_battle_of_their_own()
    {
        using var host = PlayerHost.At(Lobby);
        var (owner, guest, room) = host.FillRoom(seed: 3);
        owner.Ready();
        guest.Ready();
        // Battle can be null until the fight starts; the comparison is then false and the wait
        // goes on.
        host.AdvanceUntil(() => owner.Battle?.GetTurnCount() > 3, "The battle stands still.", 120);
        host.EnterNumber(Watch, room);
        var screen = host.AwaitBattle();
        AssertSameTable(host, screen, owner, guest);
        Assert.DoesNotContain(screen.handView.SelectMany(static hand => hand.Cards), static card => card.IsShow());

        // By now the menu button is out of reach, and Escape has to bring it back further down.
        host.Advance(3.5f);
        Assert.False(host.CanTouch("Btn_Menu"));
        host.Moment("watch");
        foreach (var (player, name) in new[] { (owner, "レン"), (guest, "じゅげむじゅげむごこうの") })
        {
            player.Vanish();
            host.WaitFor($"{name}が離脱しました");
            host.Advance(0.5f);
            host.Moment($"watch-{(player == owner ? "front" : "other")}-gone");
            player.Return();
            host.WaitFor($"{name}が復帰しました");
        }

        host.Press(Key.Escape);
        host.Advance(0.5f);
        host.Moment("watch-drawer");
        host.Tap("Btn_Menu");
        host.Advance(0.5f);
        host.Moment("watch-menu");
        // With the menu open, Escape closes it and does not leave the battle, so the menu is
        // opened again to reach the entry for leaving.
        host.Press(Key.Escape);
        Assert.False(host.Sees("観戦を終了"));
        host.Click(ScreenObjects.Area.Centre with { X = 40 });
        host.Advance(0.5f);
        host.Tap("Btn_Menu");
        host.Tap("観戦を終了");
        host.WaitForScreen("Home");
        host.PassBoards();

        // A battle against a new rival shows that nothing of the watched one is left behind.
        var rival = new Rival(host, "ミオ");
        Assert.Equal(rival.Id, host.OpenBattle(rival).GetSelfPlayer().enemy.uid);
        Assert.False(Loading.IsShow());
    }

    private static void AssertSameTable(PlayerHost host, MultiPlay screen, Rival owner, Rival guest)
    {
        // Stops both rivals first, since the owner's battle would otherwise run ahead while the
        // spectator's effects catch up. Plays stays off afterwards; a caller that wants more turns
        // must set it again.
        owner.Plays = guest.Plays = false;
        host.Advance(0.5f);
        host.AdvanceUntil(() => !screen.effector.IsPlayEffect(), "The table never catches up.", 120);
        host.Advance(1);
        TableCheck.Assert(screen);
        Assert.Equal(Describe(owner.Battle!), Describe(screen.battleManager));
    }

    /// <summary>
    /// Takes the sides by index and not as self and enemy, so both viewpoints give the same text. A
    /// side with life 20, hand 5 and 6 and field 9 reads "20 5,6,9", so the order of cards counts
    /// too.
    /// </summary>
    private static string Describe(BattleManager battle) => $"{battle.GetTurnCount()} {battle.IsDuringTurn()} " + string.Join(
        " | ", new[] { battle.GetPlayer(0)!, battle.GetPlayer(1)! }.Select(static side => $"{side.life} {string.Join(',', side.hand.Concat(side.field).Select(static card => card.gid))}"));
}
