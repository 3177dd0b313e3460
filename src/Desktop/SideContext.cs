using System.Collections.Concurrent;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Quorvel.Desktop;

/// <summary>A second OpenGL context that shares its textures with a window's, and works on a thread of its own.</summary>
internal sealed unsafe class SideContext : IDisposable
{
    private static readonly BlockingCollection<Action> Jobs = StartThread();

    private readonly GL _gl = GL.GetApi(static name => (nint)SDL_GL_GetProcAddress(name));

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

    /// <summary>Has work done in the context, after all that was asked for before. Any thread may ask.</summary>
    public void Post(Action<GL> work) => Jobs.Add(() =>
    {
        SDL_GL_MakeCurrent(_hidden, _context);
        work(_gl);
    });

    /// <summary>Finishes what was asked for; nothing may be asked afterwards.</summary>
    public void Dispose()
    {
        var released = new TaskCompletionSource();
        Jobs.Add(() =>
        {
            SDL_GL_MakeCurrent(_hidden, null);
            released.SetResult();
        });
        released.Task.Wait();
        _gl.Dispose();
        SDL_GL_DestroyContext(_context);
        SDL_DestroyWindow(_hidden);
    }

    /// <summary>The thread never ends: its end would run code of the driver, which is unloaded with the last window.</summary>
    private static BlockingCollection<Action> StartThread()
    {
        var jobs = new BlockingCollection<Action>();
        new Thread(Work) { Name = "Side context", IsBackground = true }.Start();
        return jobs;

        void Work()
        {
            foreach (var job in jobs.GetConsumingEnumerable())
            {
                job();
            }
        }
    }
}
