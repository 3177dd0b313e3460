using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>A view over one picture.</summary>
public abstract class GraphicView<T> : View where T : Graphic, new()
{
    protected GraphicView(SceneObject obj) : base(obj) => img = obj.GetOrAdd<T>();

    protected T img { get; }

    /// <summary>A disabled picture lets pointers through to what lies behind.</summary>
    public override void SetEnabled(bool enabled)
    {
        base.SetEnabled(enabled);
        img.CatchesPointers = enabled;
    }

    public void SetColor(Colour color) => img.Colour = color;

    public void SetColorAlpha(float alpha) => img.Colour = img.Colour.WithAlpha(alpha);

    /// <summary>Has the picture made anew, after a mesh effect on it changed.</summary>
    public void SetVerticesDirty() => img.SetVerticesDirty();

    public void SetMaterial(Material? material) => img.Material = material;

    [Vocabulary]
    public Material? GetMaterial() => img.Material;
}
