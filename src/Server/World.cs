using Quorvel.Server.Accounts;
using Quorvel.Server.Api;
using Quorvel.Server.Content;
using Quorvel.Server.Master;
using Quorvel.Server.Online;
using Quorvel.Server.Platform;
using Quorvel.Server.Shop;

namespace Quorvel.Server;

/// <summary>What all calls of a running server share besides the database.</summary>
public sealed class World : IDisposable
{
    public World(ServerOptions options)
    {
        Options = options;
        Clock = options.Clock;
        Timer = new MonotonicClock(options.Clock);
        Random = options.RandomSeed is { } seed ? new Random(seed) : new Random();
        Sessions = new(Timer, Session.Lifetime);
        Assets = new(options.AssetFolder);
        Master = new(options);
        Tickets = new(Timer);
        Rooms = new(Timer);
        OpenPurchases = new(Timer, OpenPurchase.Lifetime);
        StoreKey = new(options.DataFolder);
        Proofs = new(Timer, SocialAccount.ProofLifetime);
        ErrorFile = new(options.DataFolder);
    }

    public ServerOptions Options { get; }

    /// <summary>Tells the date, by which everything opens and ends.</summary>
    public TimeProvider Clock { get; }

    /// <summary>Measures how long something lasts or may take.</summary>
    public TimeProvider Timer { get; }

    /// <summary>Draws prizes and opponents. Secrets never come from here, since it can be made repeatable.</summary>
    public Random Random { get; set; }

    /// <summary>The sign-ins by their tokens.</summary>
    public ExpiringTokens<Session> Sessions { get; }

    public AssetFolder Assets { get; }

    public MasterTables Master { get; }

    public Tickets Tickets { get; }

    public Rooms Rooms { get; }

    public ExpiringTokens<OpenPurchase> OpenPurchases { get; }

    public StoreKey StoreKey { get; }

    /// <summary>The sign-ins at social networks by their proofs, each good for one link or one sign-in.</summary>
    public ExpiringTokens<SocialAccount> Proofs { get; }

    public ErrorFile ErrorFile { get; }

    public void Dispose() => StoreKey.Dispose();
}
