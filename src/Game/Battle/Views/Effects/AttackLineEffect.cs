using System.Numerics;
using Quorvel.Engine.World;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Views;

/// <summary>The arrow that arcs from a dragged unit to the pointer.</summary>
public sealed class AttackLineEffect : Effect
{
    private const int TipBeads = 12;

    private readonly ParticleParabola[] parabolas;
    private readonly ParticleSystem beads;
    private readonly ObjectWrapper head;
    private Vector3 target;

    public AttackLineEffect(SceneObject obj) : base(obj)
    {
        parabolas = [.. obj.FindAllBelow<ParticleParabola>()];
        beads = obj.GetOrAdd<ParticleSystem>();
        head = Need<ObjectWrapper>("Head");
        SetVisible(false);
    }

    public void SetTargetPosition(float x, float y, float z) => Aim(new(x, y, z));

    /// <summary>Ends the line on the camera's ray through a point of the screen.</summary>
    public void SetTargetScreenPosition(Vector2 screenPos, WorldCamera camera, float distance) => Aim(camera.ToRay(screenPos).At(distance));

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
        if (!GetVisible() || beads.Particles is not { Length: > TipBeads } chain || WorldCamera.Main is not { } camera)
        {
            return;
        }

        var from = Vector3.Transform(chain[^TipBeads].Position, GetTransform().LocalToWorld);
        var way = camera.ToScreenPoint(target) - camera.ToScreenPoint(from);
        head.SetGlobalPosition(target);
        head.SetGlobalRotation(camera.Transform.Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(-way.X, way.Y)));
    }

    private void Aim(Vector3 point)
    {
        target = point;
        Array.ForEach(parabolas, parabola => parabola.targetPosition = point);
    }
}
