using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.World;

namespace Quorvel.Tools.Shot;

/// <summary>Shows a template of the world alone, from a little above and as large as it fits.</summary>
internal sealed class WorldStage
{
    private const float FieldOfView = 20;
    private const float Margin = 1.1f;

    private readonly WorldCamera _camera = new SceneObject("Camera").Add<WorldCamera>();

    public WorldStage(Colour ground)
    {
        (_camera.FieldOfView, _camera.Background) = (FieldOfView, ground);
        _camera.Transform.LocalEuler = new(15, -20, 0);
    }

    /// <summary>Moves back until everything drawn in the last frame is in view.</summary>
    public void Fit()
    {
        var (min, max) = (new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));
        foreach (ref readonly var vertex in FrameDrawing.Passes[0].Vertices)
        {
            (min, max) = (Vector3.Min(min, vertex.Position), Vector3.Max(max, vertex.Position));
        }

        if (min.X <= max.X)
        {
            var aspect = Math.Min(1, (float)Display.Width / Display.Height);
            var distance = (max - min).Length() / 2 * Margin / MathF.Sin(FieldOfView * MathF.PI / 360) / aspect;
            _camera.Transform.Position = ((min + max) / 2) - (_camera.Transform.Forward * distance);
            _camera.Far = distance * 10;
        }
    }
}
