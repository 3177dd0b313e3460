using System.Collections.Concurrent;
using System.Reflection;

namespace Quorvel.Engine.Assets.Markup;

/// <summary>A property or public field of a component, as an attribute names it: FillAmount is written fillAmount.</summary>
internal sealed record MarkupMember(Type Type, Action<Component, object?> Set)
{
    private static readonly ConcurrentDictionary<Type, Dictionary<string, MarkupMember>> OfType = new();

    public static MarkupMember? Find(Type component, string name) =>
        OfType.GetOrAdd(component, static type => FindAll(type)).GetValueOrDefault(name);

    private static Dictionary<string, MarkupMember> FindAll(Type component)
    {
        var members = new Dictionary<string, MarkupMember>();
        foreach (var property in component.GetProperties())
        {
            if (property.SetMethod is { IsPublic: true, IsStatic: false })
            {
                members.TryAdd(Written(property.Name), new(property.PropertyType, property.SetValue));
            }
        }

        foreach (var field in component.GetFields())
        {
            if (field is { IsStatic: false, IsInitOnly: false })
            {
                members.TryAdd(Written(field.Name), new(field.FieldType, field.SetValue));
            }
        }

        return members;
    }

    private static string Written(string name) => char.ToLowerInvariant(name[0]) + name[1..];
}
