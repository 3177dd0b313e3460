using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quorvel.Server.Api;

/// <summary>An answer as it goes out, and as it is kept for a repeated call.</summary>
public sealed record Reply(int Status, byte[] Body)
{
    private static readonly JsonSerializerOptions Json = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        Converters = { new RawJsonConverter() },
    };

    public static Reply Success(object? result) => new(StatusCodes.Status200OK, Serialize(new { ret = result ?? new { } }));

    public static Reply Failure(ApiError error) =>
        new(error.HttpCode, Serialize(new { error = new { code = error.Code, httpcode = error.HttpCode, message = error.Message } }));

    /// <summary>Writes JSON as clients read it.</summary>
    public static byte[] Serialize(object value) => JsonSerializer.SerializeToUtf8Bytes(value, Json);

    private sealed class RawJsonConverter : JsonConverter<RawJson>
    {
        public override RawJson Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            throw new NotSupportedException();

        public override void Write(Utf8JsonWriter writer, RawJson value, JsonSerializerOptions options) =>
            writer.WriteRawValue(value.Text, skipInputValidation: true);
    }
}

/// <summary>JSON that a client wrote and gets back as it was.</summary>
public readonly record struct RawJson(string Text);
