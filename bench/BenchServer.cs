using Quorvel.Server;
using Quorvel.Server.Accounts;
using Quorvel.Server.Api;
using Quorvel.Server.Storage;

namespace Quorvel.Bench;

/// <summary>The local server with the real content and an empty data folder.</summary>
internal sealed class BenchServer : IDisposable
{
    private readonly DirectoryInfo _data = Directory.CreateTempSubdirectory("quorvel-bench-");

    public BenchServer() => Server = LocalServer.StartAsync(new() { Port = 0, DataFolder = _data.FullName }).Result;

    public LocalServer Server { get; }

    /// <summary>Signs players up, without the way through the network, and lets each make a call.</summary>
    public void AddPlayers(int count, string arguments, Action<PlayerCall> act) => Server.ChangeAsync(call =>
    {
        var account = new Account(0, null);
        for (var i = 0; i < count; i++)
        {
            var player = NewPlayer.Create(new AccountCall(call.World, call.Records, Arguments.None, account), 1, $"客{i}");
            call.Records.Players.Add(player);
            act(new PlayerCall(call.World, call.Records, Arguments.FromBody(arguments), account, player));
        }
    }).Wait();

    public void Dispose()
    {
        Server.DisposeAsync().AsTask().Wait();
        _data.Delete(recursive: true);
    }
}
