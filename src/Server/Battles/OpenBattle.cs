namespace Quorvel.Server.Battles;

/// <summary>A battle under way, with the address that leads back into it, and the number of the room that it began in.</summary>
public sealed record OpenBattle(int Event, BattleKind Kind, string Address, bool IsAgainstComputer, int Room = 0);
