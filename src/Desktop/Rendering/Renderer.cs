/*
 * Uploads the vertices of all passes into one buffer, then goes through the commands of each pass
 * and draws them with a program picked for their needs. Draw first waits for the pictures, while
 * DrawFetched takes what has arrived; both share the path from there on. The clip plan is shared
 * state: a pass prepares it, and the choice of program, the bindings and the uniforms for a
 * command read it. Driver state lasts between calls too, so the scissor box, the depth mask and
 * the program in use must be set before whatever relies on them.
 */
using System.Numerics;
using Quorvel.Engine.Drawing;
using Silk.NET.OpenGL;
using Texture = Quorvel.Engine.Drawing.Texture;

namespace Quorvel.Desktop.Rendering;

/// <summary>Draws the passes of a frame with OpenGL 3.3: one vertex format, one streamed buffer, one call for each command.</summary>
public sealed unsafe class Renderer : IDisposable
{
    /// <summary>Samples a pixel on smooth surfaces.</summary>
    internal const int Samples = 4;

    private readonly GL _gl;
    private readonly TextureStore _textures;
    /// <summary>
    /// Programs are made on first use and found by clip count times 16 plus four flags. Two soft
    /// clips without shapes, grey and not solid, give 32 + 8 + 2 = 42.
    /// </summary>
    private readonly ShaderProgram?[] _programs = new ShaderProgram?[(ClipPlan.MostRegions + 1) * 16];
    private readonly ClipPlan _clip = new();
    private readonly uint _vertexArray;
    private readonly uint _buffer;
    private int _pass;

