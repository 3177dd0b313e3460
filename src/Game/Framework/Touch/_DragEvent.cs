using System.Numerics;

namespace Quorvel.Game.Framework;

/// <summary>A step of a drag. All drags of a kind share one object: listeners copy what they keep.</summary>
public class _DragEvent
{
    public const int ACTION_DRAG_START = 1;
    public const int ACTION_DRAG = 2;
    public const int ACTION_DRAG_END = 3;
    public const int ACTION_DROP = 4;

    public int action;

    /// <summary>The wrapper that is being dragged.</summary>
    public object? dropObject;

    /// <summary>The pointer on the screen.</summary>
    public Vector2 rawPoint;

    /// <summary>The pointer in a view's own coordinates; on scene objects the place in the world that it points at.</summary>
    public Vector3 point;

    /// <summary>The pointer on the canvas, in the world.</summary>
    public Vector3 globalPoint;

    /// <summary>What lies under the pointer.</summary>
    public SceneObject? pointerObject;

    /// <summary>The drag ended although nobody let go: it drops nothing and chooses nothing.</summary>
    public bool isCanceled;

    public int GetAction() => action;

    public View? GetDropView() => dropObject as View;

    public ObjectWrapper? GetDropObject() => dropObject as ObjectWrapper;

    public View? GetPointerView() => pointerObject?.Get<ViewComponent>()?.GetView();

    public ObjectWrapper? GetPointerObject() => pointerObject?.Get<ObjectWrapperComponent>()?.GetObject();

    public bool IsDragging() => action is ACTION_DRAG_START or ACTION_DRAG;

    internal void Clear()
    {
        action = 0;
        isCanceled = false;
        dropObject = null;
        pointerObject = null;
        rawPoint = default;
        point = globalPoint = default;
    }
}
