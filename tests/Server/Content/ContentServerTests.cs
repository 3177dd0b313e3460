using System.Net;
using System.Security.Cryptography;
using System.Text.Json;
using Quorvel.Engine.Assets;
using Quorvel.Server.Content;

namespace Quorvel.Server.Tests.Content;

public class ContentServerTests
{
    [Theory]
    [InlineData("/master//asset/Linux.json")]
    [InlineData("/master//asset/.json")]
    public async Task EveryListedFileArrivesWithItsHashAndSize(string list)
    {
        await using var server = await TestServer.StartAsync();
        using var http = new HttpClient { BaseAddress = server.Address };

        var assets = JsonDocument.Parse(await http.GetStringAsync(list)).RootElement;
        Assert.True(assets.TryGetProperty("master/character/character1.json", out _));
        foreach (var asset in assets.EnumerateObject())
        {
            var response = await http.GetAsync(asset.Value.GetProperty("url").GetString());
            var file = await response.Content.ReadAsByteArrayAsync();
            Assert.Equal(asset.Value.GetProperty("hash").GetString(), Convert.ToHexStringLower(MD5.HashData(file)));
            Assert.Equal(asset.Value.GetProperty("size").GetInt64(), response.Content.Headers.ContentLength);
        }
    }

    [Fact]
    public async Task OnlyListedFilesAndPagesAreServed()
    {
        await using var server = await TestServer.StartAsync();
        using var http = new HttpClient { BaseAddress = server.Address };

        Assert.Equal("text/html", (await http.GetAsync("/webview/help.html")).Content.Headers.ContentType!.MediaType);
        foreach (var path in (string[])
            ["/webview/none.html", "/webview/..%2Fserver%2Fnew_player.json", "/master/files/server/new_player.json", "/master/files/master/../server/new_player.json"])
        {
            Assert.Equal(HttpStatusCode.NotFound, (await http.GetAsync(path)).StatusCode);
        }
    }

    [Fact]
    public void AFileChangedAfterPackingGetsItsOwnHash()
    {
        var folder = Directory.CreateTempSubdirectory("quorvel-assets-");
        var master = folder.CreateSubdirectory("master").FullName;
        File.WriteAllText(Path.Combine(master, "old.json"), "{}");
        File.WriteAllText(Path.Combine(master, "new.json"), "[]");
        File.WriteAllText(
            Path.Combine(folder.FullName, PackedContent.AssetList),
            """{"master/old.json":{"hash":"packed","size":2}, "master/new.json":{"hash":"packed","size":2}}""");
        File.SetLastWriteTimeUtc(Path.Combine(master, "new.json"), DateTime.UtcNow.AddMinutes(1));

        var assets = new AssetFolder(folder.FullName).Assets;

        Assert.Equal("packed", assets["master/old.json"].Hash);
        Assert.Equal("d751713988987e9331980363e24189ce", assets["master/new.json"].Hash);
        folder.Delete(recursive: true);
    }
}
