namespace Quorvel.Engine.Input;

/// <summary>Gets the press of a pointer.</summary>
public interface IPointerDownHandler
{
    /// <summary>The pointer went down on the object.</summary>
    void OnPointerDown(PointerEvent pointer);
}

/// <summary>Gets the release of a pointer that was pressed on the object.</summary>
public interface IPointerUpHandler
{
    /// <summary>The pointer was let go, wherever it is now.</summary>
    void OnPointerUp(PointerEvent pointer);
}

/// <summary>Gets clicks: press and release on the same object without a drag between them.</summary>
public interface IPointerClickHandler
{
    /// <summary>The object was clicked.</summary>
    void OnPointerClick(PointerEvent pointer);
}

/// <summary>Gets told that a press may become a drag.</summary>
public interface IPotentialDragHandler
{
    /// <summary>The pointer went down; the drag threshold may be switched off here.</summary>
    void OnPotentialDrag(PointerEvent pointer);
}

/// <summary>Gets the start of a drag.</summary>
public interface IBeginDragHandler
{
    /// <summary>The pointer has moved far enough.</summary>
    void OnBeginDrag(PointerEvent pointer);
}

/// <summary>Gets drags. An object without it is never dragged.</summary>
public interface IDragHandler
{
    /// <summary>The dragging pointer moved.</summary>
    void OnDrag(PointerEvent pointer);
}

/// <summary>Gets the end of a drag.</summary>
public interface IEndDragHandler
{
    /// <summary>The dragging pointer was let go.</summary>
    void OnEndDrag(PointerEvent pointer);
}

/// <summary>Gets what is dropped on the object, before the dragged object hears of the end.</summary>
public interface IDropHandler
{
    /// <summary>A drag ended over the object.</summary>
    void OnDrop(PointerEvent pointer);
}

/// <summary>Gets the wheel.</summary>
public interface IScrollHandler
{
    /// <summary>The wheel was turned over the object.</summary>
    void OnScroll(PointerEvent pointer);
}
