using System.Numerics;

namespace Quorvel.Engine.Animation;

/// <summary>What a tween changes.</summary>
internal abstract class TweenChange
{
    /// <summary>Takes the present value as the start; runs after the tween's delay.</summary>
    public virtual void Begin()
    {
    }

    /// <summary>Brings the change to a part between start (0) and end (1); some curves shoot past both.</summary>
    public abstract void Apply(float part);
}

internal sealed class NumberChange(float from, float to, Action<float> step) : TweenChange
{
    public override void Apply(float part) => step(float.Lerp(from, to, part));
}

internal sealed class ItemChange(SceneObject item, AnimatedValue value, Vector4 to) : TweenChange
{
    private Vector4 _from;

    public override void Begin()
    {
        _from = item.Read(value);
        if (value == AnimatedValue.Rotation)
        {
            // The nearer way round: from 350 to 0 degrees is a small step forward.
            _from = to - new Vector4(Turn(to.X - _from.X), Turn(to.Y - _from.Y), Turn(to.Z - _from.Z), 0);
        }
    }

    public override void Apply(float part) => item.Write(value, Vector4.Lerp(_from, to, part));

    private static float Turn(float degrees) => MathF.IEEERemainder(degrees, 360);
}

/// <summary>Turns by small steps, so that several spins on one object add up.</summary>
internal sealed class SpinChange(SceneObject item, Vector3 axis, float degrees) : TweenChange
{
    private float _done;

    public override void Apply(float part)
    {
        var step = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), float.DegreesToRadians((part - _done) * degrees));
        item.Transform.LocalRotation = Quaternion.Normalize(item.Transform.LocalRotation * step);
        _done = part;
    }
}
