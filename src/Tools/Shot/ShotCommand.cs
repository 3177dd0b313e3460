/*
 * Packs the content, builds one scene or template by name and saves a picture of it once its
 * opening animations have run. Run sets up the process-wide state first (display size, component
 * types, open packages), because Show looks names up there. Show returns a WorldStage only for
 * templates without a RectTransform, and its camera is then fitted after each step of the loop.
 * The first argument names what is shown, the second the picture file.
 */
using System.Globalization;
using Quorvel.Desktop.Rendering;
using Quorvel.Engine;
using Quorvel.Engine.Assets;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;
using Quorvel.Game;
using Quorvel.Game.Framework;
using Quorvel.Tools.Pack;

namespace Quorvel.Tools.Shot;

/// <summary>Draws a scene or template with its samples into a picture file.</summary>
public static class ShotCommand
{
    private const float Dpi = 400;

    /// <summary>Long enough for what plays at once to come to rest.</summary>
    private const int Frames = 60;

    private static readonly Colour Ground = Colour.Parse("33206C");

    public static void Run(string[] args)
    {
        PackCommand.Run([]);
        // Only four arguments with --size in third place set a size; any others give 1080 × 1920.
        // The density follows the width, so 540 pixels get 200 dpi and a layout keeps its physical
        // width.
        var (width, height) = args is [_, _, "--size", var size] ? ReadSize(size) : (1080, 1920);
        Display.Resize(width, height, Dpi * width / 1080);
        ComponentTypes.Register(typeof(Client).Assembly);
        AssetPackages.WithSamples = true;
        App.ShippedFolder = PackedContent.Folder;
        AssetPackages.OpenResources();
        AssetPackage.Open(Packer.OfSourceTree().ShowFile);
        var stage = Show(args[0]);
        // Sixty steps of 1/30 s make two seconds of game time. Fit measures the vertices of the
        // frame just stepped, so it has to follow the step, and its camera shows from the next one
        // on.
        for (var i = 0; i < Frames; i++)
        {
            FrameLoop.Step(1 / 30f);
            stage?.Fit();
        }

        foreach (var nested in Scenes.All.SelectMany(static scene => scene.Roots).SelectMany(static root => root.FindAllBelow<NestTemplate>()))
        {
            nested.RevertTemplate();
        }

        // What the reverted templates changed reaches the picture only through one more frame.
        FrameLoop.Step(1 / 30f);

        using var studio = new PictureStudio();
        studio.Save(args[1]);
    }

    private static (int Width, int Height) ReadSize(string text)
    {
        // NumberStyles.None admits digits alone, so "-540x960" and "540 x 960" are refused as well
        // as "540".
        var sides = text.Split('x');
        return sides.Length == 2 && int.TryParse(sides[0], NumberStyles.None, CultureInfo.InvariantCulture, out var width)
            && int.TryParse(sides[1], NumberStyles.None, CultureInfo.InvariantCulture, out var height)
            ? (width, height)
            : throw new FormatException($"{text} is no size such as 540x960");
    }

    /// <summary>Builds a scene or template; templates of the world get a stage of their own.</summary>
    private static WorldStage? Show(string name)
    {
        // Templates are looked up by the full name, scenes by what follows the last slash; without
        // a slash, -1 + 1 keeps the whole name.
        var scene = name[(name.LastIndexOf('/') + 1)..];
        if (AssetPackages.Find(typeof(Template), name) is Template template)
        {
            Scenes.AddEmpty(name);
            var item = template.Create();
            if (item.Transform is not RectTransform)
            {
                return new(Ground);
            }

            item.Transform.SetParent(Stage().Transform, false);
        }
        else if (Scenes.CanLoad(scene))
        {
            // The screen's own class would start the game.
            Scenes.SceneLoaded += static loaded => loaded.FindRoot("script")?.DestroyNow();
            // The handler has to be attached before this call, or the load could finish with the
            // script root alive.
            Scenes.Load(scene, alone: true);
        }
        else
        {
            throw new FormatException($"There is no scene or template {name}");
        }

        return null;
    }

    /// <summary>A canvas with a plain ground, as large as the screens have it.</summary>
    private static SceneObject Stage()
    {
        var stage = new SceneObject("Canvas", rect: true);
        stage.Add<UiCanvas>();
        stage.Add<CustomCanvasScaler>();
        var ground = new SceneObject("Ground", rect: true);
        ground.Transform.SetParent(stage.Transform, false);
        ground.UseRect().Stretch();
        ground.Add<ImageGraphic>().Colour = Ground;
        return stage;
    }
}
