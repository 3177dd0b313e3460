namespace Quorvel.Engine.World;

/// <summary>The sorting layers, from back to front.</summary>
public static class SortingLayers
{
    /// <summary>The layer of everything that names no other.</summary>
    public const string Default = "Default";

    private static readonly List<string> Names = [Default];

    /// <summary>Puts the names in order from back to front; "Default" is always there.</summary>
    public static void Define(params string[] names)
    {
        Names.Clear();
        Names.AddRange(names);
        if (!Names.Contains(Default))
        {
            Names.Insert(0, Default);
        }
    }

    /// <summary>The layer's place; unknown names lie with the default.</summary>
    public static int Order(string name) => Names.IndexOf(name) is var place and >= 0 ? place : Names.IndexOf(Default);

    internal static void Reset() => Define();
}
