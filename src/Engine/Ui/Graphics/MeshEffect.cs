namespace Quorvel.Engine.Ui;

/// <summary>
/// Rewrites the triangles of the graphic on the same object each time they are made. Quads come as six vertices:
/// top left, top right, bottom right, bottom right, bottom left, top left.
/// </summary>
public abstract class MeshEffect : Behaviour
{
    /// <summary>Changes the triangles in place.</summary>
    public abstract void ModifyVertices(List<UiVertex> vertices);

    /// <inheritdoc/>
    protected override void OnEnabled() => Get<Graphic>()?.SetVerticesDirty();

    /// <inheritdoc/>
    protected override void OnDisabled() => Get<Graphic>()?.SetVerticesDirty();
}
