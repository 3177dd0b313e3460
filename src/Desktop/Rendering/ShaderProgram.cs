/*
 * Builds an OpenGL program from source text put together for one combination of clip count, soft
 * edges, shapes, grey and hole cutting, and then feeds its uniforms. The constructor compiles,
 * links and looks up the uniforms. For each draw, Use must come first, since the setters write to
 * whichever program is in use. Colours are multiplied with their alpha from the vertex shader on,
 * so fading and clipping scale all four channels alike.
 */
using System.Numerics;
using System.Text;
using Quorvel.Engine.Drawing;
using Silk.NET.OpenGL;

namespace Quorvel.Desktop.Rendering;

/// <summary>The program that draws triangles, made for what they need and no more.</summary>
internal sealed unsafe class ShaderProgram
{
    /// <summary>
    /// The empty last line ends the text with a line break, so that the first appended line does
    /// not run into the declaration before it.
    /// </summary>
    private const string VertexStart = """
        #version 330 core
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec2 place;
        layout(location = 2) in vec4 tint;
        uniform mat4 viewProjection;
        uniform float fade;
        out vec2 uv;
        out vec4 colour;

        """;

    private const string FragmentStart = """
        #version 330 core
        in vec2 uv;
        in vec4 colour;
        uniform sampler2D picture;
        uniform float grey;
        out vec4 result;

        """;

    private readonly GL _gl;
    private readonly uint _id;
    private readonly int _viewProjection;
    private readonly int _grey;
    private readonly int _fade;
    private readonly int _clipRows;
    private readonly int _clipUv;
    private readonly int _clipEdges;
    /// <summary>
    /// Renderer numbers its passes from 1, so the first Use finds a difference and sends the
    /// matrix.
    /// </summary>
    private int _pass = -1;
    /// <summary>
    /// Starts at 0 like the uniform itself, which linking sets to zero, so leaving out an equal
    /// value is right from the first call.
    /// </summary>
    private float _lastFade;

    public ShaderProgram(GL gl, ClipPlan plan, bool grey, bool cutsHoles)
    {
        _gl = gl;
        // The program must exist before Compile, which attaches the shaders to it.
        _id = gl.CreateProgram();
        var vertex = Compile(ShaderType.VertexShader, VertexSource(plan.Count));
        var fragment = Compile(ShaderType.FragmentShader, FragmentSource(plan, grey, cutsHoles));
        gl.LinkProgram(_id);
        if (gl.GetProgram(_id, ProgramPropertyARB.LinkStatus) == 0)
        {
            throw new DesktopFault($"The graphics driver cannot link a drawing program: {gl.GetProgramInfoLog(_id)}");
        }

        // Attached shaders are only marked here; the driver drops them together with the program.
        gl.DeleteShader(vertex);
        gl.DeleteShader(fragment);
        gl.UseProgram(_id);
        // A uniform that the program lacks or does not use gets location -1, and OpenGL ignores
        // writes to that. So SetClips can send soft edges even to a program without them.
        _viewProjection = gl.GetUniformLocation(_id, "viewProjection");
        _grey = gl.GetUniformLocation(_id, "grey");
        _fade = gl.GetUniformLocation(_id, "fade");
        _clipRows = gl.GetUniformLocation(_id, "clipRows");
        _clipUv = gl.GetUniformLocation(_id, "clipUv");
        _clipEdges = gl.GetUniformLocation(_id, "clipEdges");
        for (var i = 0; i < plan.Count; i++)
        {
            // Unit 0 is left to the picture, whose sampler keeps its initial 0. Renderer binds the
            // shapes by the same i + 1.
            gl.Uniform1(gl.GetUniformLocation(_id, $"shape{i}"), i + 1);
        }
    }

    /// <summary>Makes this the program in use, with the view of a numbered pass.</summary>
    public void Use(int pass, in Matrix4x4 viewProjection)
    {
        _gl.UseProgram(_id);
        if (_pass != pass)
        {
            _pass = pass;
            fixed (Matrix4x4* matrix = &viewProjection)
            {
                // Not transposed: Matrix4x4 stores rows and multiplies row vectors, while the
                // shader reads the same numbers as columns and multiplies from the left. Both give
                // the same point.
                _gl.UniformMatrix4(_viewProjection, 1, false, (float*)matrix);
            }
        }
    }

    public void SetGrey(float amount) => _gl.Uniform1(_grey, amount);

    public void SetFade(float part)
    {
        if (_lastFade != part)
        {
            _gl.Uniform1(_fade, _lastFade = part);
        }
    }

    /// <summary>
    /// The number of regions must be the clip count that the program was built for, and no more
    /// than MostRegions, which sizes the buffers.
    /// </summary>
    public void SetClips(ReadOnlySpan<ClipRegion> regions)
    {
        var rows = stackalloc Vector4[ClipPlan.MostRegions * 2];
        var uv = stackalloc Vector4[ClipPlan.MostRegions];
        var edges = stackalloc Vector4[ClipPlan.MostRegions];
        for (var i = 0; i < regions.Length; i++)
        {
            var matrix = regions[i].WorldToUnit;
            // A region needs just x and y of the transformed point, so two columns of the matrix
            // are sent. The shader takes their dot products with (x, y, z, 1): with M11 = 0.01,
            // M41 = 0.5 and zeros between, x = 50 gives 1, the region's far edge.
            rows[i * 2] = new(matrix.M11, matrix.M21, matrix.M31, matrix.M41);
            rows[(i * 2) + 1] = new(matrix.M12, matrix.M22, matrix.M32, matrix.M42);
            uv[i] = regions[i].ShapeUv;
            edges[i] = regions[i].SoftEdges;
        }

        _gl.Uniform4(_clipRows, (uint)regions.Length * 2, (float*)rows);
        _gl.Uniform4(_clipUv, (uint)regions.Length, (float*)uv);
        _gl.Uniform4(_clipEdges, (uint)regions.Length, (float*)edges);
    }

