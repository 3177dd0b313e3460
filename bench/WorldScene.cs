/*
 * Fills the engine's active scene with a fixed load for the drawing benchmark. The constructor
 * sets the display size and opens an empty scene before it adds anything, then places the cameras,
 * the table, the effect and the canvas. Sprites, particles and images all cut their pictures from
 * one shared atlas in cells of 128 pixels. Positions come from loop counters, not from chance, so
 * each run gets the same layout.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.Engine.World;

namespace Quorvel.Bench;

/// <summary>A battle table: 20 sprites, 4 models, 2,000 particles, 2 cameras, a canvas of 300 objects, and 200 colliders.</summary>
internal sealed class WorldScene
{
    private const int Particles = 2000;

    private readonly Texture _atlas = CanvasScene.MakeAtlas();

    public WorldScene()
    {
        Display.Resize(1080, 1920, 400);
        Scenes.AddEmpty("bench");
        new SceneObject("EventSystem").Add<EventSystem>();
        AddCamera("Default", ClearMode.Colour);
        // This camera clears depth only, so the colours already drawn stay beneath the effect.
        AddCamera("BattleEffect", ClearMode.Depth);
        AddTable();
        Effect = AddEffect();
        AddCanvas();
    }

    public ParticleSystem Effect { get; }

    private static T Add<T>(Vector3 position) where T : Component, new()
    {
        var item = new SceneObject(typeof(T).Name);
        item.Transform.LocalPosition = position;
        return item.Add<T>();
    }

    private static void AddCamera(string layer, ClearMode clear)
    {
        var camera = Add<WorldCamera>(new(0, 24, -42));
        (camera.FieldOfView, camera.Clear, camera.Sees) = (30, clear, [layer]);
        // From a height of 24, a tilt of 30 degrees meets the table after 24 / tan 30°, about
        // 41.6, which is close to the origin from a distance of 42.
        camera.Transform.LocalEuler = new(30, 0, 0);
    }

    private void AddTable()
    {
        for (var i = 0; i < 20; i++)
        {
            // Five columns and four rows, centred on the origin: figure 7 stands at x 0 and z -2
            // and shows the atlas cell at (896, 0).
            var figure = Add<WorldSprite>(new((i % 5 * 3) - 6, 1, (i / 5 * 4) - 6));
            figure.Sprite = new("figure", _atlas, new(i % 8 * 128, i / 8 * 128, 128, 128)) { Size = new(350) };
        }

        string[] models = ["box 2 1 1 0.1", "turned 0 1, 1 0.5, 1 0, 0 0", "pillow 3 4 0.5", "arch 2 2 2"];
        for (var i = 0; i < models.Length; i++)
        {
            Add<WorldMesh>(new((i * 3) - 4, 0, 10)).Mesh = MeshShapes.Find(models[i]);
        }

        for (var i = 0; i < 200; i++)
        {
            // A grid of 20 by 10, one unit apart, with x from -10 to 9 and z from -5 to 4.
            Add<BoxCollider>(new((i % 20) - 10, 0, (i / 20) - 5));
        }
    }

    private ParticleSystem AddEffect()
    {
        var effect = Add<ParticleSystem>(Vector3.Zero);
        // The effect's layer is the one that the second camera sees.
        effect.Object.Layer = Layers.BattleEffect;
        (effect.Loop, effect.Most, effect.Bursts, effect.Life, effect.Duration) = (true, Particles, [new(0, Particles)], new(1e6f), 1e6f);
        (effect.Speed, effect.Size, effect.Colours) = (new(0.001f), new(0.2f), [Colour.White, Colour.Clear]);
        (effect.Shape, effect.ShapeSize) = (ParticleShape.Box, new(12));
        var look = effect.Object.Add<ParticleRenderer>();
        (look.Sprite, look.Blend) = (new("spark", _atlas, new(0, 0, 128, 128)), Blend.Additive);
        return effect;
    }

    private void AddCanvas()
    {
        var canvas = new SceneObject("Canvas", rect: true).Add<UiCanvas>();
        for (var i = 0; i < 300; i++)
        {
            // Twenty columns and 15 rows in steps of 50 by 30; at 48 by 28 the images leave gaps
            // of 2 and do not overlap. The atlas row wraps after 64 images, so image 299 takes the
            // cell at (384, 640).
            var item = new SceneObject("Image", rect: true);
            item.Transform.SetParent(canvas.Transform, false);
            (item.UseRect().AnchoredPosition, item.UseRect().SizeDelta) = (new((i % 20 * 50) - 480, (i / 20 * 30) - 900), new(48, 28));
            item.Add<ImageGraphic>().Sprite = new("part", _atlas, new(i % 8 * 128, i / 8 % 8 * 128, 128, 128));
        }
    }
}
