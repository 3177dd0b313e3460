namespace Quorvel.Game.Framework;

/// <summary>Base of the services that live in the resident scene "modules". Screens wait until all of them have started.</summary>
public abstract class Module : Behaviour
{
    private static readonly List<Module> modules = [];

    private bool isLoaded;

    public static bool IsLoaded() => modules.Count > 0 && modules.TrueForAll(static module => module.isLoaded);

    /// <summary>An object of the module's own scene.</summary>
    public SceneObject? Find(string name) => Object.Scene?.Find(name);

    /// <summary>A new wrapper around an object of the module's own scene.</summary>
    public T? Find<T>(string name) where T : class => Find(name) is { } found ? WrapperFactory<T>.Wrap(found) : null;

    [Vocabulary]
    public View? FindView(string name) => Find<View>(name);

    [Vocabulary]
    public T? FindView<T>(string name) where T : View => Find<T>(name);

    /// <summary>A part that the module's scene must have.</summary>
    public T Need<T>(string name) where T : class =>
        Find<T>(name) ?? throw new InvalidOperationException($"The resident scene has no {name} for {GetType().Name}.");

    public static void Reset() => modules.Clear();

    protected override void OnStart()
    {
        modules.Add(this);
        isLoaded = true;
    }

    protected override void OnDestroyed()
    {
        isLoaded = false;
        modules.Remove(this);
    }
}
