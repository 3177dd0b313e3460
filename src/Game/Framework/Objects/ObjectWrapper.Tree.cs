/*
 * Walks and changes the tree of transforms and leads from the objects found back to their
 * wrappers. The link is ObjectWrapperComponent: a wrapper's constructor sets it, so a later lookup
 * returns the same wrapper instead of making another.
 */
namespace Quorvel.Game.Framework;

public partial class ObjectWrapper
{
    public ObjectWrapper? GetParent() => Place.Parent is { } parent ? Of(parent.Object) : null;

    /// <summary>Puts an object that has no parent yet below this one.</summary>
    public virtual void AddChild(ObjectWrapper obj)
    {
        if (obj.Place.Parent is not null)
        {
            GameLog.Info("already parent");
            return;
        }

        // False keeps the local values: a child at (1, 0, 0) under an unturned, unscaled parent at
        // (5, 0, 0) lands at (6, 0, 0) in the world.
        obj.Place.SetParent(Place, false);
    }

    public virtual void RemoveChild(ObjectWrapper obj)
    {
        if (obj.Place.Parent == Place)
        {
            obj.Place.SetParent(null, false);
        }
    }

    /// <summary>
    /// Without a parent the flag is ignored and the local values are kept.
    /// </summary>
    public void SetParent(ObjectWrapper? parent, bool worldPositionStays) =>
        Place.SetParent(parent?.Place, parent is not null && worldPositionStays);

    public void SetParent(Transform? parent, bool worldPositionStays) =>
        Place.SetParent(parent, parent is not null && worldPositionStays);

    public int GetChildCount() => Place.Children.Count;

    public ObjectWrapper GetChildAt(int index) => Of(Place.Children[index].Object);

    /// <summary>The first object of that name below this one; null also when it has a wrapper of another class.</summary>
    public T? Find<T>(string name) where T : ObjectWrapper
    {
        if (Place.FindBelow(name) is not { } found)
        {
            return null;
        }

        // An existing wrapper is only cast, never replaced; an object without one gets a new T.
        return found.Get<ObjectWrapperComponent>()?.GetObject() is { } wrapper
            ? wrapper as T
            : WrapperFactory<T>.Wrap(found);
    }

    /// <summary>A part that the template must have.</summary>
    public T Need<T>(string name) where T : ObjectWrapper =>
        Find<T>(name) ?? throw new InvalidOperationException($"{obj.Name} has no {name} for {GetType().Name}.");

    /// <summary>
    /// Uses the field rather than obj, so a destroyed wrapper yields null instead of throwing.
    /// </summary>
    [Vocabulary]
    public T? FindInParents<T>() where T : class => _obj?.FindInParents<T>();

    public Transform GetTransform() => Place;

    private static ObjectWrapper Of(SceneObject item) =>
        item.Get<ObjectWrapperComponent>()?.GetObject() ?? new ObjectWrapper(item);
}
