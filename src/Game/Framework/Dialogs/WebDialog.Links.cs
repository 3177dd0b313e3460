using System.Net;
using Quorvel.Engine.Platform;

namespace Quorvel.Game.Framework;

public partial class WebDialog
{
    /// <summary>
    /// Follows a link: a screen's name with "?" and values, or an address for the browser. True when a screen was started.
    /// </summary>
    public static bool JumpLink(string link)
    {
        if (link.Contains("://"))
        {
            OpenBrowser(link);
            return false;
        }

        var end = link.IndexOf('?');
        var scene = end < 0 ? link : link[..end];
        if (!AssetManager.IsLinkScene(scene) || SceneBase.GetCurrent() is not { } screen)
        {
            GameLog.Warning($"No link may open {scene}.");
            return false;
        }

        var intent = new SceneBase.Intent();
        if (end >= 0)
        {
            foreach (var (key, value) in ParseQueryString(link[(end + 1)..]))
            {
                intent.Set(key, value);
            }
        }

        screen.StartScene(scene, intent, 0);
        return true;
    }

    /// <summary>Shows one of the game's own pages. A path that would lead away from them shows nothing and gives null.</summary>
    public static WebDialog? ShowPage(string page, string title)
    {
        var pages = new Uri(Define.WEB_SRV_URL);
        if (!Uri.TryCreate(pages, page, out var address) || !pages.IsBaseOf(address))
        {
            GameLog.Warning($"The page {page} is none of the game's own.");
            return null;
        }

        var dialog = DialogController.CreateDialog<WebDialog>();
        dialog.Show(address.AbsoluteUri, title);
        return dialog;
    }

    /// <summary>The values of "a=1&amp;b=2" by their keys; the last one counts of several with the same key.</summary>
    public static Dictionary<string, string> ParseQueryString(string query)
    {
        var values = new Dictionary<string, string>();
        foreach (var pair in query.Split('&'))
        {
            var parts = pair.Split('=');
            values[parts[0]] = parts.Length > 1 ? WebUtility.UrlDecode(parts[1]) : "";
        }

        return values;
    }

    private static void OpenBrowser(string address)
    {
        var isWeb = Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps);
        if (!isWeb || !PlatformServices.Browser.Open(uri!))
        {
            GameLog.Warning($"The link {address} cannot be opened.");
        }
    }
}
