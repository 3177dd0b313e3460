/*
 * Checks how the storage takes trouble with its database file: a player row that cannot be read,
 * and a file locked by another program. Both tests start a TestServer and do their harm inside the
 * meanwhile action of RestartAsync, while no server runs on the data folder. The private helpers
 * reach the file directly through SQLite, past the server.
 */
using Microsoft.Data.Sqlite;
using Quorvel.Server.Storage;

namespace Quorvel.ServerTests.Storage;

public class DatabaseTests
{
    [Theory]
    [InlineData("{")]
    [InlineData("{\"Battle\":{}}")]
    public async Task An_unreadable_player_is_told_so_and_stops_nobody_else(string document)
    {
        await using var server = await TestServer.StartAsync();
        var (broken, whole) = (await server.SignUpAsync(), await server.SignUpAsync());
        var id = (await broken.GetAsync("player_get"))["id"].AsInt;

        // The row has to change between two runs, so that the new run meets the broken text when
        // it loads the player from the file.
        await server.RestartAsync(meanwhile: () =>
        {
            using var file = Open(server);
            Run(file, $"update player set data = '{document}' where id = {id}");
        });

        await whole.SignInAsync();
        Assert.Equal(211, await whole.RefusedAsync($"rival_get?id={id}"));
        Assert.Equal(99, await broken.RefusedAsync($"token_get?uuid={broken.Device}"));
        Assert.Contains(server.Log, line => line.Contains($"player {id}", StringComparison.Ordinal));
    }

    [Fact]
    public async Task A_file_that_another_program_has_open_is_noticed_at_once()
    {
        await using var server = await TestServer.StartAsync();
        var begin = DateTime.UtcNow;

        await server.RestartAsync(meanwhile: () =>
        {
            using var file = Open(server);
            Run(file, "begin exclusive");
            var failure = Assert.Throws<IOException>(() => new Database(server.DataFolder, reset: false, _ => { }));
            Assert.EndsWith("another program has it open.", failure.Message, StringComparison.Ordinal);
        });

        // The bound covers the whole restart, so a long wait for the lock would fail here even
        // though the exception is right.
        Assert.InRange((DateTime.UtcNow - begin).TotalSeconds, 0, 15);
    }

    /// <summary>
    /// Without pooling, disposing the connection really closes the file and gives up its lock
    /// before the server starts again.
    /// </summary>
    private static SqliteConnection Open(TestServer server)
    {
        var file = new SqliteConnection($"Data Source={Path.Combine(server.DataFolder, "server.db")};Pooling=False");
        file.Open();
        return file;
    }

    private static void Run(SqliteConnection file, string statement)
    {
        using var command = file.CreateCommand();
        command.CommandText = statement;
        command.ExecuteNonQuery();
    }
}
