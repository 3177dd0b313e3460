namespace Quorvel.Game.Framework;

/// <summary>
/// Finds objects by name or by a path of names. Below each node its own children come first, then each child's tree in
/// turn; inactive objects are found too.
/// </summary>
internal static class SceneSearch
{
    public static SceneObject? Find(this LoadedScene scene, string name)
    {
        name = name.StartsWith('/') ? name[1..] : name;
        foreach (var root in scene.Roots)
        {
            if (root.Name == name)
            {
                return root;
            }

            if (root.Transform.FindBelow(name) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    public static SceneObject? FindBelow(this Transform node, string name)
    {
        if (node.FindPath(name) is { } direct)
        {
            return direct.Object;
        }

        foreach (var child in node.Children)
        {
            if (child.FindBelow(name) is { } found)
            {
                return found;
            }
        }

        return null;
    }
}
