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
        set
        {
            if (_colour != value)
            {
                _colour = value;
                SetVerticesDirty();
            }
        }
    }

    /// <summary>False lets pointers pass to what lies behind.</summary>
    public bool CatchesPointers { get; set; } = true;

    /// <summary>How the graphic is drawn; null for plainly.</summary>
    public Material? Material
    {
        get => _material;
        set
        {
            _material = value;
            SetVerticesDirty();
        }
    }

    /// <summary>The picture behind the texture coordinates.</summary>
    public virtual Texture MainTexture => Texture.White;

    /// <summary>Has the triangles made anew before the next drawing.</summary>
    public void SetVerticesDirty()
    {
    }

    /// <summary>True when a point in local coordinates belongs to the graphic.</summary>
    public virtual bool Covers(Vector2 local) => Rect.Rect.Contains(local);

    /// <summary>Makes the triangles: quads of six vertices, in local coordinates.</summary>
    protected internal abstract void Fill(List<UiVertex> vertices);
}
