using System.Numerics;

namespace Quorvel.Game.Framework;

public partial class View
{
    /// <summary>A press or release on a view, in the view's own coordinates. Listeners get the same object each time.</summary>
    public sealed class TouchEvent
    {
        public const int ACTION_DOWN = 1;
        public const int ACTION_MOVE = 2;
        public const int ACTION_UP = 3;

        public int action;
        public long downTime;
        public Vector2 downPoint;
        public Vector2 point;

        public int GetAction() => action;
    }

    /// <summary>A step of a drag that began on a view.</summary>
    public sealed class DragEvent : _DragEvent;
}
