using System.Collections.Frozen;

namespace Quorvel.Engine;

/// <summary>The render layers by number and name.</summary>
public static class Layers
{
    private static readonly FrozenDictionary<string, int> Names = new Dictionary<string, int>
    {
        ["Default"] = Default,
        ["UI"] = Ui,
        ["BattleEffect"] = BattleEffect,
        ["Cutin"] = Cutin,
        ["TapEffect"] = TapEffect,
    }.ToFrozenDictionary();

    /// <summary>The layer of everything that names no other.</summary>
    public const int Default = 0;

    /// <summary>The layer of the UI.</summary>
    public const int Ui = 5;

    /// <summary>Effects drawn over the battle table.</summary>
    public const int BattleEffect = 9;

    /// <summary>What plays over a screen: cards and packs shown close up.</summary>
    public const int Cutin = 10;

    /// <summary>Effects over everything else.</summary>
    public const int TapEffect = 11;

    /// <summary>A mask that holds every layer.</summary>
    public const int All = -1;

    /// <summary>The number of a named layer; unknown names are a programming fault.</summary>
    public static int Number(string name) => Find(name) ?? throw new ArgumentException($"There is no layer {name}.");

    /// <summary>The number of a named layer, or null.</summary>
    public static int? Find(string name) => Names.TryGetValue(name, out var number) ? number : null;

    /// <summary>True when a mask holds a layer.</summary>
    public static bool Holds(int mask, int layer) => (mask & (1 << layer)) != 0;

    /// <summary>A mask that holds the named layers.</summary>
    public static int Mask(params IEnumerable<string> names) => names.Aggregate(0, static (mask, name) => mask | (1 << Number(name)));

    /// <summary>The names of the layers in a mask.</summary>
    public static string[] NamesIn(int mask) => [.. Names.Where(layer => Holds(mask, layer.Value)).Select(static layer => layer.Key)];
}
