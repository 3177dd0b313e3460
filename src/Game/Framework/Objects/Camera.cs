using System.Numerics;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.World;

namespace Quorvel.Game.Framework;

/// <summary>A camera in the world.</summary>
public class Camera : ObjectWrapper
{
    private readonly WorldCamera camera;

    public Camera(SceneObject obj) : base(obj) => camera = obj.GetOrAdd<WorldCamera>();

    public Camera(string path) : this(CopyTemplate(path))
    {
    }

    public static implicit operator WorldCamera(Camera camera) => camera.camera;

    /// <summary>Switches the camera itself on or off.</summary>
    public override void SetEnabled(bool enabled) => camera.Enabled = enabled;

    /// <summary>A point of the screen, with z the distance from the camera, in the world.</summary>
    public Vector3 ScreenToWorldPoint(Vector3 point) => camera.ToWorldPoint(point);

    /// <summary>Sets the vertical field of view in degrees.</summary>
    public void SetFov(float fov) => camera.FieldOfView = fov;

    public float GetFov() => camera.FieldOfView;

    /// <summary>Sets half the height that an orthographic camera sees.</summary>
    public void SetOrthoSize(float size) => camera.OrthographicSize = size;

    public float GetOrthoSize() => camera.OrthographicSize;

    /// <summary>Sets the layers that the camera sees, one bit each.</summary>
    public void SetCullingMask(int mask) => camera.CullingMask = mask;

    public void SetClearFlags(ClearMode flags) => camera.Clear = flags;
}
