using System.Numerics;

namespace Quorvel.Engine.Animation;

/// <summary>
/// Starts and ends changes of values over time. A change begins, after its delay, from the value that it finds then.
/// A tween ends silently with its object.
/// </summary>
public static class Tweens
{
    private static readonly List<Tween> Running = [];
    private static int _lastId;

    /// <summary>Any number; each step gets the value, the last one the exact end.</summary>
    public static Tween Value(SceneObject? owner, float from, float to, float seconds, Action<float> step) =>
        Start(owner, seconds, new NumberChange(from, to, step));

    /// <summary>Local position.</summary>
    public static Tween Move(SceneObject item, Vector3 to, float seconds) =>
        Start(item, AnimatedValue.LocalPosition, new(to, 0), seconds);

    /// <summary>World position.</summary>
    public static Tween MoveWorld(SceneObject item, Vector3 to, float seconds) =>
        Start(item, AnimatedValue.WorldPosition, new(to, 0), seconds);

    /// <summary>Anchored position.</summary>
    public static Tween MoveAnchored(SceneObject item, Vector2 to, float seconds)
    {
        item.UseRect();
        return Start(item, AnimatedValue.Position, new(to, 0, 0), seconds);
    }

    /// <summary>Local scale.</summary>
    public static Tween Scale(SceneObject item, Vector3 to, float seconds) =>
        Start(item, AnimatedValue.Scale, new(to, 0), seconds);

    /// <summary>Local turn to angles in degrees, the nearer way round.</summary>
    public static Tween Rotate(SceneObject item, Vector3 toEuler, float seconds) =>
        Start(item, AnimatedValue.Rotation, new(toEuler, 0), seconds);

    /// <summary>A turn by degrees about a local axis, also more than once around. Several spins add up.</summary>
    public static Tween Spin(SceneObject item, Vector3 axis, float degrees, float seconds) =>
        Start(item, seconds, new SpinChange(item, axis, degrees));

    /// <summary>Alpha of the canvas group, or of the graphic or renderer when there is no group.</summary>
    public static Tween Alpha(SceneObject item, float to, float seconds) =>
        Start(item, AnimatedValue.Alpha, new(to), seconds);

    /// <summary>Ends a tween where it is; with <paramref name="complete"/> its callback still runs, at once. 0 is ignored.</summary>
    public static void Cancel(int id, bool complete = false) => Find(id)?.End(complete);

    /// <summary>Ends every tween of an object.</summary>
    public static void Cancel(SceneObject item, bool complete = false)
    {
        // Tweens that the callbacks start are new ones.
        for (int i = 0, count = Running.Count; i < count; i++)
        {
            if (Running[i].Owner == item)
            {
                Running[i].End(complete);
            }
        }
    }

    /// <summary>True while the tween runs or waits.</summary>
    public static bool IsRunning(int id) => Find(id) is not null;

    internal static void Step()
    {
        for (int i = 0, count = Running.Count; i < count; i++)
        {
            var tween = Running[i];
            if (!tween.IsOver && !Guarded.Run(tween, static t => t.Advance()))
            {
                tween.End(complete: false);
            }
        }

        Running.RemoveAll(static tween => tween.IsOver);
    }

    internal static void Reset() => Running.Clear();

    private static Tween Start(SceneObject item, AnimatedValue value, Vector4 to, float seconds) =>
        Start(item, seconds, new ItemChange(item, value, to));

    private static Tween Start(SceneObject? owner, float seconds, TweenChange change)
    {
        var tween = new Tween(++_lastId, owner, seconds, change);
        Running.Add(tween);
        return tween;
    }

    private static Tween? Find(int id) => Running.Find(tween => tween.Id == id && !tween.IsOver);
}
