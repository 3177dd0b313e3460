/*
 * Keeps an OpenGL copy of a texture from its first use until the texture is collected, or retired
 * and idle. Find makes the copy and remembers it both in the texture's RendererData and in a list
 * that Sweep and Dispose walk. Bind compares versions, sends changed parts through Renew, and only
 * then rebuilds stale mipmaps. FramebufferOf lets a render target draw into that same copy, whose
 * mipmaps wait for the next Bind. The calls change OpenGL's current bindings, so they need the
 * store's context to be current.
 */
using Quorvel.Engine.Drawing;
using Silk.NET.OpenGL;
using Texture = Quorvel.Engine.Drawing.Texture;

namespace Quorvel.Desktop.Rendering;

/// <summary>The graphics driver's copies of the textures that are drawn.</summary>
internal sealed unsafe class TextureStore(GL gl, bool isFast) : IDisposable
{
    /// <summary>
    /// A retired texture survives four sweeps after its last Bind and is freed by the fifth.
    /// </summary>
    private const int LastIdleFrames = 4;

    /// <summary>
    /// Owners are held weakly, so this list does not keep a texture alive.
    /// </summary>
    private readonly List<StoredTexture> _all = [];

    /// <summary>A new texture without pixels, which stays bound.</summary>
    public static uint Create(GL gl, bool hasMipmaps, bool isFast)
    {
        var id = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, id);
        // Without mipmaps the filter must be plain Linear: a mipmap filter would leave the texture
        // incomplete, and it would not sample properly.
        Set(TextureParameterName.TextureMinFilter, !hasMipmaps ? GLEnum.Linear
            : isFast ? GLEnum.LinearMipmapLinear : GLEnum.LinearMipmapNearest);
        Set(TextureParameterName.TextureMagFilter, GLEnum.Linear);
        Set(TextureParameterName.TextureWrapS, GLEnum.ClampToEdge);
        Set(TextureParameterName.TextureWrapT, GLEnum.ClampToEdge);
        return id;

        void Set(TextureParameterName name, GLEnum value) => gl.TexParameter(TextureTarget.Texture2D, name, (int)value);
    }

    /// <summary>Binds a texture, up to date, to a numbered unit.</summary>
    public void Bind(Texture texture, int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        var stored = Find(texture);
        stored.IdleFrames = 0;
        // Find leaves only a new copy bound, so a known one is bound here. Renew and
        // GenerateMipmap both work on whatever is bound to the active unit.
        gl.BindTexture(TextureTarget.Texture2D, stored.Id);
        if (stored.Version != texture.Version)
        {
            Renew(texture, stored);
        }

        if (stored.MipmapsStale)
        {
            stored.MipmapsStale = false;
            gl.GenerateMipmap(TextureTarget.Texture2D);
        }
    }

    /// <summary>Binds pixels that were uploaded to a numbered unit.</summary>
    public void Bind(uint id, int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, id);
    }

    /// <summary>The framebuffer that draws into a target.</summary>
    public uint FramebufferOf(RenderTarget target)
    {
        var stored = Find(target);
        // Set at each request, as the drawing that follows outdates the smaller levels. They are
        // rebuilt once, when the target is next bound as a texture.
        stored.MipmapsStale = target.HasMipmaps;
        if (stored.Framebuffer == 0)
        {
            AddFramebuffer(target, stored);
        }

        return stored.Framebuffer;
    }

    /// <summary>Once a frame: frees the copies of textures that are gone, or retired and drawn no more.</summary>
    public void Sweep()
    {
        // Runs backwards, so that RemoveAt shifts only entries that were already visited.
        for (var i = _all.Count - 1; i >= 0; i--)
        {
            var stored = _all[i];
            // Idle frames count up only while the owner is alive and retired; for a collected
            // owner the first test already decides, and texture is null below.
            if (!stored.Owner.TryGetTarget(out var texture) || (texture.IsRetired && ++stored.IdleFrames > LastIdleFrames))
            {
                Delete(stored);
                _all.RemoveAt(i);
                texture?.Release();
            }
        }
    }

    public void Dispose()
    {
        _all.ForEach(Delete);
        _all.Clear();
    }

    private StoredTexture Find(Texture texture)
    {
        // RendererData may belong to another store, whose names mean nothing here; then this store
        // makes its own copy.
        if (texture.RendererData is StoredTexture known && known.Store == this)
        {
            return known;
        }

        var stored = new StoredTexture(this, Create(gl, texture.HasMipmaps, isFast), new(texture)) { Version = texture.Version };
        texture.RendererData = stored;
        _all.Add(stored);
        // Empty pixels pin as a null pointer, for which OpenGL reserves storage without filling
        // it.
        fixed (byte* pixels = texture.Pixels)
        {
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)texture.Width, (uint)texture.Height, 0,
                PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        }

        stored.MipmapsStale = texture.HasMipmaps;
        texture.Settle();
        return stored;
    }

    private void Renew(Texture texture, StoredTexture stored)
    {
        stored.Version = texture.Version;
        stored.MipmapsStale = texture.HasMipmaps;
        // Tells OpenGL that source rows lie a full texture width apart, so a narrow part can be
        // read straight from the whole picture.
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, texture.Width);
        fixed (byte* pixels = texture.Pixels)
        {
            foreach (var part in texture.Changes)
            {
                // The first byte of a part at (8, 2) in a texture 256 wide is (2 * 256 + 8) * 4 =
                // 2080.
                var (x, y) = ((int)part.X, (int)part.Y);
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, x, y, (uint)part.Width, (uint)part.Height,
                    PixelFormat.Rgba, PixelType.UnsignedByte, pixels + (((y * texture.Width) + x) * 4));
            }
        }

        // The row length is state of the context; left set, it would skew later uploads of other
        // widths.
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
        texture.Settle();
    }

    private void AddFramebuffer(RenderTarget target, StoredTexture stored)
    {
        stored.Framebuffer = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, stored.Framebuffer);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0,
            TextureTarget.Texture2D, stored.Id, 0);
        stored.Depth = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, stored.Depth);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.DepthComponent24,
            (uint)target.Width, (uint)target.Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment,
            RenderbufferTarget.Renderbuffer, stored.Depth);
    }

    private void Delete(StoredTexture stored)
    {
        // Clears the link only if it still points to this copy, as another store may have replaced
        // it since.
        if (stored.Owner.TryGetTarget(out var texture) && texture.RendererData == stored)
        {
            texture.RendererData = null;
        }

        gl.DeleteTexture(stored.Id);
        if (stored.Framebuffer != 0)
        {
            gl.DeleteFramebuffer(stored.Framebuffer);
            gl.DeleteRenderbuffer(stored.Depth);
        }
    }
}
