using System.Numerics;

namespace Quorvel.Engine.World;

/// <summary>Where a camera stands, and how it throws the world onto its part of the screen or texture.</summary>
internal readonly struct CameraView
{
    private const float Degree = MathF.PI / 180;

    private readonly Quaternion _toView;
    private readonly bool _isFlat;
    private readonly float _near;
    private readonly float _far;

    public CameraView(WorldCamera camera)
    {
        Eye = camera.Transform.Position;
        Rotation = camera.Transform.Rotation;
        _toView = Quaternion.Conjugate(Rotation);
        _isFlat = camera.Orthographic;
        _near = camera.Near;
        _far = camera.Far;
        var size = camera.Target is { } target ? new Vector2(target.Width, target.Height) : new(Display.Width, Display.Height);
        Area = new(camera.Viewport.Min * size, camera.Viewport.Size * size);
        PixelsPerUnit = Area.Height / 2 / (_isFlat ? camera.OrthographicSize : MathF.Tan(camera.FieldOfView * Degree / 2));
    }

    public Vector3 Eye { get; }

    public Quaternion Rotation { get; }

    /// <summary>The pixels that the camera fills.</summary>
    public Rectangle Area { get; }

    /// <summary>Pixels that one unit covers, at a distance of one unit where distance matters.</summary>
    public float PixelsPerUnit { get; }

    /// <summary>World to clip space: x, y and z from -1 to 1 after division, z growing away.</summary>
    public Matrix4x4 ViewProjection
    {
        get
        {
            var (depth, scale) = (_far - _near, new Vector2(PixelsPerUnit * 2) / Area.Size);
            var projection = _isFlat
                ? new Matrix4x4(scale.X, 0, 0, 0, 0, scale.Y, 0, 0, 0, 0, 2 / depth, 0, 0, 0, -(_far + _near) / depth, 1)
                : new(scale.X, 0, 0, 0, 0, scale.Y, 0, 0, 0, 0, (_far + _near) / depth, 1, 0, 0, -2 * _far * _near / depth, 0);
            return Matrix4x4.CreateTranslation(-Eye) * Matrix4x4.CreateFromQuaternion(_toView) * projection;
        }
    }

    /// <summary>The distance of a point along the view.</summary>
    public float DepthOf(Vector3 world) => Vector3.Transform(world - Eye, _toView).Z;

    /// <summary>Pixels that one unit covers at a distance.</summary>
    public float PixelsPerUnitAt(float depth) => _isFlat ? PixelsPerUnit : PixelsPerUnit / Math.Max(depth, _near);

    public Vector3 ToScreenPoint(Vector3 world)
    {
        var point = Vector3.Transform(world - Eye, _toView);
        return new(Area.Centre + (new Vector2(point.X, point.Y) * PixelsPerUnit / Divisor(point.Z)), point.Z);
    }

    public Vector3 ToWorldPoint(Vector3 screen)
    {
        var offset = (new Vector2(screen.X, screen.Y) - Area.Centre) / PixelsPerUnit * Divisor(screen.Z);
        return Eye + Vector3.Transform(new(offset, screen.Z), Rotation);
    }

    public Ray ToRay(Vector2 screen)
    {
        var offset = (screen - Area.Centre) / PixelsPerUnit;
        return _isFlat
            ? new(Eye + Vector3.Transform(new(offset, 0), Rotation), Vector3.Transform(Vector3.UnitZ, Rotation))
            : new(Eye, Vector3.Normalize(Vector3.Transform(new(offset, 1), Rotation)));
    }

    /// <summary>What distance does to sizes. A point beside the eye lies far off the screen, but has a place.</summary>
    private float Divisor(float depth) => _isFlat ? 1 : MathF.Abs(depth) > 1e-5f ? depth : 1e-5f;
}
