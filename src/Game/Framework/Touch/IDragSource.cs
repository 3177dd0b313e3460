namespace Quorvel.Game.Framework;

/// <summary>What can be dragged, on a canvas or in the world.</summary>
internal interface IDragSource
{
    /// <summary>The view or object wrapper that is dragged.</summary>
    object Wrapper { get; }

    /// <summary>Reports the end of the drag and tidies up, unless that has happened.</summary>
    void EndDrag();
}
