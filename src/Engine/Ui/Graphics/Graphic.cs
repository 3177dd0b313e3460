using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>Base of everything that a canvas draws.</summary>
public abstract class Graphic : Behaviour
{
    private Colour _colour = Colour.White;
    private Material? _material;

    /// <summary>The rectangle that the graphic fills.</summary>
    public RectTransform Rect => Object.UseRect();

    /// <summary>Multiplied with the picture.</summary>
    public Colour Colour
    {
        get => _colour;
        set => Change(ref _colour, value);
    }

    /// <summary>False lets pointers pass to what lies behind.</summary>
    public bool CatchesPointers { get; set; } = true;

    /// <summary>How the graphic is drawn; null for plainly.</summary>
    public Material? Material
    {
        get => _material;
        set => Change(ref _material, value);
    }

    /// <summary>The picture behind the texture coordinates.</summary>
    public virtual Texture MainTexture => Texture.White;

    /// <summary>The canvas that draws the graphic at this time.</summary>
    [field: NotCopied]
    internal UiCanvas? Canvas { get; set; }

    /// <summary>The graphic's place in the canvas's order.</summary>
    [field: NotCopied]
    internal int Slot { get; set; }

    [field: NotCopied]
    internal GraphicMesh Mesh { get; } = new();

    /// <summary>The passing look that a control gives its graphic, on top of the graphic's own.</summary>
    [field: NotCopied]
    internal ControlTint Tint { get; set => ChangeCounter.Set(ref field, value); } = ControlTint.None;

    /// <summary>How far the triangles may grow without being compared with their neighbours again.</summary>
    internal virtual float Slack => 0;

    /// <summary>Told of another place in the world: how large the graphic shows may call for other triangles.</summary>
    internal virtual void NoteScale(UiCanvas canvas, in Matrix4x4 toWorld)
    {
    }

    /// <summary>May shift the graphic by parts of a pixel before it is drawn.</summary>
    internal virtual void SnapToPixels(UiCanvas canvas, ref Matrix4x4 toWorld)
    {
    }

    /// <summary>Has the triangles made anew before the next drawing.</summary>
    public void SetVerticesDirty()
    {
        if (!Mesh.IsStale)
        {
            Mesh.IsStale = true;
            Canvas?.Drawing.NoteStale(this);
        }
    }

    /// <summary>True when a point in local coordinates belongs to the graphic.</summary>
    public virtual bool Covers(Vector2 local) => Rect.Rect.Contains(local);

    /// <summary>Makes the triangles: quads of six vertices, in local coordinates, coloured with <see cref="Colour"/>.</summary>
    protected internal abstract void Fill(List<UiVertex> vertices);

    /// <summary>Adds what the mesh effects must not touch.</summary>
    private protected virtual void Complete(List<UiVertex> vertices)
    {
    }

    /// <summary>The triangles after all mesh effects.</summary>
    internal void MakeVertices(List<UiVertex> vertices)
    {
        Fill(vertices);
        var components = Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is MeshEffect { IsRunning: true } effect)
            {
                effect.ModifyVertices(vertices);
            }
        }

        Complete(vertices);
    }

    /// <summary>Sets a field that the triangles depend on.</summary>
    private protected void Change<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            SetVerticesDirty();
        }
    }

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        _ = Rect;
        UiCanvases.NoteOrder(Transform);
    }

    /// <inheritdoc/>
    protected override void OnDisabled()
    {
        Canvas?.Drawing.NoteOrder();
        Canvas = null;
    }
}
