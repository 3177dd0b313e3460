using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Engine.Drawing;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>The rig that looks at the table: one camera for the table, one for effects over the screen, and the nodes that jolt both.</summary>
public sealed class BattleCamera : ObjectWrapper
{
    public const float SHAKE_SMALL = 1;
    public const float SHAKE_LARGE = 6;
    public const int MASK_NORMAL = 545;
    public const int MASK_UI = 544;
    public const int MODE_NORMAL = 0;
    public const int MODE_EVENT = 1;

    private const float LongestShake = 1.5f;
    private const float ScreenDistance = 20;

    /// <summary>So near to the eye, an effect of this scale looks as large as it does on the table.</summary>
    private const float ScreenScale = 0.34f;

    private readonly Camera camera;
    private readonly Camera camera3d;
    private readonly ObjectWrapper ctrlShake;
    private readonly ObjectWrapper ctrlEvent;

    public BattleCamera(SceneObject obj) : base(obj)
    {
        ctrlShake = Need<ObjectWrapper>("ctrl_shake");
        ctrlEvent = Need<ObjectWrapper>("ctrl_event");
        camera = Need<Camera>("Camera");
        camera3d = Need<Camera>("3DCamera");
    }

    public BattleCamera(string path) : this(CopyTemplate(path))
    {
    }

    public Camera GetMain() => camera;

    public float GetFov() => camera.GetFov();

    public void SetFov(float fov)
    {
        camera.SetFov(fov);
        camera3d.SetFov(fov);
    }

    [Vocabulary]
    public void SetMode(int mode)
    {
        if (mode is MODE_NORMAL or MODE_EVENT)
        {
            camera.SetCullingMask(mode == MODE_NORMAL ? MASK_NORMAL : MASK_UI);
            camera.SetClearFlags(mode == MODE_NORMAL ? ClearMode.Colour : ClearMode.Nothing);
        }
    }

    /// <summary>Shows an effect of the table at a point of the screen, over cards and avatars.</summary>
    public void PlaceOnScreen(ObjectWrapper effect, Vector2 screenPos)
    {
        effect.SetParent(ctrlShake, worldPositionStays: false);
        effect.SetLayer("Cutin", recursive: true);
        effect.SetGlobalRotation(Quaternion.Identity);
        effect.SetScale(ScreenScale);
        effect.SetPosition(0, 0, ScreenDistance);
        effect.SetScreenPosition(screenPos, camera);
    }

    /// <summary>Throws the view aside and lets it spring back.</summary>
    public void Shake(float force)
    {
        Tweens.Cancel(ctrlShake);
        var share = 0.4f + (0.2f * Random.Shared.NextSingle());
        var seconds = Math.Min(force, LongestShake);
        var start = new Vector3(RandomSign() * share, RandomSign() * (1 - share), 1) * force;
        ctrlShake.SetPosition(start);
        SpringBack(start.X, seconds * share, ctrlShake.SetPosX);
        SpringBack(start.Y, seconds * (1 - share), ctrlShake.SetPosY);
        SpringBack(start.Z, seconds * 0.6f, ctrlShake.SetPosZ);
    }

    /// <summary>Trembles until the next shake.</summary>
    public void Vibration(float force)
    {
        Tweens.Cancel(ctrlShake);
        ctrlShake.SetPosition(-0.5f * force, 0, 0);
        Tweens.Move(ctrlShake, new(force, 0, 0), 0.01f).Loop(-1, pingPong: true);
    }

    /// <summary>Tips the view the way a blow goes across the screen.</summary>
    public void RotAtk(Vector3 dir, float force)
    {
        Tweens.Cancel(ctrlEvent);
        ctrlEvent.SetRotation(Quaternion.Identity);
        if (dir == Vector3.Zero)
        {
            return;
        }

        var axis = Vector3.Normalize(new(dir.Y, -dir.X, dir.Z));
        ctrlEvent.SetRotation(Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(-0.5f)));
        Tweens.Spin(ctrlEvent, axis, 1, Math.Min(0.5f * force, 0.75f)).Ease(Easing.OutElastic)
            .Then(() => Tweens.Rotate(ctrlEvent, Vector3.Zero, 1).Ease(Easing.OutCubic));
    }

    private static int RandomSign() => Util.Rand(2) == 0 ? -1 : 1;

    private void SpringBack(float from, float seconds, Action<float> set) =>
        Tweens.Value(ctrlShake, from, 0, seconds, set).Ease(Easing.OutElastic);
}
