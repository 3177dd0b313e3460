using System.Numerics;

namespace Quorvel.Engine.Input;

/// <summary>Finds the objects of one kind under a point of the screen.</summary>
internal interface IHitSource
{
    /// <summary>Adds everything that catches pointers there, for each camera the topmost first.</summary>
    void HitAll(Vector2 position, List<PointerHit> hits);
}
