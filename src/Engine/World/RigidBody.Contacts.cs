/*
 * Handles contacts after a body's step has moved it, comparing the bounds of its collider with
 * those of the other running ones. Where neither is a trigger, StopAt pushes the body out and
 * slows it. Handlers on both objects hear of a contact when it begins, not while it lasts.
 */
using System.Numerics;

namespace Quorvel.Engine.World;

public sealed partial class RigidBody
{
    // How fast touching something takes spin and sliding away, a second.
    private const float Grip = 6;

    /// <summary>
    /// Colliders in contact now. One leaves when the boxes part or it stops running, so that a new
    /// touch is told again.
    /// </summary>
    [NotCopied] private readonly List<WorldCollider> _touched = [];

    /// <summary>Tells of new contacts and keeps the body out of what is solid.</summary>
    private void Touch(float seconds)
    {
        _touched.RemoveAll(static other => !other.IsRunning);
        if (Get<WorldCollider>() is not { IsRunning: true } own)
        {
            return;
        }

        var colliders = WorldColliders.Running;
        // A handler may disable this body, which ends the loop.
        for (var i = 0; i < colliders.Count && IsRunning; i++)
        {
            var other = colliders[i];
            if (other == own)
            {
                continue;
            }

            // Bounds are read anew each time, as StopAt may have moved the body.
            var overlap = Overlap(own.Bounds, other.Bounds);
            if (overlap is not { } way)
            {
                _touched.Remove(other);
                continue;
            }

            var isSolid = !own.IsTrigger && !other.IsTrigger;
            if (isSolid)
            {
                StopAt(way, seconds);
            }

            if (!_touched.Contains(other))
            {
                _touched.Add(other);
                Tell(own, other, isSolid);
                Tell(other, own, isSolid);
            }
        }
    }

    private void StopAt(Vector3 way, float seconds)
    {
        Transform.Position += way;
        var outward = Vector3.Normalize(way);
        var speed = Vector3.Dot(Velocity, outward);
        if (speed < 0)
        {
            // Slow falls end at once, or the body would tremble for ever.
            var isFast = -speed > 20 * StillSpeed;
            // At 5 units a second inward and Bounce 0.3, taking away 1.3 times the speed leaves
            // 1.5 outward. Up to 1 unit a second, nothing is left.
            Velocity -= outward * speed * (isFast ? 1 + Bounce : 1);
        }

        var slower = Math.Max(0, 1 - (Grip * seconds));
        var along = Velocity - (outward * Vector3.Dot(Velocity, outward));
        // Slows only sliding along the surface; the bounce stays whole.
        Velocity -= along * (1 - slower);
        AngularVelocity *= slower;
    }

    /// <summary>The shortest way out of another box; null when the boxes lie apart.</summary>
    private static Vector3? Overlap((Vector3 Min, Vector3 Max) own, (Vector3 Min, Vector3 Max) other)
    {
        // The ways out towards plus and minus on each axis. Own 0 to 2 against 1.5 to 4 gives 4
        // and 0.5, so the way is -0.5. Boxes that merely touch count as apart.
        var (up, down) = (other.Max - own.Min, own.Max - other.Min);
        Vector3? shortest = null;
        for (var axis = 0; axis < 3; axis++)
        {
            if (up[axis] <= 0 || down[axis] <= 0)
            {
                return null;
            }

            var way = Vector3.Zero;
            way[axis] = up[axis] < down[axis] ? up[axis] : -down[axis];
            shortest = shortest is { } known && known.Length() <= way.Length() ? known : way;
        }

        return shortest;
    }

    private static void Tell(WorldCollider own, WorldCollider other, bool isSolid)
    {
        // Loops over a copy, so that handlers may add or remove components.
        foreach (var handler in own.Object.Components.OfType<IContactHandler>().ToArray())
        {
            Guarded.Run(handler, (own, other, isSolid), static (h, contact) =>
            {
                if (contact.isSolid)
                {
                    h.OnCollision(contact.own, contact.other);
                }
                else
                {
                    h.OnTrigger(contact.own, contact.other);
                }
            });
        }
    }
}
