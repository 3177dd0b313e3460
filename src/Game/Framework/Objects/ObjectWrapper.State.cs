using Quorvel.Engine.World;

namespace Quorvel.Game.Framework;

public partial class ObjectWrapper
{
    /// <summary>Shows or hides the object and all below it. Hidden objects go on living.</summary>
    public void SetVisible(bool visibility) => component.SetVisible(visibility);

    /// <summary>The object's own wish, whatever its ancestors do.</summary>
    public bool GetVisible() => component.GetVisible();

    /// <summary>A disabled object is not met by pointers.</summary>
    public virtual void SetEnabled(bool enabled) => component.SetEnabled(enabled);

    public void SetLayer(string layer, bool recursive)
    {
        var number = Layers.Number(layer);
        obj.Layer = number;
        if (recursive)
        {
            foreach (var node in obj.FindAllBelow<Transform>())
            {
                node.Object.Layer = number;
            }
        }
    }

    [Vocabulary]
    public void SetSortingLayer(string layer)
    {
        foreach (var renderer in obj.FindAllBelow<WorldRenderer>())
        {
            renderer.SortingLayer = layer;
        }
    }

    [Vocabulary]
    public void SetOrderInLayer(int order)
    {
        foreach (var renderer in obj.FindAllBelow<WorldRenderer>())
        {
            renderer.OrderInLayer = order;
        }
    }

    public void AddOrderInLayer(int order)
    {
        foreach (var renderer in obj.FindAllBelow<WorldRenderer>())
        {
            renderer.OrderInLayer += order;
        }
    }
}
