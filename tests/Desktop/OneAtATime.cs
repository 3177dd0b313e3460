// The game's services and tables belong to the process, so its tests run one after another.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
