using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.World;

/// <summary>Base of everything that cameras see: sprites, meshes, particles.</summary>
public abstract class WorldRenderer : Behaviour
{
    /// <summary>The sorting layer's name; see <see cref="SortingLayers"/>.</summary>
    public string SortingLayer { get; set; } = SortingLayers.Default;

    /// <summary>Higher numbers are drawn later within the sorting layer.</summary>
    public int OrderInLayer { get; set; }

    /// <summary>The shared material; null for the plain one.</summary>
    public Material? SharedMaterial { get; set; }

    /// <summary>This renderer's own copy of its material, made on first use.</summary>
    public Material Material
    {
        get => _own ??= SharedMaterial?.Copy() ?? new Material(Object.Name);
        set => _own = value;
    }

    [NotCopied] private Material? _own;
}
