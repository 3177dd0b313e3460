/*
 * Turns the pointer callbacks of PressListener into calls on the wrapper's listeners. The wrapper
 * adds the component on first use and calls SetObject before it sets a listener, which the
 * callbacks rely on when they pass obj on. A press fills the one shared event and a release
 * changes only its action, so a listener that needs the values later must copy them.
 */
using System.Numerics;
using Quorvel.Engine.Input;

namespace Quorvel.Game.Framework;

public partial class ObjectWrapper
{
    /// <summary>A press or release on an object. Listeners get the same object each time.</summary>
    public sealed class TouchEvent
    {
        public const int ACTION_DOWN = 1;
        public const int ACTION_UP = 2;

        public int action;
        public long downTime;
        public Vector2 downPoint;

        [Vocabulary]
        public int GetAction() => action;
    }

    /// <summary>Reports the presses on an object to its wrapper's listeners.</summary>
    public sealed class TouchListenerComponent : PressListener
    {
        private readonly TouchEvent touchEvent = new();
        private ObjectWrapper? obj;
        private OnClick? onClick;
        private OnClick? onLongClick;
        private OnTouch? onTouch;

        /// <summary>
        /// Follows the current listener, so setting null also ends the wish for long clicks.
        /// </summary>
        protected override bool WantsLongClick => onLongClick is not null;

        public void SetObject(ObjectWrapper obj) => this.obj = obj;

        public void SetOnClickListener(OnClick? listener) => onClick = listener;

        public void SetOnLongClickListener(OnClick? listener) => onLongClick = listener;

        public void SetOnTouchListener(OnTouch? listener) => onTouch = listener;

        protected override void Press(PointerEvent pointer)
        {
            touchEvent.downTime = UnixTime.MSec();
            touchEvent.downPoint = pointer.Position;
            Report(TouchEvent.ACTION_DOWN);
        }

        /// <summary>
        /// Time and point still describe the press that came before.
        /// </summary>
        protected override void Release(PointerEvent pointer) => Report(TouchEvent.ACTION_UP);

        protected override void Click() => onClick?.Invoke(obj!);

        protected override void LongClick() => onLongClick?.Invoke(obj!);

        private void Report(int action)
        {
            touchEvent.action = action;
            onTouch?.Invoke(obj!, touchEvent);
        }
    }
}
