namespace Quorvel.Game.Framework;

public partial class SceneBase
{
    /// <summary>An object of this screen's scene.</summary>
    public SceneObject? Find(string name) => scene.Find(name);

    /// <summary>A new wrapper around an object of this screen's scene.</summary>
    public T? Find<T>(string name) where T : class => Find(name) is { } found ? WrapperFactory<T>.Wrap(found) : null;

    [Vocabulary]
    public View? FindView(string name) => Find<View>(name);

    [Vocabulary]
    public T? FindView<T>(string name) where T : View => Find<T>(name);

    /// <summary>A part that the scene must have.</summary>
    public T Need<T>(string name) where T : class => Find<T>(name) ?? throw (scene.IsLoaded
        ? new InvalidOperationException($"The scene {scene.Name} has no {name} for {GetType().Name}.")
        : new MissingReferenceException($"{GetType().Name} has closed and has no {name} any more."));

    /// <summary>Shows a text in a part that the scene must have.</summary>
    public void Write(string name, string text) => Need<TextView>(name).SetText(text);

    public View? GetContentView() => contentView;

    /// <summary>Puts a view in the place of the screen's content.</summary>
    public void SetContentView(View view)
    {
        contentView?.Destroy();
        view.SetParent(canvas.Transform, false);
        contentView = view;
    }

    /// <summary>Makes a template the screen's content.</summary>
    [Vocabulary]
    public void SetContentView(string path) => SetContentView(new View(path));

    public void AddView(View view) =>
        (contentView ?? throw new InvalidOperationException($"{GetType().Name} has no content yet.")).AddView(view);
}
