using Quorvel.Server.Master;

namespace Quorvel.Server.Accounts;

/// <summary>A player at a moment, with the tables that rule them: what every rule about players works on.</summary>
public interface IPlayerScope
{
    Player Player { get; }

    MasterTables Master { get; }

    long Now { get; }
}

public sealed record PlayerScope(Player Player, MasterTables Master, long Now) : IPlayerScope;
