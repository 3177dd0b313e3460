using Quorvel.Game.Framework;

namespace Quorvel.Game.Widgets;

/// <summary>A short-lived effect made of particles.</summary>
public class Effect : Particle
{
    public Effect(SceneObject obj) : base(obj)
    {
    }

    public Effect(string path) : base(path)
    {
    }
}
