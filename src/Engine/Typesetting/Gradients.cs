using Quorvel.Engine.Drawing;
using SkiaSharp;

namespace Quorvel.Engine.Typesetting;

/// <summary>The gradients that letters are painted with, known by number.</summary>
internal static class Gradients
{
    // From the head of the tallest letters to below the base line, in parts of their size.
    private const float Head = -0.84f;
    private const float Foot = 0.1f;

    private static readonly List<Colour[]> Known = [];

    /// <summary>The number of a gradient, 0 for none.</summary>
    public static int NumberOf(Colour[]? colours)
    {
        if (colours is not { Length: > 1 })
        {
            return 0;
        }

        var index = Known.FindIndex(known => known.AsSpan().SequenceEqual(colours));
        if (index < 0)
        {
            index = Known.Count;
            Known.Add([.. colours]);
        }

        return index + 1;
    }

    public static void Reset() => Known.Clear();

    public static SKShader ShaderOf(int number, float pixels)
    {
        var colours = Known[number - 1].Select(static colour => new Colour32(colour))
            .Select(static colour => new SKColor(colour.R, colour.G, colour.B, colour.A)).ToArray();
        return SKShader.CreateLinearGradient(new(0, Head * pixels), new(0, Foot * pixels), colours, SKShaderTileMode.Clamp);
    }
}
