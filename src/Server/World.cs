using Quorvel.Server.Accounts;
using Quorvel.Server.Api;
using Quorvel.Server.Content;
using Quorvel.Server.Master;
using Quorvel.Server.Online;
using Quorvel.Server.Platform;
using Quorvel.Server.Shop;

namespace Quorvel.Server;

/// <summary>What all calls of a running server share besides the database.</summary>
public sealed class World(ServerOptions options) : IDisposable
{
    public ServerOptions Options { get; } = options;

    public TimeProvider Clock { get; } = options.Clock;

    /// <summary>Draws prizes and opponents. Secrets never come from here, since it can be made repeatable.</summary>
    public Random Random { get; set; } = options.RandomSeed is { } seed ? new Random(seed) : new Random();

    /// <summary>The sign-ins by their tokens.</summary>
    public Secrets<Session> Sessions { get; } = new(options.Clock, Session.Lifetime);

    public AssetFolder Assets { get; } = new(options.AssetFolder);

    public MasterTables Master { get; } = new(options);

    public Tickets Tickets { get; } = new(options.Clock);

    public Rooms Rooms { get; } = new(options.Clock);

    public Secrets<OpenPurchase> OpenPurchases { get; } = new(options.Clock, OpenPurchase.Lifetime);

    public StoreKey StoreKey { get; } = new(options.DataFolder);

    /// <summary>The sign-ins at social networks by their proofs, each good for one link or one sign-in.</summary>
    public Secrets<SocialAccount> Proofs { get; } = new(options.Clock, SocialAccount.ProofLifetime);

    public ErrorFile ErrorFile { get; } = new(options.DataFolder);

    public void Dispose() => StoreKey.Dispose();
}
