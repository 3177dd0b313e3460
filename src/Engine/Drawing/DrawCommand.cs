namespace Quorvel.Engine.Drawing;

/// <summary>A run of triangles that are drawn alike; three vertices each, in order.</summary>
public struct DrawCommand
{
    /// <summary>The first vertex in the pass's list.</summary>
    public int First;

    /// <summary>How many vertices.</summary>
    public int Count;

    /// <summary>The picture.</summary>
    public Texture Texture;

    /// <summary>How colours meet what is drawn already.</summary>
    public Blend Blend;

    /// <summary>As in <see cref="Material.Grey"/>.</summary>
    public float Grey;

    /// <summary>Hidden behind nearer solids.</summary>
    public bool DepthTest;

    /// <summary>Hides what is drawn later and lies farther away; needs <see cref="DepthTest"/>.</summary>
    public bool IsSolid;

    /// <summary>Shows only triangles whose corners run clockwise as seen.</summary>
    public bool OneSided;

    /// <summary>Where it shows; null for everywhere.</summary>
    public ClipRegion? Clip;

    /// <summary>True when both can be drawn in one go.</summary>
    public readonly bool LooksLike(in DrawCommand other) =>
        Texture == other.Texture && Blend == other.Blend && Grey == other.Grey && Clip == other.Clip
        && DepthTest == other.DepthTest && IsSolid == other.IsSolid && OneSided == other.OneSided;
}
