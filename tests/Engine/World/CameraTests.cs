/*
 * Checks the world camera in two ways: by converting points between screen and world, and by
 * reading pixels of a drawn frame. The screen measures 1000 by 1000, so pixel (500, 500) is its
 * centre, where the squares of the drawing tests overlap. A change to an object or a camera shows
 * only after Frames has drawn again, so each Pixel call follows one.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;
using Quorvel.Engine.World;

namespace Quorvel.EngineTests.World;

public sealed class CameraTests : WorldFixture
{
    private static readonly Colour Red = new(1, 0, 0);
    private static readonly Colour Green = new(0, 1, 0);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Screen_and_world_points_match_to_a_tenth_of_a_pixel(bool isFlat)
    {
        Camera.Orthographic = isFlat;
        // In pixels this is the area from (250, 0) with size 500 by 750, the rectangle used below.
        Camera.Viewport = new(0.25f, 0, 0.5f, 0.75f);
        for (var pose = 0; pose < 10; pose++)
        {
            Camera.Transform.Position = new(pose * 3, 24 - pose, -42);
            Camera.Transform.Euler = new(30 - (pose * 7), pose * 11, pose * 5);
            // The third number is the depth, without which a screen point would not name one world
            // point. The first poses have x = 137 and 197, left of the viewport, and must convert
            // as well.
            var screen = new Vector3(137 + (pose * 60), 411, 20 + pose);
            var world = Camera.ToWorldPoint(screen);
            var back = Camera.ToScreenPoint(world);
            Assert.True((back - screen).Length() < 0.1f, $"{screen} came back as {back}");

            var ray = Camera.ToRay(new(screen.X, screen.Y));
            // Finds the place on the ray nearest to the world point; the two coincide only if
            // ToRay and ToWorldPoint agree.
            var along = Vector3.Dot(world - ray.Origin, ray.Direction);
            Assert.True((ray.At(along) - world).Length() < 0.01f);

            // What is drawn lies where the projection says.
            Frames();
            var clip = Vector4.Transform(new Vector4(world, 1), FrameDrawing.Passes[0].ViewProjection);
            var area = new Rectangle(250, 0, 500, 750);
            // Dividing by W gives -1 to 1 across the viewport, which half its size and its centre
            // turn into pixels.
            var drawn = area.Centre + (new Vector2(clip.X, clip.Y) / clip.W * area.Size / 2);
            Assert.True((drawn - new Vector2(screen.X, screen.Y)).Length() < 0.1f, $"{screen} is drawn at {drawn}");
        }
    }

    [Fact]
    public void Later_layers_and_orders_lie_over_nearer_things()
    {
        // Layers are listed from the back to the front, so Ground lies under Default.
        SortingLayers.Define("Ground", "Default");
        var near = AddSquare(new(0, 0, -1), Red);
        var far = AddSquare(Vector3.Zero, Green);
        Frames();
        Assert.Equal(new Colour32(Red), Pixel(500, 500));
        far.OrderInLayer = 1;
        Frames();
        Assert.Equal(new Colour32(Green), Pixel(500, 500));
        // The green square keeps its order of 1 and is covered all the same: the layer counts
        // before the order.
        far.SortingLayer = "Ground";
        Frames();
        Assert.Equal(new Colour32(Red), Pixel(500, 500));
        near.Object.Layer = Layers.BattleEffect;
        // The near square has just left the Default layer, so this camera skips it.
        Camera.Sees = ["Default"];
        Frames();
        Assert.Equal(new Colour32(Green), Pixel(500, 500));
    }

    [Fact]
    public void Textures_are_drawn_first_and_effects_over_the_canvases()
    {
        var studio = Add<WorldCamera>(new(0, 100, -10));
        (studio.Enabled, studio.Target) = (false, new("photo", 100, 100));
        var model = AddSquare(new(0, 100, 0), Green);
        model.Transform.LocalScale = new(100);
        // The camera is disabled and draws on this call alone. The model is destroyed before the
        // next frame, yet the picture must show it.
        studio.RenderNow();
        model.Object.Destroy();

        var canvas = new SceneObject("Canvas", rect: true).Add<UiCanvas>();
        var photo = new SceneObject("Photo", rect: true);
        photo.Transform.SetParent(canvas.Transform, false);
        photo.Add<RawImageGraphic>().Texture = studio.Target;
        AddSquare(new(0, 0, 5), Red).Object.Layer = Layers.TapEffect;
        Frames();
        Assert.Equal(new Colour32(Green), Pixel(500, 500));
        Assert.True(FrameDrawing.FillsTextures);

        // Clearing depth alone keeps the picture already drawn, so this camera adds the red square
        // on top of the canvas.
        var effects = Add<WorldCamera>(new(0, 0, -10));
        (effects.OverCanvases, effects.Clear, effects.Sees) = (true, ClearMode.Depth, ["TapEffect"]);
        Frames();
        Assert.Equal(new Colour32(Red), Pixel(500, 500));
        // RenderNow counted for one frame, so the next one has no texture to fill.
        Assert.False(FrameDrawing.FillsTextures);
        Assert.Same(Camera, WorldCamera.Main);
    }
}
