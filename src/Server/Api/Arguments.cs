using System.Globalization;
using System.Text;

namespace Quorvel.Server.Api;

/// <summary>
/// What a client sent, with typed access: a value that is missing or of another kind refuses the call. Bodies are read
/// with the game's own JSON model, because a name such as 123 arrives as a bare number.
/// </summary>
public sealed class Arguments(JSONObject values)
{
    public static Arguments None => new(new JSONClass());

    public static Arguments FromBody(string body)
    {
        try
        {
            return new Arguments(JSONObject.Parse(body)?.AsObject ?? throw new FormatException());
        }
        catch (Exception e) when (e is FormatException or InsufficientExecutionStackException)
        {
            throw new Refusal(ApiError.Invalid);
        }
    }

    public static Arguments FromQuery(IQueryCollection query) => None.With(query);

    public Arguments With(IQueryCollection query)
    {
        foreach (var (key, value) in query)
        {
            values[key] = value.ToString();
        }

        return this;
    }

    public bool Has(string key) => values[key] != null;

    public int Int(string key) => ToInt(Required(key));

    public int? OptionalInt(string key) => Has(key) ? Int(key) : null;

    public bool Flag(string key) => bool.TryParse(Required(key).Value, out var flag) ? flag : throw new Refusal(ApiError.Invalid);

    /// <summary>An empty text vanishes on its way together with its key, so a missing one is empty.</summary>
    public string Text(string key) => values[key] is var node && node != null ? node.Value : "";

    public List<int> Ints(string key) => [.. Elements(key).Select(ToInt)];

    public List<string> Texts(string key) => [.. Elements(key).Select(element => element.Value)];

    public List<Item> Items(string key) => [.. Objects(key).Select(item => new Item(item.Int("id"), item.Int("count")))];

    public List<Arguments> Objects(string key) => [.. Elements(key).Select(element => new Arguments(element))];

    /// <summary>Any JSON value, as the client writes it.</summary>
    public string Raw(string key)
    {
        try
        {
            return WellFormed(Required(key).ToString());
        }
        catch (InsufficientExecutionStackException)
        {
            throw new Refusal(ApiError.Invalid);
        }
    }

    /// <summary>Refuses a text with half a surrogate pair, which cannot be written anywhere.</summary>
    public static string WellFormed(string text)
    {
        Refusal.If(Encoding.UTF8.GetString(Encoding.UTF8.GetBytes(text)) != text, ApiError.Invalid);
        return text;
    }

    private IEnumerable<JSONObject> Elements(string key) =>
        Required(key).AsArray?.Childs ?? throw new Refusal(ApiError.Invalid);

    private JSONObject Required(string key) =>
        values[key] is var node && node != null ? node : throw new Refusal(ApiError.Invalid);

    private static int ToInt(JSONObject node) =>
        int.TryParse(node.Value, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new Refusal(ApiError.Invalid);
}
