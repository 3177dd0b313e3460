using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>Hides what lies below it and outside, either of its rectangle or of its image's shape.</summary>
public class RectMask : View
{
    /// <summary>Cuts by the rectangle, which is cheaper.</summary>
    public const int MODE_FIRST = 0;

    /// <summary>Cuts by the image's shape, which also holds when the view is turned.</summary>
    public const int MODE_STRICT = 1;

    private readonly ImageGraphic img;
    private readonly ImageMask imgMask;
    private readonly RectClip rectMask;

    public RectMask(SceneObject obj) : base(obj)
    {
        img = obj.GetOrAdd<ImageGraphic>();
        imgMask = obj.GetOrAdd<ImageMask>();
        rectMask = obj.GetOrAdd<RectClip>();
    }

    public RectMask(string path) : this(Inflate(path))
    {
    }

    public void SetMode(int mode)
    {
        var isStrict = mode == MODE_STRICT;
        img.Enabled = isStrict;
        imgMask.Enabled = isStrict;
        rectMask.Enabled = !isStrict;
    }
}
