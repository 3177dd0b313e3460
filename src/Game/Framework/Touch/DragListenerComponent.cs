/*
 * Binds the drag logic of its base class to a view, with one static event shared by all instances.
 * SetView has to come before the first drag, as Target hands out the view unchecked.
 */
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>Reports drags and drops on a view's object to the view's drag listener.</summary>
public sealed class DragListenerComponent : DragListener<View, View.DragEvent>
{
    private static readonly View.DragEvent dragEvent = new();

    private View? view;

    protected override View Target => view!;

    protected override View.DragEvent Event => dragEvent;

    public static void Reset() => dragEvent.Clear();

    public void SetView(View view) => this.view = view;

    protected override Transform? FindPlane(View? parent) => FindInParents<UiCanvas>()?.Transform;

    protected override void Locate(PointerEvent pointer)
    {
        // If the pointer misses the object's plane, the last point stays.
        if (ScreenPlane.ToLocal(Transform, pointer.Position, pointer.PressCamera) is { } local)
        {
            dragEvent.point = new(local, dragEvent.point.Z);
        }

        dragEvent.pointerObject = PointerDispatcher.HitTop(pointer.Position)?.Object;
    }
}