    public void Delete() => _gl.DeleteProgram(_id);

    private static string VertexSource(int clips)
    {
        var source = new StringBuilder(VertexStart);
        if (clips > 0)
        {
            source.AppendLine($"uniform vec4 clipRows[{clips * 2}];");
        }

        for (var i = 0; i < clips; i++)
        {
            source.AppendLine($"out vec2 clip{i};");
        }

        source.AppendLine("void main() {");
        source.AppendLine("vec4 point = vec4(position, 1.0);");
        source.AppendLine("gl_Position = viewProjection * point;");
        source.AppendLine("uv = place;");
        // The tint arrives with plain alpha and is multiplied here, as the blend modes expect.
        source.AppendLine("colour = vec4(tint.rgb * tint.a, tint.a) * fade;");
        for (var i = 0; i < clips; i++)
        {
            source.AppendLine($"clip{i} = vec2(dot(clipRows[{i * 2}], point), dot(clipRows[{(i * 2) + 1}], point));");
        }

        return source.AppendLine("}").ToString();
    }

    private static string FragmentSource(ClipPlan plan, bool grey, bool cutsHoles)
    {
        var clips = plan.Count;
        var source = new StringBuilder(FragmentStart);
        if (clips > 0)
        {
            // The edge runs over one pixel, whatever the region's size and tilt.
            source.AppendLine($"uniform vec4 clipUv[{clips}], clipEdges[{clips}];");
            // In cut, a point on the edge gives 0.5, half a pixel inside gives 1 and half a pixel
            // outside 0. In mask, unit y runs from part.w to part.y, against the direction of x.
            // In soften, each side has its own width: 0.1 from a side with width 0.2 gives
            // smoothstep(0.5) = 0.5, while a width of 0 adds 1 and so shows that side in full. The
            // tiny minimum prevents a division by zero.
            source.AppendLine("""
                float cut(vec2 unit) {
                    vec2 inside = clamp((0.5 - abs(unit - 0.5)) / max(fwidth(unit), 1e-6) + 0.5, 0.0, 1.0);
                    return inside.x * inside.y;
                }
                float mask(vec2 unit, sampler2D shape, vec4 part) {
                    return texture(shape, mix(part.xw, part.zy, clamp(unit, 0.0, 1.0))).a;
                }
                float soften(vec2 unit, vec4 edges) {
                    vec4 inside = max(vec4(unit, 1.0 - unit), 0.0);
                    vec4 seen = smoothstep(0.0, 1.0, inside / max(edges, 1e-6) + vec4(lessThanEqual(edges, vec4(0.0))));
                    return seen.x * seen.y * seen.z * seen.w;
                }
                """);
        }

        for (var i = 0; i < clips; i++)
        {
            source.AppendLine($"in vec2 clip{i};");
            source.AppendLine($"uniform sampler2D shape{i};");
        }

        source.AppendLine("void main() {");
        source.AppendLine("result = texture(picture, uv) * colour;");
        if (grey)
        {
            // Grey has two stages. Up to 1 the colour moves to its brightness; from 1 to 2 it
            // moves on to the flat tint in the picture's outline. At 1.5 it is wholly grey and
            // then halfway to the tint.
            source.AppendLine("result.rgb = mix(result.rgb, vec3(dot(result.rgb, vec3(0.299, 0.587, 0.114))), min(grey, 1.0));");
            source.AppendLine("result.rgb = mix(result.rgb, colour.rgb * texture(picture, uv).a, max(grey - 1.0, 0.0));");
        }

        for (var i = 0; i < clips; i++)
        {
            // The regions multiply, so a pixel shows only where it lies inside all of them.
            source.AppendLine($"result *= cut(clip{i});");
            if (plan.HasShapes)
            {
                source.AppendLine($"result *= mask(clip{i}, shape{i}, clipUv[{i}]);");
            }

            if (plan.IsSoft)
            {
                source.AppendLine($"result *= soften(clip{i}, clipEdges[{i}]);");
            }
        }

        // This comes last so that alpha already includes the fade and the clips. A discarded pixel
        // writes no depth either.
        if (cutsHoles)
        {
            // What cannot be seen must not hide what lies behind it.
            source.AppendLine("if (result.a < 0.02) discard;");
        }

        return source.AppendLine("}").ToString();
    }

    private uint Compile(ShaderType type, string source)
    {
        var shader = _gl.CreateShader(type);
        _gl.ShaderSource(shader, source);
        _gl.CompileShader(shader);
        if (_gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
        {
            throw new DesktopFault($"The graphics driver refuses a drawing program: {_gl.GetShaderInfoLog(shader)}");
        }

        // The shader is returned so that the constructor can delete it after linking.
        _gl.AttachShader(_id, shader);
        return shader;
    }
}
