using Quorvel.Game.Net;

namespace Quorvel.Game.Home;

/// <summary>A page of notices, by its path below the game's web pages.</summary>
public sealed record InformationData(string url, bool isInformation)
{
    private static List<InformationData> listInfo = [];

    /// <summary>The general information page, when the server has one.</summary>
    public static InformationData? info { get; private set; }

    /// <summary>The page behind the notice button. It outlasts a reply that names none.</summary>
    public static InformationData? home { get; private set; }

    /// <summary>Asks the server, every time.</summary>
    public static void Load(Action callback) => ApiRequest.Get(ApiPath.Information, response =>
    {
        var pages = response["ret"];
        info = Parse(pages["information"], true);
        listInfo = [.. new[] { info, Parse(pages["booster"], false), Parse(pages["campaign"], false) }.OfType<InformationData>()];
        home = Parse(pages["home"], false) ?? home;
        callback();
    });

    /// <summary>The pages in the order in which home shows them; null past the last.</summary>
    public static InformationData? GetAt(int index) => listInfo.ElementAtOrDefault(index);

    public static void ClearCache()
    {
        // Nothing is kept that a load would not replace.
    }

    public static void Reset()
    {
        listInfo = [];
        info = null;
        home = null;
    }

    private static InformationData? Parse(JSONObject json, bool info) => json["url"] == null ? null : new(json["url"].Value, info);
}
