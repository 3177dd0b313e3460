using System.Numerics;

namespace Quorvel.Engine.Animation;

/// <summary>Starts and ends changes of values over time. A tween ends silently with its object.</summary>
public static class Tweens
{
    /// <summary>Any number; each step gets the value, the last one the exact end.</summary>
    public static Tween Value(SceneObject? owner, float from, float to, float seconds, Action<float> step) => throw new NotImplementedException();

    /// <summary>Local position.</summary>
    public static Tween Move(SceneObject item, Vector3 to, float seconds) => throw new NotImplementedException();

    /// <summary>World position.</summary>
    public static Tween MoveWorld(SceneObject item, Vector3 to, float seconds) => throw new NotImplementedException();

    /// <summary>World position along a smooth path through points.</summary>
    public static Tween MoveAlong(SceneObject item, IReadOnlyList<Vector3> path, float seconds) => throw new NotImplementedException();

    /// <summary>Anchored position.</summary>
    public static Tween MoveAnchored(SceneObject item, Vector2 to, float seconds) => throw new NotImplementedException();

    /// <summary>Local scale.</summary>
    public static Tween Scale(SceneObject item, Vector3 to, float seconds) => throw new NotImplementedException();

    /// <summary>Local turn to angles in degrees.</summary>
    public static Tween Rotate(SceneObject item, Vector3 toEuler, float seconds) => throw new NotImplementedException();

    /// <summary>A turn by degrees about a local axis, also more than once around.</summary>
    public static Tween Spin(SceneObject item, Vector3 axis, float degrees, float seconds) => throw new NotImplementedException();

    /// <summary>Size delta of a rectangle.</summary>
    public static Tween Size(SceneObject item, Vector2 to, float seconds) => throw new NotImplementedException();

    /// <summary>Alpha of the canvas group, or of the graphic or renderer when there is no group.</summary>
    public static Tween Alpha(SceneObject item, float to, float seconds) => throw new NotImplementedException();

    /// <summary>Colour of the graphic or renderer.</summary>
    public static Tween Colour(SceneObject item, Drawing.Colour to, float seconds) => throw new NotImplementedException();

    /// <summary>Ends a tween where it is; with <paramref name="complete"/> its callback still runs, at once. 0 is ignored.</summary>
    public static void Cancel(int id, bool complete = false) => throw new NotImplementedException();

    /// <summary>Ends every tween of an object.</summary>
    public static void Cancel(SceneObject item, bool complete = false) => throw new NotImplementedException();

    /// <summary>True while the tween runs or waits.</summary>
    public static bool IsRunning(int id) => throw new NotImplementedException();

    internal static void Step()
    {
    }

    internal static void Reset()
    {
    }
}
