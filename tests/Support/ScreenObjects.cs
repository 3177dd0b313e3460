using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.Engine.World;

namespace Quorvel.Support;

/// <summary>The objects that a player could see at this moment.</summary>
public static class ScreenObjects
{
    /// <summary>The game's area, in pixels from the lower left.</summary>
    public static Rectangle Area => new(0, 0, Display.Width, Display.Height);

    /// <summary>A point given in parts of the game's width and height, which is the same place in a window of any size.</summary>
    public static Vector2 Spot(float x, float y) => Area.Size * new Vector2(x, y);

    /// <summary>Everything shown, parents before children.</summary>
    public static IEnumerable<SceneObject> All() =>
        Scenes.All.SelectMany(static scene => scene.Roots).SelectMany(Tree).Where(static item => !IsFaded(item));

    /// <summary>The texts shown, as they were set.</summary>
    public static IEnumerable<string> Texts() => All().Select(TextOf).OfType<string>().Where(static text => text.Length > 0);

    /// <summary>Everything shown with that name or text.</summary>
    public static IEnumerable<SceneObject> Named(string nameOrText) =>
        All().Where(item => item.Name == nameOrText || TextOf(item) == nameOrText);

    /// <summary>The same where there has to be something.</summary>
    public static IReadOnlyList<SceneObject> Find(string nameOrText)
    {
        var found = Named(nameOrText).ToList();
        return found.Count > 0
            ? found
            : throw new InvalidOperationException($"The screen shows no {nameOrText}, but: {string.Join(" | ", Texts())}");
    }

    /// <summary>Where the first of that name or text can be touched that nothing else covers.</summary>
    public static Vector2 Reach(string nameOrText)
    {
        var found = Find(nameOrText);
        return found.FirstOrDefault(IsInReach) is { } item
            ? CentreOf(item)
            : throw new InvalidOperationException($"{nameOrText} cannot be touched: {string.Join(", ", found.Select(Obstacle))}.");

        static string Obstacle(SceneObject item) =>
            At(CentreOf(item)) is [var top, ..] ? $"{PathOf(top)} lies over it" : $"nothing takes touches at {CentreOf(item)}";
    }

    /// <summary>True when a click at its middle is on the screen and reaches it.</summary>
    public static bool IsInReach(SceneObject item) =>
        ViewerOf(item) is not (null, false) && CentreOf(item) is var centre && Area.Contains(centre)
        && At(centre) is [var top, ..] && (IsKin(top, item) || ShareTheirHandler(top, item));

    /// <summary>What takes touches at a point of the screen, the uppermost first.</summary>
    public static List<SceneObject> At(Vector2 point)
    {
        var hits = new List<PointerHit>();
        PointerDispatcher.HitAll(point, hits);
        return hits.ConvertAll(static hit => hit.Object);
    }

    /// <summary>The middle of an object on the screen.</summary>
    public static Vector2 CentreOf(SceneObject item) => ToScreen(
        item,
        item.Transform is RectTransform rect ? rect.ToWorldPoint(new(rect.Rect.Centre, 0))
        : item.Get<WorldCollider>()?.Bounds is var (min, max) ? (min + max) / 2
        : item.Transform.Position);

    /// <summary>The part of the screen that a rectangle in an object's own coordinates takes.</summary>
    public static Rectangle AreaOf(SceneObject item, Rectangle local)
    {
        Vector2[] corners = [local.Min, local.Max, new(local.X, local.Max.Y), new(local.Max.X, local.Y)];
        var points = Array.ConvertAll(corners, corner => ToScreen(item, item.Transform.ToWorldPoint(new(corner, 0))));
        var min = points.Aggregate(Vector2.Min);
        return new(min, points.Aggregate(Vector2.Max) - min);
    }

    /// <summary>The last names on the way down to an object: enough to find it in its template.</summary>
    public static string PathOf(SceneObject item)
    {
        var names = new List<string>();
        for (var node = item.Transform; node is not null && names.Count < 4; node = node.Parent)
        {
            names.Insert(0, node.Object.Name);
        }

        return string.Join('/', names);
    }

    /// <summary>True when one of the two is, or lies in, the other.</summary>
    public static bool IsKin(SceneObject one, SceneObject other) =>
        one.Transform.IsWithin(other.Transform) || other.Transform.IsWithin(one.Transform);

    /// <summary>The camera that shows an object, or that it lies on an overlay; neither when nothing shows it.</summary>
    internal static (WorldCamera? Camera, bool IsOverlay) ViewerOf(SceneObject item)
    {
        var canvas = item.FindInParents<UiCanvas>()?.RootCanvas;
        return canvas is { IsOverlay: true } ? (null, true) : (canvas?.Camera ?? CameraOf(item), false);
    }

    /// <summary>A label on a button's picture is reached, although the picture is what the pointer meets.</summary>
    private static bool ShareTheirHandler(SceneObject top, SceneObject item) =>
        item.Get<TextGraphic>() is not null && PointerTargets.Find<IPointerClickHandler>(top) is { } handler
        && handler == PointerTargets.Find<IPointerClickHandler>(item)
        && handler.Transform is RectTransform rect && AreaOf(handler, rect.Rect).Height < Display.Height / 3f;

    private static Vector2 ToScreen(SceneObject item, Vector3 world)
    {
        var point = ViewerOf(item) switch
        {
            (_, true) => world,
            ({ } camera, _) => camera.ToScreenPoint(world),
            _ => throw new InvalidOperationException($"No camera shows {item.Name}."),
        };
        return new(point.X, point.Y);
    }

    private static WorldCamera? CameraOf(SceneObject item) => WorldCameras.InOrder
        .Where(camera => camera is { IsRunning: true, Target: null } && Layers.Holds(camera.CullingMask, item.Layer))
        .MaxBy(static camera => camera.Order);

    private static string? TextOf(SceneObject item) =>
        item.Get<TextGraphic>() is { IsRunning: true, Colour.A: > 0 } text ? text.Text : null;

    private static IEnumerable<SceneObject> Tree(SceneObject root) => root.IsActive
        ? root.Transform.Children.SelectMany(static child => Tree(child.Object)).Prepend(root)
        : [];

    private static bool IsFaded(SceneObject item) => item.FindInParents<CanvasGroup>() is { } group
        && (group.Alpha <= 0 || (group.Transform.Parent is { } parent && IsFaded(parent.Object)));
}
