namespace Quorvel.Server.Friends;

public enum RelationKind
{
    Friend,

    /// <summary>The player has asked the other.</summary>
    Asked,

    /// <summary>The other has asked the player.</summary>
    Asking,
}

/// <summary>How a player stands to another. Each side keeps its own.</summary>
public sealed record Relation(RelationKind Kind, long Since, bool IsNew = false);
