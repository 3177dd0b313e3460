namespace Quorvel.Shared;

/// <summary>Stamina is kept as the time at which it will be full again; the points follow from it.</summary>
public static class StaminaFormula
{
    /// <summary>Stamina above the maximum is a gift that does not recover: it stays as stored.</summary>
    public static int Current(int stored, int max, long secondsUntilFull, int secondsPerPoint) =>
        stored > max ? stored : (int)Math.Max(0, max - ((secondsUntilFull + secondsPerPoint - 1) / secondsPerPoint));
}
