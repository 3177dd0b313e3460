/*
 * Replays draw passes on Skia surfaces in memory. Each pass goes to the screen surface or to that
 * of its render target, and its commands are clipped, projected to pixels on the processor and
 * drawn as textured triangles. Passes must come in drawing order, because a command that shows a
 * render target sees what has been drawn into it so far. Images and target surfaces are kept in
 * the writer until Dispose, so one writer can serve several calls of Draw.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorvel.Engine.Drawing;

/// <summary>
/// Draws passes into a picture within milliseconds and without a graphics driver. Flat scenes come out as on the screen;
/// depth is not compared, and pictures on tilted surfaces are not corrected for perspective.
/// </summary>
public sealed class PictureWriter : IDisposable
{
    /// <summary>
    /// For textures with mipmaps; the other choice stays on the full-size picture.
    /// </summary>
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    private static readonly SKSamplingOptions Sharp = new(SKFilterMode.Linear, SKMipmapMode.None);

    /// <summary>
    /// One copy of the pixels per texture, made at first use; changes to a texture after that do
    /// not reach this writer.
    /// </summary>
    private readonly Dictionary<Texture, SKImage> _images = [];
    /// <summary>
    /// What passes have drawn into a target stays here for later passes, also across calls of Draw.
    /// </summary>
    private readonly Dictionary<RenderTarget, SKSurface> _targets = [];

    /// <summary>Draws the last frame and returns it as a PNG file.</summary>
    public static byte[] Png()
    {
        using var writer = new PictureWriter();
        using var picture = writer.Draw(FrameDrawing.Passes, Display.Width, Display.Height);
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// <summary>Draws passes in order; the picture is opaque where a pass cleared it.</summary>
    public SKImage Draw(IReadOnlyList<DrawPass> passes, int width, int height)
    {
        using var screen = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        foreach (var pass in passes)
        {
            Draw(pass, pass.Target is { } target ? SurfaceOf(target) : screen);
        }

        // The snapshot outlives the surface, which is disposed on return. It belongs to the caller
        // and is not among the images that Dispose frees.
        return screen.Snapshot();
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        foreach (var image in _images.Values)
        {
            image.Dispose();
        }

        foreach (var surface in _targets.Values)
        {
            surface.Dispose();
        }
    }

    private SKSurface SurfaceOf(RenderTarget target)
    {
        if (!_targets.TryGetValue(target, out var surface))
        {
            surface = SKSurface.Create(new SKImageInfo(target.Width, target.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
            _targets.Add(target, surface);
        }

        return surface;
    }

    private void Draw(DrawPass pass, SKSurface surface)
    {
        // The clip bounds are the whole surface here, because every pass and command restores the
        // canvas after itself.
        var (canvas, size) = (surface.Canvas, surface.Canvas.DeviceClipBounds);
        var view = pass.Viewport;
        // Viewports are fractions counted from the bottom, pixels are counted from the top: Y = 0
        // and Height = 0.25 on 400 pixels give a top of 300 and a height of 100.
        var area = SKRect.Create(view.X * size.Width, (1 - view.Y - view.Height) * size.Height,
            view.Width * size.Width, view.Height * size.Height);
        canvas.Save();
        // Must precede the clearing, which would otherwise wipe the whole surface and not just the
        // viewport.
        canvas.ClipRect(area);
        if (pass.Clear == ClearMode.Colour)
        {
            canvas.Clear(ToSkia(new(pass.Background)));
        }

        // Scales -1 to 1 up to half the area and flips y. The middle is left out of the matrix and
        // added after the division by w, in Project.
        var toPixels = pass.ViewProjection * Matrix4x4.CreateScale(area.Width / 2, -area.Height / 2, 1);
        var middle = new Vector2(area.MidX, area.MidY);
        foreach (ref readonly var command in pass.Commands)
        {
            DrawClipped(canvas, command.Clip, toPixels, middle, pass, command);
        }

        canvas.Restore();
    }

    /// <summary>
    /// Works from the inner region outward by calling itself with Outer, and draws the command once
    /// no region is left. Clips intersect, so only what lies inside all regions shows.
    /// </summary>
    private void DrawClipped(SKCanvas canvas, ClipRegion? region, in Matrix4x4 toPixels, Vector2 middle, DrawPass pass, in DrawCommand command)
    {
        if (region is null)
        {
            Draw(canvas, toPixels, middle, pass, command);
            return;
        }

        // A region squashed to nothing has no inverse; nothing can show in it, so the command is
        // dropped.
        if (!Matrix4x4.Invert(region.WorldToUnit, out var toWorld))
        {
            return;
        }

        var toScreen = toWorld * toPixels;
        var corners = new SKPoint[4];
        for (var i = 0; i < 4; i++)
        {
            // Walks the unit square as (0, 1), (1, 1), (1, 0), (0, 0): top left, top right, bottom
            // right, bottom left. The places in the shape's texture below follow the same order.
            Project(new(i is 1 or 2 ? 1 : 0, i < 2 ? 1 : 0, 0), toScreen, middle, out corners[i]);
        }

        canvas.Save();
        using var outline = new SKPathBuilder();
        outline.AddPoly(corners, true);
        using var path = outline.Detach();
        canvas.ClipPath(path, SKClipOperation.Intersect, antialias: false);
        if (region.Shape is not { } shape)
        {
            DrawClipped(canvas, region.Outer, toPixels, middle, pass, command);
        }
        else
        {
            // The command gets a layer of its own, since DstIn scales everything beneath it by the
            // shape's alpha and would also erase what earlier commands drew.
            canvas.SaveLayer();
            DrawClipped(canvas, region.Outer, toPixels, middle, pass, command);
            var (uv, size) = (region.ShapeUv, new Vector2(shape.Width, shape.Height));
            // Skia looks up shaders in pixels, so the fractions are multiplied by the size: a
            // right edge at 0.5 of a shape 64 wide becomes 32.
            SKPoint[] places = [new(uv.X * size.X, uv.Y * size.Y), new(uv.Z * size.X, uv.Y * size.Y),
                new(uv.Z * size.X, uv.W * size.Y), new(uv.X * size.X, uv.W * size.Y)];
            using var vertices = SKVertices.CreateCopy(SKVertexMode.TriangleFan, corners, places, null);
            using var shader = ImageOf(shape).ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Sharp);
            using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.DstIn };
            canvas.DrawVertices(vertices, SKBlendMode.Dst, paint);
            canvas.Restore();
        }

        canvas.Restore();
    }

    /// <summary>
    /// Projects the triangles of one command, leaves out those that must not show and draws the
    /// rest in one call. The number of vertices must be a multiple of three.
    /// </summary>
    private void Draw(SKCanvas canvas, in Matrix4x4 toPixels, Vector2 middle, DrawPass pass, in DrawCommand command)
    {
        var source = pass.Vertices.Slice(command.First, command.Count);
        var points = new SKPoint[source.Length];
        var places = new SKPoint[source.Length];
        var colours = new SKColor[source.Length];
        var count = 0;
        for (var i = 0; i < source.Length; i += 3)
        {
            var inView = true;
            for (var corner = 0; corner < 3; corner++)
            {
                ref readonly var vertex = ref source[i + corner];
                // A triangle with any corner at or behind the camera is dropped whole, not cut.
                inView &= Project(vertex.Position, toPixels, middle, out points[count + corner]);
                places[count + corner] = new(vertex.Uv.X * command.Texture.Width, vertex.Uv.Y * command.Texture.Height);
                colours[count + corner] = ToSkia(vertex.Colour);
            }

            inView &= !command.OneSided || IsClockwise(points[count], points[count + 1], points[count + 2]);
            // A dropped triangle does not move count, so the next one overwrites it: if the second
            // of three is dropped, the third lands in places 3 to 5 and count ends at 6.
            count += inView ? 3 : 0;
        }

        using var vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, points[..count], places[..count], colours[..count]);
        using var shader = ImageOf(command.Texture).ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp,
            command.Texture.HasMipmaps ? Smooth : Sharp);
        using var filter = command.Grey > 0 ? SKColorFilter.CreateColorMatrix(GreyMatrix(command.Grey)) : null;
        using var paint = new SKPaint
        {
            Shader = shader,
            ColorFilter = filter,
            BlendMode = command.Blend switch
            {
                Blend.Additive => SKBlendMode.Plus,
                Blend.Screen => SKBlendMode.Screen,
                Blend.Multiply => SKBlendMode.Multiply,
                _ => SKBlendMode.SrcOver,
            },
        };
        // Modulate multiplies the texture by the vertex colours; the blend mode of the paint then
        // decides how the result meets the canvas.
        canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
    }

    private SKImage ImageOf(Texture texture)
    {
        // Targets are asked first, as they are built without pixels, and never cached, because a
        // pass may have drawn into them since the last snapshot.
        if (texture is RenderTarget target)
        {
            return SurfaceOf(target).Snapshot();
        }

        if (!_images.TryGetValue(texture, out var image))
        {
            var info = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
            image = SKImage.FromPixelCopy(info, texture.Pixels);
            _images.Add(texture, image);
        }

        return image;
    }

    /// <summary>
    /// Gives the pixel and tells whether the point lies in front of the camera, which is where w is
    /// positive.
    /// </summary>
    private static bool Project(Vector3 point, in Matrix4x4 toPixels, Vector2 middle, out SKPoint pixel)
    {
        var projected = Vector4.Transform(new Vector4(point, 1), toPixels);
        pixel = new((projected.X / projected.W) + middle.X, (projected.Y / projected.W) + middle.Y);
        return projected.W > 0;
    }

    /// <summary>
    /// Twice the signed area, with y downward: (0, 0), (10, 0), (10, 10) gives 100, which is
    /// clockwise. A triangle without area counts as not clockwise.
    /// </summary>
    private static bool IsClockwise(SKPoint a, SKPoint b, SKPoint c) =>
        ((b.X - a.X) * (c.Y - a.Y)) - ((c.X - a.X) * (b.Y - a.Y)) > 0;

    private static SKColor ToSkia(Colour32 colour) => new(colour.R, colour.G, colour.B, colour.A);

    private static float[] GreyMatrix(float grey)
    {
        // Each colour row adds up to 1, so white stays white. At 0.5 red becomes 0.65 r + 0.29 g +
        // 0.06 b; at 1 the three rows are equal, which is grey. The last row leaves alpha alone.
        var (r, g, b, keep) = (0.299f * grey, 0.587f * grey, 0.114f * grey, 1 - grey);
        return [r + keep, g, b, 0, 0, r, g + keep, b, 0, 0, r, g, b + keep, 0, 0, 0, 0, 0, 1, 0];
    }
}
