/*
 * Renders a copy of a view into a texture with a camera that is switched on only during Generate.
 * OnStart puts the camera and the canvas into static fields, so it must run before Generate. Reset
 * drops both, after which OnStart is needed again.
 */
using System.Numerics;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.World;

namespace Quorvel.Game.Framework;

/// <summary>Draws views into textures.</summary>
public sealed class ViewCacheGenerator : Module
{
    private static WorldCamera? camera;
    private static Lib.Canvas? canvas;

    /// <summary>Draws a copy of a view, as large as the scale says.</summary>
    [Vocabulary]
    public static void Generate(RenderTarget texture, View view, float scale)
    {
        camera!.Enabled = true;
        var copy = view.Clone();
        canvas!.AddView(copy);
        // The copy brings the source's position, turn and scale along; clearing them leaves the
        // canvas's scale factor to set the size.
        copy.SetPosition3D(Vector3.Zero);
        copy.SetRotation(Vector3.Zero);
        copy.SetScale(Vector3.One);
        canvas.SetScaleFactor(scale);
        camera.Target = texture;
        camera.RenderNow();
        copy.Destroy();
        camera.Enabled = false;
    }

    public static new void Reset()
    {
        camera = null;
        canvas = null;
    }

    protected override void OnStart()
    {
        base.OnStart();
        camera = Object.GetOrAdd<WorldCamera>();
        camera.Enabled = false;
        canvas = Need<Lib.Canvas>("Canvas");
    }
}
