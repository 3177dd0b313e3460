using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Quorvel.Desktop.Rendering;

/// <summary>
/// Hands pictures to the graphics driver, and takes them away again, on a thread of its own: finding room for a large one takes
/// the driver longer than a frame lasts.
/// </summary>
internal sealed unsafe class Uploader : IDisposable
{
    // Frames cannot be drawn while the driver copies pixels, so it gets a few at a time.
    private const int BandBytes = 256 << 10;

    private readonly BlockingCollection<Action<GL>> _jobs = [];
    private readonly SideContext _context;
    private readonly bool _isFast;
    private readonly bool _hasStorage;
    private readonly Thread _thread;

    public Uploader(GameWindow window, bool isFast)
    {
        (_context, _isFast, _hasStorage) = (new(window), isFast, window.Gl.IsExtensionPresent("ARB_texture_storage"));
        _thread = new(Work) { Name = "Uploader", IsBackground = true };
        _thread.Start();
    }

    /// <summary>Answers with the driver's name for the pixels, once frames can draw them. Any thread may ask.</summary>
    public Task<uint> Add(Mipmaps picture)
    {
        var name = new TaskCompletionSource<uint>();
        _jobs.Add(gl => name.SetResult(Upload(gl, picture)));
        return name.Task;
    }

    public void Delete(uint id) => _jobs.Add(gl => gl.DeleteTexture(id));

    /// <summary>Finishes what was asked for; nothing may be asked afterwards.</summary>
    public void Dispose()
    {
        _jobs.CompleteAdding();
        _thread.Join();
        _jobs.Dispose();
        _context.Dispose();
    }

    private void Work() => _context.Use(gl =>
    {
        foreach (var job in _jobs.GetConsumingEnumerable())
        {
            job(gl);
        }
    });

    private uint Upload(GL gl, Mipmaps picture)
    {
        var id = TextureStore.Create(gl, hasMipmaps: true, _isFast);
        if (_hasStorage)
        {
            gl.TexStorage2D(TextureTarget.Texture2D, (uint)picture.Levels.Count, SizedInternalFormat.Rgba8,
                (uint)picture.Levels[0].Width, (uint)picture.Levels[0].Height);
        }

        foreach (var (level, pixels) in picture.Levels.Index())
        {
            if (!_hasStorage)
            {
                gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)pixels.Width, (uint)pixels.Height, 0,
                    PixelFormat.Rgba, PixelType.UnsignedByte, null);
            }

            var rows = Math.Max(BandBytes / pixels.RowBytes, 1);
            for (var top = 0; top < pixels.Height; top += rows)
            {
                gl.TexSubImage2D(TextureTarget.Texture2D, level, 0, top, (uint)pixels.Width, (uint)Math.Min(rows, pixels.Height - top),
                    PixelFormat.Rgba, PixelType.UnsignedByte, (void*)pixels.GetAddress(0, top));
            }
        }

        gl.BindTexture(TextureTarget.Texture2D, 0);
        // Only finished work is sure to show in the window's context.
        gl.Finish();
        return id;
    }
}
