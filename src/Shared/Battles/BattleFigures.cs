namespace Quorvel.Shared;

/// <summary>What the rules of a battle fix and the server relies on.</summary>
public static class BattleFigures
{
    public const int FullLife = 200;

    /// <summary>Clients end their turns by themselves after so long.</summary>
    public const int TurnSeconds = 99;
}
