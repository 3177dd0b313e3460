using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>Shows a sprite.</summary>
public class ImageView : GraphicView<ImageGraphic>
{
    public ImageView() : this(new SceneObject("ImageView", rect: true))
    {
    }

    public ImageView(SceneObject obj) : base(obj)
    {
    }

    public ImageView(string path) : this(Inflate(path))
    {
    }

    public virtual void SetImageSource(string? path) =>
        img.Sprite = path is null ? null : AssetManager.Load<Sprite>(path);

    /// <summary>Gives the view the size of its sprite.</summary>
    [Vocabulary]
    public void SetNativeSize() => img.SetNativeSize();

    /// <summary>How much of a gauge is filled, 0 to 1.</summary>
    public void SetFillAmount(float val) => img.FillAmount = val;
}
