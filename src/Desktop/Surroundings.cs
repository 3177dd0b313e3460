using System.Numerics;
using Quorvel.Desktop.Rendering;
using Quorvel.Engine.Drawing;

namespace Quorvel.Desktop;

/// <summary>What fills a wide window beside the game's screen: the night, darker towards the edges.</summary>
internal sealed class Surroundings
{
    private static readonly Colour32 Night = new(0x22144CFF);
    private static readonly Colour32 Edge = new(0x0D0720FF);
    private static readonly Colour32 Shadow = new(0x070314FF);

    private readonly DrawPass _pass = new();
    private PixelArea _screen;

    public Surroundings() => Passes = [_pass];

    /// <summary>To be drawn over the whole window.</summary>
    public IReadOnlyList<DrawPass> Passes { get; }

    /// <summary>Fits the picture to a window.</summary>
    public void Fit(int width, int height, PixelArea screen)
    {
        if (_screen == screen)
        {
            return;
        }

        _screen = screen;
        _pass.ViewProjection = Matrix4x4.CreateOrthographicOffCenter(0, width, 0, height, -1, 1);
        _pass.Begin();
        var shadow = Math.Min(screen.X, height / 24f);
        Add(0, screen.X - shadow, height, Edge, Night);
        Add(screen.X - shadow, screen.X, height, Night, Shadow);
        var right = screen.X + screen.Width;
        Add(right, right + shadow, height, Shadow, Night);
        Add(right + shadow, width, height, Night, Edge);
    }

    private void Add(float left, float right, float height, Colour32 from, Colour32 to)
    {
        var (a, b) = (new Vertex(new(left, 0, 0), default, from), new Vertex(new(left, height, 0), default, from));
        var (c, d) = (new Vertex(new(right, height, 0), default, to), new Vertex(new(right, 0, 0), default, to));
        _pass.Add([a, b, c, c, d, a], new DrawCommand { Texture = Texture.White });
    }
}
