using System.Numerics;
using Quorvel.Engine.Input;

namespace Quorvel.Game.Framework;

/// <summary>Tells scrolls, pinches and swipes apart. Its owner hands it every drag event of a view.</summary>
public sealed class GestureDetector
{
    public const int SWIPE_MIN_DISTANCE = 30;
    public const int SWIPE_THRESHOLD_VELOCITY = 200;

    private OnScrollListener? onScrollListener;
    private OnSwipeListener? onSwipeListener;
    private OnPinchListener? onPinchListener;
    private Vector2 downPoint;
    private Vector2 prevPoint;
    private double prevTime;
    private Vector2 velocity;

    public delegate void OnScrollListener(_DragEvent ev, float distanceX, float distanceY);

    public delegate void OnSwipeListener(_DragEvent ev, float velocityX, float velocityY);

    /// <summary>The distance of both fingers and by how much it shrank.</summary>
    public delegate void OnPinchListener(_DragEvent ev, float distance, float delta);

    public void SetOnScrollListener(OnScrollListener? listener) => onScrollListener = listener;

    public void SetOnSwipeListener(OnSwipeListener? listener) => onSwipeListener = listener;

    public void SetOnPinchListener(OnPinchListener? listener) => onPinchListener = listener;

    public void onDragEvent(_DragEvent ev)
    {
        switch (ev.GetAction())
        {
            case _DragEvent.ACTION_DRAG_START:
                downPoint = prevPoint = ev.rawPoint;
                // Its first way was made since the last frame, and in a slow one perhaps the whole drag.
                prevTime = Clock.RealTime - Clock.RealDelta;
                velocity = Vector2.Zero;
                break;
            case _DragEvent.ACTION_DRAG:
                Drag(ev);
                break;
            case _DragEvent.ACTION_DRAG_END when !ev.isCanceled && velocity.Length() > SWIPE_THRESHOLD_VELOCITY
                && Vector2.Distance(downPoint, ev.rawPoint) > SWIPE_MIN_DISTANCE:
                onSwipeListener?.Invoke(ev, velocity.X, velocity.Y);
                break;
        }
    }

    private void Drag(_DragEvent ev)
    {
        var moved = ev.rawPoint - prevPoint;
        var now = Clock.RealTime;
        // Two events of one frame tell no speed; the last one known still holds.
        if (now > prevTime)
        {
            velocity = moved / (float)(now - prevTime);
        }

        prevPoint = ev.rawPoint;
        prevTime = now;
        if (Controls.Touches is [var first, var second])
        {
            var distance = Vector2.Distance(first.Position, second.Position);
            var before = Vector2.Distance(first.Position - first.Delta, second.Position - second.Delta);
            if (first.Delta.Length() < Math.Abs(before - distance))
            {
                onPinchListener?.Invoke(ev, distance, before - distance);
                return;
            }
        }

        onScrollListener?.Invoke(ev, moved.X, moved.Y);
    }
}
