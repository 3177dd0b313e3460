/*
 * Wraps a scene object whose renderer and rigid body are both optional. The constructor looks them
 * up once, and members reach them through Renderer and Body, which throw InvalidOperationException
 * where the part is missing. SetMaxAngularVelocity alone passes over a missing body in silence.
 */
using System.Numerics;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.World;

namespace Quorvel.Game.Framework;

/// <summary>A mesh in the world, perhaps with a body that falls and rolls.</summary>
public class Model : ObjectWrapper
{
    private readonly WorldRenderer? render;
    private readonly RigidBody? rbody;

    /// <summary>
    /// Either field may stay null, and a component added to the object later is not noticed.
    /// </summary>
    public Model(SceneObject obj) : base(obj) => (render, rbody) = (obj.Get<WorldRenderer>(), obj.Get<RigidBody>());

    public Model(string path) : this(CopyTemplate(path))
    {
    }

    private WorldRenderer Renderer => render ?? throw new InvalidOperationException($"The model {this} has nothing to show.");

    private RigidBody Body => rbody ?? throw new InvalidOperationException($"The model {this} has no body.");

    /// <summary>
    /// Renderer is evaluated before the load, so a model without one throws before any texture is
    /// fetched.
    /// </summary>
    public virtual void SetTextureResource(string path) => Renderer.Material.Texture = AssetManager.Load<Texture>(path);

    /// <summary>The model's own material.</summary>
    [Vocabulary]
    public Material GetMaterial() => Renderer.Material;

    public void EnableGravity(bool enabled) => Body.UseGravity = enabled;

    public void SetMaxAngularVelocity(float velocity)
    {
        if (rbody is not null)
        {
            rbody.MaxAngularVelocity = velocity;
        }
    }

    [Vocabulary]
    public void AddForce(Vector3 force) => Body.AddForce(force);

    [Vocabulary]
    public void AddTorque(Vector3 torque) => Body.AddTorque(torque);

    /// <summary>True once the body has come to rest.</summary>
    [Vocabulary]
    public bool IsSleep() => Body.IsAsleep;
}
