/*
 * Checks how packed assets are listed and served. Some tests download over HTTP from a running
 * server and compare each file with its entry in the list; others build a small asset folder in
 * the temp directory and read it through AssetFolder or AssetList directly. The time stamps of the
 * files decide whether a list is read anew and whether a packed hash still holds, so these tests
 * set them by hand.
 */
using System.Net;
using System.Security.Cryptography;
using System.Text.Json;
using Quorvel.Server.Content;

namespace Quorvel.ServerTests.Content;

public class ContentServerTests
{
    /// <summary>
    /// The double slash is part of the address, and a list without a platform name must work just
    /// as well.
    /// </summary>
    [Theory]
    [InlineData("/master//asset/Linux.json")]
    [InlineData("/master//asset/.json")]
    public async Task Every_listed_file_arrives_with_its_hash_and_size(string list)
    {
        await using var server = await TestServer.StartAsync();
        using var http = new HttpClient { BaseAddress = server.Address };

        var assets = JsonDocument.Parse(await http.GetStringAsync(list)).RootElement;
        Assert.True(assets.TryGetProperty("master/character/character1.json", out _));
        foreach (var asset in assets.EnumerateObject())
        {
            var response = await http.GetAsync(asset.Value.GetProperty("url").GetString());
            var file = await response.Content.ReadAsByteArrayAsync();
            // Clients compare the hash as text, so it has to be the MD5 of the delivered bytes in
            // lower-case hex.
            Assert.Equal(asset.Value.GetProperty("hash").GetString(), Convert.ToHexStringLower(MD5.HashData(file)));
            Assert.Equal(asset.Value.GetProperty("size").GetInt64(), response.Content.Headers.ContentLength);
        }
    }

    [Fact]
    public async Task Only_listed_files_and_pages_are_served()
    {
        await using var server = await TestServer.StartAsync();
        using var http = new HttpClient { BaseAddress = server.Address };

        Assert.Equal("text/html", (await http.GetAsync("/webview/help.html")).Content.Headers.ContentType!.MediaType);
        // The player template lies next to the served folders. It must be reachable neither
        // through an escaped slash, which the client sends on unchanged, nor by its plain path, as
        // it is not in the list.
        foreach (var path in (string[])
            ["/webview/none.html", "/webview/..%2Fserver%2Fnew_player.json", "/master/files/server/new_player.json", "/master/files/master/../server/new_player.json"])
        {
            Assert.Equal(HttpStatusCode.NotFound, (await http.GetAsync(path)).StatusCode);
        }
    }

    [Fact]
    public void Packing_anew_changes_what_a_running_server_offers()
    {
        var folder = Directory.CreateTempSubdirectory("quorvel-assets-");
        // Writes the table and its list with the same time. The table is then no newer than the
        // list, so the made-up hash is taken as it stands.
        void Pack(string table, string hash, int minute)
        {
            var time = DateTime.UnixEpoch.AddMinutes(minute);
            foreach (var (file, text) in new[]
            {
                ("master/card.json", table),
                (PackedContent.AssetList, $$"""{"master/card.json": {"hash": "{{hash}}", "size": {{table.Length}} } }"""),
            })
            {
                var path = Path.Combine(folder.FullName, file);
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                File.WriteAllText(path, text);
                // Set by hand, since two packings within one test could otherwise get times too
                // close to tell apart.
                File.SetLastWriteTimeUtc(path, time);
            }
        }

        Pack("{}", "old", 1);
        var assets = new AssetFolder(folder.FullName);
        Assert.Equal((60, "old"), (assets.Current.Modified.ToUnixTimeSeconds(), assets.Current.Assets["master/card.json"].Hash));

        Pack("[ ]", "new", 2);

        // The same AssetFolder object must notice the new list by itself: minute 2 gives 120
        // seconds.
        Assert.Equal((120, "new"), (assets.Current.Modified.ToUnixTimeSeconds(), assets.Current.Assets["master/card.json"].Hash));
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_file_changed_after_packing_gets_its_own_hash()
    {
        var folder = Directory.CreateTempSubdirectory("quorvel-assets-");
        var master = folder.CreateSubdirectory("master").FullName;
        File.WriteAllText(Path.Combine(master, "old.json"), "{}");
        File.WriteAllText(Path.Combine(master, "new.json"), "[]");
        // Both sizes are right, so the size gives no hint of the change; only the time can.
        File.WriteAllText(
            Path.Combine(folder.FullName, PackedContent.AssetList),
            """{"master/old.json":{"hash":"packed","size":2}, "master/new.json":{"hash":"packed","size":2}}""");
        // Puts this file a minute ahead of the list, which marks it as changed after packing. The
        // other one was written before the list and keeps its packed hash.
        File.SetLastWriteTimeUtc(Path.Combine(master, "new.json"), DateTime.UtcNow.AddMinutes(1));

        var assets = new AssetList(folder.FullName).Assets;

        Assert.Equal("packed", assets["master/old.json"].Hash);
        Assert.Equal("d751713988987e9331980363e24189ce", assets["master/new.json"].Hash);
        folder.Delete(recursive: true);
    }
}
