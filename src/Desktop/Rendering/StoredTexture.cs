using Quorvel.Engine.Drawing;

namespace Quorvel.Desktop.Rendering;

/// <summary>The graphics driver's copy of one texture.</summary>
internal sealed class StoredTexture(TextureStore store, uint id, WeakReference<Texture> owner)
{
    public TextureStore Store { get; } = store;

    public uint Id { get; } = id;

    public WeakReference<Texture> Owner { get; } = owner;

    public int Version { get; set; }

    /// <summary>The frames that were drawn since the last one with this texture.</summary>
    public int IdleFrames { get; set; }

    public bool MipmapsStale { get; set; }

    public uint Framebuffer { get; set; }

    public uint Depth { get; set; }
}
