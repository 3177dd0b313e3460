namespace Quorvel.Server.Quests;

/// <summary>A quest that a player has entered and not left.</summary>
public sealed record OpenQuest(int Id, int Deck);
