using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.Engine.World;

namespace Quorvel.Game.Framework;

public partial class ObjectWrapper
{
    /// <summary>A step of a drag that began on an object of the world.</summary>
    public sealed class DragEvent : _DragEvent;

    /// <summary>Reports drags and drops on an object to its wrapper's drag listener.</summary>
    public sealed class DragListenerComponent : DragListener<ObjectWrapper, DragEvent>
    {
        private const float AboveSurface = 0.5f;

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

        /// <summary>Cards that are played over the table are no business of its units.</summary>
        protected override bool Accepts(object dragged) => dragged is ObjectWrapper;

        /// <summary>Things in the world count before views, and nothing at all clears what was under the pointer.</summary>
        protected override void Locate(PointerEvent pointer)
        {
            if (pointer.PressCamera is { } camera && WorldColliders.Cast(camera.ToRay(pointer.Position)) is { } hit)
            {
                dragEvent.pointerObject = hit.Collider.Object;
                dragEvent.point = hit.Point + (hit.Normal * AboveSurface);
                return;
            }

            dragEvent.pointerObject = PointerDispatcher.HitTop(pointer.Position)?.Object;
        }

        protected override void End()
        {
            base.End();
            obj?.SetEnabled(true);
        }
    }
}
