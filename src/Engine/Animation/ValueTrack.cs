using System.Numerics;

namespace Quorvel.Engine.Animation;

/// <summary>A value at a moment of a state.</summary>
/// <param name="Seconds">When, from the state's start.</param>
/// <param name="Numbers">The value; null for the one that the object has when the state begins.</param>
/// <param name="Easing">The curve on the way here from the key before.</param>
public readonly record struct ValueKey(float Seconds, Vector4? Numbers, Easing Easing = Easing.Linear);

/// <summary>Moves a value from key to key.</summary>
public sealed class ValueTrack(AnimatedValue value, params IReadOnlyList<ValueKey> keys) : AnimationTrack
{
    /// <summary>The value.</summary>
    public AnimatedValue Value { get; } = value;

    /// <summary>The keys in the order of time, at least one.</summary>
    public IReadOnlyList<ValueKey> Keys { get; } = keys;

    /// <summary>Adds the keys to the value that the object has at rest, so that one state serves objects in many places.</summary>
    public bool IsRelative { get; init; }

    /// <inheritdoc/>
    public override float End => Keys[^1].Seconds;

    internal override TrackRun? Begin(AnimationPlayer player, SceneObject target) =>
        target.Has(Value) ? new Run(this, target, IsRelative ? player.RestOf(target, Value) : null) : null;

    private sealed class Run(ValueTrack track, SceneObject target, RestValue? rest) : TrackRun
    {
        private readonly Vector4 _start = rest is null ? target.Read(track.Value) : rest.Find();

        public override void Go(float from, float to)
        {
            var value = At(to);
            target.Write(track.Value, value);
            rest?.Note();
        }

        private Vector4 At(float seconds)
        {
            var keys = track.Keys;
            var next = 0;
            while (next < keys.Count && keys[next].Seconds <= seconds)
            {
                next++;
            }

            if (next == 0 || next == keys.Count)
            {
                return NumbersOf(keys[Math.Max(next - 1, 0)]);
            }

            var (before, after) = (keys[next - 1], keys[next]);
            var part = (seconds - before.Seconds) / (after.Seconds - before.Seconds);
            return Vector4.Lerp(NumbersOf(before), NumbersOf(after), after.Easing.At(part));
        }

        private Vector4 NumbersOf(ValueKey key) =>
            key.Numbers is not { } numbers ? _start : rest is null ? numbers : _start + numbers;
    }
}

/// <summary>
/// The value to which relative tracks of a player add. When the object still is where the last state left it, the value
/// before that state holds; when someone moved it meanwhile, its new place does.
/// </summary>
internal sealed class RestValue(SceneObject target, AnimatedValue value)
{
    private Vector4 _rest;
    private Vector4? _left;

    public SceneObject Target { get; } = target;

    public AnimatedValue Value { get; } = value;

    public Vector4 Find()
    {
        var now = Target.Read(Value);
        return now == _left ? _rest : _rest = now;
    }

    public void Note() => _left = Target.Read(Value);
}
