using System.Net;
using System.Net.Sockets;
using Quorvel.Engine.Assets;

namespace Quorvel.ServerTests;

public class ServerFinderTests
{
    [Fact]
    public async Task A_second_game_joins_the_server_of_the_first()
    {
        await using var running = await TestServer.StartAsync();
        var options = new ServerOptions { Port = running.Address.Port, DataFolder = running.DataFolder };

        await using var joined = await ServerFinder.FindOrStartAsync(options, TimeSpan.Zero);

        Assert.Equal(running.Address, joined.Address);
    }

    [Fact]
    public async Task Games_that_start_in_the_same_moment_share_one_server()
    {
        using var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        var port = ((IPEndPoint)free.LocalEndpoint).Port;
        free.Stop();
        var folder = Directory.CreateTempSubdirectory("quorvel-server-");
        var options = new ServerOptions { Port = port, DataFolder = folder.FullName };

        var found = await Task.WhenAll(
            Enumerable.Range(0, 4).Select(_ => Task.Run(() => ServerFinder.FindOrStartAsync(options, TimeSpan.FromSeconds(30)))));

        Assert.All(found, game => Assert.Equal(new($"http://127.0.0.1:{port}"), game.Address));
        foreach (var game in found)
        {
            await game.DisposeAsync();
        }

        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task A_foreign_program_on_the_port_is_reported()
    {
        using var foreign = new TcpListener(IPAddress.Loopback, 0);
        foreign.Start();
        var port = ((IPEndPoint)foreign.LocalEndpoint).Port;
        var accepted = foreign.AcceptTcpClientAsync().ContinueWith(client => client.Result.Dispose());
        var folder = Directory.CreateTempSubdirectory("quorvel-server-");

        var failure = await Assert.ThrowsAsync<OccupiedException>(
            () => ServerFinder.FindOrStartAsync(new ServerOptions { Port = port, DataFolder = folder.FullName }, TimeSpan.Zero));

        Assert.StartsWith($"Port {port} is taken by another program.", failure.Message, StringComparison.Ordinal);
        foreign.Stop();
        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task A_server_without_its_own_tables_does_not_start()
    {
        var folder = Directory.CreateTempSubdirectory("quorvel-server-");
        // What clients download holds the catalogue alone.
        var options = new ServerOptions { Port = 0, DataFolder = folder.FullName, ContentFolder = PackedContent.Folder };

        var failure = await Assert.ThrowsAsync<IOException>(() => LocalServer.StartAsync(options));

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

        Assert.StartsWith("Another server is using", failure.Message, StringComparison.Ordinal);
        await running.RestartAsync();
        Assert.Equal(1, (await client.SignInAsync())["character_id"].AsInt);
    }
}
