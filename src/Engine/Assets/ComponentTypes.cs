using System.Reflection;

namespace Quorvel.Engine.Assets;

/// <summary>The components that scenes and templates can name: the engine's and those of registered assemblies.</summary>
public static class ComponentTypes
{
    private static readonly Assembly Own = typeof(ComponentTypes).Assembly;
    private static readonly List<Assembly> Assemblies = [Own];
    private static Dictionary<string, Type>? _byName;

    /// <summary>Lets scenes and templates name the components of an assembly.</summary>
    public static void Register(Assembly assembly)
    {
        if (!Assemblies.Contains(assembly))
        {
            Assemblies.Add(assembly);
            _byName = null;
        }
    }

    /// <summary>The component of that name: a class of the game by its own name, one of the engine by the short one.</summary>
    internal static Type? Find(string name) => (_byName ??= FindAll()).GetValueOrDefault(name);

    internal static void Reset()
    {
        Assemblies.Clear();
        Register(Own);
    }

    private static Dictionary<string, Type> FindAll()
    {
        var types = new Dictionary<string, Type>();
        foreach (var type in Assemblies.SelectMany(static assembly => assembly.GetTypes()))
        {
            if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !type.IsAssignableTo(typeof(Transform)))
            {
                types.TryAdd(type.Assembly == Own ? ShortName(type.Name) : type.Name, type);
            }
        }

        return types;
    }

    /// <summary>ImageGraphic is written Image, UiCanvas Canvas.</summary>
    private static string ShortName(string name)
    {
        string[] prefixes = ["Ui", "World"];
        string[] suffixes = ["Graphic", "Control"];
        var start = prefixes.FirstOrDefault(name.StartsWith, "").Length;
        var end = suffixes.FirstOrDefault(name.EndsWith, "").Length;
        return name[start..^end];
    }
}
