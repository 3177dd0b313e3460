namespace Quorvel.Shared;

/// <summary>What a player has open, which decides where the title resumes.</summary>
public static class PlayerState
{
    public const int None = 0;
    public const int Quest = 1;
    public const int Battle = 3;

    /// <summary>The battle is over, and its result not yet collected.</summary>
    public const int BattleFinished = 4;

    /// <summary>The same, lost by staying away.</summary>
    public const int BattleTimeout = 5;
}
