using System.Numerics;
using Quorvel.Engine.World;

namespace Quorvel.Engine.Ui;

/// <summary>The plane that a canvas fills: the screen itself, or what a camera sees at a distance.</summary>
internal readonly record struct CanvasView(Vector2 Pixels, float UnitsPerPixel, Vector3 Centre, Quaternion Rotation)
{
    /// <summary>Points of the screen to points on the plane.</summary>
    public Matrix4x4 PixelsToWorld => Matrix4x4.CreateTranslation(new(-Pixels / 2, 0)) * Matrix4x4.CreateScale(UnitsPerPixel)
        * Matrix4x4.CreateFromQuaternion(Rotation) * Matrix4x4.CreateTranslation(Centre);

    public static CanvasView Of(WorldCamera? camera, float distance)
    {
        if (camera is null)
        {
            var screen = new Vector2(Display.Width, Display.Height);
            return new(screen, 1, new(screen / 2, 0), Quaternion.Identity);
        }

        var view = camera.View;
        return new(view.Area.Size, 1 / view.PixelsPerUnitAt(distance), view.Eye + Vector3.Transform(new(0, 0, distance), view.Rotation), view.Rotation);
    }
}
