using System.Collections.Concurrent;

namespace Quorvel.Engine.Assets.Markup;

/// <summary>A property or public field of a component or material, as an attribute names it: FillAmount is written fillAmount.</summary>
internal sealed record MarkupMember(Type Type, Action<object, object?> Set)
{
    private static readonly ConcurrentDictionary<Type, Dictionary<string, MarkupMember>> OfType = new();

    public static MarkupMember? Find(Type owner, string name) =>
        OfType.GetOrAdd(owner, static type => FindAll(type)).GetValueOrDefault(name);

    private static Dictionary<string, MarkupMember> FindAll(Type owner)
    {
        var members = new Dictionary<string, MarkupMember>();
        foreach (var property in owner.GetProperties())
        {
            if (property.SetMethod is { IsPublic: true, IsStatic: false })
            {
                members.TryAdd(Written(property.Name), new(property.PropertyType, property.SetValue));
            }
        }

        foreach (var field in owner.GetFields())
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
