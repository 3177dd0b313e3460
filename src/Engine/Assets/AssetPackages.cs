namespace Quorvel.Engine.Assets;

/// <summary>The open packages, and the assets that need none: the engine's own and those in the program's folder.</summary>
public static class AssetPackages
{
    /// <summary>An asset that the engine always has, such as "Arial.ttf", the standard font.</summary>
    public static IAsset? LoadBuiltin(Type type, string name) => throw new NotImplementedException(name);

    /// <summary>An asset from the program's own resources.</summary>
    public static IAsset? LoadResource(Type type, string path) => throw new NotImplementedException(path);

    /// <summary>Releases assets that nothing refers to any more.</summary>
    public static void ReleaseUnused()
    {
    }

    internal static void Reset()
    {
    }
}
