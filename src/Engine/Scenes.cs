namespace Quorvel.Engine;

/// <summary>The scenes in memory. They load in a later frame, never inside the call that asks for them.</summary>
public static class Scenes
{
    private static readonly List<LoadedScene> Loaded = [];
    private static readonly Dictionary<string, Func<IEnumerable<SceneObject>>> Builders =
        new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Told of every scene that has just been loaded, before its objects come to life.</summary>
    public static event Action<LoadedScene>? SceneLoaded;

    /// <summary>All loaded scenes in the order of loading.</summary>
    public static IReadOnlyList<LoadedScene> All => Loaded;

    /// <summary>The scene that new objects go to.</summary>
    public static LoadedScene? Active { get; private set; }

    /// <summary>Names a scene that can be loaded and how its dormant root objects are built.</summary>
    public static void Register(string name, Func<IEnumerable<SceneObject>> build) => Builders[name] = build;

    /// <summary>Forgets how a scene is built; a loaded one stays.</summary>
    public static void Unregister(string name) => Builders.Remove(name);

    /// <summary>True when a scene of that name can be loaded.</summary>
    public static bool CanLoad(string name) => Builders.ContainsKey(name);

    /// <summary>Loads a scene next to the others, or alone in their place; null, with them as they are, when it cannot be built.</summary>
    public static AsyncOperation<LoadedScene?> Load(string name, bool alone = false)
    {
        var operation = new AsyncOperation<LoadedScene?>();
        Routines.Start(null, LoadSteps(name, alone, operation));
        return operation;
    }

    /// <summary>Unloads a scene with all its objects at the end of the frame.</summary>
    public static void Unload(LoadedScene scene)
    {
        if (!scene.IsLoaded)
        {
            return;
        }

        scene.IsLoaded = false;
        Loaded.Remove(scene);
        foreach (var root in scene.Roots)
        {
            root.Destroy();
        }

        if (Active == scene)
        {
            Active = Loaded.LastOrDefault();
        }
    }

    /// <summary>Makes a loaded scene the one that new objects go to.</summary>
    public static void Activate(LoadedScene scene) => Active = scene;

    /// <summary>The loaded scene of that name.</summary>
    public static LoadedScene? Find(string name) => Loaded.Find(scene => scene.Name == name);

    /// <summary>An empty scene, for tests and tools.</summary>
    public static LoadedScene AddEmpty(string name)
    {
        var scene = new LoadedScene(name);
        Loaded.Add(scene);
        Active ??= scene;
        return scene;
    }

    internal static void Reset()
    {
        foreach (var scene in Loaded.ToArray())
        {
            scene.IsLoaded = false;
            foreach (var root in scene.Roots.ToArray().Where(static root => !root.IsDestroyed))
            {
                root.DestroyNow();
            }
        }

        Loaded.Clear();
        Builders.Clear();
        Active = null;
        SceneLoaded = null;
    }

    private static IEnumerator<object?> LoadSteps(string name, bool alone, AsyncOperation<LoadedScene?> operation)
    {
        yield return null;
        operation.Complete(LoadNow(name, alone));
    }

    private static LoadedScene? LoadNow(string name, bool alone)
    {
        if (!Builders.TryGetValue(name, out var build))
        {
            GameLog.Error($"There is no scene {name}.");
            return null;
        }

        var (scene, before) = (new LoadedScene(name), Active);
        Active = scene;
        if (!Guarded.Run(() => build().ToList().ForEach(scene.Add)))
        {
            Active = before;
            return null;
        }

        if (alone)
        {
            foreach (var other in Loaded.ToArray())
            {
                Unload(other);
            }
        }

        Loaded.Add(scene);
        Guarded.Run(scene, static loaded => SceneLoaded?.Invoke(loaded));
        foreach (var root in scene.Roots.ToArray().Where(static root => !root.IsDestroyed))
        {
            root.Enliven();
        }

        Active = alone || before is null || !before.IsLoaded ? scene : before;
        return scene;
    }
}
