using Quorvel.Engine.Assets;

namespace Quorvel.Game.Framework;

/// <summary>
/// Turns paths into loaded assets. "bundle://", or no scheme, means the package that holds the asset, "builtin://" the
/// engine's own assets and "res://" those built into the program.
/// </summary>
public static partial class AssetManager
{
    private const string DEFAULT_SCHEME = "bundle://";
    private const string BUILTIN_SCHEME = "builtin://";
    private const string RESOURCE_SCHEME = "res://";

    private static Routine? _release;

    public delegate void OnCompleteLoad<T>(T? asset);

    /// <summary>Where everything downloaded lies.</summary>
    public static string ASSET_PATH => Path.Combine(App.DataFolder, "asset");

    /// <summary>The asset, or null with a log line that says what is missing.</summary>
    public static T? Load<T>(string path) where T : class, IAsset
    {
        var (scheme, name) = Split(path);
        switch (scheme)
        {
            case DEFAULT_SCHEME:
                return LoadFromPackage<T>(name);
            case BUILTIN_SCHEME:
                return AssetPackages.LoadBuiltin(typeof(T), name) as T;
            case RESOURCE_SCHEME:
                return AssetPackages.LoadResource(typeof(T), name) as T;
            default:
                GameLog.Error("Load: not supported scheme " + path);
                return null;
        }
    }

    /// <summary>The same without holding the frame up; calls back once, with null when there is no such asset.</summary>
    public static void AsyncLoad<T>(string path, OnCompleteLoad<T>? onComplete) where T : class, IAsset
    {
        var (scheme, name) = Split(path);
        switch (scheme)
        {
            case DEFAULT_SCHEME:
                AsyncLoadFromPackage(name, onComplete);
                break;
            case RESOURCE_SCHEME:
                Runnable.Delay(() => onComplete?.Invoke(AssetPackages.LoadResource(typeof(T), name) as T), 0);
                break;
            case BUILTIN_SCHEME:
                GameLog.Error("AsyncLoad: builtin assets is not supported");
                onComplete?.Invoke(null);
                break;
            default:
                GameLog.Error("AsyncLoad: not supported scheme " + path);
                onComplete?.Invoke(null);
                break;
        }
    }

    /// <summary>
    /// Has the engine release assets that nothing refers to any more, in the next frame: what was unloaded just now still
    /// lives until the end of this one.
    /// </summary>
    public static void UnloadUnusedAssets()
    {
        if (_release is not { IsDone: false })
        {
            _release = Routines.Start(null, ReleaseSteps());
        }

        static IEnumerator<object?> ReleaseSteps()
        {
            yield return null;
            AssetPackages.ReleaseUnused();
        }
    }

    private static (string Scheme, string Name) Split(string path)
    {
        var end = path.IndexOf("://", StringComparison.Ordinal);
        return end < 0 ? (DEFAULT_SCHEME, path) : (path[..(end + 3)], path[(end + 3)..]);
    }
}
