using Quorvel.Engine.Drawing;

namespace Quorvel.Engine.Assets.Markup;

/// <summary>What shows in place of a missing picture, so that nobody overlooks it.</summary>
internal static class StandIns
{
    private const int Size = 64;
    private const int Field = 16;

    public static Texture Texture { get; } = new("missing", Size, Size, Paint());

    public static Sprite Sprite { get; } = new("missing", Texture, new(0, 0, Size, Size));

    /// <summary>A chequered board in a colour that no drawing uses.</summary>
    private static byte[] Paint()
    {
        var pixels = new byte[Size * Size * 4];
        for (var i = 0; i < Size * Size; i++)
        {
            var isLit = (((i % Size) / Field) + (i / Size / Field)) % 2 == 0;
            ReadOnlySpan<byte> pixel = isLit ? [255, 0, 255, 255] : [40, 0, 40, 255];
            pixel.CopyTo(pixels.AsSpan(i * 4));
        }

        return pixels;
    }
}
