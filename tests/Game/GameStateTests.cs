/*
 * Uses reflection to guard the resets that keep static state from leaking between tests. One test
 * finds classes with changeable static fields that no entry in the Resets list covers; the other
 * overwrites simple static values, resets, and reports those that kept the new value. Both run
 * once for the engine's assembly and once for the game's, and share the rules in MayStay and
 * IsChangeable.
 */
using System.Reflection;
using Quorvel.Engine;

namespace Quorvel.Game.Tests;

public sealed class GameStateTests
{
    /// <summary>
    /// DeclaredOnly makes each class answer for its own fields and not for inherited ones.
    /// </summary>
    private const BindingFlags Statics =
        BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>What a class keeps for the whole process must not reach the next test.</summary>
    [Theory]
    [InlineData(typeof(EngineState))]
    [InlineData(typeof(GameState))]
    public void Every_class_with_changeable_statics_is_reset(Type list)
    {
        // Resets is looked up by name, so renaming that field breaks this test.
        var resets = (Action[])list.GetField("Resets", Statics)!.GetValue(null)!;
        // An entry covers the class that declares its method. Generic classes are reduced to their
        // definition, because GetTypes lists them in that form.
        var covered = resets.Select(static reset => reset.Method.DeclaringType!)
            .Select(static type => type.IsGenericType ? type.GetGenericTypeDefinition() : type).ToHashSet();
        var missing = list.Assembly.GetTypes()
            .Where(type => !covered.Contains(type) && !MayStay(type) && type.GetFields(Statics).Any(IsChangeable))
            .Select(static type => type.FullName);

        Assert.Empty(missing);
    }

    /// <summary>Numbers that only ever rise may go on.</summary>
    [Theory]
    [InlineData(typeof(EngineState))]
    [InlineData(typeof(GameState))]
    public void A_reset_leaves_no_changed_value(Type list)
    {
        // Fields of open generic types cannot be read without type arguments, so those types are
        // left out here.
        var fields = list.Assembly.GetTypes().Where(static type => !type.ContainsGenericParameters && !MayStay(type))
            .SelectMany(static type => type.GetFields(Statics)).Where(static field => !field.IsInitOnly && IsChangeable(field))
            .Where(static field => field.Name is not ("_lastId" or "<Version>k__BackingField"))
            .Select(static field => (Field: field, Changed: Change(field.GetValue(null), field.FieldType)))
            .Where(static entry => entry.Changed is not null).ToList();
        // ToList has already read the fields and fixed the new values, so writing them now cannot
        // alter what is compared after the reset.
        fields.ForEach(static entry => entry.Field.SetValue(null, entry.Changed));
        EngineState.Reset();
        GameState.Reset();
        var left = fields.Where(static entry => Equals(entry.Field.GetValue(null), entry.Changed))
            .Select(static entry => $"{entry.Field.DeclaringType!.Name}.{entry.Field.Name}").ToList();

        Assert.Empty(left);
    }

    /// <summary>The catalogue's tables are filled anew by each load, and a counter may go on counting.</summary>
    private static bool MayStay(Type type) =>
        (type.Namespace == "Quorvel.Game.Master" && type.GetMethod("Load", Statics) is not null) || type.Name == "ChangeCounter";

    /// <summary>
    /// Gives a value unlike the usual one, such as true for false or 12345 for 0. Strings are
    /// recognised by the declared type because the value may be null. Null means the kind is not
    /// handled, and the field is skipped.
    /// </summary>
    private static object? Change(object? value, Type type) => value switch
    {
        bool flag => !flag,
        int => 12345,
        long => 12345L,
        float => 12345f,
        double => 12345.0,
        _ when type == typeof(string) => "changed",
        _ => null,
    };

    /// <summary>Scratch lists hold nothing between two calls.</summary>
    private static bool IsChangeable(FieldInfo field) =>
        !field.IsLiteral && field.Name != "Scratch" && (!field.Name.StartsWith('<') || field.Name.EndsWith("k__BackingField"))
        && (!field.IsInitOnly || field.FieldType.Name is "List`1" or "Dictionary`2" or "HashSet`1" or "Queue`1" or "OrderedDictionary`2");
}
