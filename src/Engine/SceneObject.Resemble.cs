namespace Quorvel.Engine;

public sealed partial class SceneObject
{
    /// <summary>
    /// Makes this object and everything below it like another tree: its components, values and children, with references
    /// inside the tree pointing to the counterparts here. The object keeps its own name and place, and what ties it to others.
    /// </summary>
    public void Resemble(SceneObject model)
    {
        var pairs = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var wasActive = ActiveSelf;
        // Components must not run while they change, and take their new values up when they wake.
        SetActive(false);
        Match(model, pairs);
        CopyComponents(pairs, takesOutside: false);
        SetActive(wasActive);
    }

    private void Match(SceneObject model, Dictionary<object, object> pairs)
    {
        pairs.Add(model, this);
        pairs.Add(model.Transform, Transform);
        foreach (var component in model._components.Skip(1))
        {
            var type = component.GetType();
            pairs.Add(component, _components.Find(own => own.GetType() == type) ?? Add(ComponentCopier.Create(type)));
        }

        foreach (var child in Transform.Children.Where(child => FindChild(model, child.Object.Name) is null).ToList())
        {
            child.Object.DestroyNow();
        }

        foreach (var child in model.Transform.Children)
        {
            var twin = FindChild(this, child.Object.Name);
            if (twin is null)
            {
                twin = new(child.Object.Name, child is RectTransform);
                twin.Transform.SetParent(Transform, false);
            }

            twin.Transform.CopyPlace(child);
            twin.Layer = child.Object.Layer;
            twin.SetActive(child.Object.ActiveSelf);
            twin.Match(child.Object, pairs);
        }
    }

    private static SceneObject? FindChild(SceneObject parent, string name) =>
        parent.Transform.Children.FirstOrDefault(child => child.Object.Name == name)?.Object;
}
