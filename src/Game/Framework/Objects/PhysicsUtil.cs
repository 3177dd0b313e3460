/*
 * Passes contacts from an object's colliders to a listener through an adapter component added to
 * that object.
 */
using Quorvel.Engine.World;

namespace Quorvel.Game.Framework;

[Vocabulary]
public static class PhysicsUtil
{
    /// <summary>Hears what touches an object.</summary>
    public interface CollisionListener
    {
        void onTrigger(WorldCollider own, WorldCollider other);

        void onCollision(WorldCollider own, WorldCollider other);
    }

    /// <summary>
    /// Each call adds another adapter, so earlier listeners stay. The listener is set after the
    /// adapter is added, and until then contacts are dropped.
    /// </summary>
    public static void AddCollisionListener(SceneObject obj, CollisionListener listener) =>
        obj.Add<CollisionListenerAdapter>().listener = listener;

    public sealed class CollisionListenerAdapter : Behaviour, IContactHandler
    {
        internal CollisionListener? listener;

        public void OnTrigger(WorldCollider own, WorldCollider other) => listener?.onTrigger(own, other);

        public void OnCollision(WorldCollider own, WorldCollider other) => listener?.onCollision(own, other);
    }
}
