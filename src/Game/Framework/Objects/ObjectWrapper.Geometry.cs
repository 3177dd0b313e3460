/*
 * Reads and writes the wrapped object's place, turn and size straight through its transform, so
 * nothing is cached here. Plain names work in the parent's space, the Global ones in the world's.
 * The screen methods convert through a camera and give up with a logged error when there is none.
 * Place goes through obj, which throws once the wrapper is destroyed.
 */
using System.Numerics;
using Quorvel.Engine.World;

namespace Quorvel.Game.Framework;

public partial class ObjectWrapper
{
    public Vector3 GetPosition() => Place.LocalPosition;

    public void SetPosition(Vector3 position) => Place.LocalPosition = position;

    public void SetPosition(float x, float y, float z) => Place.LocalPosition = new(x, y, z);

    [Vocabulary]
    public float GetPosX() => Place.LocalPosition.X;

    public float GetPosY() => Place.LocalPosition.Y;

    public float GetPosZ() => Place.LocalPosition.Z;

    /// <summary>
    /// The position is a value, so one axis is changed by writing the whole vector back: (3, 4, 5)
    /// with x = 9 becomes (9, 4, 5).
    /// </summary>
    public void SetPosX(float x) => Place.LocalPosition = Place.LocalPosition with { X = x };

    public void SetPosY(float y) => Place.LocalPosition = Place.LocalPosition with { Y = y };

    public void SetPosZ(float z) => Place.LocalPosition = Place.LocalPosition with { Z = z };

    public Vector3 GetGlobalPosition() => Place.Position;

    public void SetGlobalPosition(Vector3 position) => Place.Position = position;

    public void SetGlobalRotation(Quaternion rotation) => Place.Rotation = rotation;

    public void SetRotation(Vector3 degrees) => Place.LocalEuler = degrees;

    public void SetRotation(float x, float y, float z) => Place.LocalEuler = new(x, y, z);

    public void SetRotation(Quaternion rotation) => Place.LocalRotation = rotation;

    public Vector3 GetRotationEuler() => Place.LocalEuler;

    public Quaternion GetRotation() => Place.LocalRotation;

    [Vocabulary]
    public float GetRotationX() => Place.LocalEuler.X;

    /// <summary>
    /// Particle overrides this overload to scale its whole tree; the vector overload reaches this
    /// object's transform only.
    /// </summary>
    public virtual void SetScale(float scale) => SetScale(new Vector3(scale));

    public void SetScale(Vector3 scale) => Place.LocalScale = scale;

    public Vector3 GetScale() => Place.LocalScale;

    public Vector3 GetGlobalScale() => Place.WorldScale;

    /// <summary>The place on the screen as a camera sees it; the main camera without one.</summary>
    public virtual Vector2 GetScreenPosition(WorldCamera? camera = null)
    {
        camera ??= WorldCamera.Main;
        if (camera is null)
        {
            GameLog.Error("GetScreenPosition main camera is not found");
            return Vector2.Zero;
        }

        var point = camera.ToScreenPoint(Place.Position);
        return new(point.X, point.Y);
    }

    /// <summary>Moves the object to a point of the screen, at the distance from the camera that it has now.</summary>
    public virtual void SetScreenPosition(Vector2 screenPos, WorldCamera? camera = null)
    {
        camera ??= WorldCamera.Main;
        if (camera is null)
        {
            GameLog.Error("SetScreenPosition main camera is not found");
            return;
        }

        var offset = Place.Position - camera.Transform.Position;
        // The distance must be measured the way the ray runs: along the view direction for
        // parallel rays, straight from the camera otherwise. With offset (3, 0, 4) and forward (0,
        // 0, 1) that is 4 or 5.
        var distance = camera.Orthographic ? Vector3.Dot(offset, camera.Transform.Forward) : offset.Length();
        Place.Position = camera.ToRay(screenPos).At(distance);
    }

    /// <summary>The box around the object's collider in the world; all zero without one.</summary>
    public (Vector3 Min, Vector3 Max) GetBounds() => obj.Get<WorldCollider>()?.Bounds ?? default;
}
