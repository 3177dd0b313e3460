using Quorvel.Server.Accounts;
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
