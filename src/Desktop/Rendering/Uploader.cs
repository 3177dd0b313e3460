using Silk.NET.OpenGL;

namespace Quorvel.Desktop.Rendering;

/// <summary>
/// Hands pictures to the graphics driver, and takes them away again, on a thread of its own: finding room for a large one takes
/// the driver longer than a frame lasts.
/// </summary>
internal sealed unsafe class Uploader(GameWindow window, bool isFast) : IDisposable
{
    // Frames cannot be drawn while the driver copies pixels, so it gets a few at a time.
    private const int BandBytes = 256 << 10;

    private readonly SideContext _context = new(window);
    private readonly bool _hasStorage = window.Gl.IsExtensionPresent("ARB_texture_storage");

    /// <summary>Answers with the driver's name for the pixels, once frames can draw them. Any thread may ask.</summary>
    public Task<uint> Add(Mipmaps picture)
    {
        var name = new TaskCompletionSource<uint>();
        _context.Post(gl => name.SetResult(Upload(gl, picture)));
        return name.Task;
    }

    public void Delete(uint id) => _context.Post(gl => gl.DeleteTexture(id));

    public void Dispose() => _context.Dispose();

    private uint Upload(GL gl, Mipmaps picture)
    {
        var id = TextureStore.Create(gl, hasMipmaps: true, isFast);
        var levels = picture.Levels;
        if (_hasStorage)
        {
            gl.TexStorage2D(TextureTarget.Texture2D, (uint)levels.Length, SizedInternalFormat.Rgba8,
                (uint)levels[0].Format.Width, (uint)levels[0].Format.Height);
        }

        for (var level = 0; level < levels.Length; level++)
        {
            var (format, pixels) = levels[level];
            if (!_hasStorage)
            {
                gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)format.Width, (uint)format.Height, 0,
                    PixelFormat.Rgba, PixelType.UnsignedByte, null);
            }

            var rows = Math.Max(BandBytes / format.RowBytes, 1);
            for (var top = 0; top < format.Height; top += rows)
            {
                gl.TexSubImage2D(TextureTarget.Texture2D, level, 0, top, (uint)format.Width, (uint)Math.Min(rows, format.Height - top),
                    PixelFormat.Rgba, PixelType.UnsignedByte, (void*)(pixels + (top * format.RowBytes)));
            }
        }

        gl.BindTexture(TextureTarget.Texture2D, 0);
        // Only finished work is sure to show in the window's context.
        gl.Finish();
        return id;
    }
}
