/*
 * Prints the cost of cloning a battle as a share of the cost of one turn, using a recorded battle
 * as the script. Start sets up a new battle from the file and Play feeds it log records in order.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Support;
using Quorvel.Tools;
using Quorvel.Tools.Battles;

namespace Quorvel.Bench;

/// <summary>Copying a battle against playing one of its turns.</summary>
internal static class BattleClone
{
    public static void Run()
    {
        Catalogue.Load(RecordedBattles.MasterFolder);
        var file = BattleFile.Read(RecordedBattles.PathOf("plain-02.json"));
        var log = file.Log.ToList();

        var started = Start();
        // Playing changes the battle, so each run needs its own clone.
        var whole = Measure.Seconds(200, () => Play(started.Clone(), log));
        var middle = Start();
        Play(middle, log[..(log.Count / 2)]);
        var clone = Measure.Seconds(2000, () => middle.Clone());

        var played = Start();
        Play(played, log);
        // The clone's share is taken out first: 11 ms in all, 1 ms for the clone and 10 turns make
        // 1 ms a turn.
        var turn = (whole - clone) / played.GetTurnCount();
        Console.WriteLine($"battle-clone: {clone / turn:0.00} of a turn (goal: below 1)");

        BattleManager Start()
        {
            var battle = new BattleManager(new Spectator());
            file.Start(battle);
            return battle;
        }
    }

    private static void Play(BattleManager battle, List<JSONObject> log)
    {
        foreach (var record in log)
        {
            battle.ExecuteLog(record);
        }
    }

    private sealed class Spectator : BattleManager.EventListener;
}
