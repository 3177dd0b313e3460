using System.Buffers.Text;
using System.Text;
using System.Text.Json;
using Quorvel.Server.Api;

namespace Quorvel.Server.Sockets;

/// <summary>An event of Socket.IO. One with a number wants an answer under that number.</summary>
public sealed record Packet(string Name, JsonElement Payload, int? Number)
{
    // Clients keep the last of two members with one name; what is checked here must be what they read.
    private static readonly JsonDocumentOptions Strict = new() { MaxDepth = 16, AllowDuplicateProperties = false };

    /// <summary>Reads what follows the "42" of a frame; null when that is no event.</summary>
    public static Packet? Parse(ReadOnlySpan<byte> text)
    {
        int? number = Utf8Parser.TryParse(text, out int value, out var digits) ? value : null;
        try
        {
            var list = JsonElement.Parse(text[digits..], Strict);
            var length = list.GetArrayLength();
            return length > 0 && list[0].GetString() is { } name ? new Packet(name, length > 1 ? list[1] : default, number) : null;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            return null;
        }
    }

    /// <summary>The frame of an event; without a payload it carries an empty object.</summary>
    public static byte[] Event(string name, object? payload = null) => Frame("42", (object[])[name, payload ?? new { }]);

    public static byte[] Frame(string type, object content) => [.. Encoding.ASCII.GetBytes(type), .. Reply.Serialize(content)];
}
