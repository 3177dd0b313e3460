using Quorvel.Engine.Assets;

namespace Quorvel.Game.Framework;

/// <summary>
/// Wraps one UI object. Several wrappers may share an object; the first one made for it is told of its end, and the
/// newest one that overrides a per-frame hook gets the calls.
/// </summary>
public partial class View
{
    private static readonly string[] Hooks = [nameof(onUpdate), nameof(onLateUpdate)];

    private SceneObject? _content;
    private bool _isDestroyed;

    public View(SceneObject content) => Construct(content);

    public View(string path) : this(Inflate(path))
    {
    }

    /// <summary>A view without an object; <see cref="Inflate(string, View)"/> gives it one.</summary>
    public View()
    {
    }

    /// <summary>The wrapped object.</summary>
    public SceneObject content => _content ?? throw (_isDestroyed
        ? new MissingReferenceException($"{GetType().Name} was destroyed.")
        : new InvalidOperationException($"{GetType().Name} was never inflated."));

    protected RectTransform rect => content.UseRect();

    public static implicit operator SceneObject(View view) => view.content;

    /// <summary>Copies a template into the scene and makes the copy the object of a view.</summary>
    [Vocabulary]
    public static void Inflate(string path, View root) => root._content = Inflate(path);

    /// <summary>A plain view around a copy of the object and everything below it.</summary>
    public View Clone() => new(content.Copy());

    public void Destroy()
    {
        _content?.Destroy();
        (_content, _isDestroyed) = (null, true);
    }

    public void SetName(string name) => content.Name = name;

    public override string ToString() => _content?.Name ?? GetType().Name;

    public RectTransform GetTransform() => rect;

    /// <summary>The wrapper that was made first for an object, or a new plain one.</summary>
    internal static View Of(SceneObject item) => item.Get<ViewComponent>()?.GetView() ?? new View(item);

    internal void TellDestroyed() => onDestroy();

    internal void TellFrame() => onUpdate();

    internal void TellLateFrame() => onLateUpdate();

    /// <summary>A copy of a template, for the constructors of views that take a path.</summary>
    protected static SceneObject Inflate(string path) =>
        (AssetManager.Load<Template>(path) ?? throw new InvalidOperationException("Inflate Asset not found " + path)).Create();

    /// <summary>Runs when the object is destroyed.</summary>
    protected virtual void onDestroy()
    {
    }

    /// <summary>Runs once per frame while the object is active. Classes that do not override it cost nothing.</summary>
    protected virtual void onUpdate()
    {
    }

    /// <summary>Runs once per frame after everything has moved.</summary>
    protected virtual void onLateUpdate()
    {
    }

    private void Construct(SceneObject item)
    {
        _content = item;
        item.UseRect();
        var link = item.GetOrAdd<ViewComponent>();
        if (link.GetView() is null)
        {
            link.SetView(this);
        }

        if (FrameHooks.AreWanted(this, typeof(View), Hooks))
        {
            item.GetOrAdd<ViewUpdateComponent>().SetView(this);
        }
    }
}
