using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.Engine.World;

namespace Quorvel.Support;

/// <summary>The objects that a player could see at this moment.</summary>
internal static class ScreenObjects
{
    /// <summary>Everything shown, parents before children.</summary>
    public static IEnumerable<SceneObject> All() =>
        Scenes.All.SelectMany(static scene => scene.Roots).SelectMany(Tree).Where(static item => !IsFaded(item));

    /// <summary>The texts shown, as they were set.</summary>
    public static IEnumerable<string> Texts() => All().Select(TextOf).OfType<string>().Where(static text => text.Length > 0);

    /// <summary>Everything shown with that name or text.</summary>
    public static IReadOnlyList<SceneObject> Find(string nameOrText)
    {
        var found = All().Where(item => item.Name == nameOrText || TextOf(item) == nameOrText).ToList();
        return found.Count > 0
            ? found
            : throw new InvalidOperationException($"The screen shows no {nameOrText}, but: {string.Join(" | ", Texts())}");
    }

    /// <summary>Where the first of that name or text can be touched that nothing else covers.</summary>
    public static Vector2 Reach(string nameOrText)
    {
        var covers = new List<string>();
        var hits = new List<PointerHit>();
        foreach (var item in Find(nameOrText))
        {
            var centre = CentreOf(item);
            hits.Clear();
            PointerDispatcher.HitAll(centre, hits);
            if (hits.Count > 0 && IsKin(hits[0].Object, item))
            {
                return centre;
            }

            covers.Add(hits.Count > 0 ? $"{hits[0].Object.Name} lies over it" : $"nothing takes touches at {centre}");
        }

        throw new InvalidOperationException($"{nameOrText} cannot be touched: {string.Join(", ", covers)}.");
    }

    /// <summary>The middle of an object on the screen.</summary>
    public static Vector2 CentreOf(SceneObject item)
    {
        var centre = item.Transform is RectTransform rect ? rect.ToWorldPoint(new(rect.Rect.Centre, 0))
            : item.Get<WorldCollider>()?.Bounds is var (min, max) ? (min + max) / 2
            : item.Transform.Position;
        var canvas = item.FindInParents<UiCanvas>()?.RootCanvas;
        var point = canvas is { IsOverlay: true } ? centre : (canvas?.Camera ?? CameraOf(item)).ToScreenPoint(centre);
        return new(point.X, point.Y);
    }

    private static WorldCamera CameraOf(SceneObject item) =>
        All().Select(static other => other.Get<WorldCamera>()).OfType<WorldCamera>()
            .Where(camera => camera is { IsRunning: true, Target: null } && Layers.Holds(camera.CullingMask, item.Layer))
            .MaxBy(static camera => camera.Order)
        ?? throw new InvalidOperationException($"No camera shows {item.Name}.");

    private static string? TextOf(SceneObject item) =>
        item.Get<TextGraphic>() is { IsRunning: true, Colour.A: > 0 } text ? text.Text : null;

    private static IEnumerable<SceneObject> Tree(SceneObject root) => root.IsActive
        ? root.Transform.Children.SelectMany(static child => Tree(child.Object)).Prepend(root)
        : [];

    private static bool IsFaded(SceneObject item) => item.FindInParents<CanvasGroup>() is { } group
        && (group.Alpha <= 0 || (group.Transform.Parent is { } parent && IsFaded(parent.Object)));

    private static bool IsKin(SceneObject one, SceneObject other) =>
        one.Transform.IsWithin(other.Transform) || other.Transform.IsWithin(one.Transform);
}
