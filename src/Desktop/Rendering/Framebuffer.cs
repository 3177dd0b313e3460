/*
 * Makes an OpenGL framebuffer with a colour and a depth renderbuffer, which callers draw into
 * through its Id, copy out with CopyTo and free with Dispose.
 */
using Silk.NET.OpenGL;

namespace Quorvel.Desktop.Rendering;

/// <summary>Memory to draw into in place of the window, with several samples a pixel for smooth edges, or one.</summary>
internal sealed class Framebuffer : IDisposable
{
    private readonly GL _gl;
    private readonly uint[] _parts;

    public Framebuffer(GL gl, int width, int height, int samples)
    {
        // The fields and properties must be set before Attach runs, as it reads the driver, size
        // and samples from them.
        _gl = gl;
        Width = width;
        Height = height;
        Samples = samples;
        Id = gl.GenFramebuffer();
        // Attach works on whichever framebuffer is bound, so this binding has to come first. It is
        // still in place when the constructor returns.
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Id);
        _parts =
        [
            Attach(InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0),
            Attach(InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment),
        ];
    }

    public uint Id { get; }

    public int Width { get; }

    public int Height { get; }

    public int Samples { get; }

    /// <summary>Copies the colours to another framebuffer; only one without several samples a pixel can change their size.</summary>
    public void CopyTo(uint other, int width, int height)
    {
        _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Id);
        _gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, other);
        // A blit is cut to the scissor box, so a small box left by an earlier pass would lose part
        // of the picture. The box and both bindings stay changed afterwards.
        _gl.Scissor(0, 0, (uint)width, (uint)height);
        _gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, width, height, ClearBufferMask.ColorBufferBit,
            (width, height) == (Width, Height) ? BlitFramebufferFilter.Nearest : BlitFramebufferFilter.Linear);
    }

    public void Dispose()
    {
        _gl.DeleteFramebuffer(Id);
        _gl.DeleteRenderbuffers((uint)_parts.Length, _parts);
    }

    private uint Attach(InternalFormat format, FramebufferAttachment place)
    {
        var part = _gl.GenRenderbuffer();
        _gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, part);
        _gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)Samples, format, (uint)Width, (uint)Height);
        _gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, part);
        return part;
    }
}
