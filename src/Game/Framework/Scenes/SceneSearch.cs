namespace Quorvel.Game.Framework;

/// <summary>Finds objects of a scene by name or by a path of names; inactive ones are found too.</summary>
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
}
