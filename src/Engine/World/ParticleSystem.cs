using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.World;

/// <summary>How the scale of its ancestors acts on a particle system.</summary>
public enum ParticleScaling
{
    /// <summary>Everything scales with the object and all its ancestors.</summary>
    Hierarchy,

    /// <summary>Everything scales with the object's own scale only.</summary>
    Local,

    /// <summary>Only the shape that particles come from scales.</summary>
    Shape,
}

/// <summary>
/// Lets particles out and moves them. Ranges are drawn evenly between their two numbers. A
/// <see cref="ParticleRenderer"/> on the same object shows them.
/// </summary>
public sealed partial class ParticleSystem : Behaviour
{
    /// <summary>Seconds during which particles come out.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>Starts over at the end of its duration.</summary>
    public bool Loop { get; set; }

    /// <summary>Seconds before the first particle.</summary>
    public float Delay { get; set; }

    /// <summary>Plays each time the object becomes active.</summary>
    public bool PlayOnAwake { get; set; } = true;

    /// <summary>Never more particles than this.</summary>
    public int Most { get; set; } = 200;

    /// <summary>Particles a second.</summary>
    public float Rate { get; set; }

    /// <summary>Many particles at once: pairs of a moment in seconds and a number of particles.</summary>
    public Vector2[] Bursts { get; set; } = [];

    /// <summary>Where particles come from and where they fly to.</summary>
    public ParticleShape Shape { get; set; } = ParticleShape.Cone;

    /// <summary>Width, height and depth of the shape.</summary>
    public Vector3 ShapeSize { get; set; }

    /// <summary>How far a cone opens to each side, in degrees.</summary>
    public float Spread { get; set; } = 25;

    /// <summary>Seconds that a particle lives.</summary>
    public Vector2 Life { get; set; } = Vector2.One;

    /// <summary>Speed at its birth, in units a second.</summary>
    public Vector2 Speed { get; set; } = Vector2.One;

    /// <summary>Size at its birth, in units.</summary>
    public Vector2 Size { get; set; } = new(0.2f);

    /// <summary>Turn at its birth in degrees.</summary>
    public Vector2 Angle { get; set; }

    /// <summary>Degrees that it turns a second.</summary>
    public Vector2 Spin { get; set; }

    /// <summary>Colour at its birth.</summary>
    public Colour StartColour { get; set; } = Colour.White;

    /// <summary>Multiplied with the size over a life, at even distances.</summary>
    public float[] Sizes { get; set; } = [];

    /// <summary>Multiplied with the colour over a life, at even distances.</summary>
    public Colour[] Colours { get; set; } = [];

    /// <summary>How strongly particles fall; negative ones rise.</summary>
    public float Gravity { get; set; }

    /// <summary>The part of its speed that a particle loses in a second.</summary>
    public float Drag { get; set; }

    /// <summary>Leaves particles where they are when the object moves.</summary>
    public bool InWorld { get; set; }

    /// <summary>How the scale of its ancestors acts.</summary>
    public ParticleScaling Scaling { get; set; }
}
