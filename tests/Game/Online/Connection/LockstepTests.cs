/*
 * Plays whole battles between simulated players on one host and checks that their copies agree,
 * judged by the text of Describe. Tests bring Rivals together by room or queue and pass them to
 * PlayOut, which runs frame after frame and calls Compare while the log is moving.
 * AssertReplayEndsLike then rebuilds the battle from the record the server kept. Log lines about
 * skipped records gather in _skipped, which PlayOut wants empty at the end, so a test that
 * provokes them has to clear it first.
 */
using Quorvel.Engine;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Online;
using Quorvel.Game.Tests.Battle.Rules;
using Quorvel.Server.Cards;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Online;

/// <summary>Whole battles through the real sockets. QUORVEL_ONLINE_BATTLES sets how many of each sort.</summary>
public sealed class LockstepTests : IDisposable
{
    /// <summary>
    /// Read once, when the class is first used; a text that is not a whole number fails the parse
    /// and with it the tests.
    /// </summary>
    private static readonly int Battles = int.Parse(Environment.GetEnvironmentVariable("QUORVEL_ONLINE_BATTLES") ?? "3");

    private readonly PlayerHost _host = new();
    private readonly List<string> _skipped = [];
    /// <summary>
    /// The fixed seed gives the same series of decks and stamps' random draws in each run, as long
    /// as the draws are made in the same order.
    /// </summary>
    private readonly Random _random = new(1);

    public LockstepTests() => GameLog.Written += record =>
    {
        // Recognised by its wording alone. If the message were reworded, the checks for an empty
        // list would prove nothing, but the test that counts the forged records would fail.
        if (record.Message.Contains("is skipped"))
        {
            _skipped.Add(record.Message);
        }
    };

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Players_spectator_and_replay_go_through_the_same_states()
    {
        var (owner, guest, spectator) = (NewRival(1), NewRival(2), NewRival(3));
        var room = 0;
        for (var battle = 0; battle < Battles; battle++)
        {
            DealDecks(owner, guest);
            // Later battles are played in the room of the first, with new decks, so anything left
            // over from the battle before would show.
            if (room == 0)
            {
                room = owner.CreateRoom();
            }
            else
            {
                owner.JoinRoom(room);
            }

            guest.JoinRoom(room);
            spectator.Watch(room);
            owner.Ready();
            guest.Ready();

            PlayOut([owner, guest, spectator]);

            // Exactly one of the two may have won, so the flags have to differ.
            Assert.NotEqual(owner.Collect()["win"].AsBool, guest.Collect()["win"].AsBool);
            AssertReplayEndsLike(owner);
        }
    }

