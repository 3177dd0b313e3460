/*
 * Runs the life of a particle system, from Begin, which registers it with ParticleSystems, until
 * Step returns false. Each step first ages and moves the particles there are, then emits new ones,
 * so newborns are not moved twice. Living particles fill the first Count slots of one array; what
 * lies behind them is spare room. Space gives the way from the particles' space to the world, both
 * for drawing and for births in world space.
 */
using System.Numerics;

namespace Quorvel.Engine.World;

public sealed partial class ParticleSystem
{
    private const float FallSpeed = 9.81f;

    [NotCopied] private ParticleState[] _particles = [];
    /// <summary>
    /// Starts at minus Delay, so it is negative while the system waits.
    /// </summary>
    [NotCopied] private float _time;
    /// <summary>
    /// The fraction of a particle still due. At Rate 10, steps of 0.04 seconds make it 0.4, 0.8 and
    /// 1.2; the third lets one out and keeps 0.2.
    /// </summary>
    [NotCopied] private float _owed;
    [NotCopied] private Vector3 _lastPlace;
    [NotCopied] private bool _isEmitting;

    /// <summary>True from <see cref="Play"/> until the last particle is gone, or until <see cref="Stop"/>.</summary>
    [field: NotCopied]
    public bool IsPlaying { get; private set; }

    /// <summary>Seconds since the start, or since the last round began.</summary>
    public float Time => Math.Max(0, _time);

    /// <summary>How many particles there are.</summary>
    [field: NotCopied]
    public int Count { get; private set; }

    /// <summary>The particles, oldest first.</summary>
    public ReadOnlySpan<ParticleState> Particles => _particles.AsSpan(0, Count);

    /// <summary>Starts this system and those below it, where they are active. What plays goes on.</summary>
    public void Play() => ForAll(Transform, static system => system.Begin());

    /// <summary>Lets no more particles out, here and below; those in the air live on.</summary>
    public void Stop() => ForAll(Transform, static system => (system.IsPlaying, system._isEmitting) = (false, false));

    /// <summary>Puts particles of the caller's own in place of all others.</summary>
    public void SetParticles(ReadOnlySpan<ParticleState> particles)
    {
        Count = particles.Length;
        Reserve(Count);
        particles.CopyTo(_particles);
        // Registered even without Play, so that these particles age and move; IsPlaying stays as
        // it was.
        ParticleSystems.Add(this);
    }

    /// <summary>Moves everything on; false when nothing is left to do.</summary>
    internal bool Step(float seconds)
    {
        Move(seconds);
        if (_isEmitting)
        {
            Emit(seconds);
        }

        // This can only clear the flag. After Stop it stays false, while the result below keeps
        // the system stepping until its last particle is gone.
        IsPlaying &= _isEmitting || Count > 0;
        return _isEmitting || Count > 0;
    }

