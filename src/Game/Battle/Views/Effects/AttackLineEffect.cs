using System.Numerics;
using Quorvel.Engine.World;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Views;

/// <summary>The arrow that arcs from a dragged unit to the pointer.</summary>
public sealed class AttackLineEffect : Effect
{
    private readonly ParticleParabola parabola;
    private readonly ParticleSystem beads;
    private readonly ObjectWrapper head;

    public AttackLineEffect(SceneObject obj) : base(obj)
    {
        parabola = obj.GetOrAdd<ParticleParabola>();
        beads = obj.GetOrAdd<ParticleSystem>();
        head = Need<ObjectWrapper>("Head");
        SetVisible(false);
    }

    public void SetTargetPosition(float x, float y, float z) => parabola.targetPosition = new(x, y, z);

    /// <summary>Ends the line on the camera's ray through a point of the screen.</summary>
    public void SetTargetScreenPosition(Vector2 screenPos, WorldCamera camera, float distance) =>
        parabola.targetPosition = camera.ToRay(screenPos).At(distance);

    public override void Play()
    {
        SetVisible(true);
        base.Play();
    }

    public override void Stop()
    {
        base.Stop();
        SetVisible(false);
    }

    // The head faces the viewer and points the way that the last beads take on the screen.
    protected override void onLateUpdate()
    {
        if (!GetVisible() || beads.Particles is not [.., var bead, _, _] || WorldCamera.Main is not { } camera)
        {
            return;
        }

        var from = Vector3.Transform(bead.Position, GetTransform().LocalToWorld);
        var way = camera.ToScreenPoint(parabola.targetPosition) - camera.ToScreenPoint(from);
        head.SetGlobalPosition(parabola.targetPosition);
        head.SetGlobalRotation(camera.Transform.Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(-way.X, way.Y)));
    }
}
