/*
 * Flies an icon with a trail across the screen and calls back on arrival. It hangs on the given
 * camera and is reused: inactive between flights, it starts from wherever it was last placed, so
 * callers set icon and screen position before Play.
 */
using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Engine.World;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Quests.Play;

/// <summary>An icon that flies over the screen into its counter.</summary>
public sealed class ItemTrailEffect : ObjectWrapper
{
    private const float Size = 0.6f;

    private readonly Camera camera;
    private readonly SpriteObject sprite = new();

    public ItemTrailEffect(Camera camera) : base(new SceneObject(nameof(ItemTrailEffect)))
    {
        this.camera = camera;
        SetIcon("board/item/Textures/tbox1");
        sprite.SetOrderInLayer(1);
        AddChild(sprite);
        AddChild(new("board/effects/Prefabs/Eff_ItemTrail_00001000_Normal"));
        SetActive(false);
        SetLayer("BattleEffect", recursive: true);
        // Position is local to the camera from here on, so the next line puts the icon ten units
        // along its axis.
        SetParent(camera, worldPositionStays: false);
        SetPosition(0, 0, 10);
    }

    public void SetIcon(string path) => sprite.SetImageSource(path);

    public override Vector2 GetScreenPosition(WorldCamera? camera = null) => base.GetScreenPosition(camera ?? this.camera);

    public override void SetScreenPosition(Vector2 screenPos, WorldCamera? camera = null) =>
        base.SetScreenPosition(screenPos, camera ?? this.camera);

    /// <summary>Swings out, away from the target, and then into it.</summary>
    public void Play(Vector2 pos, Action callback)
    {
        var (start, target) = (new Vector3(GetScreenPosition(), 0), new Vector3(pos, 0));
        // The middle point lies half-way across but on the far side in height: from (100, 100) to
        // (300, 500) it is (200, -100).
        var path = new SplinePath(start, start, start + ((target - start) * new Vector3(0.5f, -0.5f, 0)), target, target);
        SetActive(true);
        // The last flight ended at a tenth, so the size is set anew.
        SetScale(Size);
        // Delay and duration add up to the half second of the flight, so it is smallest on
        // arrival.
        Tweens.Scale(this, new(0.1f), 0.3f).Delay(0.2f);
        Tweens.Value(this, 0, 1, 0.5f, part => SetScreenPosition(path.At(part).AsVector2())).Then(() =>
        {
            SetActive(false);
            callback();
        });
    }
}
