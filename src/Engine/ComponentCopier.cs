/*
 * Creates components by reflection and copies their fields, swapping each reference that has a
 * twin in the pairs for that twin. Copy takes the field list of the source's type, so the target
 * must have those fields too. Lists and arrays are rebuilt, so that source and target do not share
 * them, while assets stay shared.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Quorvel.Engine;

/// <summary>Copies what a component was set up with: values, assets, and references to objects and components.</summary>
internal static class ComponentCopier
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> FieldsOfType = new();
    private static readonly ConcurrentDictionary<Type, ConstructorInfo> Constructors = new();

    /// <summary>
    /// The constructor runs as usual, so fields that are not copied keep what it gave them. It may
    /// be private.
    /// </summary>
    public static Component Create(Type type) =>
        (Component)Constructors.GetOrAdd(type, static t => t.GetConstructor(
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, Type.EmptyTypes)
            ?? throw new InvalidOperationException($"{t.Name} needs a constructor without arguments.")).Invoke(null);

    public static void Copy(Component source, Component target, Dictionary<object, object> pairs, bool takesOutside)
    {
        foreach (var field in FieldsOfType.GetOrAdd(source.GetType(), FindFields))
        {
            var value = field.GetValue(source);
            // Unless outside references are wanted, a field that points to an object or component
            // without a twin is skipped, and the target keeps its own value.
            if (takesOutside || value is not (Component or SceneObject) || pairs.ContainsKey(value))
            {
                field.SetValue(target, Translate(value, pairs));
            }
        }

        // Comes last, as the hook may rely on all the copied fields.
        target.NoteCopied();
    }

    private static object? Translate(object? value, Dictionary<object, object> pairs)
    {
        if (value is IList list)
        {
            return TranslateList(list, pairs);
        }

        return value is not null && pairs.TryGetValue(value, out var twin) ? twin : value;
    }

    private static IList TranslateList(IList source, Dictionary<object, object> pairs)
    {
        if (source is Array array)
        {
            // The clone keeps element type and length; then each item is translated: with A paired
            // to B, [A, X] becomes [B, X].
            var copy = (Array)array.Clone();
            for (var i = 0; i < copy.Length; i++)
            {
                copy.SetValue(Translate(copy.GetValue(i), pairs), i);
            }

            return copy;
        }

        var list = (IList)Activator.CreateInstance(source.GetType())!;
        foreach (var item in source)
        {
            list.Add(Translate(item, pairs));
        }

        return list;
    }

    private static FieldInfo[] FindFields(Type type)
    {
        var fields = new List<FieldInfo>();
        // Reflection does not return the private fields of base types, so each level is asked for
        // its own. Stopping before Component leaves the target its owner and its awake and
        // destroyed state.
        for (var level = type; level != typeof(Component) && level is not null; level = level.BaseType)
        {
            fields.AddRange(level.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic
                | BindingFlags.DeclaredOnly).Where(IsCopied));
        }

        return [.. fields];
    }

    private static bool IsCopied(FieldInfo field) =>
        !field.IsDefined(typeof(NotCopiedAttribute)) && IsCopied(field.FieldType);

    private static bool IsCopied(Type type)
    {
        if (type.IsArray)
        {
            // TranslateList walks arrays with a single index, so those of higher rank are left
            // out.
            return type.GetArrayRank() == 1 && IsCopied(type.GetElementType()!);
        }

        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
        {
            return IsCopied(type.GetGenericArguments()[0]);
        }

        // Other kinds, such as delegates and dictionaries, are not copied. A struct is copied
        // whole, without translating references inside it.
        return type.IsValueType || type == typeof(string) || type == typeof(SceneObject)
            || typeof(Component).IsAssignableFrom(type) || typeof(IAsset).IsAssignableFrom(type);
    }
}
