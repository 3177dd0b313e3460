/*
 * Answers three kinds of download: the list of assets, a single asset and a web page. The list
 * gives each asset an address under FilePath, and SendFileAsync looks a key up among the same
 * assets. Pages come from the webview folder instead, and OddsPage fills them when a booster is
 * named. Anything unknown ends in NotFound, a 404 without a body.
 */
using System.Text.Json;
using Quorvel.Server.Master;

namespace Quorvel.Server.Content;

/// <summary>Serves what clients download and the pages that they show.</summary>
public sealed class ContentServer(ServerOptions options, AssetFolder folder, BoosterTable boosters)
{
    private const string FilePath = "/master/files/";
    private const string Html = "text/html; charset=utf-8";

    public async Task SendListAsync(HttpContext context)
    {
        var address = $"{context.Request.Scheme}://{context.Request.Host}";
        // Taken once, so that the entries and the Last-Modified header belong to the same packing,
        // even if the folder is packed anew meanwhile.
        var offer = folder.Current;
        var list = offer.Assets.ToDictionary(
            asset => asset.Key,
            asset => new
            {
                url = address + new PathString(FilePath + asset.Key).ToUriComponent(),
                hash = asset.Value.Hash,
                size = asset.Value.Size,
            });
        context.Response.GetTypedHeaders().LastModified = offer.Modified;
        await context.Response.WriteAsJsonAsync(list, JsonSerializerOptions.Default, context.RequestAborted);
    }

    /// <summary>
    /// The key is only looked up and not joined to a path, so a file outside the list gives 404.
    /// </summary>
    public Task SendFileAsync(HttpContext context) =>
        folder.Current.Assets.TryGetValue(context.GetRouteValue("key") as string ?? "", out var asset)
            ? SendAsync(context, asset.Path, "application/octet-stream")
            : NotFound(context);

    /// <summary>A page that is asked for with a booster's id tells of that booster.</summary>
    public Task SendPageAsync(HttpContext context)
    {
        var name = (string)context.GetRouteValue("page")!;
        var page = Path.Combine(options.ContentFolder, "webview", name);
        // The name has to be a bare file name, so "a/b.html" is refused even if such a file
        // exists.
        if (Path.GetFileName(name) != name || Path.GetExtension(name) != ".html" || !File.Exists(page))
        {
            return NotFound(context);
        }

        if (!context.Request.Query.TryGetValue("booster", out var id))
        {
            return SendAsync(context, page, Html);
        }

        // A booster that is no number or is unknown gives 404, not the unfilled page.
        if (!int.TryParse(id, out var number) || boosters.Find(number) is not { } booster)
        {
            return NotFound(context);
        }

        context.Response.ContentType = Html;
        return context.Response.WriteAsync(OddsPage.Fill(File.ReadAllText(page), booster), context.RequestAborted);
    }

    private static async Task SendAsync(HttpContext context, string path, string type)
    {
        context.Response.ContentType = type;
        context.Response.ContentLength = new FileInfo(path).Length;
        await context.Response.SendFileAsync(path, context.RequestAborted);
    }

    private static Task NotFound(HttpContext context)
    {
        context.Response.StatusCode = StatusCodes.Status404NotFound;
        return Task.CompletedTask;
    }
}
