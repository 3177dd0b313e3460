using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.World;

/// <summary>Base of everything that cameras see: sprites, meshes, particles.</summary>
public abstract class WorldRenderer : Behaviour
{
    private string _sortingLayer = SortingLayers.Default;
    private int _orderInLayer;
    private Material? _shared;
    private Material? _own;

    /// <summary>The sorting layer's name; see <see cref="SortingLayers"/>.</summary>
    public string SortingLayer
    {
        get => _sortingLayer;
        set => ChangeCounter.Set(ref _sortingLayer, value);
    }

    /// <summary>Higher numbers are drawn later within the sorting layer; equal ones from far to near.</summary>
    public int OrderInLayer
    {
        get => _orderInLayer;
        set => ChangeCounter.Set(ref _orderInLayer, value);
    }

    /// <summary>The material that the renderer shares with others; null for the plain one.</summary>
    public Material? SharedMaterial
    {
        get => _shared;
        set
        {
            _own = null;
            ChangeCounter.Set(ref _shared, value);
        }
    }

    /// <summary>This renderer's own copy of its material, made on first use. A material that is set here is copied too.</summary>
    public Material Material
    {
        get => _own ??= _shared?.Copy() ?? MakePlain();
        set => SharedMaterial = value;
    }

    /// <summary>Multiplied with the picture.</summary>
    public Colour Colour
    {
        get => Look?.Tint ?? Colour.White;
        set => Material.Tint = value;
    }

    /// <summary>How the colours meet what is drawn already.</summary>
    public Blend Blend
    {
        get => Look?.Blend ?? Blend.Normal;
        set => Material.Blend = value;
    }

    /// <summary>Hidden behind nearer solids.</summary>
    public bool DepthTest
    {
        get => (Look ?? MakePlain()).DepthTest;
        set => Material.DepthTest = value;
    }

    /// <summary>True for what hides everything behind it, however it is drawn.</summary>
    internal virtual bool IsSolid => false;

    /// <summary>The material as it is, without making a copy.</summary>
    private protected Material? Look => _own ?? _shared;

    internal DrawOrder OrderIn(in CameraView view) =>
        new(SortingLayers.Order(_sortingLayer), _orderInLayer, !IsSolid, view.DepthOf(Transform.Position));

    /// <summary>Adds the triangles, in world coordinates, as the camera sees them.</summary>
    internal abstract void Write(DrawPass pass, in CameraView view);

    internal override void NoteCopied() => _own = _own?.Copy();

    /// <summary>The material where none is given.</summary>
    private protected virtual Material MakePlain() => new(Object.Name);

    /// <summary>How triangles with this picture are drawn.</summary>
    private protected DrawCommand Command(Texture picture)
    {
        var look = Look;
        return new()
        {
            Texture = look?.Texture ?? picture,
            Blend = look?.Blend ?? Blend.Normal,
            Grey = look?.Grey ?? 0,
            DepthTest = look?.DepthTest ?? false,
            OneSided = look?.OneSided ?? false,
            IsSolid = IsSolid,
        };
    }

    /// <inheritdoc/>
    protected override void OnEnabled() => WorldRenderers.Add(this);

    /// <inheritdoc/>
    protected override void OnDisabled() => WorldRenderers.Remove(this);
}
