/*
 * Checks that a quest battle can be rebuilt from its records, that onlookers reach the same state
 * from them, and that simulating moves leaves no trace. Resume builds a battle over a SavedBattle,
 * which collects records and gives them back for recovery, and QuestTable.Act then plays both
 * sides step by step. WatchedBattle lets two computer players fight and hands its records to a
 * plain BattleManager. The comparisons rest on fixed seeds and on BattleState.Describe, which
 * includes the next random number.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Battle.Rules;

public sealed class QuestBattleManagerTests
{
    private const int Monster = 101;

    public QuestBattleManagerTests() => QuestTable.LoadCatalogue();

    [Theory]
    [InlineData(Monster, 1)]
    [InlineData(Monster, 2)]
    [InlineData(2, 3)]
    [InlineData(2, 4)]
    public void A_killed_battle_comes_back_after_every_record(int opponent, int seed)
    {
        var whole = new SavedBattle();
        var end = PlayToTheEnd(whole, opponent, seed);
        var records = whole.Texts();

        // Cuts the finished battle after its first record, its second and so on, up to the last
        // but one. The slice is a list of its own, so the whole battle stays as it was played.
        for (var killedAt = 1; killedAt < records.Count; killedAt++)
        {
            var save = new SavedBattle(whole.Logs[..killedAt]);
            // The battle is rebuilt three times from one save: here, after a stamp alone, and
            // after one more move with a stamp, the last time inside PlayToTheEnd. Recovery
            // therefore has to get past stamps among the records and must not write again what it
            // replays.
            var (first, _) = Resume(save, opponent, seed);
            first.Stamp(0, 8001);
            var (resumed, table) = Resume(save, opponent, seed);
            table.Act(resumed);
            resumed.Stamp(0, 8002);

            Assert.Equal(end, PlayToTheEnd(save, opponent, seed));
            Assert.Equal(records, save.Texts());
        }
    }

    [Fact]
    public void Those_who_watch_see_the_same_battle_from_its_records()
    {
        for (var seed = 1; seed <= 20; seed++)
        {
            var played = new WatchedBattle(seed);
            played.PlayToTheEnd();
            // The onlooker has no computer players and never chooses a move; everything after the
            // entry comes from the records.
            var watched = new BattleManager(new QuestTable());
            WatchedBattle.Enter(watched, seed);
            foreach (var record in played.Records)
            {
                watched.ExecuteLog(record);
            }

            Assert.Equal(played.Describe(), watched.Describe());
        }
    }

    [Fact]
    public void A_simulation_leaves_the_battle_alone()
    {
        var save = new SavedBattle();
        var (battle, table) = Resume(save, 2, 5);
        // Goes on to a turn of the opponent from the fourth turn onwards. A battle that ended
        // earlier fails here, as the loop would otherwise not finish.
        while (battle.GetCurrentPlayer() is not QuestBattleManager.Npc || battle.GetTurnCount() < 4)
        {
            Assert.False(battle.IsEnd());
            table.Act(battle);
        }

        var npc = (QuestBattleManager.Npc)battle.GetCurrentPlayer()!;
        var before = (battle.Describe(), save.Logs.Count, table.Reports, table.Counters.Count);

        var simulator = new QuestBattleManager.Simulator(npc);
        simulator.Begin(battle);
        // ToList carries the simulations out here; left lazy, they would not run until the result
        // is looked at, after the summon has been simulated.
        var results = npc.hand.SelectMany(card => card.IsSpell() ? simulator.SimulateSpell(card.gid) : simulator.SimulatePut(card.gid)).ToList();
        simulator.SimulateSummon();

        Assert.NotEmpty(results);
        // Log, reports and counters are compared along with the state, so a simulation that
        // reached the real listener or save would show.
        Assert.Equal(before, (battle.Describe(), save.Logs.Count, table.Reports, table.Counters.Count));
    }

    /// <summary>
    /// With an empty save this plays a new battle; with records it picks up where they stop.
    /// </summary>
    private static string PlayToTheEnd(SavedBattle save, int opponent, int seed)
    {
        var (battle, table) = Resume(save, opponent, seed);
        while (!battle.IsEnd())
        {
            table.Act(battle);
        }

        return battle.Describe();
    }

    /// <summary>
    /// Logging, rule, seed and entries have to be the same as in the first run before Recovery
    /// replays the records onto them. Odd seeds let seat 1 begin and even ones seat 0, so the four
    /// cases try both orders against each opponent.
    /// </summary>
    private static (QuestBattleManager Battle, QuestTable Table) Resume(SavedBattle save, int opponent, int seed)
    {
        var table = new QuestTable();
        var battle = new QuestBattleManager(table);
        battle.EnableLogging(save);
        battle.SetRule(new BattleManager.Rule { firstPlayerIdx = seed % 2 });
        battle.SetRandomSeed(seed);
        battle.EntryPlayer(7, "", "", 0, 0, 0, 0, QuestTable.CreateDeck(), null);
        if (opponent == Monster)
        {
            battle.EntryBoss(opponent, 1);
        }
        else
        {
            battle.EntryNpc(opponent, QuestTable.CreateDeck(), 1);
        }

        if (battle.RequireRecovery())
        {
            battle.Recovery();
        }

        return (battle, table);
    }

    private sealed class SavedBattle(params List<JSONObject> logs) : QuestBattleManager.IBattleLogs
    {
        public List<JSONObject> Logs { get; } = [.. logs];

        public IReadOnlyList<JSONObject> GetBattleLogs() => Logs;

        public void AddBattleLog(JSONObject log) => Logs.Add(log);

        /// <summary>
        /// Leaves the stamps out, since the test adds them itself and the uninterrupted battle has
        /// none to match.
        /// </summary>
        public List<string> Texts() => [.. Logs.Where(log => log["act"].Value != "stamp").Select(log => log.ToString())];
    }

    /// <summary>A battle of two computer players that others follow by its records alone.</summary>
    private sealed class WatchedBattle : BattleManager
    {
        /// <summary>
        /// Records is already there when the players enter, because C# runs property initialisers
        /// before the constructors; AddLog can be called at any point of the entry.
        /// </summary>
        public WatchedBattle(int seed) : base(new QuestTable()) => Enter(this, seed);

        public List<JSONObject> Records { get; } = [];

        public static void Enter(BattleManager battle, int seed)
        {
            battle.SetRandomSeed(seed);
            battle.EntryPlayer(0, "", "", 0, 0, 0, 0, QuestTable.CreateDeck(), null);
            battle.EntryPlayer(1, "", "", 0, 0, 0, 0, QuestTable.CreateDeck(), null);
        }

        public override void AddLog(JSONObject log) => Records.Add(log);

        /// <summary>
        /// The engine's own handling comes first; then the choice is passed to the player itself,
        /// which answers it. The cast holds because CreatePlayer makes nothing but Npc.
        /// </summary>
        public override void DispatchSelectTarget(Player player, int mode, Card? card, TargetMask mask)
        {
            base.DispatchSelectTarget(player, mode, card, mask);
            ((QuestBattleManager.Enemy)player).DispatchSelectTarget(player, mode, card, mask);
        }

        /// <summary>
        /// Both players prepare before the first turn. After that the battle opens a turn before
        /// its player does, and ActionAll plays it out.
        /// </summary>
        public void PlayToTheEnd()
        {
            player.ForEach(p => ((QuestBattleManager.Npc)p).PreTurn());
            while (!IsEnd())
            {
                StartTurn();
                var npc = (QuestBattleManager.Npc)GetCurrentPlayer()!;
                npc.StartTurn();
                npc.ActionAll();
            }
        }

        protected override Player CreatePlayer()
        {
            var npc = new QuestBattleManager.Npc(this, 3);
            // A generator of its own keeps the player's deliberations from drawing on the
            // battle's. The onlooker deliberates over nothing, so shared draws would put the two
            // battles' random numbers out of step.
            npc.UseOwnGenerator(new Xorshift(99));
            return npc;
        }
    }
}
