using Quorvel.Server.Accounts;
using Quorvel.Server.Api;
using Quorvel.Server.Content;
using Quorvel.Server.Master;
using Quorvel.Server.Online;
using Quorvel.Server.Platform;

namespace Quorvel.Server;

/// <summary>What all calls of a running server share besides the database.</summary>
public sealed class World(ServerOptions options) : IDisposable
{
    public ServerOptions Options { get; } = options;

    public TimeProvider Clock { get; } = options.Clock;

    /// <summary>Draws prizes and opponents. Secrets never come from here, since it can be made repeatable.</summary>
    public Random Random { get; } = options.RandomSeed is { } seed ? new Random(seed) : new Random();

    public Sessions Sessions { get; } = new(options.Clock);

    public AssetFolder Assets { get; } = new(options.AssetFolder);

    public MasterTables Master { get; } = new(options);

    public Tickets Tickets { get; } = new(options.Clock);

    public Rooms Rooms { get; } = new();

    public StoreKey StoreKey { get; } = new(options.DataFolder);

    public Proofs Proofs { get; } = new(options.Clock);

    public ErrorFile ErrorFile { get; } = new(options.DataFolder);

    public void Dispose() => StoreKey.Dispose();
}
