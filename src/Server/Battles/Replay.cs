using Quorvel.Server.Friends;

namespace Quorvel.Server.Battles;

public sealed record DeckCard(int Id, int Evolution);

/// <summary>The deck that somebody fought with, as it was then.</summary>
public sealed record ReplayDeck(int Id, string Name, int Thumbnail, int Sleeve, IReadOnlyList<DeckCard> Cards);

/// <summary>One side of a battle, as it was then.</summary>
public sealed record ReplaySide(Profile Profile, ReplayDeck Deck, int Life, bool IsHost, bool IsComputer);

/// <summary>A battle that was fought; its log is stored apart from it.</summary>
public sealed record Replay(
    int Id, BattleKind Kind, long Time, int Seed, int? Winner, bool IsClosed, int Views, IReadOnlyList<ReplaySide> Sides);
