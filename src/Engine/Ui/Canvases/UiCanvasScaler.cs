using System.Numerics;

namespace Quorvel.Engine.Ui;

/// <summary>What a canvas unit is.</summary>
public enum CanvasScaling
{
    /// <summary>A fixed number of screen pixels.</summary>
    Constant,

    /// <summary>A part of the reference resolution fitted to the screen.</summary>
    WithScreen,
}

/// <summary>Sets the scale of the canvas on the same object.</summary>
public class UiCanvasScaler : Behaviour
{
    /// <summary>What a canvas unit is.</summary>
    public CanvasScaling Scaling { get; set; }

    /// <summary>Screen pixels in one canvas unit with constant scaling.</summary>
    public float ScaleFactor { get; set; } = 1;

    /// <summary>The size for which the canvas is designed.</summary>
    public Vector2 ReferenceResolution { get; set; } = new(1080, 1920);

    /// <summary>0 fits the width, 1 the height, between them both.</summary>
    public float Match { get; set; }

    /// <summary>The scale for a screen size.</summary>
    protected internal virtual float ScaleFor(Vector2 screen)
    {
        var ratio = screen / ReferenceResolution;
        // Blended as powers, half as wide and twice as high cancel each other out.
        return MathF.Pow(ratio.X, 1 - Match) * MathF.Pow(ratio.Y, Match);
    }

    internal float FactorFor(Vector2 screen) => Scaling == CanvasScaling.Constant ? ScaleFactor : ScaleFor(screen);

    /// <inheritdoc/>
    protected override void OnEnabled() => Get<UiCanvas>()?.Refit();
}
