using System.Numerics;
using Quorvel.Engine.World;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Views;

/// <summary>The arrow that arcs from a dragged unit to the pointer.</summary>
public sealed class AttackLineEffect : Effect
{
    private const int TipBeads = 12;

    private readonly ParticleParabola[] _parabolas;
    private readonly ParticleSystem _beads;
    private readonly ObjectWrapper _head;
    private Vector3 _target;

    public AttackLineEffect(SceneObject obj) : base(obj)
    {
        _parabolas = [.. obj.FindAllBelow<ParticleParabola>()];
        _beads = obj.GetOrAdd<ParticleSystem>();
        _head = Need<ObjectWrapper>("Head");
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
        if (!GetVisible() || _beads.Particles is not { Length: > TipBeads } chain || WorldCamera.Main is not { } camera)
        {
            return;
        }

        var from = Vector3.Transform(chain[^TipBeads].Position, GetTransform().LocalToWorld);
        var way = camera.ToScreenPoint(_target) - camera.ToScreenPoint(from);
        _head.SetGlobalPosition(_target);
        _head.SetGlobalRotation(camera.Transform.Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(-way.X, way.Y)));
    }

    private void Aim(Vector3 point)
    {
        _target = point;
        Array.ForEach(_parabolas, parabola => parabola.targetPosition = point);
    }
}
