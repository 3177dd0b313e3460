using Quorvel.Bench;

OrderedDictionary<string, Action> benchmarks = new()
{
    ["json"] = JsonModel.Run,
    ["master-loading"] = MasterLoading.Run,
    ["battle-clone"] = BattleClone.Run,
    ["poker-hand"] = PokerHand.Run,
    ["list-scrolling"] = ListScrolling.Run,
    ["asset-sync"] = AssetSync.Run,
    ["canvas"] = CanvasDrawing.Run,
};

foreach (var (name, run) in benchmarks)
{
    if (args.Length == 0 || args.Contains(name))
    {
        run();
    }
}
