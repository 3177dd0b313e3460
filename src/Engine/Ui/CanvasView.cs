using System.Numerics;
using Quorvel.Engine.World;

namespace Quorvel.Engine.Ui;

/// <summary>The plane that a canvas fills: the screen itself, or what a camera sees at a distance.</summary>
internal readonly record struct CanvasView(Vector2 Pixels, float UnitsPerPixel, Vector3 Centre, Quaternion Rotation)
{
    /// <summary>Points of the screen to points on the plane.</summary>
    public Matrix4x4 PixelsToWorld => Matrix4x4.CreateTranslation(new(-Pixels / 2, 0)) * Matrix4x4.CreateScale(UnitsPerPixel)
        * Matrix4x4.CreateFromQuaternion(Rotation) * Matrix4x4.CreateTranslation(Centre);

    /// <summary>How far along a camera's view a point lies, never nearer than what it draws.</summary>
    public static float DistanceTo(Vector3 point, WorldCamera camera) =>
        Math.Max(camera.Near, Vector3.Dot(point - camera.Transform.Position, camera.Transform.Forward));

    public static CanvasView Of(WorldCamera? camera, float distance)
    {
        if (camera is null)
        {
            var screen = new Vector2(Display.Width, Display.Height);
            return new(screen, 1, new(screen / 2, 0), Quaternion.Identity);
        }

        var target = camera.Target is { } texture ? new Vector2(texture.Width, texture.Height) : new(Display.Width, Display.Height);
        var pixels = target * camera.Viewport.Size;
        var height = camera.Orthographic
            ? 2 * camera.OrthographicSize
            : 2 * distance * MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        var rotation = camera.Transform.Rotation;
        var centre = camera.Transform.Position + Vector3.Transform(new(0, 0, distance), rotation);
        return new(pixels, height / pixels.Y, centre, rotation);
    }
}
