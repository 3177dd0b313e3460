namespace Quorvel.Shared;

/// <summary>How a card grows by its own copies. Client and server both reckon with these.</summary>
public static class GrowthFormula
{
    /// <summary>The luck a card brings into its deck: its chance, with a bonus once that has reached its maximum.</summary>
    public static int Luck(int chance, int maxChance, int bonus) => chance < maxChance ? chance : maxChance + bonus;

    /// <summary>How many copies can still be synthesized: one copy stays, and the chance never passes its maximum.</summary>
    public static int SynthesisCount(int copies, int chance, int maxChance, int chancePerCopy) =>
        Math.Min(copies - 1, (maxChance - chance) / Math.Max(chancePerCopy, 1));
}
