using System.Numerics;

namespace Quorvel.Engine.Input;

/// <summary>What lies under a point of the screen.</summary>
public readonly record struct PointerHit(SceneObject Object, World.WorldCamera? Camera, Vector3 WorldPoint);

/// <summary>Turns raw pointer input into events for the objects under the pointer, topmost first.</summary>
public static class PointerDispatcher
{
    /// <summary>Called by the window: a finger or the left mouse button went down.</summary>
    public static void Down(int pointer, Vector2 position) => throw new NotImplementedException();

    /// <summary>Called by the window: it moved.</summary>
    public static void Move(int pointer, Vector2 position) => throw new NotImplementedException();

    /// <summary>Called by the window: it was let go.</summary>
    public static void Up(int pointer, Vector2 position) => throw new NotImplementedException();

    /// <summary>Called by the window: the wheel was turned.</summary>
    public static void Wheel(Vector2 position, Vector2 amount) => throw new NotImplementedException();

    /// <summary>Everything under a screen point that catches pointers, topmost first.</summary>
    public static void HitAll(Vector2 position, List<PointerHit> hits) => throw new NotImplementedException();

    internal static void Dispatch()
    {
    }

    internal static void Forget()
    {
    }

    internal static void Reset()
    {
    }
}
