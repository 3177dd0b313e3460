using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

public partial class View
{
    private CanvasGroup? _canvasGroup;
    private bool visibled = true;
    private bool enabled = true;
    private float alpha = 1;

    private CanvasGroup Group => _canvasGroup ??= content.GetOrAdd<CanvasGroup>();

    /// <summary>Sets the object's own active flag and nothing else.</summary>
    public void SetActive(bool active) => content.SetActive(active);

    public bool IsActive() => content.ActiveSelf;

    public virtual void SetVisible(bool visibled)
    {
        this.visibled = visibled;
        // A view that is being dragged must stay active, or its drag would end.
        if (visibled || dragListener is null)
        {
            content.SetActive(visibled);
        }

        Group.Alpha = visibled ? alpha : 0;
        Group.BlocksPointers = visibled && enabled;
    }

    public bool GetVisible() => content.ActiveSelf && visibled;

    public bool IsVisible() => GetVisible();

    /// <summary>A disabled view lets touches through to what lies behind it.</summary>
    public virtual void SetEnabled(bool enabled)
    {
        this.enabled = enabled;
        if (visibled)
        {
            Group.BlocksPointers = enabled;
        }
    }

    public void SetAlpha(float alpha)
    {
        this.alpha = alpha;
        if (visibled)
        {
            Group.Alpha = alpha;
        }
    }

    public float GetAlpha() => alpha;

    public void SetLayer(int layer) => content.Layer = layer;

    [Vocabulary]
    public void SetLayer(string layer) => content.Layer = Layers.Number(layer);
}
