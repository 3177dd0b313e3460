namespace Quorvel.Engine;

/// <summary>The render layers by number and name.</summary>
public static class Layers
{
    /// <summary>The layer of everything that names no other.</summary>
    public const int Default = 0;

    /// <summary>The layer of the UI.</summary>
    public const int Ui = 5;

    /// <summary>Effects drawn over the battle table.</summary>
    public const int BattleEffect = 9;

    /// <summary>A mask that holds every layer.</summary>
    public const int All = -1;

    /// <summary>The number of a named layer; unknown names are a programming fault.</summary>
    public static int Number(string name) => Find(name) ?? throw new ArgumentException($"There is no layer {name}.");

    /// <summary>The number of a named layer, or null.</summary>
    public static int? Find(string name) => name switch
    {
        "Default" => Default,
        "UI" => Ui,
        "BattleEffect" => BattleEffect,
        _ => null,
    };

    /// <summary>True when a mask holds a layer.</summary>
    public static bool Holds(int mask, int layer) => (mask & (1 << layer)) != 0;
}
