namespace Quorvel.Engine.World;

/// <summary>Gets told when a moving body touches something; both sides hear of it.</summary>
public interface IContactHandler
{
    /// <summary>A body entered a trigger: this object's collider and the other one, either of which may be the trigger.</summary>
    void OnTrigger(WorldCollider own, WorldCollider other);

    /// <summary>Two solid colliders met.</summary>
    void OnCollision(WorldCollider own, WorldCollider other);
}
