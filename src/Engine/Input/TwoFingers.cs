using System.Numerics;

namespace Quorvel.Engine.Input;

/// <summary>Two fingers played by a mouse, on screens that take several: the wheel pinches, a drag with the right button turns.</summary>
public static class TwoFingers
{
    private const int First = -1;
    private const int Second = -2;

    private static Vector2 Reach => new(Display.Width / 4f, 0);

    /// <summary>Called by the window: both fingers go down, or move on side by side.</summary>
    public static void Drag(Vector2 position)
    {
        if (Controls.MoveTouch(First, position))
        {
            Controls.MoveTouch(Second, position + Reach);
        }
        else if (Controls.MultiTouch)
        {
            Controls.TryTouch(First, position);
            Controls.TryTouch(Second, position + Reach);
        }
    }

    /// <summary>Called by the window: the second finger moves away from the first, or towards it. Lasts until the release.</summary>
    public static void Pinch(Vector2 position, float steps)
    {
        Drag(position);
        Controls.MoveTouch(Second, position + (Reach * (1 + (steps / 6))));
    }

    /// <summary>Called by the window: both fingers are lifted.</summary>
    public static void Release()
    {
        Controls.EndTouch(First);
        Controls.EndTouch(Second);
    }
}
