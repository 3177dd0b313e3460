using System.Diagnostics.CodeAnalysis;

namespace Quorvel.Shared;

/// <summary>The lists and gaps that nearly every reply and body of the server has.</summary>
public static class JSONValues
{
    /// <summary>True for no node, for a member that is missing and for one that is null.</summary>
    public static bool IsNothing([NotNullWhen(false)] this JSONObject? node) => node is null or JSONLazyCreator or { IsNull: true };

    public static IEnumerable<int> Ints(this JSONObject array) => array.Childs.Select(static number => number.AsInt);

    /// <exception cref="FormatException">No member of the enum has this number.</exception>
    public static T As<T>(this JSONObject number)
        where T : struct, Enum
    {
        var value = (T)Enum.ToObject(typeof(T), number.AsInt);
        return Enum.IsDefined(value) ? value : throw new FormatException($"There is no {typeof(T).Name} {number.Value}.");
    }

    public static JSONArray ToJSON(this IEnumerable<int> numbers) => numbers.ToJSON(static number => number);

    public static JSONArray ToJSON<T>(this IEnumerable<T> values, Func<T, JSONObject> write)
    {
        var array = new JSONArray();
        foreach (var value in values)
        {
            array.Add(write(value));
        }

        return array;
    }
}
