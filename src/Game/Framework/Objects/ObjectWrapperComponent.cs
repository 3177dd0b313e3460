using Quorvel.Engine.World;

namespace Quorvel.Game.Framework;

/// <summary>Leads from an object back to its wrapper and knows whether the wrapper wants it to be seen.</summary>
public sealed class ObjectWrapperComponent : Component
{
    private ObjectWrapper? obj;
    private bool visibility = true;

    public void SetObject(ObjectWrapper obj) => this.obj = obj;

    public ObjectWrapper? GetObject() => obj;

    public bool GetVisible() => visibility;

    /// <summary>Stores the wrapper's own wish and shows or hides the object and all below it accordingly.</summary>
    public void SetVisible(bool visible)
    {
        visibility = visible;
        Apply(Object, visible && AreAncestorsVisible());
    }

    /// <summary>Lets pointers meet the object or not.</summary>
    public void SetEnabled(bool enabled) => SetEnabled(Object, enabled);

    protected override void OnParentChanged() => SetVisible(visibility);

    protected override void OnDestroyed() => obj?.TellDestroyed();

    private bool AreAncestorsVisible()
    {
        for (var node = Transform.Parent; node is not null; node = node.Parent)
        {
            if (node.Object.Get<ObjectWrapperComponent>() is { visibility: false })
            {
                return false;
            }
        }

        return true;
    }

    private static void Apply(SceneObject item, bool visible)
    {
        if (item.Get<ObjectWrapperComponent>() is { } link)
        {
            visible &= link.visibility;
            if (item.Get<WorldRenderer>() is { } renderer)
            {
                renderer.Enabled = visible;
            }

            SetEnabled(item, visible);
            link.obj?.TellVisibility(visible);
        }

        foreach (var child in item.Transform.Children)
        {
            Apply(child.Object, visible);
        }
    }

    private static void SetEnabled(SceneObject item, bool enabled)
    {
        if (item.Get<WorldCollider>() is { } collider)
        {
            collider.Enabled = enabled;
        }
    }
}
