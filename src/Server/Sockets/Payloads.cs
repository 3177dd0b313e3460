using System.Text.Json;

namespace Quorvel.Server.Sockets;

/// <summary>Reads what a peer sent, which may have any shape.</summary>
public static class Payloads
{
    /// <summary>The member, or an undefined value.</summary>
    public static JsonElement Member(this JsonElement value, string name) =>
        value.ValueKind == JsonValueKind.Object && value.TryGetProperty(name, out var member) ? member : default;

    public static int? Int(this JsonElement value, string name) =>
        value.Member(name) is { ValueKind: JsonValueKind.Number } member && member.TryGetInt32(out var number) ? number : null;

    public static bool? Flag(this JsonElement value, string name) =>
        value.Member(name) is { ValueKind: JsonValueKind.True or JsonValueKind.False } member ? member.GetBoolean() : null;

    /// <summary>The one of the given texts that this is, written without escapes.</summary>
    public static string? OneOf(this JsonElement value, string[] texts) =>
        value.ValueKind == JsonValueKind.String && value.GetRawText()[1..^1] is var text && texts.Contains(text) ? text : null;

    public static IEnumerable<JsonElement> List(this JsonElement value, string name) =>
        value.Member(name) is { ValueKind: JsonValueKind.Array } member ? member.EnumerateArray() : [];
}
