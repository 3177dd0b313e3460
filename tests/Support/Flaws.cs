using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Assets.Markup;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.Engine.World;
using Quorvel.Game.Framework;
using static Quorvel.Support.ScreenObjects;

namespace Quorvel.Support;

/// <summary>What a player would call broken on a screen.</summary>
internal static class Flaws
{
    /// <summary>Where a control is tried, in parts of its size.</summary>
    private static readonly Vector2[] Spots = [new(0.5f, 0.5f), new(0.25f, 0.3f), new(0.75f, 0.3f), new(0.25f, 0.7f), new(0.75f, 0.7f)];

    /// <summary>A middle that is squeezed further is drawn blurred between its sharp ends.</summary>
    private const float LeastMiddle = 0.5f;

    /// <summary>A line for each flaw, but for those in the named objects.</summary>
    public static IEnumerable<string> OnScreen(string[] except) =>
        from item in All().ToList()
        where ViewerOf(item) is not (null, false) && !Lineage(item).Any(outer => except.Contains(outer.Name))
        let flaw = OfText(item) ?? OfPicture(item) ?? OfControl(item) ?? OfGhost(item)
        where flaw is not null
        select $"{PathOf(item)} {flaw}";

    private static string? OfText(SceneObject item)
    {
        if (item.Get<TextGraphic>() is not { IsRunning: true, Colour.A: > 0, Text.Length: > 0 } text)
        {
            return null;
        }

        var (layout, room) = (text.Arrange(), text.Rect.Size);
        foreach (ref readonly var letter in layout.Letters)
        {
            if (letter is { Glyph.Number: 0, IsSpace: false })
            {
                return $"has no letter for U+{letter.Character:X4} in \"{text.Text}\"";
            }
        }

        // A box without a size only says where its text stands, and the letters of a single line leave room above and below.
        var slack = layout.Lines[0].Size / 4;
        if ((room.X > 0 && layout.Size.X > room.X + slack) || (room.Y > 0 && layout.Lines.Length > 1 && layout.Size.Y > room.Y + slack))
        {
            return $"needs {layout.Size.X:0} × {layout.Size.Y:0} for \"{text.Text}\" but has {room.X:0} × {room.Y:0}";
        }

        return !IsClipped(item) && text.AreasOf(0, text.Text.Length).Exists(line => PartOnScreen(AreaOf(item, line)) is > 0 and < 0.9f)
            ? $"is cut off by the edge of the screen: \"{text.Text}\""
            : null;
    }

    private static string? OfPicture(SceneObject item)
    {
        var image = item.Get<ImageGraphic>() is { IsRunning: true } running ? running : null;
        if (image?.Sprite == StandIns.Sprite || item.Get<WorldSprite>()?.Sprite == StandIns.Sprite)
        {
            return "shows the stand-in for a missing picture";
        }

        if (image is { Colour.A: > 0, Slices: { } grid } && Math.Min(Squeeze(grid.X, grid.U), Squeeze(grid.Y, grid.V)) is < LeastMiddle and var part)
        {
            return $"smears {image.ShownSprite!.Name}: at {image.Rect.Size.X:0} × {image.Rect.Size.Y:0} its middle keeps {part:0%} of its length";
        }

        const float widestRule = 8;
        return image is { Sprite: null, Rect.Size: { X: > widestRule, Y: > widestRule } } && image.Colour == Colour.White
            && item.Get<ImageMask>() is null
            ? "is a white box without a picture"
            : null;
    }

    /// <summary>How much of its own length the middle of a sliced picture keeps beside its edges, in one direction.</summary>
    private static float Squeeze(Vector4 place, Vector4 source)
    {
        var (edges, length) = (Math.Abs(place.Y - place.X + place.W - place.Z), Math.Abs(place.Z - place.Y));
        var own = (source.Z - source.Y) / (source.Y - source.X + source.W - source.Z) * edges;
        return edges == 0 || own == 0 || length < 1 ? 1 : length / own;
    }

    private static string? OfControl(SceneObject item)
    {
        if (item.Get<Control>() is not { IsUsable: true } || item.Transform is not RectTransform rect || IsClipped(item))
        {
            return null;
        }

        var area = AreaOf(item, rect.Rect);
        if (area.Width * area.Height > 0 && PartOnScreen(area) < 0.6f)
        {
            return "lies outside the game's area";
        }

        var covers = Spots.Select(spot => At(area.Min + (spot * area.Size))).Where(hits => hits.Exists(hit => IsKin(hit, item)))
            .Select(hits => hits.TakeWhile(hit => !IsKin(hit, item)).ToList()).ToList();
        return covers.Count > 0 && covers.TrueForAll(static over => over.Count > 0 && !over.Exists(IsBlind))
            ? $"cannot be pressed: {PathOf(covers[0][0])} lies over it"
            : null;
    }

    /// <summary>A finger must not meet what the eye does not. An area that is meant to be touched unseen is a <see cref="CanvasCollier"/>.</summary>
    private static string? OfGhost(SceneObject item)
    {
        const string flaw = "takes touches but cannot be seen";
        if (item.Get<WorldCollider>() is { IsRunning: true } && item.Get<WorldSprite>() is { } sprite and not { IsRunning: true, Sprite: not null, Colour.A: > 0 })
        {
            return At(CentreOf(item)).FirstOrDefault() == sprite.Object ? flaw : null;
        }

        if (item.Get<Graphic>() is not { IsRunning: true, CatchesPointers: true } graphic || graphic is CanvasCollier || IsSeen(graphic)
            || HandlerOf(item)?.FindAllBelow<Graphic>().Any(IsSeen) == true)
        {
            return null;
        }

        var area = AreaOf(item, graphic.Rect.Rect);
        return Spots.Select(spot => At(area.Min + (spot * area.Size))).Any(hits => hits.FirstOrDefault() == item && hits.Exists(static hit => HandlerOf(hit) is not null))
            ? flaw
            : null;
    }

    private static bool IsSeen(Graphic graphic) =>
        graphic is { IsRunning: true, Colour.A: > 0 } and not CanvasCollier and not TextGraphic { Text.Length: 0 }
        && ViewerOf(graphic.Object) is var (camera, isOverlay) && (isOverlay || (camera is not null && Layers.Holds(camera.CullingMask, graphic.Object.Layer)));

    private static SceneObject? HandlerOf(SceneObject item) =>
        PointerTargets.Find<IPointerDownHandler>(item) ?? PointerTargets.Find<IBeginDragHandler>(item);

    /// <summary>What covers the whole screen means to: the blind of a dialog, the loading overlay.</summary>
    private static bool IsBlind(SceneObject item) =>
        item.Transform is RectTransform rect && AreaOf(item, rect.Rect).Intersect(Area) is var covered
        && covered.Width * covered.Height >= 0.9f * Area.Width * Area.Height;

    /// <summary>In a list or behind a mask, where things come and go at the edge.</summary>
    private static bool IsClipped(SceneObject item) =>
        Lineage(item).Skip(1).Any(static outer => outer.Get<UiClip>() is not null || outer.Get<ScrollRect>() is not null);

    private static float PartOnScreen(Rectangle area) => area.Intersect(Area) is { Width: > 0, Height: > 0 } seen
        ? seen.Width * seen.Height / (area.Width * area.Height)
        : 0;

    private static IEnumerable<SceneObject> Lineage(SceneObject item)
    {
        for (var node = item.Transform; node is not null; node = node.Parent)
        {
            yield return node.Object;
        }
    }
}
