/*
 * Finds or adds components by name and writes attribute texts into their properties. Set picks the
 * component and the member; plain values are read by MarkupValues and written at once. A property
 * that points at another object or component is kept as an action in _references, because its
 * target may not be built yet. So the reader calls Set while it builds, and SetReferences once at
 * the end with the finished roots.
 */
using System.Reflection;
using System.Xml.Linq;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Assets.Markup;

/// <summary>Gives the components of objects the values of attributes.</summary>
internal sealed class MarkupProperties(MarkupScope scope)
{
    private readonly List<Action<IReadOnlyList<SceneObject>>> _references = [];

    /// <summary>The object's component of that name, added when it has none.</summary>
    public static Component? Component(SceneObject item, string name, XObject at)
    {
        if (ComponentTypes.Find(name) is not { } type)
        {
            MarkupScope.Report(at, $"There is no component {name}.");
            return null;
        }

        return item.Components.FirstOrDefault(type.IsInstanceOfType) ?? item.Add(ComponentCopier.Create(type));
    }

    /// <summary>Sets a property of the named component ("Outline.width"), or else of the first that has it, the main one first.</summary>
    public void Set(SceneObject item, string kind, string name, XAttribute attribute)
    {
        // Without a dot this is -1, so name[(dot + 1)..] below is the whole name; "Outline.width"
        // gives 7 and leaves "width".
        var dot = name.IndexOf('.', StringComparison.Ordinal);
        // A dotted name adds its component when it is missing. Otherwise true sorts before false,
        // and the stable sort keeps the other components in their own order.
        IEnumerable<Component?> candidates = dot > 0
            ? [Component(item, name[..dot], attribute)]
            : item.Components.OrderByDescending(component => component.GetType() == ComponentTypes.Find(kind));
        foreach (var component in candidates.OfType<Component>())
        {
            if (MarkupMember.Find(component.GetType(), name[(dot + 1)..]) is { } member)
            {
                Set(item, component, member, attribute);
                return;
            }
        }

        // These two get no log line because MarkupReader hands them to a label. An unknown
        // component before a dot was already logged by Component.
        if (dot < 0 && name is not ("text" or "textStyle"))
        {
            MarkupScope.Report(attribute, $"{kind} has no attribute {name}.");
        }
        else if (dot > 0 && ComponentTypes.Find(name[..dot]) is not null)
        {
            MarkupScope.Report(attribute, $"{name[..dot]} has no attribute {name[(dot + 1)..]}.");
        }
    }

    /// <summary>Sets the references to other objects, once all of them stand below the roots.</summary>
    public void SetReferences(IReadOnlyList<SceneObject> roots)
    {
        foreach (var set in _references)
        {
            set(roots);
        }
    }

    private void Set(SceneObject item, Component component, MarkupMember member, XAttribute attribute)
    {
        try
        {
            if (IsReference(MarkupValues.ElementType(member.Type) ?? member.Type))
            {
                _references.Add(roots => SetReference(item, component, member, attribute, roots));
            }
            else
            {
                member.Set(component, MarkupValues.Read(member.Type, attribute.Value, scope));
            }
        }
        catch (FormatException fault)
        {
            MarkupScope.Report(attribute, fault.Message);
            // A picture that cannot be read gets StandIns.Sprite or StandIns.Texture; a property
            // of another type keeps the value it had.
            if (member.Type == typeof(Sprite) || member.Type == typeof(Texture))
            {
                member.Set(component, member.Type == typeof(Sprite) ? StandIns.Sprite : StandIns.Texture);
            }
        }
        catch (TargetInvocationException fault) when (fault.InnerException is ArgumentException refusal)
        {
            // A setter called by reflection throws its exception wrapped. An ArgumentException
            // inside is logged as a refused value; the filter lets others through to the caller.
            MarkupScope.Report(attribute, refusal.Message);
        }
    }

    private static bool IsReference(Type type) => type == typeof(SceneObject) || type.IsAssignableTo(typeof(Component));

    private static void SetReference(SceneObject item, Component component, MarkupMember member, XAttribute attribute, IReadOnlyList<SceneObject> roots)
    {
        var element = MarkupValues.ElementType(member.Type);
        if (element is null)
        {
            member.Set(component, FindReference(item, member.Type, attribute.Value, attribute, roots));
            return;
        }

        // A path that finds nothing leaves null at its place, so "A, B, C" without B gives A,
        // null, C.
        object?[] found = [.. MarkupValues.Split(attribute.Value, ',').Select(path => FindReference(item, element, path, attribute, roots))];
        member.Set(component, MarkupValues.List(member.Type, element, found));
    }

    /// <summary>An object by its path below this one, or else anywhere in the scene or template; or its component of a kind.</summary>
    private static object? FindReference(SceneObject item, Type type, string path, XAttribute attribute, IReadOnlyList<SceneObject> roots)
    {
        // The nearest match wins: below the object first, then a root of that name, then below
        // each root in order.
        var found = item.Transform.FindBelow(path) ?? roots.FirstOrDefault(root => root.Name == path)
            ?? roots.Select(root => root.Transform.FindBelow(path)).FirstOrDefault(below => below is not null);
        object? value = type == typeof(SceneObject) ? found : found?.Components.FirstOrDefault(type.IsInstanceOfType);
        if (value is null)
        {
            MarkupScope.Report(attribute, found is null ? $"There is no object {path}." : $"{path} has no {type.Name}.");
        }

        return value;
    }
}
