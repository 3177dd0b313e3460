/*
 * Tests rays against an axis-aligned box in the object's own space, narrowing the ray's stretch
 * between three pairs of faces. Centre and Size each fall back on Shown, which is looked up at
 * every read, so an unset value follows a changed sprite or mesh.
 */
using System.Numerics;

namespace Quorvel.Engine.World;

/// <summary>A box. What is not set follows the sprite or mesh on the same object.</summary>
public sealed class BoxCollider : WorldCollider
{
    private Vector3? _centre;
    private Vector3? _size;

    /// <summary>The middle in the object's own space.</summary>
    public Vector3 Centre
    {
        get => _centre ?? (Shown.Min + Shown.Max) / 2;
        set => _centre = value;
    }

    /// <summary>The lengths of the edges in the object's own space.</summary>
    public Vector3 Size
    {
        get => _size ?? Shown.Max - Shown.Min;
        set => _size = value;
    }

    /// <inheritdoc/>
    public override (Vector3 Min, Vector3 Max) Bounds => Enclose(Centre - (Size / 2), Centre + (Size / 2));

    /// <summary>
    /// The sprite goes before the mesh and gives a box without depth; with neither it is a unit
    /// cube about the origin.
    /// </summary>
    private (Vector3 Min, Vector3 Max) Shown =>
        Get<WorldSprite>()?.Sprite?.Place is { } place ? (new(place.Min, 0), new(place.Max, 0))
        : Get<WorldMesh>()?.Mesh?.Bounds ?? (new(-0.5f), new(0.5f));

    private protected override (float Distance, Vector3 Normal)? HitLocal(in Ray ray)
    {
        var (centre, half) = (Centre, Size / 2);
        // A ray that starts inside keeps these: distance 0 and a normal against its direction.
        var (enter, leave, normal) = (0f, float.PositiveInfinity, -ray.Direction);
        for (var axis = 0; axis < 3; axis++)
        {
            var (from, step) = (ray.Origin[axis] - centre[axis], ray.Direction[axis]);
            if (step == 0)
            {
                if (MathF.Abs(from) > half[axis])
                {
                    return null;
                }

                continue;
            }

            // The sign of step picks the face met first: half 1, from -3 and step 1 give near 2,
            // far 4 and normal -1.
            var near = (-MathF.CopySign(half[axis], step) - from) / step;
            var far = (MathF.CopySign(half[axis], step) - from) / step;
            if (near > enter)
            {
                enter = near;
                normal = Vector3.Zero;
                normal[axis] = -MathF.Sign(step);
            }

            leave = Math.Min(leave, far);
        }

        return enter <= leave ? (enter, normal) : null;
    }
}
