/*
 * Compares the time from process start to first frame for a small game scene and for a bare SDL
 * window with one triangle. Run launches this program anew for each sample, and Show is the part
 * that runs inside such a process. Both variants leave through Environment.Exit right after their
 * first frame, so a sample covers start, frame and exit.
 */
using Quorvel.Desktop;
using Quorvel.Engine;
using Quorvel.Engine.Ui;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Quorvel.Bench;

/// <summary>From the start of a process to its first frame: the program with a scene of one text, beside a bare window.</summary>
internal static unsafe class FirstFrame
{
    private const int Rounds = 11;

    public static void Run()
    {
        // The first start makes the program.
        Start("window");
        // Both sides pay for starting a process, so that cost is part of the quotient too.
        var (game, window) = Measure.Rivals(static () => Start("game"), static () => Start("window"), Rounds);
        Console.WriteLine($"start: {game / window:0.00} times a bare window's time to the first frame (goal: at most 2.5)");
    }

    /// <summary>What the measured processes do.</summary>
    public static void Show(string program)
    {
        // Any name other than "game" shows the bare window.
        if (program == "game")
        {
            ShowGame();
        }
        else
        {
            ShowWindow();
        }
    }

    private static void Start(string program) => OtherProcess.RunAnew("first-frame", program);

    private static void ShowGame()
    {
        // The scene has to be registered before the session runs, because the session's options
        // refer to it by name.
        Scenes.Register("Smallest", static () =>
        {
            var canvas = new SceneObject("Canvas", rect: true);
            canvas.Add<UiCanvas>();
            var text = new SceneObject("Text", rect: true);
            text.Transform.SetParent(canvas.Transform, false);
            text.Add<TextGraphic>().Text = "A";
            return [canvas];
        });
        var session = new GameSession(new()
        {
            Data = Path.Combine(AppContext.BaseDirectory, "data"),
            Scene = "Smallest",
            Server = new("http://127.0.0.1:5080"),
        });
        // No scene is active at first, so frames run until one is; the frame that makes it active
        // is the last.
        while (Scenes.Active is null)
        {
            session.RunFrame();
        }

        Environment.Exit(0);
    }

    private static void ShowWindow()
    {
        SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        // SDL reads these attributes when it creates the window and the context, so they must be
        // set first. The shaders' version 330 needs OpenGL 3.3.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        var window = SDL_CreateWindow("bare", 540, 960, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        // This also makes the context current, which the function lookup and all calls below rely
        // on.
        SDL_GL_CreateContext(window);
        var gl = GL.GetApi(static name => (nint)SDL_GL_GetProcAddress(name));
        var program = gl.CreateProgram();
        foreach (var (type, source) in new[]
        {
            (ShaderType.VertexShader, "#version 330 core\nlayout(location = 0) in vec2 p; void main() { gl_Position = vec4(p, 0, 1); }"),
            (ShaderType.FragmentShader, "#version 330 core\nout vec4 colour; void main() { colour = vec4(1); }"),
        })
        {
            var shader = gl.CreateShader(type);
            gl.ShaderSource(shader, source);
            gl.CompileShader(shader);
            gl.AttachShader(program, shader);
        }

        gl.LinkProgram(program);
        gl.UseProgram(program);
        // The vertex array is bound first because it records the attribute layout set up below.
        gl.BindVertexArray(gl.GenVertexArray());
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, gl.GenBuffer());
        gl.BufferData<float>(BufferTargetARB.ArrayBuffer, [0, 0, 1, 0, 0, 1], BufferUsageARB.StaticDraw);
        // Two floats make the 8 bytes from one corner to the next.
        gl.VertexAttribPointer(0, 2, VertexAttribPointerType.Float, false, 8, (void*)0);
        gl.EnableVertexAttribArray(0);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        // Until the swap the triangle exists only in the back buffer, so this call is what ends
        // the first frame.
        SDL_GL_SwapWindow(window);
        Environment.Exit(0);
    }
}
