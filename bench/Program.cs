/*
 * Runs the benchmarks named as arguments, or the whole table when there are none. Some arguments
 * instead select a single job, mostly for a process that a benchmark starts for itself; they are
 * handled first, because the check of names below would refuse them. The exit code is 0 after a
 * run and 2 for an unknown name.
 */
using System.Globalization;
using Quorvel.Bench;
using Quorvel.Engine;
using Quorvel.Game;
using Quorvel.Support;

if (args is ["first-frame", var program])
{
    FirstFrame.Show(program);
    return 0;
}

if (args is [Pictures.OwnProcess])
{
    Pictures.Play();
    return 0;
}

if (args is [PackOpening.OwnProcess])
{
    PackOpening.Play();
    return 0;
}

if (args is [LongPlay.Packing])
{
    PresentContent.Pack();
    return 0;
}

// Half an hour is too long to be one of all.
if (args is ["long-play", .. var more])
{
    // Exactly one further argument sets the minutes; with none or several it is 30.
    LongPlay.Run(minutes: more is [var minutes] ? int.Parse(minutes, CultureInfo.InvariantCulture) : 30);
    return 0;
}

if (args is [WayHome.OwnProcess, var folder])
{
    WayHome.Play(folder);
    return 0;
}

OrderedDictionary<string, Action> benchmarks = new()
{
    ["json"] = JsonModel.Run,
    ["master-loading"] = MasterLoading.Run,
    ["battle-clone"] = BattleClone.Run,
    ["move-simulation"] = MoveSimulation.Run,
    ["poker-hand"] = PokerHand.Run,
    ["list-scrolling"] = ListScrolling.Run,
    ["asset-sync"] = AssetSync.Run,
    ["canvas"] = CanvasDrawing.Run,
    ["world"] = WorldDrawing.Run,
    ["pictures"] = Pictures.Run,
    ["ranking"] = Rankings.Run,
    ["relay"] = Relay.Run,
    ["log-reading"] = LogReading.Run,
    ["rejoin"] = Rejoining.Run,
    ["cards"] = CardCollection.Run,
    ["pack-opening"] = PackOpening.Run,
    ["battle"] = BattleDrawing.Run,
    ["battle-memory"] = BattleDrawing.Memory,
    ["home"] = WayHome.Run,
    ["start"] = FirstFrame.Run,
};

// One unknown name stops everything before any benchmark has run.
if (args.Except(benchmarks.Keys).Any())
{
    Console.Error.WriteLine($"The benchmarks are: {string.Join(' ', benchmarks.Keys)}");
    return 2;
}

// The table sets the order, not the arguments: "world json" runs json first, and a name given
// twice runs once.
foreach (var (name, run) in benchmarks)
{
    if (args.Length == 0 || args.Contains(name))
    {
        run();
        // Any of them may come next.
        EngineState.Reset();
        GameState.Reset();
    }
}

return 0;
