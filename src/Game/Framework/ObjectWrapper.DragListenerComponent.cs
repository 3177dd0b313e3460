using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

public partial class ObjectWrapper
{
    /// <summary>A step of a drag that began on an object of the world.</summary>
    public sealed class DragEvent : _DragEvent;

    /// <summary>Reports drags and drops on an object to its wrapper's drag listener.</summary>
    public sealed class DragListenerComponent : DragListener<ObjectWrapper, DragEvent>
    {
        private static readonly DragEvent dragEvent = new();

        private ObjectWrapper? obj;

        protected override ObjectWrapper Target => obj!;

        protected override DragEvent Event => dragEvent;

        public static void Reset() => dragEvent.Clear();

        public void SetObject(ObjectWrapper obj) => this.obj = obj;

        public override void StartDrag(View? shadow, View? parent)
        {
            // The pointer must meet what lies behind the dragged object.
            obj?.SetEnabled(false);
            base.StartDrag(shadow, parent);
        }

        public override void SetDragShadow(View? shadow, View? parent)
        {
            RemoveShadow();
            base.SetDragShadow(shadow, parent);
        }

        protected override Transform? FindPlane(View? parent) =>
            (FindInParents<UiCanvas>() ?? parent?.FindInParents<UiCanvas>())?.Transform;

        protected override void Locate(PointerEvent pointer)
        {
        }

        protected override void End()
        {
            base.End();
            obj?.SetEnabled(true);
        }
    }
}
