/*
 * Turns values into JSON text by recursion: Value picks the form by type, and sends records
 * through Members to Object, which calls Value again for each member.
 */
using System.Collections;

namespace Quorvel.Tools;

/// <summary>Writes values as JSON on one line, with a blank after every comma and colon.</summary>
internal static class OneLineJson
{
    public static string Object(params IEnumerable<(string Key, object? Value)> members) =>
        $"{{{string.Join(", ", members.Select(member => $"\"{member.Key}\": {Value(member.Value)}"))}}}";

    /// <summary>
    /// The order of the cases matters: a string is also an IEnumerable and would otherwise be
    /// written as a list of characters. A list of 1 and null becomes [1, null].
    /// </summary>
    public static string Value(object? value) => value switch
    {
        null => "null",
        bool flag => flag ? "true" : "false",
        string text => $"\"{JSONObject.Escape(text)}\"",
        JSONClass record => Object(Members(record)),
        JSONArray list => Value(list.Childs),
        JSONObject leaf => leaf.ToString(),
        IEnumerable list => $"[{string.Join(", ", list.Cast<object?>().Select(Value))}]",
        _ => value.ToString()!,
    };

    private static IEnumerable<(string Key, object? Value)> Members(JSONClass record)
    {
        foreach (var (key, value) in record)
        {
            yield return (key, value);
        }
    }
}
