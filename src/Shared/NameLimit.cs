namespace Quorvel.Shared;

public static class NameLimit
{
    /// <summary>The most letters of a player's or deck's name, in UTF-16 units.</summary>
    public const int Length = 12;
}
