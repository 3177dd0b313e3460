using System.Reflection;
using Quorvel.Engine;

namespace Quorvel.Game.Tests;

public sealed class GameStateTests
{
    private const BindingFlags Statics =
        BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>What a class keeps for the whole process must not reach the next test.</summary>
    [Theory]
    [InlineData(typeof(EngineState))]
    [InlineData(typeof(GameState))]
    public void Every_class_with_changeable_statics_is_reset(Type list)
    {
        var resets = (Action[])list.GetField("Resets", Statics)!.GetValue(null)!;
        var covered = resets.Select(static reset => reset.Method.DeclaringType!)
            .Select(static type => type.IsGenericType ? type.GetGenericTypeDefinition() : type).ToHashSet();
        var missing = list.Assembly.GetTypes()
            .Where(type => !covered.Contains(type) && !MayStay(type) && type.GetFields(Statics).Any(IsChangeable))
            .Select(static type => type.FullName);

        Assert.Empty(missing);
    }

    /// <summary>The catalogue's tables are filled anew by each load, and a counter may go on counting.</summary>
    private static bool MayStay(Type type) =>
        (type.Namespace == "Quorvel.Game.Master" && type.GetMethod("Load", Statics) is not null) || type.Name == "ChangeCounter";

    /// <summary>Scratch lists hold nothing between two calls.</summary>
    private static bool IsChangeable(FieldInfo field) =>
        !field.IsLiteral && field.Name != "Scratch" && (!field.Name.StartsWith('<') || field.Name.EndsWith("k__BackingField"))
        && (!field.IsInitOnly || field.FieldType.Name is "List`1" or "Dictionary`2" or "HashSet`1" or "Queue`1" or "OrderedDictionary`2");
}
