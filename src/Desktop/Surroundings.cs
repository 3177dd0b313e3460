using System.Numerics;
using Quorvel.Desktop.Rendering;
using Quorvel.Engine.Assets;
using Quorvel.Engine.Drawing;

namespace Quorvel.Desktop;

/// <summary>What fills a wide window beside the game's screen: a night landscape, dimmed so that the game stands out.</summary>
internal sealed class Surroundings
{
    private const string Landscape = "art/scenes/land-sky";

    /// <summary>The part of the landscape's height that is left out: its moon, which the mirror would double.</summary>
    private const float Sky = 0.47f;

    private static readonly Colour32 Dimmed = new(0x8078A0FF);
    private static readonly Colour32 Shadow = new(0x070314FF);
    private static readonly Colour32 Clear = new(0x07031400);
    private static readonly Colour32 Dusk = new(0x070314A0);

    private readonly DrawPass _pass = new();
    private Surface _surface;
    private Sprite? _picture;

    public Surroundings() => Passes = [_pass];

    /// <summary>To be drawn over the whole window.</summary>
    public IReadOnlyList<DrawPass> Passes { get; }

    /// <summary>Fits the picture to a window that is wider than the game's screen.</summary>
    public void Fit(in Surface surface)
    {
        if (_surface == surface)
        {
            return;
        }

        _surface = surface;
        var (width, height, screen) = (surface.Width, surface.Height, surface.Screen);
        _pass.ViewProjection = Matrix4x4.CreateOrthographicOffCenter(0, width, 0, height, -1, 1);
        _pass.Begin();
        _picture ??= AssetPackages.Find(typeof(Sprite), Landscape) as Sprite;
        var (right, shadow) = (screen.X + screen.Width, Math.Min(screen.X, height / 20f));
        AddLandscape(0, screen.X, height);
        AddLandscape(width, right, height);
        AddShade(0, screen.X, height, Dusk, Clear);
        AddShade(screen.X - shadow, screen.X, height, Clear, Shadow);
        AddShade(right, right + shadow, height, Shadow, Clear);
        AddShade(right, width, height, Clear, Dusk);
    }

    /// <summary>Fills a side from its outer to its inner edge, so that both sides mirror each other.</summary>
    private void AddLandscape(float outer, float inner, float height)
    {
        if (_picture is not { } picture)
        {
            Add(outer, inner, height, new(0x22144CFF), new(0x22144CFF), default, Texture.White);
            return;
        }

        // The picture covers the side and loses what is too much at its edges.
        var (part, side) = (picture.Part, new Vector2(MathF.Abs(inner - outer), height));
        var land = part.Size with { Y = part.Height * (1 - Sky) };
        var shown = side / Math.Max(side.X / land.X, side.Y / land.Y);
        var corner = part.Max - ((land + shown) / 2);
        var page = new Vector2(picture.Texture.Width, picture.Texture.Height);
        var (from, to) = (corner / page, (corner + shown) / page);
        Add(outer, inner, height, Dimmed, Dimmed, new(from, to.X, to.Y), picture.Texture);
    }

    private void AddShade(float left, float right, float height, Colour32 from, Colour32 to) =>
        Add(left, right, height, from, to, default, Texture.White);

    private void Add(float left, float right, float height, Colour32 from, Colour32 to, Vector4 uv, Texture texture)
    {
        var (a, b) = (new Vertex(new(left, 0, 0), new(uv.X, uv.W), from), new Vertex(new(left, height, 0), new(uv.X, uv.Y), from));
        var (c, d) = (new Vertex(new(right, height, 0), new(uv.Z, uv.Y), to), new Vertex(new(right, 0, 0), new(uv.Z, uv.W), to));
        _pass.Add([a, b, c, c, d, a], new DrawCommand { Texture = texture });
    }
}
