/*
 * The exchange of a first hand is tested for both sides: the computer's must not be lost or
 * repeated by a restart, and the player's own must reach the rival. DealSpellsTo looks for a seed
 * that gives one side such a hand, by building battles on its own without a server. It then makes
 * the server draw that seed, so it has to run before the battle is opened. The tests compare
 * tables through the text of Describe.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Online;
using Quorvel.Game.Profile;
using Quorvel.Game.Tests.Battle.Rules;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Online;

/// <summary>A first hand of nothing but spells is rare, so the server is made to deal one.</summary>
public sealed class RedrawTests : IDisposable
{
    /// <summary>
    /// The server keeps running when the client restarts, so the battle is still there to come back
    /// to.
    /// </summary>
    private readonly PlayerHost _host = new(Career.MidGame) { ServerOutlivesClient = true };

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_computers_redraw_survives_a_restart_and_its_battle_ends_in_a_knock_out()
    {
        // Its id is the lower one.
        DealSpellsTo(pid: 0);
        var battle = _host.OpenBattle(null, UserData.BATTLE_RANK).battleManager;
        var fighter = new ScreenFighter(_host, 1);
        // A turn count above 0 means that the pre-turn, and the redraw with it, is over.
        fighter.FightUntil(() => battle.GetTurnCount() > 0);
        var before = battle.Describe();

        _host.RestartOverTitle();
        battle = _host.AwaitBattle().battleManager;

        Assert.Equal(before, battle.Describe());
        // Rebuilding the table from the log must not make the computer redraw again, so the log
        // holds exactly one such record.
        Assert.Single(BattleServer.GetRoomInfo()!.logs.Childs, static record => record["data"]["act"].Value == "mulligan");
        fighter.FightUntil(static () => false);
        var winner = battle.GetWinPlayer()!;
        // A loser at life 0 shows that the battle was decided on the table and not by giving up or
        // by time.
        Assert.Equal(0, winner.enemy.life);
        _host.ToResult();
        Assert.Equal(battle.IsSelf(winner), _host.ShowsWin());
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void The_own_redraw_is_offered_and_reaches_the_rival()
    {
        var rival = new Rival(_host) { IsPassive = true };
        // The side with the lower id is number 0, so the player's number follows from comparing
        // the two ids.
        DealSpellsTo(pid: UserData.GetUid() < rival.Id ? 0 : 1);
        var battle = _host.OpenBattle(rival).battleManager;
        // The hand is copied before the redraw, as it changes while the battle goes on and could
        // not be compared later.
        var dealt = battle.GetSelfPlayer()!.hand.ToList();
        Assert.True(battle.CanMulligan(battle.GetSelfPid()));

        new ScreenFighter(_host, 1).FightUntil(() => battle.GetTurnCount() > 0);

        // At least one dealt card must have left the hand. The line below then shows that the
        // rival's table knows of the same exchange.
        Assert.NotEmpty(dealt.Except(battle.GetSelfPlayer()!.hand));
        Assert.Equal(battle.Describe(), rival.Battle!.Describe());
    }

    /// <summary>All decks have their spells in the same slots, so any will do to find the seed.</summary>
    private void DealSpellsTo(int pid)
    {
        // The decks must be loaded first, because the trial battles below are built from deck 1.
        _host.Await(DeckData.Load);
        // The seeds are tried in order, and the first that allows the redraw is taken. If none up
        // to 100,000 did, First would throw and the test would fail here. The first player follows
        // from the seed being odd or even, as it can change which hand is dealt.
        var seed = Enumerable.Range(1, 100_000).First(seed =>
        {
            var battle = new BattleManager(new Deaf());
            battle.SetRule(new() { firstPlayerIdx = seed % 2 });
            battle.SetRandomSeed(seed);
            battle.EntryPlayer(1, "", "", 0, 0, 0, 0, DeckData.GetDeck(1)!, null);
            battle.EntryPlayer(2, "", "", 0, 0, 0, 0, DeckData.GetDeck(1)!, null);
            return battle.CanMulligan(pid);
        });
        _host.Server.ChangeAsync(call => call.World.Random = new FixedSeed(seed)).GetAwaiter().GetResult();
    }

    private sealed class Deaf : BattleManager.EventListener;

    private sealed class FixedSeed(int seed) : Random(1)
    {
        /// <summary>
        /// Only a draw that reaches up to int.MaxValue gets the chosen seed. All other draws go on
        /// from the fixed start 1, so they stay within their bounds and come out the same each
        /// time.
        /// </summary>
        public override int Next(int minValue, int maxValue) => maxValue == int.MaxValue ? seed : base.Next(minValue, maxValue);
    }
}
