using Quorvel.Engine.Assets;

namespace Quorvel.Tools.Pack;

/// <summary>Finds out which packages must be open before another one.</summary>
public static class PackageDependencies
{
    public static Dictionary<string, string[]> Find(IReadOnlyList<KeyValuePair<string, PackedPackage>> packages)
    {
        var packageOf = new Dictionary<string, string>();
        foreach (var (name, package) in packages)
        {
            foreach (var asset in package.Assets)
            {
                packageOf[asset] = name;
            }
        }

        var needed = packages.ToDictionary(package => package.Key, _ => new SortedSet<string>(StringComparer.Ordinal));
        foreach (var (name, package) in packages)
        {
            var others = package.References.Select(packageOf.GetValueOrDefault).OfType<string>()
                .Concat(package.UsesStyles ? [PackageFormat.Styles] : []);
            foreach (var other in others.Where(needed.ContainsKey))
            {
                // Of packages that need each other one comes first; the rest is found when it is asked for.
                if (!Reaches(needed, other, name))
                {
                    needed[name].Add(other);
                }
            }
        }

        return needed.ToDictionary(package => package.Key, package => package.Value.ToArray());
    }

    private static bool Reaches(Dictionary<string, SortedSet<string>> needed, string from, string to) =>
        from == to || needed[from].Any(next => Reaches(needed, next, to));
}
