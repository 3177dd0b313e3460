using Quorvel.Server.Accounts;
using Quorvel.Server.Friends;
using Quorvel.Server.Master;
using Quorvel.Server.Storage;

namespace Quorvel.Server.Api;

/// <summary>One call of an endpoint: what the client sent, and what the handler works on.</summary>
public class Call(World world, Records records, Arguments arguments)
{
    public World World { get; } = world;

    public Records Records { get; } = records;

    public Arguments Arguments { get; } = arguments;

    public MasterTables Master => World.Master;

    /// <summary>The moment of the call in Unix seconds.</summary>
    public long Now { get; } = world.Clock.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>Somebody who plays here; the neighbours that the server plays are not among them.</summary>
    public PlayerScope? FindPlayer(int id) =>
        Records.Players.Find(id) is { } player ? new PlayerScope(player, Master, Now) : null;

    /// <summary>What everybody may know of a player or a neighbour.</summary>
    public Profile? FindProfile(int id) =>
        Master.Neighbours.Find(id)?.ProfileAt(Now) ?? (FindPlayer(id) is { } scope ? Profile.Of(scope) : null);
}

/// <summary>A call of a signed-in device.</summary>
public class AccountCall(World world, Records records, Arguments arguments, Account account) : Call(world, records, arguments)
{
    public Account Account { get; } = account;
}

/// <summary>A call of somebody who has a player.</summary>
public sealed class PlayerCall(World world, Records records, Arguments arguments, Account account, Player player)
    : AccountCall(world, records, arguments, account), IPlayerScope
{
    public Player Player { get; } = player;
}
