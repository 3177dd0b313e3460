using System.Numerics;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;
using Quorvel.Engine.World;

namespace Quorvel.Engine.Animation;

/// <summary>What tweens and animation states can change on an object, as up to four numbers.</summary>
public enum AnimatedValue
{
    /// <summary>The place where its template puts it: anchored position in a UI, local position elsewhere.</summary>
    Position,

    /// <summary>Position relative to the parent.</summary>
    LocalPosition,

    /// <summary>Position in the world.</summary>
    WorldPosition,

    /// <summary>Turn relative to the parent in degrees.</summary>
    Rotation,

    /// <summary>Scale relative to the parent.</summary>
    Scale,

    /// <summary>Size delta of a rectangle.</summary>
    Size,

    /// <summary>Alpha of the canvas group, or of the graphic or renderer when there is no group.</summary>
    Alpha,

    /// <summary>Colour of the graphic or renderer.</summary>
    Colour,

    /// <summary>The shown part of a filled image.</summary>
    Fill,

    /// <summary>A camera's field of view in degrees.</summary>
    FieldOfView,
}

/// <summary>Reads and writes animated values; what an object does not have reads as zero and is not written.</summary>
internal static class AnimatedValues
{
    public static Vector4 Read(this SceneObject item, AnimatedValue value) => value switch
    {
        AnimatedValue.Position when item.Transform is RectTransform rect => new(rect.AnchoredPosition, 0, 0),
        AnimatedValue.Position or AnimatedValue.LocalPosition => new(item.Transform.LocalPosition, 0),
        AnimatedValue.WorldPosition => new(item.Transform.Position, 0),
        AnimatedValue.Rotation => new(item.Transform.LocalEuler, 0),
        AnimatedValue.Scale => new(item.Transform.LocalScale, 0),
        AnimatedValue.Size => new(item.UseRect().SizeDelta, 0, 0),
        AnimatedValue.Alpha => new(item.Get<CanvasGroup>()?.Alpha ?? ReadColour(item).A),
        AnimatedValue.Colour => ReadColour(item).ToVector(),
        AnimatedValue.Fill => new(item.Get<ImageGraphic>()?.FillAmount ?? 0),
        AnimatedValue.FieldOfView => new(item.Get<WorldCamera>()?.FieldOfView ?? 0),
        _ => throw new ArgumentOutOfRangeException(nameof(value)),
    };

    public static void Write(this SceneObject item, AnimatedValue value, Vector4 numbers)
    {
        var place = numbers.AsVector3();
        switch (value)
        {
            case AnimatedValue.Position when item.Transform is RectTransform rect:
                rect.AnchoredPosition = numbers.AsVector2();
                break;
            case AnimatedValue.Position or AnimatedValue.LocalPosition:
                item.Transform.LocalPosition = place;
                break;
            case AnimatedValue.WorldPosition:
                item.Transform.Position = place;
                break;
            case AnimatedValue.Rotation:
                item.Transform.LocalEuler = place;
                break;
            case AnimatedValue.Scale:
                item.Transform.LocalScale = place;
                break;
            case AnimatedValue.Size:
                item.UseRect().SizeDelta = numbers.AsVector2();
                break;
            case AnimatedValue.Alpha when item.Get<CanvasGroup>() is { } group:
                group.Alpha = numbers.X;
                break;
            case AnimatedValue.Alpha:
                WriteColour(item, ReadColour(item).WithAlpha(numbers.X));
                break;
            case AnimatedValue.Colour:
                WriteColour(item, new(numbers));
                break;
            case AnimatedValue.Fill when item.Get<ImageGraphic>() is { } image:
                image.FillAmount = numbers.X;
                break;
            case AnimatedValue.FieldOfView when item.Get<WorldCamera>() is { } camera:
                camera.FieldOfView = numbers.X;
                break;
        }
    }

    /// <summary>True when the object has the component that the value belongs to.</summary>
    public static bool Has(this SceneObject item, AnimatedValue value) => value switch
    {
        AnimatedValue.Alpha => item.Get<CanvasGroup>() is not null || item.Has(AnimatedValue.Colour),
        AnimatedValue.Colour => item.Get<Graphic>() is not null || item.Get<WorldRenderer>() is not null,
        AnimatedValue.Fill => item.Get<ImageGraphic>() is not null,
        AnimatedValue.FieldOfView => item.Get<WorldCamera>() is not null,
        _ => true,
    };

    private static Colour ReadColour(SceneObject item) =>
        item.Get<Graphic>()?.Colour ?? item.Get<WorldRenderer>()?.Material.Tint ?? Colour.Clear;

    private static void WriteColour(SceneObject item, Colour colour)
    {
        if (item.Get<Graphic>() is { } graphic)
        {
            graphic.Colour = colour;
        }
        else if (item.Get<WorldRenderer>() is { } renderer)
        {
            renderer.Material.Tint = colour;
        }
    }
}
