using System.Net;
using System.Net.Sockets;

namespace Quorvel.ServerTests;

public class ServerFinderTests
{
    [Fact]
    public async Task A_second_game_joins_the_server_of_the_first()
    {
        await using var running = await TestServer.StartAsync();
        var options = new ServerOptions { Port = running.Address.Port, DataFolder = running.DataFolder };

        await using var joined = await ServerFinder.FindOrStartAsync(options);

        Assert.Equal(running.Address, joined.Address);
    }

    [Fact]
    public async Task A_foreign_program_on_the_port_is_reported()
    {
        using var foreign = new TcpListener(IPAddress.Loopback, 0);
        foreign.Start();
        var port = ((IPEndPoint)foreign.LocalEndpoint).Port;
        var accepted = foreign.AcceptTcpClientAsync().ContinueWith(client => client.Result.Dispose());
        var folder = Directory.CreateTempSubdirectory("quorvel-server-");

        var failure = await Assert.ThrowsAsync<IOException>(
            () => ServerFinder.FindOrStartAsync(new ServerOptions { Port = port, DataFolder = folder.FullName }));

        Assert.Equal($"Port {port} is taken by another program.", failure.Message);
        foreign.Stop();
        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task Two_servers_do_not_share_a_data_folder()
    {
        await using var running = await TestServer.StartAsync();
        var client = await running.SignUpAsync();

        var failure = await Assert.ThrowsAsync<IOException>(
            () => LocalServer.StartAsync(new ServerOptions { Port = 0, DataFolder = running.DataFolder, Reset = true }));

        Assert.StartsWith("Another server is using", failure.Message, StringComparison.Ordinal);
        await running.RestartAsync();
        Assert.Equal(1, (await client.SignInAsync())["character_id"].AsInt);
    }
}