    /// <summary>Sets drawing up in a window's OpenGL context; costly filters are used where they are fast enough.</summary>
    public Renderer(GameWindow window, bool isFast)
    {
        var gl = _gl = window.Gl;
        _textures = new(gl, isFast);
        Pictures = new(_textures, new(window, isFast));
        _vertexArray = gl.GenVertexArray();
        gl.BindVertexArray(_vertexArray);
        _buffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _buffer);
        var size = (uint)sizeof(Vertex);
        // The offsets must match the fields of Vertex, and the numbers the locations in the vertex
        // shader: three floats at 0, two floats at 12, four bytes at 20. The bytes are normalised,
        // so 255 arrives as 1.
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, size, (void*)12);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)20);
        for (var i = 0u; i < 3; i++)
        {
            gl.EnableVertexAttribArray(i);
        }

        gl.Enable(EnableCap.Blend);
        // The scissor test stays on for good, so clears and blits are cut to the box as well and
        // need it set beforehand.
        gl.Enable(EnableCap.ScissorTest);
        gl.DepthFunc(DepthFunction.Lequal);
    }

    internal PictureStore Pictures { get; }

    /// <summary>Fills a whole surface with a colour.</summary>
    public void Clear(in Surface surface, Colour colour)
    {
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, surface.Framebuffer);
        Scissor(surface.Whole);
        Clear(ClearMode.Colour, colour);
    }

    /// <summary>Has the driver work on a surface without changing its picture, and waits for it.</summary>
    internal void ClearDepth(in Surface surface)
    {
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, surface.Framebuffer);
        Scissor(surface.Whole);
        Clear(ClearMode.Depth, default);
        _gl.Finish();
    }

    /// <summary>Draws passes in order, to the surface's screen or to their own targets. It waits for every picture at its full size.</summary>
    public void Draw(IReadOnlyList<DrawPass> passes, in Surface surface)
    {
        // The order matters: Begin forgets the last frame's wishes, Want notes the new ones, and
        // Fetch orders and awaits them. Binding a picture that was not noted would fail, as the
        // store looks up its wanted size.
        Pictures.Begin();
        Pictures.Want(passes, screen: null);
        Pictures.Fetch(Timeout.InfiniteTimeSpan);
        DrawFetched(passes, surface);
    }

    /// <summary>Draws passes whose pictures were sent for, leaving out those that have not arrived.</summary>
    internal void DrawFetched(IReadOnlyList<DrawPass> passes, in Surface surface)
    {
        _textures.Sweep();
        Upload(passes);
        // Commands count their vertices from the start of their pass, but the buffer holds all
        // passes in a row. After a pass of 300 vertices, a command of the next one with First 6
        // starts at 306.
        var (first, curtain) = (0, Curtain.Of(passes));
        for (var i = 0; i < passes.Count; i++)
        {
            Draw(passes, i, curtain, surface, first);
            first += passes[i].Vertices.Length;
        }
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        // This waits for fetches that a decoder has already begun, so it can take a moment.
        Pictures.Dispose();
        _textures.Dispose();
        foreach (var program in _programs)
        {
            program?.Delete();
        }

        _gl.DeleteBuffer(_buffer);
        _gl.DeleteVertexArray(_vertexArray);
    }

    private void Upload(IReadOnlyList<DrawPass> passes)
    {
        var size = 0;
        for (var i = 0; i < passes.Count; i++)
        {
            size += passes[i].Vertices.Length * sizeof(Vertex);
        }

        _gl.BindVertexArray(_vertexArray);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _buffer);

        // A fresh store each frame: the driver need not wait until it has drawn the last one.
        _gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)size, null, BufferUsageARB.StreamDraw);
        nint offset = 0;
        for (var i = 0; i < passes.Count; i++)
        {
            var vertices = passes[i].Vertices;
            // Passes must go in one after another without gaps, as DrawFetched derives the first
            // vertex of each from the lengths before it.
            _gl.BufferSubData(BufferTargetARB.ArrayBuffer, offset, vertices);
            offset += vertices.Length * sizeof(Vertex);
        }
    }

    private void Draw(IReadOnlyList<DrawPass> passes, int index, Curtain curtain, in Surface surface, int firstVertex)
    {
        var pass = passes[index];
        // The number keeps growing across frames, so a program can tell whether it already holds
        // the matrix of this pass.
        _pass++;
        var viewProjection = pass.ViewProjection;
        var isSmooth = surface.IsSmooth && pass.Target is null;
        PixelArea viewport;
        if (pass.Target is { } target)
        {
            // Textures have their top row first: a target is drawn upside down.
            _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _textures.FramebufferOf(target));
            viewProjection *= Matrix4x4.CreateScale(1, -1, 1);
            // The flip moves the viewport too: a strip at Y 0 with height 0.25 goes to 1 - 0 -
            // 0.25 = 0.75.
            var part = pass.Viewport with { Y = 1 - pass.Viewport.Y - pass.Viewport.Height };
            viewport = new PixelArea(0, 0, target.Width, target.Height).Part(part);
        }
        else
        {
            _gl.BindFramebuffer(FramebufferTarget.Framebuffer, surface.Framebuffer);
            viewport = surface.Screen.Part(pass.Viewport);
        }

        // Upside down, triangles also run the other way.
        _gl.FrontFace(pass.Target is null ? FrontFaceDirection.CW : FrontFaceDirection.Ccw);
        _gl.Viewport(viewport.X, viewport.Y, (uint)viewport.Width, (uint)viewport.Height);
        // A clear heeds the scissor box and not the viewport. Without this, it would wipe the rest
        // of the surface or just the last clip's box.
        Scissor(viewport);
        Clear(pass.Clear, pass.Background);
        ClipRegion? clip = null;
        // The plan starts out without a clip, in step with the null above, so leading commands
        // that have none need no change.
        _clip.Make(null, viewProjection, viewport, isSmooth);
        for (var i = 0; i < pass.Commands.Length; i++)
        {
            if (curtain.Hides(passes, index, i))
            {
                continue;
            }

            ref readonly var command = ref pass.Commands[i];
            // Commands in a row with the same clip share one plan. The comparison is with the clip
            // last prepared, so skipping hidden commands cannot leave the plan out of date.
            if (command.Clip != clip)
            {
                clip = command.Clip;
                _clip.Make(clip, viewProjection, viewport, isSmooth);
                Scissor(_clip.Box);
            }

            if (_clip.Box is { Width: > 0, Height: > 0 })
            {
                Draw(command, viewProjection, firstVertex);
            }
        }
    }

    private void Draw(in DrawCommand command, in Matrix4x4 viewProjection, int firstVertex)
    {
        // The program depends on the clip plan, so the plan must be made for this command's clip
        // by now. Uniforms go to the program in use, hence Use comes before the setters.
        var program = Program(command.Grey > 0, command.IsSolid);
        program.Use(_pass, viewProjection);
        if (command.Grey > 0)
        {
            program.SetGrey(command.Grey);
        }

        var fade = Pictures.Bind(command.Texture, 0);
        if (_clip.Count > 0)
        {
            program.SetClips(_clip.Regions);
            // Once the plan has shapes, the program samples one for each region, so those without
            // a shape get White. Unit 0 holds the picture and region i takes unit i + 1. The fades
            // multiply: a picture at 0.5 behind a shape at 0.5 is drawn at 0.25.
            for (var i = 0; _clip.HasShapes && i < _clip.Count; i++)
            {
                fade *= Pictures.Bind(_clip.Regions[i].Shape ?? Texture.White, i + 1);
            }
        }

        // Something has not arrived, and its unit was not bound. The loop above still ran to its
        // end, so that each missing shape is marked late and fades in later.
        if (fade == 0)
        {
            return;
        }

        program.SetFade(fade);
        SetBlend(command.Blend);
        Switch(EnableCap.DepthTest, command.DepthTest);
        Switch(EnableCap.CullFace, command.OneSided);
        // Other commands are still tested against the depth of solid ones but leave none
        // themselves.
        _gl.DepthMask(command.IsSolid);
        _gl.DrawArrays(PrimitiveType.Triangles, firstVertex + command.First, (uint)command.Count);
    }

    private ShaderProgram Program(bool grey, bool isSolid) =>
        _programs[(_clip.Count * 16) + (_clip.IsSoft ? 8 : 0) + (_clip.HasShapes ? 4 : 0) + (grey ? 2 : 0) + (isSolid ? 1 : 0)]
            ??= new(_gl, _clip, grey, isSolid);

    /// <summary>
    /// With a source of zero in all four channels, each of these modes leaves the target as it was,
    /// which is why fading can simply scale the colour. Screen gives s + d(1 - s), so 0.5 on 0.5
    /// makes 0.75. Multiply gives sd + d(1 - a), so an opaque 0.5 on 0.8 makes 0.4. Additive keeps
    /// the target's alpha.
    /// </summary>
    private void SetBlend(Blend blend)
    {
        // Colours come multiplied with their alpha.
        switch (blend)
        {
            case Blend.Additive:
                _gl.BlendFuncSeparate(BlendingFactor.One, BlendingFactor.One, BlendingFactor.Zero, BlendingFactor.One);
                break;
            case Blend.Screen:
                _gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcColor);
                break;
            case Blend.Multiply:
                _gl.BlendFunc(BlendingFactor.DstColor, BlendingFactor.OneMinusSrcAlpha);
                break;
            default:
                _gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
                break;
        }
    }

    private void Clear(ClearMode mode, Colour colour)
    {
        if (mode == ClearMode.Nothing)
        {
            return;
        }

        var mask = ClearBufferMask.DepthBufferBit;
        if (mode == ClearMode.Colour)
        {
            mask |= ClearBufferMask.ColorBufferBit;
            _gl.ClearColor(colour.R * colour.A, colour.G * colour.A, colour.B * colour.A, colour.A);
        }

        // The depth mask also governs clears, and the last command drawn may have turned it off.
        _gl.DepthMask(true);
        _gl.Clear(mask);
    }

    private void Scissor(PixelArea area) => _gl.Scissor(area.X, area.Y, (uint)area.Width, (uint)area.Height);

    private void Switch(EnableCap ability, bool on)
    {
        if (on)
        {
            _gl.Enable(ability);
        }
        else
        {
            _gl.Disable(ability);
        }
    }
}
