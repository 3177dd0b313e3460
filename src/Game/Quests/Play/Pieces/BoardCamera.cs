using System.Numerics;
using Quorvel.Engine.Input;
using Quorvel.Engine.World;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Quests.Play;

/// <summary>The camera rig over the board. The further out it zooms, the more steeply it looks down.</summary>
public sealed class BoardCamera : ObjectWrapper
{
    public const float MIN_ORTHO_SIZE = 4;
    public const float MAX_ORTHO_SIZE = 10;
    public const float MIN_PITCH = 45;
    public const float MAX_PITCH = 90;

    private const float FirstYaw = -20;
    private const float ZoomPerPixel = 0.04f;
    private const float DegreesPerPixel = 0.4f;

    private readonly Camera camera;
    private readonly ObjectWrapper ctrlAngle;

    // Kept here, because the angles of a rig that looks straight down cannot be read back.
    private float _yaw = FirstYaw;

    public BoardCamera(SceneObject obj) : base(obj)
    {
        camera = Need<Camera>("Main Camera");
        ctrlAngle = Need<ObjectWrapper>("ctrl_angle");
        SetZoom(MIN_ORTHO_SIZE);
    }

    public float GetZoom() => camera.GetOrthoSize();

    public float GetYow() => _yaw;

    public void SetZoom(float zoom)
    {
        camera.SetOrthoSize(Math.Clamp(zoom, MIN_ORTHO_SIZE, MAX_ORTHO_SIZE));
        Aim();
    }

    public void SetYow(float yow)
    {
        _yaw = yow;
        Aim();
    }

    /// <summary>Two fingers zoom when their distance changes more than the first one moves; else they turn the board.</summary>
    public void Follow(Touch first, Touch second)
    {
        var firstBefore = first.Position - first.Delta;
        var closing = Vector2.Distance(firstBefore, second.Position - second.Delta) - Vector2.Distance(first.Position, second.Position);
        var way = first.Delta.Length();
        if (way < MathF.Abs(closing))
        {
            SetZoom(GetZoom() + (closing * ZoomPerPixel));
            return;
        }

        var centre = new Vector2(Display.Width / 2, Display.Height / 2);
        var isClockwise = Vector2.Cross(firstBefore - centre, first.Position - centre) < 0;
        SetYow(_yaw + ((isClockwise ? -way : way) * DegreesPerPixel));
    }

    /// <summary>The point of the ground that lies under a point of the screen.</summary>
    public Vector3 ToGround(Vector2 screen)
    {
        var ray = ((WorldCamera)camera).ToRay(screen);
        return ray.At(-ray.Origin.Y / ray.Direction.Y);
    }

    private void Aim() => ctrlAngle.SetRotation(
        float.Lerp(MIN_PITCH, MAX_PITCH, (GetZoom() - MIN_ORTHO_SIZE) / (MAX_ORTHO_SIZE - MIN_ORTHO_SIZE)), _yaw, 0);
}
