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

    /// <summary>The look of a unit that cannot act.</summary>
    private static readonly Colour RestingTint = new(0.78f, 0.74f, 0.9f);

    // In the picture's own coordinates.
    private Vector3 _crown;
    private Vector3 _chest;

    private readonly ObjectWrapper offset;
    private readonly ObjectWrapper ctrl;
    private readonly SpriteObject image;
    private readonly SpriteObject flash;
    private readonly (SpriteObject Left, SpriteObject Right) _halves;

    /// <summary>Where the unit can be touched.</summary>
    protected BoxCollider collider { get; }

    /// <summary>The picture's middle on the screen.</summary>
    public Vector3 GetCenterPosition() => new(image.GetScreenPosition(), 0);

    public Vector3 GetCenterGlobal() => image.GetGlobalPosition();

    /// <summary>Just above the head.</summary>
    public Vector3 GetCrownGlobal() => image.GetTransform().ToWorldPoint(_crown);

    /// <summary>Below the face.</summary>
    public Vector3 GetChestGlobal() => image.GetTransform().ToWorldPoint(_chest);

    /// <summary>Where on the screen the face is, measured like <see cref="View.GetScreenRect"/>.</summary>
    public Rectangle GetFaceRect()
    {
        var (crown, chest) = (OnScreen(GetCrownGlobal()), OnScreen(GetChestGlobal()));
        var size = new Vector2(0.6f * Vector2.Distance(crown, chest));
        return new(((crown + chest) / 2) - (size / 2), size);

        static Vector2 OnScreen(Vector3 place)
        {
            var point = WorldCamera.Main?.ToScreenPoint(place) ?? default;
            return new(point.X, Display.Height - point.Y);
        }
    }

    /// <summary>Whether a point of the screen, counted from the bottom, lies on the figure, even while that takes no touches.</summary>
    public bool IsAt(Vector2 point) => WorldCamera.Main is { } camera && collider.Hit(camera.ToRay(point)) is not null;

    public float GetUnitScale() => ctrl.GetScale().X;

    /// <summary>Dims the figure while it has nothing to do.</summary>
    public void SetResting(bool resting)
    {
        image.SetColor((resting ? RestingTint : Colour.White).WithAlpha(image.GetAlpha()));
        image.GetMaterial().Grey = resting ? 0.5f : 0;
    }

    /// <summary>Shows a picture with its standing point on the unit's origin.</summary>
    public void SetImageSource(string path, bool updateTargetIcon)
    {
        var source = AssetManager.Load<Sprite>(path);
        var sprite = Slice(source, 0, 1);
        image.SetImageSource(sprite);
        flash.SetImageSource(sprite);
        effNavi.SetImageSource(sprite);
        _halves.Left.SetImageSource(Slice(source, 0, 0.5f));
        _halves.Right.SetImageSource(Slice(source, 0.5f, 0.5f));

        if (sprite is not null && TrimmingData.Get(Path.GetFileName(path)) is { } trimming)
        {
            ctrl.SetScale(trimming.unitScale * PictureScale);
            offset.SetPosition(-FromMiddle(trimming.standCenter));
            _crown = FromMiddle(trimming.iconCenter - new Vector2(0, trimming.iconSize / 2f));
            _chest = FromMiddle(Vector2.Lerp(trimming.iconCenter, trimming.standCenter, 0.66f));
        }
        else
        {
            ctrl.SetScale(PictureScale);
            offset.SetPosition(UntrimmedOffset);
            (_crown, _chest) = (UntrimmedOffset / 2, Vector3.Zero);
        }

        Vector3 FromMiddle(Vector2 pixel) =>
            new Vector3(pixel - Vector2.Truncate(sprite.Size / 2), 0) * new Vector3(1, -1, 0) / Sprite.PixelsPerUnit;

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
