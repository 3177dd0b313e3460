namespace Quorvel.Game.Framework;

public partial class View
{
    /// <summary>This view when its object bears the name, else a new view around the first object found below.</summary>
    public View? FindView(string name) => content.Name == name ? this : FindView<View>(name);

    public T? FindView<T>(string name) where T : View => Find<T>(name);

    /// <summary>A part that the template must have.</summary>
    public T Need<T>(string name) where T : class =>
        Find<T>(name) ?? throw new InvalidOperationException($"{content.Name} has no {name} for {GetType().Name}.");

    /// <summary>Shows a text in a part that the template must have.</summary>
    public void Write(string name, string text) => Need<TextView>(name).SetText(text);

    /// <summary>The component of the first direct child of that name.</summary>
    [Vocabulary]
    public T? FindUI<T>(string name) where T : class
    {
        foreach (var child in rect.Children)
        {
            if (child.Object.Name == name)
            {
                return child.Object.Get<T>();
            }
        }

        return null;
    }

    public T? FindInParents<T>() where T : class => _content?.FindInParents<T>();

    public View? GetParent() => rect.Parent is { } parent ? Of(parent.Object) : null;

    public int GetChildCount() => rect.Children.Count;

    public View GetChildAt(int index) => Of(rect.Children[index].Object);

    public void SetParent(Transform? parent, bool worldPositionStays) => rect.SetParent(parent, worldPositionStays);

    public void SetParent(View? parent, bool worldPositionStays) =>
        rect.SetParent(parent?.rect, parent is not null && worldPositionStays);

    /// <summary>Puts a view that has no parent yet below this one, on top of the other children.</summary>
    public virtual void AddView(View view) => Adopt(view);

    /// <summary>Puts a view that has no parent yet at a place among the children.</summary>
    public virtual void AddView(View view, int index)
    {
        if (Adopt(view))
        {
            view.SetSiblingIndex(index);
        }
    }

    public virtual void RemoveView(View view)
    {
        if (view.rect.Parent == rect)
        {
            view.rect.SetParent(null, false);
        }
    }

    /// <summary>The place among the siblings; later ones are drawn on top.</summary>
    public void SetSiblingIndex(int index) => rect.SiblingIndex = index;

    protected T? Find<T>(string name) where T : class =>
        rect.FindBelow(name) is { } found ? WrapperFactory<T>.Wrap(found) : null;

    private bool Adopt(View view)
    {
        if (view.rect.Parent is not null)
        {
            GameLog.Info("already parent");
            return false;
        }

        view.rect.SetParent(rect, false);
        return true;
    }
}
