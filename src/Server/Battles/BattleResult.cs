namespace Quorvel.Server.Battles;

/// <summary>How a battle ended, until the client collects it. The points were fixed when it ended.</summary>
public sealed record BattleResult(int Event, BattleKind Kind, bool IsWin, int[] Points, int Rival, bool IsAbsent, int Room = 0);