    /// <summary>The space that particles live in, and how much larger sizes are in the world than there.</summary>
    internal (Matrix4x4 ToWorld, float Scale) Space(bool forNew = false)
    {
        // Particles in the world already have world units; only a birth, with forNew, needs the
        // object's own transform.
        if (InWorld && !forNew)
        {
            return (Matrix4x4.Identity, 1);
        }

        var scale = Scaling switch
        {
            ParticleScaling.Hierarchy => Transform.WorldScale,
            ParticleScaling.Local => Transform.LocalScale,
            _ => Vector3.One,
        };
        // Scale comes first, then turn, then place. Sizes have one number only, so they take the
        // mean of the three: a scale of (2, 1, -3) gives 2.
        return (Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(Transform.Rotation)
            * Matrix4x4.CreateTranslation(Transform.Position), (MathF.Abs(scale.X) + MathF.Abs(scale.Y) + MathF.Abs(scale.Z)) / 3);
    }

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        if (PlayOnAwake)
        {
            Begin();
        }
    }

    /// <inheritdoc/>
    protected override void OnDisabled()
    {
        // Unlike Stop, this drops the living particles at once.
        IsPlaying = false;
        _isEmitting = false;
        Count = 0;
        ParticleSystems.Remove(this);
    }

    private void Move(float seconds)
    {
        var fall = new Vector3(0, -FallSpeed * Gravity * seconds, 0);
        if (!InWorld)
        {
            // Velocities are in the object's space here, so the world's down is turned back into
            // it. Under an object on its head, particles fall along their own +y.
            fall = Vector3.Transform(fall, Quaternion.Conjugate(Transform.Rotation));
        }

        // Drag 2 over 0.1 seconds keeps 0.8 of the speed. The floor of 0 keeps a long step from
        // turning particles round.
        var (kept, slower) = (0, Math.Max(0, 1 - (Drag * seconds)));
        for (var i = 0; i < Count; i++)
        {
            ref var particle = ref _particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life)
            {
                continue;
            }

            particle.Velocity = (particle.Velocity * slower) + fall;
            particle.Position += particle.Velocity * seconds;
            particle.Angle += particle.Spin * seconds;
            // Closes gaps in place: kept never passes i, so only slots already read are
            // overwritten and the order stays.
            _particles[kept++] = particle;
        }

        Count = kept;
    }

    private void Emit(float seconds)
    {
        var (before, place) = (_time, Transform.Position);
        _time += seconds;
        // Only the part of the step after the delay counts: from -0.03, a step of 0.05 pays for
        // 0.02 seconds.
        _owed += Rate * Math.Clamp(_time, 0, seconds);
        Burst(before, _time);
        // The path leads back to the place of the last step. With a count of 4, particles start 0,
        // 1/4, 1/2 and 3/4 of the way back and are that part of a step old.
        var (count, path) = ((int)_owed, _lastPlace - place);
        _owed -= count;
        for (var i = 0; i < count; i++)
        {
            // A fast object leaves an even trail, not one heap a frame.
            Add(path * (i / (float)count), seconds * i / count);
        }

        _lastPlace = place;
        if (_time >= Duration)
        {
            // A duration of 0 cannot loop, as the remainder below would not be a number.
            _isEmitting = Loop && Duration > 0;
            if (_isEmitting)
            {
                // What runs over belongs to the next round: with Duration 1, 1.03 becomes 0.03,
                // and bursts due before that go off now.
                _time %= Duration;
                Burst(0, _time);
            }
        }
    }

    /// <summary>
    /// The start counts and the end does not, so a burst on the border of two steps goes off once.
    /// </summary>
    private void Burst(float from, float to)
    {
        foreach (var burst in Bursts)
        {
            for (var i = 0; burst.X >= from && burst.X < to && i < burst.Y; i++)
            {
                Add(Vector3.Zero, 0);
            }
        }
    }

    private void Add(Vector3 shift, float age)
    {
        // A particle that finds no room is dropped, not put off; Emit has already taken it from
        // _owed.
        if (Count >= Most)
        {
            return;
        }

        Reserve(Most);
        // With Shape scaling, Space leaves scale out, so it has to go into the shape here.
        var size = Scaling == ParticleScaling.Shape ? ShapeSize * Transform.WorldScale : ShapeSize;
        var (place, direction) = Shape.Draw(size, Spread);
        var particle = new ParticleState
        {
            Position = place,
            Velocity = direction * Draw(Speed),
            Size = Draw(Size),
            Angle = Draw(Angle),
            Spin = Draw(Spin),
            Age = age,
            Life = Draw(Life),
            Colour = new(StartColour),
        };
        // Otherwise the particle stays in the object's space and moves along with it, so the shift
        // is not needed.
        if (InWorld)
        {
            var (toWorld, scale) = Space(forNew: true);
            particle.Position = Vector3.Transform(place, toWorld) + shift;
            particle.Velocity = Vector3.TransformNormal(particle.Velocity, toWorld);
            particle.Size *= scale;
        }

        // Catches up on the part of the step that it has already lived.
        particle.Position += particle.Velocity * age;
        _particles[Count++] = particle;
    }

    private void Begin()
    {
        // After Stop a system may begin anew while old particles are still in the air; they stay.
        if (IsRunning && !IsPlaying)
        {
            IsPlaying = true;
            _isEmitting = true;
            _time = -Delay;
            _owed = 0;
            _lastPlace = Transform.Position;
            ParticleSystems.Add(this);
        }
    }

    private void Reserve(int count)
    {
        // Grows only, and resizing keeps the particles already there.
        if (_particles.Length < count)
        {
            Array.Resize(ref _particles, count);
        }
    }

    private static float Draw(Vector2 range) => float.Lerp(range.X, range.Y, Random.Shared.NextSingle());

    private static void ForAll(Transform place, Action<ParticleSystem> call)
    {
        if (place.Object.Get<ParticleSystem>() is { } system)
        {
            call(system);
        }

        for (var i = 0; i < place.Children.Count; i++)
        {
            ForAll(place.Children[i], call);
        }
    }
}
