using System.Security.Cryptography;

namespace Quorvel.Server.Api;

/// <summary>The two-stage signature over the bytes of a body as they came.</summary>
public static class Signature
{
    public static byte[] Compute(ReadOnlySpan<byte> body, ReadOnlySpan<byte> nonce, ReadOnlySpan<byte> key) =>
        HMACSHA1.HashData(key, HMACSHA1.HashData(nonce, body));

    public static bool IsValid(string? signature, ReadOnlySpan<byte> body, ReadOnlySpan<byte> nonce, ReadOnlySpan<byte> key) =>
        TryFromHex(signature, HMACSHA1.HashSizeInBytes) is { } given
        && CryptographicOperations.FixedTimeEquals(given, Compute(body, nonce, key));

    /// <summary>The bytes, or null when the text is not exactly that many in hexadecimal.</summary>
    public static byte[]? TryFromHex(string? text, int length)
    {
        if (text?.Length != length * 2)
        {
            return null;
        }

        var bytes = new byte[length];
        return Convert.FromHexString(text, bytes, out _, out _) == System.Buffers.OperationStatus.Done ? bytes : null;
    }
}
