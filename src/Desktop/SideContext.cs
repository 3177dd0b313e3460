using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Quorvel.Desktop;

/// <summary>A second OpenGL context that shares its textures with a window's. It is made and ended on the window's thread.</summary>
internal sealed unsafe class SideContext : IDisposable
{
    // Not every system can use a context without a window, nor one window on two threads.
    private readonly SDL_Window* _hidden;
    private readonly SDL_GLContextState* _context;

    public SideContext(GameWindow window)
    {
        var own = SDL_GL_GetCurrentContext();
        _hidden = SDL_CreateWindow("", 1, 1, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_SHARE_WITH_CURRENT_CONTEXT, 1);
        _context = _hidden is null ? null : SDL_GL_CreateContext(_hidden);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_SHARE_WITH_CURRENT_CONTEXT, 0);
        if (_context is null)
        {
            throw new DesktopFault($"The graphics driver refuses a second OpenGL context ({SDL_GetError()}).");
        }

        SDL_GL_MakeCurrent(window.Handle, own);
    }

    /// <summary>Does work in the context, on the calling thread.</summary>
    public void Use(Action<GL> work)
    {
        SDL_GL_MakeCurrent(_hidden, _context);
        using (var gl = GL.GetApi(static name => (nint)SDL_GL_GetProcAddress(name)))
        {
            work(gl);
        }

        SDL_GL_MakeCurrent(_hidden, null);
    }

    public void Dispose()
    {
        SDL_GL_DestroyContext(_context);
        SDL_DestroyWindow(_hidden);
    }
}
