/*
 * Checks how games find or start a server by its data folder. FindOrStartAsync joins a server that
 * already uses the folder and otherwise starts one, while LocalServer.StartAsync only starts one
 * and throws when the folder, the port or the tables do not allow it. Servers are disposed before
 * the temporary folder they ran in is deleted.
 */
using System.Net;
using System.Net.Sockets;

namespace Quorvel.ServerTests;

public class ServerFinderTests
{
    [Fact]
    public async Task A_second_game_joins_the_server_of_the_first()
    {
        await using var running = await TestServer.StartAsync();
        // The shared data folder is what leads the second game to the first server.
        var options = new ServerOptions { Port = 0, DataFolder = running.DataFolder };

        await using var joined = await ServerFinder.FindOrStartAsync(options, TimeSpan.Zero);

        Assert.Equal(running.Address, joined.Address);
    }

    [Fact]
    public async Task Games_that_start_in_the_same_moment_share_one_server()
    {
        var folder = Directory.CreateTempSubdirectory("quorvel-server-");
        var options = new ServerOptions { Port = 0, DataFolder = folder.FullName };
        // What a killed server leaves.
        File.WriteAllText(Path.Combine(folder.FullName, "address"), "http://127.0.0.1:9");

        // Task.Run starts the four calls on pool threads; without it, each would run up to its
        // first real wait before the next began.
        var found = await Task.WhenAll(
            Enumerable.Range(0, 4).Select(_ => Task.Run(() => ServerFinder.FindOrStartAsync(options, TimeSpan.FromSeconds(30)))));

        Assert.Single(found.Select(game => game.Address).Distinct());
        foreach (var game in found)
        {
            await game.DisposeAsync();
        }

        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task Games_that_were_left_open_find_the_next_server_where_the_last_one_was()
    {
        var folder = Directory.CreateTempSubdirectory("quorvel-server-");
        var options = new ServerOptions { Port = 0, DataFolder = folder.FullName };
        var first = await LocalServer.StartAsync(options);
        var address = first.Address;
        // A folder serves one server at a time, so the first has to be gone before the next
        // starts.
        await first.DisposeAsync();

        await using (var next = await LocalServer.StartAsync(options))
        {
            Assert.Equal(address, next.Address);
        }

        // The port of the last server is now held by a stranger, and with Port 0 the next one
        // moves elsewhere instead of failing.
        using (var other = new TcpListener(IPAddress.Loopback, address.Port))
        {
            other.Start();
            await using var elsewhere = await LocalServer.StartAsync(options);
            Assert.NotEqual(address, elsewhere.Address);
        }

        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task Another_users_game_has_a_server_of_its_own()
    {
        // Both servers run at once; their data folders differ, and that is enough to keep them
        // apart.
        await using var theirs = await TestServer.StartAsync();
        var folder = Directory.CreateTempSubdirectory("quorvel-server-");

        await using (var own = await ServerFinder.FindOrStartAsync(new() { Port = 0, DataFolder = folder.FullName }, TimeSpan.Zero))
        {
            Assert.NotEqual(theirs.Address, own.Address);
        }

        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task A_taken_port_is_reported()
    {
        await using var running = await TestServer.StartAsync();
        var folder = Directory.CreateTempSubdirectory("quorvel-server-");

        // A port that is asked for by number is not swapped for a free one, unlike Port 0.
        var failure = await Assert.ThrowsAsync<IOException>(
            () => LocalServer.StartAsync(new() { Port = running.Address.Port, DataFolder = folder.FullName }));

        Assert.StartsWith($"Port {running.Address.Port} is taken by another program.", failure.Message, StringComparison.Ordinal);
        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task A_server_without_its_own_tables_does_not_start()
    {
        var folder = Directory.CreateTempSubdirectory("quorvel-server-");
        // What clients download holds the catalogue alone.
        var options = new ServerOptions { Port = 0, DataFolder = folder.FullName, ContentFolder = PackedContent.Folder };

        var failure = await Assert.ThrowsAsync<IOException>(() => LocalServer.StartAsync(options));

        // The message has to name the path at which the server's own tables were expected.
        Assert.Contains(Path.Combine(PackedContent.Folder, "server"), failure.Message, StringComparison.Ordinal);
        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task Two_servers_do_not_share_a_data_folder()
    {
        await using var running = await TestServer.StartAsync();
        var client = await running.SignUpAsync();

        var failure = await Assert.ThrowsAsync<OccupiedException>(
            () => LocalServer.StartAsync(new ServerOptions { Port = 0, DataFolder = running.DataFolder, Reset = true }));

        Assert.StartsWith("Another game or server is using", failure.Message, StringComparison.Ordinal);
        // The account still signs in after a restart, so the refused start with Reset has not cost
        // the running server its data.
        await running.RestartAsync();
        Assert.Equal(1, (await client.SignInAsync())["character_id"].AsInt);
    }
}