    [Fact]
    public void The_computers_moves_are_all_in_the_log()
    {
        var player = NewRival(1);
        for (var battle = 0; battle < Battles; battle++)
        {
            DealDecks(player);
            player.ChangePlayer(scope => scope.Player.Ranked.Point = _random.Next(5000));
            player.Match();

            PlayOut([player]);

            player.Collect();
            AssertReplayEndsLike(player);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_player_who_drops_at_every_move_comes_back_to_the_same_battle(bool isAgainstComputer)
    {
        Rival[] players = isAgainstComputer ? [NewRival(1)] : [NewRival(1), NewRival(2)];
        Array.ForEach(players, static player => player.Match());
        var (dropper, seen) = (players[0], 0);

        PlayOut(players, () =>
        {
            // A rest without new records is passed over, or the player would drop again and again
            // at the same point. After the end there is no battle to come back to.
            if (dropper.Battle!.RecordCount == seen || dropper.Battle.IsEnd())
            {
                return;
            }

            // The computer's pending move goes with the old connection.
            var before = dropper.Battle.Describe();
            // Nobody may move between the two descriptions, or they would differ for a reason
            // other than the reconnection. All play again afterwards, so that the battle goes on.
            Array.ForEach(players, static player => player.Plays = false);
            dropper.Vanish();
            _host.Advance(0.1f);
            dropper.Return();
            _host.Advance(0.1f);
            seen = dropper.Battle!.RecordCount;
            Assert.Equal(before, dropper.Battle.Describe());
            Array.ForEach(players, static player => player.Plays = true);
        });

        // The lower bound proves that the player really dropped and came back late into a battle,
        // and not just at its start.
        Assert.InRange(seen, 30, 5000);
        AssertReplayEndsLike(dropper);
    }

    [Fact]
    public void Two_redraws_that_cross_give_both_the_same_hands()
    {
        var (first, second) = (NewRival(1), NewRival(2));
        first.Plays = second.Plays = false;
        first.Match();
        second.Match();
        _host.AdvanceUntil(() => first.Battle?.IsReady() == true && second.Battle?.IsReady() == true, "No battle begins.");
        MultiBattleManager[] battles = [first.Battle!, second.Battle!];
        // Each client has its own copy of both hands, four in all. They are cut down to spells
        // directly, without a record, so the same has to be done in every copy or the clients
        // would differ from the start.
        foreach (var side in battles.SelectMany(static battle => new[] { battle.GetPlayer(0)!, battle.GetPlayer(1)! }))
        {
            side.hand.RemoveAll(static card => !card.IsSpell());
        }

        // Both sides redraw before the next frame runs, so neither has seen the other's record
        // when it sends its own. That is also why the pre-turn still holds here.
        foreach (var battle in battles)
        {
            battle.Mulligan(battle.GetSelfPid());
            battle.EndPreTurn(battle.GetSelfPid());
            Assert.True(battle.GetSelfPlayer()!.isPreTurn);
        }

        _host.Advance(0.2f);

        Assert.Equal(first.Battle!.Describe(), second.Battle!.Describe());
        Assert.All(battles, static battle => Assert.Equal((5, false), (battle.GetSelfPlayer()!.hand.Count, battle.IsPreTurn())));
        Assert.Empty(_skipped);
    }

    [Fact]
    public void Records_that_no_honest_client_sends_are_skipped()
    {
        var (cheat, honest) = (NewRival(1), NewRival(2));
        honest.IsPassive = true;
        cheat.Match();
        honest.Match();
        // Waits until the cheat has to choose the target of an attack. The forged choices below
        // then come at the right moment and can be refused only for what they contain.
        _host.AdvanceUntil(
            () => cheat.Battle is { } battle && battle.IsReady() && battle.GetSelectMode() == BattleManager.SELECT_ATTACK, "Nobody attacks.", 120);
        cheat.Plays = false;
        // Records still on their way arrive before the state is taken down.
        _host.Advance(0.1f);
        var (before, pid) = (honest.Battle!.Describe(), cheat.Battle!.GetSelfPid());
        // With pid 0 the first three name side 1 twice, side 0 itself, and no target. The next
        // three are acts that do not belong to this moment, and the last puts down a card that is
        // still in the stack.
        string[] forged =
        [
            $""" "select_targets", "gid":[{1 - pid}, {1 - pid}]""",
            $""" "select_targets", "gid":[{pid}]""",
            """ "select_targets", "gid":[]""",
            """ "start_turn" """,
            """ "mulligan" """,
            """ "end_pre_turn" """,
            $""" "put", "gid":{cheat.Battle.GetSelfPlayer()!.stack[0].gid}""",
        ];

        // Sent over the cheat's line directly, past its own battle manager, which would have a say
        // in its moves.
        Array.ForEach(forged, act => cheat.Line.Broad(JSON.Parse($$"""{"pid":{{pid}}, "act":{{act}}}""")!));
        _host.Advance(0.1f);

        Assert.Equal(before, honest.Battle!.Describe());
        Assert.Equal(forged.Length, _skipped.Count);
        // PlayOut wants the list empty at the end, so the expected entries are taken out first.
        _skipped.Clear();
        cheat.Plays = true;
        PlayOut([cheat, honest]);
        AssertReplayEndsLike(honest);
    }

    /// <summary>
    /// The third argument alternates with the seed: seeds 1 and 3 give 2, seed 2 gives 1.
    /// </summary>
    private Rival NewRival(int seed) => new(_host, $"客{seed}", 1 + (seed % 2), seed) { Pause = 0.15f };

    /// <summary>Any card of the catalogue at any level in each slot.</summary>
    private void DealDecks(params Rival[] players) => Array.ForEach(players, player => player.ChangePlayer(scope =>
    {
        var deck = scope.Player.Decks[0].Cards;
        // A card that belongs in every deck is a candidate only where this deck already holds it.
        // ToLookup runs the filter at once, which matters because the loop below overwrites the
        // deck that the filter reads.
        var slots = scope.Master.Cards.All.Where(card => !card.IsInEveryDeck || deck.Contains(card.Id)).ToLookup(static card => card.Slot);
        scope.Player.Cards.Clear();
        for (var slot = 0; slot < deck.Length; slot++)
        {
            var card = slots[slot].ElementAt(_random.Next(slots[slot].Count()));
            deck[slot] = card.Id;
            // The upper bound of Next is exclusive, hence the 1 added: a card with two evolutions
            // gets 0, 1 or 2.
            scope.Player.Cards.Add(new OwnedCard { Id = card.Id, Count = 1, Evolution = _random.Next(card.Evolutions.Count + 1) });
        }
    }));

    /// <summary>Runs the battle to its end, and compares all who are there whenever no record is on its way.</summary>
    private void PlayOut(Rival[] present, Action? whenAtRest = null)
    {
        _host.AdvanceUntil(() => present.All(static one => one.Battle?.IsReady() == true), "No battle begins.");
        for (var frames = 0; !present.All(static one => one.Battle!.IsEnd()); frames++)
        {
            Assert.True(frames < 100_000, "The battle never ends.");
            // In about one frame of forty somebody present, perhaps the spectator, sends a stamp,
            // to mix other records in with the moves. Left out when the caller has work of its own
            // for the rests.
            if (whenAtRest is null && _random.Next(40) == 0 && present[_random.Next(present.Length)].Battle is { } chatty)
            {
                chatty.Stamp(chatty.GetSelfPid(), 1);
            }

            var made = present.Sum(static one => one.Battle!.GetLogCount());
            _host.Advance(0);
            Assert.DoesNotContain(present.SelectMany(static one => one.Heard), static heard => heard.StartsWith("error"));
            // A frame in which the sum of the log counts stays the same, say 12 before and after,
            // is a rest, unless somebody awaits a redraw. Any other frame leads to a comparison,
            // for which at least two must be present.
            if (made == present.Sum(static one => one.Battle!.GetLogCount()) && !present.Any(static one => one.Battle!.IsAwaitingRedraw()))
            {
                whenAtRest?.Invoke();
            }
            else if (present.Length > 1)
            {
                Compare(present);
            }
        }

        Assert.Single(present.Select(static one => one.Battle!.Describe()).Distinct());
        Assert.Empty(_skipped.Concat(_host.Errors));
    }

    private void Compare(Rival[] present)
    {
        // The flags are kept one by one, as not all need be playing. With everybody stopped, one
        // frame lets the records under way arrive; only then must the copies be equal.
        var plays = Array.ConvertAll(present, static one => one.Plays);
        Array.ForEach(present, static one => one.Plays = false);
        _host.Advance(0);
        Assert.All(present, one => Assert.Equal(present[0].Battle!.Describe(), one.Battle!.Describe()));
        present.Zip(plays).ToList().ForEach(static pair => pair.First.Plays = pair.Second);
    }

    private static void AssertReplayEndsLike(Rival player)
    {
        // Takes the first entry of the list for the battle just played, so this has to be called
        // before the player fights another.
        var listed = player.Get("battle_list", """{"kind":2}""")[0];
        var detail = player.Get("battle_detail", $$"""{"id":{{listed["id"].AsInt}}}""");
        var replay = new BattleManager(new Deaf());
        // The side that begins follows from the seed: an odd one such as 7 gives side 1, an even
        // one side 0. Rule, seed and players have to be in place before the first record is
        // executed.
        replay.SetRule(new() { firstPlayerIdx = detail["seed"].AsInt % 2 });
        replay.SetRandomSeed(detail["seed"].AsInt);
        foreach (var info in detail["players"].Childs.Select(static json => new BattleServer.PlayerInfo(json)))
        {
            replay.EntryPlayer(info.uid, info.name, "", info.skin, info.rankPoint, info.attr, 0, info.deck!, null);
        }

        foreach (var record in detail["log"].Childs)
        {
            replay.ExecutePeerLog(record["data"]);
        }

        Assert.Equal(player.Battle!.Describe(), replay.Describe());
        // The list keeps the winner and the lives separately from the log, so they are checked
        // against the replay as well.
        Assert.Equal(replay.GetWinPlayer()!.uid, listed["winner_id"].AsInt);
        Assert.Equal([replay.GetPlayer(0)!.life, replay.GetPlayer(1)!.life], listed["players"].Childs.Select(static side => side["life"].AsInt));
    }

    /// <summary>
    /// Needs no members, because the listener interface brings default bodies for its callbacks.
    /// </summary>
    private sealed class Deaf : BattleManager.EventListener;
}
