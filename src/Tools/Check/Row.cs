using System.Text.Json.Nodes;

namespace Quorvel.Tools.Check;

/// <summary>One row of a table: its key, or its place in an array, with its fields.</summary>
public sealed record Row(string File, int Line, string Key, JsonNode? Value)
{
    public int Id => Int("id");

    /// <summary>What other rows call this one: its id, or its key where the rows have no field for it.</summary>
    public string Name => this["id"]?.ToString() ?? Key;

    public JsonNode? this[string field] => (Value as JsonObject)?[field];

    public int Int(string field) => this[field] is JsonValue value && value.TryGetValue<int>(out var number) ? number : 0;

    /// <summary>The text of a field, also of a number; empty when the row leaves it out.</summary>
    public string Text(string field) => this[field]?.ToString() ?? "";

    /// <summary>The numbers of a list such as "1,2". Variables and faults read as 0.</summary>
    public int[] Ints(string field) =>
        [.. Text(field).Split(',', StringSplitOptions.RemoveEmptyEntries).Select(part => int.TryParse(part, out var number) ? number : 0)];

    public Finding Says(string message) => new(File, Line, message);
}
