using System.Numerics;

namespace Quorvel.Shared;

/// <summary>Shares one string between equal short texts of a document: its keys and most of its values repeat.</summary>
internal sealed class JSONTextCache(int documentLength)
{
    private const int LongestText = 16;

    private readonly string?[] _texts = new string?[BitOperations.RoundUpToPowerOf2((uint)Math.Clamp(documentLength / 16, 16, 1024))];

    public string Get(ReadOnlySpan<char> text)
    {
        if (text.Length is 0 or > LongestText)
        {
            return text.ToString();
        }

        var hash = 0u;
        foreach (var character in text)
        {
            hash = (hash * 31) + character;
        }

        ref var known = ref _texts[hash & (uint)(_texts.Length - 1)];
        if (known is null || !text.SequenceEqual(known))
        {
            known = text.ToString();
        }

        return known;
    }
}
