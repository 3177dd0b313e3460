namespace Quorvel.Engine;

public sealed partial class SceneObject
{
    /// <summary>
    /// Copies the object with everything below it to the root of the active scene. References inside the copied tree
    /// point to the copies; values and assets are taken over; everything else (callbacks, wrappers) starts afresh.
    /// </summary>
    public SceneObject Copy(Transform? parent = null)
    {
        var copy = CopyDormant();
        if (parent is null)
        {
            Scenes.Active?.Add(copy);
        }
        else
        {
            parent.AddBuilt(copy.Transform);
        }

        copy.Enliven();
        return copy;
    }

    /// <summary>A copy that belongs to no scene and does not live yet.</summary>
    internal SceneObject CopyDormant()
    {
        var pairs = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var copy = CopyTree(pairs);
        CopyComponents(pairs, takesOutside: true);
        return copy;
    }

    /// <param name="pairs">What is copied, with its counterpart.</param>
    /// <param name="takesOutside">Whether references to what lies outside the copied tree are taken over.</param>
    private static void CopyComponents(Dictionary<object, object> pairs, bool takesOutside)
    {
        foreach (var (source, target) in pairs)
        {
            // The transform is copied with the tree.
            if (source is Component part && part != part.Transform)
            {
                ComponentCopier.Copy(part, (Component)target, pairs, takesOutside);
            }
        }
    }

    private SceneObject CopyTree(Dictionary<object, object> pairs)
    {
        var copy = new SceneObject(Name, Transform is RectTransform, null) { Layer = Layer, _activeSelf = _activeSelf };
        copy.Transform.CopyPlace(Transform);
        pairs.Add(this, copy);
        pairs.Add(Transform, copy.Transform);
        foreach (var component in _components.Skip(1))
        {
            var twin = ComponentCopier.Create(component.GetType());
            twin.Attach(copy);
            copy._components.Add(twin);
            pairs.Add(component, twin);
        }

        foreach (var child in Transform.Children)
        {
            copy.Transform.AddBuilt(child.Object.CopyTree(pairs).Transform);
        }

        return copy;
    }
}
