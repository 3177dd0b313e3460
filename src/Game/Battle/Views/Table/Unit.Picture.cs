using System.Numerics;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.World;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Views;

public partial class Unit
{
    private const float PictureScale = 1.2f;
    private static readonly Vector3 UntrimmedOffset = new(0, 2.56f, 0);

    private readonly ObjectWrapper offset;
    private readonly ObjectWrapper ctrl;
    private readonly SpriteObject image;
    private readonly SpriteObject flash;
    private readonly (SpriteObject Left, SpriteObject Right) halves;

    /// <summary>Where the unit can be touched.</summary>
    protected BoxCollider collider { get; }

    /// <summary>The picture's middle on the screen.</summary>
    public Vector3 GetCenterPosition() => new(image.GetScreenPosition(), 0);

    public Vector3 GetCenterGlobal() => image.GetGlobalPosition();

    public float GetUnitScale() => ctrl.GetScale().X;

    /// <summary>Shows a picture with its standing point on the unit's origin.</summary>
    public void SetImageSource(string path, bool updateTargetIcon)
    {
        var source = AssetManager.Load<Sprite>(path);
        var sprite = Slice(source, 0, 1);
        image.SetImageSource(sprite);
        flash.SetImageSource(sprite);
        effNavi.SetImageSource(sprite);
        halves.Left.SetImageSource(Slice(source, 0, 0.5f));
        halves.Right.SetImageSource(Slice(source, 0.5f, 0.5f));

        if (sprite is not null && TrimmingData.Get(Path.GetFileName(path)) is { } trimming)
        {
            var shift = (trimming.standCenter - Vector2.Truncate(sprite.Size / 2)) / Sprite.PixelsPerUnit;
            ctrl.SetScale(trimming.unitScale * PictureScale);
            offset.SetPosition(-shift.X, shift.Y, 0);
        }
        else
        {
            ctrl.SetScale(PictureScale);
            offset.SetPosition(UntrimmedOffset);
        }

        if (updateTargetIcon)
        {
            // Measured on the loaded sprite, which keeps its traced outline.
            var (min, max) = source?.Outline.Bounds ?? default;
            collider.Centre = ((min + max) / 2) - new Vector3(source?.Place.Centre ?? default, 0);
            effNavi.SetTargetIconCenter(collider.Centre.X, collider.Centre.Y, 0);
        }
    }

    /// <summary>Lets solid scenery hide the figure.</summary>
    public void EnableZTest(bool enabled)
    {
        image.GetMaterial().DepthTest = enabled;
        effNavi.EnableZTest(enabled);
    }

    /// <summary>An upright strip of a picture, in parts of its width, that hangs on the middle of the whole.</summary>
    private static Sprite? Slice(Sprite? whole, float from, float width) => whole is null
        ? null
        : new(whole.Name, whole.Texture, new(whole.Part.X + (whole.Part.Width * from), whole.Part.Y, whole.Part.Width * width, whole.Part.Height))
        {
            Size = whole.Size with { X = whole.Size.X * width },
            Pivot = new((0.5f - from) / width, 0.5f),
        };
}
