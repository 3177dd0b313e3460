using Quorvel.Engine.Assets;

namespace Quorvel.Game.Framework;

/// <summary>
/// Wraps one object of the world: a model, a sprite, an effect, a camera, a sound, or a group of them. The counterpart of
/// <see cref="View"/> for everything that lies on no canvas.
/// </summary>
public partial class ObjectWrapper
{
    private static readonly string[] Hooks = [nameof(onUpdate), nameof(onLateUpdate), nameof(onEnable)];

    private readonly ObjectWrapperComponent component;
    private SceneObject? _obj;

    public ObjectWrapper(SceneObject obj)
    {
        _obj = obj;
        // A copied object brings a link that names no wrapper yet.
        component = obj.Get<ObjectWrapperComponent>() is { } link && link.GetObject() is null
            ? link
            : obj.Add<ObjectWrapperComponent>();
        component.SetObject(this);
        if (FrameHooks.AreWanted(this, typeof(ObjectWrapper), Hooks))
        {
            obj.GetOrAdd<ObjectWrapperUpdateComponent>().SetObject(this);
        }
    }

    public ObjectWrapper(string path) : this(CopyTemplate(path))
    {
    }

    /// <summary>The wrapped object.</summary>
    public SceneObject obj => _obj ?? throw new MissingReferenceException($"{GetType().Name} was destroyed.");

    private Transform Place => obj.Transform;

    public static implicit operator SceneObject(ObjectWrapper wrapper) => wrapper.obj;

    /// <summary>A plain wrapper around a copy of the object and everything below it.</summary>
    public ObjectWrapper Clone() => new(obj.Copy());

    public void Destroy()
    {
        _obj?.Destroy();
        _obj = null;
    }

    public void SetName(string name) => obj.Name = name;

    public override string ToString() => _obj?.Name ?? GetType().Name;

    public void SetActive(bool active) => obj.SetActive(active);

    public bool IsActive() => obj.ActiveSelf;

    internal void TellDestroyed() => onDestroy();

    internal void TellFrame() => onUpdate();

    internal void TellLateFrame() => onLateUpdate();

    internal void TellEnabled() => onEnable();

    internal void TellVisibility(bool visible) => onVisibilityChanged(visible);

    /// <summary>Runs when the object is destroyed.</summary>
    protected virtual void onDestroy()
    {
    }

    /// <summary>Runs once per frame while the object is active. Classes that override no such hook cost nothing.</summary>
    protected virtual void onUpdate()
    {
    }

    /// <summary>Runs once per frame after everything has moved.</summary>
    protected virtual void onLateUpdate()
    {
    }

    /// <summary>Runs each time the object becomes active again.</summary>
    protected virtual void onEnable()
    {
    }

    /// <summary>Runs each time the object is shown or hidden, be it through an ancestor.</summary>
    protected virtual void onVisibilityChanged(bool visible)
    {
    }

    /// <summary>A copy of a template, for the constructors of wrappers that take a path.</summary>
    protected static SceneObject CopyTemplate(string path) =>
        (AssetManager.Load<Template>(path) ?? throw new InvalidOperationException("Asset not found " + path)).Create();
}
