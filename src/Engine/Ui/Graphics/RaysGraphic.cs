using System.Numerics;
using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Ui;

/// <summary>Beams of light that leave the middle of the rectangle and fade towards its edge, sharp at any size.</summary>
public sealed class RaysGraphic : Graphic
{
    /// <summary>Where the beams have their own colour, and this much of their light.</summary>
    private const float Waist = 0.4f;
    private const float LightAtWaist = 0.6f;

    /// <summary>The part of a beam that its two soft edges take.</summary>
    private const float Softness = 0.16f;

    private int _count = 14;
    private float _share = 0.46f;
    private Colour[] _colours = [];

    /// <summary>The number of beams.</summary>
    public int Count
    {
        get => _count;
        set => Change(ref _count, value);
    }

    /// <summary>The part of the circle that is lit, 0 to 1.</summary>
    public float Share
    {
        get => _share;
        set => Change(ref _share, value);
    }

    /// <summary>What the beams turn into on their way out, one after another; none keeps the graphic's colour.</summary>
    public Colour[] Colours
    {
        get => _colours;
        set => Change(ref _colours, value);
    }

    /// <inheritdoc/>
    protected internal override void Fill(List<UiVertex> vertices)
    {
        var (middle, radius) = (Rect.Rect.Centre, Rect.Rect.Size / 2);
        var half = MathF.PI * _share / _count;
        for (var i = 0; i < _count; i++)
        {
            var angle = MathF.Tau * i / _count;
            var outer = _colours.Length > 0 ? _colours[i % _colours.Length] : Colour;
            var (lit, dark) = (new Colour32(outer.WithAlpha(Colour.A * LightAtWaist)), new Colour32(outer.WithAlpha(0)));
            var heart = Corner(angle, 0, new(Colour));
            ReadOnlySpan<float> edges = [angle - half, angle - (half * (1 - Softness)), angle + (half * (1 - Softness)), angle + half];
            for (var strip = 0; strip < 3; strip++)
            {
                var left = Corner(edges[strip], Waist, strip == 0 ? dark : lit);
                var right = Corner(edges[strip + 1], Waist, strip == 2 ? dark : lit);
                vertices.AddQuad(left, right, heart, heart);
                vertices.AddQuad(Corner(edges[strip], 1, dark), Corner(edges[strip + 1], 1, dark), right, left);
            }
        }

        UiVertex Corner(float angle, float distance, Colour32 colour)
        {
            var (sin, cos) = MathF.SinCos(angle);
            var place = middle + (new Vector2(sin, cos) * radius * distance);
            return UiQuads.Corner(place.X, place.Y, 0.5f, 0.5f, colour);
        }
    }
}
