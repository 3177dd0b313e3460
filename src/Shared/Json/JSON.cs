namespace Quorvel.Shared;

/// <summary>A second name for <see cref="JSONObject.Parse"/>.</summary>
public static class JSON
{
    public static JSONObject? Parse(string text) => JSONObject.Parse(text);
}
