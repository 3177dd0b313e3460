using System.Numerics;

namespace Quorvel.Engine.Ui;

/// <summary>How the content of a scroll rectangle lies in its window, both in the window's coordinates.</summary>
internal readonly record struct ScrollState(Vector2 Place, Vector2 Min, Vector2 Max, Rectangle Window)
{
    private const float Tolerance = 0.01f;

    /// <summary>How much of the content the window cannot show.</summary>
    private Vector2 Hidden => Max - Min - Window.Size;

    /// <summary>The shown share of the content.</summary>
    public Vector2 Share => Vector2.Clamp(Window.Size / Vector2.Max(Max - Min, new(1)), Vector2.Zero, Vector2.One);

    /// <summary>How much of the content lies beyond the left, lower, right and upper edge of the window.</summary>
    public Vector4 Beyond => new(Window.Min - Min, Max.X - Window.Max.X, Max.Y - Window.Max.Y);

    /// <summary>The place in the content, 0 to 1 on each axis from the lower left.</summary>
    public Vector2 Position
    {
        get
        {
            var (hidden, start) = (Hidden, Window.Min - Min);
            return new(hidden.X > Tolerance ? start.X / hidden.X : 0, hidden.Y > Tolerance ? start.Y / hidden.Y : 1);
        }
    }

    public static ScrollState Of(ScrollRect scroll)
    {
        var window = scroll.Window;
        if (scroll.Content is not { } content || !Matrix4x4.Invert(window.LocalToWorld, out var toWindow))
        {
            return new(default, default, default, window.Rect);
        }

        var (rect, place) = (content.Rect, content.LocalToWorld * toWindow);
        var (a, b) = (Vector2.Transform(rect.Min, place), Vector2.Transform(rect.Max, place));
        return new(content.AnchoredPosition, Vector2.Min(a, b), Vector2.Max(a, b), window.Rect);
    }

    /// <summary>The way to a place in the content, 0 to 1; nothing on an axis on which everything is shown.</summary>
    public Vector2 MoveTo(Vector2 position)
    {
        var (hidden, move) = (Hidden, Window.Min - Min - (position * Hidden));
        return new(hidden.X > Tolerance ? move.X : 0, hidden.Y > Tolerance ? move.Y : 0);
    }

    /// <summary>The way back after a movement that leaves a gap between content and window.</summary>
    public Vector2 Past(Vector2 move)
    {
        var (low, high) = (Window.Min - (Min + move), Window.Max - (Max + move));
        // Content smaller than the window rests at its start: left and top.
        return new(
            Gap(Hidden.X <= 0 || low.X < 0 ? low.X : Math.Max(high.X, 0)),
            Gap(Hidden.Y <= 0 || high.Y > 0 ? high.Y : Math.Min(low.Y, 0)));

        // The last digits of a place never settle.
        static float Gap(float size) => MathF.Abs(size) > Tolerance ? size : 0;
    }
}
