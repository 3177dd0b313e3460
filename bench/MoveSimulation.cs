/*
 * Measures what copying the battle adds when an opponent tries out a turn. Run brings a recorded
 * battle to the start of a turn, then times the copy alone and the copy with the actions. Try acts
 * only on its copy, so the table is the same for each run.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Support;
using Quorvel.Tools;
using Quorvel.Tools.Battles;

namespace Quorvel.Bench;

/// <summary>A move that an opponent tries on a copy of the battle against the same actions without the copy.</summary>
internal static class MoveSimulation
{
    private const int Turns = 3;

    public static void Run()
    {
        Catalogue.Load(RecordedBattles.MasterFolder);
        var table = new Table();
        BattleFile.Read(RecordedBattles.PathOf("plain-02.json")).Start(table);
        table.PlayTurns(Turns);

        var clone = Measure.Seconds(2000, () => table.Clone());
        var tried = Measure.Seconds(500, () => Try(table));
        // The actions alone are the difference of the two times: 1 ms for the copy and 3 ms in all
        // give 3 / 2 = 1.50. At 2 the copy costs as much as the actions.
        Console.WriteLine($"move-simulation: {tried / (tried - clone):0.00} times the actions alone (goal: at most 2)");
    }

    private static void Try(BattleManager table)
    {
        var copy = table.Clone();
        // Must come before the actions, so that they run in simulation.
        copy.SimulateMode(true);
        ((QuestBattleManager.Npc)copy.GetCurrentPlayer()!).ActionAll();
    }

    /// <summary>Two opponents that play against each other.</summary>
    private sealed class Table() : BattleManager(new Spectator())
    {
        private const int Rival = 3;

        public override void DispatchSelectTarget(Player player, int mode, Card? card, TargetMask mask) =>
            ((QuestBattleManager.Enemy)player).DispatchSelectTarget(player, mode, card, mask);

        /// <summary>Plays some turns and starts the next one.</summary>
        public void PlayTurns(int count)
        {
            player.ForEach(p => EndPreTurn(p.gid));
            // With 3 the loop runs four times: three turns are played out, and the fourth is only
            // started, which leaves its actions for Try.
            for (; count >= 0; count--)
            {
                StartTurn();
                var current = (QuestBattleManager.Npc)GetCurrentPlayer()!;
                current.StartTurn();
                if (count > 0)
                {
                    current.ActionAll();
                }
            }
        }

        /// <summary>
        /// Both sides must be of this type, as the casts here and in Try rely on it.
        /// </summary>
        protected override Player CreatePlayer() => new QuestBattleManager.Npc(this, Rival);
    }

    private sealed class Spectator : BattleManager.EventListener;
}
