namespace Quorvel.Game.Framework;

/// <summary>The program's constants, and the addresses that are settings.</summary>
public static class Define
{
    public const int TARGET_FPS = 30;
    [Vocabulary]
    public const bool USE_LOCAL_ASSETS = false;
    [Vocabulary]
    public const bool TUTORIAL_SKIP = false;
    [Vocabulary]
    public const bool SAVE_DATA_ENCRYPT = true;
    public const int APPLE_ID = 0;

    private static Uri _server = null!;

    static Define() => Reset();

    public static string API_SRV_URL => new Uri(_server, "api/current/").AbsoluteUri;

    public static string DATA_SRV_URL => new Uri(_server, "master/").AbsoluteUri;

    public static string WEB_SRV_URL => new Uri(_server, "webview/").AbsoluteUri;

    /// <summary>Where the stand-ins for the store and the social networks answer.</summary>
    public static string PLATFORM_SRV_URL => _server.AbsoluteUri;

    /// <summary>The store's public key for purchase signatures; the client learns it from its settings or its server.</summary>
    public static string IAB_PUBLIC_KEY { get; set; } = null!;

    public static string OFFICIAL_SITE_URL { get; set; } = null!;

    public static string OFFICIAL_TWITTER_URL { get; set; } = null!;

    /// <summary>The page from which a newer version can be had.</summary>
    public static string STORE_URL => OFFICIAL_SITE_URL + "store?id=" + App.Identifier;

    /// <summary>Sets the server below whose address everything hangs. Other machines need https.</summary>
    public static void SetServer(Uri address)
    {
        if (address.Scheme != Uri.UriSchemeHttps && !(address.Scheme == Uri.UriSchemeHttp && address.IsLoopback))
        {
            throw new ArgumentException($"{address} needs https: plain http is only for a server on this machine.");
        }

        _server = new(address.AbsoluteUri.TrimEnd('/') + "/");
    }

    public static void Reset()
    {
        _server = null!;
        IAB_PUBLIC_KEY = "";
        OFFICIAL_SITE_URL = "https://quorvel.example/";
        OFFICIAL_TWITTER_URL = "https://quorvel.example/news";
    }
}
