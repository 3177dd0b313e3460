/*
 * Replays the triangles of given passes with few OpenGL calls, as a yardstick for the engine's
 * renderer. The constructor copies all vertices into one static buffer, uploads each texture once
 * and flattens the commands into _runs; Draw walks that list. Later changes to the passes'
 * vertices or commands therefore do not show. The OpenGL context must be current for construction,
 * Draw and Dispose. The framebuffer belongs to the caller and is not deleted here.
 */
using Quorvel.Engine.Drawing;
using Silk.NET.OpenGL;
using Texture = Quorvel.Engine.Drawing.Texture;

namespace Quorvel.Bench;

/// <summary>
/// The least that OpenGL needs to show the triangles of some passes: they lie ready in the driver's memory, and clips are
/// scissors. It leaves the shapes of masks out, which gives it a start.
/// </summary>
internal sealed unsafe class BareLoop : IDisposable
{
    private const string Vertices = """
        #version 330 core
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec2 place;
        layout(location = 2) in vec4 tint;
        out vec2 uv;
        uniform mat4 view;
        out vec4 colour;
        void main() { gl_Position = view * vec4(position, 1); uv = place; colour = tint; }
        """;

    private const string Fragments = """
        #version 330 core
        in vec2 uv;
        in vec4 colour;
        uniform sampler2D picture;
        out vec4 result;
        void main() { result = texture(picture, uv) * colour; }
        """;

    private readonly GL _gl;
    private readonly uint _framebuffer;
    private readonly uint _program;
    private readonly int _view;
    private readonly uint _buffer;
    private readonly uint _array;
    /// <summary>
    /// First counts from the start of the shared buffer, not from the start of the pass, and the
    /// order is the order of drawing.
    /// </summary>
    private readonly List<(DrawPass Pass, uint Texture, int First, DrawCommand Look, (int X, int Y, uint Width, uint Height) Clip)> _runs = [];
    private readonly Dictionary<Texture, uint> _textures = [];

    public BareLoop(GL gl, uint framebuffer, IReadOnlyList<DrawPass> passes)
    {
        (_gl, _framebuffer) = (gl, framebuffer);
        // The program must exist before Compile, which attaches each shader to it, and linking has
        // to wait for both shaders.
        _program = gl.CreateProgram();
        Compile(ShaderType.VertexShader, Vertices);
        Compile(ShaderType.FragmentShader, Fragments);
        gl.LinkProgram(_program);
        _view = gl.GetUniformLocation(_program, "view");
        _array = gl.GenVertexArray();
        gl.BindVertexArray(_array);
        _buffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _buffer);
        // The passes are joined in the same order as the loop below walks them; otherwise its
        // offsets would point at the wrong triangles.
        Vertex[] vertices = [.. passes.SelectMany(static pass => pass.Vertices.ToArray())];
        gl.BufferData<Vertex>(BufferTargetARB.ArrayBuffer, vertices, BufferUsageARB.StaticDraw);
        // A vertex takes 24 bytes: three floats from byte 0, two floats from 12 and four colour
        // bytes from 20. A change to Vertex must be repeated in these three calls.
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, 24, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, 24, (void*)12);
        // Normalising maps the colour bytes from 0–255 to 0–1 for the shader.
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, 24, (void*)20);
        for (var i = 0u; i < 3; i++)
        {
            gl.EnableVertexAttribArray(i);
        }

        // Vertices of all earlier passes: if the first pass has 300, a command of the second that
        // starts at 6 is drawn from 306.
        var first = 0;
        foreach (var pass in passes)
        {
            foreach (var command in pass.Commands)
            {
                _runs.Add((pass, TextureOf(command.Texture), first + command.First, command, ClipOf(command.Clip)));
            }

            first += pass.Vertices.Length;
        }
    }

    public void Draw()
    {
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _framebuffer);
        _gl.Viewport(0, 0, 1080, 1920);
        // Clearing obeys the depth mask, and the scissor box while the scissor test is on. The
        // last run of an earlier Draw may have left a small box and depth writing off, so both are
        // set back before Clear.
        _gl.Scissor(0, 0, 1080, 1920);
        _gl.ClearColor(0, 0, 0, 1);
        _gl.DepthMask(true);
        _gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
        _gl.UseProgram(_program);
        _gl.BindVertexArray(_array);
        _gl.ActiveTexture(TextureUnit.Texture0);
        // Runs of one pass lie together, so the matrix is sent only when the pass changes; null
        // makes the first run send it.
        DrawPass? drawn = null;
        foreach (var (pass, texture, first, look, clip) in _runs)
        {
            if (pass != drawn)
            {
                drawn = pass;
                var view = pass.ViewProjection;
                _gl.UniformMatrix4(_view, 1, false, (float*)&view);
            }

            // The source factor of one expects colours already multiplied by alpha. At alpha 0.25
            // the normal blend keeps 0.75 of what lies beneath, the additive one keeps all of it.
            _gl.BlendFunc(BlendingFactor.One, look.Blend == Blend.Additive ? BlendingFactor.One : BlendingFactor.OneMinusSrcAlpha);
            Switch(EnableCap.DepthTest, look.DepthTest);
            Switch(EnableCap.CullFace, look.OneSided);
            _gl.DepthMask(look.IsSolid);
            _gl.Scissor(clip.X, clip.Y, clip.Width, clip.Height);
            _gl.BindTexture(TextureTarget.Texture2D, texture);
            _gl.DrawArrays(PrimitiveType.Triangles, first, (uint)look.Count);
        }

        // Waits until the graphics card is done, so a timed Draw covers the drawing and not just
        // the queueing of commands.
        _gl.Finish();
    }

    public void Dispose()
    {
        _gl.DeleteProgram(_program);
        _gl.DeleteBuffer(_buffer);
        _gl.DeleteVertexArray(_array);
        _gl.DeleteTextures([.. _textures.Values]);
    }

    private void Switch(EnableCap ability, bool isOn)
    {
        if (isOn)
        {
            _gl.Enable(ability);
        }
        else
        {
            _gl.Disable(ability);
        }
    }

    /// <summary>
    /// Inverts the matrix that maps the clip onto the unit square. A clip from x = 100 with width
    /// 200 has M11 = 0.005 and M41 = -0.5, which gives back 100 and 200. Only scale and offset are
    /// read, so this fits upright rectangles alone.
    /// </summary>
    private static (int X, int Y, uint Width, uint Height) ClipOf(ClipRegion? clip)
    {
        if (clip is null)
        {
            return (0, 0, 1080, 1920);
        }

        var unit = clip.WorldToUnit;
        return ((int)MathF.Round(-unit.M41 / unit.M11), (int)MathF.Round(-unit.M42 / unit.M22),
            (uint)MathF.Round(1 / unit.M11), (uint)MathF.Round(1 / unit.M22));
    }

    private uint TextureOf(Texture texture)
    {
        if (!_textures.TryGetValue(texture, out var id))
        {
            id = _gl.GenTexture();
            _textures.Add(texture, id);
            _gl.BindTexture(TextureTarget.Texture2D, id);
            fixed (byte* pixels = texture.Pixels)
            {
                _gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)texture.Width, (uint)texture.Height, 0,
                    PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
            }

            // The default filter needs mipmaps; as only level 0 is uploaded, the texture would be
            // incomplete without this.
            _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
        }

        return id;
    }

    private void Compile(ShaderType type, string source)
    {
        var shader = _gl.CreateShader(type);
        _gl.ShaderSource(shader, source);
        _gl.CompileShader(shader);
        _gl.AttachShader(_program, shader);
    }
}
